import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { APIError } from "@/api/request";
import type { setAttribute } from "@/api/user-service";
import { type AppState, appState } from "@/phone/app-state";
import { isNetworkOnline } from "@/phone/network";
import { switchedHome, switchHome } from "@/state/homes/actions";
import { receiveNodesFailure } from "@/state/hub/actions";
import { generic } from "@/texts/feedback";
import {
  addNextProductPosition,
  cancelDashboardEdit,
  dashboardAddProduct,
  dashboardAddProductOff,
  dashboardAddProductOn,
  dashboardEditOn,
  dashboardRemoveProducts,
  deleteCell,
  getDashboardCustomisation,
  saveDashboardEdit,
  saveListEdit,
  updateCellPosition,
} from "./actions";
import { initialListState, listModes } from "./layout";
import { customisationErrors } from "./messages";
import { getIsGone, shouldHideDeleteButton } from "./selectors";
import { noAnswer, openStore, pagesOf, product, settle } from "./test-store";

const arranged = { me: { pages: pagesOf("abc", "def") } };

/** The platform takes its time to tell the layout. */
function delayAnswer({ read }: Pick<ReturnType<typeof openStore>, "read">) {
  let answer = () => {};
  read.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        answer = () => resolve([arranged.me, null, new Response()]);
      }),
  );
  return async () => {
    answer();
    await settle();
  };
}

async function openHome(layouts: Parameters<typeof openStore>[0] = arranged) {
  const store = openStore(layouts);
  await store.arrive();
  return store;
}

beforeEach(() => void vi.spyOn(console, "warn").mockReturnValue());

it("shows everything to a user who has arranged nothing, also after a change", async () => {
  const { shown, alerts, dispatch, save, stored } = await openHome({});
  expect([shown(), alerts()]).toEqual([["abcdefg", "q"], []]);
  dispatch(dashboardRemoveProducts({ ids: ["c"] }));
  expect(await save()).toEqual(["stored"]);
  expect(stored()).toEqual(["ab.defg", "q"]);
});

it("shows what another phone has brought to a home that was empty", async () => {
  const { contents, arrive, shown, dispatch, save } = openStore();
  const { products, actions } = contents.home;
  Object.assign(contents.home, { products: [], actions: [] });
  await arrive();
  expect(shown()).toEqual([]);
  Object.assign(contents.home, { products, actions });
  await arrive();
  expect(shown()).toEqual(["abcdefg", "q"]);
  dispatch(dashboardRemoveProducts({ ids: [..."abcdefgq"] }));
  await save();
  await arrive();
  expect(shown()).toEqual([]);
});

it("shows what another phone adds once that has placed it, and looks for nothing that was taken off", async () => {
  const { contents, arrive, shown, read, write, dispatch, save } = await openHome();
  contents.home.products = [...contents.home.products, product("n")];
  await arrive();
  expect(shown()).toEqual(["abc", "def"]);
  await write("me", "dashboard-config", { pages: pagesOf("abcn", "fed") });
  await arrive();
  expect(shown()).toEqual(["abcn", "fed"]);
  dispatch(dashboardRemoveProducts({ ids: ["n"] }));
  await save();
  read.mockClear();
  await arrive();
  expect([shown(), read.mock.calls]).toEqual([["abc", "fed"], []]);
});

it("never stores the default in place of a layout that can't be read", async () => {
  const { read, write, arrive, shown, alerts, dispatch, save, stored } = openStore(arranged);
  read.mockResolvedValue(noAnswer);
  await arrive();
  await arrive();
  expect(shown()).toEqual(["abcdefg", "q"]);
  expect(alerts()).toEqual([customisationErrors.fetchError]);

  dispatch(dashboardRemoveProducts({ ids: ["g"] }));
  expect(await save()).toEqual(["cancelled"]);
  expect(alerts()).toEqual([customisationErrors.fetchError, generic.UNEXPECTED_ERROR]);
  expect([write.mock.calls, stored()]).toEqual([[], ["abc", "def"]]);
});

