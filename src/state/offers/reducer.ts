import { createReducer } from "@reduxjs/toolkit";
import type { ContentEntries, OfferTexts } from "@/api/offers";
import type { RecommendedItem } from "@/api/personalisation";
import * as actions from "./actions";

/** What the user's country is offered at the moment, in the user's language. */
export interface InAppOffer extends OfferTexts {
  id: string;
  /** As "2024-07-01 09:00", in the home's time. */
  startdate?: string;
  enddate?: string;
  /** For how long offers and recommendations hold. */
  cacheTTLHours?: number;
  /** The addresses of pictures by their keys. */
  images: Record<string, string>;
  /** The user hadn't seen the offer when it was set up. */
  isOfferFirstTime: boolean;
}

export interface OffersState {
  inAppOffer: InAppOffer | null;
  isLoadingPriceOfBasket: boolean;
  loadingPriceOfBasketFailed: boolean;
  loadingPriceOfBasketSucceeded: boolean;
  msToShowBasketAlertConfirmation: number;
  isFetchingRecommendationsHubScreenData: boolean;
  isLoadingBoxeverItems: boolean;
  /** Nothing until they were first asked for. */
  boxeverItems: RecommendedItem[] | null;
  contentful: ContentEntries;
}

export const initialState: OffersState = {
  inAppOffer: null,
  isLoadingPriceOfBasket: false,
  loadingPriceOfBasketFailed: false,
  loadingPriceOfBasketSucceeded: false,
  msToShowBasketAlertConfirmation: 0,
  isFetchingRecommendationsHubScreenData: false,
  isLoadingBoxeverItems: false,
  boxeverItems: null,
  contentful: { items: [], total: 0 },
};
export { initialState as OffersStateInit };

/** What a restart keeps: requests end with the run. */
export const settleOffers = (state: OffersState): OffersState => ({
  ...state,
  isFetchingRecommendationsHubScreenData: false,
  isLoadingBoxeverItems: false,
});

export const offers = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.setInAppOffers, (state, { payload }) => {
      state.inAppOffer = payload;
    })
    .addCase(actions.fetchRecommendationsHubScreenData, (state) => {
      state.isFetchingRecommendationsHubScreenData = true;
    })
    .addCase(actions.boxeverItemsRefresh, (state) => {
      state.isLoadingBoxeverItems = true;
    })
    .addCase(actions.boxeverItemsRefreshed, (state, { payload }) => {
      state.boxeverItems = payload.boxeverItems;
      state.isLoadingBoxeverItems = false;
      state.isFetchingRecommendationsHubScreenData = false;
    })
    .addCase(actions.setContentfulEntries, (state, { payload }) => {
      state.contentful = payload;
    });
});
