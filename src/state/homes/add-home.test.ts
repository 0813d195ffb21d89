import { expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { Secret } from "@/log/secret";
import { testHome } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { permissionsSagas } from "@/state/permissions/workflows";
import { startWatcherLists } from "@/state/workflow-runner";
import { addHome, leaveHome } from "./actions";
import { getCurrentHome, getHomeItems, getIsAdding } from "./selectors";
import { homesSagas } from "./workflows";

it("makes one home of two presses, goes there and asks for the rights in it", async () => {
  const { platform, ...store } = createTestStore();
  store.goTo("home");
  platform.answer.mockImplementation(async (request) =>
    Response.json(request.endsWith("home/home") ? { id: "hut" } : {}),
  );
  const homes = [{ id: "home", name: "Beach hut" }];
  platform.readAccount.mockImplementation(async () => Response.json({ homes: { homes } }));
  await store.runWorkflow(startWatcherLists, [homesSagas, permissionsSagas]);
  store.dispatch(addHome({ name: "Beach hut" }));
  store.dispatch(addHome({ name: "Beach hut" }));
  await vi.waitFor(() =>
    expect(getCurrentHome(store.getState())).toEqual({ id: "hut", name: "Beach hut", type: "OWNER" }),
  );
  expect(getHomeItems(store.getState())).toHaveLength(2);
  const requests = platform.answer.mock.calls.map(([request]) => request);
  expect(requests.filter((request) => request.endsWith("home/home"))).toHaveLength(1);
  expect(requests).toContainEqual(expect.stringContaining("permission/document"));
});

/** An account in which a new home is there as often as the browser sends the request. */
function openAccount(count = 1) {
  const { platform, ...store } = createTestStore();
  const homes = [{ id: "home", name: "Elm Road" }];
  store.dispatch(receiveNodesSuccess({ userData: { user: { id: "ann" } }, homes: { homes: [...homes] } }));
  platform.readAccount.mockImplementation(async () => Response.json({ homes: { homes } }));
  // Somebody has put something into the third one already.
  platform.readNodes.mockImplementation(async (homeId) =>
    Response.json({ nodes: homeId === "hut3" ? testHome() : [] }),
  );
  platform.answer.mockImplementation(async (request) => {
    if (!request.endsWith("home/home")) return Response.json({});
    for (let place = 1; place <= count; place += 1) homes.push({ id: `hut${place}`, name: "Beach hut" });
    return Response.json({ id: `hut${count}` });
  });
  return { ...store, platform, homes };
}

it("keeps one of the homes that the browser has made by sending the request again", async () => {
  const { platform, ...store } = openAccount(3);
  await store.runWorkflow(startWatcherLists, [homesSagas]);
  store.dispatch(addHome({ name: "Beach hut" }));
  await vi.waitFor(() => expect(getCurrentHome(store.getState())?.id).toBe("hut1"));
  const requests = platform.answer.mock.calls.map(([request]) => request);
  expect(requests.filter((request) => request.startsWith("DELETE"))).toEqual([
    expect.stringContaining("hut2"),
  ]);
});

it("makes no home for whoever signs in after the user who has asked for it", async () => {
  const { homes, platform, ...store } = openAccount();
  let refreshToken = new Secret("ann");
  connectSession({ ...session(), getTokens: () => ({ refreshToken }) });
  let read = () => {};
  platform.readAccount.mockImplementationOnce(async () => {
    await new Promise<void>((resolve) => {
      read = resolve;
    });
    return Response.json({ homes: { homes } });
  });
  await store.runWorkflow(startWatcherLists, [homesSagas]);
  store.dispatch(addHome({ name: "Beach hut" }));
  await vi.waitFor(() => expect(platform.readAccount).toHaveBeenCalledOnce());
  refreshToken = new Secret("ben");
  read();
  await vi.waitFor(() => expect(getIsAdding(store.getState())).toBe(false));
  expect(homes).toHaveLength(1);
});

it("tells that a home couldn't be added, and stays in the one that there is", async () => {
  const { platform, ...store } = createTestStore();
  store.goTo("home");
  platform.readAccount.mockImplementation(async () => Response.json({ homes: { homes: [{ id: "home" }] } }));
  platform.answer.mockImplementation(async () => Response.json({}, { status: 400 }));
  await store.runWorkflow(startWatcherLists, [homesSagas]);
  store.dispatch(addHome({ name: "Beach hut" }));
  await vi.waitFor(() => expect(getAlertItems(store.getState())).toHaveLength(1));
  expect(getIsAdding(store.getState())).toBe(false);
  expect(getCurrentHome(store.getState())?.id).toBe("home");
});

it("goes on to another home once the account has this one no more, whatever the answer says", async () => {
  const { platform, ...store } = createTestStore();
  const homes = [
    { id: "home", name: "Elm Road", type: "FAMILY" },
    { id: "hut", name: "Beach hut" },
  ];
  store.dispatch(receiveNodesSuccess({ homes: { homes: [...homes] } }));
  platform.readAccount.mockImplementation(async () => Response.json({ homes: { homes } }));
  platform.answer.mockImplementation(async (request) => {
    if (!request.startsWith("DELETE")) return Response.json({});
    // The browser has sent it before, and that answer got lost.
    if (homes[0]?.id === "home") homes.shift();
    return Response.json({}, { status: 403 });
  });
  await store.runWorkflow(startWatcherLists, [homesSagas]);
  const completed = vi.fn();
  store.dispatch(leaveHome({ homeId: "home", completed }));
  await vi.waitFor(() => expect(completed).toHaveBeenCalledOnce());
  expect(getHomeItems(store.getState())).toEqual([{ id: "hut", name: "Beach hut" }]);
  expect(getAlertItems(store.getState())).toEqual([]);
});

it("makes a home also when the page is closed right after the press", async () => {
  const { platform, ...store } = createTestStore();
  store.goTo("home");
  platform.readAccount.mockImplementation(() => new Promise(() => {}));
  await store.runWorkflow(startWatcherLists, [homesSagas]);
  store.dispatch(addHome({ name: "Beach hut" }));
  window.dispatchEvent(new Event("pagehide"));
  await vi.waitFor(() => expect(platform.answer.mock.calls[0]?.[0]).toMatch(/^POST .*home\/home$/));
});
