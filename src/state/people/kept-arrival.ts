import type { SecurityUserType } from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import { keptValue, listKept } from "@/storage/kept-value";
import { StorageInstanceId } from "@/storage/persistence-manager";

/** Somebody who is on the way into a home: newly invited, or taken out of it to come back in another role. */
export interface Arrival {
  homeId: string;
  begunAt: number;
  name: string;
  userType: SecurityUserType;
  /** What an invitation says in front of its link. */
  smsCopy: string;
  /** A change of role has begun once this is known. */
  pinText?: string;
  /** The ids of all who were there before. */
  known: string[];
  /** Their id in the old role. */
  userId?: string;
}

const INSTANCE = StorageInstanceId.AUTH;
const beginningOf = (addedBy: string) => `${addedBy}-arrival-`;

/**
 * What is needed to bring somebody into a home, until they are there or the user has seen their invitation. The app or the
 * session may end in between, and then only the same user goes on with it. It lies sealed, as it holds a PIN.
 */
export const keptArrival = (addedBy: string, id: string) =>
  keptValue<Arrival>(`${beginningOf(addedBy)}${id}`, INSTANCE);

export const listArrivals = (addedBy: string) =>
  listKept(beginningOf(addedBy), INSTANCE).map((key) => key.slice(beginningOf(addedBy).length));

/** Whoever comes has another id than before. */
export const findNew = (people: readonly SecurityPerson[], { name, known }: Arrival) =>
  people.filter((person) => person.name === name && !known.includes(person.id));
