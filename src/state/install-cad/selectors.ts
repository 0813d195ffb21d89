import type { RootState } from "@/state/root-reducer";
import { initialState } from "./reducer";

const getSetUp = ({ installCAD = initialState }: Partial<Pick<RootState, "installCAD">>) => installCAD;

export const getDeviceInfo = (state: RootState) => getSetUp(state).deviceInfo;
export const getFirmwareVersion = (state: RootState) => getDeviceInfo(state)?.sFirmwareVersion ?? null;
export const getNetworkInfo = (state: RootState) => getSetUp(state).networkInfo;
/** The network that the bridge has joined already. */
export function getNetworkSsid(state: RootState) {
  const info = getNetworkInfo(state);
  return info?.sStatus === "connected" ? info.sSsid : null;
}
export const getShowPermissionPrompt = (state: RootState) => getSetUp(state).showPermissionPrompt;
