import { createReducer } from "@reduxjs/toolkit";
import * as actions from "./actions";

interface QpxUpgradeState {
  /** Has begun and isn't complete. The phone keeps it, since the old thermostat is gone by then. */
  upgrade?: actions.Upgrade;
}

const initialState: QpxUpgradeState = {};

export const qpxUpgrade = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.qpxUpgradeBegun, (_, { payload }) => ({ upgrade: payload }))
    .addCase(actions.qpxUpgradeStepDone, ({ upgrade }, { payload }) => {
      if (upgrade) upgrade[payload] = true;
    })
    .addCase(actions.qpxUpgradeComplete, () => initialState);
});
