/*
 * Opens a week in the editor, changes Monday's one event through the buttons of the page and
 * checks the week that the owner receives.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { ActionWeek } from "./action-week";

const press = (name: string | RegExp) =>
  fireEvent.click(screen.getAllByRole("button", { name }).at(-1) as HTMLElement);

it("hands over the whole week once an event is changed", () => {
  const onChange = vi.fn();
  const week = {
    monday: [{ start: 0, value: { state: "ARM" } }],
    sunday: [{ start: 60, value: { state: "DISARM" } }],
  };
  renderInHome(<ActionWeek week={week} onChange={onChange} />);
  press("Day 1. Monday.");
  press(/^On/);
  fireEvent.click(screen.getByRole("switch", { name: /Active/ }));
  press("Done");
  expect(onChange).toHaveBeenCalledOnce();
  const [{ monday, tuesday, sunday }] = onChange.mock.calls[0] ?? [];
  expect(monday).toEqual([{ start: 0, value: { state: "DISARM" } }]);
  // Tuesday was missing from the week passed in and comes back as an empty list, while Sunday
  // keeps its event.
  expect([tuesday, sunday]).toEqual([[], week.sunday]);
});
