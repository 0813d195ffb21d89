import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { HOME_INVITATION_MANAGEMENT } from "@/api/rights";
import { Button } from "@/components/button/button";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { getHomePermissionKey } from "@/state/permissions/selectors";
import { revokeInvite } from "@/state/security/people-actions";
import { getSecurityPeople } from "@/state/security/people-selectors";
import { useStored } from "@/state/use-stored";
import { getUserId } from "@/state/user/selectors";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { closeProfile } from "./close-profile";
import { profileMessages as messages } from "./messages";

/** An invitation that nobody has accepted yet. Whoever manages invitations can cancel it. */
export function Pending({ userId }: { userId: string }) {
  const dispatch = useDispatch();
  const ownerId = useSelector(getUserId);
  const permission = useStored(getHomePermissionKey, HOME_INVITATION_MANAGEMENT);
  const invited = useSelector(getSecurityPeople).filter(({ accepted }) => !accepted);
  const name = invited.find(({ id }) => id === userId)?.name;
  const isTwice = invited.filter((other) => other.name === name).length > 1;
  const [isLoading, setIsLoading] = useState(false);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const finish = () => {
    // The page may be about somebody else by now.
    if (!isOpen.current) return;
    setIsLoading(false);
    closeProfile();
  };
  const cancel = () => {
    setIsLoading(true);
    dispatch(revokeInvite({ inviteId: userId, ownerId, finish }));
  };
  return (
    <View style={styles.page}>
      <TextRegular3Center>{messages.invitePendingExpireText}</TextRegular3Center>
      {isTwice && <TextRegular3Center>{{ ...messages.invitedTwice, values: { name } }}</TextRegular3Center>}
      <PermissionsAwareFeature
        permission={permission}
        render={(isAllowed) =>
          isAllowed && (
            <Button.Destructive
              message={messages.cancelInvitationButtonText}
              isLoading={isLoading}
              onPress={cancel}
              qaName="profile.cancel-invite"
            />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: size.ss8, padding: size.ss8 } });
