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
