import { configureStore, createDynamicMiddleware, type Reducer } from "@reduxjs/toolkit";
import createSagaMiddleware, { type Saga } from "redux-saga";
import { refreshSession } from "@/api/identity/identity-client";
import { connectSession } from "@/api/session-access";
import { setRefreshOperation } from "@/api/token-refresh";
import { captureException } from "@/log/crash-reports";
import { noteUser } from "@/phone/last-user";
import { requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { noteAttempts } from "@/state/alerts/attempts";
import { trackActions } from "@/state/analytics/middleware";
import { logOutRN } from "@/state/application/actions";
import { getApplication, getIsFlstLogin, getIsSignedOut } from "@/state/application/selectors";
import { changePasswordErrors } from "@/state/authentication/messages";
import { setTokens } from "@/state/cognito-tokens/actions";
import { getCognitoTokens, getIsErrorLoggingEnabled } from "@/state/cognito-tokens/selectors";
import { getConfigJS } from "@/state/config/selectors";
import { dropFetchesInDemoMode } from "@/state/demo-mode/middleware";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { setHomePartLoader } from "@/state/home-part-loader";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getIsOnline } from "@/state/network/selectors";
import { phoneReducer } from "@/state/phone-reducer";
import type { RootState } from "@/state/root-reducer";
import { root } from "@/state/root-workflow";
import { createWorkflowChannel } from "@/state/workflow-channel";
import type { Watcher } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { keepSnapshot, phonePart, readSnapshot } from "./snapshot";

/** The store of the app with its workflows running. It begins without the part that only a signed-in user needs. */
export function createStore(workflow: Watcher = root) {
  const workflows = createSagaMiddleware({
    channel: createWorkflowChannel(),
    effectMiddlewares: [noteAttempts],
    onError: (error) => captureException(error, { tags: { captured_by: "root-workflow" } }),
  });
  const later = createDynamicMiddleware<RootState>();
  const store = configureStore({
    // The cast hides that some slices come with the first session. Nothing reads them before.
    reducer: phoneReducer as unknown as Reducer<RootState>,
    preloadedState: readSnapshot(phonePart) as RootState,
    // Extensions of the browser would get all that the store holds.
    devTools: import.meta.env.DEV,
    middleware: (defaults) =>
      // Alerts carry functions and some slices are immutable records, which these checks don't know.
      defaults({ serializableCheck: false, immutableCheck: false }).concat(
        dropFetchesInDemoMode,
        trackActions,
        later.middleware,
        workflows,
      ),
  });
  const parts = [phonePart];
  keepSnapshot(store, parts);

  let loading: Promise<void> | undefined;
  async function addHomePart() {
    const { homePart } = await import("./home-part");
    // Whoever signs in anew may be somebody else than the last user, whose sign-out a closed app has cut short.
    const isNewUser = getIsSignedOut(store.getState());
    const { slices, restoreNodes } = isNewUser ? { slices: {} } : homePart.restore();
    let restored: typeof slices | undefined = slices;
    later.addMiddleware(...homePart.middleware);
    store.replaceReducer((state, action) => {
      const next = homePart.reducer({ ...restored, ...state } as RootState, action);
      restored = undefined;
      return next;
    });
    if (restoreNodes) store.dispatch(restoreNodes);
    homePart.followPhone(store.dispatch);
    parts.push(homePart.snapshot);
    noteUser(true);
  }
  setHomePartLoader(() => {
    loading ??= addHomePart().catch((error) => {
      loading = undefined;
      throw error;
    });
    return loading;
  });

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
    end: () => store.dispatch(logOutRN({ isSessionOver: true })),
    alertOffline: () => store.dispatch(requestErrorAlert(generic.NETWORK_ERROR)),
    alertCustomersOnly: () => store.dispatch(requestErrorAlert(changePasswordErrors.FLST_RESTRICTION)),
    alert: (request) => store.dispatch(requestAlert(request)),
  });
  setRefreshOperation(async (refreshToken) => {
    try {
      return await refreshSession(refreshToken);
    } catch (error) {
      if (read(getIsErrorLoggingEnabled)) captureException(error, { tags: { auth_error: "token refresh" } });
      throw error;
    }
  });
  workflows.run(workflow as Saga);
  return Object.assign(store, {
    /** For what is there on some phones only. */
    runWorkflow: <Given extends unknown[]>(later: (...given: Given) => Generator, ...given: Given) =>
      workflows.run(later, ...given),
  });
}
export type AppStore = ReturnType<typeof createStore>;
