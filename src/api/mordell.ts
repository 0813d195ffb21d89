import { userAgent } from "./request";

export const MORDELL_CLIENT_NAME = "Corvel Mobile";
const LONGEST_PLATFORM_TOKEN = 64;

export const mediaType = (version: string) => `application/vnd.pellox.vek-${version}+json`;

/** The headers of the platform. It knows its own short tokens by a header of their own. */
export function setupHeaders(token: string, version = "6.5", mqttClientId?: string): Record<string, string> {
  return {
    "Content-Type": "application/json",
    "X-Pellox-Client": MORDELL_CLIENT_NAME,
    ...(mqttClientId && { "X-MQTT-Client-ID": mqttClientId }),
    Accept: mediaType(version),
    "User-Agent": userAgent(),
    ...(token.length > LONGEST_PLATFORM_TOKEN
      ? { Authorization: `Bearer ${token}` }
      : { "X-Ostrel-Access-Token": token }),
  };
}
