/*
 * Times the turning of pages in the heating history of a zone with 800 days of readings and of one
 * with 10. prepareHistory fills a store once and returns a function that mounts the history,
 * clicks six pages back and six forward, and gives the mean time of a turn. The two functions run
 * by turns for ten rounds, so that a slow spell of the machine hits both. window.result gets the
 * lists of means, one number for each round.
 */
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { HeatingHistory } from "@/screens/heating-history/heating-history";
import { withProvider } from "@/screens/shell/with-provider";
import { getDayMeasurementsSuccess } from "@/state/heating-history/actions";
import type { DayDetail, Figure } from "@/state/heating-history/readings";
import { DEFAULT_TIMEZONE, getStartOfTodayMoment } from "@/state/hub/selectors";
import { getBoilerModuleIdFromProductId } from "@/state/products/zone-selectors";
import { PersistenceManager } from "@/storage/persistence-manager";
import { largeHome } from "../../simulator/large-home";
import { HOME, nextFrame, openHome, ZONE } from "./open-home";

const ROUNDS = 10;
/** To older pages, and as many back. */
const TURNS = 6;
const MINUTE = 60_000;

/** A zone that heats every other hour, and is read every ten minutes. */
const describeDay = (start: number): DayDetail => ({
  heating: Array.from({ length: 24 }, (_, hour) => ({
    timestamp: start + hour * 60 * MINUTE,
    value: hour % 2,
  })),
  targets: [{ timestamp: start, value: 20 }],
  reasons: [{ timestamp: start, value: "SCHEDULE" }],
  temperatures: Array.from({ length: 144 }, (_, place) => ({
    timestamp: start + place * 10 * MINUTE,
    value: 18 + Math.sin(place / 8),
  })),
  isFinal: true,
});

/** Shows the history of a zone of which every day was read. Gives how long each turn of a page takes. */
async function prepareHistory(count: number) {
  const nodes = largeHome(100);
  // A first store is opened just to learn when today began, because the zone's creation date has
  // to be in the nodes before the second store reads them.
  const today = getStartOfTodayMoment((await openHome(nodes)).getState());
  // Today counts as one of the days: with 10 days the zone was created nine days ago, which is
  // also the last day that the loop below fills.
  const createdOn = today.minus({ days: count - 1 }).toMillis();
  const store = await openHome(nodes.map((node) => (node.id === ZONE ? { ...node, createdOn } : node)));
  const days: Record<number, Figure> = {};
  const minutes: Record<number, DayDetail> = {};
  for (let place = 0; place < count; place += 1) {
    const start = today.minus({ days: place }).toMillis();
    // Twelve hours in milliseconds, in line with describeDay, where the twelve odd hours of a day
    // have the value 1.
    days[start] = { value: 12 * 60 * MINUTE, isFinal: true };
    minutes[start] = describeDay(start);
  }
  const id = getBoilerModuleIdFromProductId(store.getState(), { id: ZONE }) ?? ZONE;
  const timezone = DEFAULT_TIMEZONE;
  store.dispatch(getDayMeasurementsSuccess({ id, homeId: HOME, timezone, days, minutes }));

  const frame = document.createElement("div");
  Object.assign(frame.style, { position: "absolute", inset: "0", display: "flex" });
  const Wrapped = withProvider(() => <HeatingHistory productId={ZONE} />, store, "bench");
  return async () => {
    document.body.append(frame);
    const root = createRoot(frame);
    flushSync(() => root.render(<Wrapped />));
    // Leaves time for what is drawn after the first render, so that it doesn't slow the first
    // turn.
    for (let wait = 0; wait < 30; wait += 1) await nextFrame();
    let time = 0;
    // Going back first and then forward as often brings the page to where it began.
    for (const way of ["Previous", "Next"]) {
      for (let turn = 0; turn < TURNS; turn += 1) {
        // Looked up again for each turn, since a redraw may have put another element in its place.
        const arrow = frame.querySelector(`[aria-label^="${way}"]`) as HTMLElement;
        const start = performance.now();
        // Without flushSync the new page might be drawn only after the clock was read.
        flushSync(() => arrow.click());
        void frame.offsetHeight;
        time += performance.now() - start;
        await nextFrame();
      }
    }
    root.unmount();
    // The frame is kept for the next round, but must leave the document so that the other history
    // is alone in it.
    frame.remove();
    return time / (2 * TURNS);
  };
}

await PersistenceManager.open();
const [turnLong, turnShort] = [await prepareHistory(800), await prepareHistory(10)];
const long: number[] = [];
const short: number[] = [];
for (let round = 0; round < ROUNDS; round += 1) {
  long.push(await turnLong());
  short.push(await turnShort());
}
Object.assign(window, { result: { long, short } });
