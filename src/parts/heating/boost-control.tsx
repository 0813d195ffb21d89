import { BOOST_DEFAULT_TIME_MINUTES } from "@/state/heating-control/constants";
import { messages } from "@/state/heating-control/messages";
import type { useSetBoost } from "@/state/heating-control/operations";
import { getBoostDurationSetting, getRunningBoostDuration } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { BoostButton } from "./boost-button";
import { BoostControls } from "./boost-controls";

interface BoostControlProps {
  productId: string;
  isBoosting: boolean;
  /** The product's own way to start and stop a boost. */
  boost: Pick<ReturnType<typeof useSetBoost>, "setBoost" | "stopBoost" | "isLoading">;
  /** For a first boost, in minutes. */
  defaultDuration?: number;
  /** What a press on the time does. */
  durationHint?: MessageDescriptor;
  track: (event: string) => void;
  /** The names under which reports know a start and another duration. */
  events: { start: string; setDuration: string };
}

/** Starts a boost with the length of the last one, or controls the one that runs. */
export function BoostControl(props: BoostControlProps) {
  const { productId, isBoosting, durationHint, track, events } = props;
  const { defaultDuration = BOOST_DEFAULT_TIME_MINUTES } = props;
  const { setBoost, stopBoost, isLoading } = props.boost;
  const lastDuration = useStored(getBoostDurationSetting, productId) ?? defaultDuration;
  const runningDuration = useStored(getRunningBoostDuration, productId);
  const start = () => {
    track(events.start);
    void setBoost({ duration: lastDuration });
  };
  const setDuration = (boost: { duration: number }) => {
    track(events.setDuration);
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
      durationHint={durationHint}
      isBoostUpdating={isLoading}
    />
  );
}
