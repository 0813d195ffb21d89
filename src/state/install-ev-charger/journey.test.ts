import { afterEach, beforeEach, expect, it, vi } from "vitest";
import * as service from "@/api/ev-charger";
import { APIError } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import * as fields from "@/state/devices/field-selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { getPinLength, readChargerId } from "./charger-id";
import { installEVCharger } from "./journey";
import { installEVChargerSagas } from "./workflows";

const pages = [
  screenIds.installEVCharger,
  screenIds.installEVChargerAcceptTSCS,
  screenIds.installEVChargerEnterId,
  screenIds.installEVChargerEnterPin,
  screenIds.installEVChargerSetupFailure,
  screenIds.installEVChargerPairingComplete,
  screenIds.evmcTariffConfig,
];
const stack = () => corvelNavigate.screenIdStack;
const shows = (id: string) => vi.waitFor(() => expect(stack().at(-1)).toBe(id));
const answer = (data: { id?: string }): [typeof data, null, Response] => [data, null, new Response()];
const refuse = (code?: number): [null, Error] => [null, new APIError({ code }, "Refused")];

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome();
  void store.runWorkflow(startWatcherLists, [installEVChargerSagas]);
  for (const id of pages) screens.set(id, async () => () => null);
  await corvelNavigate.setRoot(screenIds.postAuth);
  await corvelNavigate.push(screenIds.installEVCharger);
  installEVCharger.create({ dispatch: store.dispatch });
});
afterEach(async () => {
  await corvelNavigate.setRoot(screenIds.login);
  for (const id of pages) screens.delete(id);
  vi.useRealTimers();
});

const steps: [page: string, event: string, payload?: object][] = [
  [screenIds.installEVCharger, "ENTER_CHARGER_ID"],
  [screenIds.installEVChargerAcceptTSCS, "ACCEPT"],
  [screenIds.installEVChargerEnterId, "ENTER_PIN", { chargerId: "EH123456" }],
  [screenIds.installEVChargerEnterPin, "PAIR_CHARGER", { pin: "1234" }],
];
async function goOn(from: string) {
  const first = steps.findIndex(([page]) => page === from);
  for (const [page, event, payload] of steps.slice(first)) {
    await shows(page);
    // The second of two taps.
    installEVCharger.sendFrom(page, event, payload);
    installEVCharger.sendFrom(page, event, payload);
  }
}

it.each([
  ["the ID or the PIN is wrong", refuse(403), "WRONG_INPUT", 1],
  ["the service fails", refuse(500), "SYNC_ERROR", 1],
  ["nobody answers a second time either", refuse(), "SYNC_ERROR", 2],
])("says that %s, and asks for the ID again", async (_, refusal, failureReason, tries) => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const register = vi.spyOn(service, "registerCharger").mockResolvedValue(refusal);
  const push = vi.spyOn(corvelNavigate, "push");
  await goOn(screenIds.installEVCharger);
  // The home may have the charger all the same.
  await vi.advanceTimersByTimeAsync(tries * 15_000);
  await shows(screenIds.installEVChargerSetupFailure);
  expect(push.mock.lastCall?.[1]).toMatchObject({ context: { failureReason, pin: "" } });

  // It stands in for a charger.
  const id = "zone1-heating";
  register.mockResolvedValue(answer({ id }));
  installEVCharger.send("TRY_AGAIN");
  await goOn(screenIds.installEVChargerEnterId);
  await shows(screenIds.installEVChargerPairingComplete);
  expect(register.mock.calls).toEqual(Array(tries + 1).fill(["EH123456", "1234"]));
  expect(store.getState().dashboard.changes).toMatchObject([{ type: "add", id }]);
  installEVCharger.send("DONE");
  await shows(screenIds.evmcTariffConfig);
  expect(push.mock.lastCall?.[1]).toEqual({ isOnboarding: true, id });
});

it("takes a charger that the home has already for added", async () => {
  // A try of which nobody has heard that it had worked.
  const register = vi.spyOn(service, "registerCharger");
  vi.spyOn(fields, "getDeviceIdByHardwareIdentifier").mockReturnValue("zone1-heating");
  await goOn(screenIds.installEVCharger);
  await shows(screenIds.installEVChargerPairingComplete);
  expect(register).not.toHaveBeenCalled();
});

it("ends also when the answer names no product, and says so", async () => {
  vi.spyOn(service, "registerCharger").mockResolvedValue(answer({}));
  const push = vi.spyOn(corvelNavigate, "push");
  await goOn(screenIds.installEVCharger);
  await shows(screenIds.installEVChargerPairingComplete);
  expect(push.mock.lastCall?.[1]).toMatchObject({ context: { id: "", isThere: false } });
});

it.each<[text: string, id?: string, length?: number]>([
  [" eh123456 ", "EH123456", 4],
  ["cx-200300", "CX-200300", 6],
  ["EH12", undefined],
  ["EH/../123", undefined],
  ["TEST1234", undefined],
])("reads %j as the ID %j", (text, id, length) => {
  expect(readChargerId(text, false)).toBe(id);
  if (id) expect(getPinLength(id)).toBe(length);
  else if (text.startsWith("TEST")) expect(readChargerId(text, true)).toBe(text);
});
