import type { PinSchedule } from "@/nodes/alarm/security-state";
import type { SecurityUserType } from "@/state/security/constants";

/** Somebody who is being added, as the pages of that journey hand them on. Their PIN stays on its own page. */
export interface NewPerson {
  name: string;
  userType: SecurityUserType;
  email?: string;
  mobile?: string;
  schedule?: PinSchedule;
}
