import { appInfo } from "@/phone/app-info";
import { maskSecrets } from "./mask";

export const TAGS = {
  A11Y: "A11Y",
  API_REQUEST: "API_REQUEST",
  APP_SETTINGS: "APP_SETTINGS",
  APP_STARTUP: "APP_STARTUP",
  AUTH: "AUTH",
  ERROR_BOUNDARY: "ERROR_BOUNDARY",
  EV_CHARGER: "EV_CHARGER",
  HCT: "HCT",
  HUB: "HUB",
  LQC: "LQC",
  NAVIGATION: "NAVIGATION",
  PERSISTENCE: "PERSISTENCE",
  REDUX_PERSIST: "REDUX_PERSIST",
  SAGAS: "SAGAS",
  STORAGE: "STORAGE",
  TS_H_OFFLINE: "TS_H_OFFLINE",
  WATCH: "WATCH",
} as const;
export type Tag = (typeof TAGS)[keyof typeof TAGS];

type Level = "log" | "debug" | "info" | "warn" | "error";

function write(level: Level) {
  return (tag: Tag, ...values: unknown[]) => {
    if (!appInfo.isDevelopmentBuild) return;
    // biome-ignore lint/suspicious/noConsole: the one place that writes to the console
    console[level](`[${tag}]`, ...values.map((value) => maskSecrets(value)));
  };
}

/** Lines for developers, by area. A released app writes none. */
export const devConsole = {
  log: write("log"),
  debug: write("debug"),
  info: write("info"),
  warn: write("warn"),
  error: write("error"),
};
