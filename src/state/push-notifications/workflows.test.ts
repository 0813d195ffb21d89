import { take } from "typed-redux-saga";
import { expect, it, vi } from "vitest";
import * as deviceTokens from "@/api/device-tokens";
import { APIError } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { appInfo } from "@/phone/app-info";
import { phoneProfile } from "@/phone/profile";
import { trackAction } from "@/state/analytics/actions";
import { createTestStore, openTestHome } from "@/state/nodes/test-store";
import { rehydrationCompleted } from "@/state/persistence/actions";
import { getProductItems } from "@/state/products/selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { CookieStore } from "@/storage/cookie-store";
import { handleNotification, registerDeviceTokens, withdrawDeviceTokens } from "./actions";
import { registrationSagas } from "./registration-workflows";
import { handleNotificationSaga } from "./workflows";

const HEATING = screenIds.dashboardHeatingControl;

it.each([
  ["a page that knows by itself what to show", screenIds.accountMenu, false, screenIds.accountMenu],
  ["a prompt for a PIN that isn't asked for", screenIds.enterPin, false, undefined],
  ["a product's page without the product", HEATING, false, undefined],
  ["a product's page by way of the product", HEATING, true, HEATING],
])("opens %s as the rule for links has it", async (_, pageId, isProductNamed, opened) => {
  phoneProfile.set({ ...phoneProfile.get(), system: "android" });
  const open = vi.spyOn(corvelNavigate, "enqueueRouteChange").mockResolvedValue();
  const store = await openTestHome();
  store.dispatch(rehydrationCompleted());
  const heating = getProductItems(store.getState()).find(({ type }) => type === "heating");
  const triggeringNodeId = isProductNamed ? heating?.id : undefined;
  const notification = { pageId, triggeringNodeId, userInteraction: true };
  await store.runWorkflow(handleNotificationSaga, handleNotification(notification));
  expect(open.mock.calls.map(([id]) => id)).toEqual(opened ? [opened] : []);
});

it("opens the month that a notification about its budget names, and reports which news has led there", async () => {
  phoneProfile.set({ ...phoneProfile.get(), system: "android" });
  const open = vi.spyOn(corvelNavigate, "enqueueRouteChange").mockReset().mockResolvedValue();
  const store = await openTestHome();
  store.dispatch(rehydrationCompleted());
  const id = getProductItems(store.getState()).find(({ type }) => type === "heating")?.id;
  const reported: unknown[] = [];
  const watch = function* () {
    reported.push((yield* take(trackAction.type)) as unknown);
  };
  void store.runWorkflow(watch);
  const notification = {
    pageId: screenIds.heatingCostTracker,
    triggeringNodeId: id,
    month: "2026-11",
    type: "HCT_STATUS_OVER_BUDGET",
    userInteraction: true,
  };
  await store.runWorkflow(handleNotificationSaga, handleNotification(notification));
  const props = { id, standalone: true, refresh: true, month: "2026-11" };
  expect(open.mock.calls).toEqual([[screenIds.heatingCostTracker, props]]);
  expect(reported).toEqual([trackAction("HCT.Notifications", "Status_overSpent")]);
});

it("says what keeps the platform from sending to the phone, and takes a silent one off its list", async () => {
  const { dispatch, runWorkflow } = createTestStore();
  void runWorkflow(startWatcherLists, [registrationSagas]);
  const register = (token = "token") =>
    new Promise((finish) => dispatch(registerDeviceTokens({ token, tokenType: "FCM", finish })));
  const refusal = new APIError({ code: 400 }, "The platform takes no phones");
  const taking = vi.spyOn(deviceTokens, "registerDeviceToken").mockResolvedValueOnce([null, refusal]);
  expect(await register()).toBe("service");
  taking.mockResolvedValueOnce([{ deviceTokens: [{ id: "1" }] }, null]);
  expect(await register()).toBeUndefined();
  expect(CookieStore.get("deviceTokenId")).toBe("1");
  // It knows the phone only by the token that the phone has had before.
  taking.mockResolvedValue([null, refusal]);
  expect([await register(), await register("next token")]).toEqual([undefined, "service"]);

  const remove = vi.spyOn(deviceTokens, "deleteDeviceToken").mockResolvedValue([{}, null]);
  dispatch(withdrawDeviceTokens());
  await vi.waitFor(() => expect(CookieStore.get("deviceTokenId")).toBeUndefined());
  dispatch(withdrawDeviceTokens());
  expect(remove.mock.calls).toEqual([["1"]]);

  vi.spyOn(appInfo, "bundleId", "get").mockReturnValue("com.example.corvel");
  expect(await register()).toBe("build");
});
