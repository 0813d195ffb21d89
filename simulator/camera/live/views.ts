/*
 * Lets phones look through simulated cameras. A WebSocket carries the agreement, and each admitted
 * one becomes a view in a shared set, which the HTTP routes search by camera and phone. A phone
 * first names itself with turnConfigRequest, then sends its offer; only then does the PUT route
 * find a line to play on. The open line calls back for pictures and sound, and whatever ends a
 * view goes through end, which also takes it from the set.
 */
import { randomUUID } from "node:crypto";
import type { IncomingMessage, Server } from "node:http";
import { setTimeout as wait } from "node:timers/promises";
import type { RTCIceCandidateInit } from "werift";
import type { WebSocket } from "ws";
import { isSecurityLite } from "@/nodes/alarm/security-lite";
import type { Node } from "@/nodes/types";
import { attributesOf } from "../../attributes";
import type { Account } from "../../first-state";
import { Refusal } from "../../router";
import type { SessionRoutes } from "../../session";
import type { SimulatedHome } from "../../simulated-home";
import { openSockets } from "../../sockets";
import type { Cameras } from "../cameras";
import { drawScene } from "../picture/scene";
import { type Line, openLine } from "./line";

/** Where a relay would be. */
const RELAY = { ipAddress: "127.0.0.1", port: 3478, username: "phone" };
const PATH = "/camera/live/webrtc";
const STREAM = "/camera/live/v1/streams/cameras/:serial/users/:user/devices/:phone";
/** Who has said nothing for so long isn't heard any more. */
const SILENCE = 1500;

/** One phone that looks through a camera, from its first word to the end of its line. */
interface View {
  /**
   * The very object from the time of connecting. Once the graph holds another in its place, the
   * view ends at the next look.
   */
  node: Node;
  account: Account;
  /**
   * Unset until turnConfigRequest; before that the routes don't find the view.
   */
  phone?: string;
  /** Both agree over it on how they talk. */
  socket?: WebSocket;
  /**
   * Set before the line is open, so that messages which come meanwhile can wait for it.
   */
  line?: Promise<Line>;
  /** Whether the phone has asked for the picture. */
  isPlaying: boolean;
  /**
   * In milliseconds; zero until something is heard, which counts as silence.
   */
  heardAt: number;
}

interface Message {
  messageType?: string;
  deviceId?: string;
  payload?: unknown;
}

/** The live views of all cameras. */
export class LiveViews {
  private readonly views = new Set<View>();

  constructor(
    private readonly home: SimulatedHome,
    private readonly cameras: Cameras,
  ) {}

  /** Who watches a camera, and whether it hears one of them. */
  describe(node: Node) {
    // A phone with two views is listed twice. Heard at 10,000, it counts as heard up to 11,499.
    const views = [...this.views].filter((view) => view.node.id === node.id);
    return {
      watchedBy: views.map(({ account }) => account.email),
      hearsPhone: views.some(({ heardAt }) => Date.now() - heardAt < SILENCE),
    };
  }

  attach(server: Server): void {
    const sockets = openSockets(server, PATH, {
      // Faults act before the socket opens: refuse and drop answer 403, a silent one leaves the
      // phone waiting without an answer.
      verifyClient: ({ req }, answer) => {
        this.home.record({ on: "live", name: "connect" });
        const fault = this.home.takeFault("live", "connect");
        const isAdmitted = !fault?.refuse && !fault?.drop && this.findCaller(req) !== undefined;
        if (!fault?.silent) setTimeout(() => answer(isAdmitted, 403), fault?.delayMs);
      },
    });
    sockets.on("connection", (socket, request) => {
      const caller = this.findCaller(request);
      if (caller) this.follow({ ...caller, socket, isPlaying: false, heardAt: 0 }, socket);
    });
  }

  close(): void {
    for (const view of this.views) this.end(view);
  }

  readonly routes: SessionRoutes = {
    [`PUT ${STREAM}`]: (account, request) => {
      // A phone that has connected anew may have several views; the set keeps their order, so the
      // last is the newest.
      const view = this.findAll(this.cameras.find(account, request), request.params.phone).at(-1);
      if (!view?.line) throw new Refusal(404, "NOT_FOUND", "The phone has no line to the camera");
      view.isPlaying = true;
    },

    [`DELETE ${STREAM}`]: (account, request) => {
      const node = this.cameras.find(account, request);
      for (const view of this.findAll(node, request.params.phone)) this.end(view);
    },
  };

