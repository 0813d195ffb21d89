import { v4 as uuid } from "uuid";
import { readValue, writeValue } from "./database";
import { askLine, followLine, hasLine } from "./line";
import { showBanner } from "./notification-banners";
import { permissionService, permissionStatuses } from "./permissions";
import { phoneId } from "./phone-id";
import { isIos } from "./profile";
import { type WebPushSettings, webPush } from "./web-push";
import { isWithoutScreen } from "./without-screen";

export interface PushRegistration {
  token: string;
  tokenType: "APNS" | "FCM";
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
  onNotification: (notification: PushNotification) => void;
}

interface Delivered {
  nodeType?: unknown;
  remove: () => void;
}

const TOKEN_KEY = "push-token";
let settings: PushSettings | undefined;
let unfollow: (() => void) | undefined;
let delivered: Delivered[] = [];

const toNotification = (content: Record<string, unknown>, isTapped: boolean): PushNotification =>
  isIos()
    ? { data: { data: content, userInteraction: isTapped ? 1 : 0 }, finish: () => undefined }
    : { ...content, userInteraction: isTapped };

/** What the phone shows outside of the app. It calls the app when one of them is tapped. */
const tellPhone = (request: "show" | "clear", content: object) =>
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

/** Hears from the browser's push service. Its tokens are of one kind on all phones. */
async function registerForService(service: WebPushSettings, onRegister: PushSettings["onRegister"]) {
  unfollow ??= webPush.listen({
    onArrived: deliver,
    onTapped: (content) => deliver({ ...content, userInteraction: true }),
  });
  // Some browsers and networks keep the push service out. The next launch tries again.
  const token = await webPush.getToken(service).catch(() => undefined);
  if (token) onRegister({ token, tokenType: "FCM" });
}

/** The phone gets a token when its user has allowed notifications, and keeps it until it is deleted. */
async function register(): Promise<void> {
  const status = await permissionService().check("notifications");
  if (status !== permissionStatuses.GRANTED || !settings) return;
  if (!hasLine()) {
    if (settings.service) await registerForService(settings.service, settings.onRegister);
    return;
  }
  const known = String((await readValue("phone", TOKEN_KEY)) ?? "");
  // Whoever delivers a notification reads from the token for which phone it is.
  const token = known.startsWith(phoneId) ? known : `${phoneId}.${uuid()}`;
  await writeValue("phone", TOKEN_KEY, token);
  unfollow?.();
  unfollow = followLine("push", (message: { token: string; content: Record<string, unknown> }) => {
    if (message.token === token) deliver(message.content);
  });
  settings.onRegister({ token, tokenType: isIos() ? "APNS" : "FCM" });
}

/** The phone's push notifications. */
export const pushClient = {
  userId: "",

  /** Asks for nothing. A phone that may show notifications reports its token at once. */
  async configure(next: PushSettings): Promise<void> {
    settings = next;
    await register();
  },

  async requestPermissions(): Promise<void> {
    // Nobody is asked for what will never come.
    if (!hasLine() && !settings?.service) return;
    await permissionService().request("notifications");
    await register();
  },

  async deleteToken(): Promise<void> {
    unfollow?.();
    unfollow = undefined;
    await writeValue("phone", TOKEN_KEY, "");
    if (!hasLine()) await webPush.stop();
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
