import encodeQR from "qr";
import { nodeClassType } from "@/nodes/features";
import type { Node } from "@/nodes/types";
import { attributesOf, toReport } from "../attributes";
import { addDevice } from "../device";
import { energyDisplay } from "../energy/devices";
import { hubless } from "../hubless";
import { Answer, Refusal, type Routes } from "../router";
import type { SimulatedHome } from "../simulated-home";
import type { AccessPoint } from "./phone-wifi";

const ADDRESS = "http://192.168.4.1";
/** Until it knows whether it gets into a network, until it closes its own one, and until the platform hears of it. */
const JOINING_TIME = 1000;
const CLOSING_TIME = 2000;
const ONLINE_TIME = 4000;
/** Until the platform shows the display after its registration. */
const DISPLAY_TIME = 2000;
const MAC_ADDRESS = "ethernet_device_v1.macAddress";

export interface BoxedBridge {
  /** Four digits. */
  code?: string;
  isTaken?: boolean;
  /** Of its firmware. Versions before 2 tell the networks in another form. */
  version?: string;
}

interface Bridge extends Required<BoxedBridge> {
  /** Its own network is open. */
  isPairing: boolean;
  /** The network that it has joined. */
  ssid?: string;
  /** The platform has heard of it. */
  isOnline: boolean;
  /** The display that it serves. */
  nodeId?: string;
}

const isDisplay = ({ nodeType }: Node) => nodeType === nodeClassType("cad");
const macAddressOf = ({ code }: Bridge) => `00:1C:2B:00:${code.slice(0, 2)}:${code.slice(2)}`;
const credentialsOf = ({ code }: Bridge) => ({ SSID: `GEO CAD ${code}`, Password: code.repeat(3) });

/** The bridges of energy displays: those in their boxes, and those in the homes. */
export class Bridges {
  private bridges: Bridge[] = [];
  /** Whoever registers a bridge means the one that has come online last. */
  private latest?: Bridge;
  private count = 0;

  constructor(private readonly home: SimulatedHome) {
    home.wifi.addPoints(() =>
      this.bridges.filter(({ isPairing }) => isPairing).map((bridge) => this.open(bridge)),
    );
    home.graph.subscribe(({ type, node }) => {
      const bridge = type === "removed" && this.bridges.find(({ nodeId }) => nodeId === node.id);
      if (!bridge) return;
      Object.assign(bridge, { nodeId: undefined, isPairing: true });
      // It stays in the network, and can be registered again.
      this.latest = bridge;
    });
  }

  /** At first one waits in its box, beside those that are in the homes. */
  reset(): void {
    this.latest = undefined;
    this.bridges = this.home.graph.all().flatMap((node): Bridge[] => {
      if (!isDisplay(node)) return [];
      const code = String(attributesOf(node)[MAC_ADDRESS]).replaceAll(":", "").slice(-4);
      const { ssid } = this.home.networks.usual;
      const state = { isPairing: false, ssid, isOnline: true, nodeId: node.id };
      return [{ code, isTaken: false, version: "2.1.0", ...state }];
    });
    this.putOut([{ code: "0417" }]);
  }

  list() {
    return this.bridges.map(({ code, isPairing, isTaken, nodeId }) => ({
      id: nodeId ?? code,
      kind: "bridge",
      name: "Smart meter bridge",
      code,
      isPairing,
      isTaken,
      joined: nodeId ? { homeId: this.home.graph.get(nodeId)?.homeId } : undefined,
    }));
  }

  /** These wait beside those that are in a home. */
  putOut(given: readonly BoxedBridge[]): void {
    const added = given.map(({ code, isTaken = false, version = "2.1.0" }): Bridge => {
      this.count += 1;
      const digits = code ?? String(1000 + this.count);
      if (!/^\d{4}$/.test(digits)) throw new Refusal(400, "INVALID", `"${code}" is no code of four digits`);
      return { code: digits, isTaken, version, isPairing: true, isOnline: false };
    });
    this.bridges = [...this.bridges.filter(({ nodeId }) => nodeId), ...added];
    this.home.wifi.follow();
  }

  /** Has a bridge open its own network, beside the one that it has joined. Answers false for anything else. */
  holdButton(id: string): boolean {
    const bridge = this.bridges.find(({ nodeId, code }) => nodeId === id || code === id);
    if (bridge) bridge.isPairing = true;
    return bridge !== undefined;
  }