it("puts a new device on the dashboard as soon as that can be stored, also after a restart", async () => {
  const { write, arrive, getState, shown, alerts, dispatch, save, stored } = await openHome();
  write.mockResolvedValue(noAnswer);
  dispatch(dashboardAddProduct("g"));
  expect(await save()).toEqual(["cancelled"]);
  await arrive();
  expect([shown(), stored(), alerts()]).toEqual([["abcg", "def"], ["abc", "def"], []]);

  const { dashboard } = getState();
  write.mockRestore();
  const restarted = openStore(arranged, dashboard);
  await restarted.arrive();
  expect([restarted.shown(), restarted.stored()]).toEqual([
    ["abcg", "def"],
    ["abcg", "def"],
  ]);
  restarted.write.mockResolvedValueOnce(noAnswer);
  restarted.dispatch(dashboardAddProduct("x"));
  await restarted.save();
  expect(restarted.getState().dashboard.changes).toHaveLength(1);
  await restarted.arrive();
  expect(restarted.getState().dashboard.changes).toEqual([]);
});

it("adds an edit of the stand-in to the layout that arrives, while the edit goes on", async () => {
  const { read, arrive, getState, shown, dispatch, save, stored } = openStore(arranged);
  read.mockResolvedValueOnce(noAnswer);
  await arrive();
  read.mockResolvedValueOnce(noAnswer);
  dispatch(dashboardEditOn());
  dispatch(updateCellPosition({ id: "a", position: "1:5" }));
  await settle();
  expect(shown()).toEqual([".bcdefg", "q....a"]);
  await arrive();
  expect([shown(), getState().dashboard.isEditing]).toEqual([[".bc", "def..a"], true]);
  expect(await save(true)).toEqual(["stored"]);
  expect([stored(), getState().dashboard.isEditing]).toEqual([[".bc", "def..a"], false]);
});

it("asks what is stored when the answer to a save gets lost", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 500, toFake: ["setTimeout", "Date"] });
  const { write, dispatch, save, stored, getState, alerts } = await openHome();
  const store = write.getMockImplementation() as typeof setAttribute;
  write.mockImplementationOnce(async (...given) => {
    await store(...given);
    return [null, new APIError({}, "No answer")];
  });
  dispatch(dashboardRemoveProducts({ ids: ["b"] }));
  await save();
  await vi.waitFor(() => expect(getState().dashboard.changes).toEqual([]));
  expect([stored(), write.mock.calls.length, alerts()]).toEqual([["a.c", "def"], 1, []]);
  vi.useRealTimers();
});

it("stores a change though the phone has slept while the layout was read", async () => {
  vi.useFakeTimers({ toFake: ["Date"] });
  onTestFinished(() => void vi.useRealTimers());
  const { read, dispatch, stored, alerts } = await openHome();
  read.mockImplementationOnce(async () => {
    vi.setSystemTime(Date.now() + 60_000);
    return [null, new APIError({}, "Failed to fetch")];
  });
  dispatch(dashboardRemoveProducts({ ids: ["c"] }));
  dispatch(saveDashboardEdit());
  await vi.waitFor(() => expect(stored()).toEqual(["ab", "def"]), 5000);
  expect(alerts()).toEqual([]);
});

it.each(["before", "after"])(
  "stores a change though the network goes %s the layout is read",
  async (time) => {
    const { read, write, dispatch, stored, alerts } = await openHome();
    const lost: [null, APIError] = [null, new APIError({}, "Failed to fetch")];
    read.mockImplementationOnce(async () => {
      isNetworkOnline.set(false);
      setTimeout(() => isNetworkOnline.set(true), 500);
      write.mockResolvedValueOnce(lost);
      return time === "before" ? lost : [arranged.me, null, new Response()];
    });
    dispatch(dashboardRemoveProducts({ ids: ["c"] }));
    dispatch(saveDashboardEdit());
    await vi.waitFor(() => expect(stored()).toEqual(["ab", "def"]), 5000);
    expect(alerts()).toEqual([]);
  },
);

it("keeps what another phone has stored meanwhile", async () => {
  const { write, dispatch, save, stored } = await openHome();
  await write("me", "dashboard-config", { pages: pagesOf("cba", "fed") });
  dispatch(dashboardRemoveProducts({ ids: ["b"] }));
  await save();
  expect(stored()).toEqual(["c.a", "fed"]);
});

it("leaves a running edit to the user while flows save", async () => {
  const { dispatch, getState, shown, save, stored, write, removedActions } = await openHome({
    me: { pages: pagesOf("abq") },
  });
  dispatch(dashboardEditOn());
  dispatch(deleteCell({ id: "q", position: "0:2" }));
  dispatch(updateCellPosition({ id: "a", position: "0:6" }));
  dispatch(dashboardAddProduct("g"));
  expect(await save()).toEqual(["stored"]);
  expect(stored()).toEqual(["abqg"]);
  expect([shown(), getState().dashboard.isEditing]).toEqual([[".b.g..a"], true]);

  dispatch(dashboardAddProduct("f"));
  write.mockResolvedValueOnce(noAnswer);
  expect(await save()).toEqual(["cancelled"]);
  expect([shown(), getState().dashboard.isEditing]).toEqual([[".b.gf.a"], true]);

  dispatch(cancelDashboardEdit());
  expect([shown(), stored(), removedActions]).toEqual([["abqgf"], ["abqg"], []]);
});

