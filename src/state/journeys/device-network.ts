import { stackHost } from "@/navigation/stack-host";
import { isIos } from "@/phone/profile";
import { phoneWifi } from "@/phone/wifi";

/** A journey that sets up a device which opens a network of its own. */
interface DeviceJourney {
  isInFront: () => boolean;
  /** What begins the name of that network. */
  network: string;
}

const journeys: DeviceJourney[] = [];
const isIn = ({ network }: DeviceJourney) => phoneWifi.getNetwork()?.startsWith(network) ?? false;

/** Gives the app its internet back. An iPhone can't have that in the network of a device. */
export function leaveDeviceNetwork(): void {
  if (phoneWifi.isBound()) phoneWifi.release();
  if (isIos() && journeys.some(isIn)) phoneWifi.leave().catch(() => undefined);
}

// Whatever comes over such a journey, or after it, must reach the home.
stackHost.onScreenEvent(() => {
  if (!journeys.some(({ isInFront }) => isInFront())) leaveDeviceNetwork();
});

/** Answers how to tell whether the phone is in the device's network. */
export function followDeviceNetwork(journey: { isInFront(): boolean }, network: string): () => boolean {
  const own = { isInFront: () => journey.isInFront(), network };
  journeys.push(own);
  return () => isIn(own);
}
