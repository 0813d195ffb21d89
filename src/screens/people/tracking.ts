import type { RootState } from "@/state/root-reducer";
import { getIsUserInSecurityMode } from "@/state/security/selectors";

/** The names under which analytics know what is done with the people of a home. */
export const eventScreens = { people: "security.people" } as const;
export const classicEventScreens = { people: "people" } as const;
export const eventActions = {
  personRemoved: "personRemoved",
  tapRemoveAccess: "tapRemoveAccess",
  tapLeaveHome: "tapLeaveHome",
} as const;

/** The people show in the alarm's part of the app, and in the rest of it. */
export const getPeopleScreen = (state: RootState) =>
  (getIsUserInSecurityMode(state) ? eventScreens : classicEventScreens).people;
