import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { Title } from "@/components/action-sheet/sheet-title";
import { Button } from "@/components/button/button";
import { SelectPickerModal } from "@/components/picker/select-picker-modal";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { now } from "@/phone/clock";
import {
  acknowledgeHeatingAlert,
  dismissReminder,
  getLatestHeatingEvent,
  remindMeLater,
  trackHeatingFailureInteraction,
} from "@/state/heating-alerts/actions";
import { trackingActions, trackingScreens } from "@/state/heating-alerts/constants";
import { heatingAlertsMessages } from "@/state/heating-alerts/messages";
import { getReminderInterval } from "@/state/heating-alerts/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { getNameForProduct } from "@/state/products/selectors";
import { hasMultipleZones } from "@/state/products/zone-selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const messages = defineMessages({
  title: { id: "heating-alerts.banner.title", defaultMessage: "Heating Alert" },
  description: {
    id: "heating-alerts.banner.description",
    defaultMessage:
      "Help us understand why your home isn't running as efficiently as it normally does by following some simple instructions, it could be as simple as windows being open.",
  },
  descriptionMultizone: {
    id: "heating-alerts.banner.description-multizone",
    defaultMessage:
      "Help us understand why the heating in {name} isn't running as efficiently as it normally does by following some simple instructions, it could be as simple as windows being open.",
  },
  buttonStart: { id: "heating-alerts.banner.start", defaultMessage: "Go to troubleshooting" },
  buttonRemind: { id: "heating-alerts.banner.remind", defaultMessage: "Remind me later" },
  buttonIgnore: { id: "heating-alerts.banner.ignore", defaultMessage: "Ignore" },
  delay: {
    id: "heating-alerts.delay",
    defaultMessage:
      "{hours, plural, =0 {{minutes, plural, one {# minute} other {# minutes}}} one {# hour} other {# hours}}",
  },
});

interface HeatingAlertActionSheetProps {
  /** Of a heating product. */
  id: string;
  isVisible: boolean;
  onClose: () => void;
  onTroubleshoot: () => void;
  onRemind: () => void;
  onIgnore: () => void;
}

/** Says that a zone doesn't warm up as it should, and offers what can be done about it. */
export function HeatingAlertActionSheet(props: HeatingAlertActionSheetProps) {
  const { id, isVisible, onClose, onTroubleshoot, onRemind, onIgnore } = props;
  const name = useStored(getNameForProduct, { id });
  const isOneOfSeveral = useSelector(hasMultipleZones) && name !== undefined;
  // All that can be done about it changes the zone.
  const missingRight = useStored(getMissingRight);
  const buttons = [
    { title: messages.buttonStart, action: onTroubleshoot },
    { title: messages.buttonRemind, action: onRemind, Component: Button.Secondary },
    { title: messages.buttonIgnore, action: onIgnore, Component: Button.Secondary },
  ];
  return (
    <ModalActionSheet
      isModalVisible={isVisible}
      onClose={onClose}
      isButtonHidden={!missingRight}
      buttons={missingRight ? [] : buttons}
    >
      <View style={styles.content}>
        <Icon type="HEATING" size="LARGE" colour={theme.colors.cranberry} />
        <Title>{messages.title}</Title>
        <TextRegular3Center>
          {isOneOfSeveral ? formatMessage(messages.descriptionMultizone, { name }) : messages.description}
        </TextRegular3Center>
        {missingRight && <TextRegular3Center>{missingRight}</TextRegular3Center>}
      </View>
    </ModalActionSheet>
  );
}

/** In minutes. */
const delays = [30, 60, 120, 180, 240, 300, 360].map((value) => ({
  value,
  label: formatDelay(value),
}));

function formatDelay(minutes: number): string {
  return formatMessage(messages.delay, { hours: Math.floor(minutes / 60), minutes });
}

interface ActionSheetAlertProps {
  /** Of a heating product that is failing. */
  id: string;
  isVisible: boolean;
  onClose: () => void;
}

/** The same with all that its buttons do. It stands beside what opens it, and knows of the failure before. */
export function ActionSheetAlert({ id, isVisible, onClose }: ActionSheetAlertProps) {
  const dispatch = useDispatch();
  const interval = useSelector(getReminderInterval);
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const track = (screen: string, action: string) =>
    dispatch(trackHeatingFailureInteraction({ deviceId: id, screen, action }));
  const begin = useEffectEvent((deviceId: string) => {
    dispatch(getLatestHeatingEvent({ deviceId }));
    track(trackingScreens.heatingControl, trackingActions.screenView);
  });
  useEffect(() => begin(id), [id]);

  const { heatingControlAlert } = trackingScreens;
  const troubleshoot = () => {
    onClose();
    track(heatingControlAlert, trackingActions.tapTroubleshooting);
    void corvelNavigate.showModal(screenIds.troubleshootingHeatingFailure, { id });
  };
  const remind = () => {
    onClose();
    setIsPickerOpen(true);
    track(heatingControlAlert, trackingActions.tapRemindLater);
  };
  const ignore = () => {
    onClose();
    dispatch(dismissReminder({ deviceId: id }));
    dispatch(acknowledgeHeatingAlert({ deviceId: id }));
    track(heatingControlAlert, trackingActions.ignore);
  };
  const choose = (reminderInterval: number) => {
    setIsPickerOpen(false);
    dispatch(remindMeLater({ deviceId: id, timestamp: now(), reminderInterval }));
  };
  return (
    <>
      <HeatingAlertActionSheet
        {...{ id, isVisible, onClose }}
        onTroubleshoot={troubleshoot}
        onRemind={remind}
        onIgnore={ignore}
      />
      <SelectPickerModal
        isModalVisible={isPickerOpen}
        onClose={() => setIsPickerOpen(false)}
        title={heatingAlertsMessages.remindMeLater}
        options={delays}
        selectedValue={interval}
        onValueChange={choose}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: size.ss5, paddingHorizontal: size.ss8 },
});
