/*
 * Checks whose value the field for annual use shows: the store's until the user types, and the
 * user's from then on.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderInHome } from "@/components/test-home";
import { getGasAnnualConsumptionResponse } from "@/state/energy-tariffs/actions";
import { AnnualConsumption } from "./gas-figure-pages";

it("begins with what is stored, also when that comes after the page, and keeps what was typed", () => {
  const store = renderInHome(<AnnualConsumption isEdit />);
  const read = (annual: number) =>
    act(() => void store.dispatch(getGasAnnualConsumptionResponse({ annual })));
  const field = screen.getByLabelText<HTMLInputElement>("Annual use in kWh");
  expect(field.value).toBe("");
  read(12_000);
  expect(field.value).toBe("12000");
  fireEvent.change(field, { target: { value: "" } });
  read(13_000);
  // The emptied text counts as typed, so the 13000 that arrives later doesn't fill the field.
  expect(field.value).toBe("");
});
