import type { RootState } from "@/state/root-reducer";
import { initialState } from "./reducer";

const getSetUp = ({ installLeakSensor = initialState }: Partial<Pick<RootState, "installLeakSensor">>) =>
  installLeakSensor;

/** The hardware identifier of the sensor that is being set up. */
export const getDeviceUid = (state: RootState) => String(getSetUp(state).deviceInfo.UID ?? "");
export const getInstalledDeviceId = (state: RootState) => getSetUp(state).deviceId ?? "";
export const getLeakConnectionStatus = (state: RootState) => getSetUp(state).leakConnectionStatus ?? "";
