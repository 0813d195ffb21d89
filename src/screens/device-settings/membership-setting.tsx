import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { WidthContainer } from "@/components/screen/width-container";
import { typeNames } from "@/nodes/profile";
import { ChangeLocationSetting, ChangePlacementSetting } from "@/parts/device-settings/location-chooser";
import { useTask } from "@/parts/security/use-task";
import { getDeviceName, getDeviceType, getWhetherDeviceHasCapability } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { createDeviceStateSelector } from "@/state/devices/selectors";
import type { RootState } from "@/state/root-reducer";
import {
  addDeviceToSecurity,
  removeDeviceFromSecurity,
  setDeviceLocation,
  setLocation,
  setSecurityPlacement,
} from "@/state/security/actions";
import { NEW_CAMERA_MONITORING } from "@/state/security/constants";
import { getDeviceSecurityZone } from "@/state/security/place-selectors";
import { getIsDeviceInSecurity } from "@/state/security/selectors";
import { getModesWithTask } from "@/state/security/task-selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { defineMessages } from "@/texts/messages";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";

const messages = defineMessages({
  member: { id: "security-membership.member", defaultMessage: "Part of Keepward" },
  explanation: {
    id: "security-membership.explanation",
    defaultMessage: "As a part of Keepward, this device helps to watch over your home when the alarm is on.",
  },
  leaveTitle: { id: "security-membership.leave.title", defaultMessage: "Take {name} out of Keepward?" },
  leaveContent: {
    id: "security-membership.leave.content",
    defaultMessage:
      "It won't do anything for your alarm any more, in any mode. If you add it again, you have to choose anew what it does.",
  },
  leave: { id: "security-membership.leave.confirm", defaultMessage: "Take it out" },
});

const getPlacement = createDeviceStateSelector("securityPlacement", "");

const readMember = (state: RootState, productId: string) => {
  const id = getLinkedDeviceId(state, { id: productId });
  const type = getDeviceType(state, { id });
  return {
    id,
    name: getDeviceName(state, { id }),
    isMember: getIsDeviceInSecurity(state, { id }),
    hasTask: getModesWithTask(state, { id }).length > 0,
    isCamera: type === typeNames.CORVEL_CAMERA,
    isSiren: type === typeNames.SIREN,
    isContactSensor: type === typeNames.CONTACT_SENSOR,
    hasLocation: getWhetherDeviceHasCapability(state, { id, capabilityName: "SECURITY_ZONE" }),
    location: getDeviceSecurityZone(state, { id }),
    placement: getPlacement(state, { id }),
  };
};

/** Whether a device belongs to the alarm, and where it is. */
export function MembershipSetting({ id: productId }: { id: string }) {
  const dispatch = useDispatch();
  const member = useStored(readMember, productId);
  const { id, isMember, isSiren } = member;
  const question = useModalVisible(false);
  const task = useTask(id);
  const leave = () => {
    question.close();
    dispatch(removeDeviceFromSecurity({ id }));
  };
  const join = () =>
    dispatch(addDeviceToSecurity({ id, ...(member.isCamera && { monitoring: NEW_CAMERA_MONITORING }) }));
  const wayOut = member.hasTask ? question.open : leave;
  const place = isSiren ? setDeviceLocation : setLocation;
  return (
    <ResponsiveContainer before={<Alert />}>
      <ScrollView>
        <WidthContainer>
          <SingleLineToggle
            text={messages.member}
            isToggleActive={isMember}
            onPress={isMember ? wayOut : join}
            hasKeyline
            qaName="security-toggle"
          />
          <View style={styles.note}>
            <TextRegular3>{messages.explanation}</TextRegular3>
            {task && (
              <>
                <TextMedium3>{task.text}</TextMedium3>
                <Button.Secondary message={task.choose.text} onPress={task.choose.onPress} hasNoMargin />
              </>
            )}
          </View>
          {member.isContactSensor && (
            <ChangePlacementSetting
              isDisabled={!isMember}
              selectedPlacement={member.placement}
              onSelectPlacement={(placement) => dispatch(setSecurityPlacement({ id, placement }))}
            />
          )}
          {member.hasLocation && (
            <ChangeLocationSetting
              id={id}
              isSiren={isSiren}
              isDisabled={!isMember}
              selectedLocation={member.location}
              onSelectLocation={(location) => dispatch(place({ id, location }))}
            />
          )}
        </WidthContainer>
      </ScrollView>
      <ActionSheet
        isModalVisible={question.isVisible}
        icon="SHIELD"
        title={formatMessage(messages.leaveTitle, { name: member.name })}
        content={[messages.leaveContent]}
        buttons={[{ title: messages.leave, action: leave, Component: Button.Destructive }]}
        onClose={question.close}
      />
    </ResponsiveContainer>
  );
}

const styles = StyleSheet.create({ note: { padding: size.ss8, paddingBottom: size.ss4, gap: size.ss6 } });
