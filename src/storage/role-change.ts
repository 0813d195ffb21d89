import { keptValue } from "./kept-value";

interface RoleChange {
  homeId: string;
  name: string;
}

/** Who is taken out of a home to come back in another role. The phone may end the app in between. */
export const roleChange = keptValue<RoleChange>("roleChange");
