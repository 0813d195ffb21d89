import { act, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderInHome } from "@/components/test-home";
import { getHeatingEfficiencyError, getHeatingEfficiencySuccess } from "@/state/heating-history/actions";
import { HFMInfo } from "./hfm-info";

it("tells a read that has failed from a zone of which nothing is known", () => {
  const store = renderInHome(<HFMInfo id="downstairs" />);
  act(() => void store.dispatch(getHeatingEfficiencyError({ id: "downstairs" })));
  expect(screen.getByRole("alert").textContent).toContain("These figures couldn't be read");
  expect(screen.queryByText("No data available")).toBeNull();
  act(() => void store.dispatch(getHeatingEfficiencySuccess({ id: "downstairs", heatingEfficiency: [] })));
  expect(screen.getByText("No data available")).toBeTruthy();
});
