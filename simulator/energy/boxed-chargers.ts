import { addDevice } from "../device";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { energyDevices } from "./devices";

/** How long the platform takes to have a charger that was registered. */
const JOIN_DELAY = 5000;

/** A charger that can be added, with what its letter says. */
export interface BoxedCharger {
  code: string;
  pin: string;
  /** Where it has gone. */
  joined?: { homeId: string; nodeId: string };
}

const firstChargers = (): BoxedCharger[] => [
  { code: "EH123456", pin: "1234" },
  { code: "CX200300", pin: "123456" },
];

/** The chargers that no home has yet. */
export class BoxedChargers {
  private chargers: BoxedCharger[] = [];

  constructor(private readonly home: SimulatedHome) {
    home.graph.subscribe(({ type, node }) => {
      const charger = type === "removed" && this.chargers.find(({ joined }) => joined?.nodeId === node.id);
      // It is nobody's any more, and can be added again.
      if (charger) charger.joined = undefined;
    });
  }

  reset(): void {
    this.chargers = firstChargers();
  }

  list() {
    return this.chargers.map(({ code, pin, joined }) => ({
      kind: "charger",
      name: `Car charger with the PIN ${pin}`,
      code,
      pin,
      joined,
    }));
  }

  /** These chargers wait beside those that are there, or in their place. */
  putOut(given: readonly Partial<BoxedCharger>[]): void {
    for (const { code = "", pin = "" } of given) {
      if (!/^[A-Z\d-]{5,20}$/.test(code) || !/^\d+$/.test(pin))
        throw new Refusal(400, "INVALID", "A charger has a code such as EH123456, and a pin");
      this.chargers = [...this.chargers.filter((other) => other.code !== code), { code, pin }];
    }
  }

  private join(charger: BoxedCharger, homeId: string): string {
    const model = energyDevices.find(({ productType }) => productType === "EV_CHARGER");
    if (!model) throw new Refusal(500, "FAILED");
    const { accounts, graph } = this.home;
    const nodeId = `charger-${charger.code}`;
    charger.joined = { homeId, nodeId };
    const attributes = { ...model.attributes, "physical_device_v1.hardwareIdentifier": charger.code };
    const add = () => {
      const isStillThere = this.home.accounts === accounts;
      if (isStillThere) addDevice(graph, { ...model, id: nodeId, attributes }, homeId, "");
    };
    setTimeout(add, JOIN_DELAY).unref();
    return nodeId;
  }

  readonly session: SessionRoutes = {
    "POST /account/evcharger/register": (account, { body }) => {
      const { homeId = "", physicalChargerId, pin } = (body ?? {}) as Record<string, string>;
      const charger = this.chargers.find(({ code }) => code === physicalChargerId);
      const mayAdd = this.home.homeOf(account, homeId) && account.homes[homeId] !== "GUEST";
      if (!charger || charger.pin !== pin || charger.joined || !mayAdd) throw new Refusal(403, "FORBIDDEN");
      return { id: this.join(charger, homeId) };
    },
  };
}
