/*
 * Measures two things about a heating zone: how long the schedule editor takes to open with a full
 * and with an empty week, and how long the longest frame is while the dial turns. Both parts start
 * from openHomeWithWeek, which writes an encoded week into the zone of a new store. The editor is
 * mounted and unmounted for each opening, whereas the dial's page is mounted once and moved by
 * made-up pointer events. Each part throws if the page doesn't show what was expected, so that no
 * time is given for a page that failed to draw.
 */
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { asAction, heatingThermostatEncoders } from "@/nodes/encoders";
import { defaultHeatingWeek, type HeatingWeek, MAX_EVENTS } from "@/nodes/heating/weeks";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { encodeWeekly, weekOf } from "@/nodes/weekly";
import { DisplaySchedule } from "@/parts/schedule/display-schedule";
import { ScheduleConnect } from "@/parts/schedule/schedule-connect";
import { HeatingControl } from "@/screens/heating-control/heating-control";
import { withProvider } from "@/screens/shell/with-provider";
import { nodesChanged } from "@/state/nodes/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { PersistenceManager } from "@/storage/persistence-manager";
import { largeHome } from "../../simulator/large-home";
import { FRAMES, HOME, longestFrame, nextFrame, openHome, ZONE } from "./open-home";

const fullWeek = defaultHeatingWeek;
const emptyWeek: HeatingWeek = weekOf(() => []);
const ROUNDS = 15;
/** The clock is too coarse for a single one. */
const OPENINGS_A_ROUND = 10;
/** How far the finger goes to either side, in pixels. */
const SWING = 2000;

const page = document.getElementById("root") as HTMLElement;

const toActions = ({ target }: { target?: number }) => [
  asAction(heatingThermostatEncoders.targetHeatTemperature(target)),
];

async function openHomeWithWeek(schedule: HeatingWeek) {
  const store = await openHome(largeHome(100));
  // The week goes through the same encoding that a reported attribute has, so the screens have to
  // decode it as well.
  const week = reported(
    { "heating_thermostat_v1.heatSchedule": encodeWeekly(schedule, MAX_EVENTS, toActions) },
    Date.now(),
  );
  store.dispatch(changeNodes(HOME, [ZONE], (node) => withAttributes(node, week)));
  store.dispatch(nodesChanged());
  return store;
}

const Editor = () => <ScheduleConnect productId={ZONE} render={DisplaySchedule} />;

/** Opens the editor of a zone's week, and gives the time until it is laid out. */
async function prepareEditor(schedule: HeatingWeek) {
  // The store is made once here, so the openings measure the editor and not the reading of a home.
  const Wrapped = withProvider(Editor, await openHomeWithWeek(schedule), "bench");
  return async () => {
    const root = createRoot(page);
    const start = performance.now();
    flushSync(() => root.render(<Wrapped />));
    page.getBoundingClientRect();
    const time = performance.now() - start;
    // Each event shows its start as in "06:30 - ", so the matches count the events on the page. An
    // empty day has no match, which gives null and so 0, and that equals the length of an empty
    // Monday.
    const shown = page.textContent.match(/\d\d:\d\d - /g)?.length ?? 0;
    if (shown !== schedule.monday.length) throw new Error(`The editor shows ${shown} events`);
    await nextFrame();
    root.unmount();
    return time;
  };
}

/** Opens the two in turn, so that whatever else the machine does slows both. */
async function measureEditor() {
  const [openFull, openEmpty] = [await prepareEditor(fullWeek), await prepareEditor(emptyWeek)];
  const full: number[] = [];
  const empty: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    // Ten openings are added up and divided by ten, so that the steps of the clock weigh a tenth
    // as much in each mean.
    let [fullTime, emptyTime] = [0, 0];
    for (let opening = 0; opening < OPENINGS_A_ROUND; opening += 1) {
      fullTime += await openFull();
      emptyTime += await openEmpty();
    }
    full.push(fullTime / OPENINGS_A_ROUND);
    empty.push(emptyTime / OPENINGS_A_ROUND);
  }
  return { full, empty };
}

/** Turns the dial of a zone's page to both sides, as a finger does. */
async function measureDial() {
  // Taken before the page is mounted, as the longest frame of a browser with nothing to do,
  // against which the turning can be compared.
  const idle = await longestFrame(() => {});
  const Wrapped = withProvider(() => <HeatingControl id={ZONE} />, await openHomeWithWeek(fullWeek), "bench");
  createRoot(page).render(<Wrapped />);
  for (let frame = 0; frame < 60; frame += 1) await nextFrame();
  const wheel = page.querySelector("[role=slider] > *") as HTMLElement;
  // Only a real finger can be captured.
  wheel.setPointerCapture = () => {};
  // The events must bubble, because React listens at the root and not at the wheel itself.
  const touch = (type: string, clientY: number) =>
    wheel.dispatchEvent(new PointerEvent(type, { bubbles: true, clientY }));
  const shown = new Set<string>();
  touch("pointerdown", 0);
  const turning = await longestFrame((frame) => {
    // One full sine over 120 frames: 0 at the start, 2000 at frame 30, about 0 at frame 60 and
    // -2000 at frame 90.
    touch("pointermove", SWING * Math.sin((2 * Math.PI * frame) / FRAMES));
    // The colour follows the dial, so fewer than five different ones mean that it stood still.
    shown.add(wheel.style.backgroundColor);
  });
  touch("pointercancel", 0);
  if (shown.size < 5) throw new Error("The dial doesn't turn");
  return { idle, turning };
}

await PersistenceManager.open();
// The editor has to come first: its openings use the same root element, which measureDial leaves
// mounted.
Object.assign(window, { result: { ...(await measureEditor()), ...(await measureDial()) } });
