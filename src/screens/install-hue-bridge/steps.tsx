import { useEffect, useEffectEvent } from "react";
import { useSelector } from "react-redux";
import { searchFailures } from "@/parts/install/search-failures";
import { StepPage } from "@/parts/install/step-page";
import type { HueBridgeStatus } from "@/state/install-hue-bridge/actions";
import { installHueBridge } from "@/state/install-hue-bridge/journey";
import {
  getBridgeFailure,
  getBridgeStatus,
  getIsBridgeBusy,
  getNewBridgeId,
} from "@/state/install-hue-bridge/selectors";
import { useSend } from "@/state/journeys/use-journey";
import type { MessageDescriptor } from "@/texts/messages";
import { messages, statusMessages } from "./messages";
import { picture } from "./picture";

/** The events that the statuses of the bridge mean to a page. */
type Events = Partial<Record<HueBridgeStatus, string>>;

/** Tells the journey how the bridge stands, as long as the page shows. */
function useBridge(events: Events) {
  const send = useSend(installHueBridge);
  const id = useSelector(getNewBridgeId);
  const status = useSelector(getBridgeStatus) as HueBridgeStatus;
  const isBusy = useSelector(getIsBridgeBusy);
  const tell = useEffectEvent(() => {
    const event = events[status];
    if (event) send(event, { id });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each status, and when the page shows again
  useEffect(() => tell(), [status, send]);
  return { send, id, status, isBusy };
}

export function BridgeConnecting() {
  const send = useSend(installHueBridge);
  return (
    <StepPage
      picture={picture}
      subtitle={messages.subtitle}
      title={messages.connectTitle}
      body={[messages.connectText]}
      buttons={[{ text: messages.startSearch, hint: messages.selectToContinue, onPress: () => send("NEXT") }]}
      backAction={() => send("BACK")}
    />
  );
}

/** A bridge that was found is paired at once. */
const onward: Events = {
  NOT_AUTHENTICATED: "PAIR",
  AUTHENTICATION_REQUIRED: "NEXT",
  AUTHENTICATED: "AUTHENTICATED",
};

export function BridgeSearching() {
  const { status } = useBridge({
    ...onward,
    NOT_FOUND: "NOT_FOUND",
    NOT_AUTHENTICATED_AGAIN: "NOT_AUTHENTICATED_AGAIN",
  });
  const title = statusMessages[status] ?? statusMessages.SEARCHING;
  return <StepPage picture={picture} status="LOADING" subtitle={messages.subtitle} title={title} />;
}

export function AuthenticationRequired() {
  useBridge({
    AUTHENTICATED: "NEXT",
    NOT_AUTHENTICATED: "NOT_AUTHENTICATED_AGAIN",
    NOT_AUTHENTICATED_AGAIN: "NOT_AUTHENTICATED_AGAIN",
    NOT_FOUND: "NOT_AUTHENTICATED_AGAIN",
  });
  return (
    <StepPage
      picture={picture}
      status="LOADING"
      title={statusMessages.NOT_AUTHENTICATED}
      body={[messages.pushButton]}
    />
  );
}

interface FailurePageProps {
  title: MessageDescriptor;
  text: MessageDescriptor;
  isBusy: boolean;
  onRetry: () => void;
  onBack: () => void;
}

/** Says what the user can do at the bridge, unless something else has failed. */
function FailurePage({ isBusy, onRetry, onBack, ...ofBridge }: FailurePageProps) {
  const failure = useSelector(getBridgeFailure);
  const { title, text } = failure ? searchFailures[failure] : ofBridge;
  return (
    <StepPage
      picture={picture}
      status="ERROR"
      title={title}
      body={[text]}
      buttons={[{ text: messages.tryAgain, onPress: onRetry, isLoading: isBusy }]}
      backAction={onBack}
      isCancel
    />
  );
}

/** Nobody has pushed the button of the bridge. */
export function BridgeNotAuthenticated() {
  const { send, id, isBusy } = useBridge({ AUTHENTICATION_REQUIRED: "NEXT", AUTHENTICATED: "AUTHENTICATED" });
  return (
    <FailurePage
      title={messages.notPaired}
      text={messages.notPairedDescription}
      isBusy={isBusy}
      onRetry={() => send("PAIR", { id })}
      onBack={() => send("BACK")}
    />
  );
}

export function BridgeNotFound() {
  const { send, id, isBusy } = useBridge({
    ...onward,
    NOT_AUTHENTICATED_AGAIN: "NOT_AUTHENTICATED_AGAIN",
  });
  return (
    <FailurePage
      title={statusMessages.NOT_FOUND}
      text={messages.notFoundText}
      isBusy={isBusy}
      onRetry={() => send("SEARCH", { bridgeId: id })}
      onBack={() => send("BACK", { id })}
    />
  );
}

export function BridgeInstalled() {
  const send = useSend(installHueBridge);
  return (
    <StepPage
      picture={picture}
      status="SUCCESS"
      title={messages.paired}
      body={[messages.doneOne, messages.doneTwo]}
      buttons={[{ text: messages.finish, hint: messages.goToDashboard, onPress: () => send("FINISH") }]}
    />
  );
}
