import "./zone-offsets";
import { DateTime } from "luxon";
import { nodeClassType } from "@/nodes/features";
import type { FeatureUpdate, Node } from "@/nodes/types";
import { type Attributes, attributesOf, NAME, TYPE, toAttributes, toReport } from "./attributes";
import { type Behaviour, type Moment, still } from "./behaviour";
import { Wireless } from "./bluetooth/wireless";
import { Desk } from "./desk/desk";
import { firstDevices } from "./device";
import { BoxedChargers } from "./energy/boxed-chargers";
import { behaviours } from "./families";
import {
  type Account,
  firstAccounts,
  firstFlags,
  firstGlobalConfig,
  firstHomes,
  type Home,
} from "./first-state";
import { HeatRecord, isZone } from "./heating/heat-record";
import { HomeClock } from "./home-clock";
import { type Cause, HomeGraph } from "./home-graph";
import { findCutOff, takeDevicesAlong } from "./hub/absence";
import { Migrations } from "./hub/migrations";
import { Geofences } from "./outside/geofences";
import { HomeApps } from "./outside/home-app";
import { BoxedHubs } from "./outside/hubs";
import { WifiNetworks } from "./outside/networks";
import { Notifications } from "./outside/notifications";
import { letThingsJoin } from "./outside/search";
import { SiriShortcuts } from "./outside/siri-shortcuts";
import { Things } from "./outside/things";
import { Watches } from "./outside/watches";
import { Widgets } from "./outside/widgets";
import { type Message, PhoneLines } from "./phone-lines";
import { PushService } from "./push-service";
import type { Service } from "./service";
import { firstServiceStatus } from "./service-status";
import { readToken, type TokenUse } from "./tokens";
import type { Fault, HomeAccess, LogEntry, RequestOutcome } from "./types";
import { Bridges } from "./wifi/bridges";
import { LeakSensors } from "./wifi/leak-sensors";
import { PhoneWifi } from "./wifi/phone-wifi";

/** How long a device takes to do what it was asked for and to report it. */
export const REPORT_DELAY = 300;
const MINUTE = 60_000;

/** Devices of other makers may have no product type. They go by their node class. */
const behaviourOf = ({ nodeType }: Node, held: Attributes) =>
  behaviours[String(held[TYPE] ?? nodeType)] ?? still;

/** Any device can be renamed. */
const isName = (value: unknown) => typeof value === "string" && value !== "";
/** It goes once its life has ended. */
const LIFE_CYCLE = "lifecycle_state_v1.lifeCycleState";
const isEnd = (value: unknown) => value === "DELETED";

const SECRET_NAME =
  /password|token|secret|jwt|signature|^pw$|^pin(s|Text)?$|^(setup|claim|install)?code$|^setupPayload$|^(homeLocation|latitude|longitude)$/i;
const maskSecrets = (entry: LogEntry): LogEntry =>
  JSON.parse(JSON.stringify(entry, (name, value) => (value && SECRET_NAME.test(name) ? "***" : value)));

/** Hears what a device was asked for. */
type OrderListener = (node: Node, given: Attributes) => void;

