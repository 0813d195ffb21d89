import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch } from "react-redux";
import { trackAction, trackView } from "@/state/analytics/actions";
import { SEEN_HEATING_HISTORY } from "@/state/app-settings/keys";
import { useAppSettings } from "@/state/app-settings/use-app-settings";
import * as constants from "@/state/heating-history/constants";
import { selectorViewTypes } from "./view-types";

const { viewTypesShort: views } = constants;
const order = selectorViewTypes.map(({ value }) => views[value]);
const trackedNames = {
  D: constants.TRACKING_SCREEN_VIEW_TYPE_DAYS,
  W: constants.TRACKING_SCREEN_VIEW_TYPE_WEEKS,
  Y: constants.TRACKING_SCREEN_VIEW_TYPE_YEARS,
};
const tapEvents = { D: undefined, W: constants.TAP_WEEKLY_VIEW, Y: constants.TAP_YEARLY_VIEW };

export interface InitialView {
  type: constants.ViewType;
  /** The page to begin with. */
  period?: number;
}

export interface View extends InitialView {
  /** Tells it from the one that was open before. */
  number: number;
}

const today: InitialView = { type: views.DAYS };

/** Which view of a history is open, and whether it shows time or money. */
export function useView(initialView = today) {
  const dispatch = useDispatch();
  const [view, setView] = useState<View>({ ...initialView, number: 0 });
  const [showCost, setShowCost] = useState(false);
  const [given, setGiven] = useState(initialView);
  const open = (next: InitialView) => setView({ ...next, number: view.number + 1 });
  // Whoever leads back to an open history wants a certain page of it.
  if (given !== initialView) {
    setGiven(initialView);
    open(initialView);
  }
  useEffect(() => {
    dispatch(trackView(constants.TRACKING_SCREEN_NAME, { viewType: trackedNames[view.type] }));
  }, [dispatch, view.type]);

  const { getKey, setKey, appSettingsLoaded } = useAppSettings(SEEN_HEATING_HISTORY);
  const noteVisit = useEffectEvent(() => getKey() || setKey(true));
  useEffect(() => {
    if (appSettingsLoaded) noteVisit();
  }, [appSettingsLoaded]);

  return {
    view,
    showCost,
    controls: {
      selectedTimePeriod: order.indexOf(view.type),
      selectedCost: showCost,
      onViewChange(index: number) {
        const type = order[index] ?? view.type;
        open({ type });
        const event = tapEvents[type];
        if (event) dispatch(trackAction(constants.TRACKING_SCREEN_NAME, event));
      },
      onToggleCost: (index: number) => setShowCost(index === 1),
    },
  };
}
