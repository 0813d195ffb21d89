import { memo, useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { HeroScreen } from "@/components/hero/set-up-result-screen";
import { WarningBox } from "@/components/warning-box/warning-box";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { startHubMigration } from "@/state/hub-migration/security-actions";
import { getTavik1ToTavik2MigrationStatus } from "@/state/hub-migration/selectors";
import { registerInstallSagas } from "@/state/install/register-install-sagas";
import type { Chart, JourneyContext } from "@/state/journeys/chart";
import { useJourney } from "@/state/journeys/use-journey";
import { InstallScreenWrapper } from "../install-screen-wrapper";
import {
  CompleteScreen,
  FailPage,
  type HostCallbacks,
  HubIdScreen as HubIdView,
  IntroPage,
  LocationTipsScreen,
  PowerScreen,
  type StepProps,
} from "./hub-screens";
import { migratingMessages, migrationFailedMessages, replacementIntroMessages } from "./messages";
import { TroubleshootingScreen } from "./troubleshooting-screen";

const machine: Chart<JourneyContext> = {
  id: "keepwardTavik1ToTavik2Install",
  initial: "INTRO",
  context: { dispatch: null },
  states: {
    INTRO: {
      on: { BACK: { actions: () => void corvelNavigate.dismissModal() }, GET_STARTED: "LOCATION_TIPS" },
    },
    LOCATION_TIPS: { on: { BACK: "INTRO", NEXT: "POWER" } },
    POWER: { on: { BACK: "LOCATION_TIPS", NEXT: "HUB_ID", NO_LIGHTS: "TROUBLESHOOTING" } },
    HUB_ID: { on: { BACK: "POWER", MIGRATE: "MIGRATING" } },
    MIGRATING: { on: { MIGRATION_FINISHED: "COMPLETE", MIGRATION_FAILED: "MIGRATION_FAILED" } },
    MIGRATION_FAILED: { on: { TRY_AGAIN: "HUB_ID" } },
    TROUBLESHOOTING: { on: { CLOSE: "POWER", GREEN_LIGHT: "HUB_ID" } },
    COMPLETE: {},
  },
};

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
  return (
    <InstallScreenWrapper>
      <HeroScreen
        image={<DevicePicture name="hub" size={180} />}
        loader
        contentTitle={migratingMessages.title}
        content={[migratingMessages.helpText]}
      />
    </InstallScreenWrapper>
  );
}

const MigrationFailedScreen = ({ send }: StepProps) => (
  <FailPage texts={migrationFailedMessages} tryAgain={() => send("TRY_AGAIN")} />
);

const screens = {
  INTRO: IntroScreen,
  LOCATION_TIPS: LocationTipsScreen,
  POWER: PowerScreen,
  HUB_ID: HubIdScreen,
  MIGRATING: MigratingScreen,
  MIGRATION_FAILED: MigrationFailedScreen,
  TROUBLESHOOTING: TroubleshootingScreen,
};

/** Puts a new hub in the place of an old one on the way to a home alarm. */
export const InstallSecurityTavik1ToTavik2 = memo(function InstallSecurityTavik1ToTavik2(
  host: HostCallbacks,
) {
  const { state, send } = useJourney(machine);
  useEffect(registerInstallSagas, []);
  if (state.name === "COMPLETE") return <CompleteScreen {...host} />;
  const Screen = screens[state.name as keyof typeof screens] ?? IntroScreen;
  return <Screen send={send} />;
});
