/*
 * Shows the parts of the camera pages without a camera. Small components hold in their own state
 * what a player or a device would otherwise report, and hand it back to the controls as props. The
 * detection settings read from a store instead, so they get one of their own, filled with a single
 * home and camera. Callbacks that have nothing to show here do nothing.
 */
import { configureStore } from "@reduxjs/toolkit";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Provider } from "react-redux";
import { Button } from "@/components/button/button";
import { CellToggle } from "@/parts/cameras/cell-toggle";
import { Controls } from "@/parts/cameras/controls";
import { CameraDetectionSettingsModal } from "@/parts/cameras/detection-settings";
import { LiveControls } from "@/parts/cameras/live-controls";
import { MediaError } from "@/parts/cameras/media-error";
import { SeekBar } from "@/parts/cameras/seek-bar";
import { UnArmed } from "@/parts/cameras/un-armed";
import { messages } from "@/state/camera-events/messages";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { rootReducer } from "@/state/root-reducer";
import { TextRegular3 } from "@/theme/text";
import { Sample } from "./sample";

/** A home with a camera that looks for people, and hears nothing. */
function openWatchedHome() {
  // Uses the app's own reducer, so the sample reads its state in the same shape as the app, yet
  // changes made in it stay out of the store around the kit.
  const store = configureStore({
    reducer: rootReducer,
    // Switches off two checks of the toolkit's default middleware; the rest of the defaults stay.
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  // One activity zone, from 2 to 7 across (2 + 5) and from 3 to 7 down (3 + 4).
  const settings = {
    name: "Porch",
    mode: "ARMED",
    motionDetection: "SMART",
    motionSensitivity: "MEDIUM",
    audioDetection: "OFF",
    activityZones: [{ x: 2, y: 3, width: 5, height: 4 }],
  };
  const homes = { homes: [{ id: "home", name: "Elm Road", primary: true }] };
  // The id must be the one that DetectionSample passes to the modal, or the modal would ask for a
  // camera that this store doesn't hold.
  const camera = { id: "porch", type: "corvelcamera", sortOrder: 0, created: 0 };
  store.dispatch(
    receiveNodesSuccess({
      homes,
      homeId: "home",
      products: [{ ...camera, props: { online: true }, state: settings }],
    }),
  );
  return store;
}
/**
 * Made once when the module loads, so drawing the sample again keeps what was changed in it.
 */
const watchedHome = openWatchedHome();

const nothing = () => undefined;
/**
 * The styles are defined at the end of the module. That works because they are read when a picture
 * is drawn, not when this line runs.
 */
const Picture = ({ children }: { children: ReactNode }) => <View style={styles.picture}>{children}</View>;

function PlaybackSample() {
  const [shouldBePlaying, setShouldBePlaying] = useState(true);
  // Nothing advances this while it plays: it stands at 12 of 40 until a seek ends. The share is
  // then held between 0 and 1, so 0.25 gives 10, 1.2 gives 40 and -0.1 gives 0.
  const [elapsedTime, setElapsedTime] = useState(12);
  return (
    <Sample of={[Controls, SeekBar]} isDark>
      <Picture>
        <Controls
          type="LOADED"
          shouldBePlaying={shouldBePlaying}
          progress={{ elapsedTime, totalTime: 40 }}
          showSeekBar
          canGoLive
          canSkipForward
          canSkipBackward={false}
          // They stay for whoever looks at them here.
          a11yMode
          isLandscape={false}
          onGoLive={nothing}
          onPlay={() => setShouldBePlaying(true)}
          onPause={() => setShouldBePlaying(false)}
          onSkipForward={nothing}
          onSkipBackward={nothing}
          onSeekStart={nothing}
          onSeek={nothing}
          onSeekEnd={(share) => setElapsedTime(40 * Math.min(Math.max(share, 0), 1))}
          changeOrientation={nothing}
        />
      </Picture>
    </Sample>
  );
}

function LiveSample() {
  // The controls can ask to be hidden through onChangeOverlayVisibility. The button outside the
  // picture brings them back, whatever they do themselves.
  const [isOverlayVisible, setIsOverlayVisible] = useState(true);
  // Microphone and sound are kept apart, so starting one doesn't stop the other here.
  const [microphoneEnabled, setMicrophoneEnabled] = useState(false);
  const [isSoundPlaying, setIsSoundPlaying] = useState(false);
  return (
    <Sample of={LiveControls} isDark>
      <Button.SemiTransparent message="Show the controls" onPress={() => setIsOverlayVisible(true)} />
      <Picture>
        <LiveControls
          isOverlayVisible={isOverlayVisible}
          onChangeOverlayVisibility={setIsOverlayVisible}
          microphoneControl
          microphoneEnabled={microphoneEnabled}
          onStartAudio={() => setMicrophoneEnabled(true)}
          onStopAudio={() => setMicrophoneEnabled(false)}
          playSoundControl
          soundOptions={["HouseAlarm", "DogBark", "Lullaby"]}
          isSoundPlaying={isSoundPlaying}
          onStartSound={() => setIsSoundPlaying(true)}
          onStopSound={() => setIsSoundPlaying(false)}
          onStopLive={nothing}
          isFullScreenButtonEnabled
          isLandscape={false}
          changeOrientation={nothing}
        />
      </Picture>
    </Sample>
  );
}

function ToggleSample() {
  // The toggle shows what it is given; without this state a press would change nothing to be seen.
  const [isOn, setIsOn] = useState(true);
  return (
    <Sample of={CellToggle}>
      <CellToggle
        text={messages.monitoringSchedule}
        supportText={messages.notificationSchedule}
        iconType="SCHEDULE"
        qaName="sample"
        hasKeyline
        on={isOn}
        toggle={() => setIsOn(!isOn)}
      />
    </Sample>
  );
}

/** No set-up leads through the detection of a camera yet. */
function DetectionSample() {
  // Replaced when the modal calls onNext, which makes the call visible in a place where no next
  // step exists. The text stands outside the inner Provider, as it needs nothing from that store.
  const [press, setPress] = useState("Press Next");
  return (
    <Sample of={CameraDetectionSettingsModal}>
      <Provider store={watchedHome}>
        <View style={styles.modal}>
          <CameraDetectionSettingsModal id="porch" onNext={() => setPress("On to the next step")} />
        </View>
      </Provider>
      <TextRegular3>{press}</TextRegular3>
    </Sample>
  );
}

/**
 * The error and the unarmed notice need no state, so they are drawn right here instead of in a
 * component of their own.
 */
export const CamerasSection = () => (
  <>
    <PlaybackSample />
    <LiveSample />
    <Sample of={[MediaError, UnArmed]} isDark>
      <Picture>
        <MediaError message="Something went wrong" canGoLive canRetry onGoLive={nothing} onRetry={nothing} />
      </Picture>
      <UnArmed />
    </Sample>
    <ToggleSample />
    <DetectionSample />
  </>
);

/**
 * A picture takes its height from its width: 320 across gives 180 down, and what reaches beyond is
 * cut off. The modal gets a fixed height, since it has no screen to fill here.
 */
const styles = StyleSheet.create({
  picture: { aspectRatio: 16 / 9, overflow: "hidden" },
  modal: { height: 640 },
});
