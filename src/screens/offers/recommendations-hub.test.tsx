/*
 * Renders the hub against a test store and replaces its recommendations three times, to check that
 * no card of an earlier list stays behind.
 */
import { act, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderInHome } from "@/components/test-home";
import { boxeverItemsRefreshed } from "@/state/offers/actions";
import { RecommendationsHub } from "./recommendations-hub";

it("shows each pack of a product, also after the list has changed", () => {
  const store = renderInHome(<RecommendationsHub />);
  const plug = (price: string) => ({ title: "Plug", price });
  // Title and price differ in part between the packs, so the title alone would give three equal
  // keys.
  for (const boxeverItems of [
    [plug("£29"), plug("£55"), plug("£80")],
    [plug("£80"), { title: "Bulb" }],
    [plug("£29")],
  ]) {
    act(() => void store.dispatch(boxeverItemsRefreshed({ boxeverItems })));
  }
  expect(screen.getAllByText("Plug")).toHaveLength(1);
  expect(screen.getByText("£29")).toBeDefined();
});
