import once from "lodash/once";
import { v4 as uuid } from "uuid";
import { appState } from "./app-state";
import { readValue, writeValue } from "./database";
import { askLine, followLine, hasLine } from "./line";
import { isNetworkOnline } from "./network";
import { showBanner } from "./notification-banners";
import { observedValue } from "./observed-value";
import { permissionService, permissionStatuses } from "./permissions";
import { phoneId } from "./phone-id";
import { isIos } from "./profile";
import { type WebPushSettings, webPush } from "./web-push";
import { isWithoutScreen } from "./without-screen";

export interface PushRegistration {
  token: string;
  tokenType: "APNS" | "FCM";
  /** Takes the platform's answer: what keeps it from sending here, if anything does. */
  finish?: (obstacle?: PushObstacle) => void;
}

/** A notification as the phone's system hands it over: on an iPhone its content lies deeper. */
export interface PushNotification extends Record<string, unknown> {
  data?: { data?: Record<string, unknown>; userInteraction?: 0 | 1 };
  userInteraction?: boolean;
  /** An iPhone waits for this call before it lets the app sleep again. */
  finish?: (result: "no data") => void;
}

interface PushSettings {
  /** Without them only the simulated home sends notifications. */
  service?: WebPushSettings;
  onRegister: (registration: PushRegistration) => void;
  /** Nothing can ring here, so that nobody need send anything to this phone any more. */
  onWithdraw: () => void;
  onNotification: (notification: PushNotification) => void;
}

/** Why nothing rings on this phone. */
export type PushObstacle =
  /** Its user was never asked, or has put off the answer. */
  | "unasked"
  | "refused"
  /** An iPhone has notifications only for an app on its home screen. */
  | "notOnHomeScreen"
  | "browser"
  /** The app was built without the settings for it. */
  | "build"
  /** The push service of the browser can't be reached, or is kept out. */
  | "service";

/** Nothing where notifications ring, as far as the phone can tell. */
export const pushObstacle = observedValue<PushObstacle | undefined>(undefined);

interface Delivered {
  nodeType?: unknown;
  remove: () => void;
}

const TOKEN_KEY = "push-token";
/** Of whoever is signed in and could get notifications. Each sign-in brings others. */
let settings: PushSettings | undefined;
/** The waits for an answer of the platform. After a sign-out none may come any more. */
const waits = new Set<() => void>();
let unfollow: (() => void) | undefined;
let delivered: Delivered[] = [];

const toNotification = (content: Record<string, unknown>, isTapped: boolean): PushNotification =>
  isIos()
    ? { data: { data: content, userInteraction: isTapped ? 1 : 0 }, finish: () => undefined }
    : { ...content, userInteraction: isTapped };

/** What the phone shows outside of the app. It calls the app when one of them is tapped. */
const tellPhone = (request: "show" | "clear" | "forget", content: object) =>
  askLine("shownNotifications", { request, ...content }).catch(() => undefined);

/** Shows a notification and hands it to the app: as it comes, and once more when it is tapped. */
function deliver({ userInteraction, ...content }: Record<string, unknown>): void {
  const handOver = (isTapped: boolean) => settings?.onNotification(toNotification(content, isTapped));
  if (userInteraction) {
    handOver(true);
    return;
  }
  if (isWithoutScreen) {
    void tellPhone("show", { content });
    handOver(false);
    return;
  }
  const { title = "Corvel", message, triggeringNodeType: nodeType } = content;
  const onTap = () => handOver(true);
  const remove = showBanner({ title: String(title), text: message ? String(message) : undefined, onTap });
  delivered.push({ nodeType, remove });
  handOver(false);
}

async function findObstacle(service?: WebPushSettings): Promise<PushObstacle | undefined> {
  if (!hasLine()) {
    if (!service) return "build";
    if (!webPush.isSupported()) return isIos() && !webPush.isOnHomeScreen() ? "notOnHomeScreen" : "browser";
  }
  switch (await permissionService().check("notifications")) {
    case permissionStatuses.GRANTED:
      return undefined;
    case permissionStatuses.DENIED:
      return "unasked";
    default:
      return "refused";
  }
}

