/*
 * Runs an offline journey: builds its chart from the devices, starts it, and shows the chat or an
 * end page, depending on the step that the chart is in. Answers and returns to the app go to the
 * chart as events, and its context comes back as the progress of a wait and the transcript.
 * Silence is handled beside the chart: the question about it is added to the chat's data only for
 * display, and its answers are caught before they would be sent on as chat answers.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch } from "react-redux";
import { ChatPage } from "@/parts/chat/chat-page";
import { CloseModal } from "@/parts/chat/close-modal";
import { type Chat, useChatJourney } from "@/parts/chat/use-chat-journey";
import { appState } from "@/phone/app-state";
import { steadyNow } from "@/phone/clock";
import { keepScreenOn } from "@/phone/screen-lock";
import { trackAction, trackView } from "@/state/analytics/actions";
import { getMetadataFromMachineState } from "@/state/troubleshooting/chat-items";
import { analyticActions, JOURNEY_SCREEN } from "./analytics";
import { actions, heatingOfflineMachine, services } from "./chart";
import { INACTIVITY_QUIT, INACTIVITY_WARNING, L1_TRANSITIONS, STATES, TRANSITIONS } from "./constants";
import type { Devices } from "./context";
import type { ShownDevice } from "./device-picture";
import { SuccessScreen, UnsuccessfulScreen } from "./end-pages";
import { CONTINUE, getInactivityMetaData, QUIT } from "./inactivity";
import { InactivityTracker } from "./inactivity-tracker";

/** Tells for how long the app was away, each time that it comes back. */
function useNaps(onWake: (time: number) => void): void {
  const wake = useEffectEvent(onWake);
  useEffect(() => {
    // Zero means that the app isn't away. Only the first state after active sets it, so an app
    // that turns inactive and then goes to the background is counted from the moment it turned
    // inactive.
    let leftAt = 0;
    return appState.subscribe((next) => {
      if (next === "active") {
        // Active without an earlier leave gives 0, which adds nothing to a wait.
        wake(leftAt ? steadyNow() - leftAt : 0);
        leftAt = 0;
      } else leftAt ||= steadyNow();
    });
  }, []);
}

interface OfflineJourneyProps {
  devices: Devices;
  /** The one that the journey is about. */
  device: ShownDevice;
  /** The user has ended the journey, and not only left its screen. */
  onQuit: () => void;
}

/** The questions, and the page to which they lead. */
export function OfflineJourney({ devices, device, onQuit }: OfflineJourneyProps) {
  const dispatch = useDispatch();
  const { deviceModel: troubleshootingJourney } = device;
  const track = (eventId: string) =>
    dispatch(
      trackAction(JOURNEY_SCREEN, eventId, { troubleshootingEventAttributes: { troubleshootingJourney } }),
    );
  // Kept in state so that one chart lasts as long as the component. New devices in the props don't
  // build another, which would lose the user's place.
  const [chart] = useState(() => heatingOfflineMachine(devices));
  const [context] = useState(() => ({
    trackAnalyticsAction: (...report: Parameters<typeof trackAction>) =>
      void dispatch(trackAction(...report)),
  }));
  const { state, send, chat } = useChatJourney(chart, { context, implementations: { actions, services } });
  useEffect(() => send(TRANSITIONS.START_TROUBLESHOOTING), [send]);
  useEffect(() => keepScreenOn(), []);
  useNaps((appBeenInactiveForMs) => send(TRANSITIONS.APP_WAKES_FROM_NAP, { appBeenInactiveForMs }));

  const step = state.name;
  useEffect(() => {
    if (step === "READY") return;
    const status = step === STATES.SUCCESS_PAGE ? "online" : "offline";
    const troubleshootingEventAttributes = { status, troubleshootingJourney, step };
    dispatch(trackView(JOURNEY_SCREEN, { troubleshootingEventAttributes }));
  }, [step, troubleshootingJourney, dispatch]);

  const [isQuitModalVisible, setIsQuitModalVisible] = useState(false);
  const [isQuitting, setIsQuitting] = useState(false);
  /** The user is asked whether to go on. */
  const [isAsked, setIsAsked] = useState(false);
  const [wasInactive, setWasInactive] = useState(false);
  const quit = () => {
    // Also brings the tracker's threshold to 0, so silence can't quit a second time while the chat
    // is still shown.
    setIsQuitting(true);
    onQuit();
    track(wasInactive ? analyticActions.inactiveQuit : analyticActions.backQuit);
    send(L1_TRANSITIONS.QUIT);
  };

  // The hooks stand above these returns, because React needs the same ones in each render,
  // whatever the step.
  if (step === STATES.SUCCESS_PAGE) return <SuccessScreen {...device} onFinish={quit} />;
  if (step === STATES.UNSUCCESSFUL_PAGE) {
    const { salesForceChatTranscript: transcript } = state.context;
    return <UnsuccessfulScreen {...device} onFinish={quit} transcript={transcript} trackAction={track} />;
  }

  const onInactivity = () => {
    // The first silence, of 300,000 ms, asks. Asking changes the threshold, which restarts the
    // tracker, and 600,000 ms more without a touch end up here and quit.
    if (isAsked) {
      quit();
      return;
    }
    setIsAsked(true);
    setWasInactive(true);
    send(L1_TRANSITIONS.INACTIVITY_TRESHOLD_REACHED);
    track(analyticActions.inactive);
  };
  const answer: Chat["send"] = (transition, index) => {
    // Taking the question away also puts the shorter threshold back, so the count begins anew. The
    // chart isn't told, as its step hasn't changed.
    if (transition === CONTINUE) setIsAsked(false);
    else if (transition === QUIT) quit();
    else chat.send(transition, index);
  };
  // A wait isn't inactivity.
  const isWaiting = getMetadataFromMachineState(state)?.showProgress ?? false;
  const threshold = isAsked ? INACTIVITY_QUIT : INACTIVITY_WARNING;
  const question = isAsked ? [getInactivityMetaData(INACTIVITY_WARNING)] : [];
  return (
    <InactivityTracker
      inactivityThresholdMs={isWaiting || isQuitting ? 0 : threshold}
      onInactivityThresholdReached={onInactivity}
    >
      <ChatPage
        chat={{ ...chat, data: [...chat.data, ...question], send: answer }}
        close={() => setIsQuitModalVisible(true)}
        disableButtons={isAsked}
        percentage={state.context.percentage}
        trackingScreenId={JOURNEY_SCREEN}
      >
        <CloseModal
          isOpen={isQuitModalVisible}
          isQuitButtonLoading={isQuitting}
          onQuit={quit}
          onClose={() => setIsQuitModalVisible(false)}
        />
      </ChatPage>
    </InactivityTracker>
  );
}
