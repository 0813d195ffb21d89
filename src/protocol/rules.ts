/*
 * Lays out the actions and triggers of a rule as protobuf messages. Each kind is a message of its
 * own, and the two containers, RuleAction and RuleTrigger, hold one kind at a time through a
 * oneof. Kinds that wrap others point back to their container, so a rule is a tree that can be
 * nested. schemas.ts starts from what is exported here and follows the fields, so a kind that
 * isn't exported is found only by way of a container. values.ts turns the decoded messages into
 * plain values and back.
 */
import { enumeration, message, oneof } from "./message";
import type { AnyMessageClass } from "./message-types";
import { ScheduleDay } from "./schedules";
import { DeviceAction, Timestamp } from "./shared-types";

/** What a rule compares with, repeats or sets: one plain value, or a list of device actions. */
export const RuleValue = message("schemas.Synthetic_configuration_value", {
  ...oneof("value", {
    stringValue: [1, "string"],
    boolValue: [2, "bool"],
    intValue: [3, "int32"],
    doubleValue: [4, "double"],
  }),
  actions: [5, DeviceAction, "list"],
});

// Actions hold one another, and so do triggers: the containers of both stand below their kinds.

const anyAction = (): AnyMessageClass => RuleAction;
/**
 * Both are functions because the containers are constants declared further down: naming
 * RuleTrigger directly in a field would throw while the module loads. The written return type also
 * keeps TypeScript from having to infer a class from itself. values.ts types whatever such a
 * function stands for as unknown.
 */
const anyTrigger = (): AnyMessageClass => RuleTrigger;

const CirculateAction = message("schemas.Synthetic_configuration_rule_action_circulate", {
  activeCirculateIndex: [1, "int32"],
  circulate: [2, anyAction, "list"],
});

const DurationAction = message("schemas.Synthetic_configuration_rule_action_duration", {
  duration: [1, "int32"],
  endTime: [2, "string"],
  action: [3, anyAction],
});

/**
 * The value is a single RuleValue on the wire, but values.ts gives a list another name: a value
 * that reads as [a, b] becomes { featureType, field, actions: [a, b] }, and writing moves it back
 * to value.
 */
const ModifyChange = message("schemas.Synthetic_configuration_rule_action_modify_change", {
  featureType: [1, "string"],
  field: [2, "string"],
  value: [3, RuleValue],
});
const ModifyAction = message("schemas.Synthetic_configuration_rule_action_modify", {
  bindingGroup: [1, "string"],
  changes: [2, ModifyChange, "list"],
});

const ParallelAction = message("schemas.Synthetic_configuration_rule_action_parallel", {
  actions: [1, anyAction, "list"],
});

/**
 * A protobuf map can't have lists as its values, so the texts of one feature need this message
 * around them. EchoBindingGroup does the same for a map inside the captureValues map.
 */
const EchoFeature = message(
  "schemas.Synthetic_configuration_rule_action_notification.EchoBindingGroup.EchoFeature",
  { values: [1, "string", "list"] },
);
const EchoBindingGroup = message(
  "schemas.Synthetic_configuration_rule_action_notification.EchoBindingGroup",
  { features: [1, EchoFeature, "map"] },
  { EchoFeature },
);
const NotificationEvent = enumeration("ABSENT");
const NotificationType = enumeration("DEFAULT");
const NotificationAction = message(
  "schemas.Synthetic_configuration_rule_action_notification",
  {
    eventType: [1, NotificationEvent],
    echoValues: [2, RuleValue, "map"],
    captureValues: [3, EchoBindingGroup, "map"],
    notificationType: [4, NotificationType],
    userId: [5, "string"],
  },
  { EchoBindingGroup, Node_message_notification_event: NotificationEvent, NotificationType },
);

/**
 * On reading, values.ts drops the actionOneof name, so { actionOneof: "modifyAction",
 * modifyAction: m } becomes { modifyAction: m }. The key that is present then tells the kind.
 */
export const RuleAction = message(
  "schemas.Action",
  oneof("actionOneof", {
    circulateAction: [1, CirculateAction],
    durationAction: [2, DurationAction],
    modifyAction: [3, ModifyAction],
    parallelAction: [4, ParallelAction],
    notificationAction: [5, NotificationAction],
  }),
);

const ActiveForTrigger = message("schemas.Synthetic_configuration_rule_trigger_active_for", {
  isActive: [1, "bool"],
  activeForDuration: [2, "int32"],
  trigger: [3, anyTrigger],
});

