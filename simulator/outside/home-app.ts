import { randomUUID } from "node:crypto";
import { setTimeout as wait } from "node:timers/promises";
import { isOfHub } from "@/nodes/lookups";
import type { Node } from "@/nodes/types";
import { attributesOf, NAME, POWER, PRESENCE, TYPE } from "../attributes";
import { HOMEKIT_PAIRED, SETUP_CODE, SETUP_PAYLOAD } from "../hub/homekit";
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { meetPhoneFault } from "./phone-faults";

/** A home as the user has set it up on the phone, whatever the platform knows of it. */
interface PhoneHome {
  id: string;
  name: string;
  isPrimary: boolean;
}

/** What the phone shows over the app while a hub is added. */
interface SetUp {
  homeId: string;
  /** With it the phone needn't ask for the code. */
  payload?: string;
  end: (accessory?: Accessory) => void;
}

interface Accessory {
  hubId: string;
  homeId: string;
}

interface Phone {
  homes: PhoneHome[];
  hasICloud: boolean;
  /** Whether the app may use the Home app, as the phone tells it to the app. */
  permission: string;
  accessories: Accessory[];
  /** What the last set-up has added. */
  added?: Accessory;
  setUp?: SetUp;
}

interface Asked {
  request: string;
  /** What the user has answered to the phone's question. */
  given?: string[];
  homeId?: string;
  setupPayload?: string;
}

/** What a person does in the Home app, one thing at a time. */
interface Wish {
  /** The name of a new home. */
  addHome?: string;
  hasICloud?: boolean;
  permission?: "granted" | "blocked";
  /** Ends the set-up with the hub's code, or without one where the phone has it. */
  add?: { code?: string };
  cancel?: true;
  removeHub?: string;
  /** The id of a device. */
  toggle?: string;
}

/** What the Home app can switch of a hub's devices. */
const KINDS: Record<string, string | undefined> = {
  LIGHT: "light",
  ACTIVE_PLUG: "plug",
  HEATING: "heating",
  HVAC_THERMOSTAT: "heating",
};

const firstPhone = (): Phone => ({
  homes: [
    { id: "my-home", name: "My Home", isPrimary: true },
    { id: "holiday-flat", name: "Holiday flat", isPrimary: false },
  ],
  hasICloud: true,
  permission: "granted",
  accessories: [],
});

const isPaired = (hub: Node | undefined) => hub !== undefined && attributesOf(hub)[HOMEKIT_PAIRED] === true;
const nameOf = (node: Node | undefined) => (node ? String(attributesOf(node)[NAME]) : "Hub");

/** A hub needs a moment to report that it is unlinked. */
const UNLINK_PAUSE = 600;

/** The Home apps of phones. They control what is at the hubs that were added to them, without the platform. */
export class HomeApps {
  private phones = new Map<string, Phone>();

  constructor(private readonly home: SimulatedHome) {
    home.phones.answer("homekit", (content, phoneId) => this.serve(content as Asked, phoneId));
    home.phones.onLeave((phoneId) => this.phones.get(phoneId)?.setUp?.end());
    home.phones.pages.addService("homekit", {
      describe: (phoneId) => this.describe(phoneId),
      act: (wish, phoneId) => this.act((wish ?? {}) as Wish, phoneId),
    });
  }

  reset(): void {
    for (const { setUp } of this.phones.values()) setUp?.end();
    this.phones.clear();
  }

  private phoneOf(id: string): Phone {
    const phone = this.phones.get(id) ?? firstPhone();
    this.phones.set(id, phone);
    return phone;
  }

  private describe(phoneId: string) {
    const { homes, hasICloud, permission, accessories, setUp } = this.phoneOf(phoneId);
    return {
      homes,
      hasICloud,
      permission,
      hubs: accessories.map(({ hubId, homeId }) => {
        const hub = this.home.graph.get(hubId);
        const devices = this.devicesOf(hubId);
        return { id: hubId, name: nameOf(hub), homeId, isThere: isPaired(hub), devices };
      }),
      ...(setUp && { setUp: { homeId: setUp.homeId, needsCode: setUp.payload === undefined } }),
    };
  }

