import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { testHome } from "@/nodes/test-home";
import { dismissAllAlerts } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { receiveDashboardCustomisation } from "@/state/dashboard/actions";
import { getDashboardGroups } from "@/state/dashboard/selectors";
import { dashboardSagas } from "@/state/dashboard/workflows";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { progressInstallStage as toStage } from "@/state/install-quenta/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { productReadSagas } from "@/state/products/workflows";
import { receivedHubMigrationPushNotification } from "@/state/push-notifications/actions";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { checkMigration, migrationBegun } from "./actions";
import { findMigration } from "./find-migration";
import * as quenta from "./quenta-actions";
import * as replacement from "./replacement-actions";
import * as security from "./security-actions";
import { getInstallStage, getMigrationType, getMove, getTavik1ToTavik2MigrationStatus } from "./selectors";
import * as workflows from "./workflows";

const old = { source: "hub", destination: "OLD-111" };
const own = { source: "hub", destination: "HUB-123" };

test.each([
  ["the running one", [{ ...own, status: "FAILED" }, own], own, own],
  ["none of another hub", [{ source: "other", status: "FINISHED" }], own, undefined],
  ["not an earlier attempt", [{ ...old, status: "FAILED" }, own], own, own],
  ["that of the hub, when the code isn't known", [{ ...old, source: "other" }, own], { source: "hub" }, own],
  ["the first, where none says whose it is", [{ status: "FINISHED" }, {}], own, { status: "FINISHED" }],
])("finds of all moves %s", (_, records, move, found) => expect(findMigration(records, move)).toEqual(found));

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }));
afterEach(() => void vi.useRealTimers());

/** A home, and what the platform answers about its moves. */
async function openHome() {
  const store = await openTestHome();
  const { hubMigrationSagas, installTavik1ToTavik2Sagas, installUpgradeQuentaSagas } = workflows;
  void store.runWorkflow(startWatcherLists, [
    [...hubMigrationSagas, ...installTavik1ToTavik2Sagas, ...installUpgradeQuentaSagas],
    workflows.securityInstallTavik1ToTavik2Sagas,
    productReadSagas,
    dashboardSagas,
  ]);
  store.dispatch(receiveAppSettings({}));
  const platform = {
    status: "IN_PROGRESS",
    refusal: [0, ""] as [number, string],
    starts: [] as unknown[],
    /** How often the new hub is looked for until it is online. */
    searches: 3,
    isFailing: false,
  };
  const record = () => ({ ...own, status: platform.status });
  store.platform.answer.mockImplementation(async (request, body) => {
    if (request.includes("identifier=")) {
      platform.searches -= 1;
      return Response.json({ nodes: platform.searches > 0 ? [] : [{}] });
    }
    if (!request.includes("ostrel/migrations")) return Response.json([{ id: "lamp", props: {}, state: {} }]);
    if (platform.isFailing) return Response.json({}, { status: 500 });
    const [status, code] = platform.refusal;
    if (request.startsWith("POST")) {
      platform.starts.push(body);
      if (status) return Response.json({ errors: [{ code }] }, { status });
    }
    return Response.json({ migrations: [{ ...old, status: "FAILED" }, record()] });
  });
  const stage = () => getInstallStage(store.getState());
  const type = () => getMigrationType(store.getState());
  return { ...store, onPlatform: platform, stage, type };
}

test("follows the move, and shows its end once the home was read at its new hub", async () => {
  const { dispatch, getState, onPlatform, stage, type } = await openHome();
  dispatch(replacement.startHubMigration({ code: "HUB-123" }));
  expect(stage()).toBe("TRANSFERRING_HUB");
  await vi.waitUntil(() => getMove(getState()));
  expect(onPlatform.starts).toEqual([{ migrations: [own] }]);
  expect(type()).toBe("TAVIK1_TO_TAVIK2");

  onPlatform.status = "FINISHED";
  await vi.advanceTimersByTimeAsync(workflows.MIGRATION_POLL_INTERVAL);
  expect(stage()).toBe("TRANSFERRING_HUB");
  await vi.advanceTimersByTimeAsync(20_000);
  expect([stage(), type(), getMove(getState())]).toEqual(["TRANSFERRING_HUB_COMPLETE", "", undefined]);
});

test("puts what has moved on the dashboard, but for what the user had taken from it", async () => {
  const { dispatch, getState, onPlatform, platform, stage } = await openHome();
  const placed = () => getDashboardGroups(getState()).flatMap(({ items }) => items.map(({ id }) => id));
  const items = [{ id: "zone1-heating", position: 0 }];
  dispatch(receiveDashboardCustomisation({ homeId: "home", customisation: { pages: [{ items }] } } as never));
  dispatch(replacement.startHubMigration({ code: "HUB-123" }));
  await vi.waitUntil(() => getMove(getState()));
  // The hub has taken its devices along, and brings a second zone.
  platform.readNodes.mockImplementation(async () => Response.json({ nodes: testHome(2) }));
  onPlatform.status = "FINISHED";
  await vi.advanceTimersByTimeAsync(workflows.MIGRATION_POLL_INTERVAL + 20_000);
  expect(stage()).toBe("TRANSFERRING_HUB_COMPLETE");
  expect(placed()).toEqual(["zone1-heating", "zone2-heating", "zone2-hot-water"]);
});

