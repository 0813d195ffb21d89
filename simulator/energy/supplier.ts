import { randomUUID } from "node:crypto";
import { Answer, type HomeRequest, type Routes } from "../router";
import type { SimulatedHome } from "../simulated-home";

const PASSWORD = "simulated-home";
const CLIENT = `Basic ${PASSWORD}`;
const HOUR = 3_600_000;
/** Wrong passwords until an account is locked. */
const TRIES = 3;

interface Address {
  uuid: string;
  addressLabel: string;
}
const elmRoad = { uuid: "supply-elm-road", addressLabel: "12 Elm Road, Leeds, LS6 2AB" };
const millLane = { uuid: "supply-mill-lane", addressLabel: "Flat 3, 40 Mill Lane, York, YO1 7EP" };

/** Where the customers get their energy. An account without an address can't be linked. */
const customers: Record<string, Address[]> = {
  "customer@example.com": [elmRoad],
  "addresses@example.com": [elmRoad, millLane],
  "refused@example.com": [],
};

interface Customers {
  /** Wrong passwords, and until when the account is locked, by e-mail address. */
  tries: Map<string, { count: number; lockedUntil?: number }>;
  /** Whose tokens are in use. */
  tokens: Map<string, { username: string; expiresAt: number }>;
}

/** The energy supplier's own service, with the online accounts of its customers. */
export function energySupplier(simulated: SimulatedHome) {
  // They begin anew with the accounts of the simulated home.
  const known = new WeakMap<object, Customers>();
  function getCustomers(): Customers {
    const found = known.get(simulated.accounts) ?? { tries: new Map(), tokens: new Map() };
    known.set(simulated.accounts, found);
    return found;
  }

  const refuse = (description: string, status = 401) =>
    new Answer({ error: "unauthorized", error_description: description }, {}, status);

  function signIn({ headers, body }: HomeRequest) {
    if (headers.authorization !== CLIENT) return refuse("error.client.unknown");
    const { username = "", password, grant_type: grant } = (body ?? {}) as Record<string, string>;
    if (grant !== "password") return refuse("error.client.grant", 400);
    const { tries, tokens } = getCustomers();
    const email = username.toLowerCase();
    if (!customers[email]) return refuse("error.client.userProfile.notFound");
    const now = simulated.now();
    const before = tries.get(email);
    const isLocked = (before?.lockedUntil ?? 0) > now;
    if (isLocked) return refuse("error.server.userProfile.locked", 423);
    if (password !== PASSWORD) {
      const count = before?.lockedUntil ? 1 : (before?.count ?? 0) + 1;
      const left = TRIES - count;
      tries.set(email, { count, lockedUntil: left === 0 ? now + HOUR : undefined });
      return left === 0
        ? refuse("error.server.userProfile.locked", 423)
        : refuse(`error.client.userProfile.login.triesLeft.${left}`);
    }
    tries.delete(email);
    const token = randomUUID();
    tokens.set(token, { username: email, expiresAt: now + HOUR });
    return {
      access_token: token,
      refresh_token: randomUUID(),
      token_type: "bearer",
      expires_in: HOUR / 1000,
    };
  }

  const findOwner = (token: string) => {
    const found = getCustomers().tokens.get(token);
    return found && found.expiresAt > simulated.now() ? found : undefined;
  };

  const routes: Routes = {
    "POST /supplier/token/uaa/oauth/token": signIn,
    "GET /supplier/token/uaa/oauth/tokeninfo"({ headers }) {
      const owner = findOwner(headers.authorization?.replace("Bearer ", "") ?? "");
      if (!owner) return refuse("error.client.token.invalid");
      const { username, expiresAt } = owner;
      return { data: { client: "corvel", expiresAt, userContext: { username } } };
    },
  };

  /** The addresses of the customer to whom a token was given. */
  const addressesOf = (token: string) => customers[findOwner(token)?.username ?? ""];
  return { routes, addressesOf };
}
