/*
 * Lets a test or a person look into the running home and change it from outside: its nodes, clock,
 * faults, flags, outage and messages to phones. These handlers take no account, so no user's
 * rights apply. Most of them pass the body on to the home or its parts, after checking what would
 * otherwise fail later.
 */
import set from "lodash/set";
import { type Attributes, attributesOf } from "./attributes";
import type { Broker } from "./broker";
import { publishOutage } from "./public-pages";
import { Refusal, type Routes } from "./router";
import type { SimulatedHome } from "./simulated-home";
import type { Fault } from "./types";

/** The requests with which tests and people steer the home. */
export const controlRoutes = (home: SimulatedHome, broker: Broker): Routes => ({
  "POST /control/reset": () => home.reset(),

  "GET /control/nodes": () =>
    home.graph.all().map((node) => {
      const attributes = attributesOf(node);
      const { "device_management_v1.deviceName": name, "device_management_v1.productType": type } =
        attributes;
      return { id: node.id, name, type, parentId: node.parentNodeId, attributes };
    }),

  "POST /control/nodes/:id"({ params: { id = "" }, body }) {
    const node = home.graph.get(id);
    if (!node) throw new Refusal(404, "NOT_FOUND", `There is no node ${id}`);
    home.change(node, body as Attributes);
  },

  "POST /control/faults"({ body }) {
    // Takes one fault or a list of them. The home and the broker get the same list, and both have
    // to hear of it.
    const faults = [body as Fault | Fault[]].flat();
    home.setFaults(faults);
    broker.meetFaults(faults);
  },

  "POST /control/clock"({ body }) {
    const { now, speed } = body as { now?: string | number; speed?: number };
    // Without `now` the clock keeps its time, so a body of `{ speed: 60 }` changes the speed
    // alone. Text and milliseconds both go through `Date`, and what it can't read becomes NaN and
    // is refused before the clock is touched.
    const time = now === undefined ? home.now() : new Date(now).getTime();
    if (Number.isNaN(time)) throw new Refusal(400, "INVALID", `${now} is no time`);
    // The clock is set first, so that the phones and the home go by the new time in the two calls
    // below.
    home.clock.set({ now: time, speed });
    home.phones.followClock();
    home.live();
  },

  "POST /control/flags"({ body }) {
    for (const [name, value] of Object.entries((body ?? {}) as Record<string, unknown>)) {
      // A colon marks a path into the global configuration: `a:b` sets `b` within `a`, and lodash
      // creates the levels that are absent. Other names are feature flags. Names that aren't sent
      // keep their values.
      if (name.includes(":")) set(home.globalConfig, name.split(":"), value);
      else home.featureFlags[name] = value;
    }
  },

  "POST /control/outage": ({ body }) => publishOutage(home, body as Record<string, unknown> | undefined),

  "POST /control/push": ({ body }) => home.push.send(body as object),

  "POST /control/link"({ body }) {
    const { url } = (body ?? {}) as { url?: unknown };
    if (typeof url !== "string") throw new Refusal(400, "INVALID", "There is no url");
    home.phones.deliver("link", { url });
  },

  "GET /control/log": () => home.log,
});
