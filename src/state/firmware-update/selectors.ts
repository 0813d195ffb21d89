import type { RootState } from "@/state/root-reducer";
import type { FirmwareEntry } from "./reducer";

interface ById {
  id: string;
}

const NOTHING: FirmwareEntry = {};

export const getFirmwareUpdateState = (state: RootState, { id }: ById) => state.firmwareUpdate[id] ?? NOTHING;
export const getFirmwareUpdateIsAvailable = (state: RootState, props: ById) =>
  getFirmwareUpdateState(state, props).isAvailable ?? false;
export const getFirmwareUpdateIsInProgress = (state: RootState, props: ById) =>
  getFirmwareUpdateState(state, props).isInProgress ?? false;

/** Whether there is new firmware that the camera isn't installing yet. */
export const getIsUpdateBadgeVisible = (state: RootState, props: ById) =>
  getFirmwareUpdateIsAvailable(state, props) && !getFirmwareUpdateIsInProgress(state, props);
