import type { RootState } from "@/state/root-reducer";
import type { SupplierLinkState } from "./reducer";

const read =
  <Name extends keyof SupplierLinkState>(name: Name) =>
  (state: RootState) =>
    state.qvo[name];

export const getAccessToken = read("accessToken");
export const getRefreshToken = read("refreshToken");
export const getFetchingToken = read("isFetching");
export const getFetchingTokenInfo = read("fetchingTokenInfo");
export const getAccessTokenLocked = read("isLocked");
export const getAccessTokenError = read("tokenError");
export const getTokenInfo = read("info");
export const getAddresses = read("addresses");
export const getSmartMeterAccountLinking = read("smartMeterAccountLinking");
export const getSmartMeterLinkingError = read("smartMeterLinkingError");
export const getSmartMeterAccountLinked = read("smartMeterAccountLinked");
