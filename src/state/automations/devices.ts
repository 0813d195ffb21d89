import { createSelector } from "@reduxjs/toolkit";
import groupBy from "lodash/groupBy";
import isEqual from "lodash/isEqual";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { getDeviceItems } from "@/state/devices/selectors";
import { getProductItems } from "@/state/products/selectors";
import { sortLights } from "@/state/products/sort-lights";
import { hasMultipleZones } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { compareNames } from "@/texts/compare-names";
import type { DeviceOption, EventGroup } from "./form-types";

const SIREN = "SIREN001";

const nameOf = ({ state }: DeviceItem) => String(state.name ?? "");

const membersOf = ({ isGroup, props }: ProductItem) => (isGroup ? (props.consumers ?? []) : []);

/** Each thing of the home once, groups last: some products are their own device. */
export const getDeviceOptions = createSelector(
  [getProductItems, getDeviceItems, hasMultipleZones],
  (products, devices, hasSeveralZones) => {
    const ids = new Set(products.map(({ id }) => id));
    const things: ProductItem[] = [...products, ...devices.filter(({ id }) => !ids.has(id))];
    const groups = products.filter(({ isGroup }) => isGroup);
    const names = new Map(devices.map((device) => [device.id, nameOf(device)]));
    return sortLights(things, ({ state }) => state)
      .toSorted((a, b) => Number(a.isGroup ?? false) - Number(b.isGroup ?? false))
      .map(
        (thing): DeviceOption => ({
          value: thing.id,
          label: nameOf(thing),
          type: thing.type,
          model: thing.props.model,
          groupConsumers: membersOf(thing),
          inGroups: groups.find((group) => membersOf(group).includes(thing.id))?.id ?? "",
          isSingleZone: !hasSeveralZones,
          isSiren: thing.props.model === SIREN,
          parentLabel: names.get(thing.parent ?? ""),
        }),
      );
  },
  // Most of what a home reports changes none of this.
  { memoizeOptions: { resultEqualityCheck: isEqual } },
);

const shiftMatchingDeviceToArrayHead = (options: readonly DeviceOption[], id: string | undefined) => [
  ...options.filter(({ value }) => value === id),
  ...options.filter(({ value }) => value !== id),
];

interface Wanted {
  types: readonly string[];
  eventGroup: EventGroup;
  /** The product from whose page the user comes. It is the first choice. */
  productControlId?: string;
}

/** Those of the options that an event can concern. */
export const pickDevices = (options: readonly DeviceOption[], { types, productControlId }: Wanted) =>
  shiftMatchingDeviceToArrayHead(
    options.filter(({ type }) => types.includes(type)),
    productControlId,
  );
export const listDevicesForActionAttribute = (state: RootState, wanted: Wanted) =>
  pickDevices(getDeviceOptions(state), wanted);

interface WithDevice {
  id?: string;
}

/** Whether a group that holds the device has an event already. */
export const deviceInGroupAndGroupUsedInAction = (
  events: readonly WithDevice[],
  { inGroups }: DeviceOption,
): boolean => inGroups !== "" && events.some(({ id }) => id === inGroups);

/** Whether the device, a group that holds it, or one of its members has an event already. */
export const deviceOrGroupUsedInAction = (events: readonly WithDevice[], device: DeviceOption): boolean =>
  deviceInGroupAndGroupUsedInAction(events, device) ||
  events.some(({ id = "" }) => id === device.value || device.groupConsumers.includes(id));

/** The places whose temperature can be watched, kind by kind. Those of valves say so. */
export function getTemperatureDeviceList(options: readonly DeviceOption[], suffix: string): DeviceOption[] {
  const named = options.map((option) =>
    option.type === typeNames.TRV_CONTROL ? { ...option, label: `${option.label} (${suffix})` } : option,
  );
  return Object.entries(groupBy(named, "type"))
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .flatMap(([, ofType]) => ofType.sort((a, b) => compareNames(a.label, b.label)));
}
