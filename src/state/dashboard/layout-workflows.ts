import { call, put, select } from "typed-redux-saga";
import { APIError } from "@/api/request";
import { getAttribute, setAttribute } from "@/api/user-service";
import { now } from "@/phone/clock";
import { attemptRemoveAction } from "@/state/actions/actions";
import { isActionQuickAction } from "@/state/actions/quick-actions";
import {
  getAreActionsLoaded,
  getQuickActionsListSortedByName,
  isQuickAction,
} from "@/state/actions/selectors";
import { requestErrorAlert } from "@/state/alerts/actions";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getCurrentHomeId, getPrimaryHomeId } from "@/state/homes/selectors";
import { getCurrentTime } from "@/state/hub/selectors";
import { getProductItems, getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getUserId } from "@/state/user/selectors";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { cleanPages, type DashboardLayout } from "./layout";
import { customisationErrors } from "./messages";
import { getFlowPages } from "./reducer";
import { getDashboard, getIdsToBeDeleted, getListCustomisationIds } from "./selectors";

const ATTRIBUTE = "dashboard-config";
const NOT_FOUND = 404;

/** Each home but the primary one has a layout of its own. */
export function calculateDashboardId(state: RootState): string {
  const homeId = getCurrentHomeId(state);
  const userId = getUserId(state);
  return homeId && homeId !== getPrimaryHomeId(state) ? `${userId}::${homeId}` : userId;
}

const getIsHomeKnown = (state: RootState) => getProductsIsLoaded(state) && getAreActionsLoaded(state);

/** Reads the layout of the current home. Where that fails, what is shown only stands in for it. */
export function* getDashboardCustomisationSaga({
  payload = {},
}: Pick<ReturnType<typeof actions.getDashboardCustomisation>, "payload">) {
  const homeId = yield* select(getCurrentHomeId);
  const [data, error] = yield* call(getAttribute, yield* select(calculateDashboardId), ATTRIBUTE);
  // Meanwhile the user may look at another home.
  if ((yield* select(getCurrentHomeId)) !== homeId) return;
  const products = payload.products ?? (yield* select(getProductItems));
  const quickActions =
    payload.actions?.filter(isActionQuickAction) ?? (yield* select(getQuickActionsListSortedByName));
  const home = { homeId, products, actions: quickActions };
  const isNew = error instanceof APIError && error.code === NOT_FOUND;
  if (data || isNew) {
    const customisation = (data ?? {}) as DashboardLayout;
    yield* put(actions.receiveDashboardCustomisation({ ...home, customisation }));
    yield* put(actions.receiveListCustomisation({ ...home, customisation }));
    return;
  }
  const held = yield* select(getDashboard);
  const isFirst = held.homeId !== homeId;
  const customisation = isFirst
    ? {}
    : { pages: getFlowPages(held), listCustomisation: held.listCustomisation };
  const isUnknown = isFirst || held.isUnknown;
  yield* put(actions.receiveDashboardCustomisation({ ...home, customisation, isUnknown }));
  yield* put(actions.receiveListCustomisation({ ...home, customisation }));
  if (isFirst) yield* put(requestErrorAlert(customisationErrors.fetchError));
}

function* store(layout: Required<DashboardLayout>) {
  if (yield* select(getIsDemoMode)) return true;
  const id = yield* select(calculateDashboardId);
  const [, error] = yield* call(setAttribute, id, ATTRIBUTE, layout);
  return !error;
}

/** Answers whether the layout is stored. */
function* saveLayout(isOfUser: boolean) {
  const homeId = yield* select(getCurrentHomeId);
  // A layout that only stands in for the stored one would wipe it.
  const { isUnknown, isEditing } = yield* select(getDashboard);
  if (isUnknown) yield* getDashboardCustomisationSaga({ payload: undefined });
  const state = yield* select(getDashboard);
  if (state.isUnknown || state.homeId !== homeId) return false;
  // What the user has rearranged went with the layout that stood in.
  if (isUnknown && isEditing && isOfUser) return false;

  const pages = isOfUser ? (state.customisation.pages ?? []) : getFlowPages(state);
  const removed = isOfUser ? yield* select(getIdsToBeDeleted) : [];
  const known = new Set([
    ...(yield* select(getProductItems)).map(({ id }) => id),
    ...(yield* select(getQuickActionsListSortedByName)).map(({ id }) => id),
  ]);
  const isHomeKnown = yield* select(getIsHomeKnown);
  const layout = {
    lastUpdated: (yield* select(getCurrentTime)) ?? now(),
    pages: cleanPages(pages, (id) => !isHomeKnown || known.has(id)),
    listCustomisation: yield* select(getListCustomisationIds),
  };
  const isStored = yield* store(layout);
  if (!isStored || (yield* select(getCurrentHomeId)) !== homeId) return isStored;
  for (const id of removed) {
    if (yield* select(isQuickAction, { actionId: id })) yield* put(attemptRemoveAction(id));
  }
  yield* put(actions.saveDashboardSuccess({ ...layout, homeId, isOfUser }));
  return true;
}

/** Every save ends as stored or as cancelled; flows wait for one of the two. */
function* save(isOfUser: boolean) {
  let isStored = false;
  try {
    isStored = yield* saveLayout(isOfUser);
  } finally {
    if (!isStored) {
      yield* put(actions.cancelDashboardEdit(isOfUser));
      yield* put(requestErrorAlert(generic.UNEXPECTED_ERROR));
    }
  }
}

export function* saveDashboardCustomisationSaga({ payload }: ReturnType<typeof actions.saveDashboardEdit>) {
  yield* save(payload.isOfUser);
}

const idsOf = (entries: { id: string }[]) => entries.map(({ id }) => id);

export function* saveListEditSaga({ payload }: ReturnType<typeof actions.saveListEdit>) {
  const { actions: quickActions, products, deviceTypes, ...modes } = payload;
  const listCustomisation = {
    ...modes,
    actions: idsOf(quickActions),
    products: idsOf(products),
    deviceTypes: idsOf(deviceTypes),
  };
  const customisation = { listCustomisation };
  yield* put(actions.receiveListCustomisation({ actions: [], products: [], customisation }));
  yield* put(actions.saveDashboardEdit());
}
