import { filledText, flag, listOf, record, tableOf, text, withDefault } from "@/api/shapes";
import { compareNames } from "@/texts/compare-names";
import { type SecurityUserType, SecurityUserTypes } from "./constants";

const orEmpty = withDefault(text, "");
const pictures = { profileUrl: orEmpty, profileEtag: orEmpty, homeUserUrl: orEmpty, homeUserEtag: orEmpty };
const noPictures = { profileUrl: "", profileEtag: "", homeUserUrl: "", homeUserEtag: "" };
const ids = withDefault(listOf(filledText), []);

const invitation = record(
  { invitationId: filledText },
  { recipient: text, userType: text, accepted: flag, revoked: flag, expired: flag },
);
const member = record({ uuid: filledText, ...pictures }, { fname: text });

/** Who has access to a home, as its service tells it. */
export const homeDetails = record({
  invitations: withDefault(listOf(invitation), []),
  multiUsers: withDefault(listOf(member), []),
  owners: ids,
  secondaryUsers: ids,
  homeUsers: withDefault(tableOf(listOf(filledText)), {}),
  userNicknames: withDefault(tableOf(text), {}),
});
export type HomeDetails = NonNullable<ReturnType<typeof homeDetails>>;

export interface SecurityPerson {
  /** Of the user, or of a pending invitation. */
  id: string;
  name: string;
  userType: SecurityUserType;
  /** False for who is invited only. */
  accepted: boolean;
  revoked?: boolean;
  expired: boolean;
  /** Whether it is the signed-in user. */
  isUser: boolean;
  /** The owner or a partner. */
  isPrimary: boolean;
  /** The picture that they have chosen themselves, and the one that this home has of them. */
  profileUrl: string;
  profileEtag: string;
  homeUserUrl: string;
  homeUserEtag: string;
}

const types = Object.values(SecurityUserTypes);
const toUserType = (type?: string): SecurityUserType =>
  types.find((known) => known === type) ?? SecurityUserTypes.GUEST;

/** Members before who is invited only, the owner first. */
const comparePeople = (a: SecurityPerson, b: SecurityPerson) =>
  Number(b.accepted) - Number(a.accepted) ||
  types.indexOf(a.userType) - types.indexOf(b.userType) ||
  compareNames(a.name, b.name);

/** The people of a home, and what the signed-in user is among them. */
export function mapHomeUsers(details: HomeDetails & { user: string }) {
  const { invitations, multiUsers, owners, secondaryUsers, homeUsers, userNicknames, user } = details;
  const typeOf = (id: string) => toUserType(types.find((type) => homeUsers[type]?.includes(id)));

  const pending = invitations
    .filter(({ accepted, revoked, expired }) => !accepted && !revoked && !expired)
    .map(
      ({ invitationId, recipient = "", userType }): SecurityPerson => ({
        id: invitationId,
        name: recipient,
        userType: toUserType(userType),
        ...{ accepted: false, revoked: false, expired: false, isUser: false, isPrimary: false },
        ...noPictures,
      }),
    );
  const members = [...new Set([...owners, ...secondaryUsers])].map((id): SecurityPerson => {
    const {
      uuid: _,
      fname,
      ...ownPictures
    } = multiUsers.find(({ uuid }) => uuid === id) ?? {
      uuid: id,
      ...noPictures,
    };
    const userType = typeOf(id);
    return {
      id,
      name: fname ?? userNicknames[id] ?? "",
      userType,
      ...{ accepted: true, expired: false, isUser: id === user },
      isPrimary: userType === SecurityUserTypes.OWNER || userType === SecurityUserTypes.PARTNER,
      ...ownPictures,
    };
  });
  return { userType: typeOf(user), users: [...pending, ...members].sort(comparePeople) };
}

/** In the order of the ids. Nothing while one of the two isn't known. */
export const peopleForIds = <Person extends { id: string }>(
  people: readonly Person[] | null | undefined,
  wanted: readonly string[] | null | undefined,
): Person[] | null =>
  people && wanted ? wanted.flatMap((id) => people.find((person) => person.id === id) ?? []) : null;
