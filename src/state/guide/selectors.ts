import { createSelector } from "@reduxjs/toolkit";
import { isList } from "immutable";
import { phoneProfile } from "@/phone/profile";
import { SEEN_GUIDES } from "@/state/app-settings/keys";
import { getAppSetting, getAppSettingsLoaded } from "@/state/app-settings/selectors";
import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { guideGroups, guides, targets } from "./guides";

const getHasSosButton = (state: RootState) => getConfig(state, "features:sosButton") === true;
const getIsTablet = () => phoneProfile.get().isTablet;

export const getCurrentGuideId = (state: RootState) => state.guide.id;
export const getCurrentTipIndex = (state: RootState) => state.guide.index;

/** On a tablet the menu isn't part of the alarm's page, and with it goes what the tour would show behind it. */
const NOT_ON_TABLETS: readonly string[] = [targets.menu, targets.modeSettings];

/** The targets of the running tour that this phone and this home have. */
export const getCurrentGuide = createSelector(
  [getCurrentGuideId, getHasSosButton, getIsTablet],
  (id = "", hasSosButton, isTablet) =>
    guides[id]?.filter(
      (target) =>
        (hasSosButton || target !== targets.sosButton) && !(isTablet && NOT_ON_TABLETS.includes(target)),
    ),
);

/** The target of the current tip. */
export const getCurrentTooltip = (state: RootState) =>
  getCurrentGuide(state)?.[getCurrentTipIndex(state) ?? -1];

export const getIsCurrentFirstTooltip = (state: RootState) =>
  getCurrentGuide(state) !== undefined && getCurrentTipIndex(state) === 0;
export const getIsCurrentLastTooltip = (state: RootState) => {
  const tips = getCurrentGuide(state);
  return tips !== undefined && getCurrentTipIndex(state) === tips.length - 1;
};

/** The tours that were started on any of the user's phones; nothing before the first. */
export function getSeenGuides(state: RootState): string[] | undefined {
  const seen = getAppSetting(state, SEEN_GUIDES);
  return isList(seen) ? (seen.toJS() as string[]) : undefined;
}

/** Nobody is led around unasked: an account without a list counts as having seen everything. */
export function getHasSeenGuideWithId(state: RootState, { id }: { id: string }): boolean {
  const seen = getSeenGuides(state);
  if (!getAppSettingsLoaded(state) || !seen) return true;
  const group = guideGroups.find((ids) => ids.includes(id)) ?? [id];
  return group.some((other) => seen.includes(other));
}
