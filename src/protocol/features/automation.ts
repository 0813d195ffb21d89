import { enumeration, message } from "../message";
import { RuleAction } from "../rules";
import { WeeklySchedule } from "../schedules";
import { DeviceAction, Timestamp } from "../shared-types";

export const EnableActions = message("schemas.Node_feature_enable_actions_v1", {
  enabled: [1, "bool"],
  onEnabledActions: [2, DeviceAction, "list"],
  onDisabledActions: [3, DeviceAction, "list"],
  enableRevertActions: [4, DeviceAction, "list"],
});

export const Schedule = message("schemas.Node_feature_schedule_v1", {
  schedule: [1, WeeklySchedule],
  activeSetpointIndex: [2, "int32"],
});

export const SingleSetpointSchedule = message("schemas.Node_feature_single_setpoint_schedule_v1", {
  armTime: [1, "string"],
  disarmTime: [2, "string"],
});

const Type = enumeration("NODE");
const RelatedNode = message(
  "Attribute_relationship_v1.Attribute_relationship_v1",
  { type: [1, Type], id: [2, "string"] },
  { Type },
);
const AttributeRelationships = message("schemas.Node_feature_relationship_v1.AttributeRelationships", {
  name: [1, RelatedNode, "list"],
});
export const Relationship = message(
  "schemas.Node_feature_relationship_v1",
  { relationships: [1, AttributeRelationships, "map"] },
  { AttributeRelationships },
);

export const RuleActionFeature = message("schemas.Node_feature_rule_action_v1", {
  activated: [1, "bool"],
  action: [2, RuleAction],
});

const SyntheticConfiguration = message("schemas.Synthetic_configuration_base", {
  templateInformation: [1, "string"],
  broadcastProducerEnabled: [2, "bool"],
});
export const SyntheticDevice = message("schemas.Node_feature_synthetic_device_v1", {
  configurationType: [1, "string"],
  configuration: [2, SyntheticConfiguration],
});

export const DaylightConfiguration = message(
  "schemas.Node_feature_synthetic_device_daylight_configuration_v1",
  {
    sunriseOffset: [1, "int32"],
    sunriseDuration: [2, "int32"],
    sunsetOffset: [3, "int32"],
    sunsetDuration: [4, "int32"],
  },
);

const Phase = enumeration("DARK", "SUNRISE", "LIGHT", "SUNSET");
export const DaylightState = message(
  "schemas.Node_feature_synthetic_device_daylight_state_v1",
  {
    daylightState: [1, Phase],
    nextDark: [2, Timestamp],
    nextSunrise: [3, Timestamp],
    nextLight: [4, Timestamp],
    nextSunset: [5, Timestamp],
  },
  { DaylightState: Phase },
);

export const TemplateInfo = message("schemas.Node_feature_template_info_v1", {
  id: [1, "string"],
  tags: [2, "string", "list"],
});
