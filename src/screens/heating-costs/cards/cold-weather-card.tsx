import { memo } from "react";
import { useDispatch } from "react-redux";
import { WarningBox } from "@/components/warning-box/warning-box";
import { trackAction } from "@/state/analytics/actions";
import { getConfigJS } from "@/state/config/selectors";
import { TRACK_COST_TRACKER_COLD_WEATHER_SHOWN, TRACKING_SCREEN_NAME } from "@/state/heating-costs/tracking";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { useShown } from "../use-shown";
import { CardBox } from "./card-box";
import { coldWeatherMessages as messages } from "./messages";

interface ColdWeatherCardProps {
  /** By how much the month may go over its budget, in pounds. */
  difference?: number;
  isVisible: boolean;
}

/** Warns that the month costs more because it is cold. */
export const ColdWeatherCard = memo(function ColdWeatherCard(props: ColdWeatherCardProps) {
  const { difference = 0, isVisible } = props;
  const dispatch = useDispatch();
  const currencySymbol = useStored(getConfigJS, "currencySymbol");
  useShown(isVisible, () =>
    dispatch(trackAction(TRACKING_SCREEN_NAME, TRACK_COST_TRACKER_COLD_WEATHER_SHOWN)),
  );
  const text = formatMessage(messages.coldWeatherAlertBody, { currencySymbol, difference });
  return (
    <CardBox>
      <WarningBox
        isCranberry
        isMedium
        noTitle
        showIconRight
        icon="FROST_PROTECTION"
        text={text}
        a11yLabel={`${formatMessage(messages.coldWeatherAlert)}. ${text}`}
      />
    </CardBox>
  );
});
