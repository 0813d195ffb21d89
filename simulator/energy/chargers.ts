/*
 * Simulates car chargers and answers the app's requests about them. What a charger shows lives in
 * its node; schedule, vehicles, history and the state of the present charge live in a Charger
 * beside it. live() replays the time since livedUntil in whole minutes: each minute is charged and
 * billed by the status at its start, then findStatus decides the next one, and the result is
 * written to the node at the end. Plugging in or out starts a fresh charge, and requests that
 * change the charger run live() before and after the change.
 */
import { DateTime } from "luxon";
import type { Tariff } from "@/api/energy-tariffs";
import type { ChargerPreferences, ChargingSchedule, Efficiency, Vehicle } from "@/api/ev-charger";
import type { Node } from "@/nodes/types";
import { type Attributes, attributesOf, PRESENCE, TYPE } from "../attributes";
import type { Account, Home } from "../first-state";
import { Refusal } from "../router";
import type { SessionRoutes } from "../session";
import type { SimulatedHome } from "../simulated-home";
import { FULL, findNext, findReadyAt, isInHours, KILOWATTS, milesAKilowattHour } from "./charging";
import { beginCharge, bill, type Charge, createPastCharges, toAnswer } from "./charging-history";

const PLUGGED = "ev_charger_v1.plugged";
const STATUS = "ev_charger_v1.status";
const ENERGY = "ev_charger_v1.totalEnergy";
const MODE = "ev_charger_v1.authorizationMode";
const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
/**
 * Times in a schedule are seconds of the day in steps of a quarter of an hour.
 */
const STEP = 900;

/** What a charger knows besides its node. */
interface Charger {
  schedule: ChargingSchedule;
  /**
   * Without it a schedule of type OPTIMISATION isn't planned backwards from the ready time, but
   * goes through isInHours like the others.
   */
  isSmart: boolean;
  efficiency: Efficiency;
  vehicles: Vehicle[];
  /**
   * Up to here the minutes are accounted for. It may lag behind the clock by less than a minute
   * after a run, because only whole minutes are replayed.
   */
  livedUntil: number;
  /** Of the car that is plugged in. */
  charge: {
    isApproved?: boolean;
    /**
     * Charges whatever the schedule says, until a schedule is set or the plug changes.
     */
    isForced?: boolean;
    /**
     * Tells a pause from a first wait, and keeps the message about the start from being sent
     * twice.
     */
    hasBegun?: boolean;
    /**
     * Settled once for a car, then kept until the schedule or smart charging is set; an override
     * replaces it.
     */
    readyAt?: DateTime;
    vehicle?: Vehicle;
    /**
     * The same object as in the history, so billing it updates the history too.
     */
    record?: Charge;
  };
  /** What was charged, the newest first. */
  history: Charge[];
  /** Also before the simulated home began to live. That is made up once somebody wants to see it. */
  hasPast?: boolean;
}

const READY_BY = 28_800;
/**
 * A new charger has lived until now, so no time before it was first asked about is replayed.
 */
const createCharger = (now: number): Charger => ({
  schedule: {
    type: "OFF",
    startSeconds: 0,
    endSeconds: 28_800,
    mondaySeconds: READY_BY,
    tuesdaySeconds: READY_BY,
    wednesdaySeconds: READY_BY,
    thursdaySeconds: READY_BY,
    fridaySeconds: READY_BY,
    saturdaySeconds: READY_BY,
    sundaySeconds: READY_BY,
    readyBySeconds: READY_BY,
    everyDay: false,
  },
  isSmart: false,
  efficiency: { units: "MI_KWH", value: 3.5 },
  vehicles: [
    { id: "family-car", vehicleType: "PRIVATE", name: "Family car" },
    { id: "company-car", vehicleType: "COMMERCIAL", name: "Company car" },
  ],
  livedUntil: now,
  charge: {},
  history: [],
});

const news = {
  chargingStarted: ["Charging started", "Your car is charging."],
  chargingCompleted: ["Charging completed", "Your car is charged."],
  chargingReminders: ["Time to plug in?", "Your car isn't plugged in for tonight."],
} as const;
/**
 * Only PUSH makes tell() send something, so at first just the end of a charge is announced.
 */
const firstPreferences = (): ChargerPreferences => ({
  chargingStarted: "NONE",
  chargingCompleted: "PUSH",
  chargingReminders: "NONE",
  firmwareUpdates: "EMAIL",
});
const REMINDER_HOUR = 21;

