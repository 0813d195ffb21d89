import { act, fireEvent, screen } from "@testing-library/react";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { HeatingControl } from "./heating-control";

/** Ends the change of mode that is under way. */
let finish = () => {};

vi.mock("@/state/heating-control/operations", () => ({
  useChangeMode() {
    const [isLoading, setIsLoading] = useState(false);
    finish = () => setIsLoading(false);
    return { changeMode: () => setIsLoading(true), isLoading };
  },
  useSetHeatingTarget: () => ({}),
  useSetBoost: () => ({}),
}));

const openZone = (online: boolean) =>
  renderInHome(<HeatingControl id="zone" />, [
    {
      id: "zone",
      type: "heating",
      sortOrder: 1,
      props: { online, temperature: 19.5 },
      state: { name: "Downstairs", mode: "MANUAL", target: 21 },
    },
  ]);

const activeMode = () => screen.getByRole("button", { name: /selected/ }).textContent;

test("a chosen mode shows while it is saved, then what the home holds", () => {
  openZone(true);
  fireEvent.click(screen.getByRole("button", { name: /^Off/ }));
  expect(activeMode()).toBe("Off");
  act(() => finish());
  expect(activeMode()).toBe("Manual");
});

test("an offline zone has no controls", () => {
  openZone(false);
  expect(screen.getByText("Offline")).toBeTruthy();
  expect(screen.queryByRole("slider")).toBeNull();
});
