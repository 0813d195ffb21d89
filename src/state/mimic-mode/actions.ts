import { createAction } from "@reduxjs/toolkit";
import type { MimicMode } from "@/nodes/hub/mimic-mode";

/** A light or a group of lights, and whether it takes part. */
export interface MimicItem {
  id: string;
  include: boolean;
}

interface Settings extends Omit<MimicMode, "consumers"> {
  items: readonly MimicItem[];
}

/** Saves the settings, and with `enabled` has the hub follow them. */
export const startMimicMode = createAction<Settings>("corvel/mimic/START_MIMIC_DETAILS");
export const stopMimicMode = createAction("corvel/mimic/STOP_MIMIC_DETAILS");
export const updateMimicMode = createAction<Partial<MimicMode>>("corvel/mimic/UPDATE_MIMIC_DETAILS");
/** The home has taken the settings. It may still have to create what holds them. */
export const gotMimicDetails = createAction<Partial<MimicMode> & { pollForNodeCreation?: string }>(
  "corvel/mimic/GOT_MIMIC_DETAILS",
);
/** The home has refused them. Gives what was known before. */
export const mimicModeFailed = createAction<Partial<MimicMode>>("corvel/mimic/MIMIC_MODE_FAILED");
/** What holds the settings is there, or won't come any more. */
export const mimicModeCreated = createAction("corvel/mimic/MIMIC_MODE_CREATED");
