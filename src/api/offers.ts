import { fetchAccountService } from "./account-service";
import { handleApi, impatientFetch } from "./request";
import { getSetting, session } from "./session-access";
import { anything, decimal, filledText, listOf, record, tableOf, text, withDefault } from "./shapes";

const shopOffer = record({ title: filledText }, { price: text, link: text, image: text });
/** What the shop sells, beside an offer of the app. */
export type ShopOffer = NonNullable<ReturnType<typeof shopOffer>>;

const offerTexts = record({}, { title: text, text, button: text, link: text, image: text });
/** `image` is the key of a picture. */
export type OfferTexts = NonNullable<ReturnType<typeof offerTexts>>;

const countryOffer = record(
  { id: withDefault(text, "") },
  {
    startdate: text,
    enddate: text,
    cacheTTLHours: decimal,
    locales: tableOf(offerTexts),
    shopOffers: listOf(shopOffer),
    defaultShopUrl: text,
  },
);

/** A file of which there is one for each environment of the service. */
const fetchFile = (setting: string, env: string) => {
  const address = new URL(getSetting(setting));
  address.searchParams.set("env", env);
  return impatientFetch(address.href);
};

/** The offers by country code, in small letters. */
export const fetchInAppOffers = handleApi(({ env }: { env: string }) => fetchFile("inAppOffersApi", env), {
  read: tableOf(countryOffer),
});

/** The addresses of the pictures by their keys. */
export const fetchInAppOfferImages = handleApi(
  ({ env }: { env: string }) => fetchFile("inAppOfferImagesApi", env),
  { read: tableOf(filledText) },
);

/** What the shop can sell to the user. */
export const fetchInAppOffersProducts = handleApi(() => fetchAccountService("GET", "customers/products"), {
  read: listOf(anything),
});

/** The user's record in the shop's own system. */
export const fetchInAppOffersCustomer = handleApi(() => fetchAccountService("GET", "customers/customer"), {
  read: record({}, { customerReference: text }),
});

const contentEntry = record({
  sys: record({ contentType: record({ sys: record({ id: text }) }) }),
  fields: record({ title: filledText }, { text, link: text, image: text }),
});
/** `image` is the address of a picture. */
export type ContentEntry = NonNullable<ReturnType<typeof contentEntry>>;

const contentEntries = record({ items: listOf(contentEntry), total: withDefault(decimal, 0) });
export type ContentEntries = NonNullable<ReturnType<typeof contentEntries>>;

const requestEntries = handleApi(
  ({ locale }: { locale: string }) => {
    const { api, space, environment, accessToken } = (session().getConfig("contentful") ?? {}) as Partial<
      Record<string, string>
    >;
    const address = new URL(`${api}/spaces/${space}/environments/${environment}/entries`);
    address.searchParams.set("locale", locale);
    return impatientFetch(address.href, { headers: { Authorization: `Bearer ${accessToken}` } });
  },
  { read: contentEntries },
);

/** What the editors have written for a language. Unlike other requests it fails by raising its error. */
export async function fetchContentfulEntries(query: { locale: string }): Promise<ContentEntries> {
  const [entries, error] = await requestEntries(query);
  if (error) throw error;
  return entries;
}
