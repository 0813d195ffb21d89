import { DateTime } from "luxon";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf } from "./attributes";
import { HEARS, SOUND_SECONDS } from "./audio-hub/behaviour";
import { type Clip, clipFiles, clipRoutes } from "./audio-hub/clips";
import { Refusal, type Routes } from "./router";
import { LEAK_SINCE } from "./sensors/behaviour";
import type { SessionRoutes } from "./session";
import type { SimulatedHome } from "./simulated-home";

const MINUTE = 60_000;
const LARGEST_PAGE = 100;
/** A sensor reports the end of a motion only when nothing has moved for so long. */
const QUIET = 5 * MINUTE;
/** How long a recording takes to reach the platform. */
const UPLOAD_TIME = 5000;

const IS_OPEN = "contact_sensor_v1.isOpen";
const IN_MOTION = "motion_v1.inMotion";
const IS_LEAKING = "liquid_leak_detector_v1.isLeaking";
const IS_MUTED = "mute_v1.mute";
const BATTERY = "battery_device_v1.batteryState";
const SOUND_NAME = "audio_quenta_software_sensor_config_v1.softwareSensorName";
const SOUND_MODE = "on_off_device_v1.mode";

/** Something that a sensor has noticed, as the platform tells it. */
interface SensorEvent {
  id: string;
  timestamp: number;
  type: string;
  start: number;
  /** Missing while it goes on. */
  end?: number;
  [detail: string]: unknown;
}

class EventStream {
  /** Newest first. */
  readonly events: SensorEvent[] = [];
  private count = 0;

  constructor(private readonly sensorId: string) {}

  note(type: string, timestamp: number, details: Partial<SensorEvent> = {}): SensorEvent {
    this.count += 1;
    const event = {
      id: `${this.sensorId}-event-${this.count}`,
      timestamp,
      type,
      start: timestamp,
      ...details,
    };
    this.events.unshift(event);
    return event;
  }

  remove(event: SensorEvent): void {
    this.events.splice(this.events.indexOf(event), 1);
  }

  last(...types: string[]): SensorEvent | undefined {
    return this.events.find(({ type }) => types.includes(type));
  }

  /** The last event of these types, if it still goes on. */
  current(...types: string[]): SensorEvent | undefined {
    const last = this.last(...types);
    return last?.end === undefined ? last : undefined;
  }
}

/** Something of the past: the device's values when it began, and when it was over. */
type Episode = [daysAgo: number, from: string, minutes: number, first: Attributes, then: Attributes];

interface Kind {
  /** The type of the product. */
  type: string;
  past(id: string): Episode[];
  /** Notes what new values mean. All first values come as new ones, too. */
  notice(stream: EventStream, values: Attributes, now: number, held: Attributes): void;
}

const WEEK = [0, 1, 2, 3, 4, 5, 6, 7];
const everyDay = (times: [from: string, minutes: number][], first: Attributes, then: Attributes): Episode[] =>
  WEEK.flatMap((daysAgo) => times.map(([from, minutes]): Episode => [daysAgo, from, minutes, first, then]));

const DOOR: [string, number][] = [
  ["07:55", 1],
  ["08:20", 2],
  ["15:40", 1],
  ["17:50", 4],
];
/** It stands open at night, too. */
const WINDOW: [string, number][] = [
  ["12:30", 45],
  ["22:30", 510],
];
const QUIET_ROOM: [string, number][] = [
  ["08:25", 6],
  ["17:45", 9],
];
/** Here somebody comes by every eight minutes. */
const BUSY_ROOM = Array.from({ length: 120 }, (_, count): [string, number] => {
  const minute = 390 + count * 8;
  return [
    `${String(Math.floor(minute / 60)).padStart(2, "0")}:${String(minute % 60).padStart(2, "0")}`,
    5 + (count % 3),
  ];
});

