import { BOOST_DEFAULT_TIME_MINUTES, trackingEvents } from "@/state/heating-control/constants";
import { messages } from "@/state/heating-control/messages";
import { useSetBoost } from "@/state/heating-control/operations";
import { getBoostDurationSetting, getRunningBoostDuration } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import { BoostButton } from "./boost-button";
import { BoostControls } from "./boost-controls";

interface BoostControlProps {
  productId: string;
  isBoosting: boolean;
  track: (event: string) => void;
}

/** Starts a boost with the length of the last one, or controls the one that runs. */
export function BoostControl({ productId, isBoosting, track }: BoostControlProps) {
  const lastDuration = useStored(getBoostDurationSetting, productId) ?? BOOST_DEFAULT_TIME_MINUTES;
  const runningDuration = useStored(getRunningBoostDuration, productId);
  const { setBoost, stopBoost, isLoading } = useSetBoost(productId);
  const start = () => {
    track(trackingEvents.BOOST_HEATING);
    void setBoost({ duration: lastDuration });
  };
  const setDuration = (boost: { duration: number }) => {
    track(trackingEvents.SET_HEATING_BOOST_DURATION);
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
      isBoostUpdating={isLoading}
    />
  );
}
