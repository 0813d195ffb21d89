import { DateTime } from "luxon";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { trackHeatingFailureInteraction } from "@/state/heating-alerts/actions";
import { trackingActions, trackingScreens } from "@/state/heating-alerts/constants";
import { heatingAlertsMessages as messages } from "@/state/heating-alerts/messages";
import { getFailingZoneId, getReminderOfZone } from "@/state/heating-alerts/selectors";
import { getIsWorking } from "@/state/heating-control/selectors";
import { getIsHeatingFailing } from "@/state/heating-control/zone-readers";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import { getPropsForProduct } from "@/state/products/selectors";
import { getNameAmongZones } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { formatTime, formatWeekday, inSentence } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { ActionSheetAlert } from "./heating-alert-sheet";

const HOUR = 3_600_000;

/** What there is to say of a zone's failure; nothing for one that works, or of which the user is reminded later. */
export function getAlertText(state: RootState, id: string): string | undefined {
  const reminder = getReminderOfZone(state, id);
  if (!getIsHeatingFailing(state, { id }) || reminder === "to come") return undefined;
  if (reminder === "due") return formatMessage(messages.alertTextReminder);

  const now = getCurrentTimeWithTimezone(state);
  const failureTimestamp = getPropsForProduct(state, { id })?.failureTimestamp;
  if (failureTimestamp === undefined) return formatMessage(messages.alertText);
  const failedAt = DateTime.fromMillis(failureTimestamp, { zone: now.zone });
  const time = formatTime(failedAt);
  if (getIsWorking(state, { id })) return formatMessage(messages.alertTextCurrentIssue, { time });
  if (now.toMillis() - failedAt.toMillis() < HOUR) {
    return formatMessage(messages.alertTextRecentIssue, { time });
  }
  if (failedAt.hasSame(now, "day")) return formatMessage(messages.alertTextToday, { time });
  if (failedAt.hasSame(now.minus({ days: 1 }), "day")) {
    return formatMessage(messages.alertTextYesterday, { time });
  }
  const weekday = inSentence(formatWeekday(failedAt));
  return formatMessage(messages.alertTextWeekday, { time, weekday });
}

interface ContentProps {
  /** Of a heating product. */
  id: string;
  text: string;
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

function Content({ id, text, isOpen, setIsOpen }: ContentProps) {
  const dispatch = useDispatch();
  const zone = useStored(getNameAmongZones, id);
  const open = () => {
    setIsOpen(true);
    const event = { screen: trackingScreens.heatingControl, action: trackingActions.tapHeatingAlert };
    dispatch(trackHeatingFailureInteraction({ deviceId: id, ...event }));
  };
  return (
    <>
      <Touchable
        onPress={open}
        a11y={{ label: [messages.bannerTitle, zone, text], role: "button" }}
        qa={["heating-failure-alert-banner"]}
        style={styles.banner}
      >
        {zone && <TextMedium3 style={styles.text}>{zone}</TextMedium3>}
        <TextRegular3 style={styles.text}>{text}</TextRegular3>
        <View style={styles.arrow}>
          <Icon type="FORWARD" colour={theme.colors.white} />
        </View>
      </Touchable>
      <ActionSheetAlert id={id} isVisible={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}

interface BannerProps {
  /** Of a heating product. */
  id: string;
  /** Opens the sheet at once. */
  shouldOpenHFASheet?: boolean;
}

/** Says that a zone doesn't warm up as it should, as long as that concerns the user. */
export function HeatingFailureAlertBanner({ id, shouldOpenHFASheet = false }: BannerProps) {
  const text = useStored(getAlertText, id);
  // The sheet is about one zone. It neither goes over to the next that fails, nor opens again by itself.
  const [openId, setOpenId] = useState(shouldOpenHFASheet ? id : undefined);
  const setIsOpen = (isOpen: boolean) => setOpenId(isOpen ? id : undefined);
  return text ? <Content key={id} {...{ id, text, setIsOpen }} isOpen={openId === id} /> : null;
}

/** The same on the page of a zone. The first zone that fails shows on all of them. */
export function HeatingAlertMultizone({ id, ...props }: BannerProps) {
  const failingId = useStored(getFailingZoneId);
  return <HeatingFailureAlertBanner id={failingId ?? id} {...props} />;
}

const styles = StyleSheet.create({
  banner: {
    width: "100%",
    justifyContent: "center",
    padding: size.ss6,
    paddingRight: 56,
    backgroundColor: theme.colors.cranberry,
  },
  text: { color: theme.colors.white },
  arrow: { position: "absolute", top: 16, right: 20 },
});
