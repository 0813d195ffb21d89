/*
 * Draws three steps in one list, one without a subtitle, one with a pressable subtitle and one
 * whose action isn't a function, and checks their numbers, spoken label and links.
 */
import { render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { OrderedList } from "./ordered-list";

const subtitle = { id: "subtitle", defaultMessage: "Read **more** about it" };

test("steps are numbered in their order, and a subtitle with a link can be pressed", async () => {
  const open = vi.fn();
  const prefix = { id: "step", defaultMessage: "Step" };
  render(
    <OrderedList
      items={[
        { title: "Open the box", a11yIndexPrefix: prefix },
        { subtitle, linkAction: open },
        { subtitle: "Close it", linkAction: "nothing" as never },
      ]}
    />,
  );
  expect(screen.getByLabelText("Step 1").textContent).toBe("1");
  await userEvent.click(screen.getByRole("link", { name: "Read more about it" }));
  expect(open).toHaveBeenCalledTimes(1);
  // The third step's action is a string, so its subtitle stays plain text and only the second step
  // counts as a link.
  expect(screen.getAllByRole("link")).toHaveLength(1);
  expect(screen.getByText("3")).toBeTruthy();
});
