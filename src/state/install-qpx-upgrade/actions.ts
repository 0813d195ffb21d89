import { createAction } from "@reduxjs/toolkit";
import type { Action } from "@/api/actions-service";

const named = (name: string) => `corvel/qpxUpgrade/${name}` as const;

/** What the user had set about a product, and where it lay on the dashboard. */
export interface OldProduct {
  id?: string;
  name?: string;
  position?: string;
  mode?: string;
  schedule?: unknown;
}

/** All that has to outlive an old thermostat, and how far its replacement has come. */
export interface Upgrade {
  homeId: string;
  begunAt: number;
  thermostatId: string;
  /** The receiver. */
  zone: string;
  zoneName: string;
  heating: OldProduct;
  hotWater: OldProduct;
  quickActions: Action[];
  isDeleted?: boolean;
  wasReset?: boolean;
  hasJoined?: boolean;
}

/** Replaces a thermostat by the new one that has joined the hub, or goes on where that was interrupted. */
export const qpxUpgradeStart = createAction(
  named("START"),
  (resolve: () => void, reject: (error?: unknown) => void, thermostatId?: string) => ({
    payload: { resolve, reject, thermostatId },
  }),
);
/** Stops it wherever it is. Nothing is undone. */
export const qpxUpgradeCancel = createAction(named("CANCEL"));
export const qpxUpgradeBegun = createAction<Upgrade>(named("BEGUN"));
export const qpxUpgradeStepDone = createAction<"isDeleted" | "wasReset" | "hasJoined">(named("STEP_DONE"));
export const qpxUpgradeComplete = createAction(named("COMPLETE"));