/** The whole simulated home: devices, accounts and time, as all of its services read and change them. */
export class SimulatedHome implements HomeAccess {
  readonly clock = new HomeClock();
  readonly graph = new HomeGraph(this.clock.now);
  accounts: Account[] = [];
  homes: Home[] = [];
  /** What the operators of the service have published, by region. */
  outages = new Map<string, { body: string; etag: string }>();
  /** What the service says of itself. */
  serviceStatus = firstServiceStatus();
  /** The remote switches of every account. */
  featureFlags: Record<string, unknown> = {};
  /** What the platform sets in the configuration of every app. */
  globalConfig: Record<string, unknown> = {};
  /**
   * They begin anew and live in this order. Those that others ask for something have their names here; the server adds
   * the rest.
   */
  readonly services: Service[] = [];
  readonly heat = this.add(new HeatRecord(this));
  readonly phones = this.add(new PhoneLines(this.clock));
  /** What phones show while nobody sees the app. */
  readonly notifications = this.add(new Notifications(this.phones));
  readonly push = this.add(new PushService(this.phones, this.notifications));
  readonly desk = this.add(new Desk(this.phones));
  /** Whatever follows begins anew in furnished homes. */
  readonly devices = this.add(firstDevices(this));
  /** What is near the homes and not in them. */
  readonly things = this.add(new Things(this));
  readonly hubs = this.add(new BoxedHubs(this));
  readonly chargers = this.add(new BoxedChargers(this));
  readonly networks = this.add(new WifiNetworks());
  /** The networks of phones, and the devices that open one of their own. */
  readonly wifi = this.add(new PhoneWifi(this));
  readonly leakSensors = this.add(new LeakSensors(this));
  readonly bridges = this.add(new Bridges(this));
  /** What phones find by Bluetooth. */
  readonly wireless = this.add(new Wireless(this));
  /** Where phones are. */
  readonly geofences = this.add(new Geofences(this));
  readonly homeApps = this.add(new HomeApps(this));
  readonly siriShortcuts = this.add(new SiriShortcuts(this));
  readonly widgets = this.add(new Widgets(this));
  readonly watches = this.add(new Watches(this));
  readonly migrations = this.add(new Migrations(this));
  /** How alerts of devices reach the users. */
  readonly choices = new Map<string, unknown>();
  private faults: Fault[] = [];
  /** How many requests have come by each of them. */
  private readonly passed = new WeakMap<Fault, number>();
  log: LogEntry[] = [];
  /** The time of the last reset. */
  startedAt = 0;
  private livedUntil = 0;
  /** Until when devices have lived whose hub is away. They catch up once it is back. */
  private readonly cutOffSince = new Map<Node, number>();
  private readonly orderListeners = new Set<OrderListener>();
  private readonly requestListeners = new Set<() => void>();

  constructor() {
    this.reset();
    letThingsJoin(this);
    takeDevicesAlong(this.graph);
  }

  private add<Added extends Service>(service: Added): Added {
    this.services.push(service);
    return service;
  }

  /** Back to the first state. */
  reset(): void {
    this.clock.set({ now: Date.now(), speed: 1 });
    this.startedAt = this.livedUntil = this.now();
    this.accounts = firstAccounts();
    this.homes = firstHomes(this.now());
    this.outages = new Map();
    this.serviceStatus = firstServiceStatus();
    this.featureFlags = firstFlags();
    this.globalConfig = firstGlobalConfig();
    this.choices.clear();
    this.faults = [];
    this.log = [];
    for (const service of this.services) service.reset?.();
    this.live();
  }

  now(): number {
    return this.clock.now();
  }

  setFaults(faults: Fault[]): void {
    this.faults = faults;
    for (const fault of faults) {
      if (!fault.forMs) continue;
      const clear = () => {
        this.faults = this.faults.filter((other) => other !== fault);
      };
      setTimeout(clear, fault.forMs).unref();
    }
  }

  record(entry: LogEntry): void {
    for (const hear of this.requestListeners) hear();
    // A phone writes the password of its user's Wi-Fi to a device, in bytes that no mask knows.
    if (entry.name.startsWith("POST /phone/") && (entry.body as Message)?.service === "bluetooth") return;
    this.log.push(maskSecrets(entry));
  }

  takeFault(on: Fault["on"], ...names: string[]): Fault | undefined {
    const isNamed = (match: string) =>
      match === "*" || names.some((name) => (on === "http" ? name.includes(match) : name === match));
    const fault = this.faults.find((other) => other.on === on && other.times !== 0 && isNamed(other.match));
    if (!fault) return undefined;
    const passed = this.passed.get(fault) ?? 0;
    this.passed.set(fault, passed + 1);
    if (passed % (fault.every ?? 1) > 0) return undefined;
    if (fault.times) fault.times -= 1;
    return fault;
  }

  /** The account for which a token was made. */
  accountOf(use: TokenUse, token?: string): Account | undefined {
    const claims = readToken(use, token);
    return this.accounts.find(({ id }) => id === claims?.sub);
  }

  /** A home of the account; nothing for one of others. */
  homeOf({ homes }: Account, homeId: string | null): Home | undefined {
    return this.homes.find(({ id }) => id === homeId && homes[id]);
  }