/** What follows from the car and the schedule. Any other status is set by hand, and stays until that is taken back. */
const OWN_STATUSES = [
  "AVAILABLE",
  "READY",
  "CHARGING",
  "COMPLETED",
  "OPTIMISED",
  "SCHEDULED",
  "WAITING_TO_RESUME",
] as const;
type OwnStatus = (typeof OWN_STATUSES)[number];
/**
 * Compares one by one because the status is of unknown type, which includes() on this tuple
 * wouldn't accept.
 */
const isOwn = (status: unknown) => OWN_STATUSES.some((own) => own === status);

/** The one that has been in its home for long. */
const FIRST_CHARGER = "car-charger";

const isCharger = (node: Node) => attributesOf(node)[TYPE] === "EV_CHARGER";
/**
 * 82,800 passes, as 92 quarters of an hour; 1000 and the text "900" don't.
 */
const isStep = (second: unknown) => Number.isInteger(second) && Number(second) % STEP === 0;
const malformed = () => new Refusal(400, "MALFORMED_REQUEST");

/** Chargers of cars, and the service by which the app sets them. What the home pays decides on the cheapest hours. */
export function carChargers(simulated: SimulatedHome, findTariff: (home: Home) => Tariff | undefined) {
  const { graph } = simulated;
  // They go with their homes and nodes.
  const known = new WeakMap<Node, Charger>();
  const preferences = new WeakMap<Home, ChargerPreferences>();

  // Callers change the returned object in place, so it has to be stored on first use.
  function chargerOf(node: Node): Charger {
    const charger = known.get(node) ?? createCharger(simulated.now());
    known.set(node, charger);
    return charger;
  }
  function preferencesOf(home: Home): ChargerPreferences {
    const held = preferences.get(home) ?? firstPreferences();
    preferences.set(home, held);
    return held;
  }
  const homeOf = (node: Node) => simulated.homes.find(({ id }) => id === node.homeId);

  function tell(node: Node, what: keyof typeof news): void {
    const home = homeOf(node);
    if (!home || preferencesOf(home)[what] !== "PUSH") return;
    const [title, message] = news[what];
    // Everybody with a role in the home gets the message, guests included.
    const users = simulated.accounts.filter(({ homes }) => homes[home.id]);
    simulated.push.sendTo(users, {
      type: "EV_CHARGER",
      homeId: home.id,
      pageId: "Corvel-dashboard-ev-charger",
      triggeringNodeId: node.id,
      title,
      message,
    });
  }

  // The order of the checks is the rule: a full car is done even when forced, a missing approval
  // stops even a forced charge, and force beats any schedule. For smart charging it also settles
  // readyAt as a side effect.
  function findStatus(node: Node, energy: number, now: DateTime): OwnStatus {
    const held = attributesOf(node);
    const { schedule, isSmart, charge } = chargerOf(node);
    if (!held[PLUGGED]) return "AVAILABLE";
    if (energy >= FULL) return "COMPLETED";
    if (held[MODE] === "SECURE" && !charge.isApproved) return "READY";
    if (charge.isForced) return "CHARGING";
    if (schedule.type === "OPTIMISATION" && isSmart) {
      // Assigned only when empty, so that an override holds and the target doesn't move with each
      // minute asked about.
      charge.readyAt ??= findReadyAt(now, schedule);
      const minutes = ((FULL - energy) / KILOWATTS) * 60;
      // An empty car needs 36 / 7.2 = 5 hours, so for 07:00 it starts at 02:00. Ten minutes later
      // 290 are left and the latest start is 02:10, which is now; with > instead of >= the charge
      // would stop again.
      return now >= charge.readyAt.minus({ minutes }) ? "CHARGING" : "OPTIMISED";
    }
    const home = homeOf(node);
    // When isInHours gives no answer, nothing restricts the hours and the car charges at once.
    if (isInHours(now, schedule, home && findTariff(home)) ?? true) return "CHARGING";
    return charge.hasBegun ? "WAITING_TO_RESUME" : "SCHEDULED";
  }

  /** Lets the charger live until now, minute by minute. */
  function live(node: Node): void {
    const held = attributesOf(node);
    // An absent charger, or one with a status set by hand, stands still. livedUntil isn't moved
    // either, so the next run that gets past this line starts from the old time.
    if (held[PRESENCE] !== "PRESENT" || !isOwn(held[STATUS])) return;
    const charger = chargerOf(node);
    const { charge } = charger;
    const zone = homeOf(node)?.location.timeZone;
    const now = simulated.now();
    // Somebody may have turned the clock back.
    let time = Math.min(charger.livedUntil, now);
    // Without a car nothing happens but a reminder each evening. Of a long leap, only the last day counts.
    if (!held[PLUGGED]) time = Math.max(time, now - DAY);
    // Picks up the value that the last run rounded to hundredths. A full minute adds 7.2 / 60 =
    // 0.12 kWh, which has just two decimals, so repeated short runs lose nothing.
    let energy = Number(held[ENERGY]);
    // Found anew rather than taken from the node, since the approval or the schedule may have
    // changed after the last run.
    let status = findStatus(node, energy, DateTime.fromMillis(time, { zone }));
    const home = homeOf(node);
    const tariff = home && findTariff(home);
    const chargeAMinute = (start: number) => {
      // The last minute takes only what still fits, so the energy doesn't pass FULL.
      const added = Math.min(KILOWATTS / 60, FULL - energy);
      energy += added;
      const [usual] = charger.vehicles;
      // The record begins with the first minute that charges, not with plugging in. Without a
      // named vehicle it goes to the first in the list; with no vehicles at all energy still
      // flows, but nothing is recorded.
      if (!charge.record && usual) {
        charge.record = beginCharge(start, charge.vehicle ?? usual);
        charger.history.unshift(charge.record);
      }
      if (!charge.record) return;
      // The minute is billed by its start, so the one from 23:29 to 23:30 still has the price
      // before 23:30.
      bill(charge.record, DateTime.fromMillis(start, { zone }), added, tariff);
      // Moves along with each minute, so that after a pause or a full car it is left at the last
      // minute charged.
      charge.record.endTime = start + MINUTE;
    };
    const follow = (next: OwnStatus) => {
      if (next === "CHARGING" && !charge.hasBegun) {
        charge.hasBegun = true;
        tell(node, "chargingStarted");
      }
      // Skips a car that was already full in the node or at the start of this run, so one charge
      // is announced once.
      if (next === "COMPLETED" && held[STATUS] !== "COMPLETED" && status !== next)
        tell(node, "chargingCompleted");
      status = next;
    };
    // Counts a charge that begins right at the start as begun before its first minute is replayed.
    follow(status);
    // With 90 seconds to replay, one minute is done and 30 seconds are left for the next run.
    while (time + MINUTE <= now) {
      time += MINUTE;
      // Charges the minute that just ended by the status it began with. Finding the new status
      // first would already charge the minute before the hours begin.
      if (status === "CHARGING") chargeAMinute(time - MINUTE);
      const moment = DateTime.fromMillis(time, { zone });
      follow(findStatus(node, energy, moment));
      // Steps are a minute long, so one of them falls into minute 0 of the hour even when
      // livedUntil isn't on a full minute.
      const isReminder = moment.hour === REMINDER_HOUR && moment.minute === 0;
      if (isReminder && !held[PLUGGED]) tell(node, "chargingReminders");
    }
    // Stores the replayed time and not now, or the seconds of an unfinished minute would be lost
    // at each run.
    charger.livedUntil = time;
    // A charge that goes on has no end yet, so the one set by its latest minute is taken back.
    if (charge.record && status === "CHARGING") charge.record.endTime = undefined;
    const milesEach = milesAKilowattHour(charger.efficiency) ?? 0;
    const rate = status === "CHARGING" ? KILOWATTS : 0;
    const { readyAt } = charge;
    const values: Attributes = {
      [STATUS]: status,
      [ENERGY]: Math.round(energy * 100) / 100,
      "ev_charger_v1.chargingRate": rate,
      "ev_charger_v1.milesAdded": Math.round(energy * milesEach),
      "ev_charger_v1.milesAddedRate": Math.round(rate * milesEach),
      "ev_charger_v1.readyByTime": readyAt && readyAt.hour * 3600 + readyAt.minute * 60,
    };
    // The values don't include plugged, so the subscriber below ignores this change and live()
    // isn't entered again.
    simulated.change(node, values);
  }

  graph.subscribe((event) => {
    if (event.type !== "changed" || !isCharger(event.node)) return;
    const { node, attributes } = event;
    if (!attributes.some(({ attribute }) => attribute === "plugged")) return;
    const charger = chargerOf(node);
    const { record } = charger.charge;
    // Closes a charge that is still open when the car is unplugged; one that ended at 04:00 keeps
    // that end even if the cable stays in until 08:00.
    if (record) record.endTime ??= simulated.now();
    // Forgets approval, force and ready time with the car. The record remains in the history, and
    // livedUntil moves up so that time before the plug changed isn't charged.
    Object.assign(charger, { charge: {}, livedUntil: simulated.now() });
    // Has to come before live(), which starts from this value: after a full car, the next one
    // would otherwise be COMPLETED at once.
    simulated.change(node, { [ENERGY]: 0 });
    live(node);
  });

  // Reading needs a home of the account, writing also a role other than guest.
  function findHome(account: Account, id: string | undefined, isWrite = false): Home {
    const home = simulated.homeOf(account, id ?? null);
    if (!home || (isWrite && account.homes[home.id] === "GUEST")) throw new Refusal(403, "NOT_AUTHORIZED");
    return home;
  }
  function findCharger(account: Account, id: unknown, isWrite = false): Node {
    const node = graph.get(String(id));
    if (!node || !isCharger(node)) throw new Refusal(404, "NOT_FOUND");
    findHome(account, node.homeId, isWrite);
    // An absent charger can still be read, but not set. This comes after the check of the home, so
    // others get a 403 and don't learn that it is offline.
    if (isWrite && attributesOf(node)[PRESENCE] !== "PRESENT") throw new Refusal(409, "OFFLINE");
    return node;
  }
  const read =
    (answer: (charger: Charger, node: Node) => unknown): SessionRoutes[string] =>
    (account, { params }) => {
      const node = findCharger(account, params.id);
      return answer(chargerOf(node), node);
    };
  /** The charger does at once what follows from a change. */
  const write =
    (
      change: (charger: Charger, body: Record<string, unknown>, node: Node) => void,
      idIn?: string,
    ): SessionRoutes[string] =>
    (account, { params, body }) => {
      const given = (body ?? {}) as Record<string, unknown>;
      const node = findCharger(account, idIn ? given[idIn] : params.id, true);
      // The minutes until now are replayed under the old settings, and the run after the change
      // puts the new status into the node before the answer goes out. Nothing is rolled back, so a
      // change has to refuse bad input before it touches the charger.
      live(node);
      change(chargerOf(node), given, node);
      live(node);
      return {};
    };
  const readFlag = ({ enabled }: Record<string, unknown>): boolean => {
    if (typeof enabled !== "boolean") throw malformed();
    return enabled;
  };

  // Only the id is read from the request; name and type come from the charger's own list, and an
  // unknown id is malformed.
  const readVehicle = ({ vehicles }: Charger, { vehicleData }: Record<string, unknown>): Vehicle => {
    const { id } = (vehicleData ?? {}) as Partial<Vehicle>;
    const vehicle = vehicles.find((one) => one.id === id);
    if (!vehicle) throw malformed();
    return vehicle;
  };

  function historyOf(node: Node): Charge[] {
    const charger = chargerOf(node);
    const now = DateTime.fromMillis(simulated.now(), { zone: homeOf(node)?.location.timeZone });
    if (node.id === FIRST_CHARGER && !charger.hasPast) {
      // The past goes to the end, behind what was charged since, which keeps the newest first.
      // hasPast makes sure it is added once.
      charger.history.push(...createPastCharges(now, charger.vehicles));
      charger.hasPast = true;
    }
    // Somebody may have turned the clock back.
    return charger.history.filter(({ startTime }) => startTime <= now.toMillis());
  }

  const session: SessionRoutes = {
    "GET /account/evcharger/details/:id": read((_, node) => ({
      firmwareVersion: attributesOf(node)["physical_device_v1.softwareVersion"],
    })),
    "GET /account/evcharger/settings/:id": read(({ schedule }, node) => ({
      chargerId: node.id,
      rfidSupported: false,
      secureChargingEnabled: attributesOf(node)[MODE] === "SECURE",
      chargingSchedule: schedule,
    })),
    "GET /account/evcharger/vehicles/:id": read(({ vehicles }) => ({ data: vehicles })),
    "GET /account/evcharger/customer-support/:id": read(() => ({ customerSupportNo: "020 7946 0155" })),

    "GET /account/evcharger/smartcharging/:id": read(({ isSmart }) => ({ enabled: isSmart })),
    "PUT /account/evcharger/smartcharging/:id": write((charger, body) => {
      charger.isSmart = readFlag(body);
      // Lets the next run find the time from the schedule again, which also drops an override.
      charger.charge.readyAt = undefined;
    }),
    "PUT /account/evcharger/securecharging/:id": write((_, body, node) => {
      simulated.change(node, { [MODE]: readFlag(body) ? "SECURE" : "PLUG_AND_CHARGE" });
    }),
    "POST /account/evcharger/securecharging/authorize": write((charger, body) => {
      // Approval alone doesn't force anything: the schedule still decides when. The vehicle has to
      // be known before the first minute charges, because the record takes it then.
      Object.assign(charger.charge, { isApproved: true, vehicle: readVehicle(charger, body) });
    }, "chargerUuid"),
    "POST /account/evcharger/charge": write(({ charge }) => {
      // Approval is set along with force, since findStatus asks for it first and a secured charger
      // would otherwise stay READY.
      Object.assign(charge, { isApproved: true, isForced: true });
    }, "chargerUuid"),

    "POST /account/evcharger/schedule/:id": write((charger, body) => {
      const schedule = body as unknown as ChargingSchedule;
      const { type, startSeconds, endSeconds } = schedule;
      const isKnown = ["OFF", "MANUAL", "ECO", "OPTIMISATION"].includes(type);
      // Only MANUAL needs hours. A start after the end is fine and runs over midnight, as from
      // 82,800 to 25,200; equal times are refused.
      const hasHours = isStep(startSeconds) && isStep(endSeconds) && startSeconds !== endSeconds;
      if (!isKnown || (type === "MANUAL" && !hasHours)) throw malformed();
      // What the request leaves out keeps its old value.
      charger.schedule = { ...charger.schedule, ...schedule };
      Object.assign(charger.charge, { isForced: false, readyAt: undefined });
    }),
    "POST /account/evcharger/optimisation/:id/override": write(({ charge }, { newReadyBySeconds }, node) => {
      if (!isStep(newReadyBySeconds)) throw malformed();
      const now = DateTime.fromMillis(simulated.now(), { zone: homeOf(node)?.location.timeZone });
      // Changes only the present charge; the schedule stays, and the next car follows it again.
      charge.readyAt = findNext(now, Number(newReadyBySeconds));
    }),

    "GET /account/evcharger/history/:id": read((_, node) => ({
      transactionDataList: historyOf(node).map(toAnswer),
    })),
    "GET /account/evcharger/transaction/:id": (account, { params, query }) => {
      // Without ids in the query nothing matches, and the answer is an empty list.
      const ids = query.get("mergedTransactionIds")?.split(",");
      const found = historyOf(findCharger(account, params.id)).filter(({ transactionId }) =>
        ids?.includes(transactionId),
      );
      return { transactionDataList: found.map(toAnswer) };
    },
    // The service does that without the charger.
    "PUT /account/evcharger/transaction/:id"(account, { params, body }) {
      // Looked up as for reading, so an absent charger isn't refused; the line after it turns
      // guests away separately.
      const node = findCharger(account, params.id);
      findHome(account, node.homeId, true);
      const given = (body ?? {}) as Record<string, unknown>;
      const { id, vehicleType } = readVehicle(chargerOf(node), given);
      // Accepts one id as well as a list of them.
      const ids = [given.mergedTransactionIds].flat();
      const changed = historyOf(node).filter(({ transactionId }) => ids.includes(transactionId));
      if (changed.length === 0) throw malformed();
      // The filtered list holds the same objects as the history, so this changes the history
      // itself.
      for (const charge of changed) charge.vehicleData = { id, vehicleType };
      return {};
    },

    "GET /account/evcharger/efficiency/:id": read(({ efficiency }) => efficiency),
    "PUT /account/evcharger/efficiency/:id": write((charger, { units, value }) => {
      const efficiency = { units: String(units), value: Number(value) };
      // A result of 0, NaN or nothing is refused, so the miles in live() always have a usable
      // factor after this.
      if (!milesAKilowattHour(efficiency)) throw malformed();
      charger.efficiency = efficiency;
    }),

    "GET /account/evcharger/preferences/:homeId": (account, { params }) =>
      preferencesOf(findHome(account, params.homeId)),
    "PUT /account/evcharger/preferences/:homeId"(account, { params, body }) {
      const home = findHome(account, params.homeId, true);
      const given = (body ?? {}) as ChargerPreferences;
      // Checks the given channels only; an empty body passes and changes nothing.
      const isPossible = Object.values(given).every((channel) => ["PUSH", "EMAIL", "NONE"].includes(channel));
      if (!isPossible) throw malformed();
      preferences.set(home, { ...preferencesOf(home), ...given });
      return preferencesOf(home);
    },
  };

  return {
    session,
    // Has to be called as the clock moves. Requests that only read don't replay any time, so they
    // answer with what the last run left.
    live(): void {
      for (const node of graph.all().filter(isCharger)) live(node);
    },
  };
}
