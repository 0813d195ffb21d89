import { DateTime } from "luxon";
import { encode as encodeAlarm } from "@/nodes/alarm/alarm-encoder";
import { addRole, removeRole } from "@/nodes/alarm/membership";
import { encodeState } from "@/nodes/encode";
import { endHolidayMode, updateHolidayMode } from "@/nodes/heating/holiday-keepers";
import type { NodeUpdate } from "@/nodes/types";
import { getAlertItems, getToasts } from "@/state/alerts/selectors";
import { changeHeatingMode, setHeatingTarget } from "@/state/heating-control/heating-changes";
import { getWantedHolidaySchedule } from "@/state/holiday-mode/selectors";
import { change as changeNodes } from "@/state/nodes/change";
import { commit, type Operation } from "@/state/nodes/commit";
import { getSecurityLiteNode, selectAllNodes, selectNodeById } from "@/state/nodes/selectors";
import { getProductItemById, getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { saveSchedule } from "@/state/schedules/save";
import { updateTrv } from "@/state/valves/operations";
import { type Change, type DeviceChange, isOfDevice, NO_HOLIDAY, readNode } from "./changes";
import { changeService, openPages, showService } from "./service-changes";
import { findStore, type Store } from "./store";

// Runs in the app's page during a trial. It makes changes with the operations behind the screens, and tells what the
// phone shows.

/** Next month, so that it neither begins nor ends during a trial. */
const dayOfHoliday = (day: number) =>
  DateTime.now().startOf("month").plus({ months: 1 }).set({ day }).toFormat("yyyy-MM-dd'T'HH:mm:ssZZ");

function encodeHoliday({ part, value }: DeviceChange & { kind: "holiday" }, state: RootState): NodeUpdate[] {
  if (value === NO_HOLIDAY) return endHolidayMode(selectAllNodes(state));
  const holiday = {
    ...{ startDateTime: dayOfHoliday(2), endDateTime: dayOfHoliday(9), temperature: 7 },
    ...getWantedHolidaySchedule(state),
    ...(part === "end" ? { endDateTime: dayOfHoliday(value) } : { temperature: value }),
  };
  return updateHolidayMode({ ...holiday, temperature: String(holiday.temperature) }, selectAllNodes(state));
}

const changeDevice = (change: DeviceChange): Operation<boolean> => {
  switch (change.kind) {
    case "target":
      return change.value === "OFF"
        ? changeHeatingMode(change.id, "OFF")
        : setHeatingTarget(change.id, change.value);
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
      return saveSchedule(change.id, { schedule: { [change.part]: events } });
    }
    case "trigger":
      return (dispatch, getState) => {
        const alarm = getSecurityLiteNode(getState());
        const encode = change.value ? addRole : removeRole;
        return dispatch(changeNodes(() => (alarm ? encode("trigger", "away", change.part, alarm) : [])));
      };
    case "alarm":
      return (dispatch, getState) => {
        const alarm = getSecurityLiteNode(getState());
        return dispatch(changeNodes(() => (alarm ? encodeAlarm({ mode: change.value }, alarm) : [])));
      };
    case "valve":
      return updateTrv(change.id, { childLock: change.value });
    case "holiday":
      return async (dispatch, getState) => {
        const results = await dispatch(commit(encodeHoliday(change, getState())));
        return results.every(({ error }) => !error);
      };
  }
};

declare global {
  interface Window {
    phone: typeof phone;
    /**
     * The driver hears of it: a change by its number, when it is pressed and how it ends, what the user is told, an
     * invitation's link, and when pages are read.
     */
    tell(
      news:
        | { pressed: number }
        | { change: number; isTaken: boolean }
        | { alert: string }
        | { link: string }
        | { isReading: boolean },
    ): void;
  }
}

/** What has been told lately. */
let told: readonly unknown[] = [];
let watched: Store | undefined;

function tellNews({ getState }: Store): void {
  const state = getState();
  const news = [...getAlertItems(state), ...getToasts(state)];
  for (const item of news) {
    if (told.includes(item)) continue;
    const text = "message" in item ? item.message : item.text;
    window.tell({ alert: typeof text === "object" ? text.defaultMessage : (text ?? item.id) });
  }
  told = news;
}

function getStore(): Store {
  const store = findStore();
  if (!store) throw new Error("The app shows no screen yet");
  if (watched !== store) {
    watched = store;
    store.subscribe(() => tellNews(store));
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
    const store = getStore();
    const press = () => window.tell({ pressed: number });
    if (isOfDevice(change)) press();
    const end = isOfDevice(change)
      ? store.dispatch(changeDevice(change))
      : changeService(store, change, press);
    void end.then((isTaken) => window.tell({ change: number, isTaken }));
  },
  /** What the phone shows of that which is changed. */
  show(change: Change): unknown {
    const state = getStore().getState();
    return isOfDevice(change)
      ? readNode(change, selectNodeById(state, change.id))
      : showService(state, change);
  },
  async openPages(): Promise<void> {
    window.tell({ isReading: true });
    await openPages(getStore());
    window.tell({ isReading: false });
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