  private open(bridge: Bridge): AccessPoint {
    const { SSID: ssid, Password: password } = credentialsOf(bridge);
    return {
      ssid,
      password,
      address: ADDRESS,
      answer: (request, body) => this.answer(bridge, request, (body ?? {}) as Record<string, unknown>),
    };
  }

  private answer(bridge: Bridge, request: string, body: Record<string, unknown>): unknown {
    const { version, ssid } = bridge;
    switch (request) {
      case "GET /data/system/device_info":
        return { sFirmwareVersion: version };
      case "GET /data/system/status":
        return { sStatus: "ok" };
      case "GET /data/wifi_net/network_info":
        return ssid ? { sStatus: "connected", sSsid: ssid } : { sStatus: "disconnected", sSsid: "" };
      case "GET /data/wifi_net":
        return this.listNetworks(version);
      case "PUT /data/wifi_net":
        if (body.bJoinLeave === 1) return this.join(bridge, String(body.ssid), String(body.pw));
        Object.assign(bridge, { ssid: undefined, isOnline: false });
        return {};
      default:
        throw new Refusal(404, "NOT_FOUND");
    }
  }

  private listNetworks(version: string) {
    const networks = this.home.networks
      .listHeard()
      .map(({ name, isSecure }) => ({ ssid: name, password: isSecure ? 1 : 0 }));
    return Number.parseInt(version, 10) < 2 ? { ssids: [{ ...networks }] } : networks;
  }

  private async join(bridge: Bridge, ssid: string, password: string): Promise<object> {
    await new Promise((resolve) => setTimeout(resolve, JOINING_TIME).unref());
    if (this.home.networks.tryToJoin({ ssid, password }) !== "joined") throw new Refusal(403, "NOT_JOINED");
    Object.assign(bridge, { ssid, isOnline: false });
    this.latest = bridge;
    const close = () => {
      bridge.isPairing = false;
      this.home.wifi.follow();
    };
    setTimeout(close, CLOSING_TIME).unref();
    setTimeout(() => Object.assign(bridge, { isOnline: bridge.ssid === ssid }), ONLINE_TIME).unref();
    return {};
  }

  /** Lets a home have the bridge that has come online in its network. */
  register(homeId: string): Answer {
    const { latest: bridge } = this;
    const display = this.home.graph.all(homeId).find(isDisplay);
    // Without a new one, the home's own bridge is registered once more.
    if (!bridge?.isOnline) {
      return !bridge && display ? new Answer({}) : new Answer({ reason: "NOT_FOUND" }, {}, 404);
    }
    const isOfOthers = bridge.nodeId !== undefined && bridge.nodeId !== display?.id;
    if (bridge.isTaken || isOfOthers) return new Answer({ reason: "ALREADY_REGISTERED" }, {}, 409);
    setTimeout(() => this.bring(bridge, homeId), DISPLAY_TIME).unref();
    return new Answer({});
  }

  /** A home has one display, since it has one meter of each kind. A new bridge takes the place of the one before. */
  private bring(bridge: Bridge, homeId: string): void {
    const { graph } = this.home;
    if (!this.bridges.includes(bridge)) return;
    const nodeId = graph.all(homeId).find(isDisplay)?.id ?? `energy-display-${bridge.code}`;
    for (const other of this.bridges) if (other.nodeId === nodeId) other.nodeId = undefined;
    bridge.nodeId = nodeId;
    const macAddress = macAddressOf(bridge);
    const devices = energyDisplay(nodeId, macAddress, [`${nodeId}-electricity`, `${nodeId}-gas`]);
    if (graph.get(nodeId)) graph.report(nodeId, toReport({ [MAC_ADDRESS]: macAddress }));
    else for (const device of hubless(...devices)) addDevice(graph, device, homeId, "");
  }

  readonly routes: Routes = {
    /** What stands on its back. */
    "GET /things/bridges/:code": ({ params: { code = "" } }) => {
      const bridge = this.bridges.find((other) => other.code === code);
      if (!bridge) throw new Refusal(404, "NOT_FOUND");
      const picture = encodeQR(JSON.stringify(credentialsOf(bridge)), "svg");
      return new Answer(picture, { "Content-Type": "image/svg+xml", "Cache-Control": "max-age=3600" });
    },
  };
}
