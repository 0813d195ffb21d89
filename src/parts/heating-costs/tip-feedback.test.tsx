import { fireEvent, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderInHome } from "@/components/test-home";
import { getToasts } from "@/state/alerts/selectors";
import { TipFeedback } from "./tip-feedback";

it("takes one answer", () => {
  const store = renderInHome(<TipFeedback screenName="tips" yesEvent="yes" noEvent="no" tipName="tip" />);
  const button = (name: RegExp) => screen.getByRole("button", { name });
  fireEvent.click(button(/^No/));
  for (const name of [/^No/, /^Yes/]) fireEvent.click(button(name));
  expect(getToasts(store.getState()).map(({ id }) => id)).toEqual(["tips.feedback-given"]);
  expect(button(/^Yes/).getAttribute("aria-disabled")).toBe("true");
});
