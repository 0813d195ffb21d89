import { randomUUID } from "node:crypto";
import { DEFAULT_NOTIFICATION_RULES } from "@/nodes/camera/default-notifications";
import type { Node } from "@/nodes/types";
import { audioHubServices } from "@/protocol/audio-hub-setup";
import { PREFIX_QUENTA_HUB_NAME } from "@/protocol/bluetooth-names";
import { bluetoothServices } from "@/protocol/camera-setup/constants";
import { attributesOf, PARENT, PRESENCE, TYPE } from "../attributes";
import { Cameras } from "../camera/cameras";
import { camera } from "../camera/devices";
import { addDevice } from "../device";
import { hubless } from "../hubless";
import type { Credentials } from "../outside/networks";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { openAudioHub } from "./audio-hub-session";
import { openCamera } from "./camera-session";
import { type PhoneEnd, Radio, type RadioDevice } from "./radio";

const kinds = {
  camera: { name: "Vistel", model: "KTR001", version: "3.4.1" },
  outdoorCamera: { name: "Vistel Outdoor", model: "KTX001", version: "3.4.1" },
  audioHub: { name: PREFIX_QUENTA_HUB_NAME, model: "QUENTA", version: "1.0.0" },
};
type WirelessKind = keyof typeof kinds;
export const wirelessKinds = Object.keys(kinds) as WirelessKind[];

/** A device that a phone gives its Wi-Fi. */
interface WirelessDevice {
  kind: WirelessKind;
  /** By which the platform knows it. */
  uuid: string;
  /** Stands on an audio hub. */
  code?: string;
  /** By the home's time, in which it ends. A new device waits for as long as it takes. */
  pairingUntil: number;
  network?: Credentials;
  /** The home for which it is kept. */
  homeId?: string;
  timeZone?: string;
  nodeId?: string;
  /** Its network has gone. */
  isCutOff?: boolean;
}

/** What phones hear of a device. */
const nameOf = ({ kind, uuid }: WirelessDevice) => `${kinds[kind].name} ${uuid.slice(0, 4).toUpperCase()}`;

/** How the codes of new audio hubs begin. */
const NEW_HUB = "ORB-";

/** For how long a button works. */
const PAIRING_TIME = 600_000;

const HARDWARE_ID = "physical_device_v1.hardwareIdentifier";

/** The cameras and audio hubs, those in their boxes and those in the homes. */
export class Wireless {
  private devices: WirelessDevice[] = [];
  private readonly radio: Radio;
  private readonly cameras: Cameras;

  constructor(private readonly home: SimulatedHome) {
    this.radio = new Radio(home, () => this.devices.map((device) => this.toRadioDevice(device)));
    this.cameras = new Cameras(home);
    home.networks.onChange(() => this.followNetworks());
    home.graph.subscribe(({ type, node }) => {
      const device = type === "removed" && this.devices.find(({ nodeId }) => nodeId === node.id);
      // It rests until somebody holds its button.
      if (device) Object.assign(device, { nodeId: undefined, homeId: undefined, network: undefined });
    });
  }

  /** Those that are in the homes have the usual network. */
  reset(): void {
    this.radio.reset();
    const network = this.home.networks.usual;
    this.devices = this.home.graph.all().flatMap((node): WirelessDevice[] => {
      const kind = this.kindOf(node);
      if (!kind) return [];
      const uuid = String(attributesOf(node)[HARDWARE_ID] ?? node.id);
      const code = kind === "audioHub" ? "OWN-001" : undefined;
      return [{ kind, uuid, code, pairingUntil: 0, network, homeId: node.homeId, nodeId: node.id }];
    });
  }

  private kindOf(node: Node): WirelessKind | undefined {
    const held = attributesOf(node);
    if (!["CORVEL_CAMERA", "HUB"].includes(String(held[TYPE]))) return undefined;
    return wirelessKinds.find((kind) => kinds[kind].model === held["physical_device_v1.model"]);
  }

  /** A new one can be found until it is in a home. */
  private isPairing(device: WirelessDevice): boolean {
    const isNew = device.pairingUntil === Number.POSITIVE_INFINITY;
    return this.home.now() < device.pairingUntil && !(isNew && this.nodeIdOf(device));
  }

  /** An audio hub gets its node when it is claimed, or when a home moves to it. */
  private nodeIdOf({ nodeId, code }: WirelessDevice): string | undefined {
    const hub = code && this.home.hubs.list().find((other) => other.code === code);
    return nodeId ?? (hub ? hub.joined?.hubId : undefined);
  }

  private nodeOf = (device: WirelessDevice) => this.home.graph.get(this.nodeIdOf(device) ?? "");

  list() {
    return this.devices.map((device) => {
      const { kind, uuid, code, homeId, nodeId, network } = device;
      const joined = nodeId ? { homeId, id: nodeId } : undefined;
      return {
        id: uuid,
        kind,
        code,
        isPairing: this.isPairing(device),
        network: network?.ssid,
        homeId,
        joined,
      };
    });
  }

