import type { SecurityUserType } from "@/state/security/constants";
import { keptValue } from "@/storage/kept-value";
import { StorageInstanceId } from "@/storage/persistence-manager";

/** Somebody who is taken out of a home to come back in another role. */
export interface RoleChange {
  homeId: string;
  /** Their id in the old role. */
  userId: string;
  name: string;
  pinText: string;
  /** What they are to be. */
  userType: SecurityUserType;
  /** What their invitation says in front of its link. */
  smsCopy: string;
  /** The ids of all who were there. */
  known: string[];
}

/**
 * What is needed to add them again, until they are back. The app or the session may end in between, and then only the same
 * user goes on with it. It lies sealed, as it holds a PIN.
 */
export const keptRoleChange = (changedBy: string) =>
  keptValue<RoleChange>(`${changedBy}-changeOfRole`, StorageInstanceId.AUTH);
