import { configureStore } from "@reduxjs/toolkit";
import createSagaMiddleware from "redux-saga";
import { v4 as createId } from "uuid";
import { onTestFinished, vi } from "vitest";
import { connectSession } from "@/api/session-access";
import * as channel from "@/channel/node-writes";
import { Secret } from "@/log/secret";
import { testHome } from "@/nodes/test-home";
import { noteAttempts } from "@/state/alerts/attempts";
import { logOut, rehydrationCompletedWhenLoggedIn } from "@/state/application/actions";
import { cameraApi } from "@/state/cameras/camera-api";
import { channelStatusChanged } from "@/state/channel/actions";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { heatingHistoryMiltizoneApi } from "@/state/heating-history/multizone-api";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { nodesApi } from "@/state/nodes/nodes-api";
import { receivePermissions } from "@/state/permissions/actions";
import { rootReducer } from "@/state/root-reducer";
import { weatherApi } from "@/state/weather/weather-api";
import { startWatcherLists } from "@/state/workflow-runner";
import { watchFront } from "./poll-workflows";
import { holdNodes, nodesSagas } from "./workflows";

/** A store with the workflows of the nodes, and the platform that it talks to. */
export function createTestStore() {
  const platform = {
    readAccount: vi.fn(async () => Response.json({})),
    readNodes: vi.fn(async (_homeId: string) => Response.json({ nodes: testHome() })),
    writeNode: vi.fn(async (_id: string, _body: unknown) => Response.json({ nodes: [] })),
    /** All other requests, by method and path. */
    answer: vi.fn(async (_request: string, _body?: unknown) => Response.json({})),
  };
  vi.stubGlobal("fetch", async (address: string, { method = "GET", body }: RequestInit) => {
    const sent = body && JSON.parse(String(body));
    const [, rest = ""] = /ostrel\/nodes(?:\/|\?homeId=)(.*)$/.exec(address) ?? [];
    if (rest && method === "PUT") return platform.writeNode(rest, sent);
    if (rest && method === "GET") return platform.readNodes(rest);
    return address.includes("nodes/all")
      ? platform.readAccount()
      : platform.answer(`${method} ${address}`, sent);
  });
  // The hub takes every change that comes over the channel.
  vi.spyOn(channel, "sendNodeUpdate").mockResolvedValue();
  vi.spyOn(channel, "sendNodeCreation").mockResolvedValue("new-node");
  vi.spyOn(channel, "sendNodeDeletion").mockResolvedValue();
  // What an earlier test has left under way ends with its session.
  const refreshToken = new Secret(createId());
  connectSession({
    getTokens: () => ({ refreshToken }),
    storeTokens: () => undefined,
    getPlatform: () => ({ vantrelEndpoint: "", mordellEndpoint: "", cameraEndpoint: "" }),
    getConfig: () => undefined,
    getCurrentHomeId: () => "home",
    isOnline: () => true,
    isSupport: () => false,
    isDemo: () => false,
    end: () => undefined,
    alertOffline: () => undefined,
    alertCustomersOnly: () => undefined,
    alert: () => undefined,
  });

  const workflows = createSagaMiddleware({ effectMiddlewares: [noteAttempts] });
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) =>
      defaults({ serializableCheck: false, immutableCheck: false }).concat(
        nodesApi.middleware,
        weatherApi.middleware,
        cameraApi.middleware,
        heatingHistoryMiltizoneApi.middleware,
        workflows,
      ),
  });
  workflows.run(startWatcherLists, [[holdNodes, watchFront], nodesSagas]);
  onTestFinished(() => void store.dispatch(logOut()));
  return {
    ...store,
    platform,
    /** Resolves to what the workflow returns. */
    runWorkflow: <Given extends unknown[], Result>(
      workflow: (...given: Given) => Generator<unknown, Result, unknown>,
      ...given: Given
    ): Promise<Result> => workflows.run(workflow, ...given).toPromise(),
    goTo: (homeId: string) =>
      store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: homeId, name: homeId }] } })),
    signIn: () => store.dispatch(rehydrationCompletedWhenLoggedIn()),
    setChannel(isConnected: boolean) {
      store.dispatch(receiveFeatureFlags({ RealTimeHubEnabled: true }));
      store.dispatch(
        channelStatusChanged({ isConnected, isDisabled: false, isOffline: false, hubId: "hub" }),
      );
    },
  };
}
export type TestStore = ReturnType<typeof createTestStore>;

/** Makes the user a guest of the home, who may change nothing there. */
export function becomeGuest({ dispatch }: Pick<TestStore, "dispatch">): void {
  dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Home", type: "GUEST" }] } }));
  dispatch(receivePermissions({ Version: 1, Permissions: [] }));
}

/** The same, signed in and with a home loaded. */
export async function openTestHome(nodes = testHome()) {
  const store = createTestStore();
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  store.goTo("home");
  store.signIn();
  await vi.waitUntil(() => store.getState().homes.state.home?.products.isLoaded);
  return store;
}
