import { wirelessKinds } from "../bluetooth/wireless";
import { Answer, type Routes } from "../router";
import type { SimulatedHome } from "../simulated-home";
import type { BoxedLeakSensor } from "../wifi/leak-sensors";
import { absenceRoutes } from "./absences";
import type { BoxedHub } from "./hubs";
import type { WifiNetwork } from "./networks";
import { thingsPage } from "./page";
import type { Thing } from "./things";

type Given = { kind?: string }[];

/** An audio hub is there once, as what a phone finds. */
const listAll = ({ things, hubs, wireless, leakSensors }: SimulatedHome) => [
  ...things.list(),
  ...hubs.list().filter(({ isAudioHub }) => !isAudioHub),
  ...wireless.list(),
  ...leakSensors.list(),
];

/** How tests and people play the world around the homes. */
export const outsideRoutes = (home: SimulatedHome): Routes => ({
  "GET /control/things": () => listAll(home),

  "POST /control/things"({ body }) {
    const given = [(body ?? []) as Given].flat();
    const isHub = ({ kind }: Given[number]) => kind === "hub";
    const isWireless = ({ kind }: Given[number]) => wirelessKinds.some((other) => other === kind);
    const isLeakSensor = ({ kind }: Given[number]) => kind === "leakSensor";
    const things = given.filter((thing) => !isHub(thing) && !isWireless(thing) && !isLeakSensor(thing));
    home.things.putOut(things as Partial<Thing>[]);
    home.wireless.putOut(given.filter(isWireless));
    home.leakSensors.putOut(given.filter(isLeakSensor) as BoxedLeakSensor[]);
    home.hubs.putOut(given.filter(isHub) as Partial<BoxedHub>[]);
    return listAll(home);
  },

  "GET /control/networks": () => home.networks.list(),
  "POST /control/networks": ({ body }) => {
    home.networks.putUp([(body ?? []) as Partial<WifiNetwork>[]].flat());
    return home.networks.list();
  },

  ...absenceRoutes(home),

  "GET /things": () => new Answer(thingsPage(home.homes), { "Content-Type": "text/html; charset=utf-8" }),
});