/** Hears from the browser's push service. Its tokens are of one kind on all phones. */
async function registerForService(service: WebPushSettings): Promise<PushRegistration | undefined> {
  unfollow ??= webPush.listen({
    // Only the browser says what was tapped.
    onArrived: (content) => deliver({ ...content, userInteraction: false }),
    onTapped: (content) => deliver({ ...content, userInteraction: true }),
  });
  // Some browsers and networks keep the push service out.
  const token = await webPush.getToken(service).catch(() => undefined);
  return token ? { token, tokenType: "FCM" } : undefined;
}

async function registerForLine(): Promise<PushRegistration> {
  const known = String((await readValue("phone", TOKEN_KEY)) ?? "");
  // Whoever delivers a notification reads from the token for which phone it is.
  const token = known.startsWith(phoneId) ? known : `${phoneId}.${uuid()}`;
  await writeValue("phone", TOKEN_KEY, token);
  unfollow?.();
  unfollow = followLine("push", (message: { token: string; content: Record<string, unknown> }) => {
    if (message.token === token) deliver(message.content);
  });
  return { token, tokenType: isIos() ? "APNS" : "FCM" };
}

/** Needs no network: from then on nobody can reach this phone. */
async function endSubscription(): Promise<void> {
  unfollow?.();
  unfollow = undefined;
  const token = await readValue("phone", TOKEN_KEY);
  if (!hasLine()) await webPush.stop();
  else if (token) void tellPhone("forget", { token });
  await writeValue("phone", TOKEN_KEY, "");
}

const askPlatform = ({ onRegister }: PushSettings, registration: PushRegistration) =>
  new Promise<PushObstacle | undefined>((finish) => {
    waits.add(() => finish(undefined));
    onRegister({ ...registration, finish });
  });

/** The phone gets a token when its user has allowed notifications, and keeps it until it is deleted. */
async function register(): Promise<void> {
  const own = settings;
  if (!own) return;
  const { service, onWithdraw } = own;
  const obstacle = await findObstacle(service);
  if (settings !== own) return;
  if (obstacle) {
    pushObstacle.set(obstacle);
    await endSubscription();
    onWithdraw();
    return;
  }
  const registration = hasLine() || !service ? await registerForLine() : await registerForService(service);
  // Whoever has signed out meanwhile wants to hear nothing more.
  if (!settings) await endSubscription();
  if (settings !== own) return;
  // Whether anything rings here is known only once the platform has answered.
  const left = registration ? await askPlatform(own, registration) : "service";
  if (settings === own) pushObstacle.set(left);
}

/** The user may have been to the phone's settings. */
async function checkAgain(): Promise<void> {
  if (!settings) return;
  if (pushObstacle.get() || (await findObstacle(settings.service))) await register();
}

const followPhone = once(() => {
  appState.subscribe((state) => void (state === "active" && checkAgain()));
  isNetworkOnline.subscribe((isOnline) => void (isOnline && checkAgain()));
});

/** The phone's push notifications. */
export const pushClient = {
  userId: "",

  /** Asks for nothing. A phone that may show notifications reports its token at once. */
  async configure(next: PushSettings): Promise<void> {
    followPhone();
    settings = next;
    await register();
  },

  async requestPermissions(): Promise<void> {
    // Nobody is asked for what will never come.
    if (!hasLine() && !settings?.service) return;
    await permissionService().request("notifications");
    await register();
  },

  checkAgain,

  async deleteToken(): Promise<void> {
    settings = undefined;
    pushObstacle.set(undefined);
    for (const end of waits) end();
    waits.clear();
    await endSubscription();
  },

  /** Takes away what still shows, for one kind of node or all of it. */
  clearDelivered(nodeType?: unknown): void {
    if (hasLine()) void tellPhone("clear", { nodeType });
    else void webPush.clear(nodeType);
    const isMeant = (notification: Delivered) => nodeType === undefined || notification.nodeType === nodeType;
    for (const notification of delivered.filter(isMeant)) notification.remove();
    delivered = delivered.filter((notification) => !isMeant(notification));
  },

  setBadge(count: number): void {
    const change = count ? navigator.setAppBadge?.(count) : navigator.clearAppBadge?.();
    change?.catch(() => undefined);
  },

  /** What a test or a person sends straight to this phone. */
  deliver,
};
