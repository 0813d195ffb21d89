import { createAction } from "@reduxjs/toolkit";
import type { ContentEntries } from "@/api/offers";
import type { RecommendedItem } from "@/api/personalisation";
import type { InAppOffer } from "./reducer";

export const setupInAppOffers = createAction("corvel/offers/SETUP_IN_APP_OFFERS");
export const setInAppOffers = createAction<InAppOffer>("corvel/offers/SET_IN_APP_OFFERS");

/** Reads anew what the page of offers shows. */
export const fetchRecommendationsHubScreenData = createAction("corvel/offers/FETCH_RECOMMENDATIONS_HUB_DATA");
/** The same, if what is held has become old. */
export const checkRecommendationsHubScreenData = createAction("corvel/offers/CHECK_RECOMMENDATIONS_HUB_DATA");

export const boxeverItemsRefresh = createAction("corvel/offers/BOXEVER_ITEMS_REFRESH");
/** Ends a read of the page's data, however it went. */
export const boxeverItemsRefreshed = createAction<{ boxeverItems: RecommendedItem[] }>(
  "corvel/offers/BOXEVER_ITEMS_REFRESHED",
);

export const getContentfulEntries = createAction<unknown>("corvel/offers/contentful/GET_CONTENTFUL_ENTRIES");
export const setContentfulEntries = createAction<ContentEntries>(
  "corvel/offers/contentful/SET_CONTENTFUL_ENTRIES",
);
