import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { encode as encodeAlarm } from "@/nodes/alarm/alarm-encoder";
import { addRole, removeRole } from "@/nodes/alarm/membership";
import { encodeState } from "@/nodes/encode";
import { updateHolidayMode } from "@/nodes/heating/holiday-keepers";
import { getAlertItems } from "@/state/alerts/selectors";
import { setAppSettings } from "@/state/app-settings/actions";
import { getAppSetting } from "@/state/app-settings/selectors";
import { toggleActionEnabled } from "@/state/automations/editor-actions";
import { getIsActionEnabled } from "@/state/automations/selectors";
import { changeCamera } from "@/state/cameras/use-update-camera";
import { saveDashboardEdit, updateCellPosition } from "@/state/dashboard/actions";
import { getDashboardItemPositionById, getIsSavingEdit } from "@/state/dashboard/selectors";
import { putSecureCharging } from "@/state/ev-charger/actions";
import { setHeatingTarget } from "@/state/heating-control/heating-changes";
import { getHomeState } from "@/state/homes/feature-selectors";
import { change as changeNodes } from "@/state/nodes/change";
import { commit, type Operation } from "@/state/nodes/commit";
import { getSecurityLiteNode, selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import { getProductItemById, getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { saveSchedule } from "@/state/schedules/save";
import { updateTrv } from "@/state/valves/operations";
import { type Change, readValue } from "./changes";

// Runs in the app's page during a trial. It makes changes with the operations behind the screens, and tells what the
// phone shows.

interface Store {
  getState(): RootState;
  subscribe(listener: () => void): () => void;
  dispatch: ThunkDispatch<RootState, unknown, UnknownAction>;
}

interface Fiber {
  memoizedProps?: { store?: Store };
  child?: Fiber;
  sibling?: Fiber;
}

/** The app shares its store with its screens only, so the first one that shows is asked for it. */
function findStore(): Store | undefined {
  const page = document.getElementById("root") ?? {};
  const [, first] = Object.entries(page).find(([key]) => key.startsWith("__reactContainer")) ?? [];
  const waiting = [first as Fiber | undefined];
  for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
    if (fiber.memoizedProps?.store) return fiber.memoizedProps.store;
    waiting.push(fiber.sibling, fiber.child);
  }
  return undefined;
}

const pause = () => new Promise((resolve) => setTimeout(resolve, 20));

const toOperation = (change: Change): Operation<boolean> => {
  switch (change.kind) {
    case "target":
      return setHeatingTarget(change.id, change.value);
    case "power":
    case "brightness":
    case "hot water":
      return (dispatch, getState) => {
        const product = getProductItemById(getState(), { id: change.id });
        if (!product) throw new Error(`The phone doesn't know ${change.id}`);
        const field = { power: "status", brightness: "brightness", "hot water": "mode" }[change.kind];
        const state = { [field]: change.value };
        return dispatch(changeNodes((nodes) => encodeState(change.id, product.type, state, nodes)));
      };
    case "day": {
      const events = [390, 1320].map((start) => ({ start, value: { target: change.value } }));
      return saveSchedule(change.id, { schedule: { [change.day]: events } });
    }
    case "trigger":
      return (dispatch, getState) => {
        const alarm = getSecurityLiteNode(getState());
        const encode = change.value ? addRole : removeRole;
        return dispatch(changeNodes(() => (alarm ? encode("trigger", "away", change.sensor, alarm) : [])));
      };
    case "alarm":
      return (dispatch, getState) => {
        const alarm = getSecurityLiteNode(getState());
        return dispatch(changeNodes(() => (alarm ? encodeAlarm({ mode: change.value }, alarm) : [])));
      };
    case "camera":
      return changeCamera(change.id, { mode: change.value });
    case "valve":
      return updateTrv(change.id, { childLock: change.value });
    case "holiday":
      return async (dispatch, getState) => {
        const inDays = (days: number) => DateTime.now().plus({ days }).toFormat("yyyy-MM-dd'T'HH:mm:ssZZ");
        const holiday = {
          startDateTime: inDays(2),
          endDateTime: inDays(9),
          temperature: String(change.value),
        };
        const results = await dispatch(commit(updateHolidayMode(holiday, selectAllNodes(getState()))));
        return results.every(({ error }) => !error);
      };
    case "automation":
      return async (dispatch, getState) => {
        dispatch(toggleActionEnabled({ id: change.id }));
        while (getHomeState(getState()).actions.switched[change.id] !== undefined) await pause();
        return getIsActionEnabled(getState(), { actionId: change.id }) === change.value;
      };
    case "charger":
      return (dispatch) =>
        new Promise((resolve) => {
          const { id, value: enabled } = change;
          dispatch(putSecureCharging({ id, enabled, resolve: (error) => resolve(!error) }));
        });
    case "setting":
      return async (dispatch) => {
        dispatch(setAppSettings({ [change.id]: change.value }));
        return true;
      };
    case "tile":
      return async (dispatch, getState) => {
        dispatch(updateCellPosition({ id: change.id, position: change.value }));
        dispatch(saveDashboardEdit(true));
        while (getIsSavingEdit(getState())) await pause();
        return getDashboardItemPositionById(getState(), change) === change.value;
      };
  }
};

declare global {
  interface Window {
    phone: typeof phone;
    /** The driver hears of it: a change by its number, or an alert by its text. */
    tell(news: { change: number; isTaken: boolean } | { alert: string }): void;
  }
}

let told: readonly unknown[] = [];
let watched: Store | undefined;

function getStore(): Store {
  const store = findStore();
  if (!store) throw new Error("The app shows no screen yet");
  if (watched !== store) {
    watched = store;
    store.subscribe(() => {
      const alerts = getAlertItems(store.getState());
      for (const alert of alerts) {
        if (!told.includes(alert)) window.tell({ alert: alert.text?.defaultMessage ?? alert.id });
      }
      told = alerts;
    });
  }
  return store;
}

const phone = {
  /** Whether the home has been read in this run of the app, and its products are known. */
  isReady(): boolean {
    const state = findStore()?.getState();
    return state?.homes !== undefined && state.hub.isRefreshed && getProductItems(state).length > 0;
  },
  /** Begins a change; its end is told. */
  begin(number: number, change: Change): void {
    const { dispatch } = getStore();
    void dispatch(toOperation(change)).then((isTaken) => window.tell({ change: number, isTaken }));
  },
  /** What the phone shows of that which is changed. */
  show(change: Change): unknown {
    const state = getStore().getState();
    if (change.kind === "setting") return getAppSetting(state, change.id);
    if (change.kind === "tile") return getDashboardItemPositionById(state, change);
    if (change.kind === "automation") return getIsActionEnabled(state, { actionId: change.id });
    if (change.kind === "camera") return getProductItemById(state, change)?.state.mode;
    return readValue(change, selectNodeById(state, change.id));
  },
  /** Puts the phone into a pocket, or takes it out. */
  pocket(isIn: boolean): void {
    Object.defineProperty(document, "visibilityState", {
      configurable: true,
      value: isIn ? "hidden" : "visible",
    });
    document.dispatchEvent(new Event("visibilitychange"));
  },
};
window.phone = phone;
