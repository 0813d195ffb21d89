/*
 * Tells how much water ran in a home and when, from three sources: a made-up daily routine, short
 * flows that ended unnoticed, and flows that the event stream recorded. A subscription to the
 * graph collects the short flows as the state of the water changes. The insight routes merge the
 * sources up to the last sync, then sum them by day and month or list them beside the leaks. The
 * control route just sets the water; the change comes back through the subscription.
 */
import { DateTime } from "luxon";
import { physicalDeviceReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { attributesOf, TYPE } from "../attributes";
import { type HomeRequest, Refusal, type Routes } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { LEAK_SINCE, WATER } from "./behaviour";

const HOUR = 60 * 60_000;
/** A sensor tells of the household's water only so often. */
const SYNC_TIME = 9 * HOUR;

/** When a household takes water, and for how many minutes. */
const USUAL: [from: string, minutes: number][] = [
  ["06:50", 6],
  ["07:15", 9],
  ["07:40", 3],
  ["08:05", 4],
  ["12:30", 5],
  ["17:45", 8],
  ["18:30", 12],
  ["20:15", 7],
  ["22:10", 4],
];

/** The same number from 0 to 1 for the same day and place each time. */
const noise = (day: number, place: number) => (((day * 31 + place * 17) * 7919) % 101) / 100;

/** Water that has flowed for some seconds. */
interface Usage {
  /**
   * The start, in epoch milliseconds.
   */
  timestamp: number;
  /**
   * Seconds, hence the factors of 1000 wherever it meets a timestamp.
   */
  value: number;
}

interface WaterEvent {
  type: string;
  start: number;
  /**
   * Absent while the event is still going on.
   */
  end?: number;
}

/**
 * Pairs what the water does with the type of event that records it once it is noticed.
 */
const flowTypes = { HIGH: "FLOW_DETECTED", LOW: "LEAK_DETECTED" } as const;
const isFlowType = (type: string) => Object.values<string>(flowTypes).includes(type);
const isFlow = (flow: unknown): flow is keyof typeof flowTypes => flow === "HIGH" || flow === "LOW";

const isLeakSensor = (node: Node) => attributesOf(node)[TYPE] === "LEAK_DETECTOR";

/** All that the leak sensors know of the water in their homes: what is usual there, and what has been noticed. */
export function waterRecord(
  home: SimulatedHome,
  eventsOf: (sensor: Node) => readonly WaterEvent[],
): { routes: Routes; session: SessionRoutes } {
  /** What somebody has let run for too short a time to be noticed. */
  const shortFlows = new WeakMap<Node, Usage[]>();
  /** Since when water runs that isn't noticed yet. */
  const running = new WeakMap<Node, number>();

  // Puts each flow into one source, so that no water counts twice. A flow that gets noticed leaves
  // the running ones, because the event stream accounts for it. One that ends unnoticed becomes a
  // short flow: opened at 10:00 and closed at 10:30, it is kept as 1800 seconds.
  home.graph.subscribe((event) => {
    if (event.type !== "changed" || !isLeakSensor(event.node)) return;
    const { node, attributes } = event;
    // The event names an attribute without its feature, so the full name is matched by its end.
    const change = attributes.find(({ attribute }) => WATER.endsWith(`.${attribute}`));
    const isNoticed = attributes.some(({ attribute }) => LEAK_SINCE.endsWith(`.${attribute}`));
    const since = running.get(node);
    if (isNoticed) running.delete(node);
    else if (change && since !== undefined) {
      const usage = { timestamp: since, value: Math.round((home.now() - since) / 1000) };
      shortFlows.set(node, [...(shortFlows.get(node) ?? []), usage]);
      running.delete(node);
    }
    // Comes last: when HIGH turns to LOW unnoticed, the old flow has to be closed before the new
    // one starts.
    if (change && isFlow(change.value) && !isNoticed) running.set(node, home.now());
  });

  // Syncs are counted from the sensor's creation: at an age of 20 hours the last one was at 18. A
  // creation time ahead of the clock gives an age of 0.
  const syncTimeOf = ({ createdOn = 0 }: Node) => {
    const age = Math.max(0, home.now() - createdOn);
    return createdOn + age - (age % SYNC_TIME);
  };

  const zoneOf = ({ homeId }: Node) => home.homes.find(({ id }) => id === homeId)?.location.timeZone;

  /** The flows that were noticed, by days. They are water like any other. */
  function noticedFlows(sensor: Node, last: number): Usage[] {
    const pieces: Usage[] = [];
    for (const { start, end = last } of eventsOf(sensor).filter(({ type }) => isFlowType(type))) {
      // A flow that began after the last sync starts beyond this, and the loop adds nothing.
      const stop = Math.min(end, last);
      for (let from = start; from < stop; ) {
        // The next midnight in the home's time zone, which also holds on days of 23 or 25 hours.
        const nextDay =
          DateTime.fromMillis(from, { zone: zoneOf(sensor) })
            .endOf("day")
            .toMillis() + 1;
        const to = Math.min(stop, nextDay);
        // From 22:00 to 03:00 gives pieces of 7200 and 10800 seconds. sumUp books a usage on the
        // day of its start, so an unsplit leak would land on one day.
        pieces.push({ timestamp: from, value: Math.round((to - from) / 1000) });
        from = to;
      }
    }
    return pieces;
  }

  /** What the sensor has told of by now, oldest first. */
  function usagesOf(sensor: Node, from: number, to: number): Usage[] {
    const first = Math.max(from, sensor.createdOn ?? 0);
    const last = Math.min(to, syncTimeOf(sensor));
    const usages = [...(shortFlows.get(sensor) ?? []), ...noticedFlows(sensor, last)];
    // Goes back to midnight so that the first day is covered; the filter below removes what lies
    // before the range.
    const start = DateTime.fromMillis(first, { zone: zoneOf(sensor) }).startOf("day");
    for (let day = start; day.toMillis() <= last; day = day.plus({ days: 1 })) {
      USUAL.forEach(([time, minutes], place) => {
        const [hour, minute] = time.split(":").map(Number);
        // Between 0.6 and 1.4 times the usual: 6 minutes become 216 to 504 seconds. The same day
        // gives the same value on each request, so the sums don't waver between two reads.
        const value = Math.round(minutes * 60 * (0.6 + 0.8 * noise(day.ordinal + day.year, place)));
        usages.push({ timestamp: day.set({ hour, minute }).toMillis(), value });
      });
    }
    return usages
      .filter(({ timestamp, value }) => timestamp >= first && timestamp + value * 1000 <= last)
      .sort((a, b) => a.timestamp - b.timestamp);
  }

  function sumUp(usages: readonly Usage[], unit: "day" | "month", zone?: string): Usage[] {
    const sums = new Map<number, number>();
    for (const { timestamp, value } of usages) {
      const start = DateTime.fromMillis(timestamp, { zone }).startOf(unit).toMillis();
      sums.set(start, (sums.get(start) ?? 0) + value);
    }
    // A map keeps the order of insertion, so sorted usages give sorted sums. Days without water
    // have no entry.
    return [...sums].map(([timestamp, value]) => ({ timestamp, value }));
  }

  function findSensor(account: Parameters<SessionRoutes[string]>[0], { params }: HomeRequest): Node {
    const sensor = home.graph.all().find((node) => {
      const { hardwareIdentifier } = physicalDeviceReaders;
      return isLeakSensor(node) && hardwareIdentifier(node.featureAttributes) === params.id;
    });
    // A sensor in somebody else's home gets the same answer as one that doesn't exist.
    if (!sensor || !home.homeOf(account, sensor.homeId ?? "")) throw new Refusal(404, "NOT_FOUND");
    return sensor;
  }

  const session: SessionRoutes = {
    "GET /homes/corvelleak/insights/waterusage/:id"(account, request) {
      const sensor = findSensor(account, request);
      const zone = zoneOf(sensor);
      const month = (name: string) =>
        DateTime.fromFormat(request.query.get(name) ?? "", "yyyyMM", { zone: zone ?? "local" });
      // Both months are included: 202607 to 202609 runs from 1 July to the last moment of 30
      // September. An absent or malformed month gives an invalid date, and endOf leaves it invalid
      // for the check below.
      const [start, end] = [month("start"), month("end").endOf("month")];
      if (!start.isValid || !end.isValid) throw new Refusal(400, "INVALID");
      // Both sums come from this one list, which is why their totals agree.
      const usages = usagesOf(sensor, start.toMillis(), end.toMillis());
      return {
        month: sumUp(usages, "month", zone),
        day: sumUp(usages, "day", zone),
        lastDay: { syncTime: syncTimeOf(sensor) },
      };
    },

    "GET /homes/corvelleak/insights/leak/:id"(account, request) {
      const sensor = findSensor(account, request);
      const from = Number(request.query.get("startTs"));
      const to = Number(request.query.get("endTs"));
      // An overlap with the range is enough, and the durations below are those of the whole event,
      // not cut to the range.
      const events = eventsOf(sensor).filter(({ start, end = to }) => start <= to && end >= from);
      const ended = (type: string) =>
        events.flatMap(({ start, end, ...event }) =>
          event.type === type && end !== undefined
            ? [{ timestamp: start, value: Math.round((end - start) / 1000) }]
            : [],
        );
      return {
        usages: usagesOf(sensor, from, to),
        highFlows: ended(flowTypes.HIGH),
        lowFlows: ended(flowTypes.LOW),
        ongoing: Object.entries(flowTypes).flatMap(([type, eventType]) =>
          events
            .filter((event) => event.type === eventType && event.end === undefined)
            .map(({ start }) => ({ type, start })),
        ),
      };
    },
  };

  const routes: Routes = {
    "POST /control/water"({ body }) {
      const { id, flow } = (body ?? {}) as { id?: unknown; flow?: unknown };
      const sensor = home.graph.get(String(id));
      if (!sensor || !isLeakSensor(sensor))
        throw new Refusal(404, "NOT_FOUND", `There is no leak sensor ${id}`);
      if (!isFlow(flow) && flow !== "NONE") throw new Refusal(400, "INVALID", "A flow is HIGH, LOW or NONE");
      // A flow is reported later, by the sensor's behaviour, once it has lasted long enough. NONE
      // clears the report at once.
      home.change(sensor, { [WATER]: flow });
    },
  };
  return { routes, session };
}
