import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { WidthContainer } from "@/components/screen/width-container";
import { typeNames } from "@/nodes/profile";
import { ChangeLocationSetting, ChangePlacementSetting } from "@/parts/device-settings/location-chooser";
import { getDeviceType, getWhetherDeviceHasCapability } from "@/state/devices/field-selectors";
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
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";

const messages = defineMessages({
  member: { id: "security-membership.member", defaultMessage: "Part of Keepward" },
  explanation: {
    id: "security-membership.explanation",
    defaultMessage: "As a part of Keepward, this device helps to watch over your home when the alarm is on.",
  },
});

const getPlacement = createDeviceStateSelector("securityPlacement", "");

const readMember = (state: RootState, productId: string) => {
  const id = getLinkedDeviceId(state, { id: productId });
  const type = getDeviceType(state, { id });
  return {
    id,
    isMember: getIsDeviceInSecurity(state, { id }),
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
  const toggle = () =>
    dispatch(
      isMember
        ? removeDeviceFromSecurity({ id })
        : addDeviceToSecurity({ id, ...(member.isCamera && { monitoring: NEW_CAMERA_MONITORING }) }),
    );
  const place = isSiren ? setDeviceLocation : setLocation;
  return (
    <ResponsiveContainer before={<Alert />}>
      <ScrollView>
        <WidthContainer>
          <SingleLineToggle
            text={messages.member}
            isToggleActive={isMember}
            onPress={toggle}
            hasKeyline
            qaName="security-toggle"
          />
          <View style={styles.note}>
            <TextRegular3>{messages.explanation}</TextRegular3>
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
    </ResponsiveContainer>
  );
}

const styles = StyleSheet.create({ note: { padding: size.ss8, paddingBottom: size.ss4 } });
