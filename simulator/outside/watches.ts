import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { meetPhoneFault } from "./phone-faults";

interface WatchProduct {
  id: string;
  name: string;
  type: string;
  isOn: boolean;
  isOnline: boolean;
}

/** What the app has the watch list. It is empty while nobody is signed in there. */
interface Context {
  products?: WatchProduct[];
  quickActions?: { id: string; name: string }[];
}

interface Watch {
  isInstalled: boolean;
  isReachable: boolean;
  shown?: Context;
  /** What came while the watch couldn't be reached. */
  waiting?: Context;
  /** How often the phone may wake the app; nothing if never. */
  fetchMinutes?: number;
}

type Push = { successData?: { type?: string; appContext?: string } };
interface Asked {
  request: string;
  message?: Push;
  context?: Push;
  minimumFetchInterval?: number;
}

/** What a person does with the watch. */
interface Wish {
  install?: boolean;
  reach?: boolean;
  /** The id of what is pressed. */
  press?: string;
  refresh?: boolean;
  /** The phone, not the watch, finds time to wake the app. */
  fetch?: boolean;
}

const FIRST: Watch = { isInstalled: true, isReachable: true };
const REFRESH = { type: "AW_APP_CONTEXT_FRESH" };
/** How far the phone is with its link to the watch. */
const ACTIVE = { activationState: "Activated" };

function readContext(push: Push = {}): Context {
  const { type, appContext = "" } = push.successData ?? {};
  if (type !== "app_context_push") throw new Refusal(400, "INVALID", `The watch knows no ${type}`);
  return JSON.parse(appContext) as Context;
}

/** The watches of iPhones, with the app's companion on them. */
export class Watches {
  private readonly watches = new Map<string, Watch>();

  constructor(private readonly home: SimulatedHome) {
    const { phones } = home;
    phones.answer("watch", (asked, phoneId) => this.serve(asked as Asked, phoneId));
    phones.answer("backgroundFetch", (asked, phoneId) => this.serve(asked as Asked, phoneId));
    phones.pages.addService("watch", {
      describe: (phoneId) => {
        const { waiting: _, ...watch } = this.watchOf(phoneId);
        return watch;
      },
      act: (wish, phoneId) => this.act(wish as Wish, phoneId),
    });
  }

  reset(): void {
    this.watches.clear();
  }

  private watchOf = (phoneId: string): Watch => this.watches.get(phoneId) ?? FIRST;

  /** A watch that can be reached again gets what has waited for it. */
  private change(phoneId: string, change: Partial<Watch>): void {
    const { waiting, ...watch } = { ...this.watchOf(phoneId), ...change };
    const isAwake = watch.isInstalled && watch.isReachable;
    this.watches.set(phoneId, isAwake && waiting ? { ...watch, shown: waiting } : { ...watch, waiting });
  }

  private async serve(asked: Asked, phoneId: string): Promise<unknown> {
    const { request, message, context, minimumFetchInterval = 0 } = asked;
    await meetPhoneFault(this.home, request);
    const { isInstalled, isReachable } = this.watchOf(phoneId);
    switch (request) {
      case "activate":
        return ACTIVE;
      case "isWatchAppInstalled":
        return isInstalled;
      case "isReachable":
        return isInstalled && isReachable;
      case "sendMessage":
        if (!isInstalled || !isReachable) throw new Refusal(409, "NOT_REACHABLE", "The watch is away");
        this.change(phoneId, { shown: readContext(message) });
        return {};
      case "updateApplicationContext":
        this.change(phoneId, { waiting: readContext(context) });
        return {};
      case "configure": {
        const isNever = minimumFetchInterval >= Number.MAX_SAFE_INTEGER;
        this.change(phoneId, { fetchMinutes: isNever ? undefined : minimumFetchInterval });
        return {};
      }
      default:
        throw new Refusal(400, "INVALID", `The watch knows no ${request}`);
    }
  }

  private act({ install, reach, press, refresh, fetch }: Wish, phoneId: string): void {
    const { fetchMinutes, shown } = this.watchOf(phoneId);
    if (reach !== undefined) this.change(phoneId, { isReachable: reach });
    if (install !== undefined) {
      const { phones } = this.home;
      this.change(phoneId, { isInstalled: install, shown: undefined });
      if (phones.isOpen(phoneId)) phones.deliver("watch", ACTIVE, phoneId);
      // A new app on the watch has nothing to show yet. If the phone is off, somebody asks again later.
      if (install) phones.callApp(phoneId, { task: "watchMessage", data: REFRESH });
    }
    if (press !== undefined) {
      const product = shown?.products?.find(({ id }) => id === press);
      const isOn = !product?.isOn;
      this.send(phoneId, {
        type: "AW_TOGGLE",
        node: { id: press },
        isOn,
        heating: product?.type === "heating",
      });
    }
    if (refresh) this.send(phoneId, REFRESH);
    if (fetch) {
      if (!fetchMinutes) throw new Refusal(409, "NEVER", "The app wants to fetch nothing");
      this.call(phoneId, "backgroundFetch");
    }
  }

  private send(phoneId: string, message: object): void {
    const { isInstalled, isReachable } = this.watchOf(phoneId);
    if (!isInstalled || !isReachable) throw new Refusal(409, "NOT_REACHABLE", "The phone is out of reach");
    this.call(phoneId, "watchMessage", message);
  }

  private call(phoneId: string, task: string, data?: unknown): void {
    if (!this.home.phones.callApp(phoneId, { task, data }))
      throw new Refusal(409, "NOT_REACHABLE", "The phone is off");
  }
}
