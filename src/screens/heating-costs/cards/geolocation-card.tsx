import { memo } from "react";
import { useDispatch } from "react-redux";
import { CardCell } from "@/components/cell/card-cell";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { geolocationMessages as messages } from "@/state/geolocation/messages";
import { TRACK_COST_TRACKER_GEOLOCATION_SHOWN, TRACKING_SCREEN_NAME } from "@/state/heating-costs/tracking";
import { useShown } from "../use-shown";
import { CardCellBox } from "./card-box";

const open = () =>
  void corvelNavigate.push(
    screenIds.heatingCostTrackerGeolocationActivation,
    {},
    { statusBar: { style: "light" } },
  );

/** Suggests to let the app know when nobody is at home. */
export const GeolocationCard = memo(function GeolocationCard({ isVisible }: { isVisible: boolean }) {
  const dispatch = useDispatch();
  useShown(isVisible, () =>
    dispatch(trackAction(TRACKING_SCREEN_NAME, TRACK_COST_TRACKER_GEOLOCATION_SHOWN)),
  );
  return (
    <CardCellBox>
      <CardCell text={messages.turnOn} subtext={messages.cardBody} iconLeft="PIN" onPress={open} />
    </CardCellBox>
  );
});
