/*
 * Starts the automations of the simulated homes and carries out their steps. Two things start one
 * here: a change of a triggering attribute, which arrives through the graph's subscription, and
 * the sun, which live looks at whenever it is called. Both go through start, which checks the
 * conditions, and on to run, which performs the steps and records how each went. A caller can also
 * use run directly, and then neither the conditions nor the enabled flag are looked at. Switching
 * steps with a duration leave a return in a shared list, which a later call of live carries out or
 * drops.
 */
import { DateTime } from "luxon";
import type { ActionEvent } from "@/api/actions-service";
import { actionTypes } from "@/nodes/automations/kinds";
import { encodeStep } from "@/nodes/automations/steps";
import { typeNames } from "@/nodes/profile";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf, POWER, PRESENCE } from "../attributes";
import { Cameras } from "../camera/cameras";
import type { Account, Home } from "../first-state";
import type { NodeChanges } from "../node-changes";
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { findSun, findSunEvent, isMet, TRIGGERING, triggers } from "./conditions";
import { type Automation, automationsOf, type Run } from "./record";

/** Something that goes the other way again after a while. */
interface Return {
  node: Node;
  /** By the home's clock. */
  at: number;
  status: "ON" | "OFF";
  /** The report that it is the return of. A later one says that somebody has switched it since. */
  report?: number | string;
}

const SWITCHED: string[] = [actionTypes.LIGHT, actionTypes.PLUG, typeNames.PRODUCT_GROUP];

const lastSwitch = ({ featureAttributes }: Node) =>
  featureAttributes.find(({ featureName, attribute }) => `${featureName}.${attribute}` === POWER)?.sequenceId;

