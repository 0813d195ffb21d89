/*
 * Renders each impact page first and fills the store afterwards, then checks that the counter and
 * the rows of equivalents follow the new savings.
 */
import { act, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderInHome } from "@/components/test-home";
import { getCarbonSavingsSuccess } from "@/state/carbon-savings/actions";
import { CommunityImpact, YourImpact } from "./impact";

/**
 * TREES has an amount but gets no words in the dispatched texts, so it must not turn up as a row.
 */
const savings = (kgco2e: number) => ({ gbpp: 12_345, kgco2e, equivalencies: { CARS: 41.6, TREES: 3 } });
const names = ["CARS", "TREES"];

// The personal counter pads to six digits and the community one to ten; 1234.5 rounds up and reads
// 001,235.
it.each([
  [YourImpact, 1234.5, "001,235"],
  [YourImpact, 1_234_567, "1,234,567"],
  [CommunityImpact, 12_345_678, "0,012,345,678"],
])("counts the carbon that was saved, and what it stands for", (Impact, kgco2e, counter) => {
  const store = renderInHome(<Impact />);
  const both = { personal: savings(kgco2e), community: savings(kgco2e) };
  act(() => {
    store.dispatch(
      getCarbonSavingsSuccess({
        savings: { WARM_WISE: both },
        display: { WARM_WISE: { personal: names, community: names } },
        i18n: {
          WARM_WISE: { en: { CARS: { summary: "$saving cars, $saving in all", desc: "Off the road" } } },
        },
      }),
    );
  });
  expect(screen.getByRole("img", { name: /kilograms of CO2e/ }).textContent).toBe(counter);
  const [row, ...others] = screen.getAllByText("Off the road");
  // 41.6 rounds to 42, and only the first $saving is filled in.
  expect(row?.parentElement?.textContent).toBe("42 cars, $saving in allOff the road");
  expect(others).toEqual([]);
});
