import type { IconType } from "@/icons/glyphs";
import type { AlexaGuardEvent } from "@/nodes/alarm/security-state";
import { timelineMessages as messages } from "./messages";

// What a voice assistant has heard, in the history and in the reports of alarms.

export const getAlexaEventMessage = (type: AlexaGuardEvent) =>
  type === "GLASS_BREAK" ? messages.glassBreak : messages.smokeAndCO;
export const getAlexaEventIcon = (type: AlexaGuardEvent): IconType =>
  type === "GLASS_BREAK" ? "GLASS_BREAK" : "SMOKE_CO";