test.each([
  [404, "DESTINATION_NOT_FOUND", "ENTER_HUB_ID", ["install-tavik1-upgrade.alerts.not-found"]],
  [409, "SOURCE_HUB_OFFLINE", "ENTER_HUB_ID", ["install-tavik1-upgrade.alerts.offline"]],
  [409, "CONFLICT", "TRANSFERRING_HUB_FAILED", []],
])("a start refused with %s %s leads to %s", async (status, code, next, alerts) => {
  const { dispatch, getState, onPlatform, stage, type } = await openHome();
  Object.assign(onPlatform, { refusal: [status, code], status: "FAILED" });
  dispatch(replacement.startHubMigration({ code: "HUB-123" }));
  await vi.waitUntil(() => stage() === next);
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual(alerts);
  expect(type()).toBe("");
  // On the way to a home alarm, each of them ends at the failure page.
  dispatch(security.startHubMigration({ code: "HUB-123" }));
  await vi.waitUntil(() => getTavik1ToTavik2MigrationStatus(getState()) === "FAILED");
});

test.each([
  ["goes on where the platform has begun it", [own], "TRANSFERRING_HUB", []],
  [
    "can be tried again where it hasn't",
    [{ ...own, status: "FAILED" }],
    "ENTER_HUB_ID",
    ["feedback.generic.try-again"],
  ],
])("a start whose answer gets lost %s", async (_, records, next, alerts) => {
  const { dispatch, getState, platform, stage, type } = await openHome();
  platform.answer.mockImplementation(async (request) => {
    if (request.startsWith("POST")) throw new TypeError("The connection was lost");
    return Response.json({ migrations: records });
  });
  dispatch(replacement.startHubMigration({ code: "HUB-123" }));
  await vi.advanceTimersByTimeAsync(5000);
  expect(stage()).toBe(next);
  const isMoving = next === "TRANSFERRING_HUB";
  expect([getMove(getState()) !== undefined, type() !== ""]).toEqual([isMoving, isMoving]);
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual(alerts);
});

test.each([
  ["goes on where the first one has begun the move", "IN_PROGRESS", "TRANSFERRING_HUB"],
  ["has failed where none has", "FAILED", "TRANSFERRING_HUB_FAILED"],
])("a start that is refused as the second one %s", async (_, status, next) => {
  const { dispatch, getState, onPlatform, stage } = await openHome();
  Object.assign(onPlatform, { refusal: [409, "CONFLICT"], status });
  dispatch(replacement.startHubMigration({ code: "HUB-123" }));
  await vi.advanceTimersByTimeAsync(1000);
  expect([stage(), getMove(getState()) !== undefined]).toEqual([next, status === "IN_PROGRESS"]);
});

test("has the user wait as long as nobody can tell whether the home moves", async () => {
  const { dispatch, getState, platform, stage } = await openHome();
  let isSilent = true;
  platform.answer.mockImplementation(async () => {
    if (isSilent) throw new TypeError("The connection was lost");
    return Response.json({ migrations: [own] });
  });
  dispatch(replacement.startHubMigration({ code: "HUB-123" }));
  await vi.advanceTimersByTimeAsync(60_000);
  expect([stage(), getMove(getState())]).toEqual(["TRANSFERRING_HUB", undefined]);
  isSilent = false;
  await vi.advanceTimersByTimeAsync(10_000);
  expect([stage(), getMove(getState()) !== undefined]).toEqual(["TRANSFERRING_HUB", true]);
});

test("tells once that the state of a move can't be read, until that has worked again", async () => {
  const { dispatch, getState, onPlatform } = await openHome();
  const readsLater = async (isFailing: boolean, times = 1) => {
    dispatch(dismissAllAlerts());
    onPlatform.isFailing = isFailing;
    await vi.advanceTimersByTimeAsync(times * workflows.MIGRATION_POLL_INTERVAL);
    return getAlertItems(getState()).filter(({ text }) => text === generic.UNEXPECTED_ERROR).length;
  };
  dispatch(replacement.startHubMigration({ code: "HUB-123" }));
  await vi.waitUntil(() => getMove(getState()));
  expect(await readsLater(true)).toBe(1);
  expect(await readsLater(true, 3)).toBe(0);
  expect(await readsLater(false)).toBe(0);
  expect(await readsLater(true)).toBe(1);
});

test("a journey that was closed doesn't open again at its end", async () => {
  const { dispatch, onPlatform, stage, getState } = await openHome();
  dispatch(replacement.startHubMigration({ code: "HUB-123" }));
  await vi.waitUntil(() => getMove(getState()));
  onPlatform.status = "FAILED";
  dispatch(replacement.migrationStatusRequest());
  dispatch(replacement.cancelInstallation());
  await vi.waitUntil(() => !getMove(getState()));
  expect(stage()).toBe("GET_STARTED");
});