const LEAKS: Record<string, string> = { LOW: "LEAK_DETECTED", HIGH: "FLOW_DETECTED" };
/** The answers that end an alert, and stand in the log themselves. */
const LEAK_ENDS = ["LEAK_FIXED", "LOW_LEAK_FIXED", "HIGH_LEAK_FIXED", "USER_INTENDED_USAGE"];

/** By product type. */
const kinds: Record<string, Kind> = {
  CONTACT_SENSOR: {
    type: "contactsensor",
    past: (id) =>
      everyDay(id === "kitchen-window-sensor" ? WINDOW : DOOR, { [IS_OPEN]: true }, { [IS_OPEN]: false }),
    notice(stream, { [IS_OPEN]: isOpen }, now) {
      const last = stream.last("Opened", "Closed");
      const wasOpen = last?.type === "Opened";
      if (isOpen === true && !wasOpen) stream.note("Opened", now, { end: now });
      if (isOpen === false && wasOpen) stream.note("Closed", now, { start: last.start, end: now });
    },
  },
  MOTION_SENSOR: {
    type: "motionsensor",
    past: (id) =>
      everyDay(
        id === "hallway-motion-sensor" ? BUSY_ROOM : QUIET_ROOM,
        { [IN_MOTION]: true },
        { [IN_MOTION]: false },
      ),
    notice(stream, { [IN_MOTION]: isMoving }, now, held) {
      const type = held["physical_device_v1.model"] === "PFMVX001" ? "MOTION_PET" : "Motion";
      const motion = stream.current(type);
      if (isMoving === true && !motion) stream.note(type, now, { inMotion: true });
      if (isMoving !== false) return;
      // Its first report of quiet tells of a motion, too, which nobody else has noted.
      const { start } = motion ?? stream.note(type, now - QUIET - MINUTE);
      Object.assign(stream.events[0] ?? {}, { inMotion: false, end: Math.max(start, now - QUIET) });
    },
  },
  LEAK_DETECTOR: {
    type: "leakdetector",
    past: () => [
      [5, "09:10", 130, { [IS_LEAKING]: "LOW" }, { [IS_LEAKING]: "LEAK_FIXED" }],
      [2, "19:05", 75, { [IS_LEAKING]: "HIGH" }, { [IS_LEAKING]: "USER_INTENDED_USAGE" }],
    ],
    notice(stream, values, now) {
      if (!(IS_LEAKING in values)) return;
      const status = String(values[IS_LEAKING]);
      const leak = stream.current(...Object.values(LEAKS));
      const isAnswered = LEAK_ENDS.includes(status);
      if (leak && (status in LEAKS || status === "NONE" || isAnswered)) leak.end = now;
      // The sensor waits before it reports a flow.
      const since = Date.parse(String(values[LEAK_SINCE]));
      if (LEAKS[status]) stream.note(LEAKS[status], now, { start: since || now });
      else if (leak && isAnswered) stream.note(status, now, { end: now });
    },
  },
  QUENTA: {
    type: "quenta",
    // Nobody has let it listen yet.
    past: () => [],
    notice(stream, values, now) {
      const wasMuted = stream.last("Mute", "Unmute")?.type !== "Unmute";
      if (values[IS_MUTED] === true && !wasMuted) stream.note("Mute", now);
      if (values[IS_MUTED] === false && wasMuted) stream.note("Unmute", now);
      if (!values[HEARS]) return;
      const sound = stream.note("Sound", now, {
        end: now + SOUND_SECONDS * 1000,
        sensor: values[SOUND_NAME],
      });
      Object.assign(sound, {
        event: sound.id,
        media: `${sound.id}-clip`,
        flagged: false,
        missingMedia: false,
      });
    },
  },
};

const kindOf = (held: Attributes) => kinds[String(held["device_management_v1.productType"])];

function notice(stream: EventStream, values: Attributes, now: number, held: Attributes): void {
  kindOf(held)?.notice(stream, values, now, held);
  if (values[BATTERY] === "LOW") stream.note("NODE_LOW_BATTERY", now);
}

const isUploaded = (event: SensorEvent, now: number) => now >= event.timestamp + UPLOAD_TIME;

