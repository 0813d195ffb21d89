import * as rights from "@/api/rights";
import { attributesOf } from "./attributes";
import { actionsOf } from "./automations/record";
import { type Account, CODE, type Home, type UserType } from "./first-state";
import { type HomeRequest, Refusal, type Routes } from "./router";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";
import { createToken } from "./tokens";

const API_KEY = "simulated-home";

const isStrong = (password: string) => password.length >= 8 && /\d/.test(password);
const badPassword = () => new Refusal(400, "INVALID_NEW_PASSWORD");

const homesOf = (homes: Home[], account: Account, host = "") =>
  Object.entries(account.homes).flatMap(([homeId, type]) => {
    const home = homes.find(({ id }) => id === homeId);
    if (!home) return [];
    const { id, name, address, location, picture } = home;
    const etag = picture?.etag ?? "";
    const homePicture = { url: picture ? `http://${host}/pictures/${id}/${etag}` : "", etag };
    const primary = id === account.primaryHomeId;
    return [{ id, name, address, location, type, owner: type === "OWNER", primary, homePicture }];
  });

function userOf(account: Account, home?: Home) {
  const { id, email, username = email, mobile, phone, pin, firstName, lastName, locale } = account;
  const { country, timeZone: timezone, latitude, longitude } = home?.location ?? {};
  const [address, ...town] = home?.address.split("\n") ?? [];
  return {
    ...{ id, username, email, mobile, phone, pin, firstName, lastName, locale, temperatureUnit: "C" },
    ...{ address, city: town[0], postcode: town[1], country, countryCode: country, timezone },
    ...{ latitude, longitude },
  };
}

/** The rights that each kind of user lacks in a home. Its owner has them all. */
const LACKING: Record<UserType, string[]> = {
  OWNER: [],
  PARTNER: [rights.HOME_REMOVE_ACCESS],
  FAMILY: [
    rights.HOME_REMOVE_ACCESS,
    rights.HOME_USER_MANAGEMENT,
    rights.HOME_INVITATION_MANAGEMENT,
    rights.HOME_MANAGE_USER_PIN,
    rights.HOME_EDIT_SOS,
    rights.HOME_HOME_MANAGEMENT,
  ],
  GUEST: Object.values(rights).filter((right) => right !== rights.HEATING_COST_CALCULATOR_VIEW_COSTS),
};

/** Whether somebody has one of the rights in a home. */
export const hasRight = ({ homes }: Account, homeId: string, right: string) =>
  !LACKING[homes[homeId] ?? "GUEST"].includes(right);

const permissionsOf = ({ id, homes }: Account) => [
  // A user who is a guest in all of their homes lacks the right to a second factor.
  ...(Object.values(homes).every((type) => type === "GUEST")
    ? []
    : [rights.MULTI_FACTOR_AUTH.replace("#{userId}", id)]),
  ...Object.entries(homes).flatMap(([homeId, type]) =>
    Object.values(rights)
      .filter((right) => right.includes("#{homeId}") && !LACKING[type].includes(right))
      .map((right) => right.replace("#{homeId}", homeId)),
  ),
];

type ContactKey = "email" | "mobile" | "phone";
const isContactKey = (type: unknown): type is ContactKey =>
  type === "email" || type === "mobile" || type === "phone";

