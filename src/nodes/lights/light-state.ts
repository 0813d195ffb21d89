import omitBy from "lodash/omitBy";
import { readAll } from "../read-all";
import { onOffReaders } from "../readers";
import type { DeviceAction } from "../types";
import type { WeeklySchedule } from "../weekly";
import { lightReaders } from "./attributes";

export type ColourMode = "COLOUR" | "WHITE";

/** How a light shines. Its brightness stands in `value` where it belongs to a colour. */
export interface BulbState {
  status?: string;
  /** In per cent, as saturation and value are. */
  brightness?: number;
  /** In degrees. */
  hue?: number;
  saturation?: number;
  value?: number;
  colourMode?: ColourMode;
  /** In kelvin. */
  colourTemperature?: number;
}

export type LightWeek = WeeklySchedule<BulbState>;

export const toColourMode = (mode: string | undefined): ColourMode =>
  mode === "COLOUR" ? "COLOUR" : "WHITE";

/** What an event of a week does to a light, as it was written. */
export function actionsToState(actions: DeviceAction[]): BulbState {
  const { brightness, hue, saturation, mode, colourTemperature } = readAll(lightReaders, actions);
  const isColour = hue !== undefined && saturation !== undefined;
  const state: BulbState = {
    status: onOffReaders.mode(actions),
    [isColour ? "value" : "brightness"]: brightness,
    hue,
    saturation,
    colourMode: mode ? toColourMode(mode) : undefined,
    colourTemperature,
  };
  return omitBy(state, (value) => value === undefined);
}
