import { encode } from "@/nodes/encode";
import { mordellNodeUpdate, waterHeaterEncoders } from "@/nodes/encoders";
import type { HotWaterMode } from "@/nodes/heating/hot-water";
import type { HotWaterState } from "@/nodes/heating/hot-water-encoder";
import { BOOST_DURATION } from "@/state/app-settings/keys";
import { type Change, change } from "@/state/nodes/change";
import { getPreviousMode } from "./readers";
import { noteWith, remember } from "./remembered";

// What can be changed about hot water, by the id of its product.

const updateHotWater = (id: string, state: HotWaterState): Change =>
  change((nodes) => encode(id, "hotwater", state, nodes));

export const changeHotWaterMode = (id: string, mode: Exclude<HotWaterMode, "BOOST">): Change =>
  updateHotWater(id, { mode });

/** Starts a boost, or gives the running one another length in minutes. */
export const boostHotWater =
  (id: string, duration: number): Change =>
  (dispatch) =>
    noteWith(dispatch(updateHotWater(id, { mode: "BOOST", boost: duration })), () =>
      dispatch(remember(BOOST_DURATION, id, duration)),
    );

/** Returns to what was before the boost. Where that isn't known, the home has to know it. */
export const stopHotWaterBoost =
  (id: string): Change =>
  (dispatch, getState) => {
    const mode = getPreviousMode(getState(), id);
    return dispatch(updateHotWater(id, mode ? { mode } : { boost: 0 }));
  };

/** Lets the next event begin now. */
export const advanceHotWater = (id: string): Change =>
  change(() => [mordellNodeUpdate(id, [waterHeaterEncoders.temporaryOperatingModeOverride("ADVANCE")])]);
