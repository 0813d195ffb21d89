/*
 * Times how long the log of a motion sensor takes to draw with 10 events and with 1000. Each round
 * adds a new sensor of either size to the one shared store and then opens its log in a page
 * element of its own. Filling the store stays outside the measured time, while rendering and
 * layout are inside it. The medians of 15 rounds go to window.result.
 */
import { configureStore } from "@reduxjs/toolkit";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { ScrollView } from "react-native";
import { Provider } from "react-redux";
import { SensorLog } from "@/parts/event-log/sensor-log";
import { motionSensorLog } from "@/state/event-logs/actions";
import { getTodayAsString } from "@/state/hub/selectors";
import { rootReducer } from "@/state/root-reducer";
import { median } from "../median";

const ROUNDS = 15;
const WEEK = 7 * 86_400_000;

const store = configureStore({
  reducer: rootReducer,
  // These checks of Redux Toolkit walk through the state and the actions, which would take longer
  // with every sensor added.
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

/** A sensor that has noticed so many things in the last week. */
function addSensor(id: string, count: number) {
  const data = Array.from({ length: count }, (_, place) => {
    // The first event is now and the others go back towards six days ago without reaching it. Ten
    // events lie 14.4 hours apart, and 1000 lie about 8.6 minutes apart.
    const timestamp = Date.now() - (place * (WEEK - 86_400_000)) / count;
    return { id: `${id}-${place}`, type: "Motion", timestamp, start: timestamp, end: timestamp + 65_000 };
  });
  store.dispatch(
    motionSensorLog.receiveEvents({
      id,
      data,
      batchSize: count + 1,
      readOn: getTodayAsString(store.getState()),
    }),
  );
}

/** How long it takes until the browser has drawn the log. */
function open(id: string): number {
  const page = document.createElement("div");
  document.body.append(page);
  page.style.height = "844px";
  page.style.display = "flex";
  const root = createRoot(page);
  const start = performance.now();
  flushSync(() =>
    root.render(
      <Provider store={store}>
        <ScrollView>
          <SensorLog id={id} log={motionSensorLog} />
        </ScrollView>
      </Provider>,
    ),
  );
  // Asking for the height makes the browser lay the log out before the clock is read.
  void page.offsetHeight;
  const time = performance.now() - start;
  root.unmount();
  page.remove();
  return time;
}

const times: Record<"small" | "large", number[]> = { small: [], large: [] };
for (let round = 0; round < ROUNDS; round += 1) {
  // Each is new to the store, so that its events are sorted, too.
  addSensor(`small-${round}`, 10);
  times.small.push(open(`small-${round}`));
  addSensor(`large-${round}`, 1000);
  times.large.push(open(`large-${round}`));
}
Object.assign(window, { result: { small: median(times.small), large: median(times.large) } });
