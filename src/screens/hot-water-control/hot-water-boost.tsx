import { useSelector } from "react-redux";
import { BoostButton } from "@/parts/heating/boost-button";
import { BoostControls } from "@/parts/heating/boost-controls";
import { getConfig } from "@/state/config/selectors";
import { BOOST_DEFAULT_TIME_MINUTES } from "@/state/heating-control/constants";
import { useSetHotWaterBoost } from "@/state/heating-control/hot-water-operations";
import { hotWaterMessages, messages } from "@/state/heating-control/messages";
import { getBoostDurationSetting, getRunningBoostDuration } from "@/state/heating-control/readers";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";

const BOOST_HOT_WATER = "boostHotWater";
const SET_HOT_WATER_BOOST_DURATION = "setHotWaterBoostDuration";

const getDefaultDuration = (state: RootState) =>
  Number(getConfig(state, "products:hotwater:defaultBoostDuration")) || BOOST_DEFAULT_TIME_MINUTES;

interface HotWaterBoostProps {
  productId: string;
  isBoosting: boolean;
  track: (event: string) => void;
}

/** Starts a boost with the length of the last one, or controls the one that runs. */
export function HotWaterBoost({ productId, isBoosting, track }: HotWaterBoostProps) {
  const defaultDuration = useSelector(getDefaultDuration);
  const lastDuration = useStored(getBoostDurationSetting, productId) ?? defaultDuration;
  const runningDuration = useStored(getRunningBoostDuration, productId);
  const { setBoost, stopBoost, isLoading } = useSetHotWaterBoost(productId);
  const start = () => {
    track(BOOST_HOT_WATER);
    void setBoost({ duration: lastDuration });
  };
  const setDuration = (boost: { duration: number }) => {
    track(SET_HOT_WATER_BOOST_DURATION);
    void setBoost(boost);
  };
  if (!isBoosting) return <BoostButton isDisabled={isLoading} onPress={start} />;
  return (
    <BoostControls
      productId={productId}
      boostDuration={runningDuration}
      setBoost={setDuration}
      stopBoost={stopBoost}
      stopMessage={messages.stopBoost}
      durationHint={hotWaterMessages.boostDurationWithType}
      isBoostUpdating={isLoading}
    />
  );
}
