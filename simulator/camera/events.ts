/*
 * Gives each camera a history: events computed by arithmetic for each day, and those that a tester
 * has it notice. Computed events are built anew at each reading and come out the same, while a
 * book in the home's choices keeps what cannot be computed, such as names and deletions. The
 * method all merges both kinds up to the present moment; finding, paging and counting start from
 * it, and describe words an event for the app by the clock. Session routes look the camera up for
 * an account first, while pictures are opened by a signed address.
 */
import { DateTime } from "luxon";
import type { Node } from "@/nodes/types";
import { attributesOf } from "../attributes";
import type { Account } from "../first-state";
import { Answer, type HomeRequest, Refusal, type Routes } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { createToken, readToken } from "../tokens";
import type { Cameras } from "./cameras";
import { drawThumbnail } from "./thumbnail";

/** The cameras' domain, as the app's local environment names it. */
export const CAMERA_EVENTS_HOST = "https://events.cameras.corvel.example";
/**
 * The simulator answers below this path; picture addresses carry CAMERA_EVENTS_HOST in its place.
 */
const SERVICE = "/camera/events";
const ADDRESS_SECONDS = 3600;

/** How many events there were on each of the last days, today first. */
const PAST = [
  ...[7, 9, 0, 64, 5, 3, 12, 0, 4, 6, 8, 0, 0, 11, 5, 2],
  ...[7, 0, 9, 4, 6, 3, 0, 5, 8, 2, 0, 6, 4, 0, 7, 3],
];
/** On each day that comes. */
const LATER = 6;
/**
 * Minutes after midnight: 390 is 06:30 and 1350 is 22:30.
 */
const FIRST_MINUTE = 390;
const LAST_MINUTE = 1350;
const TYPES = ["MOTION_SMART", "MOTION_ALL", "AUDIO_ALL"];
/** So many seconds pass until the first picture of a recording is there. */
const START_TIME = 2;

/** The camera's own note of the last event. The alarm hears it. */
export const NOTICED = "physical_device_v1.noticed";

/** Something that a camera notices, by the home's time in seconds. */
export interface NoticedEvent {
  id: string;
  type: string;
  start: number;
  end: number;
}

/** What has become of a camera's events since the home began. */
interface Book {
  /** The first day of the home, as the day after the last one of its past. */
  firstDay: string;
  /**
   * New ids are numbered by the length of this list, so an entry must stay in it; a deletion is
   * noted in deleted instead.
   */
  noticed: NoticedEvent[];
  deleted: Set<string>;
  names: Map<string, string>;
}

/**
 * Both ends are in seconds and belong to the page.
 */
interface Page {
  from: number;
  to: number;
  limit?: number;
  isAscending?: boolean;
}

/** The history of what the cameras have noticed. */
export class CameraEvents {
  constructor(
    private readonly home: SimulatedHome,
    private readonly cameras: Cameras,
  ) {}

  /**
   * The home's clock counts milliseconds, events count seconds.
   */
  private now = () => this.home.now() / 1000;

  private zoneOf = (node: Node) => String(this.cameras.recordOf(node).settings.timeZone);

  private bookOf(node: Node): Book {
    const key = `camera events ${node.id}`;
    // Counts at the first call for a camera; after that the held book keeps its own first day.
    const firstDay = DateTime.fromMillis(this.home.now(), { zone: this.zoneOf(node) }).toISODate() ?? "";
    const held = this.home.choices.get(key) as Book | undefined;
    const book = held ?? { firstDay, noticed: [], deleted: new Set(), names: new Map() };
    this.home.choices.set(key, book);
    return book;
  }

  /** What happens on a day by itself. */
  private eventsOn(day: DateTime, daysAgo: number, cameraId: string): NoticedEvent[] {
    // Days are counted back from the home's first day, not from today. So 3 gives the 64 events of
    // PAST[3], and -2, two days after the first, gives LATER.
    const count = daysAgo < 0 ? LATER : (PAST[daysAgo] ?? 0);
    return Array.from({ length: count }, (_, place) => {
      // Spreads the events evenly, then shifts each a little. With 7 events, place 1 gives 390 +
      // 137 = 527, and 7 minutes and 23 seconds more make it 08:54:23.
      const minute = FIRST_MINUTE + Math.floor((place * (LAST_MINUTE - FIRST_MINUTE)) / count);
      const start = day
        .plus({ minutes: minute + ((place * 7) % 11), seconds: (place * 23) % 60 })
        .toSeconds();
      const type = TYPES[(place + Math.abs(daysAgo)) % TYPES.length] ?? "";
      // The id rests on date and place alone, so a rebuilt event still meets its name or deletion.
      // It lasts from 8 to 77 seconds.
      return {
        id: `${cameraId}-${day.toISODate()}-${place}`,
        type,
        start,
        end: start + 8 + ((place * 17) % 70),
      };
    });
  }

