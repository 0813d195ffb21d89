import { useState } from "react";
import { View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { SingleLineRadio } from "@/components/cell/choice-rows";
import { FormPage, FormRows } from "@/components/form/form-page";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { type SecurityUserType, SecurityUserTypes } from "@/state/security/constants";
import { getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { inviteMessages as messages } from "./messages";
import { listAbilities, listRoles, roleNames } from "./roles";
import { SupportedList } from "./supported-list";

/** The first step of adding somebody: what they will be in the home. */
export function InviteRole() {
  const hasAlarm = useSelector(getIsSecurityHomeWithSecurityInstalled);
  const [userType, setUserType] = useState<SecurityUserType>(SecurityUserTypes.PARTNER);
  const goOn = () => void corvelNavigate.push(screenIds.securityInviteDetails, { userType });
  return (
    <FormPage
      title={messages.roleTitle}
      actions={<Button message={messages.next} onPress={goOn} qaName="invite.next" />}
    >
      <FormRows>
        <View role="radiogroup">
          {listRoles(hasAlarm).map((role) => (
            <SingleLineRadio
              key={role}
              text={roleNames[role]}
              isActive={role === userType}
              onValueChange={() => setUserType(role)}
            />
          ))}
        </View>
      </FormRows>
      <SupportedList items={listAbilities(userType, hasAlarm)} />
    </FormPage>
  );
}
