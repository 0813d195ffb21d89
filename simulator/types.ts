import type { FeatureUpdate } from "@/nodes/types";
import type { Challenge } from "./first-state";
import type { HomeGraph } from "./home-graph";

/** What the next matching requests of one kind meet with. */
export interface Fault {
  on: "http" | "channel" | "identity" | "live" | "bluetooth" | "phone";
  /**
   * For http a part of the method and path ("PUT /mordell"), for identity the operation ("InitiateAuth"), or
   * "SignIn" for what a right password leads to and "EmailCode" for a code by e-mail, for the
   * channel a message's field name, alone or followed by "/<nodeId>", or "connect", or "*" for everything.
   * "connections" meets the channel's connections that stand, at once: `drop` closes them, and `silent` lets them go
   * dead, so that nothing passes any more and neither end learns of it. New ones meet "connect" only, so that a broker
   * that is away for some seconds takes both.
   * For a live view of a camera it is "connect", the type of a message, or "stream" for the picture that runs: `silent`
   * lets that stand still, and `drop` breaks the line.
   * For Bluetooth it is "connect", or the name of a command, message or status, and "registration" for the last step of a
   * camera. There `refuse` names the status that the device reports instead.
   * For a phone's own services it is an operation of one of them, such as its geofences.
   */
  match: string;
  /** An HTTP status to answer with. */
  status?: number;
  /** Refuses the request; on the channel a text may name the status. */
  refuse?: boolean | string;
  /** Never answers. */
  silent?: boolean;
  /** Does as it is asked, but the answer gets lost on its way. */
  loseAnswer?: boolean;
  /** Lets a sign-in with the right password ask for more. */
  challenge?: Challenge;
  /** Loses the connection. */
  drop?: boolean;
  delayMs?: number;
  /** How many requests it meets; without it, all until the faults are cleared. */
  times?: number;
  /** With 2 it meets only every second of them, and the first one. */
  every?: number;
  /** After this time the fault clears itself. */
  forMs?: number;
}

/** One request or message that the home received, as `GET /control/log` lists it. Secrets are masked. */
export interface LogEntry {
  on: Fault["on"];
  /** The method and path, the identity operation, or the message's field name. */
  name: string;
  nodeId?: string;
  /** What follows the path. */
  query?: Record<string, string>;
  body?: unknown;
}

/** The answer to a request of the app. A home that accepts it acts and reports back a moment later. */
export type RequestOutcome =
  { status: "VALID" } | { status: "INVALID" | "NOT_AUTHORIZED" | "OFFLINE"; errorText: string };

/** The part of the simulated home that its HTTP server and its broker need, so that a test can stand in for it. */
export interface HomeAccess {
  graph: HomeGraph;
  /** The home's time, which `/control/clock` moves. Tokens and subscriptions run out in real time. */
  now(): number;
  record(entry: LogEntry): void;
  /** The fault that this request meets, if any. Asking counts as meeting it. */
  takeFault(on: Fault["on"], ...names: string[]): Fault | undefined;
  /** The hubs whose topics the bearer may use; nothing for a token that is forged or has run out. */
  permittedHubs(permissionToken: string): { userId: string; hubIds: string[] } | undefined;
  /** Asks a device for new values. The reports that follow carry the transaction id. */
  request(
    nodeId: string,
    updates: FeatureUpdate[],
    by: { userId: string; transactionId?: string },
  ): RequestOutcome;
}
