/*
 * Builds a pair of routes, one to read and one to write, for each place where a choice of alert
 * channels is kept. Both find their key through the same check of access.
 */
import { type HomeRequest, Refusal } from "./router";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";

const PUSH_ONLY = { push: true, email: false, sms: false };

/** Where the app keeps how alerts reach the user, with what holds before anybody has chosen. */
const places: [path: string, write: "POST" | "PUT", first: object][] = [
  ["/1.0/leak-detector/:id/leak-notifications", "POST", { leak: PUSH_ONLY, flow: PUSH_ONLY }],
  ["/1.0/heat-sage-lite/:id/notifications", "POST", PUSH_ONLY],
  ["/1.0/quenta/:id/hub-offline-notifications", "POST", { status: false }],
  ["/customer-preferences/customer/:userId/preference", "PUT", { Channels: ["PUSH"] }],
];

/** Keeps each choice and gives it back. */
export function alertChannelRoutes(home: SimulatedHome): SessionRoutes {
  const route = ([path, write, first]: (typeof places)[number]): [string, SessionRoutes[string]][] => {
    const find = (account: Parameters<SessionRoutes[string]>[0], { params }: HomeRequest) => {
      const { id = "", userId } = params;
      // The role comes from the home that holds the device. An unknown device leads to no home and
      // so to no role.
      const role = account.homes[home.graph.get(id)?.homeId ?? ""];
      // A path with a user's id is open to that user alone; one with a device's id is open to
      // whoever has a role in its home.
      if (userId ? userId !== account.id : !role) throw new Refusal(404, "NOT_FOUND");
      // The path is part of the key, so one id can hold a choice in several places. Members of a
      // home share what is kept for a device.
      return { key: `${path} ${userId ?? id}`, isGuest: role === "GUEST" };
    };
    return [
      [`GET ${path}`, (account, request) => home.choices.get(find(account, request).key) ?? first],
      [
        `${write} ${path}`,
        (account, request) => {
          const { key, isGuest } = find(account, request);
          if (isGuest) throw new Refusal(403, "FORBIDDEN");
          // The body replaces the earlier choice whole; it isn't merged with the defaults.
          home.choices.set(key, request.body);
          return request.body;
        },
      ],
    ];
  };
  return Object.fromEntries(places.flatMap(route));
}
