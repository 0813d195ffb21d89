import { enumeration, message } from "../message";

const PrivacyMode = enumeration("PRIVACY", "ARMED");
export const PrivacyModeDevice = message(
  "schemas.Node_feature_privacy_mode_device_v1",
  { privacyMode: [1, PrivacyMode] },
  { PrivacyMode },
);

export const SystemSettings = message("schemas.Node_feature_system_settings_v1", {
  photosBuffer: [1, "string"],
  videosBuffer: [2, "string"],
  recordingStopAfter: [3, "string"],
  fileLengthTime: [4, "string"],
  liveStreamBetweenKeepAlive: [5, "string"],
  precapture: [6, "string"],
  personBoxes: [7, "string"],
  livestreamTimestamp: [8, "string"],
  staticFilter: [9, "string"],
  appearFrames: [10, "string"],
  diffFrames: [11, "string"],
  t01Offset: [12, "string"],
  t01Scale: [13, "string"],
  strength: [14, "string"],
  faceThreshold: [15, "string"],
  hsThreshold: [16, "string"],
  ffThreshold: [17, "string"],
  saveODPicture: [18, "string"],
  nightModel: [19, "string"],
  deletePicture: [20, "string"],
});

export const AudioOutputDevice = message("schemas.Node_feature_audio_output_device_v1", {});

export const AudioSensorConfig = message("schemas.Node_feature_audio_quenta_software_sensor_config_v1", {
  softwareSensorName: [1, "string"],
});

export const Mute = message("schemas.Node_feature_mute_v1", { mute: [1, "bool"] });
