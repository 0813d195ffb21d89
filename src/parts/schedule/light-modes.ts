import type { ScheduleConfig } from "@/state/schedules/config";
import { newScheduleEvent } from "@/state/schedules/new-event";
import type { EventValues } from "@/state/schedules/variations";

export const bulbModes = { colour: "COLOUR", white: "WHITE" } as const;
export type BulbMode = (typeof bulbModes)[keyof typeof bulbModes];

/** What a bulb with both modes shows first in the given one. */
export function onChangeLightMode(
  colourMode: BulbMode,
  status: string | undefined,
  { defaultBrightness, defaultTemperature, defaultHue, defaultSaturation }: ScheduleConfig,
): EventValues["COLOUR_TUNEABLE_LIGHT"] {
  return colourMode === bulbModes.white
    ? { status, colourMode, brightness: defaultBrightness, colourTemperature: defaultTemperature }
    : { status, colourMode, hue: defaultHue, saturation: defaultSaturation, value: defaultBrightness };
}

type Colour = EventValues["COLOUR_LIGHT"];

/** A bulb that has only colours shows one of them for white. */
export const isOffWhite = ({ hue, saturation }: Colour, config: ScheduleConfig) =>
  hue === config.offWhiteHue && saturation === config.offWhiteSaturation;

export const onChangeColourMode = (isColour: boolean, value: Colour, config: ScheduleConfig): Colour => ({
  ...value,
  hue: isColour ? config.defaultHue : config.offWhiteHue,
  saturation: isColour ? config.defaultSaturation : config.offWhiteSaturation,
});

/** An event that only turns a light off says nothing of how it is to shine. */
export function onSwitchLight<Light extends { status?: string }>(
  light: Light,
  config: ScheduleConfig,
): Light {
  if (light.status === "ON") return { ...light, status: "OFF" };
  const isKnown = Object.keys(light).some((field) => field !== "status");
  return { ...(isKnown ? light : (newScheduleEvent(config).value as Light)), status: "ON" };
}
