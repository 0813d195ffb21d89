import { pathOf } from "@/api/platform";
import { nodeToFeatureAttributeList } from "../../encoders";
import type { NewNode, Node } from "../../types";
import * as errors from "./errors";
import { DEFAULT_API_VERSION, RestClient } from "./rest-client";

type Query = Record<string, unknown>;

/** Escaped, so that no value can add to the query. */
export const buildQueryString = (query: Query) =>
  Object.entries(query)
    .filter(([, value]) => value !== null && value !== undefined)
    .map((entry) => entry.map((part) => encodeURIComponent(String(part))).join("="))
    .join("&");

/** Leaves out what is empty. */
export const formatUrl = (pathname: string, query: Query = {}) => {
  const given = Object.fromEntries(Object.entries(query).filter(([, value]) => value));
  return Object.keys(given).length > 0 ? `${pathname}?${buildQueryString(given)}` : pathname;
};

export interface PlatformEvent {
  time: string | number;
  [field: string]: unknown;
}
type Time = string | number;

const toMillis = (time: Time) => new Date(time).getTime();
/** Nothing for an empty list. */
export const getLastEventTime = (events: readonly PlatformEvent[]) => {
  const last = events.at(-1);
  return last && new Date(last.time);
};
/** Whether there may be more between the given time and the last event of a page. */
export const isResultSetIncomplete = (events: readonly PlatformEvent[], fromTime: Time, limit: number) => {
  const last = getLastEventTime(events);
  return last !== undefined && events.length >= limit && last.getTime() >= toMillis(fromTime);
};

const loginErrors: errors.ErrorMap = {
  [errors.MORDELL_USERNAME_PASSWORD_ERROR]: "NOT_AUTHORIZED",
  [errors.MORDELL_ACCOUNT_LOCKED]: "ACCOUNT_LOCKED",
};

/** The platform's requests for whoever has a token of their own. */
export class PlatformClient {
  private readonly client: RestClient;

  constructor(
    readonly baseUrl: string,
    userAgent?: string,
    readonly apiVersion = DEFAULT_API_VERSION,
    mqttClientId?: string,
  ) {
    this.client = new RestClient(apiVersion, userAgent, mqttClientId);
  }

  login = (username: string, password: string) =>
    errors.performRequest(
      this.client.post(`${this.baseUrl}/ostrel/auth/sessions`, { sessions: [{ username, password }] }),
      loginErrors,
    );

  createUserSession = (token: string, userId: string) =>
    errors.performRequest(
      this.client.get(`${this.baseUrl}/${pathOf("api", "users", userId, "session")}?level=STAFF`, token),
      loginErrors,
    );

  resetPassword = (code: string, password: string, email: string) =>
    errors.performRequest(
      this.client.put(`${this.baseUrl}/${pathOf("ostrel", "auth", "passwordReset", code)}`, {
        passwordResets: [{ password, email }],
      }),
      {
        [errors.MORDELL_RESET_PASSWORD_INVALID_PARAMETER]: "MALFORMED_REQUEST",
        [errors.MORDELL_RESET_PASSWORD_NO_SUCH_CODE]: "NOT_AUTHORIZED",
      },
    );

  setUser = (token: string, userId: string, user: object) =>
    errors.performRequest(
      this.client.put(`${this.baseUrl}/${pathOf("ostrel", "users", userId)}`, { users: [user] }, token),
      {
        [errors.MORDELL_INVALID_OLD_PASSWORD_ERROR]: "INVALID_OLD_PASSWORD",
        [errors.MORDELL_INVALID_NEW_PASSWORD_ERROR]: "INVALID_NEW_PASSWORD",
      },
    );

  getHeatingHistory = (
    token: string,
    nodeId: string,
    start: Time,
    end: Time,
    operation = "AVG",
    TimeUnit = "MINUTES",
    rate = 30,
  ) => {
    const query = buildQueryString({ start, end, operation, TimeUnit, rate });
    const channel = `temperature@${encodeURIComponent(nodeId)}`;
    return errors.performRequest(
      this.client.get(`${this.baseUrl}/ostrel/channels/${channel}?${query}`, token),
    );
  };

