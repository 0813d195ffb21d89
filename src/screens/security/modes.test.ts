import { expect, test } from "vitest";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { shouldRenderDialog } from "./modes";

test.each<[SecurityMode, SecurityMode, boolean]>([
  ["away", "home", true],
  ["asleep", "unarmed", true],
  ["home", "unarmed", true],
  ["home", "away", false],
  ["home", "sos", false],
  ["sos", "home", false],
  ["unarmed", "away", false],
])("to %s from %s the user is asked first: %s", (chosen, current, isAsked) => {
  expect(shouldRenderDialog(chosen, current)).toBe(isAsked);
});
