/*
 * Gives the reason for a time of heating a glyph for the tooltip and a name for screen readers.
 * Both lookups go through one table, so what is drawn and what is said agree.
 */
import { devices } from "@/icons/artwork/devices";
import { heating } from "@/icons/artwork/heating";
import type { Artwork } from "@/icons/glyph";
import { OperatingStateReason } from "@/state/heating-control/constants";
import { messages } from "@/state/heating-control/messages";
import type { MessageDescriptor } from "@/texts/messages";

interface Reason {
  glyph: Artwork;
  /** What a screen reader says in its place. */
  name: MessageDescriptor;
}

const schedule: Reason = { glyph: heating.Schedule, name: messages.modeSchedule };
const boost: Reason = { glyph: heating.Boost, name: messages.boost };
const manual: Reason = { glyph: heating.Point, name: messages.modeManual };

/**
 * Several codes share an entry: an optimum start counts as schedule, an override as manual. A code
 * without an entry gives undefined, which callers have to handle by leaving the reason out.
 */
const reasons: Record<string, Reason | undefined> = {
  [OperatingStateReason.SCHEDULE]: schedule,
  [OperatingStateReason.OPTIMUM_START]: schedule,
  [OperatingStateReason.BM_INTERLOCK]: { glyph: devices.Trv, name: messages.heatOnDemand },
  [OperatingStateReason.BOOST]: boost,
  [OperatingStateReason.RULE_TRIGGERED_BOOST]: boost,
  [OperatingStateReason.TARGET_INCREASED_ABOVE_AMBIENT_IN_MANUAL]: manual,
  [OperatingStateReason.SCHEDULE_OVERRIDE]: manual,
};

/** Why a zone was heating, where there is something to say. */
export const getReason = (reason = "") => reasons[reason];
export const reasonCodeIconMap = (reason?: string) => getReason(reason)?.glyph;
