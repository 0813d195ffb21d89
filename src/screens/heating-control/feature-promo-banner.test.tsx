import { act, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderInHome } from "@/components/test-home";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { getTariffsError, getTariffsResponse } from "@/state/energy-tariffs/actions";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { FeaturePromoBanner } from "./feature-promo-banner";

it.each([
  ["were read", getTariffsResponse([])],
  ["can't be had", getTariffsError()],
])("leads to the costs once the home's tariffs %s", (_, end) => {
  const store = renderInHome(<FeaturePromoBanner productId="zone" />);
  act(() => {
    store.dispatch(receiveFeatureFlags({ heatingCostCalculator: true }));
    store.dispatch(receiveAppSettings({}));
  });
  const bar = () => screen.queryByRole("button", { name: "Spendmark" });
  expect(bar()).toBeNull();
  act(() => void store.dispatch(end));
  expect(bar()).not.toBeNull();
});
