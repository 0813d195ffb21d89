import type { deviceModes } from "@/nodes/vocabulary";
import { messages as modeMessages } from "@/state/heating-control/messages";
import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

type Mode = keyof typeof deviceModes;

export const deviceModeMessages: Readonly<Record<Mode, MessageDescriptor>> = {
  ON: messages.on,
  OFF: messages.off,
  MANUAL: modeMessages.modeManual,
  SCHEDULE: modeMessages.modeSchedule,
  BOOST: modeMessages.boost,
};

export interface ModeEntry {
  key: Mode;
  name: MessageDescriptor;
  description?: MessageDescriptor;
}

interface MappedModes {
  modes: readonly Mode[];
  /** For what is simply on while it follows no schedule. */
  mapManualAsOn?: boolean;
  scheduleDescription?: MessageDescriptor;
}

/** Modes as a selector of modes shows them. */
export const getMappedModes = ({ modes, mapManualAsOn, scheduleDescription }: MappedModes): ModeEntry[] =>
  modes.map((key) => ({
    key,
    name: deviceModeMessages[key === "MANUAL" && mapManualAsOn ? "ON" : key],
    ...(key === "SCHEDULE" && { description: scheduleDescription }),
  }));

/** -1 for a mode that isn't among the entries. */
export const getModeIndex = (entries: readonly ModeEntry[], key: unknown) =>
  entries.findIndex((entry) => entry.key === key);
