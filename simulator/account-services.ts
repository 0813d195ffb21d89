import { type Account, homes } from "./first-state";
import { Refusal } from "./router";
import type { SessionRoutes } from "./session";
import { createToken } from "./tokens";

const API_KEY = "simulated-home";

const homesOf = (account: Account) =>
  homes
    .filter(({ id }) => account.homes[id])
    .map(({ id, name, location }, index) => ({
      id,
      name,
      location,
      primary: index === 0,
      type: account.homes[id],
    }));

function userOf(account: Account) {
  const { id, email, firstName, lastName, locale } = account;
  const { country, timeZone: timezone } = homesOf(account)[0]?.location ?? {};
  const address = { country, countryCode: country, timezone };
  return { id, username: email, email, firstName, lastName, locale, ...address, temperatureUnit: "C" };
}

/** What the app reads and keeps about an account. */
export const accountRoutes: SessionRoutes = {
  "GET /1.0/nodes/all"(account, { query }) {
    const isAskedFor = (part: string) => query.get(part) === "true";
    return {
      ...(isAskedFor("user") && {
        user: userOf(account),
        alerts: {},
        media: { allowAnalyticsSharing: false },
      }),
      ...(isAskedFor("homes") && { homes: { homes: homesOf(account) } }),
      ...(isAskedFor("actions") && { actions: [] }),
      featureFlags: { RealTimeHubEnabled: true },
    };
  },

  "GET /1.0/user/:userId/attributes/:name"(account, { params: { userId, name = "" } }) {
    if (userId !== account.id) throw new Refusal(403, "NOT_AUTHORIZED");
    if (!account.attributes.has(name)) throw new Refusal(404, "NOT_FOUND");
    return account.attributes.get(name);
  },

  "POST /1.0/user/:userId/attributes/:name"(account, { params: { userId, name = "" }, body }) {
    if (userId !== account.id) throw new Refusal(403, "NOT_AUTHORIZED");
    account.attributes.set(name, body);
  },

  "GET /account/permission/document"(account, { query, headers }) {
    if (headers["x-api-key"] !== API_KEY) throw new Refusal(403, "NOT_AUTHORIZED");
    const isForHub = query.get("resource") === "hub" && query.get("action") === "BASIC_ACCESS";
    if (!isForHub) throw new Refusal(404, "NOT_FOUND");
    return createToken("permission", { sub: account.id });
  },
};
