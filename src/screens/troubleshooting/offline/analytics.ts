import type { JourneyEvent } from "@/state/journeys/chart";
import { TRANSITIONS } from "./constants";
import type { Devices, OfflineContext } from "./context";

export interface AnalyticEvent {
  screenId: string;
  eventId: string;
  options?: Record<string, unknown>;
}

/** What begins the names of the journey's screens. */
export const SCREEN = "troubleshooting";
export const JOURNEY_SCREEN = `${SCREEN}.Offline`;

export const analyticActions = {
  tapGetStarted: "tapGetStarted",
  inactiveQuit: "inactiveQuit",
  backQuit: "backQuit",
  inactive: "inactive",
  abnormalExit: "abnormalExit",
} as const;

const eventOf = (eventId: string): AnalyticEvent => ({ screenId: JOURNEY_SCREEN, eventId });

export const tsAnalyticEvents = { HUB_REBOOT_SUCCESS: eventOf("hubRebootSuccess") };
export const rcAnalyticEvents = {
  SOLID_AMBER_WHITE_PINK_SUCCESS: eventOf("solidAmberWhitePinkSuccess"),
};

/** How a wait for the hub has ended; nothing for what else happens. */
export function hubOfflineAnalytic(
  { hub }: OfflineContext,
  { type }: JourneyEvent,
  isSuccess: boolean,
): Partial<AnalyticEvent> {
  if (type !== TRANSITIONS.DEVICES_READ && type !== TRANSITIONS.TICK) return {};
  return { ...eventOf(isSuccess ? "hubOnline" : "hubOffline"), options: { model: hub?.props.model } };
}

/** The devices of a journey, by their models. */
export const genericAnalyticOptions = ({ hub, receiver, thermostat }: Devices) => ({
  troubleshootingEventAttributes: {
    hub: hub?.props.model,
    receiver: receiver?.props.model,
    thermostat: thermostat?.props.model,
  },
});
