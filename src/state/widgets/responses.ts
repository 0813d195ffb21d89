import type { ConfigResponse, WidgetResponse } from "@/phone/widgets";
import { getIsLoggedIn } from "@/state/application/selectors";
import type { HeatingStatus } from "@/state/heating-control/constants";
import { getHeatingStatus } from "@/state/heating-control/readers";
import { getHeatingProducts } from "@/state/heating-control/selectors";
import { getIsActive } from "@/state/holiday-mode/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsNorthAmericaUser } from "@/state/user/selectors";
import { formatNumber } from "@/texts/numbers";
import { NOBODY } from "./signed-out";

const toHalfDegrees = (value: unknown) => Math.round(Number(value ?? 0) * 2) / 2;

/** Widgets speak of °C. Nothing is shown for a missing value or 0. */
const toText = (celsius: number) => (celsius ? `${formatNumber(celsius, 1)}°` : "");

/** The flame that a widget draws for the status of its zone. */
const flameStates: Record<HeatingStatus, string> = {
  PREHEATING: "heating",
  HEATING: "heating",
  HEATING_REACHED: "reached",
  OFF: "off",
  FROST: "off",
};
const getFlameStateForHeatingState = (status: HeatingStatus = "OFF") => flameStates[status];

export function buildWidgetResponse(state: RootState, id: string, isLoggedIn: boolean): WidgetResponse {
  const product = getProductItemById(state, { id });
  return {
    ...NOBODY,
    isLoggedIn,
    isHolidayMode: getIsActive(state, id),
    pmzCount: getHeatingProducts(state).length,
    isRequestedPmzAvailable: product !== undefined,
    insideTempDisplayValue: toText(toHalfDegrees(product?.props.temperature)),
    targetTempDisplayValue: toText(toHalfDegrees(product?.state.target)),
    targetReachedStatus: getFlameStateForHeatingState(getHeatingStatus(state, id)),
  };
}

export const buildConfigResponse = (state: RootState): ConfigResponse => ({
  isLoggedIn: getIsLoggedIn(state),
  areWidgetsSupported: !getIsNorthAmericaUser(state),
  zones: getHeatingProducts(state).map(({ id, state: { name = "" } }) => ({ name, heatingProductId: id })),
});
