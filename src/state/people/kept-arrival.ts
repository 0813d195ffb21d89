import type { PinSchedule } from "@/nodes/alarm/security-state";
import type { SecurityUserType } from "@/state/security/constants";
import type { SecurityPerson } from "@/state/security/people";
import { type Begun, keptWorks } from "@/storage/kept-value";
import { StorageInstanceId } from "@/storage/persistence-manager";

/** Somebody who is on the way into a home: newly invited, or taken out of it to come back in another role. */
export interface Arrival extends Begun {
  name: string;
  userType: SecurityUserType;
  /** What an invitation says in front of its link. */
  smsCopy: string;
  pinText?: string;
  /** The ids of all who were there before. */
  known: string[];
  /** Their id in the old role. */
  userId?: string;
  /** The hours at which their PIN disarms the alarm. */
  schedule?: PinSchedule;
  /**
   * How far it has got with somebody who is exchanged. While a request is on its way, nobody can tell whether another person
   * has taken them out for good: then only the user adds them again.
   */
  step?: "removing" | "removed" | "adding";
}

/**
 * What is needed to bring somebody into a home, until they are there or the user has seen their invitation. It lies sealed,
 * as it holds a PIN, and outlives a sign-out.
 */
export const arrivals = keptWorks<Arrival>("arrival", StorageInstanceId.AUTH);

/** Whoever comes has another id than before. */
export const findNew = (
  people: readonly SecurityPerson[],
  { name, known }: Pick<Arrival, "name" | "known">,
) => people.filter((person) => person.name === name && !known.includes(person.id));
