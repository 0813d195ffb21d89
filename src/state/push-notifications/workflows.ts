import { buffers, eventChannel } from "redux-saga";
import { call, put, select, take } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import { anyScreen, type PropsOf } from "@/navigation/screen-props";
import { isOpenToLinks, screens } from "@/navigation/screen-table";
import { SECURITY_NOTIFICATION_TYPE } from "@/nodes/alarm/security-state";
import { canOpenLink, openLink } from "@/phone/open-link";
import { isIos } from "@/phone/profile";
import { type PushNotification, type PushRegistration, pushClient } from "@/phone/push-client";
import type { WebPushSettings } from "@/phone/web-push";
import { trackAction } from "@/state/analytics/actions";
import { getIsMFAEnabled, getIsPhoneVerified } from "@/state/application/selectors";
import { getEnv } from "@/state/config/environments";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getDeviceById } from "@/state/devices/selectors";
import { getHasDisableUIMFARestrictions } from "@/state/feature-flags/selectors";
import { eventScreens, notificationEvents } from "@/state/heating-costs/constants";
import { switchedHome, switchHome } from "@/state/homes/actions";
import { getCurrentHomeId, getHomeItems } from "@/state/homes/selectors";
import { receiveNodesData } from "@/state/hub/actions";
import { getSecurityLiteNode } from "@/state/nodes/selectors";
import { rehydrationCompleted } from "@/state/persistence/actions";
import { getProductItemById, getProductItems, getProductLink } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { refreshSecurity, switchOffSecurityMode, switchOnSecurityMode } from "@/state/security/actions";
import { HOME_NOTIFIER_MESSAGE } from "@/state/security/constants";
import { getIsDeviceInSecurity, getIsSecurityHomeWithSecurityInstalled } from "@/state/security/selectors";
import { getUserId } from "@/state/user/selectors";
import { refreshHome, waitFor } from "@/state/waiting";
import { watchEvery } from "@/state/workflow-runner";
import {
  clearPushNotifications,
  handleNotification,
  receivedHubMigrationPushNotification,
  registerDeviceTokens,
  withdrawDeviceTokens,
} from "./actions";
import { registrationSagas } from "./registration-workflows";

interface NotificationContent {
  triggeringNodeId?: unknown;
  triggeringNodeType?: unknown;
  type?: string;
  homeId?: string;
  pageId?: string;
  browserUrl?: string;
  /** Where the address opens: without it inside the app. */
  browserView?: string;
  refreshNodes?: unknown;
  month?: unknown;
}

const contentOf = (notification: PushNotification) =>
  (isIos() ? notification.data?.data : notification) as NotificationContent | undefined;

const isTapped = ({ data, userInteraction }: PushNotification) =>
  isIos() ? data?.userInteraction === 1 : userInteraction === true;

/** Only a home that the user has; a new one is known after another read of the account. */
function* openHome(homeId: string) {
  const isKnown = (state: RootState) => getHomeItems(state).some(({ id }) => id === homeId);
  if (!(yield* select(isKnown))) yield* refreshHome();
  if (!(yield* select(isKnown))) throw new Error("The notification names a home that the user doesn't have");
  yield* put(switchHome({ homeId, switchingForNotification: true }));
  yield* waitFor(switchedHome);
}

/** The product, or a device without one, may still be on its way when a notification has started the app. */
function* waitForProduct(id: string) {
  const isThere = (state: RootState) =>
    (getProductItemById(state, { id }) ?? getDeviceById(state, { id })) !== undefined;
  if (!(yield* select(isThere))) yield* waitFor(receiveNodesData);
  return yield* select(isThere);
}

export function* validateDeepLink(id: unknown, pageId: string) {
  if (typeof id !== "string") {
    throw new Error(`The triggeringNodeId was not supplied for deep link to "${pageId}"`);
  }
  if (!(yield* waitForProduct(id))) {
    throw new Error(`The product with id "${id}" was not found for deep link to "${pageId}"`);
  }
}

const MONTH = /\d{4}-\d{2}/;
const monthOf = ({ month }: NotificationContent) =>
  typeof month === "string" && MONTH.test(month) ? { month } : {};

