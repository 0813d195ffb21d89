import { createSelector } from "@reduxjs/toolkit";
import type { IconType } from "@/icons/glyphs";
import {
  getFrostProtection,
  getHeatingStatus,
  getIsFrostProtectEnabled,
  getIsUnderTemp,
  getMode,
  getOnline,
} from "@/state/heating-control/readers";
import type { MessageDescriptor } from "@/texts/messages";
import type { Colour } from "../../colours";
import { messages } from "./messages";

/** What the card offers to do. */
export type HeatingCardActionType = "ON" | "OFF" | "BOOST" | "STOP_BOOST" | "SKIP" | "RESOLVE" | "NONE";
export type HeatingCardIconStatus = "ACTIVE" | "IDLE" | "OFF" | "ERROR";

/** A heating zone, or the control of radiator valves. */
export const getHeatingProductById = createSelector(
  [getOnline, getMode, getFrostProtection, getIsFrostProtectEnabled, getHeatingStatus, getIsUnderTemp],
  (isOnline, mode, frostProtectTemp, frostProtectEnabled, status, isUnderTarget) => ({
    isOnline,
    mode,
    frostProtectTemp,
    frostProtectEnabled,
    status,
    isUnderTarget,
  }),
);
type HeatingSummary = Pick<ReturnType<typeof getHeatingProductById>, "isOnline" | "mode" | "isUnderTarget">;

interface DashHeatingCardConfig {
  cardActionType: HeatingCardActionType;
  cardIconType: HeatingCardIconStatus;
}

export function getDashHeatingCardConfig(summary: HeatingSummary): DashHeatingCardConfig {
  const { isOnline, mode, isUnderTarget } = summary;
  if (!isOnline) return { cardActionType: "RESOLVE", cardIconType: "ERROR" };
  if (mode === "OFF") return { cardActionType: "ON", cardIconType: "OFF" };
  if (mode === "BOOST") return { cardActionType: "STOP_BOOST", cardIconType: "ACTIVE" };
  const cardIconType = isUnderTarget ? "ACTIVE" : "IDLE";
  if (mode === "MANUAL") return { cardActionType: "OFF", cardIconType };
  return { cardActionType: isUnderTarget ? "SKIP" : "BOOST", cardIconType };
}

interface HeaderIcon {
  icon: IconType;
  iconColor: Colour;
  iconBackground: Colour;
}

export const headerIconConfig: Record<HeatingCardIconStatus, HeaderIcon> = {
  ACTIVE: { icon: "HEATING", iconColor: "white", iconBackground: "orange" },
  IDLE: { icon: "HEATING", iconColor: "slate", iconBackground: "chalk" },
  OFF: { icon: "HEATING", iconColor: "slate", iconBackground: "chalk" },
  ERROR: { icon: "HEATING", iconColor: "graphite", iconBackground: "chalk" },
};

interface Readings {
  mode: string;
  temperature?: number;
  target?: number;
}

/** Nothing where a reading is missing. */
export function getStatusLine({ mode, temperature, target }: Readings): MessageDescriptor | undefined {
  const [isReached, isBelow] =
    temperature === undefined || target === undefined
      ? [false, false]
      : [temperature >= target, temperature < target];
  const values = { target };
  if (mode === "OFF") return messages.off;
  if (isReached) return { ...messages.reachedTarget, values };
  if (mode === "BOOST") return { ...messages.boostingToTarget, values };
  return isBelow ? { ...messages.heatingToTarget, values } : undefined;
}
