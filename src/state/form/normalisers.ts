import {
  CHANGE_PIN_FORM_NAME,
  UPGRADE_TAVIK1_HUB_FORM_FIELD_NAME,
  UPGRADE_TAVIK1_HUB_FORM_NAME,
} from "./actions";

type Normaliser = (value: unknown, previous: unknown) => unknown;

/** A PIN never holds anything but up to four digits. */
export const normalizePin: Normaliser = (value, previous) =>
  /^\d{0,4}$/.test(String(value ?? "")) ? value : previous;

interface CodeCell {
  value: string;
}

const LETTERS = 3;

/** Three letters or digits, then three digits. */
function normalizeClaimCode(value: unknown): unknown {
  if (!Array.isArray(value)) return value;
  return (value as CodeCell[]).map((cell, index) => {
    const pattern = index < LETTERS ? /^[a-z\d]$/i : /^\d$/;
    return { ...cell, value: pattern.test(cell.value) ? cell.value.toUpperCase() : "" };
  });
}

/** What happens to a value on its way into a field. */
export const normalisers: Record<string, Record<string, Normaliser> | undefined> = {
  [CHANGE_PIN_FORM_NAME]: { pin: normalizePin, confirm: normalizePin },
  [UPGRADE_TAVIK1_HUB_FORM_NAME]: { [UPGRADE_TAVIK1_HUB_FORM_FIELD_NAME]: normalizeClaimCode },
};
