import isEqual from "lodash/isEqual";
import { call, put, select } from "typed-redux-saga";
import { answerOf, dataOf } from "@/api/held";
import { notePress } from "@/api/press";
import { APIError } from "@/api/request";
import { readFirst, sendUntilKnown } from "@/api/until-known";
import { getAttribute, setAttribute } from "@/api/user-service";
import { requestErrorAlert } from "@/state/alerts/actions";
import { isActionQuickAction } from "@/state/automations/quick-actions";
import { getQuickActionsListSortedByName } from "@/state/automations/selectors";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getCurrentHomeId, getPrimaryHomeId } from "@/state/homes/selectors";
import { getProductItems } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import * as actions from "./actions";
import { type DashboardLayout, dashboardLayout, type HomeContent } from "./layout";
import { customisationErrors } from "./messages";
import { getDashboard, getIsHomeKnown } from "./selectors";

const ATTRIBUTE = "dashboard-config";
const NOT_FOUND = 404;

/** Each home but the primary one has a layout of its own. */
export function calculateDashboardId(state: RootState, homeId = getCurrentHomeId(state)): string {
  const userId = getUserId(state);
  return homeId && homeId !== getPrimaryHomeId(state) ? `${userId}::${homeId}` : userId;
}

/** The current home, as a request for its layout needs it. */
export const getHome = (state: RootState) => ({
  homeId: getCurrentHomeId(state),
  dashboardId: calculateDashboardId(state),
  products: getProductItems(state),
  actions: getQuickActionsListSortedByName(state),
  isKnown: getIsHomeKnown(state),
});
export type Home = ReturnType<typeof getHome>;

/** The same home as it is by now, unless the user looks at another one. */
export const getLatest = (state: RootState, home: Home) =>
  getCurrentHomeId(state) === home.homeId ? getHome(state) : home;

/** What the platform keeps. Nothing when it can't say; a home that was never arranged has an empty layout. */
export function* fetchLayout(dashboardId: string) {
  // In the demo no platform keeps the layout, only the store does.
  if (yield* select(getIsDemoMode)) {
    const { isStandIn, saved } = yield* select(getDashboard);
    return isStandIn ? (yield* call(() => import("@/api/demo-service"))).demoLayout : saved;
  }
  const read = () => dataOf(getAttribute(dashboardId, ATTRIBUTE));
  const [data, error] = yield* call(() => answerOf(() => readFirst(read, notePress())));
  // One that can't be read at all is lost, and the user may arrange the home anew.
  if (data) return dashboardLayout(data) ?? {};
  return error instanceof APIError && error.code === NOT_FOUND ? {} : undefined;
}

export const storeLayout = (dashboardId: string, layout: DashboardLayout) =>
  setAttribute(dashboardId, ATTRIBUTE, layout);

/** Stores a layout at the platform. Answers why that has failed. */
export function* sendLayout(dashboardId: string, layout: DashboardLayout) {
  if (yield* select(getIsDemoMode)) return null;
  const sent = JSON.stringify(layout);
  const send = () => dataOf(storeLayout(dashboardId, layout));
  const find = async () => {
    const stored = dashboardLayout(await dataOf(getAttribute(dashboardId, ATTRIBUTE)));
    return isEqual(stored, dashboardLayout(JSON.parse(sent))) || undefined;
  };
  // The layout was read a moment ago, so that the network can only have gone since.
  const press = { ...notePress(), wasOnline: true };
  const [, error] = yield* call(() =>
    answerOf(() => sendUntilKnown<unknown>(send, find, { press, isRefusalFinal: false })),
  );
  return error;
}

/**
 * Reads a layout and shows it. Answers nothing as long as what is shown isn't known to be the stored one: another phone
 * may have arranged the dashboard since, and a save would undo that.
 */
export function* loadLayout(home: Home, given: Partial<HomeContent> = {}) {
  const { saved } = yield* select(getDashboard);
  const stored: DashboardLayout | undefined = yield* fetchLayout(home.dashboardId);
  const { homeId, products, actions: quickActions, isKnown } = yield* select(getLatest, home);
  const hasPages = Boolean(stored?.pages?.length);
  // The default layout of a home that is only half known would leave out the rest for good.
  const answer = hasPages || isKnown ? stored : undefined;
  if ((yield* select(getCurrentHomeId)) !== homeId) return answer;

  const held = yield* select(getDashboard);
  const isOfHome = held.homeId === homeId;
  // Keeps what a save has stored during the read, and a default layout that the user sees already.
  const isHeldRight = isOfHome && !held.isUnknown && !(hasPages && held.saved === saved);
  const layout = isHeldRight ? held.saved : answer;
  const customisation = layout ?? (isOfHome && !held.isStandIn ? held.saved : {});
  const received = { homeId, products, actions: quickActions, ...given, customisation };
  yield* put(actions.receiveDashboardCustomisation({ ...received, isUnknown: !layout }));
  yield* put(actions.receiveListCustomisation(received));
  if (!stored && !layout && !isOfHome) yield* put(requestErrorAlert(customisationErrors.fetchError));
  return stored && layout && { ...layout, lastUpdated: stored.lastUpdated };
}

export function* getDashboardCustomisationSaga({
  payload = {},
}: Pick<ReturnType<typeof actions.getDashboardCustomisation>, "payload">) {
  const given = payload.actions && { actions: payload.actions.filter(isActionQuickAction) };
  yield* loadLayout(yield* select(getHome), { ...payload, ...given });
}
