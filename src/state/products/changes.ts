import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { now } from "@/phone/clock";
import type * as actions from "./actions";

// What a product becomes at once when the user changes it, until the home has answered.

const MINUTE = 60_000;
const FROST_PROTECTION = 7;

type Payload<Name extends keyof typeof actions> = ReturnType<(typeof actions)[Name]>["payload"];

const heatsRooms = ({ type }: ProductItem) => type === typeNames.HEATING || type === typeNames.TRV_CONTROL;

export const calculateBoostEnd = (minutes: number, start = now()) => start + minutes * MINUTE;

export function startBoost(
  product: ProductItem,
  { duration, target }: Payload<"setBoostHeatingTakeEvery">,
  at: number,
): ProductItem {
  const { mode, target: held, status } = product.state;
  const previous = heatsRooms(product) ? { mode, target: held } : { mode, status };
  return {
    ...product,
    props: {
      ...product.props,
      scheduleOverride: true,
      // A boost that is set again returns to what was before the first one.
      previous: mode === "BOOST" ? product.props.previous : previous,
    },
    state: {
      ...product.state,
      mode: "BOOST",
      status: "ON",
      boost: duration,
      boostEnd: calculateBoostEnd(duration, at),
      target: target ?? held,
    },
  };
}

export function stopBoost(
  product: ProductItem,
  { currentScheduledStatus }: Payload<"stopBoostHeatingTakeEvery">,
): ProductItem {
  const previous = { ...product.props.previous };
  // Some records of heating hold the target under this name.
  if (heatsRooms(product) && typeof previous.status === "number") {
    previous.target = previous.status;
    delete previous.status;
  }
  if (previous.mode === "SCHEDULE") previous.status = currentScheduledStatus;
  if (previous.mode === "OFF") previous.status = "OFF";
  const { boost: _, ...state } = product.state;
  const isHeating = product.type === typeNames.HEATING;
  return {
    ...product,
    props: { ...product.props, scheduleOverride: false, ...(isHeating && { working: false }) },
    state: { ...state, ...previous, mode: previous.mode ?? "OFF" },
  };
}

export function changeMode(
  product: ProductItem,
  {
    mode,
    productType,
    cookieTarget,
    defaultTargetTemperature,
    currentSchedule,
    isScheduleOverride,
  }: Payload<"requestChangeProductMode">,
): ProductItem {
  const state: ProductItem["state"] = { ...product.state, mode };
  if (productType === typeNames.HOT_WATER) {
    state.status = mode === "MANUAL" ? "ON" : "OFF";
  }
  if (mode === "SCHEDULE") Object.assign(state, currentSchedule?.value);
  if (heatsRooms(product)) {
    if (mode === "OFF") state.target = state.frostProtection ?? FROST_PROTECTION;
    if (mode === "MANUAL") state.target = Number(cookieTarget || defaultTargetTemperature);
  }
  const props = { ...product.props, working: false };
  return { ...product, state, props: isScheduleOverride ? { ...props, scheduleOverride: false } : props };
}

export const modifyState = (
  product: ProductItem,
  { productStateChanges }: Payload<"modifyProductState">,
): ProductItem => ({ ...product, state: { ...product.state, ...productStateChanges } });