  /** All that a camera has noticed so far, the newest first. */
  all(node: Node): NoticedEvent[] {
    const { firstDay, noticed, deleted } = this.bookOf(node);
    const zone = this.zoneOf(node);
    const first = DateTime.fromISO(firstDay, { zone });
    const today = DateTime.fromMillis(this.home.now(), { zone }).startOf("day");
    // On the first day this is 32, the length of PAST; three days later it is 35, and the ages 0
    // to 2 then pass -3 to -1 to eventsOn. Setting the clock back before the whole past gives a
    // negative number, hence the Math.max below.
    const days = Math.round(today.diff(first, "days").days) + PAST.length;
    const own = Array.from({ length: Math.max(days, 0) }, (_, age) => {
      const day = today.minus({ days: age });
      return this.eventsOn(day, Math.round(first.diff(day, "days").days), node.id);
    });
    return [...noticed, ...own.flat()]
      .filter(({ id, start }) => start <= this.now() && !deleted.has(id))
      .sort((a, b) => b.start - a.start);
  }

  notice(node: Node, type: string, seconds: number): NoticedEvent {
    const { noticed } = this.bookOf(node);
    // Rounded down, so that the event is not ahead of the clock and shows at once.
    const start = Math.floor(this.now());
    const event = { id: `${node.id}-noticed-${noticed.length}`, type, start, end: start + seconds };
    // Kept before the node changes, so that whoever reacts to the note can find the event.
    noticed.push(event);
    this.home.change(node, { [NOTICED]: event.id });
    return event;
  }

  /**
   * Deleted events and those still to come are not found either.
   */
  find(node: Node, id = ""): NoticedEvent {
    const event = this.all(node).find((other) => other.id === id);
    if (!event) throw new Refusal(404, "NOT_FOUND");
    return event;
  }

  /**
   * Both look the event up first, so an unknown id is refused and leaves nothing in the book.
   */
  remove = (node: Node, id: string) => void this.bookOf(node).deleted.add(this.find(node, id).id);
  rename = (node: Node, id: string, name: string) =>
    void this.bookOf(node).names.set(this.find(node, id).id, name);

  page(node: Node, { from, to, limit = Number.POSITIVE_INFINITY, isAscending = false }: Page) {
    const found = this.all(node).filter(({ start }) => start >= from && start <= to);
    // Turned before the cut, so that a limit keeps the oldest events of the stretch.
    if (isAscending) found.reverse();
    return {
      events: found.slice(0, limit).map((event) => this.describe(node, event)),
      hasMore: found.length > limit,
    };
  }

  /** By the days of the camera. Quiet ones are missing. */
  count(node: Node, from: string, to: string): Record<string, number> {
    const zone = this.zoneOf(node);
    const counts: Record<string, number> = {};
    for (const { start } of this.all(node)) {
      const day = DateTime.fromSeconds(start, { zone }).toISODate() ?? "";
      // ISO dates sort as text, so comparing strings is enough; both ends count.
      if (day >= from && day <= to) counts[day] = (counts[day] ?? 0) + 1;
    }
    return counts;
  }

  /**
   * An event of 20 seconds is STARTING at second 1, IN_PROGRESS from 2 and COMPLETE at 20. One of
   * a single second is COMPLETE at second 1 but has no picture until 2.
   */
  describe(node: Node, event: NoticedEvent) {
    const { id: eventId, type: eventType, start, end } = event;
    const serial = attributesOf(node)["physical_device_v1.hardwareIdentifier"];
    const isOver = end <= this.now();
    const signature = createToken("picture", { sub: eventId }, ADDRESS_SECONDS);
    const isStarting = this.now() < start + START_TIME;
    return {
      ...{ eventId, eventType, cameraId: serial, startTimestamp: start, timestamp: start },
      ...(isOver && { endTimestamp: end }),
      name: this.bookOf(node).names.get(eventId) ?? "",
      thumbnailUrls: isStarting
        ? []
        : [`${CAMERA_EVENTS_HOST}/v1/thumbnails/${node.id}/${eventId}.svg?signature=${signature}`],
      recordingState: isOver ? "COMPLETE" : isStarting ? "STARTING" : "IN_PROGRESS",
      hasRecording: isOver,
    };
  }

