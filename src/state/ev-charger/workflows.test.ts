import { beforeEach, expect, it, vi } from "vitest";
import * as products from "@/api/device-service";
import * as service from "@/api/ev-charger";
import { APIError } from "@/api/request";
import { getToasts } from "@/state/alerts/selectors";
import { setIsOnline } from "@/state/network/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getProductItemById } from "@/state/products/selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import { EMPTY_READY_BY } from "./constants";
import { failureMessages as messages } from "./messages";
import * as selectors from "./selectors";
import { evChargerSagas } from "./workflows";

const id = "car-charger";
const answer = <T>(data: T): [T, null, Response] => [data, null, new Response()];
const refused: [null, Error] = [null, new APIError({ code: 409 }, "Refused")];

let store: TestStore;
beforeEach(async () => {
  vi.useFakeTimers().setTimerTickMode("nextTimerAsync");
  store = await openTestHome(new SimulatedHome().graph.all("elm-road").filter((node) => node.id === id));
  void store.runWorkflow(startWatcherLists, [evChargerSagas]);
});

const status = () => selectors.getStatus(store.getState(), { id });
const report = (value: string, of = id) => {
  const product = getProductItemById(store.getState(), { id });
  return answer({ ...product, id: of, props: { ...product?.props, status: value } } as never);
};
const perform = (request: (resolve: (error?: Error) => void) => Parameters<typeof store.dispatch>[0]) =>
  new Promise<Error | undefined>((resolve) => store.dispatch(request(resolve)));

it("follows the charger until it is stopped, and tells once that it is out of reach", async () => {
  // The next poll waits for the test.
  vi.setTimerTickMode("manual");
  const read = vi.spyOn(products, "getProduct").mockImplementation(async () => report("COMPLETE"));
  const refresh = async (next: () => ReturnType<typeof report> | typeof refused) => {
    const count = read.mock.calls.length;
    read.mockImplementation(async () => next());
    store.dispatch(actions.pollEVChargerRestart());
    await vi.waitFor(() => expect(read).toHaveBeenCalledTimes(count + 1));
    await Promise.resolve();
  };
  store.dispatch(actions.pollEVChargerStart({ id }));
  await vi.waitFor(() => expect(status()).toBe("COMPLETED"));
  await refresh(() => refused);
  await refresh(() => report("CHARGING", "other"));
  await refresh(() => report("CHARGING"));
  await vi.waitFor(() => expect(status()).toBe("CHARGING"));
  // A success in between doesn't make the third failure the first.
  await refresh(() => refused);
  await vi.waitFor(() => expect(status()).toBe("FETCH_NODE_ERROR"));
  expect(getProductItemById(store.getState(), { id })?.props.status).toBe("CHARGING");
  await refresh(() => report("FINISHING"));
  await vi.waitFor(() => expect(status()).toBe("FINISHING"));
  const count = read.mock.calls.length;
  store.dispatch(setIsOnline(false));
  await vi.waitFor(() => expect(status()).toBe("NO_NETWORK"));
  expect(read).toHaveBeenCalledTimes(count);
  store.dispatch(setIsOnline(true));
  await vi.waitFor(() => expect(status()).toBe("FINISHING"));
  store.dispatch(setIsOnline(false));
  await vi.waitFor(() => expect(status()).toBe("NO_NETWORK"));
  store.dispatch(actions.pollEVChargerStop({ id }));
  expect(status()).toBe("FINISHING");
  store.dispatch(actions.pollEVChargerRestart());
  expect(read).toHaveBeenCalledTimes(count + 1);
});

it("ends a poll that is stopped while it reads, once it has read", async () => {
  const read = vi.spyOn(products, "getProduct").mockImplementation(async () => report("CHARGING"));
  store.dispatch(actions.pollEVChargerStart({ id }));
  store.dispatch(actions.pollEVChargerStop({ id }));
  await vi.waitFor(() => expect(status()).toBe("CHARGING"));
  store.dispatch(actions.pollEVChargerRestart());
  expect(read).toHaveBeenCalledOnce();
});

