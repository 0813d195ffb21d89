import { nodeClassType } from "@/nodes/features";
import type { Behaviour } from "../behaviour";
import { isFlag, isList, isText, keeping } from "../possible-values";
import { heating } from "./heating";
import { withHolidays } from "./holiday";
import { hotWater } from "./hot-water";
import { tank } from "./tank";
import { valve } from "./valves";

/** Holds target, mode and week for radiator valves, as a zone's heating does for its rooms. */
const valveControl: Behaviour = {
  ...heating,
  accepts: { ...heating.accepts, "child_lock_v1.childLockActive": isFlag, "links_v1.links": isList },
};

/** How the devices of this family live, by their product type. */
export const heatingBehaviours: Record<string, Behaviour> = {
  HEATING: heating,
  HOT_WATER: hotWater,
  [nodeClassType("hotwatertank")]: tank,
  BOILER_MODULE: withHolidays(keeping({ "reset_v1.reset": isFlag })),
  HVAC_THERMOSTAT: withHolidays(heating),
  TRV: valve,
  TRV_GROUP: withHolidays(valveControl),
  TRV_CALIBRATION: keeping({
    "trv_calibration_controller_v1.command": isText,
    "trv_calibration_controller_v1.trvsToCalibrate": isList,
  }),
};