it.each([
  { end: "stored", isStored: true },
  { end: "cancelled", isStored: false },
])("deletes the automations behind removed cells only when the edit is stored: $end", async (row) => {
  const { dispatch, save, shown, write, removedActions } = await openHome({ me: { pages: pagesOf("abq") } });
  dispatch(dashboardEditOn());
  for (const id of ["a", "q"]) dispatch(deleteCell({ id, position: "" }));
  if (!row.isStored) write.mockResolvedValueOnce(noAnswer);
  expect(await save(true)).toEqual([row.end]);
  expect(removedActions).toEqual(row.isStored ? ["q"] : []);
  expect(shown()).toEqual([".b"]);
});

it("keeps an edit that can't be stored, until it is saved again or given up", async () => {
  const { dispatch, getState, save, shown, stored, write, alerts } = await openHome();
  const isOpen = () => [getState().dashboard.isEditing, getState().dashboard.hasSaveFailed];
  const arrange = async (position: string) => {
    dispatch(dashboardEditOn());
    dispatch(updateCellPosition({ id: "a", position }));
    write.mockResolvedValueOnce(noAnswer);
    expect(await save(true)).toEqual(["cancelled"]);
    expect(isOpen()).toEqual([true, true]);
  };
  await arrange("1:5");
  expect([shown(), stored(), alerts()]).toEqual([[".bc", "def..a"], ["abc", "def"], [generic.SAVE_FAILED]]);
  expect(await save(true)).toEqual(["stored"]);
  expect([stored(), isOpen()]).toEqual([
    [".bc", "def..a"],
    [false, false],
  ]);
  await arrange("0:0");
  dispatch(cancelDashboardEdit());
  expect([shown(), isOpen()]).toEqual([
    [".bc", "def..a"],
    [false, false],
  ]);
});

it("stores an edit at once when the page ends before the stored layout was read", async () => {
  const { read, dispatch, save, stored, getState } = await openHome();
  let answer = (_: typeof noAnswer) => {};
  read.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  dispatch(dashboardEditOn());
  dispatch(updateCellPosition({ id: "a", position: "1:6" }));
  window.dispatchEvent(new Event("pagehide"));
  expect(stored()).toEqual(["abc", "def"]);
  const done = save(true);
  window.dispatchEvent(new Event("pagehide"));
  expect(stored()).toEqual([".bc", "def...a"]);
  answer(noAnswer);
  await done;
  expect(getState().dashboard.customisation.pages).toEqual(pagesOf(".bc", "def...a"));
});

it("counts an edit as stored that is, whatever the answer says", async () => {
  const { dispatch, write, save, stored, alerts } = await openHome();
  const store = write.getMockImplementation() as typeof setAttribute;
  write.mockImplementationOnce(async (...given) => {
    await store(...given);
    return noAnswer;
  });
  dispatch(dashboardEditOn());
  dispatch(deleteCell({ id: "a", position: "0:0" }));
  expect(await save(true)).toEqual(["stored"]);
  expect([stored(), alerts()]).toEqual([[".bc", "def"], []]);
});

it("shows what is stored when an edit fails whose page was left meanwhile", async () => {
  const { dispatch, getState, save, shown, write, alerts } = await openHome();
  dispatch(dashboardEditOn());
  dispatch(updateCellPosition({ id: "a", position: "1:5" }));
  write.mockResolvedValueOnce(noAnswer);
  const end = save(true);
  dispatch(cancelDashboardEdit());
  await end;
  expect([shown(), getState().dashboard.isEditing]).toEqual([["abc", "def"], false]);
  expect(alerts()).toEqual([generic.SAVE_FAILED]);
});

it.each([true, false])("says whether the order of the list is stored: %s", async (isStored) => {
  const { dispatch, write, alerts } = await openHome();
  if (!isStored) write.mockResolvedValueOnce(noAnswer);
  const onEnd = vi.fn();
  dispatch(saveListEdit({ ...initialListState, actions: [], deviceTypes: [], products: [], onEnd }));
  await settle();
  expect(onEnd).toHaveBeenCalledExactlyOnceWith(isStored);
  expect(alerts()).toEqual(isStored ? [] : [generic.SAVE_FAILED]);
});

