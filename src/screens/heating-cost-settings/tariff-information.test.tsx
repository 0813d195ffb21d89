/*
 * Tests the gas tariff page against a store that is filled by dispatching the answers of the
 * requests. Rows are found as buttons by their accessible name, which holds both title and value,
 * so one pattern can check either. The first two tests go through show, which fills the page; the
 * last one renders it bare, to begin with a failed reading.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import type { Tariff } from "@/api/energy-tariffs";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getAlertItems } from "@/state/alerts/selectors";
import {
  getGasAnnualConsumptionResponse,
  getTariffsError,
  getTariffsPermision,
  getTariffsResponse,
} from "@/state/energy-tariffs/actions";
import { TariffInformation } from "./tariff-information";

const gas = (supplier: string, rest: Partial<Tariff>): Tariff => ({ energyType: "GAS", supplier, ...rest });

/**
 * Can be called more than once in a test: cleanup takes the former page away first, so that a
 * query doesn't find the rows of two pages.
 */
async function show(tariffs: Tariff[], editTariffEnabled = true) {
  cleanup();
  const store = renderInHome(<TariffInformation />);
  store.dispatch(getTariffsResponse(tariffs));
  store.dispatch(getTariffsPermision({ editTariffEnabled }));
  store.dispatch(getGasAnnualConsumptionResponse({ annual: 12_000 }));
  // The consumption is dispatched last, so once its figure is on the page the tariffs and the
  // right to edit are in the store as well.
  await vi.waitFor(() => screen.getByText("12000"));
  return store;
}
const row = (name: RegExp) => screen.getByRole("button", { name });

it("shows the tariff of the supplier's own account before one that was typed, as it is stored", async () => {
  const typed = gas("other", { unitRates: [{ rate: 5 }], standingCharge: 20, standingChargeRate: "DAY" });
  const read = gas("Kelvane Energy", {
    unitRates: [{ rate: 27.22 }],
    standingCharge: 31,
    standingChargeRate: "NONE",
  });
  // The typed tariff comes first in the list, so the other one can't win by its place.
  await show([typed, read]);
  row(/27\.22/);
  row(/No standing charge/);
  await show([typed]);
  // textContent runs title and value together, hence the 5 straight after the unit.
  expect([row(/unit rate/).textContent, row(/Standing charge/).textContent]).toEqual([
    "Gas unit rate (p/kWh)5",
    "Standing charge (p/day)20",
  ]);
});

it("opens the page of a figure, but not for those who may not change it", async () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  // With the right to edit but no tariff, the consumption still leads to its own page, while the
  // unit rate leads to the one for entering a tariff.
  await show([]);
  fireEvent.click(row(/Annual/));
  expect(push).toHaveBeenCalledWith(
    screenIds.gasAnnualConsumption,
    expect.objectContaining({ isEdit: true }),
  );
  // Where there is no tariff to change, it is entered.
  fireEvent.click(row(/unit rate/));
  expect(push).toHaveBeenLastCalledWith(screenIds.addGasTariffInfo, expect.anything());
  const store = await show([], false);
  fireEvent.click(row(/Annual/));
  // Still the two pushes from before: without the right, the press opens nothing and raises an
  // alert instead.
  expect(push).toHaveBeenCalledTimes(2);
  expect(getAlertItems(store.getState())).toHaveLength(1);
});

it("says that the tariff can't be had, and tries again", () => {
  const store = renderInHome(<TariffInformation />);
  // act has React draw the failure before the next line, whose query looks once and doesn't wait.
  act(() => void store.dispatch(getTariffsError()));
  expect(screen.queryByRole("button", { name: /unit rate/ })).toBeNull();
  screen.getByText("We can’t show your gas tariff at the moment.");
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  // An empty list counts as read, so the rows appear although there is no tariff to fill them.
  act(() => void store.dispatch(getTariffsResponse([])));
  row(/unit rate/);
});
