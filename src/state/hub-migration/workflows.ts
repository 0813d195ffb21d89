import { call, delay, put, race, select, take } from "typed-redux-saga";
import { dataOf, sendOnce } from "@/api/held";
import { getMigrations, type Migration, startMigration } from "@/api/mordell-requests";
import { APIError, isConnectionLost, isTold, isUndecided, UnansweredError } from "@/api/request";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screens } from "@/navigation/screen-table";
import { alertTypes, dismissAlert, requestAlert } from "@/state/alerts/actions";
import { HUB_MIGRATION_ALERT_ID } from "@/state/alerts/ids";
import { tellFailure } from "@/state/alerts/tell-failure";
import { receiveAppSettings, setAppSettings } from "@/state/app-settings/actions";
import { CURRENT_HUB_MIGRATION_TYPE_KEY } from "@/state/app-settings/keys";
import { getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { MINUTE, placeProducts, productsOf, waitForProducts } from "@/state/dashboard/new-products";
import { getAvailableProductsForCustomisation } from "@/state/dashboard/selectors";
import { getHubId } from "@/state/devices/selectors";
import { switchHome } from "@/state/homes/actions";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { untilClosed } from "@/state/install/modal-end";
import { getIsOnline } from "@/state/network/selectors";
import { getDevices } from "@/state/nodes/device-requests";
import { receivedHubMigrationPushNotification } from "@/state/push-notifications/actions";
import { waitFor, waitUntil } from "@/state/waiting";
import { type Watcher, watchEvery, watchInTurn, watchLatest } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import {
  checkMigration,
  type JourneyName,
  type Move,
  migrationBegun,
  migrationClosed,
  migrationFinished,
} from "./actions";
import { errorMessage } from "./alerts";
import { FAILED, FINISHED, findMigration, isRunning } from "./find-migration";
import { journeys } from "./journeys";
import * as quenta from "./quenta-actions";
import * as replacement from "./replacement-actions";
import { getMigrationType, getMove } from "./selectors";

export const MIGRATION_POLL_INTERVAL = 30_000;

/** Notifications go by what the account holds. The one of a home alarm's journey would open another. */
function* storeType(type: JourneyName | "") {
  const held = (yield* select(getMigrationType)) ?? "";
  if (held !== type) yield* put(setAppSettings({ [CURRENT_HUB_MIGRATION_TYPE_KEY]: type }));
}

function* closeMigration() {
  yield* put(migrationClosed());
  yield* storeType("");
}

/** Until then, only some of the products may have come along. */
const FIRST_PAUSE = 15_000;
const PATIENCE = 12 * MINUTE;

/** Reads the home at its new hub, and puts what has come along on the dashboard. */
function* readMovedHome() {
  const [devices] = yield* getDevices();
  if (!devices) return;
  yield* put(receiveNodesSuccess({ devices }));
  yield* delay(FIRST_PAUSE);
  const { unplaced = [] } = (yield* select(getMove)) ?? {};
  const ids = yield* waitForProducts(productsOf(...devices.map(({ id }) => id)), { patience: PATIENCE });
  yield* placeProducts(ids.filter((id) => !unplaced.includes(id)));
}

/** Several ways tell of the same end. Only the first has something to do. */
function* finishMigration({ payload: name }: ReturnType<typeof migrationFinished>) {
  if ((yield* select(getMove)) || (yield* select(getMigrationType))) {
    const { isLeft } = yield* race({ isRead: call(readMovedHome), isLeft: take(switchHome.type) });
    if (isLeft) return;
    yield* closeMigration();
  }
  const { isWaiting, finish } = journeys[name];
  if (yield* select(isWaiting)) yield* put(finish);
}

function* followMigration(name: JourneyName, { status }: Migration = {}) {
  const { actions, isWaiting, fail } = journeys[name];
  if (status !== FINISHED && status !== FAILED) return;
  yield* put(actions.stopMigrationPoll());
  if (status === FINISHED) {
    yield* put(migrationFinished(name));
    return;
  }
  if (yield* select(isWaiting)) {
    yield* closeMigration();
    yield* put(fail);
  } else {
    // The notification opens the journey that the account names, so that stays until the user has heard.
    yield* put(migrationClosed());
  }
}

const LOOK_PAUSE = 10_000;

/**
 * Whoever reads that it has failed may unplug a hub in the middle. So as long as nobody can tell, the user waits on, and the
 * platform is asked again.
 */
function* startMove(name: JourneyName, move: Move & { destination: string }) {
  const findRunning = (records: readonly Migration[]) => {
    const record = findMigration(records, move);
    return record && isRunning(record) ? records : undefined;
  };
  const start = () => startMigration(move.source, move.destination);
  const find = async () => findRunning(await dataOf(getMigrations()));
  const answer = yield* call(() => sendOnce<readonly Migration[]>(start, find));
  while (answer[1] instanceof UnansweredError && (yield* select(journeys[name].isWaiting))) {
    yield* delay(LOOK_PAUSE);
    const [records, error] = yield* call(getMigrations);
    if (isUndecided(error)) continue;
    const running = records && findRunning(records);
    return running
      ? ([running, null] as const)
      : ([null, new APIError({}, "The move hasn't begun")] as const);
  }
  return answer;
}

/** Who has waited for the hub may have looked away. */
const TIME_TO_NOTICE = 60_000;

function* startSaga(name: JourneyName, code: string) {
  const { actions, findHub, isWaiting, begin, fail, refuse } = journeys[name];
  const source = yield* select(getHubId);
  const homeId = yield* select(getCurrentHomeId);
  yield* put(dismissAlert(HUB_MIGRATION_ALERT_ID));
  yield* storeType(name === "SECURITY" ? "" : name);
  const isFound = findHub ? yield* findHub(code) : true;
  if (!isFound) {
    yield* closeMigration();
    if (yield* select(isWaiting)) yield* put(fail);
    return;
  }
  const unplaced = yield* select(getAvailableProductsForCustomisation);
  const move = { homeId, journey: name, source, destination: code, unplaced };
  const [records, error] = yield* startMove(name, move);
  if (error) {
    // If the user didn't wait until that was known, a notification will tell.
    if (!(error instanceof UnansweredError)) yield* closeMigration();
    const reason = errorMessage(error) ?? (isConnectionLost(error) ? generic.UNEXPECTED_ERROR : undefined);
    if (reason && !isTold(error)) {
      const rest = { type: alertTypes.ERROR, expiryMs: TIME_TO_NOTICE };
      yield* put(requestAlert({ id: HUB_MIGRATION_ALERT_ID, text: reason, ...rest }));
    }
    const next = reason ? refuse : fail;
    if (next && (yield* select(isWaiting))) yield* put(next);
    return;
  }
  yield* put(migrationBegun(move));
  if (yield* select(isWaiting)) {
    if (begin) yield* put(begin);
    yield* put(actions.startMigrationPoll());
  }
  yield* followMigration(name, findMigration(records, move));
}

const watchJourney = (name: JourneyName): Watcher[] => {
  const { startHubMigration, startMigrationPoll, stopMigrationPoll, migrationStatusRequest } =
    journeys[name].actions;
  /** A move takes many reads. Of those that fail, the user hears once until one has worked. */
  let isFailureTold = false;
  function* readStatus() {
    const [records, error] = yield* call(getMigrations);
    if (error && !isFailureTold) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    isFailureTold = error !== null;
    if (records) yield* followMigration(name, findMigration(records, (yield* select(getMove)) ?? {}));
  }
  function* poll() {
    isFailureTold = false;
    while (true) {
      // Without a network, each request would tell the user so.
      yield* waitUntil(getIsOnline);
      yield* put(migrationStatusRequest());
      yield* delay(MIGRATION_POLL_INTERVAL);
    }
  }
  return [
    watchLatest(startHubMigration, ({ payload }) => startSaga(name, payload.code)),
    watchLatest(migrationStatusRequest, readStatus),
    function* watchPoll() {
      while (true) {
        yield* take(startMigrationPoll.type);
        yield* race([call(poll), take([stopMigrationPoll.type, switchHome.type])]);
      }
    },
  ];
};

/** A journey that is opened while the home moves shows how that goes. */
function* resumeSaga(name: JourneyName) {
  // The home may have been read at its new hub already.
  const known = yield* select(getMove);
  const source = known?.source ?? (yield* select(getHubId));
  const [records] = yield* call(getMigrations);
  const record = records && findMigration(records, { source });
  // Of one that has ended, the user may not have heard yet.
  if (!record || !(isRunning(record) || (yield* select(getMigrationType)))) return;
  const homeId = yield* select(getCurrentHomeId);
  yield* put(migrationBegun({ ...known, homeId, journey: name, source, destination: record.destination }));
  for (const action of journeys[name].resume ?? []) yield* put(action);
  yield* followMigration(name, record);
}

/** A journey that is closed before the answer comes begins anew with its next opening. */
const resumeWhileOpen = (name: JourneyName) =>
  function* resumeOpenJourney() {
    const { screen } = journeys[name];
    yield* race([call(resumeSaga, name), call(untilClosed, ...(screen ? [screen] : []))]);
  };

/** Completes a move that has ended without anybody looking. */
function* checkSaga() {
  const move = yield* select(getMove);
  const [records] = move ? yield* call(getMigrations) : [];
  if (!move || !records) return;
  const record = findMigration(records, move);
  if (record) yield* followMigration(move.journey, record);
  else yield* closeMigration();
}

/** The journey that moves the home shows how that has ended. */
function* openOutcome({ payload }: ReturnType<typeof receivedHubMigrationPushNotification>) {
  if (!(yield* select(getAppSettingsLoaded))) yield* waitFor(receiveAppSettings);
  const name = (yield* select(getMigrationType)) as JourneyName;
  const journey = journeys[name];
  if (!journey?.screen) return;
  const { screen, finish, fail } = journey;
  const hasFailed = payload === "HUB_MIGRATION_FAILURE";
  if (corvelNavigate.isScreenInStack(screen)) yield* put(hasFailed ? fail : finish);
  else if (screens.has(screen)) {
    const { TRANSFERRING_HUB_COMPLETE, TRANSFERRING_HUB_FAILED } = replacement.installStages;
    const startingInstallStage = hasFailed ? TRANSFERRING_HUB_FAILED : TRANSFERRING_HUB_COMPLETE;
    yield* call(() => corvelNavigate.enqueueModal(screen, { startingInstallStage }));
  }
  if (hasFailed) yield* closeMigration();
  else yield* put(migrationFinished(name));
}

export const hubMigrationSagas = [
  watchLatest(receivedHubMigrationPushNotification, openOutcome),
  watchInTurn(migrationFinished, finishMigration),
  watchLatest(checkMigration, checkSaga),
];
export const installTavik1ToTavik2Sagas = [
  ...watchJourney("TAVIK1_TO_TAVIK2"),
  watchEvery(replacement.resumeMigration, resumeWhileOpen("TAVIK1_TO_TAVIK2")),
];
export const installUpgradeQuentaSagas = [
  ...watchJourney("UPGRADE_TO_QUENTA"),
  watchEvery(quenta.resumeMigration, resumeWhileOpen("UPGRADE_TO_QUENTA")),
];
export const securityInstallTavik1ToTavik2Sagas = watchJourney("SECURITY");
