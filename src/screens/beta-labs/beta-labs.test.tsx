import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { getIsBetaLabsDashboardEnabled } from "@/state/beta-labs/selectors";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { BetaLabs } from "./beta-labs";

const flags = { BetaLabs: true, BetaLabsFeatureDashboardEvolution: true, BetaLabsFeatureUnknown: true };

function openLabs(own: object = {}) {
  const setRoot = vi.spyOn(corvelNavigate, "setRoot").mockResolvedValue();
  const popToRoot = vi.spyOn(corvelNavigate, "popToRoot").mockResolvedValue();
  const store = renderInHome(<BetaLabs />);
  act(() => void store.dispatch(receiveFeatureFlags({ ...flags, ...own })));
  return { store, setRoot, popToRoot };
}

test("a feature shows what the account holds, and a change makes the home anew", () => {
  const { store, setRoot, popToRoot } = openLabs();
  const toggle = screen.getByRole("switch");
  expect(getIsBetaLabsDashboardEnabled(store.getState())).toBe(false);
  act(
    () =>
      void store.dispatch(receiveAppSettings({ "corvel-beta-labs-BetaLabsFeatureDashboardEvolution": true })),
  );
  expect(toggle.getAttribute("aria-checked")).toBe("true");
  expect(getIsBetaLabsDashboardEnabled(store.getState())).toBe(true);

  // Two presses restore the setting, but the dashboard may have been drawn in between.
  fireEvent.click(toggle);
  expect(getIsBetaLabsDashboardEnabled(store.getState())).toBe(false);
  fireEvent.click(toggle);
  fireEvent.click(screen.getByRole("button", { name: "Back" }));
  expect(setRoot).toHaveBeenCalledWith(screenIds.postAuth);
  expect(popToRoot).not.toHaveBeenCalled();
});

test("a feature that is held back has no row, and leaving without a change leaves the home alone", () => {
  const { setRoot, popToRoot } = openLabs({ BetaLabsFeatureDashboardEvolution: false });
  expect(screen.queryByRole("switch")).toBeNull();
  fireEvent.click(screen.getByRole("button", { name: "Back" }));
  expect(popToRoot).toHaveBeenCalled();
  expect(setRoot).not.toHaveBeenCalled();
});
