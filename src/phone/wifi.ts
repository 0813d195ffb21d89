import { showDialog } from "./dialogs";
import { jsonResponse } from "./json-response";
import { askLine, followLine, hasLine } from "./line";
import { observedValue } from "./observed-value";
import { inPhoneLanguage, phoneProfile } from "./profile";
import { stopTraffic } from "./traffic";

export type JoinResult = "joined" | "refused" | "failed";

interface DeviceRequest {
  method: "GET" | "POST" | "PUT";
  /** With the device's own address, as "http://192.168.4.1/data/info". */
  url: string;
  headers?: Readonly<Record<string, string>>;
  body?: unknown;
}

const isAndroid = () => phoneProfile.get().system === "android";

// No browser lets a page choose the phone's network, so only the simulated phone has this service.

interface Network {
  /** Nothing while the phone has no Wi-Fi. */
  ssid?: string;
  /** It is that of a device which is being set up, and leads nowhere else. */
  isOfDevice: boolean;
}

const network = observedValue<Network>({ isOfDevice: false });
/** The app's traffic takes the Wi-Fi also where that has no internet. Only Android phones have a choice. */
const binding = observedValue(false);

const ask = (request: string, content: object = {}) => askLine("wifi", { request, ...content });

/** In the network of a device that is being set up nothing else answers, as far as the app's traffic takes it. */
function follow(): void {
  stopTraffic(network.get().isOfDevice && (binding.get() || !isAndroid()));
}
network.subscribe(follow);
binding.subscribe(follow);

followLine("wifi", (next: Network) => network.set(next));
if (hasLine()) {
  ask("current").then(
    (next) => network.set(next as Network),
    () => undefined,
  );
}

const LONGEST_REQUEST = 10_000;

export const phoneWifi = {
  getNetwork: () => network.get().ssid,

  isBound: () => binding.get(),
  /** Has the app's traffic take the Wi-Fi, though that may have no internet. Nothing else answers then. */
  bind(): void {
    if (isAndroid()) binding.set(true);
  },
  release: () => binding.set(false),

  /** The user of the phone is asked whether the app may. */
  async join(ssid: string, password?: string): Promise<JoinResult> {
    const answer = await showDialog({
      title: `Wi-Fi: ${ssid}`,
      buttons: inPhoneLanguage({ en: ["Cancel", "Join"], it: ["Annulla", "Accedi"] }),
    });
    if (answer !== 1) return "refused";
    try {
      const { isJoined } = (await ask("join", { ssid, password })) as { isJoined: boolean };
      return isJoined ? "joined" : "failed";
    } catch {
      return "failed";
    }
  },

  /** Goes back to the network that the phone usually has. */
  async leave(): Promise<void> {
    try {
      await ask("leave");
    } finally {
      binding.set(false);
    }
  },

  /** Reaches a device at its own address, without the session, and fails if it stays silent. */
  async request(request: DeviceRequest): Promise<Response> {
    phoneWifi.bind();
    const silence = new Promise<never>((_, reject) => {
      setTimeout(() => reject(new Error("The device hasn't answered")), LONGEST_REQUEST);
    });
    const answer = (await Promise.race([ask("send", request), silence])) as {
      status: number;
      body?: unknown;
    };
    return jsonResponse(answer.body ?? null, answer.status);
  },

  /** The page of the phone's settings on which a person picks the network. */
  async openSettings(): Promise<void> {
    const { title, done } = inPhoneLanguage({
      en: { title: "Settings: Wi-Fi", done: "Done" },
      it: { title: "Impostazioni: Wi-Fi", done: "Fine" },
    });
    const networks = (await ask("list")) as string[];
    const answer = await showDialog({
      title,
      message: network.get().ssid,
      buttons: [...networks, done],
      isCancellable: true,
    });
    const ssid = networks[answer];
    // Whoever sees a device's network here has its password from the app.
    if (ssid) await ask("choose", { ssid });
  },
};
