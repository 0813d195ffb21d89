/*
 * Checks which test ids the rows put into the page, and in what order. QA mode is on for the whole
 * run of cases; each case renders one element and compares the ids found on its div elements with
 * the expected list.
 */
import { render } from "@testing-library/react";
import type { ReactElement } from "react";
import { afterAll, beforeAll, expect, test } from "vitest";
import { setQAMode } from "@/components/accessibility/qa-mode";
import * as CellMultiChoice from "@/components/base-cell/multi-choice";
import { Cell } from "./cell";
import { SingleLineToggle } from "./choice-rows";
import { Selection, SelectionSupport } from "./selection-rows";

beforeAll(() => setQAMode(true));
afterAll(() => setQAMode(false));

const press = () => {};

/** Icons have ids of their own. */
const idsIn = (container: Element) =>
  [...container.querySelectorAll("div[data-testid]")].map((view) => view.getAttribute("data-testid"));

// Each case holds a function, so that its element is made inside the test, after QA mode has been
// switched on.
test.each<[() => ReactElement, string[]]>([
  [() => <Cell accessible={false} />, ["cell-container"]],
  [
    () => <SingleLineToggle text="Lock" qaName="lock" isToggleActive onPress={press} isDisabled />,
    ["lock.cell-toggle.enabled", "lock"],
  ],
  [
    () => (
      <SingleLineToggle text="Lock" qaName="lock" isToggleActive={false} onPress={press} disableToggleA11y />
    ),
    ["lock.cell-toggle.disabled"],
  ],
  [
    () => <Selection label="Label" value="Value" />,
    ["selection-cell", "selection-cell", "selection-cell-selection"],
  ],
  [
    () => <SelectionSupport label="Label" value="Value" qaName="where" />,
    ["cell-container", "where", "where-selection", "where-support-text"],
  ],
  [
    () => <CellMultiChoice.IconTitle title="Plug" icon="HOME" isChecked qaName="plug.on" />,
    ["plug.on", "plug.on-title", ""],
  ],
  [
    () => <CellMultiChoice.IconTitle title="Plug" icon="HOME" isChecked />,
    ["", "cell-multichoice.title", ""],
  ],
])("the test ids of a row", (draw, ids) => {
  // The whole lists are compared, so an extra id, a missing one or another order fails. The order
  // is that of the document, with a parent before its children.
  expect(idsIn(render(draw()).container)).toEqual(ids);
});
