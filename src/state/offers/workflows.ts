import type { Action } from "@reduxjs/toolkit";
import { all, call, put, select } from "typed-redux-saga";
import type { OfferTexts } from "@/api/offers";
import * as service from "@/api/offers";
import { fetchProductsRecommendations } from "@/api/personalisation";
import { sendIdentityEvent, trackAction } from "@/state/analytics/actions";
import { debouncedPut, getBoxeverBrowserIdSaga, HOUR, identifyUser } from "@/state/analytics/workflows";
import { buildKey, SEEN_OFFER } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { receiveShopOffers } from "@/state/application/actions";
import { getEnvironment } from "@/state/config/selectors";
import * as customerSystem from "@/state/customer-system/actions";
import { getUserCountry, getUserLocale } from "@/state/user/selectors";
import { watchEvery, watchLatest, watchLeading } from "@/state/workflow-runner";
import * as actions from "./actions";
import { sentryLog } from "./report-failure";
import { getBoxeverItems, getCacheTTLHours } from "./selectors";
import { getScreenName, trackingEvents } from "./tracking";

export const {
  fetchInAppOffers: handleFetchInAppOffers,
  fetchInAppOfferImages: handleFetchInAppOfferImages,
} = service;

export const countEffects = (effects: readonly Action[] = [], type: string) =>
  effects.filter((effect) => effect.type === type).length;

/** The texts for a language, else those in English. */
export const getOffersLocale = (locales: Record<string, OfferTexts> = {}, locale = ""): OfferTexts =>
  locales[locale] ?? locales["en-gb"] ?? locales["en-ie"] ?? {};

/** Reads what the user's country is offered. */
export function* setupInAppOffersSaga() {
  const env = yield* select(getEnvironment);
  const [offers, offersError] = yield* call(handleFetchInAppOffers, { env });
  const [images, imagesError] = yield* call(handleFetchInAppOfferImages, { env });
  const country = String((yield* select(getUserCountry)) ?? "").toLowerCase();
  const locale = String((yield* select(getUserLocale)) ?? "").toLowerCase();
  const entry = offers?.[country];
  if (entry) {
    const { locales, shopOffers, defaultShopUrl = "", ...offer } = entry;
    const isSeen = yield* select(getAppSetting, buildKey(SEEN_OFFER, offer.id));
    yield* put(
      actions.setInAppOffers({
        ...offer,
        ...getOffersLocale(locales, locale),
        images: images ?? {},
        isOfferFirstTime: !isSeen,
      }),
    );
    if (shopOffers) yield* put(receiveShopOffers({ items: shopOffers, defaultURL: defaultShopUrl }));
  }
  sentryLog(offersError, "handleFetchInAppOffers");
  sentryLog(imagesError, "handleFetchInAppOfferImages");
}

/** Without new entries those that are held stay. */
export function* getContentfulEntriesSaga() {
  const locale = yield* select(getUserLocale);
  try {
    yield* put(actions.setContentfulEntries(yield* call(service.fetchContentfulEntries, { locale })));
  } catch (error) {
    sentryLog(error, "fetchContentfulEntries");
  }
}

/** Reads all that the page of offers shows. Each part may fail by itself. */
export function* fetchRecommendationsHubSaga() {
  const browserId = yield* getBoxeverBrowserIdSaga();
  yield* identifyUser(function* () {
    yield* put(sendIdentityEvent());
  });
  const {
    products: [csProducts, productsError],
    recommendations: [recommendations, recommendationsError],
  } = yield* all({
    products: call(service.fetchInAppOffersProducts),
    recommendations: call(fetchProductsRecommendations, browserId),
    entries: call(getContentfulEntriesSaga),
  });
  if (csProducts) yield* put(customerSystem.didGetInAppOffersProducts({ csProducts }));
  yield* put(actions.boxeverItemsRefreshed({ boxeverItems: recommendations?.items ?? [] }));
  sentryLog(productsError, "fetchInAppOffersProducts");
  sentryLog(recommendationsError, "fetchProductsRecommendations");
}

/** Whenever the last time was. */
const AT_ONCE = Number.NEGATIVE_INFINITY;

function* checkRecommendationsHubSaga() {
  const lifetime = yield* select(getCacheTTLHours);
  const items = yield* select(getBoxeverItems);
  const interval = items.length > 0 ? lifetime * HOUR : AT_ONCE;
  yield* debouncedPut(actions.fetchRecommendationsHubScreenData(), interval);
  const values = { eventAttributes: { moduleDetails: "recco-hub-bna:fullpage" } };
  yield* put(trackAction(getScreenName("MENU_NAVIGATION"), trackingEvents.MODULE_LIST_VIEW, values));
}

export function* fetchInAppOffersProductsSaga() {
  const [csProducts, error] = yield* call(service.fetchInAppOffersProducts);
  yield* put(
    error
      ? customerSystem.getInAppOffersProductsFailed()
      : customerSystem.didGetInAppOffersProducts({ csProducts }),
  );
}

export function* fetchInAppOffersCustomerSaga() {
  const [customer, error] = yield* call(service.fetchInAppOffersCustomer);
  yield* put(
    error
      ? customerSystem.getInAppOffersCustomerFailed()
      : customerSystem.didGetInAppOffersCustomer({ customer: customer as never }),
  );
}

export const offersSagas = [
  watchLatest(actions.setupInAppOffers, setupInAppOffersSaga),
  watchEvery(actions.fetchRecommendationsHubScreenData, fetchRecommendationsHubSaga),
  watchLeading(actions.checkRecommendationsHubScreenData, checkRecommendationsHubSaga),
];
export const customerSystemOffersSagas = [
  watchEvery(customerSystem.getInAppOffersProducts, fetchInAppOffersProductsSaga),
  watchEvery(customerSystem.getInAppOffersCustomer, fetchInAppOffersCustomerSaga),
];
