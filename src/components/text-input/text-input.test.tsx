/*
 * Checks the text field through what a user and a screen reader get: its label, value, type,
 * buttons and description. Typing and clicking go through `userEvent`, so each step is awaited.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { TextInput } from "./text-input";

test("keeps its own text, counts it, stops at its end and can be cleared", async () => {
  const onChangeText = vi.fn();
  render(
    <TextInput
      label="Name"
      defaultValue="Hall"
      maxLength={6}
      showCharacterCount
      onChangeText={onChangeText}
    />,
  );
  const field = screen.getByLabelText<HTMLInputElement>("Name");
  // "Hall" and "way" make seven letters, and the limit of six drops the last one.
  await userEvent.type(field, "way");
  expect([field.value, onChangeText.mock.lastCall]).toEqual(["Hallwa", ["Hallwa"]]);
  expect(screen.getByText("6/6")).toBeTruthy();
  await userEvent.click(screen.getByRole("button", { name: "Clear text" }));
  expect(field.value).toBe("");
  // Clearing gives the focus back to the field, so that typing can go on.
  expect(document.activeElement).toBe(field);
});

test("a secret shows only on request", async () => {
  render(<TextInput label="PIN" defaultValue="1234" isTextObscured keyboardType="number-pad" />);
  const field = screen.getByLabelText<HTMLInputElement>("PIN");
  // Being obscured sets the type, while the number pad is asked for separately through
  // `inputMode`.
  expect([field.type, field.inputMode]).toEqual(["password", "numeric"]);
  await userEvent.click(screen.getByRole("switch"));
  expect(field.type).not.toBe("password");
});

test("an error is read with its field", () => {
  render(<TextInput label="E-mail" value="x" error="This is no address" />);
  const field = screen.getByLabelText("E-mail");
  // Follows the id as a screen reader does, so an error that is merely drawn nearby would fail.
  const description = document.getElementById(field.getAttribute("aria-describedby") ?? "");
  expect(description?.textContent).toBe("This is no address");
});
