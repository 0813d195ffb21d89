import type { IconType } from "@/icons/glyphs";
import { theme } from "@/theme/theme";

/** How a device is, as its page shows it at the top. */
export const STATUS_TYPES = {
  NORMAL: "NORMAL",
  WARNING: "WARNING",
  FAILURE: "FAILURE",
  OFFLINE: "OFFLINE",
} as const;
export type StatusType = keyof typeof STATUS_TYPES;

const { emerald, amber, cranberry, stone } = theme.colors;
const colours: Record<string, string | undefined> = {
  NORMAL: emerald,
  WARNING: amber,
  FAILURE: cranberry,
  OFFLINE: stone,
};

/** A status that isn't among them is as good as a normal one. */
export const getColor = (status?: string) => colours[status ?? ""] ?? emerald;

export const getStatusIcon = (status?: string): IconType =>
  status === STATUS_TYPES.WARNING || status === STATUS_TYPES.FAILURE ? "EXCLAMATION" : "TICK_SIMPLE";
