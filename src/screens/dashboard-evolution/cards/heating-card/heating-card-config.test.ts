import { expect, test } from "vitest";
import { formatMessage } from "@/texts/format-message";
import { getDashHeatingCardConfig, getStatusLine } from "./heating-card-config";

const zone = (mode: "MANUAL" | "SCHEDULE" | "OFF" | "BOOST", isUnderTarget = false, isOnline = true) => ({
  mode,
  isUnderTarget,
  isOnline,
});

test.each([
  ["RESOLVE", "ERROR", zone("OFF", false, false)],
  ["ON", "OFF", zone("OFF", true)],
  ["STOP_BOOST", "ACTIVE", zone("BOOST")],
  ["SKIP", "ACTIVE", zone("SCHEDULE", true)],
  ["BOOST", "IDLE", zone("SCHEDULE")],
  ["OFF", "ACTIVE", zone("MANUAL", true)],
  ["OFF", "IDLE", zone("MANUAL")],
])("offers %s and looks %s for %o", (cardActionType, cardIconType, summary) => {
  expect(getDashHeatingCardConfig(summary)).toEqual({ cardActionType, cardIconType });
});

test.each([
  ["Reached 21°", "MANUAL", 21, 21],
  ["Reached 21°", "BOOST", 22, 21],
  ["Boosting to 22°", "BOOST", 18, 22],
  ["Boosting to 22°", "BOOST", undefined, 22],
  ["Off", "OFF", 22, 7],
  ["Heating to 21.5°", "SCHEDULE", 20, 21.5],
  ["", "MANUAL", 20, undefined],
])("says '%s' in mode %s at %s° with a target of %s°", (line, mode, temperature, target) => {
  expect(formatMessage(getStatusLine({ mode, temperature, target }))).toBe(line);
});