it("reads what the page shows, and fails for settings without a schedule", async () => {
  const chargingSchedule = { type: "MANUAL", startSeconds: 900, endSeconds: 7200, ...EMPTY_READY_BY };
  const readSettings = vi
    .spyOn(service, "getChargerSettings")
    .mockResolvedValue(answer({ chargingSchedule }));
  vi.spyOn(service, "getChargerDetails").mockResolvedValue(answer({ firmwareVersion: "2.1" }));
  vi.spyOn(service, "getVehicles").mockResolvedValue(refused);
  const read = () => selectors.getCharger(store.getState(), { id });
  store.dispatch(actions.getChargerScreenData({ id }));
  await vi.waitFor(() => expect(read().isScreenDataRead).toBe(true));
  expect(read()).toMatchObject({
    vehicles: [],
    details: { firmwareVersion: "2.1" },
    settings: {
      secureChargingEnabled: false,
      schedule: "MANUAL",
      schedulePeriod: { startSeconds: 900, endSeconds: 7200 },
      readyByTimeScheduler: EMPTY_READY_BY,
    },
  });
  readSettings.mockResolvedValue(answer({}));
  store.dispatch(actions.getChargerSettings({ id }));
  await vi.waitFor(() => expect(read().failed.settings).toBe(true));
});

/** A service that holds when the car charges. */
function holdCharging(type: string, enabled: boolean) {
  const held = { enabled, chargingSchedule: { ...EMPTY_READY_BY, type } };
  vi.spyOn(service, "getChargerSettings").mockImplementation(async () => answer({ ...held }));
  vi.spyOn(service, "getSmartCharging").mockImplementation(async () => answer({ enabled: held.enabled }));
  const smart = vi.spyOn(service, "putSmartCharging").mockImplementation(async (_, isOn) => {
    held.enabled = isOn;
    return answer({});
  });
  const save = vi.spyOn(service, "postSchedule").mockImplementation(async (_, schedule) => {
    held.chargingSchedule = schedule as typeof held.chargingSchedule;
    return answer({});
  });
  const change = (wanted: object) => perform((resolve) => actions.postSchedule({ id, wanted, resolve }));
  return { held, smart, save, change };
}

it("changes when the car charges on what others have left, and smart charging with the mode", async () => {
  const { held, smart, change } = holdCharging("MANUAL", false);
  Object.assign(held.chargingSchedule, { startSeconds: 900 });
  expect(await change({ endSeconds: 3600 })).toBeUndefined();
  expect(held.chargingSchedule).toMatchObject({ startSeconds: 900, endSeconds: 3600 });
  expect(smart).not.toHaveBeenCalled();
  expect(await change({ type: "OPTIMISATION" })).toBeUndefined();
  expect([held.enabled, selectors.getIsSmartCharging(store.getState(), { id })]).toEqual([true, true]);
});

it.each([
  ["OFF", "OPTIMISATION"],
  ["OPTIMISATION", "OFF"],
])("gets the whole change from %s to %s through though no answer comes", async (from, to) => {
  const isSmart = (type: string) => type === "OPTIMISATION";
  const { held, smart, save, change } = holdCharging(from, isSmart(from));
  for (const request of [smart, save]) {
    const take = request.getMockImplementation() as (...given: unknown[]) => Promise<unknown>;
    request.mockImplementation(async (...given: unknown[]) => {
      await take(...given);
      return [null, new APIError({}, "Failed to fetch")] as never;
    });
  }
  expect(await change({ type: to })).toBeUndefined();
  expect([held.enabled, held.chargingSchedule.type]).toEqual([isSmart(to), to]);
});

it("tells a refused schedule once, and leaves smart charging as the old one needs it", async () => {
  const { held, smart, save, change } = holdCharging("MANUAL", false);
  save.mockResolvedValue([null, new APIError({ code: 400 }, "Refused")]);
  expect(await change({ type: "OPTIMISATION" })).toBeInstanceOf(APIError);
  expect(getToasts(store.getState()).map((toast) => toast.id)).toEqual(["error.charger-schedule"]);
  expect(smart).toHaveBeenCalledTimes(2);
  expect([held.enabled, selectors.getIsSmartCharging(store.getState(), { id })]).toEqual([false, false]);
});

it.each([
  { times: 1, toasts: [] },
  { times: 2, toasts: [messages.errorHalfSchedule] },
])("doesn't call a mode lost of which one half is refused $times times", async ({ times, toasts }) => {
  const { held, smart, change } = holdCharging("OPTIMISATION", true);
  for (let time = 1; time <= times; time += 1) smart.mockResolvedValueOnce(refused);
  expect((await change({ type: "ECO" })) === undefined).toBe(toasts.length === 0);
  expect(held.chargingSchedule.type).toBe("ECO");
  expect(getToasts(store.getState()).map(({ message }) => message)).toEqual(toasts);
});

