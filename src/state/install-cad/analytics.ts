export const NAMESPACE = "CAD.install";

/** By state. */
const screenNames: Partial<Record<string, string>> = {
  INTRO: "intro",
  PRIVACY_POLICY: "privacy-policy",
  PLACEMENT: "placement",
  POWER: "power",
  PAIRING: "wifi.pairing",
  CONNECT_TO_BRIDGE: "wifi.connect-to-bridge",
  SCAN_WIFI_CREDENTIALS: "wifi.scan-wifi-credentials",
  CONNECT_ACCESS_POINT: "wifi.connect-ap",
  SEARCHING_WIFI_NETWORKS: "wifi.select-network",
  CONNECT_WIFI_INTRO: "wifi.intro",
  CONNECT_WIFI: "wifi.password",
  CONNECT_WIFI_FORM: "wifi.advanced",
  CONNECTING_ERROR_PASSWORD: "wifi.password-error",
  CONNECT_COMPLETE: "complete",
};

export const getAnalyticsScreenName = (state: string) =>
  screenNames[state] ? `${NAMESPACE}.${screenNames[state]}` : undefined;
