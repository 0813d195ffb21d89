import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { invalidModeMessages as messages } from "./messages";

/** Leads from a sheet to what the alarm does in a mode. */
export const modeSettingsButton = (mode: SecurityMode, closeSheet: () => void) => ({
  title: messages.settings,
  action() {
    closeSheet();
    void corvelNavigate.push(screenIds.modeSettings, { mode });
  },
});
