import isEqual from "lodash/isEqual";
import type { Press } from "@/api/press";
import { captureException } from "@/log/crash-reports";
import { encodeState } from "@/nodes/encode";
import type { WeeklySchedule } from "@/nodes/weekly";
import { dismissAllAlerts, requestErrorAlert } from "@/state/alerts/actions";
import { getTimeMoment } from "@/state/hub/node-selectors";
import type { Change } from "@/state/nodes/change";
import { commit } from "@/state/nodes/commit";
import { selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { generic } from "@/texts/feedback";
import { getScheduleConfig, getStoredSchedule } from "./config";
import { getCurrentScheduleEventFromDate } from "./events";
import { inTurn, waitForScheduler } from "./in-turn";
import {
  cameraNotificationScheduleProperty,
  SCHEDULE_KEY,
  type ScheduleKey,
  type ScheduleVariation,
} from "./variations";

type Days = Partial<WeeklySchedule>;

/**
 * The days that change, by the week that they belong to. All others stay as they are. Days that build on what the home
 * holds are made once it is the turn of the save.
 */
export type ScheduleChanges = Partial<
  Record<ScheduleKey, Days | ((week: WeeklySchedule | undefined) => Days)>
>;

/** Only the week is sent for these: hot water sets its value by itself, and a camera can't be set this way. */
const KEEPS_ITS_VALUE: readonly (ScheduleVariation | undefined)[] = ["HOT_WATER", "CORVEL_CAMERA"];

/** What the new week wants right now, for a product that follows it. In all other cases only the week changes. */
function valueInForce(state: RootState, id: string, schedule: WeeklySchedule | undefined): object {
  const product = getProductItemById(state, { id });
  const variation = getScheduleConfig(state, { id })?.variation;
  if (!schedule || product?.state.mode !== "SCHEDULE" || KEEPS_ITS_VALUE.includes(variation)) return {};
  const now = getTimeMoment(state);
  const wanted = getCurrentScheduleEventFromDate(getStoredSchedule(state, { id }), now)?.value;
  const next = getCurrentScheduleEventFromDate(schedule, now)?.value ?? {};
  // The event in force is as before, so a light that was dimmed by hand keeps its brightness.
  if (isEqual(next, wanted)) return {};
  // Heating reports that it was set by hand. Of a plug or a light it shows in a state that its week doesn't want.
  const isSwitchedByHand = wanted?.status !== undefined && wanted.status !== product.state.status;
  return product.props.scheduleOverride || isSwitchedByHand ? {} : next;
}

function encodeChanges(state: RootState, id: string, changes: ScheduleChanges) {
  if (!selectNodeById(state, id)) throw new Error("Node not found");
  const weekOf = (scheduleKey: ScheduleKey) => {
    const [week, days] = [getStoredSchedule(state, { id, scheduleKey }), changes[scheduleKey]];
    return days && { ...week, ...(typeof days === "function" ? days(week) : days) };
  };
  const schedule = weekOf(SCHEDULE_KEY) as WeeklySchedule | undefined;
  const notificationSchedule = weekOf(cameraNotificationScheduleProperty);
  const wanted = { schedule, notificationSchedule, ...valueInForce(state, id, schedule) };
  const updates = encodeState(
    id,
    getProductItemById(state, { id })?.type ?? "",
    wanted,
    selectAllNodes(state),
  );
  if (updates.length === 0) throw new Error("The product takes no schedule");
  return updates;
}

const write =
  (id: string, changes: ScheduleChanges, press: Press): Change =>
  async (dispatch, getState) => {
    if (!press.isSameSession()) return false;
    try {
      const updates = encodeChanges(getState(), id, changes);
      const results = await dispatch(
        commit(updates, { shouldInvalidateCache: false, isTogether: true, press }),
      );
      const isDone = results.every(({ error }) => !error);
      if (isDone) await dispatch(waitForScheduler(id, updates));
      return isDone;
    } catch (error) {
      captureException(error, { tags: { schedule_error: "Failed to save schedule." } });
      dispatch(dismissAllAlerts());
      dispatch(requestErrorAlert(generic.SAVE_FAILED));
      return false;
    }
  };

/** Puts changed days into the week of a product, and resolves to whether the home has taken them. */
export const saveSchedule = (id: string, changes: ScheduleChanges): Change =>
  inTurn(
    id,
    (press) => write(id, changes, press),
    (state) => encodeChanges(state, id, changes),
  );
