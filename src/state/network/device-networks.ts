import uniqBy from "lodash/uniqBy";
import type { NetworkEntry } from "./actions";

/** A network as a device that is being set up hears it. */
interface HeardNetwork extends Pick<NetworkEntry, "isSecure" | "level"> {
  /** Written as in an address. */
  name: string;
}

/** A neighbour may give a network any name. */
function decodeName(name: string): string {
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

/** The networks as the user chooses among them, each name once. */
export const toNetworkEntries = (networks: readonly HeardNetwork[]): NetworkEntry[] =>
  uniqBy(
    networks.map(({ name, ...network }, place) => ({
      SSID: decodeName(name),
      BSSID: `BSSID-${place}`,
      capabilities: [],
      ...network,
    })),
    "SSID",
  );
