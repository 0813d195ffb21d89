import { beforeEach, expect, it, vi } from "vitest";
import * as service from "@/api/home-service";
import { APIError } from "@/api/request";
import { getAlertItems } from "@/state/alerts/selectors";
import { setHomeProfile } from "@/state/heating-costs/actions";
import { heatingCostSagas } from "@/state/heating-costs/workflows";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { fuelChoices, getHeatingTranslationType, getHeatingValueFromTranslation } from "./answers";
import { messages } from "./messages";
import { getHomeProfile, getHomeProfileData, getProfileOfHome } from "./selectors";
import { homeProfileSaga } from "./workflows";

type Profile = Record<string, unknown>;

const pause = () => new Promise((resolve) => setTimeout(resolve, 5));
const failure = (): [null, Error] => [null, new APIError({ code: 400 }, "Error")];

/** What the service holds for each home. */
let held: Record<string, Profile>;
let store: TestStore;
const profile = () => getHomeProfileData(store.getState());
const alerts = () => getAlertItems(store.getState()).map(({ text }) => text);

beforeEach(async () => {
  vi.restoreAllMocks();
  held = { home: { type: "FLAT", bedrooms: "TWO", loft: null }, other: { age: "POST_1977" } };
  vi.spyOn(service, "getHomeProfile").mockImplementation(async (homeId) => {
    const answer = { profile: held[homeId] ?? {} };
    await pause();
    return [answer, null, new Response()];
  });
  vi.spyOn(service, "updateHomeProfile").mockImplementation(async (homeId, whole) => {
    await pause();
    held[homeId] = whole;
    return [new Response(), null, new Response()];
  });
  store = await openTestHome();
  const homes = ["home", "other"].map((id) => ({ id, name: id }));
  store.dispatch(receiveNodesSuccess({ homes: { homes } }));
  void store.runWorkflow(startWatcherLists, [homeProfileSaga, heatingCostSagas]);
});

it("adds each answer to all that the home holds, also before that was read and after a switch of homes", async () => {
  store.dispatch(actions.updateHomeProfileRequest({ age: "PRE_1919" }));
  store.dispatch(actions.updateHomeProfileRequest({ bedrooms: "FOUR" }));
  store.dispatch(switchHome({ homeId: "other" }));
  const told = { type: "FLAT", bedrooms: "FOUR", age: "PRE_1919", loft: null };
  await vi.waitFor(() => expect(held.home).toEqual(told));
  await vi.waitFor(() => expect(getProfileOfHome(store.getState(), "home").profile).toEqual(told));
  expect(held.other).toEqual({ age: "POST_1977" });
});

it.each([
  ["read", () => vi.mocked(service.getHomeProfile).mockResolvedValue(failure())],
  ["written", () => vi.mocked(service.updateHomeProfile).mockResolvedValue(failure())],
])("leaves the home as it is and says so when its profile can't be %s", async (_, fail) => {
  fail();
  store.dispatch(actions.updateHomeProfileRequest({ bedrooms: "FOUR" }));
  await vi.waitFor(() => expect(alerts()).toEqual([messages.updateError]));
  expect(held.home).toEqual({ type: "FLAT", bedrooms: "TWO", loft: null });
  expect(profile().bedrooms).not.toBe("FOUR");
});

it("doesn't let an older answer take back a change", async () => {
  store.dispatch(actions.getHomeProfileRequest());
  await vi.waitFor(() => expect(profile().type).toBe("FLAT"));
  vi.mocked(service.getHomeProfile).mockImplementationOnce(async () => {
    await vi.waitFor(() => expect(profile().bedrooms).toBe("FOUR"));
    return [{ profile: { bedrooms: "TWO" } }, null, new Response()];
  });
  store.dispatch(actions.getHomeProfileRequest());
  store.dispatch(actions.updateHomeProfileRequest({ bedrooms: "FOUR" }));
  await vi.waitFor(() => expect(getHomeProfile(store.getState()).loading).toBe(false));
  expect(profile().bedrooms).toBe("FOUR");
});

it("keeps what the questionnaire doesn't ask, and reads its answers afterwards", async () => {
  await new Promise<void>((resolve, reject) => {
    store.dispatch(setHomeProfile({ type: "BUNGALOW", age: "POST_1977", resolve, reject }));
  });
  const told = { type: "BUNGALOW", bedrooms: "TWO", age: "POST_1977", loft: null };
  expect(held.home).toEqual(told);
  await vi.waitFor(() => expect(profile()).toEqual(told));
});

it("keeps the answer that another phone gives since this one has read them", async () => {
  store.dispatch(actions.getHomeProfileRequest());
  await vi.waitFor(() => expect(profile().bedrooms).toBe("TWO"));
  held.home = { ...held.home, bedrooms: "THREE" };
  store.dispatch(actions.updateHomeProfileRequest({ age: "PRE_1919" }));
  const told = { type: "FLAT", bedrooms: "THREE", age: "PRE_1919", loft: null };
  await vi.waitFor(() => expect(profile()).toEqual(told));
  expect(held.home).toEqual(told);
});

it("reads a stored fuel choice back as the same", () => {
  const back = fuelChoices.map((choice) => getHeatingTranslationType(getHeatingValueFromTranslation(choice)));
  expect(back).toEqual(["GAS", "ELECTRICITY", "BOTH", "OTHER"]);
  expect(getHeatingTranslationType(["ELECTRICITY", "GAS"])).toBe("BOTH");
  for (const none of [undefined, null, [], "GAS", ["GAS", "OTHER"]]) {
    expect(getHeatingTranslationType(none)).toBeUndefined();
  }
});
