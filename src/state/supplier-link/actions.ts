import { createAction } from "@reduxjs/toolkit";
import type { SupplierLogin, SupplierTokens, SupplyAddress } from "@/api/supplier-account";
import type { Secret } from "@/log/secret";
import type { TokenError } from "./errors";

const PREFIX = "corvel/qvo";

/** Signs in to the supplier's account and links it to the current home. */
export const qvoSmartMeterLogin = createAction<SupplierLogin>(`${PREFIX}/QVO_SMART_METER_LOGIN`);
/** Signs in, and no more. */
export const qvoHeatingLogin = createAction<SupplierLogin>(`${PREFIX}/QVO_HEATING_LOGIN`);

/** The first step of both, by itself. */
export const fetchAccessToken = createAction<SupplierLogin>(`${PREFIX}/FETCH_ACCESS_TOKEN`);
export const fetchAccessTokenSuccess = createAction<SupplierTokens>(`${PREFIX}/FETCH_ACCESS_TOKEN_SUCCESS`);
export const fetchAccessTokenError = createAction<{ isLocked: boolean; tokenError: TokenError }>(
  `${PREFIX}/FETCH_ACCESS_TOKEN_ERROR`,
);

/** Whose token it is, as the supplier tells it. */
export interface TokenInfo {
  client?: unknown;
  expiresAt?: unknown;
  userContext?: unknown;
}
export const fetchTokenInfo = createAction(`${PREFIX}/FETCH_TOKEN_INFO`);
export const fetchTokenInfoSuccess = createAction<{ data?: TokenInfo }>(`${PREFIX}/FETCH_TOKEN_INFO_SUCCESS`);
export const fetchTokenInfoError = createAction(`${PREFIX}/FETCH_TOKEN_INFO_ERROR`);

interface Link {
  accessToken: Secret;
  /** The id of the address that the user has chosen. */
  address?: string;
}
export const qvoSmartMeterLinkAccount = createAction<Link>(`${PREFIX}/QVO_SMART_METER_LINK_ACCOUNT`);
export const qvoSmartMeterLinkAccountSuccess = createAction(`${PREFIX}/QVO_SMART_METER_LINK_ACCOUNT_SUCCESS`);
export const qvoSmartMeterLinkAccountError = createAction<{ addresses?: SupplyAddress[]; error?: string }>(
  `${PREFIX}/QVO_SMART_METER_LINK_ACCOUNT_ERROR`,
);
export const qvoSmartMeterClearError = createAction(`${PREFIX}/QVO_SMART_METER_CLEAR_ERROR`);

/** Forgets the sign-in and the link, and ends what is still under way. */
export const resetQVOState = createAction(`${PREFIX}/RESET_QVO_STATE`);
