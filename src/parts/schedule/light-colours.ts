import { COOLEST_WHITE, WARMEST_WHITE } from "@/state/schedules/defaults";

/** The tones of white light, from warm to cool. */
export const WARMTH_SPECTRUM = [
  "rgb(255,246,184)",
  "rgb(249,246,192)",
  "rgb(244,246,200)",
  "rgb(238,246,208)",
  "rgb(233,246,216)",
  "rgb(227,247,223)",
  "rgb(222,247,231)",
  "rgb(216,247,239)",
  "rgb(211,247,247)",
  "rgb(205,247,255)",
] as const;
export const [WARMEST_TONE] = WARMTH_SPECTRUM;

interface KelvinRange {
  currentTemperature: number;
  minTemperature: number;
  maxTemperature: number;
}

export function getToneFromKelvin({ currentTemperature, minTemperature, maxTemperature }: KelvinRange) {
  const share = (currentTemperature - minTemperature) / (maxTemperature - minTemperature);
  return WARMTH_SPECTRUM[Math.floor(share * (WARMTH_SPECTRUM.length - 1))] ?? WARMEST_TONE;
}

/** The tone that white light has in the app, whichever lamp gives it. */
export const getTone = (currentTemperature = WARMEST_WHITE) =>
  getToneFromKelvin({ currentTemperature, minTemperature: WARMEST_WHITE, maxTemperature: COOLEST_WHITE });

export const getHueColour = (hue = 0) => `hsl(${hue}, 100%, 50%)`;
