import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { WarningBox } from "@/components/warning-box/warning-box";
import { startHubMigration } from "@/state/hub-migration/security-actions";
import { getTavik1ToTavik2MigrationStatus } from "@/state/hub-migration/selectors";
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
  const submit = (code: string) => {
    dispatch(startHubMigration({ code }));
    send("MIGRATE");
  };
  return <HubIdView back={() => send("BACK")} submit={submit} isLoading={false} />;
}

function MigratingScreen({ send }: StepProps) {
  const status = useSelector(getTavik1ToTavik2MigrationStatus);
  useEffect(() => {
    if (status === "FINISHED") send("MIGRATION_FINISHED");
    if (status === "FAILED") send("MIGRATION_FAILED");
  }, [status, send]);
  return <HubPage picture="hub" texts={migratingMessages} loader />;
}

const MigrationFailedScreen = ({ send }: StepProps) => (
  <FailPage texts={migrationFailedMessages} tryAgain={() => send("TRY_AGAIN")} />
);

const journey = defineHubJourney({
  id: "keepwardTavik1ToTavik2Install",
  states: {
    HUB_ID: { on: { BACK: "POWER", MIGRATE: "MIGRATING" } },
    MIGRATING: { on: { MIGRATION_FINISHED: "COMPLETE", MIGRATION_FAILED: "MIGRATION_FAILED" } },
    MIGRATION_FAILED: { on: { TRY_AGAIN: "HUB_ID" } },
  },
  screens: {
    INTRO: IntroScreen,
    HUB_ID: HubIdScreen,
    MIGRATING: MigratingScreen,
    MIGRATION_FAILED: MigrationFailedScreen,
  },
});

/** Puts a new hub in the place of an old one on the way to a home alarm. */
export const InstallSecurityTavik1ToTavik2 = (host: HostCallbacks) => (
  <HubSetUp journey={journey} {...host} />
);
