/** How many cameras can have a phrase: the app declares one type of activity for each. */
export const MAX_INFO_PLIST_NSUA = 32;

/** Under which the phone's own page for a phrase is tracked. */
export const QUICKACTION_SCREEN_ID = "editSiriShortcut.nativeModal";
export const CAMERA_SCREEN_ID = "editSiriShortcut.nativeModal";

/** Stands before the id under which the name of a shortcut is kept. */
export const COOKIES_PREFIX = "siri";

/** How long the phone's phrases rest before they are read again. */
export const SYNCH_SIRI_SHORTCUTS_NATIVE_API_DEBOUNCE_MS = 5000;
