// What a phone and an audio hub say to each other over Bluetooth while the hub is set up. Each message is a JSON object with
// its "messageType", as UTF-8 with a line feed at its end. It may come in several chunks. A reply has the type of its request.

export const audioHubServices = {
  serviceUUID: "8b4d2000-6e2f-4d1c-8a3b-4c7f9e6d5b02",
  /** Tells replies. */
  readUUID: "8b4d2001-6e2f-4d1c-8a3b-4c7f9e6d5b02",
  /** Takes requests. */
  writeUUID: "8b4d2002-6e2f-4d1c-8a3b-4c7f9e6d5b02",
} as const;

export const MESSAGE_END = "\n";

/** How much of a message fits into one chunk, in bytes. */
export const MESSAGE_CHUNK_SIZE = 180;

export const messageTypes = {
  /** Answered with the network that the hub has joined, its code, and the id that it has in its home. */
  WIFI_INTERFACE_STATUS_REQUEST: "WIFI_INTERFACE_STATUS_REQUEST",
  /** Answered with "availableSSIDs". */
  WIFI_INTERFACES_AVAILABLE_REQUEST: "WIFI_INTERFACES_AVAILABLE_REQUEST",
  /** Holds an "ssid" and a "password". Answered with a "result" once the hub has tried to join. */
  WIFI_CREDENTIALS: "WIFI_CREDENTIALS",
} as const;

export const pskTypes = { NONE: "NONE", WPA2: "WPA2" } as const;

export const credentialResults = {
  CONNECTED: "CONNECTED",
  INCORRECT_PASSWORD: "INCORRECT_PASSWORD",
  NETWORK_NOT_FOUND: "NETWORK_NOT_FOUND",
} as const;
