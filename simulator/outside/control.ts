/*
 * Gathers the routes under /control, with which the surroundings of the homes are set up, and the
 * page at /things that shows them. Posted things are sorted by their kind and handed to the part
 * of the home that keeps that kind; the answer is then read back from all of those parts.
 */
import { wirelessKinds } from "../bluetooth/wireless";
import type { BoxedCharger } from "../energy/boxed-chargers";
import { Answer, type Routes } from "../router";
import type { SimulatedHome } from "../simulated-home";
import type { BoxedBridge } from "../wifi/bridges";
import type { BoxedLeakSensor } from "../wifi/leak-sensors";
import { absenceRoutes } from "./absences";
import type { BoxedHub } from "./hubs";
import type { WifiNetwork } from "./networks";
import { thingsPage } from "./page";
import type { Thing } from "./things";

type Given = { kind?: string }[];

/** An audio hub is there once, as what a phone finds. */
const listAll = ({ things, hubs, wireless, leakSensors, bridges, chargers }: SimulatedHome) => [
  ...things.list(),
  ...hubs.list().filter(({ isAudioHub }) => !isAudioHub),
  ...wireless.list(),
  ...leakSensors.list(),
  ...bridges.list(),
  ...chargers.list(),
];

/** How tests and people play the world around the homes. */
export const outsideRoutes = (home: SimulatedHome): Routes => ({
  "GET /control/things": () => listAll(home),

  "POST /control/things"({ body }) {
    // Accepts a single object, a list or nothing: {kind: "hub"} becomes a list of one, and a
    // missing body an empty list.
    const given = [(body ?? []) as Given].flat();
    // The kinds that have a keeper of their own. Whatever isn't named here, including an entry
    // without a kind, goes to home.things, so a new kind with its own keeper has to be added to
    // this list as well.
    const others: readonly string[] = ["hub", "leakSensor", "bridge", "charger", ...wirelessKinds];
    const allOf = (...kinds: readonly string[]) => given.filter(({ kind = "" }) => kinds.includes(kind));
    home.things.putOut(given.filter(({ kind = "" }) => !others.includes(kind)) as Partial<Thing>[]);
    // Each keeper is called on every request, with an empty list if nothing of its kind was given.
    home.wireless.putOut(allOf(...wirelessKinds));
    home.leakSensors.putOut(allOf("leakSensor") as BoxedLeakSensor[]);
    home.bridges.putOut(allOf("bridge") as BoxedBridge[]);
    home.chargers.putOut(allOf("charger") as Partial<BoxedCharger>[]);
    home.hubs.putOut(allOf("hub") as Partial<BoxedHub>[]);
    return listAll(home);
  },

  "GET /control/networks": () => home.networks.list(),
  "POST /control/networks": ({ body }) => {
    home.networks.putUp([(body ?? []) as Partial<WifiNetwork>[]].flat());
    return home.networks.list();
  },

  "GET /control/phones": () =>
    home.geofences.list().map((phone) => ({ ...phone, ...home.phones.pages.describe(phone.id) })),

  ...absenceRoutes(home),

  "GET /things": () => new Answer(thingsPage(home.homes), { "Content-Type": "text/html; charset=utf-8" }),
});
