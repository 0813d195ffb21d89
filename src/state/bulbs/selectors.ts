import { createSelector } from "@reduxjs/toolkit";
import * as readers from "@/nodes/lights/readers";
import { typeNames } from "@/nodes/profile";
import { isPresent, onOffReaders } from "@/nodes/readers";
import type { Node, ProductItem } from "@/nodes/types";
import { bulbTypes } from "@/nodes/vocabulary";
import { createDevicesByTypeSelector } from "@/state/devices/selectors";
import { getGroupConsumers, getGroupItems } from "@/state/groups/selectors";
import { createItemsSelector } from "@/state/items-selector";
import { selectNodeById } from "@/state/nodes/selectors";
import { getProductCurrentScheduleEvent } from "@/state/products/schedule-selectors";
import {
  getProductItemById,
  getProductItems,
  getWhetherProductHasCapability,
} from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getScheduleConfig } from "@/state/schedules/config";

// What a light or a group of lights tells, by the id of its product. Plugs and sirens are switched the same way.

const ofNode =
  <T>(read: (node: Node) => T) =>
  (state: RootState, id: string): T | undefined => {
    const node = selectNodeById(state, id);
    return node && read(node);
  };

export const getIsOn = (state: RootState, id: string) =>
  onOffReaders.mode(selectNodeById(state, id)?.featureAttributes) === "ON";

const isLit = (light: ProductItem | undefined) =>
  light?.props.online !== false && light?.state.status === "ON";
/** A group is on while any of its lights is, however that was switched. */
export function getIsBulbOrBulbsGroupItselfOn(state: RootState, id: string): boolean {
  const light = getProductItemById(state, { id });
  const members = light?.isGroup ? light.props.consumers : undefined;
  return (members ?? [id]).some((memberId) => isLit(getProductItemById(state, { id: memberId })));
}

export const getOnline = (state: RootState, id: string) =>
  isPresent(selectNodeById(state, id)?.featureAttributes);
/** Lights of another maker have their weeks in its own app. */
export const getIsSchedulable = (state: RootState, id: string) =>
  getWhetherProductHasCapability(state, { id, capability: "SCHEDULE" }) &&
  getScheduleConfig(state, { id }) !== undefined &&
  !getProductItemById(state, { id })?.props.isHue;

export const getBrightnessForBulb = ofNode(readers.brightness);
export const getHue = ofNode(readers.hue);
export const getColourTemperature = ofNode(readers.colourTemperature);

/** The event of the light's week that is in force. */
export const getCurrentSchedule = (state: RootState, id: string) =>
  getProductCurrentScheduleEvent(state, { id });

const getSirens = createDevicesByTypeSelector(typeNames.SIREN);
/** The lights of sirens show as the sirens, here as on the dashboard. */
export const showSirensOf = (getLights: (state: RootState) => ProductItem[]) =>
  createSelector([getLights, getSirens], (lights, sirens) =>
    lights.map((light): ProductItem => {
      const siren = sirens.find(({ id }) => id === light.parent);
      if (!siren) return light;
      const { props, state } = light;
      return {
        ...light,
        props: { ...props, model: siren.props.model },
        state: { ...state, name: siren.state.name },
      };
    }),
  );

/** A light as the editor of a group shows it. */
export interface GroupableBulb extends ProductItem {
  /** Whether it is a member of that group. */
  include: boolean;
}

const getBulbs = showSirensOf(
  createItemsSelector([getProductItems], (items) =>
    items.filter(({ type, isGroup }) => bulbTypes.includes(type) && !isGroup),
  ),
);
const getMembers = (state: RootState, groupId = "") => getGroupConsumers(state, { id: groupId });
const getTakenBulbIds = createSelector(
  [getGroupItems, (_: RootState, groupId?: string) => groupId],
  (groups, groupId) =>
    new Set(groups.filter(({ id }) => id !== groupId).flatMap(({ props }) => props.consumers)),
);

const listBulbs = (areTaken: boolean) =>
  createSelector([getBulbs, getMembers, getTakenBulbIds], (bulbs, members, taken): GroupableBulb[] =>
    bulbs
      .filter(({ id }) => taken.has(id) === areTaken)
      .map((bulb) => ({ ...bulb, include: members.includes(bulb.id) })),
  );

/** The lights that a group has or can take; without an id, those for a new one. */
export const availableBulbsForGroup = listBulbs(false);
/** A light is in one group at most. */
export const bulbsInOtherGroups = listBulbs(true);
