import { decimal } from "@/api/shapes";
import { setAppSettings } from "@/state/app-settings/actions";
import { buildKey } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { orAtPageEnd } from "@/state/at-page-end";
import type { RootState } from "@/state/root-reducer";
import { CookieStore } from "@/storage/cookie-store";
import { getMode, getPreviousMode } from "./readers";

/** A number that the account keeps for a product. Earlier versions have stored some as text. */
export const recall = (state: RootState, setting: string, id: string) =>
  decimal(getAppSetting(state, buildKey(setting, id)));

export const remember = (setting: string, id: string, value: number) =>
  setAppSettings({ [buildKey(setting, id)]: value });

/** Notes what goes with a change once the home has taken it, or as the page ends before the home has told. */
export async function noteWith(change: Promise<boolean>, note: () => void): Promise<boolean> {
  const isDone = await orAtPageEnd(change, note);
  if (isDone) note();
  return isDone;
}

const PREVIOUS_HEATING_MODE = "previous-heating-mode";

/** A mode that a product can be turned on with. */
type LastingMode = "MANUAL" | "SCHEDULE";

const isLasting = (mode: string | undefined): mode is LastingMode => mode === "MANUAL" || mode === "SCHEDULE";

/** What the product was last turned off or switched over from, on this phone. */
export function recallMode(id: string): LastingMode {
  const mode = CookieStore.get(buildKey(PREVIOUS_HEATING_MODE, id));
  return isLasting(mode) ? mode : "MANUAL";
}

/** The mode to come back to. A boost only stands in for the one before it. */
export function lastingModeOf(state: RootState, id: string): LastingMode | undefined {
  const current = getMode(state, id);
  const mode = current === "BOOST" ? getPreviousMode(state, id) : current;
  return isLasting(mode) ? mode : undefined;
}

export function rememberMode(id: string, mode: LastingMode | undefined): void {
  if (mode) CookieStore.set(buildKey(PREVIOUS_HEATING_MODE, id), mode);
}
