/*
 * Builds the templates that the app offers for new automations. event makes the parts of a
 * template, in three strengths: required, chosen by default, or merely possible. template puts the
 * texts and the parts together and has offered add the remaining conditions and steps. The two
 * lists, one with a bare template for each trigger and one with ready ideas, are built once when
 * the module loads, and templatesUpTo joins them and picks what an app's version knows.
 */
import type { ActionEvent, ActionTemplate, TemplateEvent } from "@/api/actions-service";
import { type ActionType, actionTypes, kinds } from "@/nodes/automations/kinds";
import { typeNames } from "@/nodes/profile";

/**
 * The same pair is given twice for each template, first in English and then in Italian.
 */
type Texts = [name: string, description: string];
/**
 * What can be said of an event beyond its type. The group is left out because event looks it up in
 * kinds, so that the two can't disagree.
 */
type Part = Omit<TemplateEvent, "group" | "type">;

/**
 * Called in two steps: the first fixes what a family of events has in common, the second makes one
 * event. Each setting is wrapped, so { status: "OFF" } becomes { status: { value: "OFF" } }, and
 * without settings the event has no such key at all. What is given last wins, so more can override
 * the common part. For example, first(actionTypes.LIGHT, { status: "OFF" }, { all: true }) gives
 * an event that has default, the wrapped status and all.
 */
const event =
  (part: Part) =>
  (type: ActionType, settings?: Record<string, unknown>, more: Part = {}): TemplateEvent => ({
    group: kinds[type].group,
    type,
    ...part,
    ...(settings && {
      settings: Object.fromEntries(Object.entries(settings).map(([name, value]) => [name, { value }])),
    }),
    ...more,
  });
/** What the automation can't do without, what it begins with, and what can be added. */
const needed = event({ required: true });
/**
 * Used for conditions and steps alike, since the group follows from the type.
 */
const first = event({ default: true });
/**
 * Bears no mark at all, neither required nor default. offered uses it without settings, so what it
 * adds comes with no values filled in.
 */
const more = event({});

/**
 * Lists each type of a group that the template doesn't name itself. "light-at-the-door" already
 * has a light with its status, so no second, empty light follows it. A type that is new in kinds
 * turns up in the templates by itself if it is a condition or a step. Groups of products are never
 * offered.
 */
const offered = (group: ActionEvent["group"], except: readonly TemplateEvent[]): TemplateEvent[] =>
  Object.values(actionTypes)
    .filter((type) => kinds[type].group === group && type !== actionTypes.PRODUCT_GROUP)
    .filter((type) => !except.some((other) => other.type === type))
    .map((type) => more(type));

/**
 * Its own events come first, then the conditions, then the steps that can be added. Triggers
 * aren't added, so a template has just those that it names. The rest is spread last and replaces
 * what stands before it: "evening" becomes version 3 that way, while the others stay at 1. Events
 * or meta given there would replace the whole list or all texts, not add to them.
 */
const template = (
  id: string,
  tags: string[],
  english: Texts,
  italian: Texts,
  events: TemplateEvent[],
  rest: Partial<ActionTemplate> = {},
): ActionTemplate => ({
  id,
  version: 1,
  meta: {
    tags,
    "en-GB": { name: english[0], description: english[1], default: true },
    "it-IT": { name: italian[0], description: italian[1] },
  },
  // Whatever its suggestion, an automation can be given all that its kind of trigger allows.
  events: [...events, ...offered("while", events), ...offered("then", events)],
  ...rest,
});

/**
 * The six types that the templates below use as triggers. A new kind of trigger needs a canvas of
 * its own, since offered adds only conditions and steps. Without one no template would contain it,
 * and the test that looks for every kind of event would list it as missing.
 */
const { CONTACT_SENSOR, CORVEL_CAMERA_SENSOR, MOTION_SENSOR, QUICK_ACTION, SUNRISE_SUNSET, TEMPERATURE } =
  actionTypes;

