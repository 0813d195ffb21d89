import { randomUUID } from "node:crypto";
import { Refusal } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { meetPhoneFault } from "./phone-faults";

interface Zone {
  name: string;
  heatingProductId: string;
}

interface Placed {
  id: string;
  kind: "information" | "actions" | "security";
  /** What an information widget was set up for, and what the app has had it show. */
  zone?: Zone;
  response?: unknown;
}

interface QuickAction {
  id: string;
  name: string;
}

interface Phone {
  placed: Placed[];
  /** What an information widget can be set up for. */
  config?: { zones: Zone[] };
  /** The quick actions, and how the last press of each went; "signed out" where they can't be known. */
  actions: QuickAction[] | "signed out";
  outcomes: Record<string, string>;
  alarm?: { mode?: string; alarmSince?: number } | "signed out";
  /** The widgets and quick actions that wait for the app, and since when. */
  waiting: Record<string, number>;
  events: { id: string; timestamp: number; status: string }[];
}

/** What the app tells, by the names of its bridge to the widgets. */
interface Told {
  request: string;
  config?: Phone["config"];
  appWidgetId?: string;
  response?: unknown;
  list?: QuickAction[];
  action?: QuickAction;
  start?: number;
  mode?: string;
}

/** What a person does at a widget; `zone` sets one up that is named by its id. */
interface Wish {
  place?: Placed["kind"];
  remove?: string;
  zone?: Zone & { id: string };
  refresh?: string;
  press?: string;
  mode?: string;
  stopAlarm?: true;
}

/** A widget waits no longer for the app. */
const LONGEST_WAIT = 40_000;
const ALARM = "alarm";
/** How often a phone has the app look after the alarm's widget: nobody else tells it what has changed at home. */
const UPDATE_PERIOD = 300_000;

/** The home-screen widgets of Android phones. They call the app, which tells them what to show. */
export class Widgets {
  private phones = new Map<string, Phone>();
  private updatedAt = 0;

  constructor(private readonly home: SimulatedHome) {
    home.phones.answer("widgets", async (told, phoneId) => {
      const { request } = told as Told;
      await meetPhoneFault(home, request);
      const operation = this.operations[request];
      if (!operation) throw new Refusal(400, "INVALID", `Widgets know no ${request}`);
      return operation(this.phoneOf(phoneId), told as Told);
    });
    home.phones.pages.addService("widgets", {
      describe: (phoneId) => this.phoneOf(phoneId),
      act: (wish, phoneId) => this.act((wish ?? {}) as Wish, phoneId),
    });
  }

  reset(): void {
    this.phones.clear();
    this.updatedAt = this.home.now();
  }

  live(): void {
    if (this.home.now() < this.updatedAt + UPDATE_PERIOD) return;
    this.updatedAt = this.home.now();
    for (const [id, phone] of this.phones) {
      if (hasKind(phone, "security")) this.home.phones.callApp(id, { task: "updateSecurityWidgetTask" });
    }
  }

  private phoneOf(id: string): Phone {
    const phone = this.phones.get(id) ?? { placed: [], actions: [], outcomes: {}, waiting: {}, events: [] };
    this.phones.set(id, phone);
    return phone;
  }

