import { getMappedModes, getModeIndex, type ModeEntry } from "@/parts/product-control/modes";
import { getIsSchedulable } from "@/state/bulbs/selectors";
import { getProductNextScheduleEvent } from "@/state/products/schedule-selectors";
import { getIsInGroups, getModeForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";

interface ById {
  /** Of a light or a group of lights. */
  id: string;
}

/** Whether it has a week of its own. A light in a group follows that of the group. */
export const getHasOwnSchedule = (state: RootState, props: ById) =>
  getIsSchedulable(state, props.id) && !getIsInGroups(state, props);

/** Whether there is anything in that week that it could follow. */
export const getShouldShowSchedule = (state: RootState, props: ById) =>
  getHasOwnSchedule(state, props) && getProductNextScheduleEvent(state, props) !== undefined;

const entries = getMappedModes({ modes: ["MANUAL", "SCHEDULE"] });

/** The modes to choose from, if any. */
export const getModes = (state: RootState, props: ById): ModeEntry[] | undefined =>
  getShouldShowSchedule(state, props) ? entries : undefined;

export const getActiveIndex = (state: RootState, props: ById) =>
  getModeIndex(getModes(state, props) ?? [], getModeForProduct(state, props));

export const getShowBaseSchedule = (state: RootState, props: ById) =>
  getShouldShowSchedule(state, props) && getModeForProduct(state, props) === "SCHEDULE";
