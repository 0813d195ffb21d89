import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { screenIds } from "@/navigation/screen-ids";
import { openToLinks, registerScreens } from "@/navigation/screen-table";
import { stackHost } from "@/navigation/stack-host";
import { withWorkflows } from "@/state/install/with-workflows";
import { dashboardAddProduct, deleteCell } from "./actions";
import { openStore, pagesOf, product } from "./test-store";

const { commands } = stackHost;
const page = async () => () => null;
registerScreens([
  { installZones: openToLinks(withWorkflows("install-zones", page)), postAuth: openToLinks(page) },
]);

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "Date", "performance"] });
  await commands.setRoot({ id: screenIds.postAuth });
});
afterEach(() => void vi.useRealTimers());

/** The user has taken c to g off the dashboard, and begins to set something up. */
async function openSetUp() {
  const store = openStore({ me: { pages: pagesOf("ab") } });
  await store.arrive();
  await commands.showModal({ id: screenIds.installZones });
  return store;
}

/** The app starts anew, with what the last run has left, in a home that has more products by now. */
async function restart({ getState, stored }: ReturnType<typeof openStore>, ...newIds: string[]) {
  await commands.setRoot({ id: screenIds.postAuth });
  const { homeId, saved, settledIds } = getState().dashboard;
  const store = openStore({ me: { pages: pagesOf(...stored()) } }, { homeId, saved, settledIds });
  const join = (id: string) => store.contents.home.products.push(product(id));
  newIds.forEach(join);
  await store.arrive();
  await vi.advanceTimersByTimeAsync(0);
  return { ...store, join };
}

it("places what a set-up has brought before or after a restart, and nothing that was taken off", async () => {
  const first = await openSetUp();
  first.contents.home.products.push(product("h"), product("i"));
  await first.arrive();
  first.dispatch(dashboardAddProduct("i"));
  await first.save();
  first.dispatch(deleteCell({ id: "i", position: "0:2" }));
  await first.save(true);
  expect(first.stored()).toEqual(["ab"]);

  const second = await restart(first, "h", "i");
  expect(second.stored()).toEqual(["abh"]);
  second.join("j");
  await vi.advanceTimersByTimeAsync(30_000);
  await second.arrive();
  expect(second.stored()).toEqual(["abhj"]);

  await vi.advanceTimersByTimeAsync(120_000);
  expect((await restart(second, "h", "i", "j", "k")).stored()).toEqual(["abhj"]);
});

it("leaves alone what comes into the home long after a set-up", async () => {
  const first = await openSetUp();
  await commands.dismissAllModals();
  await vi.advanceTimersByTimeAsync(61_000);
  expect((await restart(first, "h")).stored()).toEqual(["ab"]);
});