test("goes on with a move that began before the app was started", async () => {
  const { dispatch, stage, getState } = await openHome();
  dispatch(replacement.resumeMigration());
  await vi.waitUntil(() => stage() === "TRANSFERRING_HUB");
  expect(getMove(getState())).toMatchObject(own);
});

test("completes a move that has ended while the app was closed", async () => {
  const { dispatch, getState, onPlatform, stage } = await openHome();
  const homeId = getCurrentHomeId(getState());
  dispatch(migrationBegun({ homeId, journey: "TAVIK1_TO_TAVIK2", source: "hub" }));
  dispatch(checkMigration());
  await vi.advanceTimersByTimeAsync(1000);
  expect(getMove(getState())).toBeDefined();
  onPlatform.status = "FINISHED";
  dispatch(checkMigration());
  await vi.advanceTimersByTimeAsync(20_000);
  expect([getMove(getState()), stage()]).toEqual([undefined, "GET_STARTED"]);
});

test("a notification opens the end of a failed move also when the app has found that out before", async () => {
  screens.set(screenIds.replaceHub, async () => () => null);
  const open = vi.spyOn(corvelNavigate, "enqueueModal").mockResolvedValue();
  const { dispatch, getState, onPlatform, type } = await openHome();
  dispatch(receiveAppSettings({ "current-hub-migration-type": "TAVIK1_TO_TAVIK2" }));
  const homeId = getCurrentHomeId(getState());
  dispatch(migrationBegun({ homeId, journey: "TAVIK1_TO_TAVIK2", source: "hub" }));
  onPlatform.status = "FAILED";
  dispatch(checkMigration());
  await vi.waitUntil(() => !getMove(getState()));
  dispatch(receivedHubMigrationPushNotification("HUB_MIGRATION_FAILURE"));
  await vi.waitUntil(() => type() === "");
  expect(open).toHaveBeenCalledExactlyOnceWith(screenIds.replaceHub, {
    startingInstallStage: "TRANSFERRING_HUB_FAILED",
  });
});

test.each([
  ["HUB_MIGRATION_FAILURE", "TAVIK1_TO_TAVIK2", screenIds.replaceHub, "TRANSFERRING_HUB_FAILED"],
  ["HUB_MIGRATION_SUCCESS", "UPGRADE_TO_QUENTA", screenIds.installQuenta, "TRANSFERRING_HUB_COMPLETE"],
])("a tapped notification %s of %s opens %s at %s, and none without a move", async (push, name, id, end) => {
  screens.set(id, async () => () => null);
  const open = vi.spyOn(corvelNavigate, "enqueueModal").mockResolvedValue();
  const { dispatch, getState, type } = await openHome();
  dispatch(receivedHubMigrationPushNotification(push));
  await vi.advanceTimersByTimeAsync(100);
  expect(open).not.toHaveBeenCalled();
  dispatch(receiveAppSettings({ "current-hub-migration-type": name }));
  dispatch(receivedHubMigrationPushNotification(push));
  await vi.waitUntil(() => open.mock.lastCall);
  expect(open).toHaveBeenCalledExactlyOnceWith(id, { startingInstallStage: end });
  await vi.advanceTimersByTimeAsync(20_000);
  // Whoever doesn't get to the journey finds the next one at its beginning.
  const { installQuenta, installTavik1ToTavik2 } = getState();
  expect([type(), installQuenta.installStage, installTavik1ToTavik2.installStage]).toEqual([
    "",
    "GET_STARTED",
    "GET_STARTED",
  ]);
});

test("waits for an audio hub until the platform knows it", async () => {
  const { dispatch, getState, onPlatform } = await openHome();
  dispatch(toStage("CONNECTING_TO"));
  dispatch(quenta.startHubMigration({ code: "ORB-111" }));
  await vi.advanceTimersByTimeAsync(25_000);
  expect(onPlatform.starts).toEqual([]);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(onPlatform.starts).toHaveLength(1);
  expect(getState().installQuenta.installStage).toBe("TRANSFERRING_HUB");
});

test("gives up on an audio hub that never comes online", async () => {
  const { dispatch, getState, onPlatform } = await openHome();
  onPlatform.searches = 13;
  dispatch(toStage("CONNECTING_TO"));
  dispatch(quenta.startHubMigration({ code: "ORB-111" }));
  await vi.advanceTimersByTimeAsync(125_000);
  expect([getState().installQuenta.installStage, onPlatform.starts]).toEqual(["TRANSFERRING_HUB_FAILED", []]);
});

test("says what keeps the home of an audio hub from moving, and lets the user try again", async () => {
  const { dispatch, getState, onPlatform } = await openHome();
  Object.assign(onPlatform, { refusal: [409, "SOURCE_HUB_OFFLINE"], status: "FAILED" });
  dispatch(toStage("CONNECTING_TO"));
  dispatch(quenta.startHubMigration({ code: "ORB-111" }));
  await vi.advanceTimersByTimeAsync(35_000);
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual([
    "install-tavik1-upgrade.alerts.offline",
  ]);
  expect(getState().installQuenta.installStage).toBe("TRANSFER_NOT_STARTED");
});