  private findAll(node: Node, phone?: string): View[] {
    return [...this.views].filter((view) => view.node.id === node.id && view.phone === phone);
  }

  /**
   * The request's address holds only path and query, so a host is put before it to parse it. The
   * account must belong to the camera's home.
   */
  private findCaller({ url }: IncomingMessage): Pick<View, "node" | "account"> | undefined {
    const { searchParams } = new URL(`http://home${url}`);
    const account = this.home.accountOf("id", searchParams.get("token") ?? "");
    const serial = searchParams.get("cameraId");
    const node = this.cameras
      .all()
      .find((other) => attributesOf(other)["physical_device_v1.hardwareIdentifier"] === serial);
    return account && node && account.homes[node.homeId ?? ""] ? { node, account } : undefined;
  }

  private follow(view: View, socket: WebSocket): void {
    this.views.add(view);
    socket.on("message", (data) => {
      // What can't be understood ends the view, and nothing else.
      this.receive(view, String(data)).catch(() => this.end(view));
    });
    // Once there is a line, the picture goes on without the socket.
    socket.on("close", () => {
      view.socket = undefined;
      if (!view.line) this.end(view);
    });
  }

  /**
   * May run twice for a view, by a route and then by onClosed. A line still being opened is closed
   * as soon as it stands; one that failed needs no closing.
   */
  private end(view: View): void {
    this.views.delete(view);
    view.socket?.close();
    view.line?.then(
      (line) => line.close(),
      () => undefined,
    );
  }

  private async receive(view: View, text: string): Promise<void> {
    const { messageType: name = "", deviceId, payload } = JSON.parse(text) as Message;
    // Recorded before any fault, so that dropped and unanswered messages are seen too.
    this.home.record({ on: "live", name, nodeId: view.node.id });
    const fault = this.home.takeFault("live", name);
    if (fault?.delayMs) await wait(fault.delayMs);
    if (fault?.drop) view.socket?.terminate();
    if (fault?.drop || fault?.silent) return;

    const say = (messageType: string, content?: unknown) =>
      view.socket?.send(JSON.stringify({ messageType, payload: content }));
    switch (name) {
      case "turnConfigRequest":
        view.phone = deviceId;
        // There is no relay here: the phone finds a way without.
        say("turnConfigResponse", JSON.stringify({ ...RELAY, password: randomUUID() }));
        break;
      case "processSdpOffer":
        view.line = this.openLine(view, String(payload));
        say("processSdpAnswer", (await view.line).answer);
        break;
      case "onIceCandidate":
        // Waits for a line that is being opened; without an offer there is none, and the candidate
        // is passed over.
        (await view.line)?.addCandidate(payload as RTCIceCandidateInit);
        break;
      case "gatherIceCandidates":
        for (const candidate of (await view.line)?.candidates ?? []) say("onIceCandidate", candidate);
        say("iceGatheringDone");
    }
  }

  private openLine(view: View, offer: string): Promise<Line> {
    const { home, cameras } = this;
    const { node } = view;
    return openLine(offer, {
      look: () => {
        const fault = home.takeFault("live", "stream");
        const { "physical_device_v1.model": model, "physical_device_v1.presence": presence } =
          attributesOf(node);
        const isThere = presence === "PRESENT" && home.graph.get(node.id) === node;
        if (fault?.drop || !isThere) this.end(view);
        const { mode, timeZone } = cameras.recordOf(node).settings;
        // Outside of ARMED there is no picture, unless isSecurityLite holds for the node.
        const isPrivate = mode !== "ARMED" && !isSecurityLite(node.id, home.graph.snapshot(node.homeId));
        // No picture, but the line stays open, so playing can begin later without a new agreement.
        if (!view.isPlaying || isPrivate || fault?.silent) return undefined;
        return drawScene({ model: String(model), time: home.now(), zone: String(timeZone) });
      },
      listen: () => cameras.recordOf(node).sound?.name,
      onHeard: () => {
        view.heardAt = Date.now();
      },
      onClosed: () => this.end(view),
    });
  }
}
