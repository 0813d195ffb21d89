import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { FormPage } from "@/components/form/form-page";
import { TextInput } from "@/components/text-input/text-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { keypadMessages } from "@/parts/people/messages";
import { emailRegex } from "@/state/authentication/password-rules";
import { pinErrorMessages } from "@/state/people/messages";
import type { NewPerson } from "@/state/people/new-person";
import { type SecurityUserType, SecurityUserTypes } from "@/state/security/constants";
import { clearPINError, inviteUser } from "@/state/security/people-actions";
import { getIsUnderWay, getPINError } from "@/state/security/people-selectors";
import { getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular2 } from "@/theme/text";
import { inviteMessages as messages, profileMessages } from "./messages";
import { useInvitationText } from "./use-invitation-text";

const MOBILE = /^\+?[\d\s()-]{7,20}$/;

/** Both may be left out. */
function findErrors({ email, mobile }: { email: string; mobile: string }) {
  const errorOf = (value: string, pattern: RegExp, error: MessageDescriptor) =>
    value === "" || pattern.test(value) ? undefined : error;
  return {
    email: errorOf(email, emailRegex, messages.invalidEmail),
    mobile: errorOf(mobile, MOBILE, messages.invalidMobile),
  };
}

/** The second step of adding somebody. In a home without an alarm it is the last one. */
export function InviteDetails({ userType }: { userType: SecurityUserType }) {
  const dispatch = useDispatch();
  const hasAlarm = useSelector(getIsSecurityHomeWithSecurityInstalled);
  const isInviting = useStored(getIsUnderWay, "invite");
  const refusal = useSelector(getPINError);
  const writeInvitation = useInvitationText();
  const [name, setName] = useState("");
  const [email, setEmail] = useState("");
  const [mobile, setMobile] = useState("");
  const [errors, setErrors] = useState<ReturnType<typeof findErrors>>();
  const isGuest = userType === SecurityUserTypes.GUEST;

  const goOn = () => {
    const contact = { email: email.trim(), mobile: mobile.trim() };
    const found = findErrors(contact);
    setErrors(found);
    if (found.email || found.mobile) return;
    dispatch(clearPINError());
    const recipient = name.trim();
    const newPerson: NewPerson = {
      ...{ name: recipient, userType },
      ...(contact.email && { email: contact.email }),
      ...(contact.mobile && { mobile: contact.mobile }),
    };
    if (!hasAlarm) dispatch(inviteUser({ recipient, userType, smsCopy: writeInvitation(recipient) }));
    else if (isGuest) void corvelNavigate.push(screenIds.securityTimedAccess, { newPerson });
    else void corvelNavigate.push(screenIds.securityInviteKeypad, { newPerson });
  };
  return (
    <FormPage
      title={messages.detailsTitle}
      actions={
        <Button
          message={hasAlarm ? messages.next : keypadMessages.sendInvite}
          isDisabled={name.trim() === ""}
          isLoading={isInviting}
          onPress={goOn}
          qaName="invite.next"
        />
      }
    >
      <TextInput
        label={messages.name}
        value={name}
        onChangeText={setName}
        error={refusal && pinErrorMessages[refusal]}
        maxLength={50}
        editable={!isInviting}
        autoFocus
        qaName="invite.name"
      />
      {isGuest && (
        <>
          <TextInput
            label={messages.email}
            value={email}
            onChangeText={setEmail}
            error={errors?.email}
            keyboardType="email-address"
            autoCapitalize="none"
            qaName="invite.email"
          />
          <TextInput
            label={messages.mobile}
            value={mobile}
            onChangeText={setMobile}
            error={errors?.mobile}
            keyboardType="phone-pad"
            qaName="invite.mobile"
          />
        </>
      )}
      {!isGuest && <TextRegular2>{profileMessages.mfaWarning}</TextRegular2>}
    </FormPage>
  );
}
