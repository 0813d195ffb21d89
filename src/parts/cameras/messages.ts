import { defineMessages } from "@/texts/messages";

/** What lies over the picture of a camera. */
export const messages = defineMessages({
  empty: { id: "corvel-camera.empty", defaultMessage: "Recordings play here" },
  monitoringOff: { id: "corvel-camera.monitoring-off", defaultMessage: "Monitoring is off" },
  monitoringUnknown: {
    id: "corvel-camera.monitoring-unknown",
    defaultMessage: "We don't know yet whether this camera is monitoring. Please try again in a moment.",
  },
  goLive: { id: "corvel-camera.go-live", defaultMessage: "Go live" },
  goLiveA11yHint: {
    id: "corvel-camera.go-live.a11y-hint",
    defaultMessage: "Double tap to watch the live picture",
  },
  stop: { id: "corvel-camera.stop", defaultMessage: "Stop" },
  stopLive: { id: "corvel-camera.stop-live", defaultMessage: "Stop live view" },
  retry: { id: "corvel-camera.retry", defaultMessage: "Retry" },
  offline: { id: "corvel-camera.camera-offline", defaultMessage: "Your camera is offline." },
  getHelp: { id: "corvel-camera.get-help", defaultMessage: "Get help" },
  unreachable: { id: "corvel-camera.unreachable", defaultMessage: "We can't reach your camera." },
  lostConnection: {
    id: "corvel-camera.lost-connection",
    defaultMessage: "Your phone has no internet connection.",
  },
  playbackFailed: {
    id: "corvel-camera.playback-failed",
    defaultMessage: "We can't play this recording.",
  },
  notLive: { id: "corvel-camera.not-live", defaultMessage: "We can't show the live picture." },
  liveFailed: { id: "corvel-camera.live-failed", defaultMessage: "The live picture has stopped." },
  a11yLivePicture: { id: "corvel-camera.a11y-live-picture", defaultMessage: "Live picture" },
  a11yEventPlayback: { id: "corvel-camera.a11y-event-playback", defaultMessage: "Recording" },
  a11yShowControls: {
    id: "corvel-camera.a11y-show-controls",
    defaultMessage: "Double tap to show or hide the controls",
  },
});

export const controlMessages = defineMessages({
  maximiseButtonA11yMessage: {
    id: "video.controls.maximise-button-a11y-message",
    defaultMessage: "Maximise video",
  },
  maximiseButtonA11yHint: {
    id: "video.controls.maximise-button-a11y-hint",
    defaultMessage: "Double tap to maximise the video",
  },
  minimiseButtonA11yMessage: {
    id: "video.controls.minimise-button-a11y-message",
    defaultMessage: "Minimise video",
  },
  minimiseButtonA11yHint: {
    id: "video.controls.minimise-button-a11y-hint",
    defaultMessage: "Double tap to minimise the video",
  },
  loadingSpinnerA11yMessage: {
    id: "video.controls.loading-spinner-a11y-message",
    defaultMessage: "Loading",
  },
  play: { id: "video.controls.play", defaultMessage: "Play" },
  pause: { id: "video.controls.pause", defaultMessage: "Pause" },
  skipBackward: { id: "video.controls.skip-backward", defaultMessage: "Previous event" },
  skipForward: { id: "video.controls.skip-forward", defaultMessage: "Next event" },
  hide: { id: "video.controls.hide", defaultMessage: "Hide the controls" },
  seekBar: { id: "video.controls.seek-bar", defaultMessage: "Position" },
  elapsed: { id: "video.controls.elapsed", defaultMessage: "{elapsed} of {total}" },
});

/** The sounds that a camera plays, and the user's voice. */
export const soundMessages = defineMessages({
  twoWayAudioActiveA11yMessage: {
    id: "corvel-camera.two-way-audio.active",
    defaultMessage: "Your microphone is on",
  },
  twoWayAudioInactiveA11yMessage: {
    id: "corvel-camera.two-way-audio.inactive",
    defaultMessage: "Talk through the camera",
  },
  playSoundActiveA11yMessage: {
    id: "corvel-camera.play-sound.active",
    defaultMessage: "Close the list of sounds",
  },
  playSoundInactiveA11yMessage: { id: "corvel-camera.play-sound.inactive", defaultMessage: "Play a sound" },
  stopSoundPlayingA11yMessage: { id: "corvel-camera.play-sound.stop", defaultMessage: "Stop the sound" },
  startSoundHouseAlarm: { id: "corvel-camera.sound.house-alarm", defaultMessage: "House alarm" },
  startSoundHouseAlarmA11yMessage: {
    id: "corvel-camera.sound.house-alarm.a11y-message",
    defaultMessage: "Sound of a house alarm",
  },
  startSoundHouseAlarmA11yHint: {
    id: "corvel-camera.sound.house-alarm.a11y-hint",
    defaultMessage: "Double tap to sound an alarm through the camera",
  },
  startSoundDogBark: { id: "corvel-camera.sound.dog-bark", defaultMessage: "Dog bark" },
  startSoundDogBarkA11yMessage: {
    id: "corvel-camera.sound.dog-bark.a11y-message",
    defaultMessage: "Sound of a barking dog",
  },
  startSoundDogBarkA11yHint: {
    id: "corvel-camera.sound.dog-bark.a11y-hint",
    defaultMessage: "Double tap to let a dog bark through the camera",
  },
  startSoundLullaby: { id: "corvel-camera.sound.lullaby", defaultMessage: "Lullaby" },
  startSoundLullabyA11yMessage: {
    id: "corvel-camera.sound.lullaby.a11y-message",
    defaultMessage: "Sound of a lullaby",
  },
  startSoundLullabyA11yHint: {
    id: "corvel-camera.sound.lullaby.a11y-hint",
    defaultMessage: "Double tap to play a lullaby through the camera",
  },
});
