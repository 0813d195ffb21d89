import { typeNames } from "@/nodes/profile";
import { platformNow } from "@/phone/clock";
import { getActiveHeatingActionsByProductId } from "@/state/automations/selectors";
import {
  getActionsOrderedByCustomisationList,
  getDashboardItemPositionById,
} from "@/state/dashboard/selectors";
import { getDeviceById, getDeviceItems, getIsDevicesLoaded } from "@/state/devices/selectors";
import { getThermostatsForQPXUpgrade } from "@/state/devices/zone-selectors";
import { getPreviousMode } from "@/state/heating-control/readers";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getSchedule } from "@/state/products/schedule-selectors";
import { getModeForProduct, getNameForProduct } from "@/state/products/selectors";
import { getSameZoneProductIdByType } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import type { OldProduct, Upgrade } from "./actions";

/** For a receiver that was reset to join the home again. */
const LONGEST_ABSENCE = 24 * 3_600_000;

/** Whether there is no receiver any more whose thermostat could be replaced. */
function isGone(state: RootState, { zone, begunAt, hasJoined }: Upgrade): boolean {
  if (!getIsDevicesLoaded(state) || getDeviceById(state, { id: zone })) return false;
  return hasJoined === true || platformNow() - begunAt > LONGEST_ABSENCE;
}

/** The replacement that was interrupted in the current home. */
export function getUnfinishedUpgrade(state: RootState): Upgrade | undefined {
  const { upgrade } = state.qpxUpgrade;
  return upgrade?.homeId === getCurrentHomeId(state) && !isGone(state, upgrade) ? upgrade : undefined;
}

/** A thermostat that belongs to no receiver yet: it may have joined in an earlier search. */
export const getFreeThermostatId = (state: RootState) =>
  getDeviceItems(state).find(
    ({ type, props }) => type === typeNames.THERMOSTAT_UI && !props.zone && props.online,
  )?.id;

function describeProduct(state: RootState, zone: string, type: string): OldProduct {
  const id = getSameZoneProductIdByType(state, { zone, type });
  if (!id) return {};
  const mode = getModeForProduct(state, { id });
  return {
    id,
    name: getNameForProduct(state, { id }),
    position: getDashboardItemPositionById(state, { id }),
    // A boost ends by itself, and then what was before it holds.
    mode: mode === "BOOST" ? (getPreviousMode(state, id) ?? "SCHEDULE") : mode,
    schedule: getSchedule(state, { id }),
  };
}

/** All that a zone would lose with its thermostat. Without an id, it is the first that can be replaced. */
export function takeSnapshot(state: RootState, thermostatId?: string): Upgrade | undefined {
  const thermostats = getThermostatsForQPXUpgrade(state);
  const thermostat = thermostatId ? thermostats.find(({ id }) => id === thermostatId) : thermostats[0];
  if (!thermostat) return undefined;
  const zone = String(thermostat.props.zone ?? "");
  const heating = describeProduct(state, zone, typeNames.HEATING);
  const onDashboard = new Set(getActionsOrderedByCustomisationList(state).map(({ id }) => id));
  return {
    homeId: getCurrentHomeId(state),
    begunAt: platformNow(),
    thermostatId: thermostat.id,
    zone,
    zoneName: String(getDeviceById(state, { id: zone })?.state.zoneName ?? heating.name ?? ""),
    heating,
    hotWater: describeProduct(state, zone, typeNames.HOT_WATER),
    quickActions: getActiveHeatingActionsByProductId(state, { id: thermostat.id }).filter(({ id }) =>
      onDashboard.has(id),
    ),
  };
}
