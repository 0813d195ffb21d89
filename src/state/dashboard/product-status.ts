import { typeNames } from "@/nodes/profile";
import type { ProductItem } from "@/nodes/types";
import { bulbTypes, deviceModes, plugTypes } from "@/nodes/vocabulary";
import type { ScheduleEvent } from "@/nodes/weekly";
import { getIsBulbOrBulbsGroupItselfOn } from "@/state/bulbs/selectors";
import { FROST_PROTECTION_TEMPERATURE, HEATING_OFF_TARGET } from "@/state/heating-control/constants";
import {
  getHolidayModeActive,
  getIsHeatingForValves,
  getOptimumStart,
  getReadyBy,
} from "@/state/heating-control/readers";
import { getProductCurrentScheduleEvent } from "@/state/products/schedule-selectors";
import type { RootState } from "@/state/root-reducer";

// How a product looks on the dashboard, whatever its form.

type CurrentEvent = ScheduleEvent | undefined;

/** The target in force; nothing for a week without events. */
export function getHeatingTarget({ props, state }: ProductItem, event: CurrentEvent): number | undefined {
  const frostProtection = state.frostProtection ?? FROST_PROTECTION_TEMPERATURE;
  if (state.mode === deviceModes.OFF) return frostProtection;
  const isHoliday = props.holidayMode?.isActive;
  const isBySchedule = state.mode === deviceModes.SCHEDULE && !props.scheduleOverride && !isHoliday;
  const target = (isBySchedule ? event?.value.target : state.target) as number | undefined;
  return target === HEATING_OFF_TARGET ? frostProtection : target;
}

export function getHotwaterStatus({ state }: ProductItem, event: CurrentEvent): "ON" | "OFF" {
  if (state.mode === deviceModes.SCHEDULE) return event?.value.status === "ON" ? "ON" : "OFF";
  // Without a mode, the water itself tells.
  return (state.mode ?? state.status ?? "OFF") === "OFF" ? "OFF" : "ON";
}

export const isSensorLeaking = ({ props }: ProductItem) =>
  props.leaking === "LOW" || props.leaking === "HIGH";

type Test = (product: ProductItem, state: RootState) => boolean;

function isHeatingActive(product: ProductItem, state: RootState): boolean {
  const { id, props } = product;
  if (getIsHeatingForValves(state, id)) return true;
  const target = getHeatingTarget(product, getProductCurrentScheduleEvent(state, product));
  if (target === undefined || getHolidayModeActive(state, id)) return false;
  const isWarmEnough = target <= (props.temperature ?? target);
  return !isWarmEnough || (getOptimumStart(state, id) && getReadyBy(state, id));
}

const isHotWaterActive: Test = (product, state) =>
  !getHolidayModeActive(state, product.id) &&
  getHotwaterStatus(product, getProductCurrentScheduleEvent(state, product)) === "ON";

const testsOf = (types: readonly string[], test: Test) =>
  Object.fromEntries(types.map((type) => [type, test]));

const activeTests: Record<string, Test | undefined> = {
  [typeNames.LEAK_SENSOR]: ({ props }) => props.status === "ON",
  [typeNames.CONTACT_SENSOR]: ({ props }) => props.status === "OPEN",
  [typeNames.CORVEL_CAMERA]: ({ state }) => state.mode === "ARMED",
  [typeNames.HEATING]: isHeatingActive,
  [typeNames.HOT_WATER]: isHotWaterActive,
  [typeNames.MOTION_SENSOR]: ({ props }) => props.motion?.status ?? false,
  ...testsOf(bulbTypes, ({ id }, state) => getIsBulbOrBulbsGroupItselfOn(state, id)),
  ...testsOf(plugTypes, ({ state }) => state.status === "ON"),
};

/** Whether a product is drawn in its active colours. */
export function isProductActive(product: ProductItem, state: RootState): boolean {
  return (
    Boolean(product.props.online) && !product.error && (activeTests[product.type]?.(product, state) ?? false)
  );
}
