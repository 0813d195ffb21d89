import { Refusal } from "../router";

/** A Wi-Fi network around the homes. */
export interface WifiNetwork {
  ssid: string;
  /** An open one has none. */
  password?: string;
  /** From 0 to 100. */
  level: number;
}

export interface Credentials {
  ssid: string;
  password?: string;
}

const firstNetworks = (): WifiNetwork[] => [
  { ssid: "Marsh Home", password: "simulated-wifi", level: 88 },
  { ssid: "Café Città", password: "cappuccino", level: 61 },
  { ssid: "Library", level: 47 },
  { ssid: "Garden Shed", password: "far-away-shed", level: 12 },
];

/** The Wi-Fi that devices find. */
export class WifiNetworks {
  private networks: WifiNetwork[] = firstNetworks();
  private readonly listeners: (() => void)[] = [];

  list(): readonly WifiNetwork[] {
    return this.networks;
  }

  /** As devices hear them: the first one twice, and one more whose name is no part of an address. */
  listHeard() {
    const heard = this.networks.map(({ ssid, password, level }) => ({
      name: encodeURIComponent(ssid),
      isSecure: password !== undefined,
      level,
    }));
    return [...heard, ...heard.slice(0, 1), { name: "100% Net", isSecure: true, level: 24 }];
  }

  reset(): void {
    this.networks = firstNetworks();
  }

  /** What devices that haven't been set up by a test have joined. */
  get usual(): Credentials {
    const { ssid = "", password } = firstNetworks()[0] ?? {};
    return { ssid, password };
  }

  putUp(given: readonly Partial<WifiNetwork>[]): void {
    this.networks = given.map(({ ssid, password, level = 70 }) => {
      if (!ssid) throw new Refusal(400, "INVALID", "A network has an ssid");
      if (!(level >= 0 && level <= 100)) throw new Refusal(400, "INVALID", "A level is from 0 to 100");
      return { ssid, password, level };
    });
    for (const listener of this.listeners) listener();
  }

  onChange(listener: () => void): void {
    this.listeners.push(listener);
  }

  /** What becomes of a device that tries to join. */
  tryToJoin({ ssid, password = "" }: Credentials): "joined" | "wrongPassword" | "missing" {
    const network = this.networks.find((other) => other.ssid === ssid);
    if (!network) return "missing";
    return !network.password || network.password === password ? "joined" : "wrongPassword";
  }
}
