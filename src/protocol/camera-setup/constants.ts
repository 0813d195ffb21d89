// The values that a camera's firmware defines for its set-up over Bluetooth.

/** What the phone asks of a camera. */
export const CommandToCamera = {
  getDeviceInfo: 0x10,
  setTimeZone: 0x11,
  setCountryCode: 0x12,
  getListOfWiFiNetworks: 0x13,
  setWiFi: 0x14,
  disableBTPairing: 0x15,
} as const;

/** What a camera tells the phone. */
export const CameraCommand = {
  deviceInfoIsSent: 0x90,
  timeZoneIsSet: 0x91,
  countryCodeIsSet: 0x92,
  /** Holds one network. Without a payload it ends the list. */
  wiFiNetworkIsSent: 0x93,
  wiFiStatusIsSent: 0x94,
  btPairingIsDisabled: 0x95,
  ipcStatusIsSent: 0x96,
} as const;

/** Ends each text of a payload that holds several. Nobody can type it. */
export const SPACER = "\u001f";

export const bluetoothServices = {
  serviceUUID: "7a3c1000-5d1e-4c0b-9f2a-3b6e8d5c4a01",
  /** Tells replies and acknowledgements. */
  readUUID: "7a3c1001-5d1e-4c0b-9f2a-3b6e8d5c4a01",
  /** Takes commands and acknowledgements. */
  writeUUID: "7a3c1002-5d1e-4c0b-9f2a-3b6e8d5c4a01",
} as const;

/** What one payload of Bluetooth LE holds, in bytes. */
export const CHUNK_SIZE = 20;

/** What a status of the camera is about. */
export const CameraIPCStatus = {
  wiFiStatus: 1,
  mqttServerStatus: 2,
  tlsStatus: 3,
  configServerStatus: 4,
  /** The camera gives up its way to the platform. */
  platformStatus: 5,
} as const;

export const CameraWiFiStatusCode = {
  connected: 0,
  authenticationError: 1,
  noSuchNetwork: 2,
  noAddress: 3,
} as const;
export const CameraMQTTServerStatusCode = { notConnected: 0, connected: 1 } as const;
export const CameraTLSStatusCode = { notConnected: 0, connected: 1 } as const;
export const CameraConfigServerStatusCode = { notConnected: 0, connected: 1 } as const;

/** Why a camera doesn't reach the platform. */
export const CameraPlatformStatusCode = {
  wiFiNotFound: 1,
  cantConnectToWiFi: 2,
  timeout: 3,
  noInternet: 4,
  serverError: 5,
  domainNameError: 6,
  certificateError: 7,
  cameraError: 8,
  tlsDateError: 9,
} as const;

/** What ends a set-up. */
export const InstallDeviceError = {
  bluetoothPairingFailed: "bluetoothPairingFailed",
  bluetoothIsDisconnected: "bluetoothIsDisconnected",
  deviceNotResponding: "deviceNotResponding",
  deviceNotReserved: "deviceNotReserved",
  deviceAlreadyRegistered: "deviceAlreadyRegistered",
  deviceNotRegistered: "deviceNotRegistered",
  wiFiPasswordIsInvalid: "wiFiPasswordIsInvalid",
  noSuchNetwork: "noSuchNetwork",
  wiFiError: "wiFiError",
  networkDiscoveryTimedOut: "networkDiscoveryTimedOut",
  /** The camera has joined the Wi-Fi, but never all of its servers. */
  platformNotReached: "platformNotReached",
} as const;
