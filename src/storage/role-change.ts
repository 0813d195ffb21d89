import { keptValue } from "./kept-value";

interface RoleChange {
  homeId: string;
  /** Their id in the old role. */
  userId: string;
  name: string;
  /** What they are to be. */
  userType: string;
  /** The ids of all who were there. */
  known: string[];
}

/** Who is taken out of a home to come back in another role. The phone may end the app in between. */
export const roleChange = keptValue<RoleChange>("changeOfRole");
