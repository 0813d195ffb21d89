import { afterEach, beforeEach, expect, it, type MockInstance, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { Node } from "@/nodes/types";
import { setConnection } from "@/phone/network";
import { phoneProfile } from "@/phone/profile";
import { getAlertItems } from "@/state/alerts/selectors";
import { switchHome } from "@/state/homes/actions";
import { receiveNodesSuccess, refreshNodes } from "@/state/hub/actions";
import { createTestStore, openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import * as actions from "./actions";
import * as selectors from "./selectors";
import { homeKitSagas } from "./workflows";

/** What the phone answers, by request. */
const phone = vi.hoisted(() => ({ answers: {} as Record<string, unknown>, asked: [] as string[] }));
vi.mock("@/phone/line", () => ({
  hasLine: () => true,
  isOfLine: () => false,
  followLine: () => () => undefined,
  async askLine(_: string, { request }: { request: string }) {
    phone.asked.push(request);
    const answer = phone.answers[request] ?? {};
    if (answer instanceof Error) throw answer;
    return answer;
  },
}));

const HUB = "elm-road-hub";
const ACCESSORY = { accessory: { id: HUB, name: "Hub" } };

let home: SimulatedHome;
let nodes: Node[];
let store: TestStore;
/** Whether the platform takes changes of the hub. */
let isRefused: boolean;
const onEnabled = vi.fn();
let push: MockInstance<typeof corvelNavigate.push>;

/** Opens the app as the home stands now. */
async function open() {
  store = await openTestHome(nodes);
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: isRefused ? 500 : 200 }));
  void store.runWorkflow(startWatcherLists, [homeKitSagas]);
}

/** What the hub reports, as the app hears it with its next read. */
function report(values: Record<string, unknown>) {
  const names = Object.fromEntries(
    Object.entries(values).map(([name, value]) => [`homekit_integration_v1.${name}`, value]),
  );
  home.graph.report(HUB, toReport(names));
  nodes = home.graph.snapshot("elm-road");
}

beforeEach(async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  home = new SimulatedHome();
  nodes = home.graph.snapshot("elm-road");
  phone.answers = { permission: { status: "granted" }, isICloudAvailable: true };
  phone.asked = [];
  isRefused = false;
  onEnabled.mockClear();
  push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  setConnection({ isConnected: true, type: "wifi" });
  phoneProfile.set({ ...phoneProfile.get(), system: "ios", version: 17 });
  await open();
});
afterEach(() => {
  document.querySelector("dialog")?.remove();
  vi.useRealTimers();
});

const pass = (seconds: number) => vi.advanceTimersByTimeAsync(seconds * 1000);
const prompt = () => document.querySelector("dialog")?.getAttribute("aria-label");
const isLoading = () => selectors.getIsLoading(store.getState());
const isPaired = () => selectors.getHomeKitIsPaired(store.getState());
const told = () => getAlertItems(store.getState()).length;
const written = () =>
  store.platform.answer.mock.calls.flatMap(([request, body]) =>
    request.startsWith(`POST`) && request.includes(`/nodes/hub/${HUB}`) ? [body] : [],
  );

it.each<[missing: string, title: string | undefined, make: () => void]>([
  ["nothing", undefined, () => undefined],
  ["a newer iPhone", "Update your iPhone", () => phoneProfile.set({ ...phoneProfile.get(), version: 11 })],
  [
    "the user's permission, and iCloud",
    "Corvel needs access to your home data",
    () => Object.assign(phone.answers, { permission: { status: "blocked" }, isICloudAvailable: false }),
  ],
  ["iCloud", "Sign in to iCloud", () => Object.assign(phone.answers, { isICloudAvailable: false })],
  ["a network", "Connect to your Wi-Fi", () => setConnection({ isConnected: false, type: "none" })],
  ["nothing but Wi-Fi", undefined, () => setConnection({ isConnected: true, type: "cellular" })],
])("asks for what the phone lacks: %s", async (_, title, make) => {
  make();
  store.dispatch(actions.enableHomeKit(onEnabled));
  await pass(1);
  expect([prompt(), isLoading(), written()]).toEqual(
    title ? [title, false, []] : [undefined, true, [{ homeKitEnabled: true }]],
  );
});

it("leads on once the hub is ready, whatever becomes of single reads", async () => {
  store.dispatch(actions.enableHomeKit(onEnabled));
  await pass(1);
  report({ status: "IN_PROGRESS" });
  store.platform.readNodes.mockImplementationOnce(async () => Response.json({}, { status: 500 }));
  await pass(20);
  expect([isLoading(), onEnabled.mock.calls.length]).toEqual([true, 0]);
  report({ status: "ENABLED", setupCode: "123-45-678" });
  await pass(10);
  expect([isLoading(), onEnabled.mock.calls.length, prompt()]).toEqual([false, 1, undefined]);
  expect(selectors.getHomeKitSetupCode(store.getState())).toBe("123-45-678");
});

