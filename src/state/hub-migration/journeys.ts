import type { Action, ActionCreatorWithoutPayload, ActionCreatorWithPayload } from "@reduxjs/toolkit";
import { call, delay } from "typed-redux-saga";
import { hubSearch } from "@/api/mordell-requests";
import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import * as quentaSetUp from "@/state/install-quenta/actions";
import type { RootState } from "@/state/root-reducer";
import type { JourneyName } from "./actions";
import * as quenta from "./quenta-actions";
import * as replacement from "./replacement-actions";
import * as security from "./security-actions";
import { getInstallStage, getTavik1ToTavik2MigrationStatus } from "./selectors";

interface MigrationJourney {
  actions: {
    startHubMigration: ActionCreatorWithPayload<{ code: string }>;
    startMigrationPoll: ActionCreatorWithoutPayload;
    stopMigrationPoll: ActionCreatorWithoutPayload;
    migrationStatusRequest: ActionCreatorWithoutPayload;
  };
  /** Opened by the notification of the end. */
  screen?: ScreenId;
  /** Waits until the platform knows the new hub. Answers whether it does. */
  findHub?: (code: string) => Generator<unknown, boolean, unknown>;
  /** Whether the user still waits for the end. */
  isWaiting: (state: RootState) => boolean;
  begin?: Action;
  finish: Action;
  fail: Action;
  /** After a start that the user can mend. */
  refuse?: Action;
}

const TRIES = 12;
const PAUSE = 10_000;

/** A new hub takes a while until it is online. */
function* findHub(code: string) {
  for (let attempt = 0; attempt < TRIES; attempt += 1) {
    yield* delay(PAUSE);
    const [data] = yield* call(hubSearch, code);
    if (data?.nodes?.[0]) return true;
  }
  return false;
}

const { installStages, progressInstallStage } = replacement;
const toStage = quentaSetUp.progressInstallStage;

/** What differs between the journeys in which a home moves to a new hub. */
export const journeys: Record<JourneyName, MigrationJourney> = {
  TAVIK1_TO_TAVIK2: {
    actions: replacement,
    screen: screenIds.replaceHub,
    isWaiting: (state) => getInstallStage(state) === installStages.TRANSFERRING_HUB,
    finish: progressInstallStage(installStages.TRANSFERRING_HUB_COMPLETE),
    fail: progressInstallStage(installStages.TRANSFERRING_HUB_FAILED),
    refuse: progressInstallStage(installStages.ENTER_HUB_ID),
  },
  UPGRADE_TO_QUENTA: {
    actions: quenta,
    screen: screenIds.installQuenta,
    findHub,
    isWaiting: () => true,
    begin: toStage(quentaSetUp.installStages.TRANSFERRING_HUB),
    finish: toStage(quentaSetUp.installStages.TRANSFERRING_HUB_COMPLETE),
    fail: toStage(quentaSetUp.installStages.TRANSFERRING_HUB_FAILED),
  },
  SECURITY: {
    actions: security,
    isWaiting: (state) => getTavik1ToTavik2MigrationStatus(state) === "IN_PROGRESS",
    finish: security.migrationFinished(),
    fail: security.migrationFailed(),
    refuse: security.migrationFailed(),
  },
};
