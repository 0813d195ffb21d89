import { namesOf } from "@/state/journeys/names";

export const states = namesOf(
  "INIT",
  "INTRO",
  "INTRO_FROM_HELP",
  "ARE_YOU_HOME",
  "HELP_SUCCESS",
  "ABLE_NOW",
  "NEED_TO_BE_HOME",
  "CHECK_POWER_HOME",
  "UNPLUG_CABLE",
  "UNPLUG_CABLE_DONE",
  "WAIT_30S",
  "WAIT_5M",
  "REBOOT_CHARGER",
  "NO_POWER_AT_HOME",
  "CHECK_POWER_1",
  "CHECK_POWER_2",
  "CHECK_POWER_3",
  "HAS_POWER_1",
  "HAS_POWER_2",
  "HAS_POWER_3",
  "GO_TO_FUSEBOX_IMG",
  "GO_TO_FUSEBOX_1",
  "GO_TO_FUSEBOX_2",
  "CUSTOMER_SERVICE_COPY",
  "CUSTOMER_SERVICE",
  "CUSTOMER_SERVICE_FAULT",
  "FINISH",
);
export type StateName = keyof typeof states;

export const transitions = namesOf("YES", "NO", "NEXT_WITHOUT_NAVIGATION", "NEXT_AND_TRACK", "EXIT");

export const actions = {
  NAVIGATE_POP: "navigatePop",
  OPEN_URL: "openUrl",
  TRACK_SCREEN_VIEW: "trackScreen",
  TRACK_ACTION: "trackAction",
} as const;

export const id = "evTariffEntryMachine";
