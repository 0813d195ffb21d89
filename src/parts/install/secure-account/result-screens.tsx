import { useState } from "react";
import { useDispatch } from "react-redux";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Toaster } from "@/components/toast/toaster";
import { openLink } from "@/phone/open-link";
import { trackAction } from "@/state/analytics/actions";
import { eventIds } from "@/state/analytics/screen-names";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { getUserMobile } from "@/state/user/selectors";
import { InstallScreenWrapper } from "../install-screen-wrapper";
import { StatusScreen } from "../status-screen";
import { messages } from "./messages";

// How the switch to two-factor authentication has ended, for every set-up that asks for it.

const SUCCESS_ID = "mfaSetup.mfaOnSuccess";
const FAILURE_ID = "mfaSetup.mfaOnFailed";
const TAP_RETRY = "tapRetry";

/** Tells analytics in which set-up the account was secured. */
const useTracked = (journeyentry: string) => useState({ eventAttributes: { journeyentry } })[0];

interface SuccessProps {
  journeyEntry: string;
  goOn: () => void;
}

export function SuccessScreen({ journeyEntry, goOn }: SuccessProps) {
  useTrackView(SUCCESS_ID, useTracked(journeyEntry));
  const mobile = useStored(getUserMobile);
  return (
    <InstallScreenWrapper>
      <StatusScreen
        status="SUCCESS"
        title={messages.secureSuccessTitle}
        content={[
          messages.secureSuccessSubtitle1,
          { ...messages.secureSuccessSubtitle2, values: { mobile } },
        ]}
        buttons={[{ text: messages.continue, onPress: goOn }]}
      />
    </InstallScreenWrapper>
  );
}

interface FailureProps {
  journeyEntry: string;
  back: () => void;
  retry: () => void;
  isDisabled?: boolean;
}

export function FailureScreen({ journeyEntry, back, retry, isDisabled }: FailureProps) {
  const dispatch = useDispatch();
  const tracked = useTracked(journeyEntry);
  useTrackView(FAILURE_ID, tracked);
  const helpUrl = useStored((state) => getConfig(state, "help:mfaFaq") as string | undefined);
  const press = (act: () => void, event: string) => () => {
    act();
    dispatch(trackAction(FAILURE_ID, event, tracked));
  };
  const openHelp = () => helpUrl && openLink(helpUrl);
  return (
    <InstallScreenWrapper back={back} overrideBackButton>
      <Toaster />
      <StatusScreen
        status="ERROR"
        title={messages.secureFailureTitle}
        content={[messages.secureFailureSubtitle]}
        buttons={[
          { text: messages.retry, onPress: press(retry, TAP_RETRY), isDisabled },
          { text: messages.needHelp, onPress: press(openHelp, eventIds.tapNeedHelp), isSecondary: true },
        ]}
      />
    </InstallScreenWrapper>
  );
}
