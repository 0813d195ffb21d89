import type { IconType } from "@/icons/glyphs";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import type { MessageDescriptor } from "@/texts/messages";
import { modeMessages } from "./messages";

export interface ModeObject {
  mode: SecurityMode;
  message: MessageDescriptor;
  icon: IconType;
}

const home: ModeObject = { mode: SECURITY_MODES.home, message: modeMessages.home, icon: "HOME" };
const away: ModeObject = { mode: SECURITY_MODES.away, message: modeMessages.away, icon: "SECURITY_AWAY" };
const sleep: ModeObject = { mode: SECURITY_MODES.sleep, message: modeMessages.sleep, icon: "NIGHT_VISION" };

/** What the user chooses from, in the order from left to right. */
export const selectableModes: readonly ModeObject[] = [sleep, home, away];

const modes: readonly ModeObject[] = [
  ...selectableModes,
  { mode: SECURITY_MODES.sos, message: modeMessages.sos, icon: "ALARM" },
  { mode: SECURITY_MODES.unarmed, message: modeMessages.unarmed, icon: "SHIELD" },
];

export const findModeObject = (mode: SecurityMode): ModeObject =>
  modes.find((entry) => entry.mode === mode) ?? home;

/** Whether the user is asked before the alarm goes to a mode. Whatever calms it or calls for help happens at once. */
export const shouldRenderDialog = (chosen: SecurityMode, current: SecurityMode) =>
  chosen === SECURITY_MODES.away ||
  chosen === SECURITY_MODES.sleep ||
  (chosen === SECURITY_MODES.home && current === SECURITY_MODES.unarmed);
