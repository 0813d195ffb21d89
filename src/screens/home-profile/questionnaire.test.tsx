import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { openTestHome } from "@/state/nodes/test-store";
import { HomeProfileQuestionnaire } from "./questionnaire";

it("begins anew when the home has gone, and another one took its place", async () => {
  const store = await openTestHome();
  renderOnScreen(store, <HomeProfileQuestionnaire />);
  fireEvent.click(screen.getByRole("button", { name: "Next" }));
  fireEvent.click(screen.getByText("Bungalow"));
  act(() => void store.goTo("other"));
  expect(screen.getByText("Tell us about your home")).toBeTruthy();
  fireEvent.click(screen.getByRole("button", { name: "Next" }));
  expect(screen.queryAllByRole("radio", { checked: true })).toEqual([]);
});
