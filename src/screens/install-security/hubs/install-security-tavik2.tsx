/*
 * Defines the journey that sets up a new hub by claiming it with its Hub ID. HubIdScreen
 * dispatches the claim, watches its status in the store and turns the outcome into an event.
 * Success ends the journey, and failure leads to a page that explains the reason where one is
 * known and offers another try.
 */
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { searchFailures } from "@/parts/install/search-failures";
import { attemptClaimHub } from "@/state/install-hub/security-actions";
import { FAILED, FINISHED, IN_PROGRESS } from "@/state/install-hub/security-reducer";
import { getTavik2Failure, getTavik2InstallationStatus } from "@/state/install-hub/selectors";
import { defineHubJourney, HubSetUp } from "./hub-journey";
import {
  FailPage,
  type HostCallbacks,
  HubIdScreen as HubIdView,
  IntroPage,
  type StepProps,
} from "./hub-screens";
import { hubIdFailMessages, introMessages } from "./messages";

const IntroScreen = ({ send }: StepProps) => <IntroPage send={send} texts={introMessages} />;

function HubIdScreen({ send }: StepProps) {
  const dispatch = useDispatch();
  const status = useSelector(getTavik2InstallationStatus);
  // The store still holds how an earlier claim has ended. One that runs was made here, before the user went back.
  const [isSubmitted, setIsSubmitted] = useState(status === IN_PROGRESS);
  // Waits for a claim that belongs to this visit. After a failure "Try again" mounts the page anew
  // with status FAILED and the flag false, so nothing is sent until the next submit.
  useEffect(() => {
    if (isSubmitted && status === FINISHED) send("HUB_ID_VALID");
    if (isSubmitted && status === FAILED) send("HUB_ID_INVALID");
  }, [isSubmitted, status, send]);
  const submit = (code: string) => {
    // The status has to leave an earlier FAILED or FINISHED by the time the flag is set. Otherwise
    // the effect would take the old result for the new one.
    dispatch(attemptClaimHub(code));
    setIsSubmitted(true);
  };
  return <HubIdView back={() => send("BACK")} submit={submit} isLoading={status === IN_PROGRESS} />;
}

function HubIdFailScreen({ send }: StepProps) {
  const failure = useSelector(getTavik2Failure);
  // Stays undefined when there is no failure, or none that searchFailures lists; the page then
  // says that the ID is not valid.
  const reason = failure && searchFailures[failure];
  // Nobody has looked at the ID.
  const texts = reason
    ? { ...hubIdFailMessages, title: reason.title, helpText: reason.text }
    : hubIdFailMessages;
  // Title and help text may be replaced, but the button labels always come from hubIdFailMessages.
  return <FailPage texts={texts} tryAgain={() => send("TRY_AGAIN")} errorIcon />;
}

/**
 * BACK stays open while a claim runs. Coming back from POWER mounts HubIdScreen with IN_PROGRESS,
 * and it picks up the result from there.
 */
const journey = defineHubJourney({
  id: "keepwardTavik2Install",
  states: {
    HUB_ID: { on: { BACK: "POWER", HUB_ID_VALID: "COMPLETE", HUB_ID_INVALID: "HUB_ID_FAIL" } },
    HUB_ID_FAIL: { on: { TRY_AGAIN: "HUB_ID" } },
  },
  screens: { INTRO: IntroScreen, HUB_ID: HubIdScreen, HUB_ID_FAIL: HubIdFailScreen },
});

/** Sets up a new hub on the way to a home alarm. */
export const InstallSecurityTavik2 = (host: HostCallbacks) => <HubSetUp journey={journey} {...host} />;
