/*
 * Answers the app's requests about automations: their templates, creating, changing and removing
 * them, and running one by a tap. The handlers find the home and check the account's rights in it,
 * then work on the same records that the runner reads, so a change counts from the next start on.
 * The runner is created here, and its live function is handed on for the caller to call as time
 * passes.
 */
import { randomUUID } from "node:crypto";
import type { Action } from "@/api/actions-service";
import { actionTypes } from "@/nodes/automations/kinds";
import { attributesOf, PRESENCE } from "../attributes";
import type { Account, Home } from "../first-state";
import type { NodeChanges } from "../node-changes";
import { Answer, type HomeRequest, Refusal, type Routes } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { actionsOf, automationsOf } from "./record";
import { automationRunner } from "./runner";
import { templatesUpTo } from "./templates";

/** How long it takes until a new automation is there. */
const CREATION_TIME = 2000;

/** These the app writes itself once the platform has run a quick action. */
const WRITTEN_BY_THE_APP: string[] = [actionTypes.HEATING, actionTypes.HOT_WATER, actionTypes.TRV];

const LONGEST_NAME = 128;

/** What can be given to an automation, and changed. */
function readBody(body: unknown): Partial<Pick<Action, "name" | "enabled" | "events">> {
  // Only these three are taken over, so a request can't change an automation's id or template.
  // Fields that weren't sent are left out entirely, since an undefined one would overwrite the old
  // value in Object.assign.
  const { name, enabled, events } = (body ?? {}) as Partial<Action>;
  const isWrong = name !== undefined && (name.length === 0 || name.length > LONGEST_NAME);
  if (isWrong) throw new Refusal(400, "INVALID", "The name is too short or too long");
  return {
    ...(name !== undefined && { name }),
    ...(enabled !== undefined && { enabled }),
    ...(events && { events }),
  };
}

/** The automations of the homes: what they can be made of, what they are, and how they run. */
export function automationService(simulated: SimulatedHome, changes: NodeChanges) {
  const runner = automationRunner(simulated, changes);

  function findHome(account: Account, { query }: HomeRequest, isWrite = false): Home {
    const home = simulated.homeOf(account, query.get("homeId"));
    // A home that the account can't reach is not found, whatever the request. Only a guest who
    // wants to write gets the 403.
    if (!home) throw new Refusal(404, "NOT_FOUND");
    if (isWrite && account.homes[home.id] === "GUEST") throw new Refusal(403, "NOT_AUTHORIZED");
    return home;
  }

  function findIn(home: Home, { params }: HomeRequest) {
    const automation = automationsOf(simulated, home).find(({ action }) => action.id === params.id);
    if (!automation) throw new Refusal(404, "NOT_FOUND");
    return automation;
  }

  function isHubOnline({ hubId = "" }: Home): boolean {
    const hub = simulated.graph.get(hubId);
    return hub !== undefined && attributesOf(hub)[PRESENCE] === "PRESENT";
  }

  const session: SessionRoutes = {
    "GET /1.0/action-templates"(_, { query, headers }) {
      const version = Number(query.get("version"));
      // The tag is made from the version alone, as the list depends on nothing else that is asked
      // for.
      const ETag = `"templates-${version}"`;
      return headers.etag === ETag
        ? new Answer("", { ETag }, 304)
        : new Answer(templatesUpTo(version), { ETag });
    },

    "GET /1.0/actions": (account, request) => actionsOf(simulated, findHome(account, request)),

    "POST /1.0/actions"(account, request) {
      const home = findHome(account, request, true);
      const { name = "", enabled = true, events = [] } = readBody(request.body);
      const { template } = request.body as Action;
      const id = randomUUID();
      // An absent hub is no error of the request: the app gets an id as usual and learns of the
      // failure when it polls.
      if (!isHubOnline(home)) return { poll: changes.refuse(id) };
      const action = { id, name, enabled, template, events, entitlements: [] };
      setTimeout(() => {
        // The automation has to be in the list before the id is reported as complete, or an app
        // that polls just then wouldn't find it.
        automationsOf(simulated, home).push({ action, madeBy: account.id, runs: [] });
        changes.complete(id);
      }, CREATION_TIME).unref();
      return { poll: id };
    },

    "PUT /1.0/actions/:id"(account, request) {
      const { action } = findIn(findHome(account, request, true), request);
      // readBody throws before anything is assigned, so a name of 129 characters leaves the
      // automation as it was.
      Object.assign(action, readBody(request.body));
    },

    "DELETE /1.0/actions/:id"(account, request) {
      const home = findHome(account, request, true);
      const removed = findIn(home, request);
      home.automations = home.automations?.filter((other) => other !== removed);
    },

    async "POST /1.0/actions/:id/quick-action"(account, request) {
      // The home is looked for among all those of the account, guests' homes included, as this
      // request isn't asked for a homeId.
      const home = simulated.homes.find(
        (other) =>
          account.homes[other.id] && actionsOf(simulated, other).some(({ id }) => id === request.params.id),
      );
      if (!home) throw new Refusal(404, "NOT_FOUND");
      // A tap runs the automation even if it is disabled, and with the rights of whoever taps, not
      // the owner's.
      const [refusal] = await runner.run(findIn(home, request), home, {
        startedBy: actionTypes.QUICK_ACTION,
        by: account,
        isLeftOut: ({ type }) => WRITTEN_BY_THE_APP.includes(type),
      });
      // Thrown only after all steps have ended, so the others are done all the same. Just the
      // first refusal reaches the app, while the run's record holds every result.
      if (refusal) throw refusal;
    },
  };

  const routes: Routes = {
    "GET /control/actions": () =>
      simulated.homes.flatMap((home) =>
        automationsOf(simulated, home).map(({ action, madeBy, runs }) => ({
          ...action,
          homeId: home.id,
          madeBy,
          runs,
        })),
      ),
  };

  return { session, routes, live: runner.live };
}
