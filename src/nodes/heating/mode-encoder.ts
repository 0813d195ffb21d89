import { type heatingThermostatEncoders, onOffEncoders, type waterHeaterEncoders } from "../encoders";
import type { FeatureUpdate } from "../types";
import { encodeBoost } from "./boost";

interface WantedMode {
  mode?: "MANUAL" | "SCHEDULE" | "OFF" | "BOOST";
  /** In minutes; 0 ends a boost. */
  boost?: number;
}

/**
 * The updates that bring heating or hot water into a mode. Each has its own word for what it does without a schedule.
 */
export function encodeMode(
  encoders: typeof heatingThermostatEncoders | typeof waterHeaterEncoders,
  manual: "MANUAL" | "ON",
  { mode, boost }: WantedMode,
): FeatureUpdate[] {
  const endBoost = encoders.temporaryOperatingModeOverride("NONE");
  switch (mode) {
    case "MANUAL":
    case "SCHEDULE":
      return [endBoost, encoders.operatingMode(mode === "MANUAL" ? manual : mode), onOffEncoders.mode("ON")];
    case "OFF":
      return [endBoost, onOffEncoders.mode("OFF")];
    case "BOOST":
      // Without a time, a running boost keeps the one that it has.
      if (boost) return encodeBoost(encoders, boost);
  }
  return boost === 0 ? [endBoost] : [];
}
