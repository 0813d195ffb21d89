import type { Action } from "@reduxjs/toolkit";
import { all, call, delay, put, race, select, take } from "typed-redux-saga";
import { captureException } from "@/log/crash-reports";
import { appState } from "@/phone/app-state";
import {
  ActionsWidget,
  EventTracker,
  InformationWidget,
  SecurityWidget,
  WidgetChecker,
  type WidgetEvent,
} from "@/phone/widgets";
import { trackAction } from "@/state/analytics/actions";
import { followAppState } from "@/state/app-state-changes";
import {
  appSetupCompleted,
  rehydrationCompletedWhenLoggedIn,
  setInfoWidgetRequestFinished,
  setInfoWidgetRequestStarted,
} from "@/state/application/actions";
import { getIsLoggedIn } from "@/state/application/selectors";
import {
  removeActionFromList,
  triggerQuickAction,
  triggerQuickActionError,
} from "@/state/automations/actions";
import { editAction, endAttemptCreateAction } from "@/state/automations/editor-actions";
import { getAction, getAreActionsLoaded } from "@/state/automations/selectors";
import { isLoggedIn } from "@/state/cognito-tokens/is-logged-in";
import { saveDashboardSuccess } from "@/state/dashboard/actions";
import { getActionsOrderedByCustomisationList } from "@/state/dashboard/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesData } from "@/state/hub/actions";
import { nodesApi } from "@/state/nodes/nodes-api";
import { getSecurityLiteNode, selectAreNodesRead } from "@/state/nodes/selectors";
import { run } from "@/state/operations";
import type { RootState } from "@/state/root-reducer";
import { setSecurityModeFinished, setSecurityState } from "@/state/security/actions";
import {
  getIsAlarmActive,
  getIsSettingSecurityMode,
  getOngoingReportStart,
  getSecurityMode,
  getSecurityState,
} from "@/state/security/selectors";
import { waitAtMost } from "@/state/waiting";
import { watchEvery, watchLatest, watchLeading } from "@/state/workflow-runner";
import * as actions from "./actions";
import { buildConfigResponse, buildWidgetResponse } from "./responses";

/** A failure ends only that run. The widget keeps what it shows. */
const guarded = <Given extends unknown[]>(name: string, workflow: (...given: Given) => Generator) =>
  function* (...given: Given) {
    try {
      yield* workflow(...given);
    } catch (error) {
      captureException(error, { tags: { workflow: name } });
    }
  };

export const configureWidgetSaga = guarded("configureWidgetSaga", function* () {
  yield* call(InformationWidget.setup, buildConfigResponse(yield* select()));
});

export const updateWidgetWithResponse = guarded(
  "updateWidgetWithResponse",
  function* (heatingProductId: string, appWidgetId: string) {
    const isSignedIn = yield* run((dispatch, getState) => isLoggedIn({ dispatch, getState }));
    const response = yield* select(buildWidgetResponse, heatingProductId, isSignedIn);
    yield* call(InformationWidget.update, appWidgetId, response);
  },
);

function* redrawAll() {
  if (!(yield* call(WidgetChecker.isInformationWidgets))) return;
  const widgets = Object.entries(yield* call(InformationWidget.getWidgets));
  yield* all(widgets.map(([id, productId]) => call(updateWidgetWithResponse, productId, id)));
}

/** With the read before it, a refresh ends within half a minute. */
const LONGEST_REDRAW = 5000;

export const finishUpdateWidgetSaga = guarded("finishUpdateWidgetSaga", function* () {
  try {
    yield* race({ isDone: call(redrawAll), isLate: delay(LONGEST_REDRAW) });
  } finally {
    yield* put(setInfoWidgetRequestFinished());
  }
});

/** Much of the home is known only once a launch has read it. */
const LONGEST_READ = 25_000;

export const updateWidgetSaga = guarded(
  "updateWidgetSaga",
  function* ({ payload }: ReturnType<typeof actions.updateInformationWidget>) {
    const { appWidgetId, thermostatProductId, isRefresh } = payload;
    if (!isRefresh) {
      yield* updateWidgetWithResponse(thermostatProductId, appWidgetId);
      return;
    }
    yield* put(setInfoWidgetRequestStarted());
    try {
      // What a zone holds stands in its nodes, so they are read and not the list of products.
      const homeId = yield* select(getCurrentHomeId);
      const options = { forceRefetch: true, subscribe: false };
      const read = nodesApi.endpoints.getNodes66ForHome.initiate(homeId, options);
      yield* race({ isRead: call(() => run(read)), isLate: delay(LONGEST_READ) });
    } finally {
      yield* finishUpdateWidgetSaga();
    }
  },
);

