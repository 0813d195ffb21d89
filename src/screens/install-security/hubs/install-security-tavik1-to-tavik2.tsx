/*
 * Defines the journey that replaces an old hub and decides where it starts. A submitted Hub ID
 * starts the migration and moves to MIGRATING, where the status in the store decides between
 * COMPLETE and MIGRATION_FAILED. A user who returns during a move starts at RESUMING instead,
 * which begins polling and passes on to MIGRATING at once.
 */
import { useEffect, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { WarningBox } from "@/components/warning-box/warning-box";
import { startHubMigration, startMigrationPoll } from "@/state/hub-migration/security-actions";
import { getMove, getTavik1ToTavik2MigrationStatus } from "@/state/hub-migration/selectors";
import type { RootState } from "@/state/root-reducer";
import { defineHubJourney, HubSetUp } from "./hub-journey";
import {
  FailPage,
  type HostCallbacks,
  HubIdScreen as HubIdView,
  HubPage,
  IntroPage,
  type StepProps,
} from "./hub-screens";
import { migratingMessages, migrationFailedMessages, replacementIntroMessages } from "./messages";

const IntroScreen = ({ send }: StepProps) => (
  <IntroPage send={send} texts={replacementIntroMessages}>
    <WarningBox text={replacementIntroMessages.warning} />
  </IntroPage>
);

function HubIdScreen({ send }: StepProps) {
  const dispatch = useDispatch();
  // Dispatching first means that whatever status the store sets on this action is there when
  // MigratingScreen first looks. An old FAILED still in place would send the user straight to the
  // fail page.
  const submit = (code: string) => {
    dispatch(startHubMigration({ code }));
    send("MIGRATE");
  };
  // No loading state is needed, since submitting leaves this page immediately.
  return <HubIdView back={() => send("BACK")} submit={submit} isLoading={false} />;
}

/**
 * Shared by RESUMING and MIGRATING, so both states look alike to a returning user.
 */
const MovingPage = () => <HubPage picture="hub" texts={migratingMessages} loader />;

function MigratingScreen({ send }: StepProps) {
  const status = useSelector(getTavik1ToTavik2MigrationStatus);
  // Also runs on mount, so a move that has already ended leads on without waiting for a change.
  // Any other status keeps the page as it is.
  useEffect(() => {
    if (status === "FINISHED") send("MIGRATION_FINISHED");
    if (status === "FAILED") send("MIGRATION_FAILED");
  }, [status, send]);
  return <MovingPage />;
}

const MigrationFailedScreen = ({ send }: StepProps) => (
  <FailPage texts={migrationFailedMessages} tryAgain={() => send("TRY_AGAIN")} />
);

/**
 * MIGRATING has no BACK: the page is left when the move ends. A failed move returns to HUB_ID,
 * where a new code starts another. The dispatch in the chart's context begins as null, hence the
 * optional call in RESUMING.
 */
const journey = defineHubJourney({
  id: "keepwardTavik1ToTavik2Install",
  states: {
    HUB_ID: { on: { BACK: "POWER", MIGRATE: "MIGRATING" } },
    MIGRATING: { on: { MIGRATION_FINISHED: "COMPLETE", MIGRATION_FAILED: "MIGRATION_FAILED" } },
    MIGRATION_FAILED: { on: { TRY_AGAIN: "HUB_ID" } },
    RESUMING: { entry: ({ dispatch }) => dispatch?.(startMigrationPoll()), always: "MIGRATING" },
  },
  screens: {
    INTRO: IntroScreen,
    HUB_ID: HubIdScreen,
    MIGRATING: MigratingScreen,
    MIGRATION_FAILED: MigrationFailedScreen,
    RESUMING: MovingPage,
  },
});
/**
 * Differs in its first state alone. The other states stay, because a resumed move that fails still
 * needs HUB_ID and the pages behind it.
 */
const resumed = { ...journey, chart: { ...journey.chart, initial: "RESUMING" } };

/**
 * Puts a new hub in the place of an old one on the way to a home alarm. Whoever comes back while the home moves sees how
 * that goes.
 */
export function InstallSecurityTavik1ToTavik2(host: HostCallbacks) {
  const { getState } = useStore<RootState>();
  // Read once on mount and kept. Starting a move from this very journey may change the answer, and
  // following it would swap the chart under a running journey.
  const [isMoving] = useState(() => getMove(getState()) !== undefined);
  return <HubSetUp journey={isMoving ? resumed : journey} {...host} />;
}
