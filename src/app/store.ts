import { configureStore } from "@reduxjs/toolkit";
import createSagaMiddleware, { type Saga } from "redux-saga";
import { refreshSession } from "@/api/identity/identity-client";
import { connectSession } from "@/api/session-access";
import { setRefreshOperation } from "@/api/token-refresh";
import { captureException } from "@/log/crash-reports";
import { nodesApi, restoreNodes } from "@/nodes/nodes-api";
import { requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { trackActions } from "@/state/analytics/middleware";
import { logOutRN } from "@/state/application/actions";
import { getApplication, getIsFlstLogin } from "@/state/application/selectors";
import { setTokens } from "@/state/cognito-tokens/actions";
import { getCognitoTokens } from "@/state/cognito-tokens/selectors";
import { getConfigJS } from "@/state/config/selectors";
import { dropFetchesInDemoMode } from "@/state/demo-mode/middleware";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { type RootState, rootReducer } from "@/state/root-reducer";
import { root } from "@/state/root-workflow";
import type { Watcher } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { keepSnapshot, readSnapshot } from "./snapshot";

/** A store with its workflows running, over the state that the last run left. */
export function createStore({ nodes, ...restored }: Partial<RootState> = {}, workflow: Watcher = root) {
  const workflows = createSagaMiddleware({
    onError: (error) => captureException(error, { tags: { captured_by: "root-workflow" } }),
  });
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: restored as RootState,
    middleware: (defaults) =>
      // Alerts carry functions and some slices are immutable records, which these checks don't know.
      defaults({ serializableCheck: false, immutableCheck: false }).concat(
        dropFetchesInDemoMode,
        trackActions,
        nodesApi.middleware,
        workflows,
      ),
  });
  if (nodes) store.dispatch(restoreNodes(nodes));

  const read = <T>(selector: (state: RootState) => T) => selector(store.getState());
  connectSession({
    getTokens: () => read(getCognitoTokens),
    storeTokens: (tokens) => store.dispatch(setTokens(tokens)),
    getPlatform: () => read(getApplication),
    getConfig: (key) => read((state) => getConfigJS(state, key)),
    getCurrentHomeId: () => read(getCurrentHomeId),
    isOnline: () => read(getIsOnline),
    isSupport: () => read(getIsFlstLogin),
    isDemo: () => read(getIsDemoMode),
    end: () => store.dispatch(logOutRN()),
    alertOffline: () => store.dispatch(requestErrorAlert(generic.NETWORK_ERROR)),
    alert: (request) => store.dispatch(requestAlert(request)),
  });
  setRefreshOperation(refreshSession);
  workflows.run(workflow as Saga);
  return store;
}
export type AppStore = ReturnType<typeof createStore>;

let current: AppStore | undefined;

/** The one store of the app. The phone's storage must be open before the first call. */
export function getStore(): AppStore {
  if (!current) {
    current = createStore(readSnapshot());
    keepSnapshot(current);
  }
  return current;
}