/** To build one from scratch there is one for each trigger. */
const canvas: ActionTemplate[] = [
  template(
    "canvas",
    ["canvas", "contact-sensor"],
    ["When a door opens", "Start with a door or a window, and decide the rest yourself."],
    ["Quando si apre una porta", "Parti da una porta o una finestra e decidi tu il resto."],
    [needed(CONTACT_SENSOR)],
  ),
  template(
    "canvas-motion",
    ["canvas", "motion-sensor"],
    ["When something moves", "Start with a motion sensor, and decide the rest yourself."],
    ["Quando qualcosa si muove", "Parti da un sensore di movimento e decidi tu il resto."],
    [needed(MOTION_SENSOR)],
  ),
  template(
    "canvas-camera",
    ["canvas", "corvel-camera-sensor"],
    ["When a camera sees something", "Start with a camera, and decide the rest yourself."],
    ["Quando una videocamera vede qualcosa", "Parti da una videocamera e decidi tu il resto."],
    [needed(CORVEL_CAMERA_SENSOR)],
  ),
  template(
    "canvas-temperature",
    ["canvas", "heating", "trvcontrol"],
    ["When it gets cold or warm", "Start with a temperature, and decide the rest yourself."],
    ["Quando fa freddo o caldo", "Parti da una temperatura e decidi tu il resto."],
    [needed(TEMPERATURE)],
  ),
  template(
    "canvas-sun",
    ["canvas"],
    ["At sunrise or sunset", "Start with the sun, and decide the rest yourself."],
    ["All'alba o al tramonto", "Parti dal sole e decidi tu il resto."],
    [needed(SUNRISE_SUNSET)],
  ),
  template(
    "canvas-quick-action",
    ["canvas", "quick-action"],
    ["When you tap a button", "Start it from your dashboard, and decide the rest yourself."],
    ["Quando tocchi un pulsante", "Avviala dalla dashboard e decidi tu il resto."],
    [needed(QUICK_ACTION)],
  ),
];

/**
 * Each idea has one required trigger and one or two events chosen by default. Times are in
 * seconds, as in the automations made from them: a duration of 3600 is an hour, which encodeStep
 * later writes as a boost of 60 minutes, and an offset of 0 means sunset itself. "cool-room"
 * starts below 17 degrees and heats to 21. An app that asks for version 2 gets all of these but
 * "evening", and one that asks for version 3 gets that too.
 */
