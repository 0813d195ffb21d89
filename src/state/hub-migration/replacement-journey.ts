import { screenIds } from "@/navigation/screen-ids";
import { type ChartState, inStore, type StoreContext } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import { stagedPages } from "@/state/journeys/staged-pages";
import {
  progressInstallStage,
  type ReplacementStage,
  startHubMigration,
  startMigrationPoll,
  stopMigrationPoll,
} from "./replacement-actions";
import { getMove } from "./selectors";

const isMoving = inStore((state) => getMove(state) !== undefined);
const close = "CANCEL_HUB_REPLACEMENT";

/** What each page may be told, and what follows. */
const pages: Record<Exclude<ReplacementStage, typeof close>, ChartState<StoreContext>> = {
  GET_STARTED: { on: { BACK: close, NEXT: "POWER" } },
  POWER: { on: { BACK: "GET_STARTED", NEXT: "ENTER_HUB_ID" } },
  ENTER_HUB_ID: {
    on: {
      BACK: "POWER",
      NEXT: {
        target: "TRANSFERRING_HUB",
        actions: ({ dispatch }, { code }) => void dispatch?.(startHubMigration({ code })),
      },
    },
  },
  // The home's move tells itself how it goes. One that was under way before has to be asked about.
  TRANSFERRING_HUB: {
    entry: (context, event) => void (isMoving(context, event) && context.dispatch?.(startMigrationPoll())),
    exit: ({ dispatch }) => void dispatch?.(stopMigrationPoll()),
  },
  TRANSFERRING_HUB_COMPLETE: { on: { FINISH: { target: "FINISHED", actions: "navigateToDashboard" } } },
  TRANSFERRING_HUB_FAILED: { on: { BACK: close } },
};
const { on, states } = stagedPages(pages, progressInstallStage);

/** Puts a hub of the second generation in the place of one of the first. */
export const replaceHubJourney = defineJourney<StoreContext>(
  {
    id: "replaceHub",
    initial: "GET_STARTED",
    context: { dispatch: null },
    on: { ...on, [close]: `.${close}` },
    states: {
      ...states,
      // The last page stays until the set-up has closed.
      [close]: { entry: "navigateDismissModal" },
      FINISHED: { type: "final" },
    },
  },
  { entry: screenIds.replaceHub },
);
