import { memo, useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { registerInstallSagas } from "@/state/install/register-install-sagas";
import { attemptClaimHub } from "@/state/install-hub/security-actions";
import { FAILED, FINISHED, IN_PROGRESS } from "@/state/install-hub/security-reducer";
import { getTavik2InstallationStatus } from "@/state/install-hub/selectors";
import type { Chart, JourneyContext } from "@/state/journeys/chart";
import { useJourney } from "@/state/journeys/use-journey";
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
import { hubIdFailMessages, introMessages } from "./messages";
import { TroubleshootingScreen } from "./troubleshooting-screen";

const machine: Chart<JourneyContext> = {
  id: "keepwardTavik2Install",
  initial: "INTRO",
  context: { dispatch: null },
  states: {
    INTRO: {
      on: { BACK: { actions: () => void corvelNavigate.dismissModal() }, GET_STARTED: "LOCATION_TIPS" },
    },
    LOCATION_TIPS: { on: { BACK: "INTRO", NEXT: "POWER" } },
    POWER: { on: { BACK: "LOCATION_TIPS", NEXT: "HUB_ID", NO_LIGHTS: "TROUBLESHOOTING" } },
    HUB_ID: { on: { BACK: "POWER", HUB_ID_VALID: "COMPLETE", HUB_ID_INVALID: "HUB_ID_FAIL" } },
    HUB_ID_FAIL: { on: { TRY_AGAIN: "HUB_ID" } },
    TROUBLESHOOTING: { on: { CLOSE: "POWER", GREEN_LIGHT: "HUB_ID" } },
    COMPLETE: {},
  },
};

const IntroScreen = ({ send }: StepProps) => <IntroPage send={send} texts={introMessages} />;

function HubIdScreen({ send }: StepProps) {
  const dispatch = useDispatch();
  const status = useSelector(getTavik2InstallationStatus);
  // The store still holds how an earlier claim has ended. One that runs was made here, before the user went back.
  const [isSubmitted, setIsSubmitted] = useState(status === IN_PROGRESS);
  useEffect(() => {
    if (isSubmitted && status === FINISHED) send("HUB_ID_VALID");
    if (isSubmitted && status === FAILED) send("HUB_ID_INVALID");
  }, [isSubmitted, status, send]);
  const submit = (code: string) => {
    dispatch(attemptClaimHub(code));
    setIsSubmitted(true);
  };
  return <HubIdView back={() => send("BACK")} submit={submit} isLoading={status === IN_PROGRESS} />;
}

const HubIdFailScreen = ({ send }: StepProps) => (
  <FailPage texts={hubIdFailMessages} tryAgain={() => send("TRY_AGAIN")} errorIcon />
);

const screens = {
  INTRO: IntroScreen,
  LOCATION_TIPS: LocationTipsScreen,
  POWER: PowerScreen,
  HUB_ID: HubIdScreen,
  HUB_ID_FAIL: HubIdFailScreen,
  TROUBLESHOOTING: TroubleshootingScreen,
};

/** Sets up a new hub on the way to a home alarm. */
export const InstallSecurityTavik2 = memo(function InstallSecurityTavik2(host: HostCallbacks) {
  const { state, send } = useJourney(machine);
  useEffect(registerInstallSagas, []);
  if (state.name === "COMPLETE") return <CompleteScreen {...host} />;
  const Screen = screens[state.name as keyof typeof screens] ?? IntroScreen;
  return <Screen send={send} />;
});
