import { useSelector } from "react-redux";
import { HOME_INVITATION_MANAGEMENT } from "@/api/rights";
import { Alert } from "@/components/alert/alert";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";
import { CtaBox } from "@/components/text/content-styles";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import { getArePeopleKnown, getFailedReads, getSecurityPeople } from "@/state/security/people-selectors";
import { useStored } from "@/state/use-stored";
import { peopleMessages as messages } from "./messages";
import { getPeopleScreen } from "./tracking";
import { useReadPeople } from "./use-read-people";
import { UserList } from "./user-list";
import { WhenRead } from "./when-read";

const openProfile = (userId: string) =>
  void corvelNavigate.showModal(screenIds.securityPeopleUserProfile, { userId });
const invite = () => void corvelNavigate.push(screenIds.securityInviteRole);

/** Who has access to the home. */
export function People() {
  useTrackView(useSelector(getPeopleScreen));
  const read = useReadPeople();
  const people = useSelector(getSecurityPeople);
  const isKnown = useSelector(getArePeopleKnown);
  const hasFailed = useStored(getFailedReads, "people") > 0;
  const permission = useStored(getGuestPermissionKey, HOME_INVITATION_MANAGEMENT);
  return (
    <Screen title={messages.title} hideSettings a11yFocusOnTitle contentAlignment="stretch">
      <ResponsiveContainer before={<Alert />} tabletHeight="85%">
        <Toaster />
        <WhenRead isKnown={isKnown} hasFailed={hasFailed} failure={messages.notRead} onTryAgain={read}>
          <UserList users={people} onPressItem={openProfile} />
          <CtaBox>
            <PermissionsAwareFeature permission={permission}>
              <Button
                message={messages.inviteButtonTitle}
                onPress={invite}
                hasNoMargin
                qaName="people.invite"
              />
            </PermissionsAwareFeature>
          </CtaBox>
        </WhenRead>
      </ResponsiveContainer>
    </Screen>
  );
}
