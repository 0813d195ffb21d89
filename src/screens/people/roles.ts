import { type SecurityUserType, SecurityUserTypes } from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import type { MessageDescriptor } from "@/texts/messages";
import { inviteMessages, peopleMessages as messages } from "./messages";

const { OWNER, PARTNER, FAMILY, GUEST } = SecurityUserTypes;

export const roleNames: Record<SecurityUserType, MessageDescriptor> = {
  [OWNER]: messages.userTypeOwner,
  [PARTNER]: messages.userTypePartner,
  [FAMILY]: messages.userTypeFamily,
  [GUEST]: messages.userTypeGuest,
};

type Role = Pick<SecurityPerson, "userType">;
export const securityRoleType = ({ userType }: Role): MessageDescriptor | undefined => roleNames[userType];

/** What stands under a person's name. */
export const securitySubText = (person: Role & Pick<SecurityPerson, "accepted">) =>
  person.accepted ? securityRoleType(person) : messages.invitePending;

/** What somebody can be made in a home. Guests only use the keypad of its alarm. */
export const listRoles = (hasAlarm: boolean) => [PARTNER, FAMILY, ...(hasAlarm ? [GUEST] : [])];

interface Ability {
  what: MessageDescriptor;
  who: readonly SecurityUserType[];
  isOfAlarm?: boolean;
}

const abilities: readonly Ability[] = [
  { what: inviteMessages.useKeypad, who: [PARTNER, FAMILY, GUEST], isOfAlarm: true },
  { what: inviteMessages.useApp, who: [PARTNER, FAMILY] },
  { what: inviteMessages.changeAlarm, who: [PARTNER, FAMILY], isOfAlarm: true },
  { what: inviteMessages.managePeople, who: [PARTNER] },
];

/** What a role is about, and whether somebody with it may do it. */
export const listAbilities = (role: SecurityUserType, hasAlarm: boolean) =>
  abilities
    .filter(({ isOfAlarm }) => hasAlarm || !isOfAlarm)
    .map(({ what, who }) => ({ what, isSupported: who.includes(role) }));
