import { beforeEach, expect, it, vi } from "vitest";
import { Secret } from "@/log/secret";
import { appState } from "@/phone/app-state";
import { phoneProfile } from "@/phone/profile";
import { openTestLine, testLine } from "@/phone/test-line";
import { logOut } from "@/state/application/actions";
import { triggerQuickAction, triggerQuickActionError } from "@/state/automations/actions";
import { setTokens } from "@/state/cognito-tokens/actions";
import { runFeatureWorkflows } from "@/state/feature-workflows";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../simulator/simulated-home";
import tasks from "./headless-tasks";
import { widgetSignOutSagas } from "./sign-out-watcher";

vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

const ZONE = "zone1-heating";
const action = (id: string) => ({
  ...{ id, name: `Run ${id}`, enabled: true, template: "quick-action.1" },
  events: [{ id: "", group: "when" as const, type: "quick-action" }],
});

let home: SimulatedHome;
let store: TestStore;

/** What a person does at a widget. The phone then has the app run a task. */
const act = (wish: object) =>
  home.phones.pages.routes["POST /control/phones/:id/:service"]?.({
    params: { id: "phone", service: "widgets" },
    body: wish,
  } as never);
const phone = () => home.phones.pages.describe("phone").widgets as ReturnType<typeof JSON.parse>;
const shows = (expected: object) => vi.waitFor(() => expect(phone()).toMatchObject(expected), 5000);
const signIn = () => {
  const token = new Secret("token");
  store.dispatch(setTokens({ token, accessToken: token, refreshToken: token }));
};

beforeEach(async () => {
  vi.restoreAllMocks();
  phoneProfile.set({ ...phoneProfile.get(), system: "android" });
  home = new SimulatedHome();
  openTestLine(home.phones as never);
  store = await openTestHome();
  signIn();
  void store.runWorkflow(runFeatureWorkflows);
  await store.runWorkflow(startWatcherLists, [widgetSignOutSagas]);
  testLine.followLine("task", async (call) => {
    const { task, data } = call as { task: keyof typeof tasks; data: unknown };
    await tasks[task](store as never)()(data);
  });
});

it("shows a zone, and reads the home again when asked to", async () => {
  act({ place: "information" });
  await shows({ config: { isLoggedIn: true, areWidgetsSupported: true } });
  const zone = phone().config.zones.find(
    (other: { heatingProductId: string }) => other.heatingProductId === ZONE,
  );
  act({ zone: { id: phone().placed[0].id, ...zone } });
  const response = { isLoggedIn: true, insideTempDisplayValue: "19.5°", targetTempDisplayValue: "20.0°" };
  await shows({ placed: [{ response }] });
});
