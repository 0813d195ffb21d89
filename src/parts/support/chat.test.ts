/*
 * Checks that spreadLines trims each line and doubles its break, so two breaks become four.
 */
import { expect, test } from "vitest";
import { spreadLines } from "./chat";

test.each([
  ["One line", "One line"],
  ["\n  One\n    Two  \n", "One\n\nTwo"],
  ["One\n\nTwo", "One\n\n\n\nTwo"],
])("spreads the lines of %j", (text, spread) => expect(spreadLines(text)).toBe(spread));
