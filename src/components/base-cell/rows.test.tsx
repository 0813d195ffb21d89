/*
 * Draws rows of several kinds and counts how often their handlers run when a pointer, a key or a
 * bare click event reaches them. The first group covers rows that hold a second control or a link,
 * the second covers rows that are one radio, checkbox or switch, and a last table checks an
 * optional subtitle. The cases are tables of draw functions that take the handlers, so one test
 * body serves components whose props have different names. Counts add up within a test, so the
 * order of its steps matters.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import type { ReactElement } from "react";
import { describe, expect, test, vi } from "vitest";
import { CardCell } from "@/components/cell/card-cell";
import { SingleLineCheck, SingleLineRadio, SingleLineToggle } from "@/components/cell/choice-rows";
import * as CellMultiChoice from "./multi-choice";
import { CellSingleChoice } from "./single-choice";
import * as CellText from "./text-layouts";
import * as CellToggle from "./toggle-cells";

type Press = () => void;
/**
 * The word between the two "**" becomes the link, which the test below finds by its text "more".
 */
const body = { id: "body", defaultMessage: "Read **more**" };

describe("a control of its own in a row", () => {
  test.each<[string, string, (row: Press, control: Press) => ReactElement]>([
    [
      "a second icon",
      "Hub. More information",
      (row, control) => (
        <CellText.IconTitleIcon title="Hub" icon="HOME" icon2="INFO" icon2OnPress={control} onPress={row} />
      ),
    ],
    [
      "a badge",
      "New",
      (row, control) => <CellSingleChoice text="Hub" badge="New" onBadgePress={control} onPress={row} />,
    ],
    [
      "a card's right icon",
      "Hub. More information",
      (row, control) => <CardCell text="Hub" iconRightPress={control} onPress={row} />,
    ],
  ])("%s acts once and leaves the row alone", async (_, name, draw) => {
    // Two separate mocks, so that a press on the control that also reached the row would show up
    // in the row's count.
    const row = vi.fn();
    const control = vi.fn();
    render(draw(row, control));
    const button = screen.getByRole("button", { name });
    await userEvent.click(button);
    expect(control).toHaveBeenCalledTimes(1);
    // Enter goes to whatever has the focus, so this relies on the click above having left it on
    // the button.
    await userEvent.keyboard("{Enter}");
    expect(control).toHaveBeenCalledTimes(2);
    // A bare click event, with no pointer events before it. A control that acts on touch down has
    // to answer this too, and the count goes from 2 to 3.
    fireEvent.click(button);
    expect(control).toHaveBeenCalledTimes(3);
    expect(row).not.toHaveBeenCalled();

    // The other direction: a press on the title runs the row's handler and leaves the control's
    // count at 3.
    await userEvent.click(screen.getByText("Hub"));
    expect(row).toHaveBeenCalledTimes(1);
    expect(control).toHaveBeenCalledTimes(3);
  });

  test("a link in a row does what the row does, once", async () => {
    const press = vi.fn();
    render(<CellText.IconTitleLongBodyLink title="Hub" icon="INFO" body={body} onPress={press} />);
    // The link and the row share one handler, so a press that counted for both would give 2 here.
    await userEvent.click(screen.getByText("more"));
    expect(press).toHaveBeenCalledTimes(1);
    await userEvent.click(screen.getByText("Hub"));
    expect(press).toHaveBeenCalledTimes(2);
    // The link has to be the next Tab stop after the press on the title; if the row took the focus
    // instead, the role would differ.
    await userEvent.tab();
    expect(document.activeElement?.getAttribute("role")).toBe("link");
    await userEvent.keyboard("{Enter}");
    expect(press).toHaveBeenCalledTimes(3);
  });
});

describe("a row with a choice", () => {
  // Each entry holds the name for the test title, the role that the row must have, and a function
  // that draws it with a given state and handler. Both tests below run over the whole table.
  const choices: [string, "radio" | "checkbox" | "switch", (isOn: boolean, act: Press) => ReactElement][] = [
    [
      "SingleLineRadio",
      "radio",
      (on, act) => <SingleLineRadio text="Hub" isActive={on} onValueChange={act} />,
    ],
    [
      "SingleLineCheck",
      "checkbox",
      (on, act) => <SingleLineCheck text="Hub" isCheckBoxActive={on} onValueChange={act} />,
    ],
    [
      "SingleLineToggle",
      "switch",
      (on, act) => <SingleLineToggle text="Hub" isToggleActive={on} onPress={act} />,
    ],
    [
      "CellMultiChoice.Title",
      "checkbox",
      (on, act) => <CellMultiChoice.Title title="Hub" isChecked={on} onPress={act} />,
    ],
    ["CellSingleChoice", "radio", (on, act) => <CellSingleChoice text="Hub" isSelected={on} onPress={act} />],
    [
      "CellToggle.MultiLine",
      "switch",
      (on, act) => <CellToggle.MultiLine title="Hub" body="" isActive={on} onPress={act} />,
    ],
  ];

  test.each(choices)("%s is one control for keys and screen readers", async (_, role, draw) => {
    const act = vi.fn();
    const { rerender } = render(draw(false, act));
    await userEvent.tab();
    const row = screen.getByRole(role, { checked: false });
    expect(document.activeElement).toBe(row);
    await userEvent.keyboard(" ");
    expect(act).toHaveBeenCalledTimes(1);
    // A second Tab must leave the row altogether. If the drawn radio, box or toggle were a stop of
    // its own, the focus would be there and not on the body.
    await userEvent.tab();
    expect(document.activeElement).toBe(document.body);

    // Comparing with the earlier element shows that the row was updated in place. A row mounted
    // anew would have the right state but be another element, and would lose the focus.
    rerender(draw(true, act));
    expect(screen.getByRole(role, { checked: true })).toBe(row);
  });

  test.each(choices)("%s acts once for a press on its control", async (_, role, draw) => {
    const act = vi.fn();
    render(draw(false, act));
    // The role belongs to the row, and the control drawn in it is hidden from screen readers, so
    // it is looked up by that attribute and not by a role.
    const control = screen.getByRole(role).querySelector("[aria-hidden]");
    await userEvent.click(control as Element);
    // Where row and control are given the same handler, as in CellSingleChoice, a press handled by
    // both would count 2.
    expect(act).toHaveBeenCalledTimes(1);
  });
});

test.each([
  ["an empty subtitle", "", null],
  ["a subtitle", "Kitchen", "Kitchen"],
])("IconTitleSubIcon with %s", (_, subtitle, shown) => {
  render(<CellText.IconTitleSubIcon title="Hub" icon="HOME" subtitle={subtitle} />);
  // No sibling gives undefined, which becomes null to match the table. An empty text element after
  // the title would give "" and fail the first case.
  expect(screen.getByText("Hub").nextSibling?.textContent ?? null).toBe(shown);
});
