import { audioHubDevices } from "../audio-hub/devices";
import { addDevice, type Device } from "../device";
import type { Home } from "../first-state";
import { boxedHubDevices, hubDevices } from "../hub/devices";
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import type { KindName } from "./kinds";

/** A hub in its box. */
export interface BoxedHub {
  kind: "hub";
  /** Stands on the hub, as it travels. */
  code: string;
  /** An audio hub, which gets its network from a phone. */
  isAudioHub?: boolean;
  /** What was paired with it before. */
  brings?: KindName[];
  /** It belongs to somebody else. */
  isTaken?: boolean;
  isOffline?: boolean;
  /** How a home's move to this hub goes. */
  migration?: { minutes?: number; status?: "FINISHED" | "FAILED" };
  /** Where it has gone. */
  joined?: { homeId: string; hubId: string };
}

const firstHubs = (): BoxedHub[] => [
  { kind: "hub", code: "HUB-123" },
  { kind: "hub", code: "HUB-456", brings: ["light", "light"] },
  { kind: "hub", code: "HUB-999", isTaken: true },
];

/** What a hub brings into a home by itself. */
export const devicesInBox = ({ isAudioHub }: BoxedHub, hubId: string): Device[] =>
  isAudioHub ? [...hubDevices(hubId), ...audioHubDevices(hubId, `${hubId}-audio`)] : boxedHubDevices(hubId);

/** The hubs that can become a home's own by the code on them. */
export class BoxedHubs {
  private hubs: BoxedHub[] = [];

  constructor(private readonly home: SimulatedHome) {}

  reset(): void {
    this.hubs = firstHubs();
  }

  list(): readonly BoxedHub[] {
    return this.hubs;
  }

  /** Hubs beside those that are there, or in place of them. */
  putOut(given: readonly Partial<BoxedHub>[]): void {
    for (const { code = "", ...rest } of given) {
      const { brings, isTaken, isOffline, migration, isAudioHub } = rest;
      if (!/^\w{3}-\d{3}$/.test(code)) throw new Refusal(400, "INVALID", `"${code}" is no code like HUB-123`);
      const hub: BoxedHub = { kind: "hub", code, isAudioHub, brings, isTaken, isOffline, migration };
      this.hubs = [...this.hubs.filter((other) => other.code !== code), hub];
    }
  }

  /** One that still belongs to nobody. */
  findNew(code: string): BoxedHub | undefined {
    return this.hubs.find((hub) => hub.code === code && !hub.isTaken && !hub.joined);
  }

  /** What the platform knows of a new hub: nothing until it is online. */
  findOnline(code: string): BoxedHub[] {
    return [this.findNew(code)].flatMap((hub) => (hub && !hub.isOffline ? hub : []));
  }

  /** Makes the hub with the code that of a home. */
  claim(code: string, claiming: Home): string {
    const known = this.hubs.find((hub) => hub.code === code && !hub.isOffline);
    if (!known) throw new Refusal(404, "NOT_FOUND");
    if (!this.findNew(code) || claiming.hubId) throw new Refusal(409, "CONFLICT");
    const hubId = `${claiming.id}-hub`;
    this.settle(known, claiming.id, hubId);
    for (const device of devicesInBox(known, hubId)) addDevice(this.home.graph, device, claiming.id, hubId);
    const node = this.home.graph.get(hubId);
    if (node) this.home.change(node, { "physical_device_v1.hardwareIdentifier": code });
    if (node) this.home.things.add(known.brings ?? [], node);
    return hubId;
  }

  /** The hub is that of the home from now on. */
  settle(hub: BoxedHub, homeId: string, hubId: string): void {
    hub.joined = { homeId, hubId };
    const home = this.home.homes.find(({ id }) => id === homeId);
    if (home) home.hubId = hubId;
  }
}
