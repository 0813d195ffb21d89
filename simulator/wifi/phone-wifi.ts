import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";

/** The network of a device that is being set up. It leads to nothing but the device. */
export interface AccessPoint {
  ssid: string;
  password: string;
  /** Before each path. */
  address: string;
  /** What the device says to a request, as "GET /device". */
  answer(request: string, body: unknown): unknown;
}

interface Asked {
  request: "current" | "list" | "join" | "choose" | "leave" | "send";
  ssid?: string;
  password?: string;
  method?: string;
  url?: string;
  body?: unknown;
}

/** In which network each phone is. */
export class PhoneWifi {
  /** Phones that aren't in here have the usual network. */
  private readonly joined = new Map<string, string>();
  private readonly sources: (() => readonly AccessPoint[])[] = [];

  constructor(private readonly home: SimulatedHome) {
    home.phones.answer("wifi", (content, phoneId) => this.serve(content as Asked, phoneId));
    home.phones.onLeave((phoneId) => this.joined.delete(phoneId));
    home.phones.joinNetwork = (ssid, password) => this.join(ssid, password);
  }

  reset(): void {
    for (const phoneId of [...this.joined.keys()]) this.move(phoneId, undefined);
  }

  /** Names those of a kind of device that are open at the moment. */
  addPoints(list: () => readonly AccessPoint[]): void {
    this.sources.push(list);
  }

  /** Phones whose network has gone fall back to the usual one. */
  follow(): void {
    for (const [phoneId, ssid] of [...this.joined]) {
      if (!this.findPoint(ssid) && !this.home.networks.list().some((other) => other.ssid === ssid)) {
        this.move(phoneId, undefined);
      }
    }
  }

  /** What a person does in the phone's settings; without an id on every phone. */
  join(ssid: string, password?: string, phoneId?: string): void {
    if (!this.isOpenTo(ssid, password))
      throw new Refusal(400, "INVALID", `Nobody gets into ${ssid} like that`);
    for (const id of phoneId ? [phoneId] : this.home.phones.list()) this.move(id, ssid);
  }

  private findPoint = (ssid?: string) => this.points().find((point) => point.ssid === ssid);
  private points = () => this.sources.flatMap((list) => list());

  private isOpenTo(ssid: string, password?: string): boolean {
    const point = this.findPoint(ssid);
    if (point) return password === undefined || password === point.password;
    const found = this.home.networks.list().find((other) => other.ssid === ssid);
    return found !== undefined && (password === undefined || password === (found.password ?? ""));
  }

  private describe(phoneId: string) {
    const ssid = this.joined.get(phoneId) ?? this.home.networks.usual.ssid;
    return { ssid, isOfDevice: this.findPoint(ssid) !== undefined };
  }

  private move(phoneId: string, ssid: string | undefined): void {
    if (ssid === undefined) this.joined.delete(phoneId);
    else this.joined.set(phoneId, ssid);
    this.home.phones.deliver("wifi", this.describe(phoneId), phoneId);
  }

  private serve(asked: Asked, phoneId: string): unknown {
    const { request, ssid = "", password } = asked;
    switch (request) {
      case "current":
        return this.describe(phoneId);
      case "list":
        return [...this.points(), ...this.home.networks.list()].map((network) => network.ssid);
      case "choose":
        this.join(ssid, undefined, phoneId);
        return {};
      case "join": {
        const isJoined = this.isOpenTo(ssid, password ?? "");
        if (isJoined) this.move(phoneId, ssid);
        return { isJoined };
      }
      case "leave":
        this.move(phoneId, undefined);
        return {};
      case "send":
        return this.send(asked, phoneId);
      default:
        throw new Refusal(400, "INVALID", `Wi-Fi knows no ${request}`);
    }
  }

  /** Reaches the device in whose network the phone is, through the same faults as any request. */
  private async send({ method = "GET", url = "", body }: Asked, phoneId: string) {
    const point = this.findPoint(this.joined.get(phoneId));
    if (!point || !url.startsWith(point.address)) throw new Refusal(502, "UNREACHABLE");
    this.home.record({ on: "http", name: `${method} ${url}`, body });
    const fault = this.home.takeFault("http", `${method} ${url}`);
    if (fault?.delayMs) await new Promise((resolve) => setTimeout(resolve, fault.delayMs));
    if (fault?.silent) await new Promise(() => undefined);
    if (fault?.drop) throw new Refusal(502, "UNREACHABLE");
    if (fault?.status) return { status: fault.status };
    const answer = await this.ask(point, `${method} ${url.slice(point.address.length)}`, body);
    if (fault?.loseAnswer) throw new Refusal(502, "UNREACHABLE");
    return answer;
  }

  private async ask(point: AccessPoint, request: string, body: unknown) {
    try {
      return { status: 200, body: (await point.answer(request, body)) ?? {} };
    } catch (error) {
      return { status: error instanceof Refusal ? error.status : 500 };
    }
  }
}
