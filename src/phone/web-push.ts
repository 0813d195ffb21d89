/** What the push service knows this app by. */
export interface WebPushSettings {
  apiKey: string;
  appId: string;
  projectId: string;
  messagingSenderId: string;
  vapidKey: string;
}

type Content = Record<string, unknown>;

interface Listeners {
  onArrived: (content: Content) => void;
  onTapped: (content: Content) => void;
}

/** No page lies there. The worker has a scope of its own because the app's belongs to the one that keeps the release. */
const SCOPE = "/push/";
const TAPPED = "tapped-notification";

/** By its name. A search for its place would find the worker of the whole app where this one is missing. */
async function findWorker(): Promise<ServiceWorkerRegistration | undefined> {
  const registrations = (await navigator.serviceWorker?.getRegistrations()) ?? [];
  return registrations.find(({ scope }) => scope.endsWith(SCOPE));
}

async function startWorker(): Promise<ServiceWorkerRegistration> {
  const registration = await navigator.serviceWorker.register("/push-worker.js", { scope: SCOPE });
  const starting = registration.installing ?? registration.waiting;
  if (registration.active || !starting) {
    // The browser looks for a new one only as a page under it opens, or at a push, and then once a day.
    registration.update().catch(() => undefined);
    return registration;
  }
  await new Promise<void>((resolve, reject) => {
    starting.addEventListener("statechange", () => {
      if (starting.state === "activated") resolve();
      else if (starting.state === "redundant") reject(new Error("The worker can't start"));
    });
  });
  return registration;
}

/** The app may take that long to start. Much later, nobody expects to be led anywhere. */
const FRESH = 5 * 60_000;

// The worker goes by the phone's clock, and so does what is compared with its times.

async function takeTapped(onTapped: Listeners["onTapped"]): Promise<void> {
  const notes = await caches.open(TAPPED);
  const note = await notes.match("/tapped");
  if (!note || !(await notes.delete("/tapped"))) return;
  const { content, tappedAt } = await note.json();
  if (Date.now() - tappedAt < FRESH) onTapped(content);
}

async function askForToken({ vapidKey, ...app }: WebPushSettings): Promise<string> {
  const [{ getApps, initializeApp }, { getMessaging, getToken }, serviceWorkerRegistration] =
    await Promise.all([import("@firebase/app"), import("@firebase/messaging"), startWorker()]);
  const messaging = getMessaging(getApps()[0] ?? initializeApp(app));
  return getToken(messaging, { vapidKey, serviceWorkerRegistration });
}

/** Where the push service is kept out, a browser may try to reach it without end. */
const LONGEST_REQUEST = 30_000;

const failLate = () =>
  new Promise<never>((_, reject) => {
    setTimeout(reject, LONGEST_REQUEST, new Error("The push service doesn't answer"));
  });

let asking: Promise<string> | undefined;

/** Notifications from the push service of the browser, for an app that is served for real. */
export const webPush = {
  isSupported: () => "Notification" in window && "PushManager" in window && "serviceWorker" in navigator,
  isOnHomeScreen: () => window.matchMedia("(display-mode: standalone)").matches,

  /**
   * The token under which the platform reaches this browser. The service gives another one from time to time. Of two that
   * are asked for at once, one would belong to a subscription that is already gone.
   */
  getToken(settings: WebPushSettings): Promise<string> {
    const request =
      asking ??
      Promise.race([askForToken(settings), failLate()]).finally(() => {
        if (asking === request) asking = undefined;
      });
    asking = request;
    return request;
  },

  listen({ onArrived, onTapped }: Listeners): () => void {
    const take = ({ data, ports }: MessageEvent) => {
      if (data?.arrived) {
        // The worker shows by itself what the app was too busy for.
        if (Date.now() >= data.until) return;
        ports[0]?.postMessage("taken");
        onArrived(data.arrived);
      } else if (data === "tapped") void takeTapped(onTapped);
    };
    navigator.serviceWorker?.addEventListener("message", take);
    void takeTapped(onTapped);
    return () => navigator.serviceWorker?.removeEventListener("message", take);
  },

  /** Ends the subscription in the browser itself, which needs no network. The service drops the token by itself. */
  async stop(): Promise<void> {
    if (!webPush.isSupported()) return;
    await webPush.clear();
    await (await findWorker())?.unregister();
    // A token that is still on its way belongs to the subscription that has just ended.
    asking = undefined;
    await caches.delete(TAPPED);
  },

  async clear(nodeType?: unknown): Promise<void> {
    const shown = (await (await findWorker())?.getNotifications()) ?? [];
    for (const notification of shown)
      if (nodeType === undefined || notification.data?.triggeringNodeType === nodeType) notification.close();
  },
};