  private readonly operations: Record<string, (phone: Phone, told: Told) => unknown> = {
    "WidgetChecker.hasWidgets": ({ placed }) => placed.length > 0,
    "WidgetChecker.isInformationWidgets": (phone) => hasKind(phone, "information"),
    "WidgetChecker.isActionsWidgets": (phone) => hasKind(phone, "actions"),
    "SecurityWidget.hasWidgetInstances": (phone) => hasKind(phone, "security"),

    "InformationWidget.setup": (phone, { config }) => {
      phone.config = config;
    },
    "InformationWidget.getWidgets": ({ placed }) =>
      Object.fromEntries(placed.flatMap(({ id, zone }) => (zone ? [[id, zone.heatingProductId]] : []))),
    "InformationWidget.update": (phone, { appWidgetId = "", response }) => {
      const widget = phone.placed.find(({ id }) => id === appWidgetId);
      if (widget) widget.response = response;
      stopWaiting(phone, appWidgetId);
    },

    "ActionsWidget.update": (phone, { list = [] }) => {
      phone.actions = list;
    },
    "ActionsWidget.triggered": (phone, { action }) => this.noteOutcome(phone, action?.id, "Success"),
    "ActionsWidget.error": (phone, { action }) => this.noteOutcome(phone, action?.id, "Failed"),
    "ActionsWidget.loggedOut": (phone) => {
      if (phone.actions !== "signed out") for (const { id } of phone.actions) stopWaiting(phone, id);
      Object.assign(phone, { actions: "signed out", outcomes: {} });
    },

    "SecurityWidget.showSecurityAlarm": (phone, { start }) => showAlarm(phone, { alarmSince: start }),
    "SecurityWidget.showSelectedSecurityMode": (phone, { mode }) => showAlarm(phone, { mode }),
    "SecurityWidget.showUserNotLoggedIn": (phone) => showAlarm(phone, "signed out"),

    "EventTracker.getEvents": ({ events }) => events,
    "EventTracker.clearEvents": (phone) => {
      phone.events = [];
    },
  };

  private noteOutcome(phone: Phone, id = "", status: string): void {
    stopWaiting(phone, id);
    phone.outcomes[id] = status;
    phone.events = [...phone.events, { id, timestamp: this.home.now(), status }];
  }

  private act({ place, remove, zone, refresh, press, mode, stopAlarm }: Wish, phoneId: string): void {
    const phone = this.phoneOf(phoneId);
    const call = (task: string, data = {}) => this.home.phones.callApp(phoneId, { task, data });
    const update = (id: string, isRefresh: boolean) =>
      call("updateWidgetTask", {
        EXTRA_APP_WIDGET_ID: id,
        EXTRA_HEATING_PRODUCT_ID: findWidget(phone, id).zone?.heatingProductId,
        EXTRA_IS_REFRESH: isRefresh,
      });

    if (place) {
      phone.placed = [...phone.placed, { id: randomUUID(), kind: place }];
      if (place === "actions") call("updateActionWidgetTask");
      else if (place === "security") call("updateSecurityWidgetTask");
      else call("updateWidgetTask", { EXTRA_ACTION: "ACTION_REQUEST_WIDGET_CONFIGURATION" });
    }
    if (remove) phone.placed = phone.placed.filter(({ id }) => id !== remove);
    if (zone) {
      const { id, ...chosen } = zone;
      findWidget(phone, id).zone = chosen;
      update(id, false);
    }

    const part = refresh ?? press ?? ((mode || stopAlarm) && ALARM);
    // A second press of what still waits changes nothing.
    if (!part || part in phone.waiting) return;
    const since = Date.now();
    phone.waiting[part] = since;
    delete phone.outcomes[part];
    const giveUp = () => (press ? this.noteOutcome(phone, press, "Failed") : stopWaiting(phone, part));
    setTimeout(() => phone.waiting[part] === since && giveUp(), LONGEST_WAIT).unref();
    if (refresh) update(refresh, true);
    else if (press) call("triggerActionWidgetRequest", { EXTRA_ACTION_TO_TRIGGER_ID: press });
    else if (mode) call("changeSecurityModeTask", { EXTRA_SECURITY_MODE: mode });
    else call("stopSecurityAlarmTask");
  }
}

const hasKind = ({ placed }: Phone, wanted: Placed["kind"]) => placed.some(({ kind }) => kind === wanted);

function findWidget({ placed }: Phone, id: string): Placed {
  const widget = placed.find((other) => other.id === id);
  if (!widget) throw new Refusal(404, "NOT_FOUND", "There is no such widget");
  return widget;
}

function stopWaiting(phone: Phone, part: string): void {
  delete phone.waiting[part];
}

function showAlarm(phone: Phone, alarm: Phone["alarm"]): void {
  phone.alarm = alarm;
  stopWaiting(phone, ALARM);
}