  private devicesOf(hubId: string) {
    const hub = this.home.graph.get(hubId);
    // A hub that was unlinked takes no orders.
    if (!hub || !isPaired(hub)) return [];
    return this.home.graph.all(hub.homeId).flatMap((node) => {
      const held = attributesOf(node);
      const kind = KINDS[String(held[TYPE])];
      if (!kind || !isOfHub(hubId, node)) return [];
      const isOnline = held[PRESENCE] === "PRESENT";
      return [{ id: node.id, name: nameOf(node), kind, isOn: held[POWER] === "ON", isOnline }];
    });
  }

  private act(wish: Wish, phoneId: string): void {
    const phone = this.phoneOf(phoneId);
    if (wish.hasICloud !== undefined) phone.hasICloud = wish.hasICloud;
    if (wish.permission) phone.permission = wish.permission;
    if (wish.addHome) phone.homes.push({ id: randomUUID(), name: wish.addHome, isPrimary: false });
    if (wish.cancel) phone.setUp?.end();
    if (wish.add) this.add(phone, wish.add.code);
    if (wish.removeHub) this.drop(phone, wish.removeHub);
    if (wish.toggle) this.toggle(phone, wish.toggle);
  }

  /** Puts the hub with this code into the home that the app has chosen. */
  private add({ setUp }: Phone, code = ""): void {
    if (!setUp) throw new Refusal(409, "CONFLICT", "No app wants to add anything");
    const digits = (text: unknown) => String(text ?? "").replace(/\D/g, "");
    const hub = this.home.graph.all().find((node) => {
      const held = attributesOf(node);
      return setUp.payload
        ? held[SETUP_PAYLOAD] === setUp.payload
        : digits(code) !== "" && digits(held[SETUP_CODE]) === digits(code);
    });
    if (!hub) throw new Refusal(404, "NOT_FOUND", "No hub nearby has this code");
    this.home.change(hub, { [HOMEKIT_PAIRED]: true });
    setUp.end({ hubId: hub.id, homeId: setUp.homeId });
  }

  /** The hub leaves the Home app, and learns of it. */
  private drop(phone: Phone, hubId: string): void {
    phone.accessories = phone.accessories.filter((accessory) => accessory.hubId !== hubId);
    const hub = this.home.graph.get(hubId);
    if (hub) this.home.change(hub, { [HOMEKIT_PAIRED]: false });
  }

  private toggle({ accessories }: Phone, id: string): void {
    const device = accessories.flatMap(({ hubId }) => this.devicesOf(hubId)).find((other) => other.id === id);
    const node = this.home.graph.get(id);
    if (!device?.isOnline || !node) throw new Refusal(409, "OFFLINE", "It doesn't respond");
    this.home.change(node, { [POWER]: device.isOn ? "OFF" : "ON" });
  }

  /** Lays the phone's set-up over the app. Ends once its user has added a hub or has cancelled. */
  private setUp(phone: Phone, { homeId, setupPayload }: Asked): Promise<void> {
    phone.setUp?.end();
    phone.added = undefined;
    const chosen = phone.homes.find(({ id }) => id === homeId) ?? phone.homes[0];
    return new Promise((resolve) => {
      phone.setUp = {
        homeId: chosen?.id ?? "",
        payload: setupPayload,
        end(accessory) {
          phone.setUp = undefined;
          phone.added = accessory;
          const others = phone.accessories.filter(({ hubId }) => hubId !== accessory?.hubId);
          phone.accessories = accessory ? [...others, accessory] : others;
          resolve();
        },
      };
    });
  }

  private async serve(asked: Asked, phoneId: string): Promise<unknown> {
    const { request, given = [] } = asked;
    await meetPhoneFault(this.home, request);
    const phone = this.phoneOf(phoneId);
    switch (request) {
      case "initialize":
        return {};
      case "permission":
        phone.permission = given[0] ?? phone.permission;
        return { status: phone.permission };
      case "isICloudAvailable":
        return phone.hasICloud;
      case "getHomes":
        return phone.homes;
      case "addAndSetupAccessories":
        await this.setUp(phone, asked);
        return {};
      case "cancel":
        phone.setUp?.end();
        return {};
      case "getHubAccessory": {
        const id = phone.added?.hubId;
        return { accessory: id && { id, name: nameOf(this.home.graph.get(id)) } };
      }
      case "unlinkHubAccessory":
        await wait(UNLINK_PAUSE);
        phone.accessories = phone.accessories.filter(({ hubId }) => isPaired(this.home.graph.get(hubId)));
        return {};
      default:
        throw new Refusal(400, "INVALID", `The Home app knows no ${request}`);
    }
  }
}