/** Runs the automations of all homes, whether an app is open or not. */
export function automationRunner(simulated: SimulatedHome, changes: NodeChanges) {
  const { graph } = simulated;
  const cameras = new Cameras(simulated);
  // The triggering values that each node had at its last change, so that a trigger can compare
  // before and after. A node that joins later has no entry yet: its first change is only
  // remembered and starts nothing.
  const known = new WeakMap<Node, Attributes>();
  let returns: Return[] = [];
  let livedUntil = { homeSince: simulated.startedAt, time: simulated.now() };

  const readTriggers = (node: Node) => {
    const held = attributesOf(node);
    return Object.fromEntries(TRIGGERING.flatMap((name) => (name in held ? [[name, held[name]]] : [])));
  };
  for (const node of graph.all()) known.set(node, readTriggers(node));

  function notify(
    { action, madeBy }: Automation,
    home: Home,
    { settings = { push: true } }: ActionEvent,
  ): void {
    const account = simulated.accounts.find(({ id }) => id === madeBy);
    if (!account) return;
    const message = `${action.name} has run`;
    if (settings.push) simulated.push.sendTo([account], { homeId: home.id, title: action.name, message });
    for (const channel of ["email", "sms"].filter((name) => settings[name])) {
      simulated.record({ on: "http", name: `${channel} to ${account.id}`, body: { message } });
    }
  }

  function planReturn({ id, duration = 0, settings }: ActionEvent): void {
    const node = graph.get(id);
    if (!node) return;
    // A newer step replaces the planned return of the same node, and one without a duration
    // cancels it. Otherwise the light would still go out at the end of the older step.
    returns = returns.filter((other) => other.node !== node);
    if (duration <= 0) return;
    // A step without a status counts as switching on, so its return switches off.
    const status = settings?.status === "OFF" ? "ON" : "OFF";
    returns.push({ node, at: simulated.now() + duration * 1000, status, report: lastSwitch(node) });
  }

  /** Does one thing, and says how that went. */
  async function perform(
    automation: Automation,
    home: Home,
    by: Account,
    step: ActionEvent,
  ): Promise<string> {
    const { id, type, settings } = step;
    // This comes before the search in the graph, since a notification belongs to no node and would
    // end as UNKNOWN.
    if (type === actionTypes.NOTIFICATION) {
      notify(automation, home, step);
      return "DONE";
    }
    const node = graph.get(id);
    // Nothing in the home can do it.
    if (!node) return "UNKNOWN";
    if (type === actionTypes.CORVEL_CAMERA) {
      // Cameras are set directly and not through changes.commit, so their presence is checked
      // here.
      if (attributesOf(node)[PRESENCE] !== "PRESENT") return "OFFLINE";
      cameras.setMode(cameras.recordOf(node), String(settings?.status));
      return "DONE";
    }
    await changes.commit(by, home.id, encodeStep(step, graph.snapshot(home.id)));
    // Only after the commit does the node carry the sequence id of this very switch. Planned
    // earlier, the return would hold an older id, and live would take the automation's own switch
    // for somebody else's.
    if (SWITCHED.includes(type)) planReturn(step);
    return "DONE";
  }

  interface Start {
    startedBy: string;
    /** Whose rights count. */
    by: Account;
    /** What is left to somebody else. */
    isLeftOut?: (step: ActionEvent) => boolean;
  }

  /** Does all that an automation is for, at once. What can't be done is skipped, and told at the end. */
  async function run(automation: Automation, home: Home, { startedBy, by, isLeftOut }: Start) {
    const record: Run = { at: new Date(simulated.now()).toISOString(), startedBy, results: [] };
    // Recorded before the steps begin: a run with no results yet is one that is still going on.
    automation.runs.push(record);
    const steps = automation.action.events.filter(({ group }) => group === "then");
    const refusals: unknown[] = [];
    // All steps start together and each catches its own failure, so one that is refused neither
    // stops the others nor makes Promise.all reject. OFFLINE for a camera and UNKNOWN are plain
    // results and don't count among the refusals.
    const results = steps.map(async (step): Promise<Run["results"][number]> => {
      const { id, type } = step;
      if (isLeftOut?.(step)) return { id, type, result: "LEFT_TO_APP" };
      try {
        return { id, type, result: await perform(automation, home, by, step) };
      } catch (reason) {
        refusals.push(reason);
        return { id, type, result: reason instanceof Refusal ? reason.code : "FAILED" };
      }
    });
    record.results = await Promise.all(results);
    return refusals;
  }

  /** Runs the automations of a home that wait for something, if all their conditions hold. */
  function start(home: Home, findStart: (event: ActionEvent) => DateTime | undefined): void {
    // Without an owner nothing starts, since the steps need an account whose rights count.
    const by = simulated.accounts.find(({ homes }) => homes[home.id] === "OWNER");
    const sun = findSun(graph.all(home.id));
    for (const automation of automationsOf(simulated, home)) {
      const { enabled, events } = automation.action;
      if (!by || !enabled) continue;
      for (const event of events.filter(({ group }) => group === "when")) {
        const at = findStart(event);
        const conditions = events.filter(({ group }) => group === "while");
        // Conditions are judged at the moment of the trigger, not at the present one: after a jump
        // from 19:59 to 23:00 a sunset at 20:00 is checked for 20:00. An automation without
        // conditions passes.
        if (!at || !conditions.every((condition) => isMet(condition, sun, at))) continue;
        // Nobody waits for the run, as its failures end up in its record. Two triggers that match
        // at once make two runs.
        void run(automation, home, { startedBy: event.type, by });
      }
    }
  }

  const nowIn = ({ location }: Home) => DateTime.fromMillis(simulated.now(), { zone: location.timeZone });

  graph.subscribe((event) => {
    const { type, node } = event;
    const home = simulated.homes.find(({ id }) => id === node.homeId);
    if (type === "removed") {
      for (const { action } of home?.automations ?? []) {
        action.events = action.events.filter(({ id }) => id !== node.id);
      }
    }
    if (
      type !== "changed" ||
      !event.attributes.some(({ featureName, attribute }) =>
        TRIGGERING.includes(`${featureName}.${attribute}`),
      )
    )
      return;
    const before = known.get(node);
    const after = readTriggers(node);
    // Remembered before the return below, so that the next change has something to compare with.
    known.set(node, after);
    if (!home || !before) return;
    start(home, ({ id, type: kind, settings = {} }) =>
      id === node.id && triggers[kind]?.(before, after, settings) ? nowIn(home) : undefined,
    );
  });

  return {
    run,
    live(): void {
      const now = simulated.now();
      // Nothing is due of the time before a reset.
      const isSameHome = livedUntil.homeSince === simulated.startedAt;
      const since = isSameHome ? livedUntil.time : now;
      livedUntil = { homeSince: simulated.startedAt, time: now };
      for (const home of simulated.homes) {
        const sun = findSun(graph.all(home.id));
        start(home, (event) => {
          if (event.type !== actionTypes.SUNRISE_SUNSET) return undefined;
          const at = findSunEvent(event, sun, nowIn(home));
          // The moment must lie after the last call, so each event counts once: a sunset at 20:00
          // starts its automations in the call at 20:00, and in the next one 20:00 is no longer
          // later than since.
          return at && at.toMillis() > since ? at : undefined;
        });
      }
      const due = returns.filter(({ at }) => at <= now);
      // What is due leaves the list even if it is dropped below. A light that is offline at that
      // moment isn't switched back later.
      returns = returns.filter((other) => !due.includes(other));
      for (const { node, status, report } of due) {
        // Comparing the node itself, and not just its id, drops a return whose node has been
        // replaced by another with the same id.
        const isThere = graph.get(node.id) === node && attributesOf(node)[PRESENCE] === "PRESENT";
        if (!isThere || lastSwitch(node) !== report) continue;
        simulated.change(node, { [POWER]: status }, { source: "PLATFORM" });
      }
    },
  };
}
export type AutomationRunner = ReturnType<typeof automationRunner>;