  /** New devices near every phone. One with a home is kept for that already. */
  putOut(given: readonly { kind?: string; homeId?: string }[]): void {
    for (const { kind, homeId } of given) {
      const count = this.devices.filter(({ code }) => code?.startsWith(NEW_HUB)).length;
      const code = kind === "audioHub" ? NEW_HUB + String(count + 1).padStart(3, "0") : undefined;
      this.devices.push({
        kind: kind as WirelessKind,
        uuid: randomUUID(),
        code,
        pairingUntil: Number.POSITIVE_INFINITY,
        homeId,
      });
      // Nobody can claim it until it has a network.
      if (code) this.home.hubs.putOut([{ code, isAudioHub: true, isOffline: true }]);
    }
  }

  /** Somebody holds the button of a device, which is known by its own id or by a node of it. */
  holdButton(id: string): boolean {
    const parent = this.home.graph.get(id);
    const hubId =
      parent && attributesOf(parent)[TYPE] === "QUENTA" ? attributesOf(parent)[PARENT] : undefined;
    const device = this.devices.find(({ uuid, nodeId }) => uuid === id || nodeId === id || nodeId === hubId);
    if (device) device.pairingUntil = this.home.now() + PAIRING_TIME;
    return device !== undefined;
  }

  /** Who loses the network is offline until there is one again. */
  private followNetworks(): void {
    for (const device of this.devices) {
      const { network } = device;
      const node = this.nodeOf(device);
      if (!node || !network) continue;
      const isCutOff = this.home.networks.tryToJoin(network) !== "joined";
      if (isCutOff !== (device.isCutOff ?? false)) this.setCutOff(device, node, isCutOff);
    }
  }

  private setCutOff(device: WirelessDevice, node: Node, isCutOff: boolean): void {
    device.isCutOff = isCutOff;
    this.home.change(node, { [PRESENCE]: isCutOff ? "ABSENT" : "PRESENT" });
  }

  private join(device: WirelessDevice, network: Credentials): void {
    device.network = network;
    const node = this.nodeOf(device);
    if (node) this.setCutOff(device, node, false);
    if (!device.code) return;
    if (node) device.pairingUntil = 0;
    // From now on it can be claimed.
    else this.home.hubs.putOut([{ code: device.code, isAudioHub: true }]);
  }

  /** A camera that has reached the platform becomes a device of the home that has reserved it. */
  private register(device: WirelessDevice): void {
    const { kind, uuid, homeId, timeZone, nodeId } = device;
    device.pairingUntil = 0;
    if (nodeId || !homeId) return;
    const { name, model, version } = kinds[kind];
    // The app remembers what was removed, so that no node ever gets the id of another.
    const id = `camera-${randomUUID()}`;
    const attributes = { [HARDWARE_ID]: uuid, "physical_device_v1.softwareVersion": version };
    for (const own of hubless(camera(id, name, model, attributes))) {
      addDevice(this.home.graph, own, homeId, "");
    }
    device.nodeId = id;
    const node = this.home.graph.get(id);
    if (!node) return;
    const record = this.cameras.recordOf(node);
    if (timeZone) record.settings.timeZone = timeZone;
    record.notifications = { ...DEFAULT_NOTIFICATION_RULES };
  }

  private toRadioDevice(device: WirelessDevice): RadioDevice {
    const { kind, uuid, code = "" } = device;
    const { home } = this;
    const host = {
      networks: home.networks,
      record: (name: string) => home.record({ on: "bluetooth", name }),
      takeFault: (name: string) => home.takeFault("bluetooth", name),
      join: (credentials: Credentials) => this.join(device, credentials),
    };
    const status = () => ({ ssid: device.network?.ssid, hubId: this.nodeIdOf(device) });
    const cameraHost = {
      ...host,
      uuid,
      serialNumber: uuid.slice(0, 16),
      version: kinds[kind].version,
      register: () => this.register(device),
      endPairing: () => {
        device.pairingUntil = 0;
      },
    };
    return {
      id: `bluetooth-${uuid}`,
      name: nameOf(device),
      services: code ? audioHubServices : bluetoothServices,
      isReady: () => this.isPairing(device),
      open: (phone: PhoneEnd) =>
        code ? openAudioHub({ ...host, code, status }, phone) : openCamera(cameraHost, phone),
    };
  }

  readonly session: SessionRoutes = {
    "POST /mordell/ostrel/cameras/:uuid/reservation": ({ homes }, { params, query, body }) => {
      const homeId = query.get("homeId") ?? "";
      if (!homes[homeId] || homes[homeId] === "GUEST") throw new Refusal(403, "NOT_AUTHORIZED");
      const device = this.devices.find(({ uuid, code }) => uuid === params.uuid && !code);
      const { model } = (body ?? {}) as { model?: string };
      if (!device || !model) throw new Refusal(404, "NOT_FOUND");
      // Who couldn't finish may begin again.
      if (device.homeId && device.homeId !== homeId) throw new Refusal(409, "CONFLICT");
      device.homeId = homeId;
      return {};
    },

    "POST /camera/settings/v2/settings/:uuid": ({ homes }, { params, body }) => {
      const device = this.devices.find(({ uuid }) => uuid === params.uuid);
      const { timeZone } = (body ?? {}) as { timeZone?: string };
      if (!device || !homes[device.homeId ?? ""]) throw new Refusal(404, "NOT_FOUND");
      device.timeZone = timeZone;
      return {};
    },
  };
}
