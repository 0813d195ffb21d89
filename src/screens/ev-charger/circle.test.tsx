/*
 * Checks which statuses draw rings and which draw dots. Two rings mean the sapphire one on top of
 * the pale one.
 */
import { render } from "@testing-library/react";
import { expect, it } from "vitest";
import { EVChargerCircle } from "./circle";

// READY appears twice, as secure charging turns its dots into a ring.
it.each<[status: string | undefined, isSecure: boolean, rings: number, dots: number]>([
  ["CHARGING", false, 0, 32],
  ["READY", false, 0, 32],
  ["READY", true, 1, 0],
  ["WAITING_FOR_CHARGER", true, 0, 32],
  ["AVAILABLE", false, 1, 0],
  ["NO_NETWORK", false, 1, 0],
  ["COMPLETED", false, 2, 0],
  [undefined, false, 2, 0],
])("draws a charger that is %s (secure: %s) with %i rings and %i dots", (status, isSecure, rings, dots) => {
  const { container } = render(<EVChargerCircle status={status} isSecureChargingEnabled={isSecure} />);
  expect(container.querySelectorAll("circle")).toHaveLength(rings);
  // The dots are siblings of the svg, hence the 1.
  expect(container.querySelector("svg")?.parentElement?.childElementCount).toBe(1 + dots);
});
