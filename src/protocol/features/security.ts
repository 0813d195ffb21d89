import { enumeration, message } from "../message";
import { Timestamp } from "../shared-types";

const SecuritySystemState = enumeration("ARMING_GRACE", "ARMED", "ALARMING_GRACE", "ALARMING", "INVALID");
const HomeMode = message("schemas.Configuration_home_mode_v1", {});
const AsleepMode = message("schemas.Configuration_asleep_mode_v1", {});
const AwayMode = message("schemas.Configuration_away_mode_v1", {});
const SosMode = message("schemas.Configuration_sos_mode_v1", {});
export const SecurityLiteConfiguration = message(
  "schemas.Node_feature_security_lite_configuration_v1",
  {
    mode: [1, "string"],
    securitySystemState: [2, SecuritySystemState],
    armingGracePeriod: [3, "int32"],
    alarmingGracePeriod: [4, "int32"],
    numberOfTriggeredDevicesToStartAlarming: [5, "int32"],
    subsequentActivityTimeout: [6, "int32"],
    homeModeConfiguration: [7, HomeMode],
    asleepModeConfiguration: [8, AsleepMode],
    awayModeConfiguration: [9, AwayMode],
    sosModeConfiguration: [10, SosMode],
    chirpOnArmingGrace: [11, "bool"],
    chirpOnArmed: [12, "bool"],
    chirpOnAlarmingGrace: [13, "bool"],
    alarmingGraceReminderPeriod: [14, "int32"],
    securityCycleId: [15, "string"],
    enableAlarmingGraceLightFlashing: [17, "bool"],
  },
  { SecuritySystemState },
);

const AlarmingGraceChirp = enumeration("OFF", "ON_GRACE_START");
const AlexaGuardTriggeringEvent = enumeration("GLASS_BREAK", "SMOKE_CO_ALARM");
const modeFields = {
  triggeringDevices: [1, "string", "list"],
  alarmingDevices: [2, "string", "list"],
  monitoringCameras: [3, "string", "list"],
  numberOfTriggeredDevicesToStartAlarming: [4, "int32"],
  alarmingGraceChirp: [5, AlarmingGraceChirp],
  isValid: [6, "bool"],
  inWarningState: [7, "bool"],
} as const;
const alexaGuardFields = {
  alexaGuardEventsEnabled: [8, "bool"],
  alexaGuardTriggeringEvents: [9, AlexaGuardTriggeringEvent, "list"],
} as const;
export const HomeModeConfiguration = message("schemas.Node_feature_home_mode_configuration_v1", {
  ...modeFields,
  ...alexaGuardFields,
});
export const AsleepModeConfiguration = message("schemas.Node_feature_asleep_mode_configuration_v1", {
  ...modeFields,
  ...alexaGuardFields,
});
export const AwayModeConfiguration = message("schemas.Node_feature_away_mode_configuration_v1", {
  ...modeFields,
  enableMimicMode: [8, "bool"],
  alexaGuardEventsEnabled: [9, "bool"],
  alexaGuardTriggeringEvents: [10, AlexaGuardTriggeringEvent, "list"],
});

export const CorvelLinkConfiguration = message("schemas.Node_feature_corvel_link_configuration_v1", {
  mode: [1, "string"],
  nextMode: [2, "string"],
  nextTransitionTimestamp: [3, Timestamp],
  awayModeStart: [4, Timestamp],
  awayModeEnd: [5, Timestamp],
  awayModeScheduled: [6, "bool"],
});

const AlexaGuardStatus = enumeration("NOT_AVAILABLE", "AVAILABLE", "ENABLED");
export const AlexaGuard = message(
  "schemas.Node_feature_alexa_guard_v1",
  { status: [1, AlexaGuardStatus] },
  { Status: AlexaGuardStatus },
);

const UpdateType = enumeration("ALERT_STARTED", "ALERT_ENDED", "ALERT_DELETED");
const EventType = enumeration("SMOKE_CO_ALARM", "SMOKE_ALARM", "CO_ALARM", "GLASS_BREAK");
export const AlexaGuardEvent = message(
  "schemas.Node_feature_alexa_guard_event_v1",
  {
    eventId: [1, "string"],
    sources: [2, "string", "list"],
    updateType: [3, UpdateType],
    eventType: [4, EventType],
    timestamp: [5, Timestamp],
  },
  { UpdateType, EventType },
);

const WarningMode = enumeration(
  "STOP",
  "BURGLAR",
  "FIRE",
  "EMERGENCY",
  "POLICE_PANIC",
  "FIRE_PANIC",
  "EMERGENCY_PANIC",
);
const SirenLevel = enumeration("LOW", "MEDIUM", "HIGH", "VERY_HIGH");
const PowerSupplyType = enumeration("BATTERY", "DC", "AC");
const TamperDetectionState = enumeration(
  "TAMPER_DETECTION_ENABLED",
  "TAMPER_DETECTION_SNOOZED",
  "TAMPER_DETECTION_DISABLED",
);
export const Siren = message(
  "schemas.Node_feature_siren_v1",
  {
    maxDuration: [1, "uint32"],
    warningMode: [2, WarningMode],
    sirenLevel: [3, SirenLevel],
    warningDuration: [4, "uint32"],
    alarmActive: [5, "bool"],
    alarmSounding: [6, "bool"],
    powerSupplyType: [7, PowerSupplyType],
    tampered: [8, "bool"],
    tamperDetectEnabled: [9, "bool"],
    tamperDetectionState: [10, TamperDetectionState],
    suppressTamperAlarm: [11, "bool"],
  },
  { WarningMode, SirenLevel, PowerSupplyType, TamperDetectionState },
);

const KeypadState = enumeration(
  "FULL_ARMED",
  "PARTIAL_ARMED",
  "DISARM",
  "EXIT_DELAY",
  "ENTRY_DELAY",
  "NOT_READY_TO_ARM",
  "IN_ALARM",
  "FULL_ARMING",
  "PARTIAL_ARMING",
  "SOS",
);
const ModeState = enumeration(
  "HOME_ARMING_GRACE",
  "HOME_ARMED",
  "HOME_ALARMING_GRACE",
  "HOME_ALARMING",
  "ASLEEP_ARMING_GRACE",
  "ASLEEP_ARMED",
  "ASLEEP_ALARMING_GRACE",
  "ASLEEP_ALARMING",
  "AWAY_ARMING_GRACE",
  "AWAY_ARMED",
  "AWAY_ALARMING_GRACE",
  "AWAY_ALARMING",
  "SOS_ARMING_GRACE",
  "SOS_ARMED",
  "SOS_ALARMING_GRACE",
  "SOS_ALARMING",
);
export const Keypad = message(
  "schemas.Node_feature_keypad_v1",
  {
    state: [1, KeypadState],
    armedAt: [2, Timestamp],
    exitDelay: [3, "uint32"],
    isExitDelaySoundEnabled: [4, "bool"],
    exitToneType: [5, "uint32"],
    modeState: [6, ModeState],
  },
  { State: KeypadState, ModeState },
);

export const Lock = message("schemas.Node_feature_lock_v1", { isLocked: [1, "bool"] });

export const AutoLockDevice = message("schemas.Node_feature_auto_lock_device_v1", {
  autoLockEnabled: [1, "bool"],
});

export const AutoUnlockDevice = message("schemas.Node_feature_auto_unlock_device_v1", {
  autoUnlockEnabled: [1, "bool"],
});
