export const LEAK_STATUS_NONE = "NONE";
/** Water drips, or flows on and on. */
export const LEAK_STATUS_LOW = "LOW";
export const LEAK_STATUS_HIGH = "HIGH";

// What the user has found out about that.
export const LEAK_STATUS_USER_OVERRIDE_LOW = "USER_OVERRIDE_LOW";
export const LEAK_STATUS_USER_OVERRIDE_HIGH = "USER_OVERRIDE_HIGH";
export const LEAK_STATUS_USER_INTENDED_USAGE = "USER_INTENDED_USAGE";
export const LEAK_STATUS_FIXED = "LEAK_FIXED";