const suggestions: ActionTemplate[] = [
  template(
    "light-at-the-door",
    ["WelcomeHomeUK", "WelcomeHomeUS", "comfort", "light", "contact-sensor"],
    ["Light at the door", "Come home to a lit hall when it's dark."],
    ["Luce alla porta", "Torna a casa con l'ingresso illuminato quando è buio."],
    [
      needed(CONTACT_SENSOR, { event: "OPEN" }),
      first(actionTypes.LIGHT_DARK, { condition: "DARK", sunset: 0, sunrise: 0 }),
      first(actionTypes.LIGHT, { status: "ON" }),
    ],
  ),
  template(
    "warm-welcome",
    ["WelcomeHomeUK", "comfort", "heating"],
    ["Warm welcome", "Boost the heating with one tap before you get home."],
    ["Bentornati al caldo", "Avvia il boost del riscaldamento con un tocco prima di rientrare."],
    [needed(QUICK_ACTION), first(actionTypes.HEATING, { mode: "BOOST", target: 21, duration: 3600 })],
    // The first hubs can't boost by themselves.
    { incompatible: ["TAVIK1"] },
  ),
  template(
    "all-lights-out",
    ["quick-action", "light", "saving"],
    ["All lights out", "Switch off every light with one tap."],
    ["Tutte le luci spente", "Spegni tutte le luci con un tocco."],
    [needed(QUICK_ACTION), first(actionTypes.LIGHT, { status: "OFF" }, { all: true })],
  ),
  template(
    "plugs-off",
    ["quick-action", "plug", "saving"],
    ["Plugs off", "Leave nothing on standby."],
    ["Prese spente", "Non lasciare nulla in standby."],
    [needed(QUICK_ACTION), first(actionTypes.PLUG, { status: "OFF" }, { all: true })],
  ),
  template(
    "lamp-at-sunset",
    ["plug", "light", "comfort"],
    ["Lamp at sunset", "A lamp on a plug comes on when the sun goes down."],
    ["Lampada al tramonto", "Una lampada collegata a una presa si accende quando cala il sole."],
    [needed(SUNRISE_SUNSET, { event: "SUNSET", offset: 0 }), first(actionTypes.PLUG, { status: "ON" })],
  ),
  template(
    "light-the-way",
    ["motion-sensor", "light", "comfort"],
    ["Light the way", "A light comes on for whoever walks by at night."],
    ["Luce al passaggio", "Una luce si accende per chi passa di notte."],
    [
      needed(MOTION_SENSOR),
      first(actionTypes.LIGHT_DARK, { condition: "DARK", sunset: 0, sunrise: 0 }),
      first(
        actionTypes.LIGHT,
        { status: "ON", brightness: 30 },
        // Not in the colour that was last chosen.
        { compatible: [typeNames.WARM_WHITE_LIGHT, typeNames.TUNEABLE_LIGHT] },
      ),
    ],
  ),
  template(
    "open-window",
    ["contact-sensor", "heating", "saving"],
    ["Open window", "Don't heat the garden: turn the heating off while you air the room."],
    ["Finestra aperta", "Non riscaldare il giardino: spegni il riscaldamento mentre arieggi la stanza."],
    [needed(CONTACT_SENSOR, { event: "OPEN" }), first(actionTypes.HEATING, { mode: "OFF" })],
  ),
  template(
    "cool-room",
    ["trvcontrol", "comfort"],
    ["Warm up a cool room", "Boost the radiator of a room that gets too cold."],
    ["Scalda una stanza fredda", "Avvia il boost del radiatore in una stanza troppo fredda."],
    [
      needed(TEMPERATURE, { condition: "BELOW", temperature: 17 }, { compatible: [typeNames.TRV_CONTROL] }),
      first(actionTypes.TRV, { mode: "BOOST", target: 21, duration: 3600 }),
    ],
  ),
  template(
    "bath-time",
    ["hotwater", "quick-action", "comfort"],
    ["Bath time", "Heat the water for a bath with one tap."],
    ["L'ora del bagno", "Scalda l'acqua per un bagno con un tocco."],
    [needed(QUICK_ACTION), first(actionTypes.HOT_WATER, { mode: "BOOST", duration: 3600 })],
  ),
  template(
    "door-alert",
    ["contact-sensor", "security"],
    ["Door alert", "Hear of it when a door opens at times when nobody should be in."],
    ["Avviso porta", "Scopri se una porta si apre quando nessuno dovrebbe essere in casa."],
    [
      needed(CONTACT_SENSOR, { event: "OPEN" }),
      first(actionTypes.SCHEDULE),
      first(actionTypes.NOTIFICATION, { push: true, email: false, sms: false }),
    ],
  ),
  template(
    "camera-alert",
    ["corvel-camera-sensor", "corvel-camera", "security"],
    ["Scare them off", "A light comes on when a camera sees something move in the dark."],
    ["Spaventa gli intrusi", "Una luce si accende quando una videocamera vede muoversi qualcosa al buio."],
    [
      needed(CORVEL_CAMERA_SENSOR),
      first(actionTypes.LIGHT_DARK, { condition: "DARK", sunset: 0, sunrise: 0 }),
      first(actionTypes.LIGHT, { status: "ON", brightness: 100 }),
    ],
  ),
  template(
    "watch-the-house",
    ["corvel-camera", "quick-action", "security"],
    ["Watch the house", "Let all cameras watch with one tap as you leave."],
    ["Sorveglia la casa", "Attiva tutte le videocamere con un tocco quando esci."],
    [needed(QUICK_ACTION), first(actionTypes.CORVEL_CAMERA, { status: "ARMED" }, { all: true })],
  ),
  // Only apps that are newer than today's know it.
  template(
    "evening",
    ["comfort"],
    ["Evening", "The whole home gets ready for the evening."],
    ["Sera", "Tutta la casa si prepara per la sera."],
    [needed(SUNRISE_SUNSET, { event: "SUNSET", offset: 0 }), first(actionTypes.LIGHT, { status: "ON" })],
    { version: 3 },
  ),
];

/** What apps can make automations from that know the templates up to a version. */
export const templatesUpTo = (version: number): ActionTemplate[] =>
  [...canvas, ...suggestions].filter((other) => other.version <= version);
