import { setupHeaders } from "./mordell";
import { joinUrl } from "./platform";
import { handleApi, impatientFetch } from "./request";
import { getSessionToken, session } from "./session-access";
import { filledText, listOf, moment, record, type Shape, secret, text } from "./shapes";

interface MordellInit extends Omit<RequestInit, "body" | "headers"> {
  query?: Record<string, string | number>;
  headers?: Record<string, string>;
  body?: unknown;
  /** The version of the platform's interface that the request speaks. */
  version?: string;
}

/** Any request to the platform, by its path. */
export function mordellRequest(route: string, { query, headers, body, version, ...init }: MordellInit = {}) {
  const search = query
    ? `?${new URLSearchParams(Object.entries(query).map(([k, v]) => [k, String(v)]))}`
    : "";
  return impatientFetch(joinUrl(session().getPlatform().mordellEndpoint, route) + search, {
    ...init,
    headers: { ...headers, ...setupHeaders(getSessionToken(), version) },
    body: JSON.stringify(body),
    // A change arrives also when the page is closed before its answer.
    keepalive: init.method !== undefined,
  });
}

/** Finds a hub that belongs to nobody yet, by the code on it. */
export const hubSearch = handleApi<[identifier: string], { nodes: Record<string, unknown>[] }>((identifier) =>
  mordellRequest("ostrel/nodes", { query: { identifier, include: "nodes", scope: "new", type: "HUB" } }),
);

/** The move of a home from one hub to another. */
export interface Migration {
  /** "FINISHED" or "FAILED"; with any other it is still going on. */
  status?: string;
  /** The id of the old hub. */
  source?: string;
  /** The code of the new one. */
  destination?: string;
}

const readMigrations = (body: unknown): Migration[] | undefined =>
  record({ migrations: listOf(record({}, { status: text, source: text, destination: text })) })(body)
    ?.migrations;

export const getMigrations = handleApi<[], Migration[]>(() => mordellRequest("ostrel/migrations"), {
  read: readMigrations,
});
export const startMigration = handleApi<[source: string | undefined, destination: string], Migration[]>(
  (source, destination) =>
    mordellRequest("ostrel/migrations", { method: "POST", body: { migrations: [{ source, destination }] } }),
  { read: readMigrations },
);

const mediaRoute = (mediaId: string) => `ostrel/media/${encodeURIComponent(mediaId)}`;

/** A sound that the audio hub has recorded. Whoever has its address can hear it. */
export const getQuentaMedia = handleApi((mediaId: string) => mordellRequest(mediaRoute(mediaId)), {
  read: record({ media: listOf(record({}, { downloadUrl: secret })) }),
});
export const flagQuentaMedia = handleApi<[mediaId: string], Response>(
  (mediaId) => mordellRequest(mediaRoute(mediaId), { method: "PUT", body: { media: [{ flagged: true }] } }),
  { parseBody: false },
);
export const deleteQuentaMedia = handleApi<[mediaId: string], Response>(
  (mediaId) => mordellRequest(mediaRoute(mediaId), { method: "DELETE" }),
  { parseBody: false },
);

export const updateRule = handleApi<[id: string, rule: unknown], Record<string, unknown>>((id, rule) =>
  mordellRequest(`ostrel/rules/${encodeURIComponent(id)}`, {
    method: "PUT",
    body: { rules: [rule] },
    version: "6.5.1",
  }),
);

/** An alert about a heating zone. */
export interface HeatingEvent {
  id: string;
  eventType: string;
  time: string | number;
  /** What has told of it. */
  source?: string;
  properties?: { failureId?: string };
}

const event: Shape<HeatingEvent> = record(
  { id: filledText, eventType: text, time: moment },
  { source: filledText, properties: record({}, { failureId: filledText }) },
);

export const getLatestHeatingEvent = handleApi<[source: string, toTime: number], { events?: HeatingEvent[] }>(
  (source, toTime) =>
    mordellRequest("ostrel/events/", {
      query: { source, limit: 1, toTime, eventType: "HEATING_ALERT" },
      version: "6.5.1",
    }),
  { read: record({}, { events: listOf(event) }) },
);