it("stores an edit as it was when the user was done", async () => {
  const { dispatch, getState, save, shown, stored, removedActions } = await openHome({
    me: { pages: pagesOf("abq") },
  });
  dispatch(dashboardEditOn());
  dispatch(updateCellPosition({ id: "a", position: "0:6" }));
  const done = save(true);
  dispatch(deleteCell({ id: "q", position: "0:2" }));
  expect(await done).toEqual(["stored"]);
  expect([stored(), removedActions]).toEqual([[".bq...a"], []]);
  // What the user has gone on with is theirs to finish.
  expect([shown(), getState().dashboard.isEditing]).toEqual([[".b....a"], true]);
  dispatch(cancelDashboardEdit());
  expect(shown()).toEqual([".bq...a"]);
});

it("places a product where the menu was opened, and the next one in the first free slot", async () => {
  const { dispatch, shown } = await openHome();
  const open = (position: string) => {
    dispatch(addNextProductPosition(position));
    dispatch(dashboardAddProductOn());
  };
  open("1:5");
  dispatch(dashboardAddProduct("g", true));
  expect(shown()).toEqual(["abc", "def..g"]);
  dispatch(dashboardAddProduct("x", true));
  open("1:6");
  dispatch(dashboardAddProductOff());
  dispatch(dashboardAddProduct("y", true));
  expect(shown()).toEqual(["abcxy", "def..g"]);
});

it("stores an edit in its own home when the user goes on to another one", async () => {
  const { dispatch, arrive, shown, save, stored, alerts } = await openHome({
    ...arranged,
    "me::other": { pages: pagesOf("..x") },
  });
  dispatch(dashboardEditOn());
  dispatch(updateCellPosition({ id: "a", position: "1:6" }));
  const done = save(true);
  dispatch(switchHome({ homeId: "other" }));
  expect(await done).toEqual(["stored"]);
  dispatch(switchedHome());
  await arrive("other");
  expect([shown(), alerts()]).toEqual([["..x"], []]);
  expect([stored(), stored("me::other")]).toEqual([[".bc", "def...a"], ["..x"]]);
});

it("places a new device once the user comes back to its home, if that couldn't be stored before", async () => {
  const { write, dispatch, getState, arrive, shown, save, stored } = await openHome();
  write.mockResolvedValueOnce(noAnswer);
  dispatch(dashboardAddProduct("g"));
  expect(await save()).toEqual(["cancelled"]);
  dispatch(switchHome({ homeId: "other" }));
  dispatch(switchedHome());
  await arrive("other");
  expect([shown(), stored("me::other")]).toEqual([["x"], []]);
  dispatch(switchHome({ homeId: "home" }));
  dispatch(switchedHome());
  await arrive();
  await arrive();
  expect(stored()).toEqual(["abcg", "def"]);
  expect(getState().dashboard).toMatchObject({ changes: [], unplaced: {} });
});

it("forgets an edit that the user hasn't finished when they go on to another home", async () => {
  const { dispatch, getState, arrive, stored } = await openHome();
  dispatch(dashboardEditOn());
  dispatch(updateCellPosition({ id: "a", position: "1:6" }));
  dispatch(switchHome({ homeId: "other" }));
  await arrive("other");
  expect(getState().dashboard).toMatchObject({ isEditing: false, changes: [] });
  expect(stored()).toEqual(["abc", "def"]);
});

it("drops the layout of a home that the user has left", async () => {
  const store = openStore(arranged);
  const { dispatch, arrive, shown } = store;
  const answer = delayAnswer(store);
  await arrive();
  dispatch(switchHome({ homeId: "other" }));
  dispatch(switchedHome());
  await arrive("other");
  await answer();
  expect(shown()).toEqual(["x"]);
});

it("keeps what was stored while an older answer was under way", async () => {
  const store = openStore(arranged);
  const { dispatch, save, arrive, shown } = store;
  const answer = delayAnswer(store);
  await arrive();
  dispatch(dashboardRemoveProducts({ ids: ["b"] }));
  await save();
  await answer();
  expect(shown()).toEqual(["a.c", "def"]);
});

it("ends each of two saves by itself, one after the other", async () => {
  const { dispatch, save, stored, write } = await openHome();
  write.mockRejectedValueOnce(new Error("Broken"));
  dispatch(dashboardRemoveProducts({ ids: ["a"] }));
  const first = save();
  dispatch(dashboardRemoveProducts({ ids: ["d"] }));
  expect([await first, await save()]).toEqual([["cancelled"], ["stored"]]);
  expect(stored()).toEqual(["abc", ".ef"]);
});

