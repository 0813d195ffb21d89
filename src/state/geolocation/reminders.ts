import type { GeofenceNotificationPayload } from "@/phone/geofences";
import { getHeatingTarget } from "@/state/dashboard/product-status";
import { getProductCurrentScheduleEvent } from "@/state/products/schedule-selectors";
import { getFirstOnlineHeatingProductId, getOnlineHeating } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { formatMessage } from "@/texts/format-message";
import { getTranslation } from "@/texts/translations";
import { ARRIVING_TITLE, copyKeys, LEAVING_TITLE } from "./messages";
import type { GeofenceTemperature } from "./reducer";
import { getArrivingTemperature, getLeavingTemperature } from "./selectors";

/** What the phone calls its two fences. */
export const ARRIVING = "arriving";
export const LEAVING = "leaving";
export type FenceIdentifier = typeof ARRIVING | typeof LEAVING;

export interface Zone {
  id: string;
  name?: string;
  /** In °C, as it is in force now. */
  target?: number;
}

/** Which text a reminder has, and the zone that it names. */
interface GeofenceNotificationCopy {
  key: string;
  params: { temperature: number; zone?: string };
  id?: string;
}

type NeedsChange = (zone: Zone, { targetTemperature }: GeofenceTemperature) => boolean;

const isTooWarm: NeedsChange = ({ target = 0 }, { targetTemperature }) => target > targetTemperature;
const isTooCold: NeedsChange = ({ target = Number.POSITIVE_INFINITY }, { targetTemperature }) =>
  target < targetTemperature;

/** The text for a home's zones; nothing if all of them are as the user wants them. */
export function getNotification(
  zones: readonly Zone[],
  leavingTemperature: GeofenceTemperature,
  arrivingTemperature: GeofenceTemperature,
  identifier: FenceIdentifier,
): GeofenceNotificationCopy | undefined {
  const isLeaving = identifier === LEAVING;
  const wanted = isLeaving ? leavingTemperature : arrivingTemperature;
  const [zone, ...others] = zones.filter((each) => (isLeaving ? isTooWarm : isTooCold)(each, wanted));
  if (!zone) return undefined;
  if (others.length > 0) {
    const { changeMultiZoneHeatingLeaving, changeMultiZoneHeatingArriving } = copyKeys;
    return {
      key: isLeaving ? changeMultiZoneHeatingLeaving : changeMultiZoneHeatingArriving,
      params: { temperature: wanted.targetTemperature },
    };
  }
  const { id, name, target: temperature = 0 } = zone;
  return zones.length > 1 && name
    ? { key: copyKeys.changeZoneHeating, params: { zone: name, temperature }, id }
    : { key: copyKeys.changeHeating, params: { temperature }, id };
}

const getZones = (state: RootState): Zone[] =>
  getOnlineHeating(state).map((product) => ({
    id: product.id,
    name: product.state.name,
    target: getHeatingTarget(product, getProductCurrentScheduleEvent(state, product)),
  }));

/** What somebody who crosses a fence is told now; nothing if there is no need. */
export function getGeofenceNotificationPayload(
  state: RootState,
  identifier: FenceIdentifier,
): GeofenceNotificationPayload | undefined {
  const temperatures = [getLeavingTemperature(state), getArrivingTemperature(state)] as const;
  const copy = getNotification(getZones(state), ...temperatures, identifier);
  if (!copy) return undefined;
  return {
    title: getTranslation(identifier === ARRIVING ? ARRIVING_TITLE : LEAVING_TITLE),
    body: formatMessage({ id: copy.key }, copy.params),
    triggeringNodeId: copy.id ?? getFirstOnlineHeatingProductId(state) ?? "",
  };
}
