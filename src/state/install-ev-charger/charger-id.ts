import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";

/** What the IDs of some chargers begin with. */
export const prefixes = { EH: "EH" } as const;
const TEST = "TEST";
const CHARGER_ID = /^[A-Z\d-]{5,20}$/;

export const MAX_ID_LENGTH = 20;

/** Whether chargers can be added that are only there to try this out. */
export const getAllowTestIds = (state: RootState) => getConfig(state, "features:evChargerTestIds") === true;

/** The ID as the service knows it; nothing for a text that can't be one. */
export function readChargerId(text: string, allowsTestIds: boolean): string | undefined {
  const id = text.trim().toUpperCase();
  if (!CHARGER_ID.test(id)) return undefined;
  return id.startsWith(TEST) && !allowsTestIds ? undefined : id;
}

/** How many digits the PIN of the charger has. */
export const getPinLength = (chargerId: string) => (chargerId.startsWith(prefixes.EH) ? 4 : 6);
