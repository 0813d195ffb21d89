import type { Action, ActionCreatorWithoutPayload, ActionCreatorWithPayload } from "@reduxjs/toolkit";
import { screenIds } from "@/navigation/screen-ids";
import * as quentaSetUp from "@/state/install-quenta/actions";
import { getInstallStage as getQuentaStage } from "@/state/install-quenta/selectors";
import { installStages as quentaStages } from "@/state/install-quenta/stages";
import type { RootState } from "@/state/root-reducer";
import type { JourneyName } from "./actions";
import { findHub } from "./find-hub";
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
  screen?: typeof screenIds.replaceHub | typeof screenIds.installQuenta;
  /** Waits until the platform knows the new hub. Answers whether it does. */
  findHub?: (code: string) => Generator<unknown, boolean, unknown>;
  /** Whether the user still waits for the end. */
  isWaiting: (state: RootState) => boolean;
  begin?: Action;
  /** For a move that began before the journey was opened. */
  resume?: readonly Action[];
  finish: Action;
  fail: Action;
  /** After a start that the user can mend. */
  refuse?: Action;
}

const { installStages, progressInstallStage } = replacement;
const toStage = quentaSetUp.progressInstallStage;

/** What differs between the journeys in which a home moves to a new hub. */
export const journeys: Record<JourneyName, MigrationJourney> = {
  TAVIK1_TO_TAVIK2: {
    actions: replacement,
    screen: screenIds.replaceHub,
    isWaiting: (state) => getInstallStage(state) === installStages.TRANSFERRING_HUB,
    resume: [progressInstallStage(installStages.TRANSFERRING_HUB)],
    finish: progressInstallStage(installStages.TRANSFERRING_HUB_COMPLETE),
    fail: progressInstallStage(installStages.TRANSFERRING_HUB_FAILED),
    refuse: progressInstallStage(installStages.ENTER_HUB_ID),
  },
  UPGRADE_TO_QUENTA: {
    actions: quenta,
    screen: screenIds.installQuenta,
    findHub,
    isWaiting: (state) => {
      const stage = getQuentaStage(state);
      return stage === quentaStages.CONNECTING_TO || stage === quentaStages.TRANSFERRING_HUB;
    },
    begin: toStage(quentaStages.TRANSFERRING_HUB),
    resume: [quentaSetUp.updateMigrationInProgress(), toStage(quentaStages.TRANSFERRING_HUB)],
    finish: toStage(quentaStages.TRANSFERRING_HUB_COMPLETE),
    fail: toStage(quentaStages.TRANSFERRING_HUB_FAILED),
    refuse: toStage(quentaStages.TRANSFER_NOT_STARTED),
  },
  SECURITY: {
    actions: security,
    isWaiting: (state) => getTavik1ToTavik2MigrationStatus(state) === "IN_PROGRESS",
    finish: security.migrationFinished(),
    fail: security.migrationFailed(),
    refuse: security.migrationFailed(),
  },
};
