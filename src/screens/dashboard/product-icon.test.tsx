/*
 * Checks the colour of a product icon for combinations of background, online and active, and that
 * the alert badge follows the count.
 */
import { render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { theme } from "@/theme/theme";
import { getProductIconColour, ProductIcon } from "./product-icon";

const { orange, slate, stone, white } = theme.colors;

// Flags left out of a look fall back to false, so the rows named offline simply omit online.
test.each([
  ["in a list, online and active", orange, { alwaysOnWhiteBackground: true, online: true, isActive: true }],
  ["in a list, online", slate, { alwaysOnWhiteBackground: true, online: true }],
  ["in a list, offline", stone, { alwaysOnWhiteBackground: true, isActive: true }],
  ["in a cell, online and active", white, { online: true, isActive: true }],
  ["in a cell, offline", slate, { isActive: true }],
])("an icon %s is %s", (_, colour, look) => {
  expect(getProductIconColour(look)).toBe(colour);
});

test("a count shows the badge by itself, and 0 shows none", () => {
  const { rerender } = render(<ProductIcon type="HEAT_SAGE" showAlertCount={1} />);
  // showAlert isn't passed, so the badge here comes from the count alone.
  expect(screen.getByText("1")).toBeTruthy();
  rerender(<ProductIcon type="HEAT_SAGE" showAlertCount={0} />);
  expect(document.body.textContent).toBe("");
});
