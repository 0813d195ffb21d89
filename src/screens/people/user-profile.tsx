import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { HOME_MANAGE_USER_PIN, HOME_REMOVE_ACCESS, HOME_USER_MANAGEMENT } from "@/api/rights";
import { Alert } from "@/components/alert/alert";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { useLast } from "@/components/modal/use-last";
import { Closable } from "@/components/permissions/closable";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { ProfileThumbnail } from "@/components/profile-thumbnail/profile-thumbnail";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { useEndOf } from "@/parts/people/use-end-of";
import { findNew } from "@/state/people/kept-arrival";
import { messages as changeMessages } from "@/state/people/messages";
import { getGuestPermissionKey, getIsGiven } from "@/state/permissions/selectors";
import { SecurityUserTypes } from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import {
  getAreExistingPINsKnown,
  getArePeopleKnown,
  getExistingPINs,
  getFailedReads,
  getIsAccepted,
  getIsUnderWay,
  getPINSchedule,
  getSecurityPeople,
  getSecurityUserById,
} from "@/state/security/people-selectors";
import { getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { LeaveButton, RemoveButton } from "./access-buttons";
import { ChangePhoto } from "./change-photo";
import { ChangeRole } from "./change-role";
import { closeProfile } from "./close-profile";
import { profileMessages as messages, peopleMessages } from "./messages";
import { Pending } from "./pending";
import { ProfileRow } from "./profile-row";
import { securitySubText } from "./roles";
import { useReadPeople } from "./use-read-people";
import { pictureOf } from "./user-list";
import { WhenRead } from "./when-read";

/** With which PIN the person disarms the alarm, and when. */
function SecurityAccess({ person: { id: userId, isUser, userType } }: { person: SecurityPerson }) {
  const permission = useStored(getGuestPermissionKey, HOME_MANAGE_USER_PIN);
  // Without the right, the service tells users only of their own PIN.
  const isTold = useStored(getIsGiven, HOME_MANAGE_USER_PIN) || isUser;
  const isPINKnown = useSelector(getAreExistingPINsKnown) && isTold;
  const hasPIN = useSelector(getExistingPINs).some((pin) => pin.userId === userId);
  const isTimed = useStored(getPINSchedule, { userId })?.useSchedule ?? false;
  const setPIN = () =>
    void corvelNavigate.push(screenIds.securityInviteKeypad, { userId, changeKeypadPIN: isUser });
  return (
    <>
      <CellSectionTitle>{messages.securityAccess}</CellSectionTitle>
      <ProfileRow
        title={messages.keepwardPin}
        value={isPINKnown ? (hasPIN ? messages.isSet : messages.isNotSet) : undefined}
        permission={permission}
        onPress={setPIN}
      />
      {userType !== SecurityUserTypes.OWNER && (
        <ProfileRow
          title={messages.timedAccess}
          value={isTimed ? messages.on : messages.off}
          permission={permission}
          onPress={() => void corvelNavigate.push(screenIds.securityTimedAccess, { userId })}
        />
      )}
    </>
  );
}

/** What can be done about a member of the home. */
function Member({ person }: { person: SecurityPerson }) {
  const { id, isUser, userType } = person;
  const hasAlarm = useSelector(getIsSecurityHomeWithSecurityInstalled);
  const management = useStored(getGuestPermissionKey, HOME_USER_MANAGEMENT);
  const removal = useStored(getGuestPermissionKey, HOME_REMOVE_ACCESS);
  const isOwner = userType === SecurityUserTypes.OWNER;
  // It may be about to remove them and to add them again.
  const isChanging = useStored(getIsUnderWay, "changeUserType");
  // Whoever only uses the keypad has no place for a picture.
  const hasPicture = isUser || userType !== SecurityUserTypes.GUEST;
  return (
    <>
      {!isUser && !isOwner && <ChangeRole person={person} permission={management} />}
      <Closable reason={isChanging ? messages.waitForRole : undefined} name={person.name}>
        {hasPicture && <ChangePhoto person={person} permission={isUser ? undefined : management} />}
        {hasAlarm && <SecurityAccess person={person} />}
        {!isOwner && (
          <View style={styles.end}>
            {isUser ? (
              <LeaveButton {...person} />
            ) : (
              <PermissionsAwareFeature permission={removal}>
                <RemoveButton {...person} userId={id} />
              </PermissionsAwareFeature>
            )}
          </View>
        )}
      </Closable>
    </>
  );
}

function Profile({ person }: { person: SecurityPerson }) {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <WidthContainer>
        <View style={styles.head}>
          <ProfileThumbnail {...pictureOf(person)} name={person.name} size={96} />
          <TextRegular3Center style={styles.role}>{securitySubText(person)}</TextRegular3Center>
        </View>
        {person.accepted ? <Member person={person} /> : <Pending userId={person.id} />}
      </WidthContainer>
    </ScrollView>
  );
}

/** Whom this phone takes out of the home shows until the page has closed. Whom another phone has taken out has gone. */
function usePerson(userId: string): SecurityPerson | undefined {
  const person = useStored(getSecurityUserById, { userId });
  const last = useLast(person);
  const isLeaving = [useStored(getIsUnderWay, "removeUser"), useStored(getIsUnderWay, "revokeInvite")].some(
    Boolean,
  );
  const [wasLeaving, setWasLeaving] = useState(isLeaving);
  if (isLeaving && !wasLeaving) setWasLeaving(true);
  // Whoever comes back in another role has another id.
  const isChanging = useEndOf("changeUserType", () => {
    if (person) return;
    setWasLeaving(true);
    closeProfile();
  });
  return person ?? (wasLeaving || isChanging ? last : undefined);
}

/** Whoever accepts an invitation, or is a guest now or was one, has another id from then on. */
function useReason(userId: string, name = ""): MessageDescriptor {
  const hasCome = useStored(getIsAccepted, userId);
  const people = useSelector(getSecurityPeople);
  const [known] = useState(() => people.map(({ id }) => id));
  if (hasCome) return messages.hasCome;
  const isBack = findNew(people, { name, known }).length > 0;
  return isBack ? { ...changeMessages.otherRole, values: { name } } : messages.notHere;
}

/** One of the people of the current home. Nobody else's page can be opened. */
export function UserProfile({ userId }: { userId: string }) {
  const read = useReadPeople();
  const isKnown = useSelector(getArePeopleKnown);
  const hasFailed = useStored(getFailedReads, "people") > 0;
  const person = usePerson(userId);
  const reason = useReason(userId, useLast(person)?.name);
  return (
    <Screen
      title={person?.name}
      backAction={closeProfile}
      backIcon="CLOSE"
      hideSettings
      a11yFocusOnTitle
      contentAlignment="stretch"
    >
      <ResponsiveContainer before={<Alert />} tabletHeight="85%">
        <Toaster />
        <WhenRead
          isKnown={isKnown || person !== undefined}
          hasFailed={hasFailed}
          failure={peopleMessages.notRead}
          onTryAgain={read}
        >
          {person ? (
            <Profile person={person} />
          ) : (
            <TextRegular3Center style={styles.nobody}>{reason}</TextRegular3Center>
          )}
        </WhenRead>
      </ResponsiveContainer>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: size.ss8 },
  head: { alignItems: "center", gap: size.ss4, padding: size.ss8 },
  role: { color: theme.colors.evening },
  end: { padding: size.ss8 },
  nobody: { padding: size.ss8 },
});
