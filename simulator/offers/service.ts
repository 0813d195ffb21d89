/*
 * Serves the shop's side of the simulated home: dated offers with their pictures, product
 * recommendations, editors' entries by language, and the customer's record. The recommendations
 * hang on a chain of calls. The app reads its customerReference from customerRoutes, gets a
 * browser id, and posts both as an identity event. After that, a request with the browser id can
 * be traced to an account, and products of a type that its home already has are left out. The
 * links between ids and customers live in memory, one map for each call of offerRoutes.
 */
import { randomUUID } from "node:crypto";
import { DateTime } from "luxon";
import { attributesOf } from "../attributes";
import { Answer, type HomeRequest, Refusal, type Routes } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { drawPicture, pictureNames } from "./pictures";

const KEY = "simulated-home";
const SHOP = "https://www.corvel.example/shop";
const DAYS = 30;

/**
 * The type is compared with the productType attribute of the home's nodes, so it has to be spelled
 * the same way. It is taken off before a product is sent as a recommendation.
 */
const products = [
  {
    ...{ type: "LIGHT", title: "White bulb", text: "Dims to the light you like.", price: "£18" },
    ...{ link: `${SHOP}/lights`, product: ["lights", "bulb", "white"], quantity: 2 },
  },
  {
    ...{ type: "ACTIVE_PLUG", title: "Smart plug", text: "Switches what has no switch.", price: "£32" },
    ...{ link: `${SHOP}/plugs`, product: ["plugs", "plug", "uk"], quantity: 1 },
  },
  {
    ...{ type: "TRV", title: "Radiator valves", text: "Heat only the rooms you use.", price: "£150" },
    ...{ link: `${SHOP}/radiator-valves`, product: ["heating", "valve", "white"], quantity: 3 },
  },
];

/** The same offer in each country, in its money. */
const offerOf = (sign: string, shop: string) => ({
  locales: Object.fromEntries(
    ["en-gb", "en-ie"].map((locale) => [
      locale,
      {
        title: "A warmer start to the season",
        text: "Get a fifth off every radiator valve this month.",
        button: "See the valves",
        link: `${shop}/radiator-valves`,
        image: "resources/valve-3.jpg",
      },
    ]),
  ),
  defaultShopUrl: shop,
  shopOffers: [
    { title: "Two smart plugs", price: `${sign}55`, link: `${shop}/plugs`, image: "resources/plug-2.jpg" },
    { title: "Door sensor", price: `${sign}27`, link: `${shop}/sensors`, image: "resources/door-sensor.jpg" },
  ],
});

/** What the editors have written, by language. */
const entries: Record<string, [type: string, title: string, text: string, picture: string][]> = {
  en: [
    ["heroOffer", "Light up your evenings", "Three colour bulbs for the price of two.", "bulb-colour-3"],
    ["offer", "Know who is at the door", "A sensor for every way in.", "door-sensor-2"],
    ["offer", "Lights that follow you", "Add a motion sensor to the hall.", "motion-sensor"],
  ],
  it: [
    ["heroOffer", "Illumina le tue serate", "Tre lampadine colorate al prezzo di due.", "bulb-colour-3"],
    ["offer", "Scopri chi è alla porta", "Un sensore per ogni ingresso.", "door-sensor-2"],
    ["offer", "Luci che ti seguono", "Aggiungi un sensore di movimento.", "motion-sensor"],
  ],
};

/**
 * Used both in the route that serves the pictures and in the addresses that lead there, so the two
 * can't drift apart.
 */
const FILES = "/offers/pictures";
/**
 * Builds on the host that the request itself named, so the address works for whoever could reach
 * this server, be it a phone or a test on another port.
 */
const addressOf = ({ headers }: HomeRequest, picture: string) =>
  `http://${headers.host}${FILES}/${picture}.svg`;

