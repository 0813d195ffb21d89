import { Answer, type Routes } from "../router";
import type { SimulatedHome } from "../simulated-home";
import { absenceRoutes } from "./absences";
import type { BoxedHub } from "./hubs";
import { thingsPage } from "./page";
import type { Thing } from "./things";

type Given = { kind?: string }[];

/** How tests and people play the world around the homes. */
export const outsideRoutes = (home: SimulatedHome): Routes => ({
  "GET /control/things": () => [...home.things.list(), ...home.hubs.list()],

  "POST /control/things"({ body }) {
    const given = [(body ?? []) as Given].flat();
    const isHub = ({ kind }: Given[number]) => kind === "hub";
    home.things.putOut(given.filter((thing) => !isHub(thing)) as Partial<Thing>[]);
    home.hubs.putOut(given.filter(isHub) as Partial<BoxedHub>[]);
    return [...home.things.list(), ...home.hubs.list()];
  },

  ...absenceRoutes(home),

  "GET /things": () => new Answer(thingsPage(home.homes), { "Content-Type": "text/html; charset=utf-8" }),
});
