import type { Account } from "./first-state";
import { type HomeRequest, Refusal, type Routes } from "./router";
import type { SimulatedHome } from "./simulated-home";

export type SessionRoutes = Record<string, (account: Account, request: HomeRequest) => unknown>;

/** Lets only requests through that carry the identity token of a running session. */
export function withSession(home: SimulatedHome, routes: SessionRoutes): Routes {
  const guarded = Object.entries(routes).map(([name, handle]) => {
    const answer = (request: HomeRequest) => {
      const { authorization, "x-jwt-token": ownToken } = request.headers;
      // The settings of the cameras are asked for with the token alone.
      const account = home.accountOf("id", authorization?.replace("Bearer ", "") ?? String(ownToken));
      if (!account) throw new Refusal(401, "NOT_AUTHENTICATED");
      return handle(account, request);
    };
    return [name, answer];
  });
  return Object.fromEntries(guarded);
}
