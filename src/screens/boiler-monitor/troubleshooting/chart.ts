import type { JourneyDocument } from "@/api/troubleshooting";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { setToSystemsCheck } from "@/state/boiler-monitor/actions";
import type { Fault } from "@/state/boiler-monitor/faults";
import type { Chart, Effect, JourneyContext } from "@/state/journeys/chart";
import { decodeState, genericTransitions } from "@/state/troubleshooting/decode-journey";
import { actions, states } from "./constants";

interface FaultContext extends JourneyContext {
  /** Of the boiler monitor. */
  deviceId: string;
  /** The fault that the journey is about. */
  alert: Fault;
}

/** Leaves the journey, and the fault's page with it. A step without answers takes no event for that. */
export const closeJourney = () => void corvelNavigate.popTo(screenIds.dashboardHeatSageFull);

/** The answers of this journey aren't kept, so "submit" does nothing. */
export const machineActions: Record<string, Effect<FaultContext>> = {
  [actions.CLOSE]: closeJourney,
  [actions.SET_TO_SYSTEMS_CHECK]: ({ dispatch, deviceId, alert }) =>
    dispatch?.(setToSystemsCheck({ deviceId, alertId: alert.id })),
};

/** The journey that the platform has defined, with the call of an engineer that is the app's. */
export const buildChart = (
  journey: JourneyDocument,
  context: Omit<FaultContext, "dispatch">,
): Chart<FaultContext> => ({
  id: "boiler-fault",
  context: { dispatch: null, ...context },
  ...decodeState(journey, { [states.BOOK_ZEV_ENGINEER]: { on: genericTransitions } }),
});
