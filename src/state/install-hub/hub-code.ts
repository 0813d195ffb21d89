export const MAX_HUB_CODE_LENGTH = 6;

const HALF = MAX_HUB_CODE_LENGTH / 2;

/** A Hub ID as it stands on the hub and goes to the platform: "ABC123" is "ABC-123". */
export const formatInstallCode = (code: string) => `${code.slice(0, HALF)}-${code.slice(HALF)}`;

export const HUB_ID = /^[a-z\d]{3}-?\d{3}$/i;

/** The Hub ID in what was typed or pasted, such as "hub-123". Its second half has only digits. */
export function readHubCode(text: string): string {
  let code = "";
  for (const character of text) {
    const isFitting = (code.length < HALF ? /[a-z\d]/i : /\d/).test(character);
    if (isFitting && code.length < MAX_HUB_CODE_LENGTH) code += character.toUpperCase();
  }
  return code;
}
