import { observedValue } from "./observed-value";

/** Whether the phone has a network. */
export const isNetworkOnline = observedValue<boolean>(navigator.onLine ?? true);

window.addEventListener("online", () => isNetworkOnline.set(true));
window.addEventListener("offline", () => isNetworkOnline.set(false));