/** Keeps what the sensors notice, and tells it page by page, with the recordings of the audio hubs. */
export function eventStreams(home: SimulatedHome): {
  session: SessionRoutes;
  routes: Routes;
  eventsOf: (sensor: Node) => readonly SensorEvent[];
} {
  const { graph } = home;
  /** They go with their sensors. */
  const streams = new WeakMap<Node, EventStream>();

  /** Only what has been in its home from the start has a past. */
  function begin(node: Node): void {
    const held = attributesOf(node);
    const kind = kindOf(held);
    if (!kind) return;
    const stream = new EventStream(node.id);
    streams.set(node, stream);
    const place = home.homes.find(({ id }) => id === node.homeId);
    const today = DateTime.fromMillis(home.now(), { zone: place?.location.timeZone }).startOf("day");
    const isOld = place?.devices.some(({ id }) => id === node.id);
    const changes = (isOld ? kind.past(node.id) : []).flatMap(([daysAgo, from, minutes, first, then]) => {
      const [hour, minute] = from.split(":").map(Number);
      const start = today.minus({ days: daysAgo }).set({ hour, minute }).toMillis();
      const end = start + minutes * MINUTE;
      const isOver = end < home.now();
      return isOver
        ? [
            { at: start, values: first },
            { at: end, values: then },
          ]
        : [];
    });
    for (const { at, values } of changes.sort((a, b) => a.at - b.at)) notice(stream, values, at, held);
    notice(stream, held, home.now(), held);
  }
  graph.all().forEach(begin);

  graph.subscribe((event) => {
    if (event.type !== "changed") return;
    const { node } = event;
    const held = attributesOf(node);
    const values = attributesOf({ ...node, featureAttributes: event.attributes });
    const stream = streams.get(node);
    if (stream) notice(stream, values, home.now(), held);
    else begin(node);

    // The audio hub hears through the sensors below it.
    const listener = values[HEARS] === true && graph.get(node.parentNodeId ?? "");
    const heard = listener && streams.get(listener);
    if (!heard || held[SOUND_MODE] !== "ON" || attributesOf(listener)[IS_MUTED]) return;
    notice(heard, { [HEARS]: true, [SOUND_NAME]: held[SOUND_NAME] }, home.now(), attributesOf(listener));
  });

  function findClip(id: string): Clip | undefined {
    for (const node of graph.all()) {
      const stream = streams.get(node);
      const event = stream?.events.find(({ media }) => media === id);
      if (!stream || !event) continue;
      return {
        homeId: node.homeId ?? "",
        isUploaded: isUploaded(event, home.now()),
        flag: () => void Object.assign(event, { flagged: true }),
        remove: () => stream.remove(event),
      };
    }
    return undefined;
  }

  const session: SessionRoutes = {
    ...clipRoutes(findClip),
    "GET /1.0/products/:type/:id/events-stream"(account, { params: { type, id = "" }, query }) {
      const homeId = query.get("homeId");
      if (!home.homeOf(account, homeId)) throw new Refusal(403, "NOT_AUTHORIZED");
      const node = graph.get(id);
      const stream = node && streams.get(node);
      if (!stream || node.homeId !== homeId || kindOf(attributesOf(node))?.type !== type) {
        throw new Refusal(404, "NOT_FOUND");
      }
      const oldest = Math.max(Number(query.get("from")), Number(query.get("datelimit")));
      const newest = Number(query.get("to") ?? home.now());
      const limit = Math.min(LARGEST_PAGE, Number(query.get("limit") ?? LARGEST_PAGE));
      return stream.events
        .filter(({ timestamp }) => timestamp >= oldest && timestamp <= newest)
        .slice(0, limit)
        .map((event) => (event.media ? { ...event, uploaded: isUploaded(event, home.now()) } : event));
    },
  };
  return { session, routes: clipFiles(findClip), eventsOf: (sensor) => streams.get(sensor)?.events ?? [] };
}
