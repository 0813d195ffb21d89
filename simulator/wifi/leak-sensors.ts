import { physicalDeviceReaders } from "@/nodes/readers";
import type { Node } from "@/nodes/types";
import { attributesOf, PRESENCE, TYPE, toReport } from "../attributes";
import { addDevice } from "../device";
import type { Credentials } from "../outside/networks";
import { Refusal } from "../router";
import { leakSensor } from "../sensors/devices";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import type { AccessPoint } from "./phone-wifi";

/** The same for every sensor; the app shows it. */
const PASSWORD = "LEAKSENS01";
const ADDRESS = "http://192.168.10.1";
/** Until the sensor closes its own network, and until it knows whether it could join the other one. */
const CLOSING_TIME = 500;
const JOINING_TIME = 3000;
const LAST_SEEN = "physical_device_v1.lastSeen";

export interface BoxedLeakSensor {
  code?: string;
  isTaken?: boolean;
}

interface Sensor {
  /** Stands on it, as in the name of its network. */
  code: string;
  uid: string;
  /** Its own network is open. */
  isPairing: boolean;
  /** It belongs to somebody else. */
  isTaken?: boolean;
  /** Whose it says it is. */
  owner?: { userId: string; homeId: string };
  /** Why it couldn't join the network that it was given. */
  reason?: "password" | "network";
  nodeId?: string;
  homeId?: string;
}

const isOfLeakSensor = (node: Node) => attributesOf(node)[TYPE] === "LEAK_DETECTOR";

/** The leak sensors: those in their boxes, and those in the homes that somebody makes ready again. */
export class LeakSensors {
  private sensors: Sensor[] = [];
  private count = 0;

  constructor(private readonly home: SimulatedHome) {
    home.wifi.addPoints(() =>
      this.sensors.filter(({ isPairing }) => isPairing).map((sensor) => this.open(sensor)),
    );
    home.graph.subscribe(({ type, node }) => {
      const sensor = type === "removed" && this.sensors.find(({ nodeId }) => nodeId === node.id);
      // It is nobody's any more, and can be set up again.
      if (sensor)
        Object.assign(sensor, { nodeId: undefined, homeId: undefined, owner: undefined, isPairing: true });
    });
  }

  /** At first one waits in its box, beside those that are in the homes. */
  reset(): void {
    this.sensors = this.home.graph.all().flatMap((node): Sensor[] => {
      if (!isOfLeakSensor(node)) return [];
      const uid = physicalDeviceReaders.hardwareIdentifier(node.featureAttributes) ?? node.id;
      const code = uid.replace(/\W/g, "");
      return [{ code, uid, isPairing: false, nodeId: node.id, homeId: node.homeId }];
    });
    this.putOut([{ code: "ABC123" }]);
  }

  list() {
    return this.sensors.map(({ code, isPairing, isTaken, nodeId, homeId }) => ({
      id: nodeId ?? code,
      kind: "leakSensor",
      name: `Leak sensor ${code}`,
      isPairing,
      isTaken,
      joined: nodeId ? { homeId } : undefined,
    }));
  }

  /** These wait beside those that are in a home. */
  putOut(given: readonly BoxedLeakSensor[]): void {
    const added = given.map(({ code, isTaken }): Sensor => {
      this.count += 1;
      const name = code ?? `NEW${String(this.count).padStart(3, "0")}`;
      return { code: name, uid: `LDS-${name}`, isPairing: true, isTaken };
    });
    this.sensors = [...this.sensors.filter(({ nodeId }) => nodeId), ...added];
    this.home.wifi.follow();
  }

  /** Has a sensor open its own network. Answers false for anything else. */
  holdButton(id: string): boolean {
    const node = this.home.graph.get(id);
    const sensor = this.sensors.find(({ nodeId, code }) => nodeId === id || code === id);
    if (!sensor) return false;
    Object.assign(sensor, { isPairing: true, reason: undefined });
    // It has left the home's network for that.
    if (node) this.home.change(node, { [PRESENCE]: "ABSENT" });
    return true;
  }

  private open(sensor: Sensor): AccessPoint {
    return {
      ssid: `QLK_${sensor.code}`,
      password: PASSWORD,
      address: ADDRESS,
      answer: (request, body) => this.answer(sensor, request, (body ?? {}) as Record<string, string>),
    };
  }

  private answer(sensor: Sensor, request: string, body: Record<string, string>): unknown {
    switch (request) {
      case "GET /device":
        return { UID: sensor.uid, reason: sensor.reason };
      case "GET /networks":
        return { SSID: this.listNetworks() };
      case "POST /user": {
        const { userId = "", homeId = "" } = body;
        sensor.owner = { userId, homeId };
        return {};
      }
      case "POST /network":
        this.tryNetwork(sensor, { ssid: body.name ?? "", password: body.password });
        return {};
      default:
        throw new Refusal(404, "NOT_FOUND");
    }
  }

  private listNetworks = () =>
    this.home.networks.listHeard().map(({ name, isSecure, level }) => ({
      name,
      prot: isSecure ? "WPA2" : "",
      // In dBm.
      rssi: Math.round(level / 2 - 100),
    }));

  private tryNetwork(sensor: Sensor, credentials: Credentials): void {
    sensor.reason = undefined;
    const close = () => {
      sensor.isPairing = false;
      this.home.wifi.follow();
    };
    setTimeout(close, CLOSING_TIME).unref();
    setTimeout(() => this.join(sensor, credentials), CLOSING_TIME + JOINING_TIME).unref();
  }

  private join(sensor: Sensor, credentials: Credentials): void {
    if (!this.sensors.includes(sensor)) return;
    const outcome = this.home.networks.tryToJoin(credentials);
    if (outcome !== "joined") {
      Object.assign(sensor, { isPairing: true, reason: outcome === "missing" ? "network" : "password" });
      return;
    }
    const { owner, isTaken, uid, code } = sensor;
    if (!owner || isTaken) return;
    const { graph } = this.home;
    sensor.nodeId ??= `leak-sensor-${code}`;
    sensor.homeId ??= owner.homeId;
    const id = sensor.nodeId;
    if (!graph.get(id)) addDevice(graph, leakSensor(id, "Leak sensor", uid), owner.homeId, "");
    const now = new Date(this.home.now()).toISOString();
    graph.report(id, toReport({ [PRESENCE]: "PRESENT", [LAST_SEEN]: now }));
  }

  readonly session: SessionRoutes = {
    "GET /1.0/reservation/:id": (account, { params: { id = "" } }) => {
      const sensor = this.sensors.find(({ uid }) => uid === id);
      if (!sensor) return { id, status: "RESERVED" };
      if (sensor.isTaken) throw new Refusal(403, "FORBIDDEN");
      if (!sensor.owner || !sensor.nodeId) throw new Refusal(404, "NOT_FOUND");
      return { userId: sensor.owner.userId === account.id ? account.id : "somebody-else" };
    },
  };
}
