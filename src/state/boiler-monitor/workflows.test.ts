import { DateTime } from "luxon";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { moveClock, now, resetClock } from "@/phone/clock";
import { getAlertItems } from "@/state/alerts/selectors";
import { setAppSettings } from "@/state/app-settings/actions";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import {
  buildSystemCheckKey,
  getBurnInsights,
  getOpenFaults,
  getSystemCheckExpiry,
  getUsage,
} from "./selectors";
import { boilerFaultSagas, boilerUsageSagas } from "./workflows";

const id = "monitor";
const NOW = "2024-03-31T10:00";
const MINUTE = 60_000;
/** Of a home that says nothing else. */
const zone = "Europe/London";
const at = (text: string) => DateTime.fromISO(text, { zone }).toMillis();

let store: TestStore;
beforeEach(async () => {
  vi.useFakeTimers({ now: at(NOW), toFake: ["setTimeout", "clearTimeout", "Date"] });
  moveClock(at(NOW));
  store = createTestStore();
  connectSession({ ...session(), getConfig: () => "https://service.example/" });
  await store.runWorkflow(startWatcherLists, [boilerFaultSagas, boilerUsageSagas]);
});
afterEach(() => {
  vi.useRealTimers();
  resetClock();
});

const settle = () => vi.advanceTimersByTimeAsync(0);
const usage = () => getUsage(store.getState(), { id });
const told = () => getAlertItems(store.getState()).length;
const secondsAt = (text: string) => String(at(text) / 1000);

/** The periods that were asked for. */
const asked = () =>
  store.platform.answer.mock.calls.map(([request]) => {
    const query = new URL(request.replace("GET ", "")).searchParams;
    return ["from", "to"]
      .map((name) => DateTime.fromSeconds(Number(query.get(name)), { zone }).toISODate())
      .join(" ");
  });

it.each([
  [actions.getDayUsage({ id }), "2024-03-31 2024-03-31", "2024-03-25 2024-03-30"],
  [actions.getDayUsage({ id, until: at("2024-03-20") }), "2024-03-20 2024-03-20", "2024-03-15 2024-03-20"],
  [actions.getWeekUsage({ id, weeks: 2 }), "2024-03-18 2024-03-31", "2024-03-04 2024-03-30"],
  // The end of the window lies in the month before, which is shorter.
  [actions.getYearUsage({ id }), "2023-04-01 2024-03-31", "2022-04-01 2024-02-29"],
])("reads a period, and measures it by a time that is over: %j", async (action, view, average) => {
  store.dispatch(action);
  await settle();
  expect(asked()).toEqual([view, average]);
  expect(usage().awaited).toBeUndefined();
});

it("keeps what it knows when a request fails, and remembers where the readings begin", async () => {
  const { answer } = store.platform;
  const day = at("2024-03-30");
  answer.mockResolvedValue(
    Response.json({
      heating_relay: { [secondsAt("2024-03-30")]: 50 },
      combined_usage_relay: { [secondsAt("2024-03-30")]: 60 },
    }),
  );
  store.dispatch(actions.getWeekUsage({ id }));
  await settle();
  answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  store.dispatch(actions.getWeekUsage({ id }));
  await settle();
  expect(usage().error).toEqual({ code: 500 });
  expect(usage().days[day]).toMatchObject({ heatingRelay: 50, combinedUsageRelay: 60 });

  answer.mockImplementation(async () =>
    Response.json({ combined_usage_relay: { [secondsAt("2024-03-30")]: 70 } }),
  );
  store.dispatch(actions.getWeekUsage({ id, combined: true }));
  await settle();
  expect(usage().days[day]).toMatchObject({ heatingRelay: 50, combinedUsageRelay: 70 });
  expect(usage().error).toBeUndefined();

  answer.mockImplementation(async () => Response.json({}, { status: 404 }));
  store.dispatch(actions.getDayUsage({ id, until: at("2024-03-01") }));
  await settle();
  expect(usage().oldest).toBe(DateTime.fromISO("2024-03-01", { zone }).endOf("day").toMillis());
  expect(told()).toBe(0);
});

