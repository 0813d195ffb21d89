/*
 * Watches the graph for zones that report a failure, pushes an alert to the users of their home,
 * and keeps the reminders that users ask for. Channels, reminders and what has been told are held
 * per home and shared by the graph subscription, the session routes and live. A reminder refers to
 * its failure only by id, so it is looked up again at each use and dropped once that failure is
 * over. Reminders go out only when live is called.
 */
import type { Reminder } from "@/api/heating-alerts";
import type { Node } from "@/nodes/types";
import { attributesOf } from "../attributes";
import type { Account, Home } from "../first-state";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { isZone } from "./heat-record";

const STATUS = "failure_alert_v1.failureStatus";
const FAILED_AT = "failure_alert_v1.failureTimestamp";
const MINUTE = 60_000;

/**
 * Any other status, such as ACKNOWLEDGED, ends the failure here, and its reminders with it.
 */
const isFailing = (node: Node) => isZone(node) && attributesOf(node)[STATUS] === "FAILURE";

/** A failure goes by its zone and the moment in which that has told of it. */
export function failureIdOf(node: Node): string {
  const status = node.featureAttributes.find(
    ({ featureName, attribute }) => `${featureName}.${attribute}` === STATUS,
  );
  // A status with another timestamp gives another id, so an old reminder can't attach itself to a
  // later failure of the same zone.
  return `${node.id}-failure-${status?.timestamp ?? 0}`;
}

interface HomeAlerts {
  channels: string[];
  reminders: Reminder[];
  /** The reminders of which the users have heard. */
  told: Set<Reminder>;
}

/** Tells the users of each home of zones that don't warm up, and reminds them when they want it. */
export function failureAlerts(simulated: SimulatedHome) {
  const { graph } = simulated;
  // Keyed by the home object itself, not by its id, and doesn't keep a home alive that is
  // otherwise gone.
  const known = new WeakMap<Home, HomeAlerts>();

  function alertsOf(home: Home): HomeAlerts {
    const alerts = known.get(home) ?? { channels: ["PUSH"], reminders: [], told: new Set() };
    known.set(home, alerts);
    return alerts;
  }

  function findHome(account: Account, id: string | undefined, isWrite = false): Home {
    const home = simulated.homeOf(account, id ?? null);
    // Guests may read but not write. An unknown home gets the same answer as a forbidden one.
    if (!home || (isWrite && account.homes[home.id] === "GUEST")) throw new Refusal(403, "NOT_AUTHORIZED");
    return home;
  }

  function tell(home: Home, zone: Node, message: string): void {
    if (!alertsOf(home).channels.includes("PUSH")) return;
    // Any role in the home counts, so guests are told too.
    const users = simulated.accounts.filter(({ homes }) => homes[home.id]);
    simulated.push.sendTo(users, {
      type: "HEATING_FAILURE_ALERT",
      homeId: home.id,
      triggeringNodeId: zone.id,
      triggeringNodeType: "heating",
      title: "Heating Alert",
      message,
    });
  }

  graph.subscribe((event) => {
    if (event.type !== "changed" || !isFailing(event.node)) return;
    // Writing the failure time below changes the same zone while it is still failing. Without this
    // check that change would be taken for a new failure.
    if (!event.attributes.some(({ attribute }) => attribute === "failureStatus")) return;
    const { node } = event;
    simulated.change(node, { [FAILED_AT]: new Date(simulated.now()).toISOString() });
    const home = simulated.homes.find(({ id }) => id === node.homeId);
    if (home) tell(home, node, "Your home isn't heating up as it should.");
  });

  const findZone = ({ failureId }: Reminder) =>
    graph.all().find((node) => isFailing(node) && failureIdOf(node) === failureId);

  /** A reminder ends with its failure. */
  function remindersOf(home: Home): Reminder[] {
    const alerts = alertsOf(home);
    // Replaces the array, so read the reminders through this function rather than from an array
    // kept from before.
    alerts.reminders = alerts.reminders.filter(findZone);
    return alerts.reminders;
  }

  const session: SessionRoutes = {
    "GET /account/hfa/preferences/:homeId": (account, { params }) => ({
      preferences: alertsOf(findHome(account, params.homeId)).channels,
    }),
    "PUT /account/hfa/preferences/:homeId"(account, { params, body }) {
      const { preferences } = (body ?? {}) as { preferences?: string[] };
      // Checked before the home is looked up, so a missing or empty list gets 400 even for a home
      // that the account can't write to.
      if (!Array.isArray(preferences) || preferences.length === 0) {
        throw new Refusal(400, "MALFORMED_REQUEST");
      }
      alertsOf(findHome(account, params.homeId, true)).channels = preferences;
      return preferences;
    },
    "GET /account/hfa/reminder/:homeId": (account, { params }) => ({
      reminders: remindersOf(findHome(account, params.homeId)),
    }),
    "PUT /account/hfa/reminder"(account, { body }) {
      const { failureId, delayInMinutes, source } = (body ?? {}) as Reminder & { delayInMinutes?: number };
      const zone = findZone({ failureId });
      if (!zone || !delayInMinutes) throw new Refusal(404, "NOT_FOUND");
      // The home comes from the failing zone, as the request names none.
      const alerts = alertsOf(findHome(account, zone.homeId, true));
      const scheduledFor = new Date(simulated.now() + delayInMinutes * MINUTE).toISOString();
      // One reminder per failure: a new request replaces the old one. Being a new object, it isn't
      // in told, so it will be sent even if the old one already was.
      const others = alerts.reminders.filter((other) => other.failureId !== failureId);
      alerts.reminders = [...others, { failureId, source, scheduledFor, remainingReminders: 1 }];
    },
  };

  return {
    session,
    /** Reminders fall due by the home's clock. */
    live(): void {
      for (const home of simulated.homes) {
        const { told } = alertsOf(home);
        for (const reminder of remindersOf(home)) {
          const zone = findZone(reminder);
          if (!zone || told.has(reminder) || Date.parse(String(reminder.scheduledFor)) > simulated.now())
            continue;
          // A told reminder stays in the list until its failure ends, so this mark is what keeps
          // it from being sent at each call.
          told.add(reminder);
          tell(home, zone, "Your home still isn't heating up as it should.");
        }
      }
    },
  };
}
