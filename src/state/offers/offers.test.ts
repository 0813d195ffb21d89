import { put, take } from "typed-redux-saga";
import { beforeEach, expect, it, onTestFinished, vi } from "vitest";
import { session } from "@/api/session-access";
import { moveClock, resetClock } from "@/phone/clock";
import { trackAction } from "@/state/analytics/actions";
import { trackingSagas } from "@/state/analytics/workflows";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { dateTimeInterval, receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { offerImage } from "./offer-images";
import type { InAppOffer } from "./reducer";
import {
  getActiveInAppOffer,
  getAnyBoxeverItems,
  getInAppOffer,
  getOfferImages,
  getOffers,
} from "./selectors";
import { watchCheckInAppOffersSaga } from "./start-up";
import { offersSagas, setupInAppOffersSaga } from "./workflows";

const offer: InAppOffer = {
  id: "spring",
  startdate: "2026-04-01 09:00",
  enddate: "2026-04-02 09:00",
  images: { "resources/bulb.jpg": "one", "resources/plug-2.jpg": "two" },
  isOfferFirstTime: true,
};

const SERVICE = "https://service.example";
/** What the services answer, by a part of the address. */
let answers: Record<string, unknown> = {};

async function open(country = "GB", locale = "en-GB") {
  const store = createTestStore();
  vi.spyOn(session(), "getConfig").mockImplementation((key) =>
    ["boxever", "contentful"].includes(key) ? { api: `${SERVICE}/` } : `${SERVICE}/${key}/`,
  );
  store.platform.answer.mockImplementation(async (request) => {
    const found = Object.entries(answers).find(([part]) => request.includes(part));
    return found ? Response.json(found[1]) : Response.json({}, { status: 500 });
  });
  const homes = { homes: [{ id: "home", name: "Home" }] };
  store.dispatch(receiveNodesSuccess({ homes, userData: { user: { id: "1", country, locale } } }));
  store.dispatch(receiveAppSettings({ "boxever-browserId": "browser" }));
  await store.runWorkflow(startWatcherLists, [offersSagas, trackingSagas]);
  const asked = (part: string) =>
    store.platform.answer.mock.calls.filter(([request]) => request.includes(part)).length;
  return { ...store, asked };
}

beforeEach(() => {
  answers = {};
  vi.spyOn(console, "error").mockReturnValue();
});

it.each([
  ["2026-04-01T08:00Z", false],
  ["2026-04-01T08:01Z", true],
  ["2026-04-02T07:59Z", true],
  ["2026-04-02T08:00Z", false],
])("an offer at %s counts: %s", async (time, isActive) => {
  const { dispatch, getState } = await open();
  dispatch(actions.setInAppOffers(offer));
  dispatch(dateTimeInterval(new Date(time).getTime()));
  expect(getActiveInAppOffer(getState()) !== undefined).toBe(isActive);
});

it.each([
  ["GB", "en-GB", "British"],
  ["IE", "en-IE", "Irish"],
  ["IE", "it-IT", "British"],
  ["FR", "fr-FR", undefined],
])("a user in %s who reads %s gets the texts %s", async (country, locale, title) => {
  const locales = { "en-gb": { title: "British" }, "en-ie": { title: "Irish" } };
  answers = { inAppOffersApi: { gb: { id: "a", locales }, ie: { id: "b", locales }, it: "broken" } };
  const { getState, runWorkflow } = await open(country, locale);
  await runWorkflow(setupInAppOffersSaga);
  expect(getInAppOffer(getState()).title).toBe(title);
});

const entry = (id: string) => ({ sys: { contentType: { sys: { id } } }, fields: { title: id } });

it.each(["recommendations", "customers/products", "entries"])(
  "the page gets the rest when %s fail",
  async (missing) => {
    answers = {
      recommendations: { items: [{ title: "Plug" }, { text: "Nothing to show" }] },
      "customers/products": [{ name: "Plug" }],
      entries: { items: [entry("offer"), { fields: {} }], total: 2 },
      "customers/customer": {},
    };
    delete answers[missing];
    const { dispatch, getState } = await open();
    dispatch(actions.fetchRecommendationsHubScreenData());
    expect(getOffers(getState()).isFetchingRecommendationsHubScreenData).toBe(true);
    await vi.waitUntil(() => !getOffers(getState()).isFetchingRecommendationsHubScreenData);
    const { boxeverItems, contentful } = getOffers(getState());
    expect(boxeverItems).toHaveLength(missing === "recommendations" ? 0 : 1);
    expect(contentful.items).toHaveLength(missing === "entries" ? 0 : 1);
    expect(getState().customerSystem.products).toHaveLength(missing === "customers/products" ? 0 : 1);
    if (missing === "recommendations") expect(getAnyBoxeverItems(getState())).not.toEqual([]);
  },
);

it("reads what holds for a day only once a day, however often it is looked at", async () => {
  answers = {
    recommendations: { items: [{ title: "Plug" }] },
    inAppOffersApi: { gb: { id: "a", cacheTTLHours: 12 } },
    inAppOfferImagesApi: { key: "address" },
  };
  const { asked, runWorkflow, getState } = await open();
  onTestFinished(resetClock);
  const start = Date.now();
  const lookAfter = async (hours: number) => {
    moveClock(start + hours * 3_600_000);
    await runWorkflow(watchCheckInAppOffersSaga);
    await vi.waitUntil(() => Object.keys(getOfferImages(getState())).length > 0);
    await runWorkflow(function* look() {
      yield* put(actions.checkRecommendationsHubScreenData());
      // By then they are being read again, if they have to be.
      yield* take(trackAction);
    });
    await vi.waitUntil(() => !getOffers(getState()).isFetchingRecommendationsHubScreenData);
    return asked("recommendations");
  };
  expect(await lookAfter(0)).toBe(1);
  expect(await lookAfter(11)).toBe(1);
  expect(await lookAfter(13)).toBe(2);
  // The first read of the offers leaves no time behind.
  expect(asked("inAppOffersApi")).toBe(2);
});

it("finds the picture of a product and of its packs", async () => {
  const { dispatch, getState } = await open();
  dispatch(actions.setInAppOffers(offer));
  const find = (...product: Parameters<typeof offerImage> extends [unknown, ...infer Rest] ? Rest : never) =>
    offerImage(getState(), ...product);
  expect(find("lights", "bulb", "white", 1)).toBe("one");
  expect(find("plugs", "plug", "uk", 2)).toBe("two");
  expect(find("plugs", "plug", "uk", 9)).toBe("");
  expect(find("constructor", "name", "length", 1)).toBe("");
  expect(offerImage({}, "lights", "bulb", "white", 1)).toBe("");
});