  permittedHubs(permissionToken: string) {
    const account = this.accountOf("permission", permissionToken);
    if (!account) return undefined;
    const hubs = this.graph.all().filter(({ nodeType }) => nodeType === nodeClassType("hub"));
    const hubIds = hubs.filter(({ homeId = "" }) => account.homes[homeId]).map(({ id }) => id);
    return { userId: account.id, hubIds };
  }

  request(
    nodeId: string,
    updates: FeatureUpdate[],
    { userId, transactionId }: { userId: string; transactionId?: string },
  ): RequestOutcome {
    const node = this.graph.get(nodeId);
    if (!node) return { status: "INVALID", errorText: `There is no node ${nodeId}` };
    const userType = this.accounts.find(({ id }) => id === userId)?.homes[node.homeId ?? ""];
    if (!userType || userType === "GUEST") {
      return { status: "NOT_AUTHORIZED", errorText: "The user may not change this home" };
    }
    const held = attributesOf(node);
    const given = toAttributes(updates);
    // A hub can forget a device that it doesn't reach any more.
    const isRemoval = isEnd(given[LIFE_CYCLE]) && !findCutOff(this.graph).has(node);
    if (held["physical_device_v1.presence"] !== "PRESENT" && !isRemoval) {
      return { status: "OFFLINE", errorText: "The device can't be reached" };
    }
    const accepts: Behaviour["accepts"] = {
      [NAME]: isName,
      [LIFE_CYCLE]: isEnd,
      ...behaviourOf(node, held).accepts,
    };
    const wrong = Object.keys(given).find((name) => !accepts[name]?.(given[name], held));
    if (wrong) return { status: "INVALID", errorText: `${wrong} can't be ${JSON.stringify(given[wrong])}` };

    setTimeout(() => {
      const isStillThere = this.graph.get(nodeId) === node;
      if (isStillThere) this.change(node, given, { source: "PLATFORM", transactionId, userId });
    }, REPORT_DELAY);
    return { status: "VALID" };
  }

  /** Gives a device new values. It reports them with all that follows from them. */
  change(node: Node, given: Attributes, cause?: Cause): void {
    this.advance(node, given, { before: this.now(), minutes: 0 }, cause);
    if (cause?.source === "PLATFORM") for (const hear of [...this.orderListeners]) hear(node, given);
  }

  /** For those who pass orders on. They hear of each, also when the device held the values already. */
  followOrders(listener: OrderListener): () => void {
    this.orderListeners.add(listener);
    return () => this.orderListeners.delete(listener);
  }

  /** For those who watch what services hold. They hear of each request before it is carried out. */
  followRequests(listener: () => void): () => void {
    this.requestListeners.add(listener);
    return () => this.requestListeners.delete(listener);
  }

  /** Lets all devices live until now. */
  live(): void {
    const now = this.now();
    const minuteOf = (time: number) => Math.floor((time - this.startedAt) / MINUTE);
    const cutOff = findCutOff(this.graph);
    for (const node of this.graph.all()) {
      const before = this.cutOffSince.get(node) ?? this.livedUntil;
      if (cutOff.has(node)) {
        this.cutOffSince.set(node, before);
        continue;
      }
      this.cutOffSince.delete(node);
      const minutes = Math.max(0, minuteOf(now) - minuteOf(before));
      this.advance(node, {}, { before, minutes });
      if (isZone(node)) this.heat.note(node, before, now);
    }
    this.livedUntil = now;
  }

  private advance(
    node: Node,
    given: Attributes,
    passed: Pick<Moment, "before" | "minutes">,
    cause?: Cause,
  ): void {
    const zone = this.homes.find(({ id }) => id === node.homeId)?.location.timeZone;
    const now = DateTime.fromMillis(this.now(), { zone });
    const held = attributesOf(node);
    const { take, live } = behaviourOf(node, held);
    const nodes = () => this.graph.snapshot(node.homeId);
    this.graph.report(node.id, toReport(live(take(held, given, now), { now, nodes, ...passed })), cause);
  }
}
