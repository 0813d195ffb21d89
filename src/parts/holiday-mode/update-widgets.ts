import type { ThunkAction, UnknownAction } from "@reduxjs/toolkit";
import { formatTemperature } from "@/components/temperature/format-temperature";
import { getStatusType, type StatusType, statusTypes } from "@/parts/heating/status-type";
import { isIos } from "@/phone/profile";
import { InformationWidget, WidgetChecker, type WidgetResponse } from "@/phone/widgets";
import { setInfoWidgetRequestFinished } from "@/state/application/actions";
import { getIsLoggedIn } from "@/state/application/selectors";
import { getHeatingProducts } from "@/state/heating-control/selectors";
import { getIsActive } from "@/state/holiday-mode/selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

const toHalfDegrees = (value: unknown) => Math.round(Number(value ?? 0) * 2) / 2;
const toText = (celsius: number) => formatTemperature(celsius, "C", 1);

/** The flame that a widget draws for the status of its zone. */
function getFlameState(statusType: StatusType | undefined): string {
  if (statusType === statusTypes.HEATING) return "heating";
  return statusType === statusTypes.HEATING_REACHED ? "reached" : "off";
}

function describeZone(state: RootState, id: string): WidgetResponse {
  const product = getProductItemById(state, { id });
  return {
    isLoggedIn: getIsLoggedIn(state),
    isHolidayMode: getIsActive(state),
    pmzCount: getHeatingProducts(state).length,
    isRequestedPmzAvailable: product !== undefined,
    insideTempDisplayValue: toText(toHalfDegrees(product?.props.temperature)),
    targetTempDisplayValue: toText(toHalfDegrees(product?.state.target)),
    outsideTempDisplayValue: "",
    targetReachedStatus: getFlameState(product && getStatusType(state, { id })),
    postCodeDisplayValue: "PC",
    weatherTypeDisplayValue: "weather_not_available",
  };
}

/** Draws every information widget of the phone's home screen anew. An iPhone has none. */
export const updateWidgets =
  (): ThunkAction<Promise<void>, RootState, unknown, UnknownAction> => async (dispatch, getState) => {
    if (isIos()) return;
    if (await WidgetChecker.isInformationWidgets()) {
      const widgets = Object.entries(await InformationWidget.getWidgets());
      await Promise.all(
        widgets.map(([widgetId, productId]) =>
          InformationWidget.update(widgetId, describeZone(getState(), productId)),
        ),
      );
    }
    dispatch(setInfoWidgetRequestFinished());
  };
