/*
 * Checks that `setFocus` hides the outline after a touch or typing, and keeps it once Tab was
 * pressed.
 */
import { expect, it } from "vitest";
import { setFocus } from "./focus-on-open";

it("draws a ring around a title for those who go by keys, not for a finger that has typed", () => {
  document.body.innerHTML = "<input><h1>Title</h1>";
  const [field, title] = document.body.children as unknown as [HTMLElement, HTMLElement];
  const press = (target: HTMLElement, key: string) =>
    target.dispatchEvent(new KeyboardEvent("keydown", { key, bubbles: true }));
  const getRing = () => {
    // Focusing the field takes the focus off the title, so each call moves it there afresh.
    field.focus();
    setFocus({ current: title as never });
    return title.style.outlineStyle;
  };
  const touch = () => title.dispatchEvent(new Event("pointerdown", { bubbles: true }));
  touch();
  press(field, "x");
  expect(getRing()).toBe("none");
  press(field, "Tab");
  expect(getRing()).toBe("");
  touch();
  expect(getRing()).toBe("none");
});