it("offers to load the burn times again after a failure, and keeps those that it has", async () => {
  const { answer } = store.platform;
  const insights = () => getBurnInsights(store.getState(), { id });
  const data = { day: [{ date: "20240330", value: 60 }], week: [], month: [], total: 600 };
  answer.mockImplementation(async () => Response.json(data));
  store.dispatch(actions.getInsights({ id }));
  await settle();
  expect(insights()).toEqual({ insightsData: data, insightsDataTimestamp: at(NOW) });
  answer.mockImplementation(async () => Response.json({ day: "odd" }));
  store.dispatch(actions.getInsights({ id }));
  await settle();
  const [alert] = getAlertItems(store.getState());
  expect(alert?.cta).toEqual([expect.objectContaining({ type: actions.GET_INSIGHTS, payload: { id } })]);
  expect(insights()?.insightsData).toEqual(data);
});

const fault = (state: string) => ({ id: "1", name: "low pressure", created: NOW, state: { state } });
const expiry = () => getSystemCheckExpiry(store.getState(), { id });
const setExpiry = (value: unknown) => store.dispatch(setAppSettings({ [buildSystemCheckKey(id)]: value }));

it("watches a boiler for five minutes after a repair, and says when the service refuses that", async () => {
  const { answer } = store.platform;
  answer.mockImplementation(async () => Response.json({}, { status: 409 }));
  store.dispatch(actions.setToSystemsCheck({ deviceId: id, alertId: "1" }));
  // It looks before it says so.
  await vi.advanceTimersByTimeAsync(10);
  expect([expiry(), told()]).toEqual([undefined, 1]);

  answer.mockClear().mockImplementation(async () => Response.json([fault("systemscheck")]));
  store.dispatch(actions.setToSystemsCheck({ deviceId: id, alertId: "1" }));
  await settle();
  expect(answer.mock.calls[0]).toEqual(["PATCH https://service.example/alerts/1", { state: "systemscheck" }]);
  expect(expiry()).toBe(now() + 5 * MINUTE);
  answer.mockImplementation(async () => Response.json([fault("open")]));
  await vi.advanceTimersByTimeAsync(5 * MINUTE);
  expect(expiry()).toBeUndefined();
  // The page learns how it has ended.
  expect(getOpenFaults(store.getState(), { id })).toMatchObject([{ state: "open", name: "Low pressure" }]);
});

it.each([
  ["a time that is over", String(at(NOW) - 1), "systemscheck", true],
  ["no number", "soon", "systemscheck", true],
  ["no fault left", at(NOW) + MINUTE, "closed", true],
  ["a time to come", String(at(NOW) + MINUTE), "systemscheck", false],
])("ends the watch at once with %s: %s, %s", async (_, value, state, hasEnded) => {
  store.platform.answer.mockImplementation(async () => Response.json([fault(state)]));
  setExpiry(value);
  store.dispatch(actions.getFaults({ id }));
  await settle();
  expect(expiry() === undefined).toBe(hasEnded);
});

it("leaves a newer watch open when an older one has ended, and any when the faults can't be read", async () => {
  const { answer } = store.platform;
  setExpiry(at(NOW) + MINUTE);
  answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  store.dispatch(actions.getFaults({ id }));
  await settle();
  expect(expiry()).toBe(at(NOW) + MINUTE);
  answer.mockImplementation(async () => Response.json([fault("systemscheck")]));
  store.dispatch(actions.getFaults({ id }));
  await settle();
  setExpiry(at(NOW) + 3 * MINUTE);
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(expiry()).toBe(at(NOW) + 3 * MINUTE);
  await vi.advanceTimersByTimeAsync(MINUTE);
  expect(expiry()).toBeUndefined();
});