const AllOfTrigger = message("schemas.Synthetic_configuration_rule_trigger_allof", {
  isActive: [1, "bool"],
  triggers: [2, anyTrigger, "list"],
});

const AnyOfTrigger = message("schemas.Synthetic_configuration_rule_trigger_anyof", {
  isActive: [1, "bool"],
  triggers: [2, anyTrigger, "list"],
});

const Condition = enumeration("GT", "LT", "EQ", "NE");
const AttributeTrigger = message(
  "schemas.Synthetic_configuration_rule_trigger_attribute",
  {
    isActive: [1, "bool"],
    bindingGroup: [2, "string"],
    allInGroup: [3, "bool"],
    featureType: [4, "string"],
    field: [5, "string"],
    condition: [6, Condition],
    value: [7, RuleValue],
    threshold: [8, "double"],
  },
  { Condition },
);

/**
 * Both times become milliseconds on reading: 5 seconds and 250000000 nanos give 5250.
 */
const DatetimeTrigger = message("schemas.Synthetic_configuration_rule_trigger_datetime", {
  isActive: [1, "bool"],
  startTime: [2, Timestamp],
  endTime: [3, Timestamp],
});

const DaylightState = enumeration("DARK", "SUNRISE", "LIGHT", "SUNSET");
const DaylightTrigger = message(
  "schemas.Synthetic_configuration_rule_trigger_daylight",
  { isActive: [1, "bool"], daylightState: [2, DaylightState], offset: [3, "int32"] },
  { DaylightState },
);

const DaylightRangeTrigger = message("schemas.Synthetic_configuration_rule_trigger_daylight_range", {
  isActive: [1, "bool"],
});

const EventTrigger = message("schemas.Synthetic_configuration_rule_trigger_event", {
  isActive: [1, "bool"],
  eventName: [2, "string"],
  activeFor: [3, "int32"],
  bindingGroup: [4, "string"],
});

const NotTrigger = message("schemas.Synthetic_configuration_rule_trigger_not", {
  isActive: [1, "bool"],
  trigger: [2, anyTrigger],
});

const ScheduleTrigger = message("schemas.Synthetic_configuration_rule_trigger_schedule", {
  isActive: [1, "bool"],
});

const DurationTrigger = message("schemas.Synthetic_configuration_rule_trigger_duration", {
  isActive: [1, "bool"],
  duration: [2, "int32"],
  trigger: [3, anyTrigger],
});

/**
 * Holds the same names as Condition, yet stays apart from it, since each is passed as a nested
 * type of its own message.
 */
const Comparator = enumeration("GT", "LT", "EQ", "NE");
const TimeSelectionStrategy = enumeration("TOTAL_ACCUMULATED", "LONGEST_CONTINUOUS", "ANY_ACTIVITY_PERIOD");
const MonitorTrigger = message(
  "schemas.Synthetic_configuration_rule_trigger_monitor",
  {
    isActive: [1, "bool"],
    trigger: [2, anyTrigger],
    schedule: [3, ScheduleDay, "list"],
    comparator: [4, Comparator],
    activityDurationThreshold: [5, "double"],
    triggerEarly: [6, "bool"],
    timeSelectionStrategy: [7, TimeSelectionStrategy],
    cancelling: [8, "bool"],
  },
  { Comparator, TimeSelectionStrategy },
);

const ActivityTrigger = message("schemas.Synthetic_configuration_rule_trigger_activity", {
  isActive: [1, "bool"],
  bindingGroup: [2, "string"],
});

/**
 * The numbers are the format: activityTrigger travels under key 13 * 8 + 2 = 106, so changing or
 * reusing a number makes existing data read as another kind or get skipped. A new kind takes a
 * free number.
 */
export const RuleTrigger = message(
  "schemas.Trigger",
  oneof("triggerOneof", {
    activeForTrigger: [1, ActiveForTrigger],
    allOfTrigger: [2, AllOfTrigger],
    anyOfTrigger: [3, AnyOfTrigger],
    attributeTrigger: [4, AttributeTrigger],
    datetimeTrigger: [5, DatetimeTrigger],
    daylightTrigger: [6, DaylightTrigger],
    daylightRangeTrigger: [7, DaylightRangeTrigger],
    eventTrigger: [8, EventTrigger],
    notTrigger: [9, NotTrigger],
    scheduleTrigger: [10, ScheduleTrigger],
    durationTrigger: [11, DurationTrigger],
    monitorTrigger: [12, MonitorTrigger],
    activityTrigger: [13, ActivityTrigger],
  }),
);
