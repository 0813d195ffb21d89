import { createSelector } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import type { ContentEntry } from "@/api/offers";
import { recommendedItems } from "@/api/personalisation";
import { getConfig, getConfigJS } from "@/state/config/selectors";
import { getCurrentTimeWithTimezone } from "@/state/hub/selectors";
import type { RootState } from "@/state/root-reducer";
import { type InAppOffer, initialState } from "./reducer";
import { ContentTypes } from "./tracking";

const PERIOD_FORMAT = "yyyy-MM-dd HH:mm";
const NO_OFFER: Partial<InAppOffer> = {};
const NO_IMAGES: Record<string, string> = {};
const NO_ITEMS: readonly never[] = [];

/** The slice joins the store with the first session, so it may be missing. */
export const getOffers = (state: Partial<Pick<RootState, "offers">>) => state.offers ?? initialState;
export const getInAppOffer = (state: RootState) => getOffers(state).inAppOffer ?? NO_OFFER;

/** The offer, while it holds. */
export const getActiveInAppOffer = createSelector(
  [getInAppOffer, getCurrentTimeWithTimezone],
  (offer, now) => {
    const read = (time = "") => DateTime.fromFormat(time, PERIOD_FORMAT, { zone: now.zone });
    return read(offer.startdate) < now && now < read(offer.enddate) ? offer : undefined;
  },
);
export const hasActiveInAppOffer = (state: RootState) => getActiveInAppOffer(state) !== undefined;

export const getOfferImages = (state: Partial<Pick<RootState, "offers">>) =>
  getOffers(state).inAppOffer?.images ?? NO_IMAGES;

/** For how many hours what was read of offers counts as new. */
export const getCacheTTLHours = (state: RootState) =>
  getInAppOffer(state).cacheTTLHours || Number(getConfig(state, "recommendationsHubCacheTTLHours"));

const getEntries = (state: RootState) => getOffers(state).contentful?.items ?? NO_ITEMS;
const entriesOf = (type: string) =>
  createSelector([getEntries], (items: readonly ContentEntry[]) =>
    items.filter(({ sys }) => sys.contentType.sys.id === type),
  );
export const getContentfulHeroOffer = entriesOf(ContentTypes.HERO_OFFER);
export const getContentfulOffers = entriesOf(ContentTypes.OFFER);

export const getBoxeverItems = (state: RootState) => getOffers(state).boxeverItems ?? NO_ITEMS;
/** What suits most homes. */
export const getDefaultBoxeverItems = createSelector(
  [(state: RootState) => getConfigJS(state, "boxeverItems")],
  (items) => recommendedItems(items) ?? [],
);
export const getAnyBoxeverItems = (state: RootState) =>
  getBoxeverItems(state).length > 0 ? getBoxeverItems(state) : getDefaultBoxeverItems(state);

export const getIsFetchingRecommendationsHubScreenData = (state: RootState) =>
  getOffers(state).isFetchingRecommendationsHubScreenData;