it("keeps the order that another phone has given the other section of the list", async () => {
  const { write, dispatch } = await openHome();
  const listCustomisation = { ...initialListState, actions: ["q"], actionsListMode: listModes.INDIVIDUALLY };
  await write("me", "dashboard-config", { ...arranged.me, listCustomisation });
  dispatch(saveListEdit({ products: [{ id: "b" }], productListMode: listModes.INDIVIDUALLY }));
  await settle();
  const own = { products: ["b"], productListMode: listModes.INDIVIDUALLY };
  expect(write.mock.lastCall?.[2]).toMatchObject({ listCustomisation: { ...listCustomisation, ...own } });
});

it("stores the order of the list together with the layout that is there by then", async () => {
  const { read, arrive, getState, dispatch, write } = openStore(arranged);
  read.mockResolvedValueOnce(noAnswer);
  await arrive();
  const order = { ...initialListState, productListMode: listModes.INDIVIDUALLY };
  const products = [{ id: "b" }, { id: "a" }];
  dispatch(saveListEdit({ ...order, actions: [], deviceTypes: [], products }));
  await settle();
  const layout = { ...arranged.me, listCustomisation: { ...order, products: ["b", "a"] } };
  expect(write).toHaveBeenCalledExactlyOnceWith("me", "dashboard-config", expect.objectContaining(layout));
  expect(getState().dashboard.listCustomisation).toEqual(layout.listCustomisation);
});

it("counts what has left the home as gone, but only once it is known what the home has by now", async () => {
  const { restore, arrive, dispatch, getState } = openStore({ me: { pages: pagesOf("ax") } });
  const read = () => [getIsGone(getState(), "x"), shouldHideDeleteButton(getState())];
  restore("home");
  dispatch(getDashboardCustomisation());
  await settle();
  expect(read()).toEqual([false, false]);
  await arrive();
  expect(read()).toEqual([true, true]);
});

it.each([
  { end: "works", hasFailed: false, left: [".g.a"] },
  { end: "fails", hasFailed: true, left: [".g.a", "z"] },
])("drops what the home has no more once a refresh tells what it has by now, if that $end", async (row) => {
  const { restore, arrive, dispatch, save, stored } = openStore({ me: { pages: pagesOf("ag", "z") } });
  restore("home", [product("a")]);
  dispatch(updateCellPosition({ id: "a", position: "0:3" }));
  void save(true);
  await settle();
  expect(stored()).toEqual(["ag", "z"]);
  if (row.hasFailed) dispatch(receiveNodesFailure(new Error("No answer")));
  await arrive();
  expect(stored()).toEqual(row.left);
});

it.each([
  { now: "as it was", lastUpdated: 1000, left: [".bc", "def..a"] },
  { now: "arranged since", lastUpdated: 3000, left: ["abc", "def"] },
])("goes on with a save that the end of the app has cut off, where the dashboard is $now", async (row) => {
  const me = { pages: pagesOf("abc", "def"), lastUpdated: row.lastUpdated };
  const { arrive, shown, stored, alerts } = openStore(
    { me },
    {
      homeId: "home",
      changes: [{ type: "move", id: "a", position: "1:5", isOfUser: true, save: "last", askedAt: 2000 }],
    },
  );
  await arrive();
  expect([stored(), shown(), alerts()]).toEqual([row.left, row.left, []]);
});

it("stores nothing over a layout that can't be read, since another phone may have changed it", async () => {
  const { dispatch, save, stored, read, shown, alerts } = await openHome();
  read.mockResolvedValueOnce(noAnswer);
  dispatch(dashboardRemoveProducts({ ids: ["a"] }));
  expect(await save()).toEqual(["cancelled"]);
  expect([stored(), shown()]).toEqual([
    ["abc", "def"],
    ["abc", "def"],
  ]);
  expect(alerts()).toHaveLength(1);
});

it.each<[string, (store: Awaited<ReturnType<typeof openHome>>) => void]>([
  [
    "the app comes back to the front",
    () => ["background", "active"].map((state) => appState.set(state as AppState)),
  ],
  ["an edit begins", ({ dispatch }) => dispatch(dashboardEditOn())],
])("shows what another phone has arranged once %s", async (_, act) => {
  const store = await openHome();
  store.read.mockResolvedValue([{ pages: pagesOf("cba") }, null, new Response()]);
  act(store);
  await settle();
  expect(store.shown()).toEqual(["cba"]);
});
