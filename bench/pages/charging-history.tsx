/*
 * Times how long the charging summary takes to draw with 20 charges and with 2000. The rounds
 * share one store, and each call of open puts a new list of charges into it under an id of its
 * own, mounts the carousel in a fresh frame and clears that frame away again. The small and the
 * large case take turns for 12 rounds, and their medians end up in window.result.
 */
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { SummaryCarousel } from "@/screens/charging-history/summary";
import { withProvider } from "@/screens/shell/with-provider";
import { getChargingHistorySuccess } from "@/state/charging-history/actions";
import { KWH, MONTH } from "@/state/charging-history/constants";
import { PersistenceManager } from "@/storage/persistence-manager";
import { largeHome } from "../../simulator/large-home";
import { median } from "../median";
import { HOME, nextFrame, openHome } from "./open-home";

const ROUNDS = 12;
const TIME = 14 * 30 * 86_400_000;

/** So many charges at two rates, spread over the same time. */
const createCharges = (count: number) =>
  Array.from({ length: count }, (_, place) => {
    // The newest charge starts one step before now and the oldest 420 days ago. A step is 21 days
    // for 20 charges and about five hours for 2000, so even the newest, which lasts an hour, has
    // ended.
    const startTime = Date.now() - ((place + 1) * TIME) / count;
    return {
      transactionId: place,
      startTime,
      endTime: startTime + 3_600_000,
      rates: [
        { type: "PEAK", kwhEnergy: 3, cost: 0.9 },
        { type: "OFF_PEAK", kwhEnergy: 4, cost: 0.3 },
      ],
    };
  });

const store = await openHome(largeHome(10));

const stay = () => undefined;

/** How long it takes until the browser has drawn the sums of the newest month. */
async function open(id: string, count: number): Promise<number> {
  store.dispatch(
    getChargingHistorySuccess({ id, transactionDataList: createCharges(count) }, { homeId: HOME }),
  );
  const frame = document.createElement("div");
  Object.assign(frame.style, { position: "absolute", inset: "0", display: "flex" });
  document.body.append(frame);
  const Wrapped = withProvider(
    () => (
      <SummaryCarousel id={id} viewWidth={390} period={MONTH} index={0} setIndex={stay} consumption={KWH} />
    ),
    store,
    "bench",
  );
  const root = createRoot(frame);
  const start = performance.now();
  flushSync(() => root.render(<Wrapped />));
  // Reading the height forces the layout at once, so that it falls inside the measured time.
  void frame.offsetHeight;
  const time = performance.now() - start;
  await nextFrame();
  root.unmount();
  frame.remove();
  return time;
}

await PersistenceManager.open();
const times: Record<"small" | "large", number[]> = { small: [], large: [] };
for (let round = 0; round < ROUNDS; round += 1) {
  // Each is new to the store, so that its charges are summed up, too.
  times.small.push(await open(`small-${round}`, 20));
  times.large.push(await open(`large-${round}`, 2000));
}
Object.assign(window, { result: { small: median(times.small), large: median(times.large) } });
