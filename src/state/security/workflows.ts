import { createSelector, lruMemoize } from "@reduxjs/toolkit";
import isEqual from "lodash/isEqual";
import { call, delay, fork, put, race, select } from "typed-redux-saga";
import { createEvent, log } from "@/log/log";
import { decode, keepMembers } from "@/nodes/alarm/alarm-decoder";
import type { SecurityState } from "@/nodes/alarm/security-state";
import { now } from "@/phone/clock";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { getSecurityLiteNode, selectAllNodes, selectAreNodesRead } from "@/state/nodes/selectors";
import { readCameras } from "@/state/nodes/workflows";
import { refreshHome, waitUntil } from "@/state/waiting";
import { alone, watchEvery, watchLatest } from "@/state/workflow-runner";
import {
  readOngoingReport,
  refreshedSecurity,
  refreshSecurity,
  setSecurityState,
  switchOffSecurityMode,
  switchOnSecurityMode,
} from "./actions";
import { tellOfEmergency } from "./emergency-workflow";
import { modeSagas } from "./mode-workflows";
import { fetchExistingPINS } from "./people-actions";
import { getIsAlarmActive, getIsSecurityHomeWithSecurityInstalled, getSecurityState } from "./selectors";
import { fetchSecurityTimelineEvents, timelineSagas } from "./timeline-workflows";

/**
 * What the alarm's node says; the same object as long as that doesn't change. Whether a home is armed now, nobody knows
 * from the last run of the app.
 */
const getAlarmOfNode = createSelector(
  [getSecurityLiteNode, selectAllNodes, selectAreNodesRead],
  (node, nodes, areRead) => {
    const alarm = node && areRead ? decode(node, nodes) : undefined;
    return alarm && keepMembers(alarm);
  },
  { memoize: lruMemoize, memoizeOptions: { resultEqualityCheck: isEqual } },
);

const hasHistory = (before?: SecurityState, after?: SecurityState) =>
  before !== undefined &&
  after !== undefined &&
  (before.mode !== after.mode || before.alarmReport?.start !== after.alarmReport?.start);

/** The services take a moment to know what has happened. With its mode, the alarm switches its cameras on and off. */
const readAfterwards = alone(function* readAfterwards() {
  yield* delay(1000);
  yield* fork(readCameras, yield* select(getCurrentHomeId), yield* select(selectAllNodes));
  yield* call(fetchSecurityTimelineEvents, { refresh: true });
});

/** The alarm itself shows without this code. */
function* readReport() {
  try {
    const { readReportSaga } = yield* call(() => import("./report-workflows"));
    yield* call(readReportSaga);
  } catch (error) {
    log.event(createEvent(error, { location: "readReport" }));
  }
}

/** The cameras' service takes a moment to know what they have noticed. */
function* readReportSoon() {
  yield* delay(1000);
  yield* readReport();
}

const SECOND = 1000;
/** A home that still tells then of a grace that is over by its clock has a slow clock. */
const LATEST_NEWS = 60 * SECOND;

/** A phone whose clock is slow would grant the household more time than the home does, and a slow home none. */
function byOwnClock(alarm: SecurityState, before?: SecurityState, held?: SecurityState): SecurityState {
  const endOf = (grace: "armingGraceEnd" | "alarmingGraceEnd", period: number) => {
    const end = alarm[grace];
    const known = before?.[grace] === end ? held?.[grace] : undefined;
    const latest = known ?? now() + period * SECOND;
    return end && (end < now() - LATEST_NEWS ? latest : Math.min(end, latest));
  };
  return {
    ...alarm,
    armingGraceEnd: endOf("armingGraceEnd", alarm.armingGracePeriod),
    alarmingGraceEnd: endOf("alarmingGraceEnd", alarm.alarmingGracePeriod),
  };
}

/** The alarm shows as its node stands, from the moment at which the home reports a change. */
function* followAlarm() {
  let shown = yield* select(getSecurityState);
  while (true) {
    const alarm = yield* select(getAlarmOfNode);
    const held = yield* select(getSecurityState);
    const isForgotten = alarm !== undefined && held === undefined;
    if (alarm !== shown || isForgotten) {
      yield* put(setSecurityState(alarm && byOwnClock(alarm, shown, held)));
    }
    if (hasHistory(shown, alarm)) yield* fork(readAfterwards);
    if (alarm?.alarmReport && !isEqual(alarm.alarmReport, shown?.alarmReport))
      yield* put(readOngoingReport());
    shown = alarm;
    yield* waitUntil((state) => {
      const next = getAlarmOfNode(state);
      return next !== alarm || (next !== undefined && getSecurityState(state) === undefined);
    });
  }
}

const READS_AFTER_GRACE = 10;
const READ_PAUSE = 2000;

/** Once a grace is over, the home is asked for what came of it, unless it has told by itself. */
function* followGrace({ payload: alarm }: ReturnType<typeof setSecurityState>) {
  const end = alarm?.armingGraceEnd ?? alarm?.alarmingGraceEnd;
  if (end === undefined) return;
  yield* delay(Math.max(0, end - now()));
  for (let read = 0; read < READS_AFTER_GRACE; read += 1) {
    yield* delay(READ_PAUSE);
    yield* put(refreshNodes66());
  }
}

const LONGEST_READ = 5000;

function* readAlarm(full: boolean) {
  if (full || !(yield* select(getWebsocketConnected))) {
    yield* refreshHome();
  }
  if (yield* select(getIsAlarmActive)) {
    yield* race({ isRead: call(readReport), isOver: delay(LONGEST_READ) });
  }
}

/** Nobody asks for it yet, so what it needs to know comes by itself. */
function* switchModeByDevices() {
  const { getHasNoSecurityDevices } = yield* call(() => import("./settings-selectors"));
  const hasNone = yield* select(getHasNoSecurityDevices);
  yield* put(hasNone ? switchOffSecurityMode() : switchOnSecurityMode());
}

/** Reads the home again where that may tell something new. The sample home has nothing new to tell. */
export function* refreshSecuritySaga({ payload }: ReturnType<typeof refreshSecurity>) {
  const { full = false, finished, switchMode = false } = payload;
  const isDemo = yield* select(getIsDemoMode);
  if (switchMode && !full) yield* put(switchOffSecurityMode());
  if (!isDemo) {
    yield* readAlarm(full);
    if (switchMode && full) yield* switchModeByDevices();
  }
  finished?.();
  if (!isDemo && (yield* select(getIsSecurityHomeWithSecurityInstalled))) {
    yield* put(fetchExistingPINS({ homeId: yield* select(getCurrentHomeId), isQuiet: true }));
  }
  yield* put(refreshedSecurity());
}

/** An alarm must show, and be stopped, with code that is there already. What changes its members comes on demand. */
export const securitySagas = [
  watchLatest(setSecurityState, followGrace),
  followAlarm,
  tellOfEmergency,
  watchEvery(refreshSecurity, refreshSecuritySaga),
  watchLatest(readOngoingReport, readReportSoon),
  ...modeSagas,
  ...timelineSagas,
];
