import { useRef, useState } from "react";
import type { Text } from "react-native";
import { useSelector } from "react-redux";
import { HOME_MANAGE_USER_PIN } from "@/api/rights";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import { getAreExistingPINsKnown, getFailedReads, getUserPins } from "@/state/security/people-selectors";
import { useStored } from "@/state/use-stored";
import { getUserId } from "@/state/user/selectors";
import { pinMessages as messages, peopleMessages } from "./messages";
import { PINTextComponent } from "./pin-text";
import { useReadPeople } from "./use-read-people";
import { WhenRead } from "./when-read";

/** The signed-in user's own PIN, which nobody else gets to see. */
export function MyKeypadPIN() {
  const userId = useSelector(getUserId);
  const PIN = useSelector(getUserPins)[0]?.pin;
  const isKnown = useSelector(getAreExistingPINsKnown);
  const hasFailed = useStored(getFailedReads, "pins") > 0;
  const permission = useStored(getGuestPermissionKey, HOME_MANAGE_USER_PIN);
  const [isVisible, setIsVisible] = useState(false);
  const line = useRef<Text>(null);
  const read = useReadPeople();

  const toggle = () => {
    setIsVisible(!isVisible);
    line.current?.focus();
  };
  const change = () =>
    void corvelNavigate.push(screenIds.securityInviteKeypad, { userId, changeKeypadPIN: true });
  return (
    <FormPage
      title={messages.title}
      actions={
        isKnown && (
          <>
            {PIN && <Button message={isVisible ? messages.hide : messages.show} onPress={toggle} />}
            <PermissionsAwareFeature permission={permission}>
              <Button.Secondary message={PIN ? messages.change : messages.set} onPress={change} />
            </PermissionsAwareFeature>
          </>
        )
      }
    >
      <Toaster />
      <WhenRead
        isKnown={isKnown}
        hasFailed={hasFailed}
        failure={peopleMessages.pinsNotRead}
        onTryAgain={read}
      >
        <PINTextComponent PIN={PIN} isPINVisible={isVisible} ref={line} />
      </WhenRead>
    </FormPage>
  );
}
