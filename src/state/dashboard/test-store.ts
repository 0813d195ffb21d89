import { setTimeout as wait } from "node:timers/promises";
import { configureStore, type Middleware } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { onTestFinished, vi } from "vitest";
import { APIError } from "@/api/request";
import * as userService from "@/api/user-service";
import type { ProductItem } from "@/nodes/types";
import { getAlertItems } from "@/state/alerts/selectors";
import { logOut } from "@/state/application/actions";
import { attemptRemoveAction } from "@/state/automations/actions";
import { receiveNodesData, receiveNodesSuccess, refreshedNodes, refreshNodes } from "@/state/hub/actions";
import { nodesApi } from "@/state/nodes/nodes-api";
import { rootReducer } from "@/state/root-reducer";
import { startWatcherLists } from "@/state/workflow-runner";
import { cancelDashboardEdit, saveDashboardEdit, saveDashboardSuccess } from "./actions";
import type { DashboardLayout, DashboardPage } from "./layout";
import { type DashboardState, initialState } from "./reducer";
import { dashboardSagas } from "./workflows";

/** Pages from texts: "a.b" has a in slot 0 and b in slot 2. */
export const pagesOf = (...texts: string[]): DashboardPage[] =>
  texts.map((text, position) => ({
    position,
    items: [...text].flatMap((id, slot) =>
      id === "." ? [] : [{ id, position: slot, type: "node" as const }],
    ),
  }));

export const textsOf = (pages: readonly DashboardPage[] = []) =>
  pages.map(({ items }) =>
    Array.from({ length: 7 }, (_, slot) => items.find(({ position }) => position === slot)?.id ?? ".")
      .join("")
      .replace(/\.+$/, ""),
  );

export const product = (id: string, more: Partial<ProductItem> = {}): ProductItem => ({
  id,
  type: "activeplug",
  sortOrder: 1,
  props: { online: true },
  state: { name: id },
  ...more,
});

const quickAction = (id: string) => ({
  id,
  name: id,
  enabled: true,
  events: [
    { id: "", group: "when" as const, type: "quick-action" },
    { id: "lamp", group: "then" as const, type: "activeplug" },
  ],
});

/** Lets all that doesn't wait for a clock come to its end, also the look at what has become of a refused write. */
export async function settle(): Promise<void> {
  for (let turn = 0; turn < 5; turn += 1) await wait(0);
}

/** A request that has failed. */
export const noAnswer: [null, Error] = [null, new Error("No answer")];

/**
 * A store with the dashboard's workflows, and the layouts that the platform keeps.
 * The user has a home with the products a to g and the quick action q, and a second home with x.
 */
export function openStore(
  stored: Record<string, DashboardLayout> = {},
  /** What the last run of the app has left. */
  left: Partial<DashboardState> = {},
) {
  const layouts = new Map(Object.entries(stored));
  const read = vi.spyOn(userService, "getAttribute");
  const write = vi.spyOn(userService, "setAttribute");
  read.mockImplementation(async (id) => {
    const layout = layouts.get(id);
    return layout ? [{ ...layout }, null, new Response()] : [null, new APIError({ code: 404 }, "")];
  });
  write.mockImplementation(async (id, _, layout) => {
    layouts.set(id, layout as DashboardLayout);
    return [new Response(), null, new Response()];
  });

  const ends: { type: "stored" | "cancelled"; save?: string }[] = [];
  const removedActions: string[] = [];
  const follow: Middleware = () => (next) => (action) => {
    if (saveDashboardSuccess.match(action)) ends.push({ type: "stored", save: action.payload.save });
    if (cancelDashboardEdit.match(action)) ends.push({ type: "cancelled", save: action.payload.save });
    if (attemptRemoveAction.match(action)) removedActions.push(action.payload);
    if (refreshNodes.match(action) || nodesApi.util.invalidateTags.match(action)) {
      queueMicrotask(() => refresh("home"));
    }
    return next(action);
  };
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: { ...rootReducer(undefined, { type: "" }), dashboard: { ...initialState, ...left } },
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(follow, workflows),
  });
  workflows.run(startWatcherLists, [dashboardSagas]);
  // The workflows run on by themselves. Without a user they ask for nothing.
  onTestFinished(() => void store.dispatch(logOut()));
  const homes = {
    homes: [
      { id: "home", name: "Home", primary: true },
      { id: "other", name: "Other" },
    ],
  };
  /** What there is to be read. */
  const contents = {
    home: { products: [..."abcdefg"].map((id) => product(id)), actions: [quickAction("q")] },
    other: { products: [product("x")], actions: [] },
  };
  const userData = { user: { id: "me" } };
  /** The phone knows the home, maybe from its last run. */
  const restore = (homeId: keyof typeof contents, products = contents[homeId].products) =>
    store.dispatch(receiveNodesSuccess({ userData, homes, homeId, ...contents[homeId], products }));
  function refresh(homeId: keyof typeof contents) {
    restore(homeId);
    const { products } = contents[homeId];
    store.dispatch(receiveNodesData({ products, devices: [], homeId, loadedAt: 1 }));
    store.dispatch(refreshedNodes());
  }
  return {
    ...store,
    contents,
    read,
    write,
    /** The automations that the dashboard wanted gone. */
    removedActions,
    restore,
    /** A refresh of the home ends. */
    async arrive(homeId: keyof typeof contents = "home") {
      refresh(homeId);
      await settle();
    },
    /** Stores what has changed, and tells how that has ended. */
    async save(isOfUser = false) {
      const { payload } = store.dispatch(saveDashboardEdit(isOfUser));
      await settle();
      return ends.filter(({ save }) => save === payload.save).map(({ type }) => type);
    },
    shown: () => textsOf(store.getState().dashboard.customisation.pages),
    stored: (id = "me") => textsOf(layouts.get(id)?.pages),
    alerts: () => getAlertItems(store.getState()).map(({ text }) => text),
  };
}