/** Pages about one product, with what they want to know. All others open without anything. */
const productPages: { [Id in ScreenId]?: (id: string, content: NotificationContent) => PropsOf<Id> } = {
  [screenIds.sirenTamperDetectionSettings]: (id) => ({ id }),
  [screenIds.heatingCostTracker]: (id, content) => ({
    id,
    standalone: true,
    refresh: true,
    ...monthOf(content),
  }),
  [screenIds.heatingOnboarding]: (id) => ({ id, standalone: true }),
  [screenIds.heatingScheduleAssistResults]: (id) => ({ id, standalone: true, refresh: true }),
};

/** Whatever comes without properties goes by the rule for links. */
const canOpen = (pageId: string) => screens.has(pageId) && (pageId in productPages || isOpenToLinks(pageId));

export function* handleDeepLinking(content: NotificationContent & { pageId: string }) {
  const { pageId, triggeringNodeId: id, month, type } = content;
  try {
    const propsOf = productPages[pageId as ScreenId];
    if (propsOf) yield* validateDeepLink(id, pageId);
    if (!canOpen(pageId)) throw new Error(`No matching route for pageId ${pageId}`);
    if (!propsOf && pageId.startsWith(screenIds.security)) yield* put(switchOnSecurityMode());
    const props = propsOf?.(String(id), content);
    yield* call(() => corvelNavigate.enqueueRouteChange(anyScreen(pageId), props));
    const event = notificationEvents[type ?? ""];
    if (event) yield* put(trackAction(eventScreens.HCT_NOTIFICATIONS_SCREEN, event));
  } catch (error) {
    const extra = { captured_by: "handleDeepLinking", pageId, triggeringNodeId: id, month, type };
    log.event(createEvent(error, extra));
  }
}

/** Pictures from inside the home are only for accounts with a second factor. */
function* isBarredCamera(product: { id: string; type: string }) {
  if (product.type !== "corvelcamera") return false;
  if (!(yield* select(getIsDeviceInSecurity, { id: product.id }))) return false;
  if (yield* select(getHasDisableUIMFARestrictions)) return false;
  return !((yield* select(getIsMFAEnabled)) && (yield* select(getIsPhoneVerified)));
}

export function* handleProductNavigation(nodeId: string, troubleshootingType?: string) {
  const find = (state: RootState) => {
    const listed = getProductItems(state).find(({ id, parent }) => id === nodeId || parent === nodeId);
    return listed && getProductItemById(state, listed);
  };
  if (!(yield* select(find))) yield* waitFor(receiveNodesData);
  const product = yield* select(find);
  if (!product || (yield* isBarredCamera(product))) return;
  const { id } = product;
  const route = yield* select(getProductLink, { id });
  if (!route) return;
  const props = { id, product, deviceId: id, openedFromPushNotification: true, troubleshootingType };
  yield* call(() => corvelNavigate.enqueueRouteChange(route, props));
}

const IN_APP = "webview";

function* handleOpenBrowserNotification(url: string, browserView = IN_APP) {
  if (!canOpenLink(url)) return;
  if (browserView === IN_APP)
    yield* call(() => corvelNavigate.enqueueRouteChange(screenIds.webView, { url }));
  else openLink(url);
}

const HUB_MIGRATIONS = ["HUB_MIGRATION_FAILURE", "HUB_MIGRATION_SUCCESS"];
const ALARMS: string[] = Object.values(SECURITY_NOTIFICATION_TYPE);

/** Whether it tells of the alarm itself: that it goes off, or has another mode. */
const getIsOfAlarm = (state: RootState, { type = "", triggeringNodeId }: NotificationContent) =>
  [...ALARMS, HOME_NOTIFIER_MESSAGE.SECURITY_SYSTEM_MODE_CHANGED].includes(type) ||
  (typeof triggeringNodeId === "string" && triggeringNodeId === getSecurityLiteNode(state)?.id);

function* handleNotificationTypes(type = "") {
  if (HUB_MIGRATIONS.includes(type)) yield* put(receivedHubMigrationPushNotification(type));
  if ([...HUB_MIGRATIONS, ...ALARMS].includes(type)) yield* put(refreshSecurity());
}

/** Whether a device belongs to the alarm of the current home. */
const getIsMember = (state: RootState, id: unknown) =>
  typeof id === "string" &&
  getIsSecurityHomeWithSecurityInstalled(state) &&
  getIsDeviceInSecurity(state, { id });

