import { enumeration, message } from "../message";
import { Timestamp } from "../shared-types";

export const DimmableLight = message("schemas.Node_feature_dimmable_light_v1", {
  brightness: [1, "double"],
  brightnessTransitionTime: [2, "double"],
});

const Mode = enumeration("COLOUR", "TUNABLE");
export const ColourTunableLight = message(
  "schemas.Node_feature_colour_tunable_light_v1",
  { mode: [1, Mode] },
  { Mode },
);

const Direction = enumeration("INCREMENT", "DECREMENT");
const Action = enumeration("DEACTIVATE", "ACTIVATE_FROM_START_HUE", "ACTIVATE_FROM_CURRENT_HUE");
export const ColourLoop = message(
  "schemas.Node_feature_colour_loop_v1",
  {
    isActive: [1, "bool"],
    loopTime: [2, "uint32"],
    startHue: [3, "uint32"],
    direction: [4, Direction],
    action: [5, Action],
    effectEndTimestamp: [6, Timestamp],
    effectDuration: [7, "int32"],
  },
  { Direction, Action },
);

const BridgeState = enumeration("FOUND", "NOT_FOUND", "SEARCHING");
const AuthenticationState = enumeration(
  "AUTHENTICATED",
  "NOT_AUTHENTICATED",
  "AUTHENTICATION_REQUIRED",
  "RETRY",
);
export const PhilipsHueBridge = message(
  "schemas.Node_feature_philips_hue_bridge_v1",
  {
    ipAddress: [1, "string"],
    username: [2, "string"],
    bridgeState: [3, BridgeState],
    authenticationState: [4, AuthenticationState],
  },
  { BridgeState, AuthenticationState },
);