/** The files with offers, the service that recommends products, and the editors' own. None knows the sessions. */
export function offerRoutes(home: SimulatedHome): Routes {
  /** Who uses the app that got an id. */
  const users = new Map<string, string>();

  // Throws instead of returning a result, so it has to be called before a handler does anything
  // else.
  function checkKey({ query }: HomeRequest): void {
    if (query.get("client_key") !== KEY) throw new Refusal(403, "FORBIDDEN");
  }
  // Collects the product types present in one home. A node without the attribute adds undefined,
  // which equals no product's type and so hides nothing.
  const typesIn = (homeId = "") =>
    new Set(
      home.graph
        .all()
        .filter((node) => node.homeId === homeId)
        .map((node) => attributesOf(node)["device_management_v1.productType"]),
    );

  return {
    "GET /offers/config-v3.json"() {
      // The offer began a day before the home was started, so it is already running at the first
      // request. Adding DAYS + 1 makes up for that day: a home started at noon on the 10th of a
      // 30-day month has an offer from noon on the 9th until noon on the 10th of the next month.
      const start = DateTime.fromMillis(home.startedAt, { zone: "Europe/London" }).minus({ days: 1 });
      const write = (time: DateTime) => time.toFormat("yyyy-MM-dd HH:mm");
      const period = {
        id: `season-${start.toISODate()}`,
        startdate: write(start),
        enddate: write(start.plus({ days: DAYS + 1 })),
      };
      // Both countries share the id and the period and differ in currency sign and shop address.
      return {
        gb: { ...period, ...offerOf("£", SHOP) },
        ie: { ...period, ...offerOf("€", "https://www.corvel.example/ie/shop") },
      };
    },
    "GET /offers/images.json": (request) =>
      Object.fromEntries(pictureNames.map((name) => [`resources/${name}.jpg`, addressOf(request, name)])),
    // The offers name files such as "resources/valve-3.jpg". The list of images turns that into an
    // address ending in "valve-3.svg", which arrives here with the name "valve-3".
    [`GET ${FILES}/:name.svg`]({ params: { name = "" } }) {
      const picture = drawPicture(name);
      if (!picture) throw new Refusal(404, "NOT_FOUND");
      return new Answer(picture, { "Content-Type": "image/svg+xml" });
    },

    "GET /personalisation/browser/create"(request) {
      checkKey(request);
      // The id isn't stored here. It starts to mean something once an identity event ties it to a
      // customer.
      return { ref: randomUUID() };
    },
    "POST /personalisation/events/identity"(request) {
      checkKey(request);
      const { browserId, customerReference } = request.body as Record<string, string>;
      // An event that lacks either value is answered like any other but links nothing. A later
      // event for the same browser replaces the earlier customer.
      if (browserId && customerReference) users.set(browserId, customerReference);
      return { ref: randomUUID() };
    },
    "POST /personalisation/events/view": () => ({ status: "OK" }),
    "GET /personalisation/recommendations"(request) {
      checkKey(request);
      const reference = users.get(request.query.get("browserId") ?? "");
      // An unknown browser gives an undefined reference. As referenceOf gives a text for each
      // account, none matches, and the answer is an empty list and not an error.
      const user = home.accounts.find(({ id }) => referenceOf(id) === reference);
      if (!user) return { items: [] };
      const types = typesIn(user.currentHomeId ?? user.primaryHomeId);
      // For a home whose one known type is ACTIVE_PLUG, this leaves the bulb and the radiator
      // valves.
      return { items: products.filter(({ type }) => !types.has(type)).map(({ type: _, ...item }) => item) };
    },

    "GET /content/spaces/:space/environments/:environment/entries"(request) {
      if (request.headers.authorization !== `Bearer ${KEY}`) throw new Refusal(401, "NOT_AUTHENTICATED");
      // Takes the language alone, so "en-GB" and "en-IE" both read the entries under "en". A
      // missing locale or a language without entries gives an empty list with a total of 0.
      const [language = ""] = (request.query.get("locale") ?? "").split("-");
      const items = (entries[language] ?? []).map(([type, title, text, picture]) => ({
        sys: { id: `${type}-${picture}`, contentType: { sys: { id: type } } },
        fields: { title, text, link: SHOP, image: addressOf(request, picture) },
      }));
      return { items, total: items.length };
    },
  };
}

/**
 * The customer's record hands this out and the recommendations compare against it, so both have to
 * go through this function. It may stand below offerRoutes because handlers call it after the
 * module has loaded.
 */
const referenceOf = (userId: string) => `customer-${userId}`;

/** What the account service knows of the shop's customers. */
export const customerRoutes: SessionRoutes = {
  "GET /account/customers/customer": ({ id, firstName, lastName, email, mobile, locale }) => ({
    ...{ id, firstName, lastName, email, mobile, locale },
    customerReference: referenceOf(id),
  }),
  "GET /account/customers/products": () => products.map(({ title, price }) => ({ name: title, price })),
};
