import { getHomeState } from "@/state/homes/feature-selectors";
import { getProductItemById } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { CHARGING_SCHEDULES, chargerStatuses } from "./constants";
import type { Charger } from "./reducer";

interface ById {
  /** Of the charger. */
  id: string;
}

const getSlice = (state: RootState) => getHomeState(state).evCharger;

const UNREAD: Charger = { failed: {} };
/** What is known of a charger besides its node. */
export const getCharger = (state: RootState, { id }: ById): Charger => getSlice(state).chargers[id] ?? UNREAD;

/** What the charger does now; empty text while nobody knows. */
export function getStatus(state: RootState, props: ById): string {
  const { trouble } = getCharger(state, props);
  if (trouble) return trouble;
  const product = getProductItemById(state, props);
  if (product?.props.online === false) return chargerStatuses.OFFLINE;
  const status = product?.props.status;
  if (typeof status !== "string") return "";
  // Chargers have two words for it.
  return status === "COMPLETE" ? chargerStatuses.COMPLETED : status;
}
export const getIsCharging = (state: RootState, props: ById) =>
  getStatus(state, props) === chargerStatuses.CHARGING;

export const getSettings = (state: RootState, props: ById) => getCharger(state, props).settings;
export const getIsSmartCharging = (state: RootState, props: ById) =>
  getCharger(state, props).isSmart ?? false;
export const getIsSecureCharging = (state: RootState, props: ById) =>
  getSettings(state, props)?.secureChargingEnabled ?? false;
/** Whether the car charges in the hours of the cheapest rate. */
export const getFollowsTariff = (state: RootState, props: ById) =>
  getSettings(state, props)?.schedule === CHARGING_SCHEDULES.ECO;

/** Empty text as long as the charger has told none. */
export const getEvChargerFirmwareVersion = (state: RootState, props: ById) =>
  getCharger(state, props).details?.firmwareVersion ?? "";

/** Of the charger that was asked for it last. */
export const getEvChargerSupportPhoneNumber = (state: RootState) => getSlice(state).customerSupportNo;
export const getNotifications = (state: RootState) => getSlice(state).notifications;
export const getHasNotificationsError = (state: RootState) => getSlice(state).hasNotificationsError;
