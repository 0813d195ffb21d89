import type { getHomeKitState } from "./hub";

/** How far a hub is with getting ready for the phone's Home app. */
export const homeKitStatusTypes = {
  DISABLED: "DISABLED",
  ENABLED: "ENABLED",
  IN_PROGRESS: "IN_PROGRESS",
} as const;

export type HomeKitState = ReturnType<typeof getHomeKitState>;