export const updateActionWidgetSaga = guarded("updateActionWidgetSaga", function* () {
  // Before the home's actions are known, the list would be empty and wipe the widget.
  if (!(yield* call(WidgetChecker.isActionsWidgets))) return;
  if (!(yield* waitAtMost(LONGEST_READ, getAreActionsLoaded))) return;
  const list = yield* select(getActionsOrderedByCustomisationList);
  const entries = list.map(({ id, name }) => ({ name, id }));
  yield* call(ActionsWidget.update, entries);
});

/** The widget waits for its answer, also about an action that the home has lost meanwhile. */
const answeringWidget = (name: string, tell: typeof ActionsWidget.triggered) =>
  guarded(
    name,
    function* ({
      payload,
    }: ReturnType<typeof triggerQuickAction> | ReturnType<typeof triggerQuickActionError>) {
      const { actionId, isWidgetRequest } = payload;
      if (!isWidgetRequest) return;
      const action = yield* select(getAction, { actionId });
      yield* call(tell, { id: actionId, name: action?.name ?? "" });
    },
  );
export const triggerActionSaga = answeringWidget("triggerActionSaga", ActionsWidget.triggered);
export const triggerActionErrorSaga = answeringWidget("triggerActionErrorSaga", ActionsWidget.error);

/** A launch doesn't know from the last run whether the home is armed. */
const getIsAlarmKnown = (state: RootState) =>
  getSecurityState(state) !== undefined || (selectAreNodesRead(state) && !getSecurityLiteNode(state));

export const updateSecurityWidgetSaga = guarded("updateSecurityWidgetSaga", function* () {
  if (!(yield* call(SecurityWidget.hasWidgetInstances))) return;
  if (!(yield* waitAtMost(LONGEST_READ, getIsAlarmKnown))) return;
  // The widget goes on waiting until the home has taken the mode or refused it.
  if (yield* select(getIsSettingSecurityMode)) return;
  if (yield* select(getIsAlarmActive))
    yield* call(SecurityWidget.showSecurityAlarm, yield* select(getOngoingReportStart));
  else yield* call(SecurityWidget.showSelectedSecurityMode, yield* select(getSecurityMode));
});

const WIDGETS_SCREEN = "widgets.quickActions";
const PRESSED = "quickActionTriggered";

export function* sendWidgetEventsSaga() {
  try {
    if (!(yield* select(getIsLoggedIn))) return;
    const events = yield* call(EventTracker.getEvents);
    const known: WidgetEvent[] = Array.isArray(events) ? events : [];
    const reports = known.map(({ id, timestamp, status }) =>
      trackAction(WIDGETS_SCREEN, PRESSED, {
        quickActionId: id,
        timestamp: new Date(timestamp),
        ...(!/success/i.test(status) && { error: { message: status } }),
      }),
    );
    yield* all(reports.map((report) => put(report)));
    yield* call(EventTracker.clearEvents);
  } catch (error) {
    const extras = { operation: "android widget event tracking" };
    captureException(error, { tags: { appStateChange: "foreground" }, extras });
  }
}

/** A launch brings the app to the front, too. */
function* watchForeground() {
  const changes = yield* call(followAppState);
  while (true) {
    if (appState.get() === "active") yield* sendWidgetEventsSaga();
    yield* take(changes);
  }
}

/** Changes that come during an update are passed over. */
const watchUpdateActionWidget = watchLeading<Action>(
  [
    actions.updateActionWidget,
    receiveNodesData,
    editAction,
    removeActionFromList,
    endAttemptCreateAction,
    appSetupCompleted,
    rehydrationCompletedWhenLoggedIn,
    saveDashboardSuccess,
  ],
  updateActionWidgetSaga,
);

/** Only Android has widgets. */
export const androidWidgetSagas = [
  watchEvery(actions.configureInformationWidget, configureWidgetSaga),
  watchEvery(actions.updateInformationWidget, updateWidgetSaga),
  watchEvery(actions.redrawInformationWidgets, finishUpdateWidgetSaga),
  watchUpdateActionWidget,
  watchEvery(triggerQuickAction, triggerActionSaga),
  watchEvery(triggerQuickActionError, triggerActionErrorSaga),
  watchLatest<Action>(
    [actions.updateSecurityWidget, setSecurityState, setSecurityModeFinished],
    updateSecurityWidgetSaga,
  ),
  watchForeground,
];
