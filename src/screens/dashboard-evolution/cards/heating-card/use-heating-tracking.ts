import { useDispatch } from "react-redux";
import { trackAction } from "@/state/analytics/actions";
import { DASHBOARD_QA_SCREEN_NAME } from "@/state/dashboard/node-filters";

/** The names under which analytics know what is tapped on a heating card. */
export const heatingEventIds = {
  tapTurnOn: "TapHeatingTurnOn",
  tapTurnOff: "TapHeatingTurnOff",
  tapTurnOffConfirm: "TapHeatingTurnOffConfirm",
  tapTurnOffCancel: "TapHeatingTurnOffCancel",
  tapBoost: "TapHeatingBoost",
  tapStopBoost: "TapHeatingStopBoost",
  tapSkip: "TapHeatingSkip",
  tapSkipConfirm: "TapHeatingSkipConfirm",
  tapSkipCancel: "TapHeatingSkipCancel",
} as const;

export function useHeatingTracking() {
  const dispatch = useDispatch();
  return (event: keyof typeof heatingEventIds) =>
    void dispatch(trackAction(DASHBOARD_QA_SCREEN_NAME, heatingEventIds[event]));
}
