import type { ThunkAction, ThunkDispatch, UnknownAction } from "@reduxjs/toolkit";
import { useDispatch } from "react-redux";
import { callPhone } from "@/state/application/actions";
import { getConfigText } from "@/state/config/selectors";
import { getEvChargerSupportPhoneNumber } from "@/state/ev-charger/selectors";
import type { RootState } from "@/state/root-reducer";

const callSupport = (): ThunkAction<void, RootState, unknown, UnknownAction> => (dispatch, getState) => {
  const state = getState();
  const number = getEvChargerSupportPhoneNumber(state) ?? getConfigText(state, "help:supportTelephoneNumber");
  dispatch(callPhone(number.replace(/\s/g, "")));
};

/** Calls whoever helps with the charger, or the general support as long as nobody has named them. */
export function useCallSupport() {
  const dispatch = useDispatch<ThunkDispatch<RootState, unknown, UnknownAction>>();
  return () => dispatch(callSupport());
}
