/*
 * Makes up a fortnight of past events for a home's alarm, adds to them as the alarm changes, and
 * serves them as incidents, as the people told of one alarm, and as a timeline. The lists are
 * keyed by the alarm's node. A subscriber to the graph writes to them, and the routes only read.
 * Both the search for the latest alarm and the cut to a page rely on new entries going to the
 * front.
 */
import { DateTime } from "luxon";
import type { ActivityEvent } from "@/nodes/alarm/alarm-event";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { SECURITY_EVENT_TYPE, type TimelineEvent } from "@/nodes/alarm/timeline";
import { nodeClassType } from "@/nodes/features";
import { securityDevice } from "@/nodes/hub/synthetic-nodes";
import type { Node } from "@/nodes/types";
import { attributesOf } from "../attributes";
import { pictureAddress } from "../home-service";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { CYCLE, END, EVENTS, MODE, START, STATE } from "./alarm";
import { findNotified, nameOf } from "./people";

const { modeChange, report } = SECURITY_EVENT_TYPE;
const { home: AT_HOME, away: AWAY, sleep: ASLEEP } = SECURITY_MODES;

/**
 * Days of made-up past. With the four changes of DAY that gives 56 changes of mode, before those
 * older than the alarm are dropped.
 */
const DAYS = 14;
/** What happens at Elm Road on a day like any other, the latest first. */
const DAY: [time: string, mode: SecurityMode, name?: string][] = [
  ["22:40", ASLEEP, "Olivia"],
  ["17:50", AT_HOME],
  ["08:20", AWAY, "Olivia"],
  ["06:45", AT_HOME, "Sara"],
];

/** An alarm in which the camera of the garden has recorded something, as it does at that time of that day. */
const seenByDevices = (start: number): ActivityEvent[] => {
  const door = { deviceNodeID: "front-door-sensor", deviceName: "Front door", deviceNodeAddress: "" };
  const garden = {
    ...{ deviceNodeID: "garden-camera", deviceName: "Garden", deviceNodeAddress: "garden-camera-serial" },
    deviceNodeType: nodeClassType("camera"),
  };
  const sensor = { ...door, deviceNodeType: nodeClassType("contact.sensor") };
  // Times are offsets in milliseconds: an alarm that starts at 09:49:00 has motion at 09:49:23 and
  // the door closed at 09:50:00, all before its end at 09:53. Unlike the history itself, these run
  // from oldest to newest.
  return [
    { ...sensor, eventType: "CONTACT_OPEN", timestamp: start },
    { ...garden, eventType: "MOTION_DETECTED", timestamp: start + 23_000 },
    { ...sensor, eventType: "CONTACT_CLOSED", timestamp: start + 60_000 },
  ];
};

/** What lies behind a home that has had its alarm for a while. */
function pastOf(now: DateTime): TimelineEvent[] {
  // Joins the calendar date with a wall-clock time in the home's zone, rather than subtracting
  // hours, so 08:20 stays 08:20 even when the clocks have changed in between.
  const at = (daysAgo: number, time: string) =>
    DateTime.fromISO(`${now.minus({ days: daysAgo }).toISODate()}T${time}`, { zone: now.zone }).toMillis();
  // Counts from day + 1, so the latest made-up change is yesterday's 22:40 and none can lie in the
  // future.
  const changes = Array.from({ length: DAYS }, (_, day) =>
    DAY.map(
      ([time, mode, name]): TimelineEvent => ({ type: modeChange, timestamp: at(day + 1, time), mode, name }),
    ),
  ).flat();
  // The alarm at 09:49 falls between 08:20 and 17:50, when DAY has the home in AWAY, so the two
  // agree. The broken glass has no cycle and no end.
  const alarms: TimelineEvent[] = [
    {
      ...{ type: report, timestamp: at(4, "09:49"), end: at(4, "09:53"), mode: AWAY },
      ...{ securityCycleId: "cycle-of-the-past", events: seenByDevices(at(4, "09:49")) },
    },
    { type: "GLASS_BREAK", timestamp: at(6, "14:30") },
  ];
  // The alarms were appended after the changes, so they have to be sorted in among them.
  return [...changes, ...alarms].sort((a, b) => b.timestamp - a.timestamp);
}

