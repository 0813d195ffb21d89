export const MAX_HUB_CODE_LENGTH = 6;

const HALF = MAX_HUB_CODE_LENGTH / 2;

/** A Hub ID as it stands on the hub and goes to the platform: "ABC123" is "ABC-123". */
export const formatInstallCode = (code: string) => `${code.slice(0, HALF)}-${code.slice(HALF)}`;