  /** What has happened at a source, the newest first. */
  getEvents = (
    source: string,
    eventType: string,
    limit: number,
    extra?: Query,
    fromTime?: Time,
    toTime?: Time,
    last?: unknown,
    token?: string,
  ) =>
    errors.performRequest(
      this.client.get<{ events?: PlatformEvent[] }>(
        formatUrl(`${this.baseUrl}/ostrel/events/`, {
          ...{ source, eventType, limit, ...extra },
          ...{ fromTime, toTime, last },
        }),
        token,
      ),
    );

  getEventsFromTime = async (
    source: string,
    eventType: string,
    fromTime: Time,
    limit: number,
    extra?: Query,
    last?: unknown,
    token?: string,
  ) => (await this.getEvents(source, eventType, limit, extra, fromTime, undefined, last, token)).events ?? [];

  getEventsToTime = async (
    source: string,
    eventType: string,
    toTime: Time,
    limit: number,
    last?: unknown,
    token?: string,
  ) =>
    (await this.getEvents(source, eventType, limit, undefined, undefined, toTime, last, token)).events ?? [];

  /** All events between two times. An event that two pages hold is given once; nothing where there is none. */
  async getEventsByDateRange(
    source: string,
    eventType: string,
    fromTime: Time,
    toTime: Time,
    limit: number,
    token?: string,
  ): Promise<PlatformEvent[] | undefined> {
    const known = new Map<string, PlatformEvent>();
    for (let until = toTime; ; ) {
      const page = await this.getEvents(
        source,
        eventType,
        limit,
        undefined,
        fromTime,
        until,
        undefined,
        token,
      );
      const { events = [] } = page;
      const before = known.size;
      for (const event of events) known.set(JSON.stringify(event), event);
      // A page that brings nothing new would be asked for without end.
      if (known.size === before || !isResultSetIncomplete(events, fromTime, limit)) break;
      until = getLastEventTime(events)?.getTime() ?? until;
    }
    return known.size > 0 ? [...known.values()] : undefined;
  }

  getNodes = (token: string, homeId: string) =>
    errors.performRequest(
      this.client.get<{ nodes?: NewNode[] }>(formatUrl(`${this.baseUrl}/ostrel/nodes`, { homeId }), token),
    );
  getNode = (token: string, nodeId: string, homeId?: string) =>
    errors.performRequest(
      this.client.get<{ nodes?: NewNode[] }>(
        formatUrl(`${this.baseUrl}/${pathOf("ostrel", "nodes", nodeId)}`, { homeId }),
        token,
      ),
    );
  updateNode = (token: string, nodeId: string, parts: readonly object[]) =>
    errors.performRequest(
      this.client.put(`${this.baseUrl}/${pathOf("ostrel", "nodes", nodeId)}`, { nodes: parts }, token),
    );
}

/** A node as the rest of the library reads it. */
export const addFeatureAttributesToNode = ({ features, ...node }: NewNode) =>
  ({ ...node, featureAttributes: nodeToFeatureAttributeList({ features }) }) as unknown as Node;

export async function getNodes(
  token: string,
  baseUrl: string,
  userAgent: string | undefined,
  homeId: string,
): Promise<Node[]> {
  const { nodes = [] } = await new PlatformClient(baseUrl, userAgent).getNodes(token, homeId);
  return nodes.map(addFeatureAttributesToNode);
}

/** Nothing when the platform doesn't know it. */
export async function getNode(
  token: string,
  nodeId: string,
  baseUrl: string,
  userAgent?: string,
  homeId?: string,
): Promise<Node | undefined> {
  const { nodes = [] } = await new PlatformClient(baseUrl, userAgent).getNode(token, nodeId, homeId);
  return nodes[0] && addFeatureAttributesToNode(nodes[0]);
}
