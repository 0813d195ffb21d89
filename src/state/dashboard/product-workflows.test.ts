import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { ProductItem } from "@/nodes/types";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { buildKey, DASHBOARD_AUTOMATICALLY_ADDED } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { endAttemptCreateAction } from "@/state/automations/editor-actions";
import { switchedHome, switchHome } from "@/state/homes/actions";
import { addGroupMembersBackToDashboard, cleanupNodes } from "./actions";
import { noAnswer, openStore, pagesOf, product, settle } from "./test-store";

beforeEach(() => void vi.useFakeTimers({ toFake: ["setTimeout"] }));
afterEach(() => void vi.useRealTimers());

const groupOf = (id: string, consumers: string[], type = "productgroup") =>
  product(id, { type, isGroup: true, props: { online: true, consumers } });
const controlOf = (id: string, trvs: string[]) => product(id, { type: "trvcontrol", props: { trvs } });

async function openHome(products: ProductItem[], layout: string) {
  const store = openStore({ me: { pages: pagesOf(layout) } });
  store.contents.home.products = products;
  await store.arrive();
  return store;
}

it.each([
  { deleted: "a", members: "a", left: "..bc" },
  { deleted: "a", members: "ab", left: ".gbc" },
  { deleted: "ab", members: "ab", left: "...c" },
])("without $deleted, a group of $members leaves $left on the dashboard", async (row) => {
  const group = groupOf("g", [...row.members]);
  const products = [..."abc"].map((id) => product(id, { inGroups: row.members.includes(id) ? ["g"] : [] }));
  const { contents, dispatch, stored } = await openHome([...products, group], "agbc");
  const isDeleted = ({ id }: ProductItem) => row.deleted.includes(id);
  contents.home.products = [...products.filter((item) => !isDeleted(item)), group];
  dispatch(cleanupNodes({ nodes: products.filter(isDeleted) }));
  await settle();
  expect(stored()).toEqual([row.left]);
});

it.each([".g", "ag"])(
  "brings the members of a deleted group back to %s, wherever they are missing",
  async (layout) => {
    const group = groupOf("g", ["a", "b"]);
    const { contents, dispatch, stored } = await openHome([product("a"), product("b"), group], layout);
    contents.home.products = [product("a"), product("b")];
    dispatch(cleanupNodes({ nodes: [group] }));
    await settle();
    expect(stored()).toEqual(["a.b"]);
  },
);

it("waits until the valves of a dissolved group have controls of their own", async () => {
  const { contents, dispatch, stored } = await openHome([controlOf("g", ["v", "w"]), product("c")], "gc");
  dispatch(addGroupMembersBackToDashboard({ consumers: ["v", "w"], isTrv: true, currentParentId: "g" }));
  await vi.advanceTimersByTimeAsync(3000);
  expect(stored()).toEqual(["gc"]);
  contents.home.products = [controlOf("x", ["v"]), controlOf("y", ["w"]), product("c")];
  await vi.advanceTimersByTimeAsync(2000);
  expect(stored()).toEqual([".cxy"]);
});

it("leaves the next home alone when the members of a group are still to come", async () => {
  const { arrive, dispatch, write } = await openHome([product("c")], "gc");
  dispatch(cleanupNodes({ nodes: [groupOf("g", ["a", "b"])] }));
  dispatch(switchHome({ homeId: "other" }));
  dispatch(switchedHome());
  await arrive("other");
  await vi.advanceTimersByTimeAsync(200_000);
  expect(write).not.toHaveBeenCalled();
});

const PLACED = buildKey(DASHBOARD_AUTOMATICALLY_ADDED, "m");

it.each([
  { when: "it is new", settings: {}, isStored: true, layout: ["am"], isPlaced: true },
  { when: "the layout can't be stored", settings: {}, isStored: false, layout: ["a"], isPlaced: undefined },
  {
    when: "the user has taken it off",
    settings: { [PLACED]: true },
    isStored: true,
    layout: ["a"],
    isPlaced: true,
  },
])("places a boiler monitor by itself unless it was there before: $when", async (row) => {
  const products = [product("a"), product("m", { type: "heatsage" })];
  const { dispatch, getState, stored, write } = await openHome(products, "a");
  if (!row.isStored) write.mockResolvedValueOnce(noAnswer);
  dispatch(receiveAppSettings(row.settings));
  await settle();
  expect(stored()).toEqual(row.layout);
  expect(getAppSetting(getState(), PLACED)).toBe(row.isPlaced);
});

it.each([
  ["its own home", "other", ["a"], ["xn"]],
  ["the home that shows", "home", ["an"], ["x"]],
])(
  "puts a new quick action on the dashboard of %s, however late it comes",
  async (_, homeId, ...expected) => {
    const store = openStore({ me: { pages: pagesOf("a") }, "me::other": { pages: pagesOf("x") } });
    store.contents.home.products = [product("a")];
    await store.arrive();
    const newAction = {
      ...{ name: "N", enabled: true, entitlements: [] as [], template: "canvas.1" },
      events: [
        { id: "", group: "when" as const, type: "quick-action" },
        { id: "a", group: "then" as const, type: "activeplug" },
      ],
    };
    store.dispatch(endAttemptCreateAction({ newAction, created: 1, homeId }, { nodeId: "n" }));
    await settle();
    expect([store.stored(), store.stored("me::other")]).toEqual(expected);
  },
);
