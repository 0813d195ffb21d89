import { createSelector } from "@reduxjs/toolkit";
import { DEFAULT_MIMIC_MODE, findFakeOccupancyNode, type MimicMode } from "@/nodes/hub/mimic-mode";
import { FIRST_TIME_MIMIC_MODE_MODAL } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { showSirensOf } from "@/state/bulbs/selectors";
import { getConfig } from "@/state/config/selectors";
import { getHubHasCapability, getHubId } from "@/state/devices/selectors";
import { getMimicMode } from "@/state/hub/node-selectors";
import { createItemsSelector } from "@/state/items-selector";
import { selectAllNodes } from "@/state/nodes/selectors";
import {
  getGroupsByMember,
  getInGroups,
  getProductItems,
  getWhetherProductHasCapability,
} from "@/state/products/selectors";
import { withLightsByName } from "@/state/products/sort-lights";
import type { RootState } from "@/state/root-reducer";

interface ById {
  id: string;
}

/** Switches of the configuration count as on unless they are off. */
const isSwitchedOn = (state: RootState, name: string) => getConfig(state, `features:${name}`) !== false;

const getIsMimicModeAvailable = (state: RootState) => isSwitchedOn(state, "mimicMode");
/** The settings are among those of each light. A hub, which can follow them, has no row for them. */
export const getOffersMimicMode = (state: RootState, props: ById) =>
  getIsMimicModeAvailable(state) &&
  getWhetherProductHasCapability(state, { ...props, capability: "MIMIC_MODE" });
/** Whether the hub is new enough. */
export const getCanHubMimic = (state: RootState) => getHubHasCapability(state, "MIMIC_MODE");

/** What was asked for last. */
export function getRequestedMimicMode({ mimicMode }: RootState): MimicMode {
  const { consumers, enabled, start, end } = mimicMode;
  return { consumers, enabled, start, end };
}

/** The settings as the hub holds them. Until it has created their node, they are what was asked for. */
export function getMimicSettings(state: RootState): MimicMode {
  const { updating, stopping, pollForNodeCreation } = state.mimicMode;
  const isAsked = updating || stopping || pollForNodeCreation !== "";
  const isComing = isAsked && !findFakeOccupancyNode(selectAllNodes(state));
  if (isComing) return getRequestedMimicMode(state);
  return getMimicMode(state, getHubId(state) ?? "") ?? DEFAULT_MIMIC_MODE;
}

export const getIsMimicStopping = ({ mimicMode }: RootState) => mimicMode.stopping;

/** Whether mimic mode switches a light or a group: it names that, or a group that it is in. */
export function getIsProductInMimicMode(state: RootState, props: ById): boolean {
  const { enabled, consumers } = getMimicSettings(state);
  if (!getIsMimicModeAvailable(state) || !(enabled || getIsMimicStopping(state))) return false;
  return [props.id, ...getInGroups(state, props)].some((id) => consumers.includes(id));
}

/** Whether the user is to hear of mimic mode for the first time. */
export const getShowMimicModal = (state: RootState) =>
  getIsMimicModeAvailable(state) &&
  isSwitchedOn(state, "mimicModeFirstTimeModal") &&
  getCanHubMimic(state) &&
  getAppSettingsLoaded(state) &&
  !getAppSetting(state, FIRST_TIME_MIMIC_MODE_MODAL);

/** What can take part: groups of lights, and lights that are in none. One that joins a group later goes on taking part. */
export const getMimicCandidates = createSelector(
  [
    showSirensOf(
      createItemsSelector(
        [getProductItems, getGroupsByMember, (state: RootState) => getMimicSettings(state).consumers],
        (items, groups, consumers) =>
          items.filter(
            ({ id, props }) =>
              props.capabilities?.includes("MIMIC_MODE") && (!groups.has(id) || consumers.includes(id)),
          ),
      ),
    ),
  ],
  withLightsByName,
);

/** Whether lights could take part that have routines in another app. */
export const hasHueLights = (state: RootState) =>
  getMimicCandidates(state).some(({ props }) => props.isHue === true);
