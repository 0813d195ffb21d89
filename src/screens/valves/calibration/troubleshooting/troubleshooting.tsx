/*
 * Shows a page that introduces the troubleshooting, and after a tap on its button the chat with
 * the questions. The chat runs the chart with a context built here from the store, the live chat
 * and the navigation. While the chart asks about the orientation, the buttons for it appear below
 * the chat, and the context compares the stored orientation with the one from the start. Closing
 * the chat by its own control asks first, whereas the chart's close answer leaves at once.
 */
import type { ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useDispatch, useStore } from "react-redux";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { typeNames } from "@/nodes/profile";
import { ChatPage } from "@/parts/chat/chat-page";
import { CloseModal } from "@/parts/chat/close-modal";
import { useChatJourney } from "@/parts/chat/use-chat-journey";
import { StepPage } from "@/parts/install/step-page";
import { ValveDrawing } from "@/parts/valves/drawings";
import { Buttons } from "@/parts/valves/orientation";
import { trackAction } from "@/state/analytics/actions";
import { getDeviceModel } from "@/state/devices/field-selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { getUser } from "@/state/user/selectors";
import { calibrate } from "@/state/valves/calibration-operations";
import { getToldTrvName } from "@/state/valves/readers";
import { getTrvOrientation } from "@/state/valves/selectors";
import { size } from "@/theme/theme";
import { useLiveChatRunner } from "../../use-live-chat-runner";
import { ACTION_EVENTS, SCREEN_NAMES } from "../tracking";
import { type CalibrationContext, machineActions, trvCalibrationTroubleshootingMachine } from "./chart";
import { states } from "./constants";
import { messages } from "./messages";

const SCREEN = SCREEN_NAMES.CALIBRATION_FAIL_TROUBLESHOOT;
/**
 * The void drops what pop returns, so that this can be used wherever a callback without a result
 * is expected.
 */
const leave = () => void corvelNavigate.pop();

interface TrvCalibrationBeginningScreenProps {
  onStart: () => void;
  /** Of the valve. */
  name: string;
}

export function TrvCalibrationBeginningScreen({ onStart, name }: TrvCalibrationBeginningScreenProps) {
  const dispatch = useDispatch();
  // The void keeps the result of dispatch from being returned, since React would take it for the
  // effect's cleanup.
  useEffect(() => void dispatch(trackAction(SCREEN, ACTION_EVENTS.BEGIN_TROUBLESHOOTING)), [dispatch]);
  return (
    <ViewTracker name="trv.calibration.troubleshooting.begin">
      <StepPage
        picture={<ValveDrawing name="vertical" size={200} />}
        title={{ ...messages.beginTitle, values: { name } }}
        buttons={[{ text: messages.begin, onPress: onStart }]}
        backAction={leave}
      />
    </ViewTracker>
  );
}

/** What the journey knows of the valve, and what it can do. */
function useJourneyContext(deviceId: string): Partial<CalibrationContext> {
  // The store itself is needed besides useStored, because the orientation has to be read at the
  // moment of a tap and not as of the last render.
  const { getState } = useStore<RootState>();
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  const model = useStored(getDeviceModel, { id: deviceId });
  const user = useStored(getUser);
  const [runLiveChat] = useLiveChatRunner();
  // The user may leave while a calibration is about to begin.
  const isOpen = useRef(true);
  useEffect(() => {
    // Set again here and not only by useRef, because React can run the cleanup and then the effect
    // again on the same component, as Strict Mode does in development. The ref would otherwise
    // stay false.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  // The initializer runs only on the first render, so this remains the orientation from when the
  // questions began, whatever the user picks later.
  const [orientation] = useState(() => getTrvOrientation(getState(), { id: deviceId }));
  return {
    type: typeNames.TRV,
    model,
    user,
    // Compares start and present, not the number of changes. Starting with A and now at B gives
    // true, and the chart goes to WRONG_ORIENTATION; going to B and back to A gives false, and it
    // moves on to OXIDATION.
    hasTurned: () => getTrvOrientation(getState(), { id: deviceId }) !== orientation,
    // The callback pops only while the questions are still mounted. Without that check, a user who
    // has already left would lose whichever page is on top by then.
    startCalibration: () => dispatch(calibrate(deviceId, () => isOpen.current && leave())),
    closeTroubleshooting: leave,
    runLiveChat,
  };
}

/** The questions. While it's about how the valve is mounted, that can be corrected below. */
function Questions({ deviceId }: { deviceId: string }) {
  const context = useJourneyContext(deviceId);
  // The chart only names most of its effects; machineActions supplies the functions for those
  // names, and they find their callbacks in this context.
  const { state, chat } = useChatJourney(trvCalibrationTroubleshootingMachine, {
    context,
    implementations: { actions: machineActions },
  });
  // The close control of the chat only opens the question whether to quit. The page is left once
  // that is confirmed, and cancelling returns to the same place in the chat.
  const [isQuitting, setIsQuitting] = useState(false);
  return (
    <ViewTracker name={SCREEN}>
      <ChatPage chat={chat} close={() => setIsQuitting(true)} trackingScreenId={SCREEN}>
        {state.name === states.ORIENTATION && (
          <ScrollView style={styles.below} contentContainerStyle={styles.buttons}>
            <Buttons id={deviceId} />
          </ScrollView>
        )}
        <CloseModal isOpen={isQuitting} onQuit={leave} onClose={() => setIsQuitting(false)} />
      </ChatPage>
    </ViewTracker>
  );
}

/** Finds out with the user why a valve couldn't be calibrated. */
export function TrvCalibrationTroubleshooting({ deviceId }: { deviceId: string }) {
  const name = useStored(getToldTrvName, deviceId);
  // Begins as false each time the page is mounted, so reopening the troubleshooting starts at the
  // introduction again.
  const [hasBegun, setHasBegun] = useState(false);
  // Questions is mounted only now, not hidden beforehand. That way its snapshot of the orientation
  // is taken when the user starts, not when the introduction opens.
  if (hasBegun) return <Questions deviceId={deviceId} />;
  return <TrvCalibrationBeginningScreen name={name} onStart={() => setHasBegun(true)} />;
}
// With the gesture off, a swipe can't skip the question whether to quit.
TrvCalibrationTroubleshooting.options = { popGesture: false };

const styles = StyleSheet.create({
  // The question stays readable on a phone that is held sideways.
  below: { flexGrow: 0, maxHeight: "45%" },
  buttons: { paddingVertical: size.ss5, paddingHorizontal: size.ss8 },
});