/** What the app reads and keeps about an account. */
export function accountRoutes(home: SimulatedHome): SessionRoutes {
  /** New contact details that wait for their code, by the account's id. */
  const unproved = new Map<string, { type: ContactKey; value: string }>();

  function setContact(account: Account, type: ContactKey, value: unknown, isProved = false): void {
    if (typeof value !== "string" || !value) throw new Refusal(400, "MALFORMED_REQUEST");
    const isTaken = home.accounts.some((other) => other !== account && other[type] === value);
    if (isTaken && type !== "phone") throw new Refusal(409, "CONFLICT");
    account[type] = value;
    if (type === "mobile") account.isMobileProved = isProved;
    // From then on it is also the user's name.
    if (type === "email") account.username = undefined;
  }

  type Body = Record<string, unknown>;
  type Handle<T> = (account: Account, body: Body, params: Record<string, string>) => T;
  /** Users reach only what is their own. */
  const ofUser =
    <T>(handle: Handle<T>) =>
    (account: Account, { params, body }: HomeRequest) => {
      if (params.userId !== account.id) throw new Refusal(403, "FORBIDDEN");
      return handle(account, body as Body, params);
    };
  /** What is kept for a user in one home goes by the ids of both. */
  const ofUserInHome =
    <T>(handle: Handle<T>) =>
    (account: Account, { params, body }: HomeRequest) => {
      const [userId, homeId] = (params.userId ?? "").split("::");
      if (userId !== account.id || (homeId && !account.homes[homeId])) throw new Refusal(403, "FORBIDDEN");
      return handle(account, body as Body, { ...params, key: [params.name, homeId].join(":") });
    };

  function checkApiKey({ headers }: HomeRequest): void {
    if (headers["x-api-key"] !== API_KEY) throw new Refusal(403, "FORBIDDEN");
  }

  return {
    "GET /1.0/nodes/all"(account, { query, headers }) {
      const isAskedFor = (part: string) => query.get(part) === "true";
      const homes = homesOf(home.homes, account, headers.host);
      const homeNamed = (name: string | null | undefined) => home.homes.find(({ id }) => id === name);
      const own = homeNamed(homes[0]?.id);
      const asked = homes.some(({ id }) => id === query.get("homeId")) ? homeNamed(query.get("homeId")) : own;
      account.currentHomeId = asked?.id;
      return {
        ...(isAskedFor("user") && {
          user: userOf(account, own),
          alerts: account.alerts,
          media: account.media,
        }),
        ...(isAskedFor("homes") && { homes: { homes } }),
        ...(isAskedFor("actions") && { actions: asked ? actionsOf(home, asked) : [] }),
        featureFlags: home.featureFlags,
      };
    },

    "GET /1.0/user/:userId/attributes/:name": ofUserInHome(({ attributes }, _, { key = "" }) => {
      if (!attributes.has(key)) throw new Refusal(404, "NOT_FOUND");
      return attributes.get(key);
    }),
    "POST /1.0/user/:userId/attributes/:name": ofUserInHome(({ attributes }, body, { key = "" }) => {
      attributes.set(key, body);
    }),

    "POST /1.0/user/:userId/set-pin": ofUser((account, { pin }) => {
      account.pin = String(pin);
    }),
    "POST /1.0/user/:userId/set-alerts": ofUser((account, alerts) => {
      account.alerts = alerts;
    }),
    "POST /1.0/user/:userId/set-media": ofUser((account, { allowAnalyticsSharing }) => {
      account.media = { allowAnalyticsSharing: allowAnalyticsSharing === true };
    }),
    "POST /1.0/user/:userId/set-email": ofUser((account, { email }) => setContact(account, "email", email)),
    "POST /1.0/user/:userId/set-mobile": ofUser((account, { mobile }) =>
      setContact(account, "mobile", mobile),
    ),
    "POST /1.0/user/:userId/set-phone": ofUser((account, { phone }) => setContact(account, "phone", phone)),
    "POST /1.0/user/:userId/set-password": ofUser((account, { password, oldPassword }) => {
      if (oldPassword !== account.password) throw new Refusal(400, "INVALID_OLD_PASSWORD");
      if (!isStrong(String(password))) throw badPassword();
      account.password = String(password);
    }),

    "POST /1.0/app-update": () => ({ type: "ok" }),

    "GET /account/permission/document"(account, request) {
      checkApiKey(request);
      const { query } = request;
      if (query.get("encode") === "false") {
        const Permissions = permissionsOf(account);
        // Phones pass over a document that isn't newer than theirs.
        return { Version: Date.now(), Permissions, Syntax: "1.0", Principal: account.id };
      }
      const isForHub = query.get("resource") === "hub" && query.get("action") === "BASIC_ACCESS";
      if (!isForHub) throw new Refusal(404, "NOT_FOUND");
      return createToken("permission", { sub: account.id });
    },

    "PUT /account/ostrel/users/:userId"(account, request) {
      checkApiKey(request);
      if (request.params.userId !== account.id) throw new Refusal(403, "FORBIDDEN");
      const { users } = request.body as { users: [{ enableMfa: boolean }] };
      account.challenge = users[0].enableMfa ? "SMS_MFA" : undefined;
    },

    "POST /account/device-upgrade/management/firmware/target"(account, request) {
      checkApiKey(request);
      const { devices } = request.body as { devices: { id: string; version: string }[] };
      const targets = devices.flatMap(({ id, version }) => {
        const node = home.graph.get(id);
        if (!node || !account.homes[node.homeId ?? ""]) return [];
        const newest = attributesOf(node)["physical_device_v1.latestSoftwareVersion"];
        return [[id, { version: newest ?? version }]];
      });
      return Object.fromEntries(targets);
    },

    "POST /account/user-attribute-verifier/verify"(account, request) {
      checkApiKey(request);
      const { type, value } = request.body as { type: unknown; value: string };
      if (!isContactKey(type) || !value) throw new Refusal(400, "MALFORMED_REQUEST");
      if (home.accounts.some((other) => other !== account && other[type] === value)) {
        throw new Refusal(409, "CONFLICT");
      }
      unproved.set(account.id, { type, value });
    },

    "POST /account/user-attribute-verifier/confirm"(account, request) {
      checkApiKey(request);
      const { type, code } = request.body as { type: unknown; code: string };
      const waiting = unproved.get(account.id);
      if (waiting?.type !== type || code !== CODE) throw new Refusal(400, "INVALID_VERIFICATION_CODE");
      if (waiting) setContact(account, waiting.type, waiting.value, true);
      unproved.delete(account.id);
    },

    "GET /auth/session": (account) => ({ session: createToken("session", { sub: account.id }, 60) }),
  };
}

/** What needs no session: the way back to a forgotten password. */
export const passwordRoutes = (home: SimulatedHome): Routes => ({
  // The answer is the same whether or not there is such an account.
  "POST /1.0/cognito/forgotten-password": () => undefined,

  "POST /1.0/global/reset-password"({ body }) {
    const { email, password, token } = body as Record<"email" | "password" | "token", string>;
    const account = home.accounts.find((other) => other.email === email.toLowerCase());
    if (!account || token !== CODE) throw new Refusal(400, "INVALID_VERIFICATION_CODE");
    if (!isStrong(password)) throw badPassword();
    account.password = password;
  },
});