it("gives up on a hub that never gets ready, and asks it nothing that it is doing already", async () => {
  report({ status: "IN_PROGRESS" });
  await open();
  store.dispatch(actions.enableHomeKit(onEnabled));
  await pass(110);
  expect([isLoading(), prompt()]).toEqual([true, undefined]);
  await pass(20);
  expect([isLoading(), prompt()]).toEqual([false, "Your hub wasn't added"]);
  expect([onEnabled.mock.calls.length, written(), phone.asked]).toEqual([0, [], []]);
});

it.each<[string, make: () => void]>([
  [
    "the phone is silent",
    () => Object.assign(phone.answers, { isICloudAvailable: new Promise(() => undefined) }),
  ],
  ["the phone fails", () => Object.assign(phone.answers, { isICloudAvailable: new Error() })],
  [
    "the platform refuses",
    () => {
      isRefused = true;
    },
  ],
])("tells once that %s, and waits no longer", async (_, make) => {
  make();
  store.dispatch(actions.enableHomeKit(onEnabled));
  await pass(15);
  expect([isLoading(), told(), prompt(), onEnabled.mock.calls.length]).toEqual([false, 1, undefined, 0]);
});

it("waits no longer for a hub whose home has been left", async () => {
  store.dispatch(actions.enableHomeKit(onEnabled));
  await pass(1);
  store.goTo("other");
  expect(isLoading()).toBe(false);
  report({ status: "ENABLED" });
  await pass(130);
  expect([onEnabled.mock.calls.length, prompt()]).toEqual([0, undefined]);
});

it.each<[outcome: string, answers: object, isAdded: boolean]>([
  ["it was added", { getHubAccessory: ACCESSORY }, true],
  ["the user has cancelled", {}, false],
  ["the phone has failed", { addAndSetupAccessories: new Error(), getHubAccessory: ACCESSORY }, false],
])("shows how the phone's set-up of the hub has ended: %s", async (_, answers, isAdded) => {
  Object.assign(phone.answers, answers);
  store.dispatch(actions.addAndSetupAccessories());
  expect([isLoading(), phone.asked]).toEqual([true, []]);
  await pass(5);
  expect([isLoading(), isPaired()]).toEqual([false, isAdded]);
  expect(push.mock.calls).toEqual(isAdded ? [[screenIds.homekitPaired]] : []);
  expect(prompt()).toBe(isAdded ? undefined : "Your hub wasn't added");
});

it.each<[outcome: string, make: () => void, isStillPaired: boolean, alerts: number, asked: string[]]>([
  ["done", () => undefined, false, 0, ["unlinkHubAccessory"]],
  [
    "refused",
    () => {
      isRefused = true;
    },
    true,
    1,
    [],
  ],
  [
    "done, but not by the phone",
    () => Object.assign(phone.answers, { unlinkHubAccessory: new Error() }),
    false,
    1,
    ["unlinkHubAccessory"],
  ],
])(
  "shows a hub as unlinked at once, and then as it is: %s",
  async (_, make, isStillPaired, alerts, asked) => {
    report({ status: "ENABLED", paired: true });
    await open();
    make();
    expect(isPaired()).toBe(true);
    store.dispatch(actions.unlink());
    expect(isPaired()).toBe(false);
    await pass(10);
    expect([isPaired(), told(), phone.asked]).toEqual([isStillPaired, alerts, asked]);
  },
);

it("hears that a linked hub was removed in the phone's Home app", async () => {
  store.dispatch(actions.addAndSetupAccessoriesComplete(ACCESSORY.accessory));
  for (const paired of [true, false]) {
    report({ paired });
    store.dispatch(refreshNodes());
    await pass(5);
    expect(isPaired()).toBe(paired);
  }
});

it("keeps what was done in one home from the others", () => {
  const { dispatch, getState } = createTestStore();
  const homes = ["home", "other"].map((id) => ({ id, name: id }));
  const read = () => [selectors.getHomeKitIsPaired(getState()), selectors.getIsLoading(getState())];
  dispatch(receiveNodesSuccess({ homes: { homes } }));
  dispatch(actions.addAndSetupAccessoriesComplete(ACCESSORY.accessory));
  dispatch(switchHome({ homeId: "other" }));
  expect(read()).toEqual([false, false]);
  dispatch(actions.unlink());
  // A late answer for the home that was left.
  dispatch(actions.setLoading(true, "home"));
  expect(read()).toEqual([false, false]);
  dispatch(switchHome({ homeId: "home" }));
  expect(read()).toEqual([true, true]);
});
