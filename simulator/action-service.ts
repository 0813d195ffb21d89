/*
 * Gives each simulated home a small list of quick actions and serves the routes that list, run and
 * delete them. The list is made from the samples on first use and then kept on the home, so all
 * three routes work on the same stored actions. Running an action encodes its steps as attribute
 * changes and commits them one after another, passing over the types that the app writes itself.
 */
import type { Action, ActionEvent } from "@/api/actions-service";
import { encodeState } from "@/nodes/encode";
import { typeNames } from "@/nodes/profile";
import type { Node } from "@/nodes/types";
import { attributesOf } from "./attributes";
import type { Account, Home } from "./first-state";
import type { NodeChanges } from "./node-changes";
import { type HomeRequest, Refusal } from "./router";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";

interface Sample {
  name: string;
  /** Of the first node to which the automation does something. */
  productType: string;
  type: string;
  settings: Record<string, unknown>;
}

const SAMPLES: Sample[] = [
  {
    name: "Kettle on",
    productType: "ACTIVE_PLUG",
    type: typeNames.ACTIVE_PLUG,
    settings: { mode: "MANUAL", status: "ON" },
  },
  {
    name: "Lights out",
    productType: "GROUP",
    type: typeNames.PRODUCT_GROUP,
    settings: { mode: "MANUAL", status: "OFF" },
  },
  {
    name: "Warm up",
    productType: "HEATING",
    type: typeNames.HEATING,
    settings: { mode: "BOOST", target: 22, duration: 3600 },
  },
];

/**
 * Gives a list of one or none, so that flatMap drops a sample when the home has no node of its
 * product type. In the home elm-road, "Kettle on" gets the id elm-road-kettle-on.
 */
function toQuickAction({ name, productType, type, settings }: Sample, nodes: Node[], homeId: string) {
  const node = nodes.find((other) => attributesOf(other)["device_management_v1.productType"] === productType);
  if (!node) return [];
  const events: ActionEvent[] = [
    { id: "", group: "when", type: "quick-action" },
    { id: node.id, group: "then", type, settings },
  ];
  const id = `${homeId}-${name.toLowerCase().replaceAll(" ", "-")}`;
  return [{ id, name, enabled: true, template: "quick-action.1", events, entitlements: [] }];
}

/** These the app writes itself once the platform has run the automation. */
const WRITTEN_BY_THE_APP: string[] = [typeNames.HEATING, typeNames.HOT_WATER, typeNames.TRV_CONTROL];

/** The automations of the homes. Each home starts with a quick action for a plug, a light group and a heating zone. */
export function actionsOf(simulated: SimulatedHome, home: Home): Action[] {
  // Only null or undefined is filled in. A list that was emptied by deleting stays empty, and the
  // samples don't come back.
  home.actions ??= SAMPLES.flatMap((sample) => toQuickAction(sample, simulated.graph.all(home.id), home.id));
  return home.actions;
}

export function actionRoutes(simulated: SimulatedHome, changes: NodeChanges): SessionRoutes {
  function findHome(account: Account, homeId: string | null): Home {
    const home = simulated.homeOf(account, homeId);
    if (!home) throw new Refusal(404, "NOT_FOUND");
    return home;
  }

  function findAction(account: Account, { params }: HomeRequest) {
    // Only homes in which the account has a role are searched, so an action of another home gives
    // the same 404 as an unknown id.
    const homes = simulated.homes.filter(({ id }) => account.homes[id]);
    for (const home of homes) {
      const action = actionsOf(simulated, home).find(({ id }) => id === params.id);
      if (action) return { home, action };
    }
    throw new Refusal(404, "NOT_FOUND");
  }

  return {
    "GET /1.0/actions": (account, { query }) => actionsOf(simulated, findHome(account, query.get("homeId"))),

    async "POST /1.0/actions/:id/quick-action"(account, request) {
      const { home, action } = findAction(account, request);
      const steps = action.events.filter(
        ({ group, type }) => group === "then" && !WRITTEN_BY_THE_APP.includes(type),
      );
      // The snapshot is taken anew for each step, after the commit before it, so a later step is
      // encoded against what an earlier one changed. "Warm up" has no steps left here and commits
      // nothing.
      for (const { id, type, settings = {} } of steps) {
        const items = encodeState(id, type, settings, simulated.graph.snapshot(home.id));
        await changes.commit(account, home.id, items);
      }
    },

    "DELETE /1.0/actions/:id"(account, request) {
      const { home, action } = findAction(account, request);
      if (account.homes[home.id] === "GUEST") throw new Refusal(403, "NOT_AUTHORIZED");
      // Comparing by identity works because findAction took the action from this same stored list.
      home.actions = actionsOf(simulated, home).filter((other) => other !== action);
    },
  };
}