/** Keeps what happens to the alarm of each home, and tells it page by page. */
export function alarmHistory(home: SimulatedHome): SessionRoutes {
  const { graph } = home;
  /** Newest first. It goes with its alarm. */
  const histories = new WeakMap<Node, TimelineEvent[]>();
  const begin = (alarm: Node) => {
    // Without a home the zone is undefined, and luxon falls back to the zone of the system.
    const zone = home.homes.find(({ id }) => id === alarm.homeId)?.location.timeZone;
    const past = pastOf(DateTime.fromMillis(home.now(), { zone }));
    // An alarm can't have a past from before it was created: one made today starts with an empty
    // list. Without a creation time it keeps the whole fortnight.
    histories.set(
      alarm,
      past.filter(({ timestamp }) => timestamp >= (alarm.createdOn ?? 0)),
    );
  };
  for (const alarm of graph.all().filter(securityDevice.isProfile)) begin(alarm);

  graph.subscribe((event) => {
    if (event.type !== "changed" || !securityDevice.isProfile(event.node)) return;
    const { node, attributes, cause } = event;
    const history = histories.get(node);
    // An alarm that was added later has no list yet. Its first change only starts one and isn't
    // entered itself.
    if (!history) {
      begin(node);
      return;
    }
    // Puts the event's attributes in place of the node's own, to read them by the same names.
    // Below, "changed" tells what this event brought, while attributesOf(node) tells what the
    // alarm holds now.
    const changed = attributesOf({ ...node, featureAttributes: attributes });
    // Read from the node, since an alarm can go off without a change of mode. The node holds it in
    // upper case, as the keypad writes it, and the timeline in lower case.
    const mode = String(attributesOf(node)[MODE]).toLowerCase() as SecurityMode;
    const timestamp = home.now();
    // Only a change that came through the platform can name a person. At the keypad the id is
    // missing if the PIN belongs to nobody, and the entry then has no name.
    const userId = cause.source === "PLATFORM" ? cause.userId : undefined;
    const name = userId && nameOf(home, node.homeId, userId);
    if (changed[MODE]) history.unshift({ type: modeChange, timestamp, mode, name });
    const { [STATE]: state, [START]: start, [CYCLE]: securityCycleId, [EVENTS]: events } = attributesOf(node);
    if (changed[STATE] === "ALARMING") {
      // The entry bears the time at which the alarm says it started, not the time of this event.
      // The incident's id is made from it too.
      const began = new Date(String(start)).getTime();
      history.unshift({ type: report, timestamp: began, mode, securityCycleId: String(securityCycleId) });
    }
    // Has to come after the new report is put in front, so that an alarm that has just gone off
    // gets its own events. The first match is the latest alarm.
    const last = history.find((entry) => entry.type === report);
    // The alarm holds the whole list of its events, so the list is replaced and not added to.
    if (last && state === "ALARMING") last.events = events as ActivityEvent[];
    if (changed[END] && last) last.end = timestamp;
  });

  const reportsOf = (homeId?: string) => {
    const alarm = graph.all(homeId).find(securityDevice.isProfile);
    return ((alarm && histories.get(alarm)) ?? []).filter((entry) => entry.type === report);
  };
  return {
    "GET /account/alarm/incident/home/:homeId"(account, { params: { homeId = "" } }) {
      if (!account.homes[homeId]) throw new Refusal(403, "NOT_AUTHORIZED");
      // An alarm is open for as long as its entry has no end.
      const incidents = reportsOf(homeId).map(({ securityCycleId, timestamp, end }) => ({
        ...{ incidentId: `incident-${timestamp}`, securityCycleId, startTime: timestamp, endTime: end },
        status: end ? "CLOSED" : "OPEN",
      }));
      return { incidents };
    },
    "GET /account/alarm/cycle/:cycleId"(account, { params: { cycleId }, headers: { host = "" } }) {
      // Looks only through the homes of this account, so a cycle of somebody else's home is
      // answered like one that doesn't exist.
      const homeId = Object.keys(account.homes).find((id) =>
        reportsOf(id).some(({ securityCycleId }) => securityCycleId === cycleId),
      );
      if (!homeId) throw new Refusal(404, "NOT_FOUND");
      const notifiedPeople = findNotified(home, homeId, cycleId).map(({ id, firstName, picture }) => ({
        name: firstName,
        profileUrl: pictureAddress(host, id, picture),
      }));
      return { notifiedPeople };
    },
    "GET /1.0/security/timeline"(account, { query }) {
      const homeId = query.get("homeId") ?? "";
      if (!account.homes[homeId]) throw new Refusal(403, "NOT_AUTHORIZED");
      const alarm = graph.all(homeId).find(securityDevice.isProfile);
      const types = query.get("filter")?.split("|");
      // The bound "to" is inclusive, and the limit cuts off the oldest entries. A missing "to" or
      // "limit" counts as 0, which gives an empty page. Without a filter every type passes.
      return ((alarm && histories.get(alarm)) ?? [])
        .filter(
          ({ timestamp, type }) => timestamp <= Number(query.get("to")) && (!types || types.includes(type)),
        )
        .slice(0, Number(query.get("limit")));
    },
  };
}
