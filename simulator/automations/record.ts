import type { Action, ActionEvent } from "@/api/actions-service";
import { actionTypes } from "@/nodes/automations/kinds";
import { typeNames } from "@/nodes/profile";
import type { Node } from "@/nodes/types";
import { listDays } from "@/nodes/weekly";
import { attributesOf, TYPE } from "../attributes";
import type { Home } from "../first-state";
import type { SimulatedHome } from "../simulated-home";

export interface Run {
  /** By the home's clock. */
  at: string;
  /** The kind of event that has started it. */
  startedBy: string;
  /** What has become of each thing that it was to do. */
  results: { id: string; type: string; result: string }[];
}

/** An automation with what only the platform knows of it. */
export interface Automation {
  action: Action;
  /** The account that hears what it has to tell. */
  madeBy?: string;
  runs: Run[];
}

/** With the id of a home before it. */
type Sample = Pick<Action, "id" | "name" | "template" | "events"> & { isOff?: boolean };

const quickAction = (id: string, name: string, then: Omit<ActionEvent, "group">): Sample => ({
  id,
  name,
  template: "canvas-quick-action.1",
  events: [
    { id: "", group: "when", type: actionTypes.QUICK_ACTION },
    { ...then, group: "then" },
  ],
});

/** The quick actions of every home that has something for them. */
const listQuickActions = (findId: (productType: string) => string): Sample[] => [
  quickAction("kettle-on", "Kettle on", {
    id: findId("ACTIVE_PLUG"),
    type: actionTypes.PLUG,
    settings: { status: "ON" },
  }),
  quickAction("lights-out", "Lights out", {
    id: findId("GROUP"),
    type: typeNames.PRODUCT_GROUP,
    settings: { status: "OFF" },
  }),
  quickAction("warm-up", "Warm up", {
    id: findId("HEATING"),
    type: actionTypes.HEATING,
    settings: { mode: "BOOST", target: 22, duration: 3600 },
  }),
];

const weekdays = Object.fromEntries(
  listDays.map((day, place) => [
    day,
    place < 5
      ? [
          { start: 480, value: { state: "ARM" } },
          { start: 1080, value: { state: "DISARM" } },
        ]
      : [{ start: 0, value: { state: "DISARM" } }],
  ]),
);

/** What the owner of the first home has built. */
const ownSamples: Sample[] = [
  {
    id: "light-at-the-door",
    name: "Light at the door",
    template: "light-at-the-door.1",
    // It would light up whenever somebody tries the door.
    isOff: true,
    events: [
      {
        id: "front-door-sensor",
        group: "when",
        type: actionTypes.CONTACT_SENSOR,
        settings: { event: "OPEN" },
      },
      {
        id: "",
        group: "while",
        type: actionTypes.LIGHT_DARK,
        settings: { condition: "DARK", sunset: 0, sunrise: 0 },
      },
      {
        id: "hallway-light",
        group: "then",
        type: actionTypes.LIGHT,
        settings: { status: "ON", brightness: 60 },
        duration: 300,
      },
    ],
  },
  {
    id: "fresh-air",
    name: "Fresh air",
    template: "canvas-temperature.1",
    events: [
      {
        id: "downstairs-heating",
        group: "when",
        type: actionTypes.TEMPERATURE,
        settings: { condition: "ABOVE", temperature: 26 },
      },
      { id: "", group: "while", type: actionTypes.SCHEDULE, settings: { schedule: weekdays } },
      // This app doesn't know fans.
      { id: "attic-fan", group: "then", type: "fan", settings: { speed: 2, isSwinging: true } },
      {
        id: "",
        group: "then",
        type: actionTypes.NOTIFICATION,
        settings: { push: false, email: true, sms: false },
      },
    ],
  },
  {
    id: "evening",
    name: "Evening",
    template: "evening.3",
    events: [
      {
        id: "",
        group: "when",
        type: actionTypes.SUNRISE_SUNSET,
        settings: { event: "SUNSET", offset: 0 },
      },
      {
        id: "",
        group: "then",
        type: actionTypes.NOTIFICATION,
        settings: { push: false, email: true, sms: false },
      },
    ],
  },
];

function makeFirst(nodes: readonly Node[], home: Home, madeBy: string | undefined): Automation[] {
  const findId = (productType: string) =>
    nodes.find((node) => attributesOf(node)[TYPE] === productType)?.id ?? "";
  const quickActions = listQuickActions(findId).filter(({ events }) => events.at(-1)?.id);
  const own = home.id === "elm-road" ? ownSamples : [];
  return [...quickActions, ...own].map(({ id, isOff = false, ...sample }) => ({
    action: structuredClone({ ...sample, id: `${home.id}-${id}`, enabled: !isOff, entitlements: [] }),
    madeBy,
    runs: [],
  }));
}

const findOwner = ({ accounts }: SimulatedHome, home: Home) =>
  accounts.find(({ homes }) => homes[home.id] === "OWNER")?.id;

/** All that the platform holds of a home's automations. */
export function automationsOf(simulated: SimulatedHome, home: Home): Automation[] {
  home.automations ??= makeFirst(simulated.graph.all(home.id), home, findOwner(simulated, home));
  return home.automations;
}

export const actionsOf = (simulated: SimulatedHome, home: Home) =>
  automationsOf(simulated, home).map(({ action }) => action);
