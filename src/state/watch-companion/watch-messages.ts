// What phone and watch tell each other. The watch's own app knows these words, too.

export const WatchMessageKey = {
  TYPE: "type",
  NODE_ID: "nodeId",
  IS_ON: "isOn",
  HEATING: "heating",
  SUCCESS_DATA: "successData",
  FAILURE_DATA: "failureData",
  APP_CONTEXT: "appContext",
  SESSION_REFRESH_DATE: "sessionRefreshDate",
} as const;

export const WatchSessionMessageSuccessResponse = {
  APP_CONTEXT_PUSH: "app_context_push",
  SESSION_REFRESH: "session_refresh",
} as const;

/** How failures are worded for the watch. */
export const WatchSessionError = {
  UNKNOWN_MESSAGE_TYPE_RECEIVED: "Message with unknown type recieved",
  NOT_REACHABLE: "Corvel iOS app is not reachable",
  DATA_NOT_AVAILABLE: "Data is not available",
  DATA_FIELD_MISSING: "Data field is missing in the message dictionary",
  APP_CONTEXT_FIELD_MISSING: "Application context dictionary is missing required field",
  NODE_OFFLINE: "Device is offline",
  UNKNOWN_NODE: "Unknown device",
  UNKNOWN_ERROR: "Unknown error",
  USER_LOGGED_OUT: "User logged out",
  INVALID_TOKEN: "Session expired",
  ACTION_IN_PROGRESS: "Action is in progress",
  TIMEOUT: "Request took too long to complete",
} as const;

/** How often the phone may let the app fetch for the watch. */
export const WatchBackgroundFetchIntervalMinutes = { REGULAR: 30, NEVER: Number.MAX_SAFE_INTEGER } as const;
