import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { setHomeProfile } from "@/state/heating-costs/actions";
import { getHomeProfileSuccess } from "@/state/home-profile/actions";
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

it("sends only what the user has changed, as another phone may have changed the rest", async () => {
  const store = await openTestHome();
  const dispatch = vi.spyOn(store, "dispatch");
  renderOnScreen(store, <HomeProfileQuestionnaire />);
  const told = { type: "FLAT", bedrooms: "TWO", occupants: "TWO", age: "PRE_1919" };
  const fuels = { heatingFuel: ["GAS"], hotWaterFuel: ["GAS"], cookingFuel: ["GAS"] };
  act(() => void store.dispatch(getHomeProfileSuccess({ ...told, ...fuels }, "home")));
  const next = () => fireEvent.click(screen.getByRole("button", { name: "Next" }));
  next();
  fireEvent.click(screen.getByText("Bungalow"));
  for (let question = 1; question <= 7; question += 1) next();
  const change = dispatch.mock.calls.map(([action]) => action).find(setHomeProfile.match);
  expect(change?.payload).toEqual({
    type: "BUNGALOW",
    resolve: expect.any(Function),
    reject: expect.any(Function),
  });
});