  draw(node: Node, { type, start }: NoticedEvent): string {
    const model = String(attributesOf(node)["physical_device_v1.model"]);
    return drawThumbnail(model, type, DateTime.fromSeconds(start, { zone: this.zoneOf(node) }));
  }
}

/**
 * A parameter left out reads as 0, as Number(null) does.
 */
const numberIn = (query: URLSearchParams, name: string) => Number(query.get(name));
const pageOf = (query: URLSearchParams) => ({ from: numberIn(query, "from"), to: numberIn(query, "to") });

/** So many events of several cameras come at once. */
const REPORT_PAGE = 15;

/** What the service answers that keeps the events, and what a tester has a camera notice. */
export function eventRoutes(cameras: Cameras, events: CameraEvents) {
  // Makes up a request for each serial number, since find reads nothing but its params. One
  // unknown camera refuses the whole request.
  const allNamed = (account: Account, { query }: HomeRequest) =>
    query.getAll("cameraId").map((serial) => cameras.find(account, { params: { serial } } as never));

  const session: SessionRoutes = {
    [`GET ${SERVICE}/v1/events/cameras/:serial`](account, request) {
      const { query } = request;
      const page = events.page(cameras.find(account, request), {
        ...pageOf(query),
        limit: numberIn(query, "limit"),
        isAscending: query.get("ascending") === "true",
      });
      // It calls a stretch without events a failure.
      return page.events.length > 0 ? page : new Answer({ code: "EH-1005", error: "No events" }, {}, 404);
    },
    [`GET ${SERVICE}/v1/events/cameras/:serial/count`](account, request) {
      const { query } = request;
      return events.count(cameras.find(account, request), query.get("from") ?? "", query.get("to") ?? "");
    },
    [`GET ${SERVICE}/v1/events/cameras`](account, request) {
      // Taken without a limit for each camera, so that the 15 kept after sorting are the newest of
      // them all.
      const found = allNamed(account, request).flatMap(
        (node) => events.page(node, pageOf(request.query)).events,
      );
      found.sort((a, b) => b.startTimestamp - a.startTimestamp);
      return { events: found.slice(0, REPORT_PAGE), hasMore: found.length > REPORT_PAGE };
    },
    // A camera without events adds nothing, so the answers need not match the ids in number.
    [`GET ${SERVICE}/v1/latest-events/cameras`]: (account, request) => ({
      events: allNamed(account, request).flatMap((node) =>
        events
          .all(node)
          .slice(0, 1)
          .map((event) => events.describe(node, event)),
      ),
    }),
    [`PUT ${SERVICE}/v1/cameras/:serial/events/:eventId`](account, request) {
      const { name } = request.body as { name?: unknown };
      // Blank names are refused, but a good one is kept with its outer spaces.
      if (typeof name !== "string" || !name.trim()) throw new Refusal(400, "INVALID");
      events.rename(cameras.findOwn(account, request), request.params.eventId ?? "", name);
    },
    [`DELETE ${SERVICE}/v2/cameras/:serial/events/:eventId`]: (account, request) =>
      events.remove(cameras.findOwn(account, request), request.params.eventId ?? ""),
  };

  // For routes that know no account: it goes by the node's id in any home.
  const nodeOf = ({ params: { id } }: HomeRequest) => {
    const node = cameras.all().find((other) => other.id === id);
    if (!node) throw new Refusal(404, "NOT_FOUND", `There is no camera ${id}`);
    return node;
  };
  const routes: Routes = {
    // Whoever has its address sees a picture.
    [`GET ${SERVICE}/v1/thumbnails/:id/:eventId.svg`](request) {
      const { eventId } = request.params;
      // The token was made for one event id, so it opens no other picture.
      if (readToken("picture", request.query.get("signature") ?? "")?.sub !== eventId) {
        throw new Refusal(403, "NOT_AUTHORIZED");
      }
      const node = nodeOf(request);
      return new Answer(events.draw(node, events.find(node, eventId)), { "Content-Type": "image/svg+xml" });
    },

    "POST /control/cameras/:id"(request) {
      const { eventType = "MOTION_SMART", seconds = 15 } = request.body as {
        eventType?: string;
        seconds?: number;
      };
      if (!TYPES.includes(eventType)) throw new Refusal(400, "INVALID", `${eventType} is no kind of event`);
      const { id } = events.notice(nodeOf(request), eventType, seconds);
      return { eventId: id };
    },
  };
  // Kept apart because session handlers are given an account, while the others get the request
  // alone.
  return { session, routes };
}
