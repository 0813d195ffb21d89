/*
 * Decides whether somebody who crosses a fence needs a reminder, and what it says. The state is
 * reduced to plain zones with their current targets, which are compared with the temperature
 * wanted for that direction. The first of three tests that fits picks the text: several zones are
 * wrong, one among others is, or the only one is. getNotification does this without the state;
 * getGeofenceNotificationPayload supplies the zones and turns the result into words.
 */
import type { GeofenceNotificationPayload } from "@/phone/geofences";
import { getHeatingTarget } from "@/state/dashboard/product-status";
import { getProductCurrentScheduleEvent } from "@/state/products/schedule-selectors";
import { getFirstOnlineHeatingProductId, getOnlineHeating } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { formatMessage } from "@/texts/format-message";
import { getTranslation } from "@/texts/translations";
import { ARRIVING, LEAVING } from "./constants";
import { ARRIVING_TITLE, copyKeys, LEAVING_TITLE } from "./messages";
import type { GeofenceTemperature } from "./reducer";
import { getArrivingTemperature, getLeavingTemperature } from "./selectors";

export type FenceIdentifier = typeof ARRIVING | typeof LEAVING;

export interface Zone {
  id: string;
  name?: string;
  /** In °C, as it is in force now. */
  target?: number;
}

/** Which text a reminder has, and the zone that it names. */
interface GeofenceNotificationCopy {
  /**
   * The id of a message, which formatMessage fills with the params.
   */
  key: string;
  /**
   * The wanted temperature when several zones are wrong, otherwise the current target of the one
   * zone.
   */
  params: { temperature: number; zone?: string };
  /**
   * Set only for a named zone; otherwise the payload points to the first online heating product.
   */
  id?: string;
}

type Wanted = Pick<GeofenceTemperature, "targetTemperature">;
type NeedsChange = (zone: Zone, wanted: Wanted) => boolean;

/**
 * A zone without a target counts as 0° here and as infinitely warm below, so with wanted
 * temperatures of 0° or more it never causes a reminder.
 */
const isTooWarm: NeedsChange = ({ target = 0 }, { targetTemperature }) => target > targetTemperature;
const isTooCold: NeedsChange = ({ target = Number.POSITIVE_INFINITY }, { targetTemperature }) =>
  target < targetTemperature;

/**
 * Needs at least two: zones at 18° and 7° against a wanted 10° give one that is too warm, so this
 * says no.
 */
const several = (needsChange: NeedsChange) => (wanted: Wanted) => (zones: readonly Zone[]) =>
  zones.filter((zone) => needsChange(zone, wanted)).length > 1;
const one = (needsChange: NeedsChange) => (wanted: Wanted) => (zones: readonly Zone[]) =>
  zones.find((zone) => needsChange(zone, wanted));
/** Only where there are others does a zone need its name. */
const oneOfSeveral = (needsChange: NeedsChange) => (wanted: Wanted) => (zones: readonly Zone[]) =>
  zones.length > 1 ? one(needsChange)(wanted)(zones) : undefined;

// Which zones of a home aren't as the user wants them. They are asked in this order.
export const multiZoneLeaving = several(isTooWarm);
export const multiZoneArriving = several(isTooCold);
export const zoneLeaving = oneOfSeveral(isTooWarm);
export const zoneArriving = oneOfSeveral(isTooCold);
export const singleZoneLeaving = one(isTooWarm);
export const singleZoneArriving = one(isTooCold);

/**
 * Both directions have the same shape, so getNotification runs the same steps for either.
 */
const tests = {
  [LEAVING]: {
    multiZone: multiZoneLeaving,
    zone: zoneLeaving,
    singleZone: singleZoneLeaving,
    multiZoneKey: copyKeys.changeMultiZoneHeatingLeaving,
  },
  [ARRIVING]: {
    multiZone: multiZoneArriving,
    zone: zoneArriving,
    singleZone: singleZoneArriving,
    multiZoneKey: copyKeys.changeMultiZoneHeatingArriving,
  },
};

/** The text for a home's zones; nothing if all of them are as the user wants them. */
export function getNotification(
  zones: readonly Zone[],
  leavingTemperature: GeofenceTemperature,
  arrivingTemperature: GeofenceTemperature,
  identifier: FenceIdentifier,
): GeofenceNotificationCopy | undefined {
  const wanted = identifier === LEAVING ? leavingTemperature : arrivingTemperature;
  const { multiZone, zone, singleZone, multiZoneKey } = tests[identifier];
  if (multiZone(wanted)(zones)) {
    return { key: multiZoneKey, params: { temperature: wanted.targetTemperature } };
  }
  // From here on at most one zone is wrong.
  const named = zone(wanted)(zones);
  if (named) {
    const { id, name = "", target: temperature = 0 } = named;
    return { key: copyKeys.changeZoneHeating, params: { zone: name, temperature }, id };
  }
  // A zone found here is the only one of the home, since one among several was returned above. No
  // match gives undefined.
  const single = singleZone(wanted)(zones);
  return single && { key: copyKeys.changeHeating, params: { temperature: single.target ?? 0 } };
}

/**
 * The target takes the current schedule event into account, so the same zone can give another
 * reminder later in the day.
 */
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
  // In the order of getNotification's parameters, leaving before arriving; both have the same
  // type, so a swap would compile.
  const temperatures = [getLeavingTemperature(state), getArrivingTemperature(state)] as const;
  const copy = getNotification(getZones(state), ...temperatures, identifier);
  if (!copy) return undefined;
  return {
    title: getTranslation(identifier === ARRIVING ? ARRIVING_TITLE : LEAVING_TITLE),
    body: formatMessage({ id: copy.key }, copy.params),
    triggeringNodeId: copy.id ?? getFirstOnlineHeatingProductId(state) ?? "",
  };
}
