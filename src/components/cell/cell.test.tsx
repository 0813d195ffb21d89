/*
 * Checks rows as a browser user or screen reader would meet them: by role, label, description,
 * focus and computed style. Most tests render a row and, where a change matters, render it again
 * in place with other props. The last one calls the shortening function directly, without
 * rendering anything.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { createRef } from "react";
import type { View } from "react-native";
import { expect, test, vi } from "vitest";
import { Cell } from "./cell";
import { SingleLineRadio, SingleLineToggle } from "./choice-rows";
import { shortenMiddle } from "./middle-shortened-text";
import { Selection } from "./selection-rows";

const press = () => {};

// Goes through four cases: pressable, pressable with hint and role suppressed, not pressable, and
// not pressable without a hint. The last must carry neither the disabled state nor a description,
// since it merely tells something.
test("a row says what it is and does, and that it does nothing", () => {
  const { rerender } = render(<Cell a11yMessage="Hub" onPress={press} />);
  const row = screen.getByRole("button", { name: "Hub" });
  expect(row.getAttribute("aria-description")).toBe("Double tap to edit");

  rerender(<Cell a11yMessage="Hub" onPress={press} a11yIgnoreHint a11yIgnoreRole />);
  expect(screen.getByLabelText("Hub").getAttribute("aria-description")).toBeNull();
  expect(screen.queryByRole("button")).toBeNull();

  rerender(<Cell a11yMessage="Hub" />);
  const still = screen.getByLabelText("Hub");
  expect(still.getAttribute("aria-description")).toBe("Disabled");
  expect(still.getAttribute("aria-disabled")).toBe("true");

  rerender(<Cell a11yMessage="Hub" a11yIgnoreHint />);
  const plain = screen.getByLabelText("Hub");
  expect(["aria-disabled", "aria-description"].map((name) => plain.getAttribute(name))).toEqual([null, null]);
});

// The click lands on the text and not on the control, because the whole row is the target that has
// to stay silent.
test("a disabled radio row has no button and ignores presses", () => {
  const change = vi.fn();
  render(<SingleLineRadio text="Hub" isActive={false} onValueChange={change} isDisabled />);
  const row = screen.getByRole("radio");
  fireEvent.click(screen.getByText("Hub"));
  expect(change).not.toHaveBeenCalled();
  expect(row.querySelector("svg")).toBeNull();
});

test("a toggle row keeps the focus for an owner that asks for it", () => {
  const ref = createRef<View>();
  const row = (isOn: boolean) => (
    <SingleLineToggle ref={ref} text="Hub" isToggleActive={isOn} onPress={press} />
  );
  const { rerender } = render(row(false));
  expect(document.activeElement).toBe(screen.getByRole("switch"));
  // Takes the focus away by hand, so that the last check can pass only if the change of value
  // focused the row again.
  (document.activeElement as HTMLElement).blur();
  rerender(row(true));
  expect(document.activeElement).toBe(screen.getByRole("switch"));
});

// Each case gives the truncated string, then the expected grow factors of label and value. Strings
// that aren't accepted as shares, such as "0/5" or "2:1", leave the label at 1 and the value
// without a factor.
test.each([
  ["2/1", "2", "1"],
  ["12/3", "12", "3"],
  ["0/5", "1", ""],
  ["2:1", "1", ""],
  ["", "1", ""],
])("the shares %j of a selection", (truncated, label, value) => {
  render(<Selection label="Label" value="Value" truncated={truncated} onPress={press} />);
  const growOf = (text: string) => {
    // Climbs from the text to the nearest ancestor with a grow factor and stops at the row itself,
    // so nothing outside the row is measured.
    for (let view = screen.getByText(text).parentElement; view; view = view.parentElement) {
      const grow = getComputedStyle(view).flexGrow;
      if (grow || view.getAttribute("role") === "button") return grow;
    }
  };
  expect([growOf("Label"), growOf("Value")]).toEqual([label, value]);
});

// The ellipsis counts as a character: at 7 there is room for three on each side, and at 6 the
// start keeps the odd one. At 1 nothing fits, and the result is still "a…j".
test.each([
  ["short", 10, "short"],
  ["abcdefghij", 10, "abcdefghij"],
  ["abcdefghij", 7, "abc…hij"],
  ["abcdefghij", 6, "abc…ij"],
  ["abcdefghij", 1, "a…j"],
])("%s in %i characters", (text, width, shown) => {
  expect(shortenMiddle(text, (candidate) => candidate.length <= width)).toBe(shown);
});