it("mends a mode that another phone has chosen between the two halves of its own", async () => {
  const { held, smart, change } = holdCharging("OPTIMISATION", true);
  smart.mockImplementationOnce(async () => {
    Object.assign(held, { enabled: false, chargingSchedule: { ...EMPTY_READY_BY, type: "OPTIMISATION" } });
    return answer({});
  });
  await change({ type: "OFF" });
  await vi.waitFor(() => expect(held.enabled).toBe(true));
  expect(held.chargingSchedule.type).toBe("OPTIMISATION");
  expect(selectors.getIsSmartCharging(store.getState(), { id })).toBe(true);
});

it("changes one kind of alert, and leaves the others as another phone has set them", async () => {
  const held: service.ChargerPreferences = { chargingStarted: "PUSH", firmwareUpdates: "NONE" };
  vi.spyOn(service, "getPreferences").mockImplementation(async () => answer({ ...held }));
  vi.spyOn(service, "putPreferences").mockImplementation(async (_, wanted) =>
    answer(Object.assign(held, wanted)),
  );
  const own = { chargingStarted: "NONE", firmwareUpdates: "NONE" };
  store.dispatch(actions.EVChargerNotificationsSuccess(own, { homeId: "home" }));
  expect(
    await perform((resolve) => actions.putEVChargerNotifications({ firmwareUpdates: "EMAIL" }, resolve)),
  ).toBeUndefined();
  expect(selectors.getNotifications(store.getState())).toEqual(held);
  expect(held).toEqual({ chargingStarted: "PUSH", firmwareUpdates: "EMAIL" });
});

const lost: [null, Error] = [null, new APIError({}, "Failed to fetch")];

it.each([
  { command: "charge now", status: "CHARGING" },
  { command: "charge now", status: "SCHEDULED", isRefused: true },
  { command: "approve", status: "OPTIMISED" },
  { command: "approve", status: "READY", isRefused: true },
])(
  "looks what has become of $command without an answer: $status",
  async ({ command, status: next, isRefused }) => {
    vi.spyOn(service, "postEnforceCharging").mockResolvedValue(lost);
    vi.spyOn(service, "putAuthoriseCharge").mockResolvedValue(lost);
    vi.spyOn(products, "getProduct").mockImplementation(async () => report(next));
    const error = await perform((resolve) =>
      command === "approve"
        ? actions.putAuthoriseCharge({ id, vehicleId: "car", vehicleType: "PRIVATE", resolve })
        : actions.chargeNow({ id, resolve }),
    );
    expect(error).toBe(isRefused ? lost[1] : undefined);
  },
);

it("ends each command for the page that waits for it", async () => {
  vi.spyOn(products, "getProduct").mockResolvedValue(report("READY"));
  vi.spyOn(service, "postEnforceCharging").mockResolvedValue(refused);
  vi.spyOn(service, "putAuthoriseCharge").mockResolvedValue(refused);
  vi.spyOn(service, "postScheduleOverride").mockResolvedValue(answer({}));
  const approval = { id, vehicleId: "car", vehicleType: "PRIVATE" };
  expect(await perform((resolve) => actions.chargeNow({ id, resolve }))).toBe(refused[1]);
  expect(await perform((resolve) => actions.putAuthoriseCharge({ ...approval, resolve }))).toBe(refused[1]);
  const override = { id, newReadyBySeconds: 900 };
  expect(await perform((resolve) => actions.postScheduleOverride({ ...override, resolve }))).toBeUndefined();
  expect(selectors.getCharger(store.getState(), { id }).newReadyBySeconds).toBe(900);
});

it("keeps what was asked for in another home out of this one", async () => {
  const read = vi.spyOn(service, "getSmartCharging").mockImplementation(async () => {
    await vi.waitUntil(() => store.getState().homes.currentHomeId === "other");
    return answer({ enabled: true });
  });
  store.dispatch(actions.getSmartCharging({ id }));
  store.goTo("other");
  await read.mock.results[0]?.value;
  expect(selectors.getIsSmartCharging(store.getState(), { id })).toBe(false);
});
