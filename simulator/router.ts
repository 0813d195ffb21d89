/*
 * Turns a table of routes into a listener for Node's HTTP server. A request is read, recorded with
 * the home, put through a planned fault if there is one, matched to a route and answered. Whatever
 * is thrown on the way ends in sendFailure, so handlers can refuse by throwing. Requests to the
 * identity path go by the operation in their header, all others by method and path. Paths below
 * /control/ are neither recorded nor given faults.
 */
import type { IncomingHttpHeaders, IncomingMessage, RequestListener, ServerResponse } from "node:http";
import { Readable } from "node:stream";
import { buffer, text } from "node:stream/consumers";
import { setTimeout as wait } from "node:timers/promises";
import type { Fault, HomeAccess } from "./types";

export interface HomeRequest {
  /** What stands in the path where the route has a ":name". */
  params: Record<string, string>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  body: unknown;
}

/** An answer that is more than a value. */
export class Answer {
  constructor(
    readonly body: unknown,
    readonly headers: Record<string, string> = {},
    readonly status = 200,
  ) {}
}

/** Handlers by "<method> <path>", for the identity service by operation. A text is answered as it stands. */
export type Routes = Record<string, (request: HomeRequest) => unknown>;

export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message = code,
  ) {
    super(message);
  }
}

const IDENTITY_PATH = "/identity/";

interface Route {
  pattern: RegExp;
  handle: Routes[string];
}

/**
 * Apart from its names a path is read as a regular expression, which is how "GET /.*" fits any
 * GET. A name such as :id stops at the next slash.
 */
const toTable = (routes: Routes): Route[] =>
  Object.entries(routes).map(([path, handle]) => ({
    pattern: new RegExp(`^${path.replace(/:(\w+)/g, "(?<$1>[^/]+)")}$`),
    handle,
  }));

/**
 * The first match wins, so a broad route has to stand after the narrower ones.
 */
function findRoute(table: readonly Route[], name: string) {
  for (const { pattern, handle } of table) {
    const match = name.match(pattern);
    if (!match) continue;
    // Decoding waits until after the match, so an escaped slash can be part of a value.
    const entries = Object.entries(match.groups ?? {}).map(([key, value]) => [
      key,
      decodeURIComponent(value),
    ]);
    return { handle, params: Object.fromEntries(entries) as Record<string, string> };
  }
  throw new Refusal(404, "NOT_FOUND", `Nothing answers to ${name}`);
}

/** Lets a request meet its fault, and tells whether it is still to be answered. */
async function meet(fault: Fault, response: ServerResponse): Promise<boolean> {
  // The delay comes first and so combines with every other kind of fault.
  if (fault.delayMs) await wait(fault.delayMs);
  if (fault.drop) response.destroy();
  if (fault.drop || fault.silent) return false;
  if (fault.refuse) {
    // A refusal given as true uses this code, and one given as text uses that text.
    const code = fault.on === "identity" ? "NotAuthorizedException" : "NOT_AUTHORIZED";
    throw new Refusal(fault.status ?? 403, fault.refuse === true ? code : fault.refuse);
  }
  if (fault.status) throw new Refusal(fault.status, "FAILED");
  return true;
}

function send(response: ServerResponse, answer: Answer): void {
  const { body, headers, status } = answer;
  if (body instanceof Readable) {
    response.writeHead(status, headers);
    body.pipe(response);
    // pipe doesn't destroy its source when the receiver leaves, so the stream would otherwise stay
    // open.
    response.on("close", () => body.destroy());
    return;
  }
  // Text and bytes go out unchanged and the rest as JSON; an answer's own Content-Type replaces
  // the default.
  const isReady = typeof body === "string" || Buffer.isBuffer(body);
  response.writeHead(status, { "Content-Type": isReady ? "text/plain" : "application/json", ...headers });
  response.end(isReady ? body : JSON.stringify(body));
}

function sendFailure(response: ServerResponse, on: Fault["on"], reason: unknown): void {
  // An error that isn't a Refusal becomes a 500 with its text as the message.
  const { status, code, message } =
    reason instanceof Refusal ? reason : new Refusal(500, "FAILED", String(reason));
  const body = on === "identity" ? { __type: code, message } : { error: message, errors: [{ code }] };
  send(response, new Answer(body, {}, status));
}

/** Allows requests from the app's page, whose address differs from the home's. */
function allowOrigin(request: IncomingMessage, response: ServerResponse): void {
  response.setHeader("Access-Control-Allow-Origin", "*");
  response.setHeader("Access-Control-Allow-Methods", "GET, POST, PUT, PATCH, DELETE");
  response.setHeader(
    "Access-Control-Allow-Headers",
    request.headers["access-control-request-headers"] ?? "*",
  );
  response.setHeader("Access-Control-Expose-Headers", "date, etag");
  // The browser needn't ask before each request.
  response.setHeader("Access-Control-Max-Age", "600");
}

async function readBody(request: IncomingMessage): Promise<unknown> {
  const type = request.headers["content-type"] ?? "";
  if (type.startsWith("image/")) return buffer(request);
  if (type.startsWith("multipart/form-data")) {
    const form = new Response(await buffer(request), { headers: { "Content-Type": type } });
    // Its type lacks what it can do.
    return Object.fromEntries((await form.formData()) as unknown as Iterable<[string, string]>);
  }
  const sent = await text(request);
  try {
    // An empty body counts as undefined, since parsing it would throw.
    return sent ? JSON.parse(sent) : undefined;
  } catch {
    throw new Refusal(400, "INVALID", "The body is no JSON");
  }
}

export function answerRequests(
  home: HomeAccess,
  routes: Routes,
  unanswered: Set<ServerResponse>,
): RequestListener {
  const table = toTable(routes);
  return async (request, response) => {
    allowOrigin(request, response);
    // Preflight requests end here, so they don't show up in the record or use up a fault.
    if (request.method === "OPTIONS") {
      response.writeHead(204).end();
      return;
    }
    const on = request.url === IDENTITY_PATH ? "identity" : "http";
    let fault: Fault | undefined;
    try {
      const { pathname, searchParams: query } = new URL(`http://home${request.url}`);
      const operation = String(request.headers["x-amz-target"]).replace(/.*\./, "");
      const name = on === "identity" ? operation : `${request.method} ${pathname}`;
      // This comes before the record, so a request with unreadable JSON gets its 400 without being
      // recorded or taking a fault.
      const body = await readBody(request);
      if (!pathname.startsWith("/control/")) {
        home.record({
          on,
          name,
          ...(query.size > 0 && { query: Object.fromEntries(query) }),
          body: Buffer.isBuffer(body) ? `${body.length} bytes` : body,
        });
        fault = home.takeFault(on, name);
        if (fault && !(await meet(fault, response))) {
          // A silent fault leaves the response open, and the caller's set keeps it within reach.
          unanswered.add(response);
          return;
        }
      }
      const { handle, params } = findRoute(table, name);
      const answer = await handle({ params, query, headers: request.headers, body });
      // The handler has already run, so its changes stay although the app gets no answer.
      if (fault?.loseAnswer) {
        response.destroy();
        return;
      }
      // A handler that returns nothing is answered with an empty object.
      send(response, answer instanceof Answer ? answer : new Answer(answer ?? {}));
    } catch (reason) {
      sendFailure(response, on, reason);
    }
  };
}
