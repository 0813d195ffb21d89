export const NAMESPACE = "install-leak-sensor.";

/** By state. Those without a name aren't reported. */
const screenNames: Partial<Record<string, string>> = {
  INTRO: "get-started",
  PRIVACY_POLICY: "privacypolicy",
  POWER_UP: "power-up-device",
  CONNECT_ACCESS_POINT: "connect-access-point",
  CONNECT_WIFI: "wifi-select-network",
  CONNECT_WIFI_FORM: "wifi-enter-password",
  CONNECTING_INFO_WIFI: "wifi-syncing",
  CONNECTING_COMPLETE: "wifi-syncying-success",
  FIND_MY_STOP_TAP: "fitting-stoptap",
  ATTACH_CLIP: "fitting-attachclip",
  FLUSH_TOILET: "fitting-info-toilet",
  CLIP_ON_PIPE: "fitting-cliponpipe",
  NOTIFICATIONS_LEAK: "notification-setup",
  NOTIFICATIONS_CONSTANT: "notification-setup-constantflow",
  NOTIFICATIONS_DRIP: "notification-setup-drip",
  NOTIFICATIONS_SETUP: "notification-setup-format",
  COMPLETE: "onboarding-success",
  CONNECTING_ERROR_RECONNECT: "wifi-syncying-error",
};

export const getAnalyticsScreenName = (state: string) =>
  screenNames[state] ? `${NAMESPACE}${screenNames[state]}` : undefined;

export const trackingEvents = {
  STOP_TAP_INSIDE: "insideInstallation",
  STOP_TAP_OUTSIDE: "outsideInstallation",
  FLUSH_TOILET_LATER: "doThisLater",
  CLIP_ON_PIPE_FLAT_COPPER: "flatCopperPipe",
  CLIP_ON_PIPE_NO_ACCESS: "noAccessToPipe",
  CLIP_ON_PIPE_PLASTIC: "plasticPipe",
  SET_UP_ANOTHER: "setUpAnother",
  NO_LIGHT_FIXED: "itsFixed",
  NO_LIGHT_LIVE_CHAT: "tapLiveChat",
  CONNECTED: "connected",
  GO_TO_PHONE_SETTINGS: "goToPhoneSettings",
  FLAT_PIPE: "flatPipe",
} as const;