function* openWhatItNames(content: NotificationContent) {
  const { homeId, pageId, browserUrl, browserView, triggeringNodeId, type = "" } = content;
  if (homeId && homeId !== (yield* select(getCurrentHomeId))) yield* openHome(homeId);
  const isOfAlarm = yield* select(getIsOfAlarm, content);
  // A page about a product that the link rule keeps closed opens by way of the product.
  const isProductNamed = typeof triggeringNodeId === "string" && screens.has(pageId ?? "");
  if (pageId && (canOpen(pageId) || !(isOfAlarm || isProductNamed))) {
    yield* handleDeepLinking({ ...content, pageId });
  } else if (browserUrl) {
    yield* handleOpenBrowserNotification(browserUrl, browserView);
  } else if (isOfAlarm) {
    // Whatever else can't be opened, an alarm shows where it can be stopped.
    yield* handleDeepLinking({ ...content, pageId: screenIds.security });
    if (yield* select(getIsMember, triggeringNodeId))
      yield* handleProductNavigation(String(triggeringNodeId));
  } else if (typeof triggeringNodeId === "string") {
    const isInSecurity = yield* select(getIsMember, triggeringNodeId);
    yield* put(isInSecurity ? switchOnSecurityMode() : switchOffSecurityMode());
    yield* handleProductNavigation(triggeringNodeId, type);
  }
  yield* handleNotificationTypes(content.type);
}

/** Takes what the platform has sent; what the user has tapped also opens. */
export function* handleNotificationSaga({ payload }: ReturnType<typeof handleNotification>) {
  try {
    if (!(yield* select((state: RootState) => state.persistence.rehydrationCompleted))) {
      yield* take(rehydrationCompleted.type);
    }
    const content = contentOf(payload);
    if (!content || Object.keys(content).length === 0) {
      throw new Error("Notification was supplied with no/empty data");
    }
    if (content.refreshNodes || content.pageId === screenIds.sirenTamperDetectionSettings) {
      yield* refreshHome();
    }
    if (isTapped(payload)) yield* openWhatItNames(content);
    yield* put(clearPushNotifications({ shouldClearAllAndroid: false }));
    if (isTapped(payload) && (isIos() || content.triggeringNodeType)) {
      // An iPhone clears all notifications, other phones those about the same type of device.
      pushClient.clearDelivered(isIos() ? undefined : content.triggeringNodeType);
      pushClient.setBadge(0);
    }
  } catch (error) {
    // Only these fields are logged, since the others tell of the home.
    const { type, pageId, homeId, triggeringNodeId } = contentOf(payload) ?? {};
    log.event(createEvent(error, { notification: { type, pageId, homeId, triggeringNodeId } }));
  } finally {
    payload.finish?.("no data");
  }
}

type Report = ReturnType<
  typeof handleNotification | typeof registerDeviceTokens | typeof withdrawDeviceTokens
>;

/** Turns the phone's callbacks into actions that workflows can take. */
export const configurePushNotifications = () =>
  eventChannel<Report>((emit) => {
    void pushClient.configure({
      service: getEnv()?.webPush as WebPushSettings | undefined,
      onRegister: (registration: PushRegistration) => emit(registerDeviceTokens(registration)),
      onWithdraw: () => emit(withdrawDeviceTokens()),
      onNotification: (notification) => emit(handleNotification(notification)),
    });
    return () => undefined;
  }, buffers.expanding());

function* watchPushClient() {
  // In the demo there is no account that could get notifications.
  if (yield* select(getIsDemoMode)) return;
  const reports = yield* call(configurePushNotifications);
  while (true) yield* put(yield* take(reports));
}

/** A fresh sign-in asks whether the phone may show notifications. */
export function* setupPushNotifications() {
  yield* call(pushClient.requestPermissions);
}

const FALLBACK_USER = "FallbackEmptyUser";

export function* setupPushNotificationUserId() {
  const userId = yield* select(getUserId);
  if (!userId && !isIos()) {
    const error = new Error("Invalid userId in PushNotification.setUserId");
    const extra = { captured_by: "setupPushNotificationUserId", userId: `(${typeof userId}) ${userId}` };
    log.event(createEvent(error, extra));
  }
  pushClient.userId = userId || FALLBACK_USER;
}

export const pushNotificationSagas = [
  ...registrationSagas,
  watchEvery(handleNotification, handleNotificationSaga),
  watchPushClient,
];
