import { useSelector } from "react-redux";
import { BoostControl } from "@/parts/heating/boost-control";
import { getConfig } from "@/state/config/selectors";
import { useSetHotWaterBoost } from "@/state/heating-control/hot-water-operations";
import { hotWaterMessages } from "@/state/heating-control/messages";
import type { RootState } from "@/state/root-reducer";

const events = { start: "boostHotWater", setDuration: "setHotWaterBoostDuration" };

/** Nothing where the configuration has none. */
const getDefaultDuration = (state: RootState) =>
  Number(getConfig(state, "products:hotwater:defaultBoostDuration")) || undefined;

interface HotWaterBoostProps {
  productId: string;
  isBoosting: boolean;
  track: (event: string) => void;
}

/** Hot water is boosted as heating is, for a time of its own. */
export const HotWaterBoost = (props: HotWaterBoostProps) => (
  <BoostControl
    {...props}
    boost={useSetHotWaterBoost(props.productId)}
    defaultDuration={useSelector(getDefaultDuration)}
    durationHint={hotWaterMessages.boostDurationWithType}
    events={events}
  />
);
