import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { ActionSheet } from "@/components/action-sheet/action-sheet";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { messages as peopleMessages } from "@/state/people/messages";
import { type SecurityUserType, SecurityUserTypes } from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import { changeUserType } from "@/state/security/people-actions";
import { getIsUnderWay } from "@/state/security/people-selectors";
import { getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { profileMessages as messages } from "./messages";
import { ProfileRow } from "./profile-row";
import { listRoles, roleNames, securityRoleType } from "./roles";
import { useInvitationText } from "./use-invitation-text";

/** Makes somebody something else in the home. */
export function ChangeRole({ person, permission }: { person: SecurityPerson; permission: string }) {
  const { id: userId, name, userType: present } = person;
  const dispatch = useDispatch();
  const { isVisible, open, close } = useModalVisible(false);
  const hasAlarm = useSelector(getIsSecurityHomeWithSecurityInstalled);
  const isChanging = useStored(getIsUnderWay, "changeUserType");
  const [wanted, setWanted] = useState<SecurityUserType>();
  // Only between these is somebody taken out of the home and added again.
  const isAway = isChanging && [present, wanted].includes(SecurityUserTypes.GUEST);
  const writeInvitation = useInvitationText();
  const others = listRoles(hasAlarm).filter((role) => role !== present);
  const buttons = others.map((userType) => ({
    title: roleNames[userType],
    action: () => {
      close();
      setWanted(userType);
      dispatch(changeUserType({ userId, userType, smsCopy: writeInvitation(name) }));
    },
    Component: Button.Secondary,
  }));
  return (
    <>
      <ProfileRow
        title={messages.permissions}
        value={securityRoleType(person)}
        permission={permission}
        isBusy={isChanging}
        onPress={open}
      />
      <View role="status">
        {isAway && (
          <TextRegular3 style={styles.keepOpen}>
            {{ ...peopleMessages.keepOpen, values: { name } }}
          </TextRegular3>
        )}
      </View>
      <ActionSheet
        isModalVisible={isVisible}
        onClose={close}
        title={messages.permissions}
        content={[{ ...messages.changeRole, values: { name } }, ...(hasAlarm ? [messages.aboutGuests] : [])]}
        buttons={buttons}
      />
    </>
  );
}

const styles = StyleSheet.create({
  keepOpen: { paddingHorizontal: size.ss8, paddingVertical: size.ss5, color: theme.colors.evening },
});
