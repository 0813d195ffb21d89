/*
 * Measures how long a report takes to open with 10 and with 500 events. Each round puts two new
 * reports into one shared store, then mounts the detail screen for each and times it up to the
 * layout. The medians go to `window.result`, for which the runner waits, so they are set only at
 * the very end.
 */
import { configureStore } from "@reduxjs/toolkit";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import { ReportDetail } from "@/screens/security/report/report-detail";
import { rootReducer } from "@/state/root-reducer";
import { receivedReport, reportCameraEventsLoaded } from "@/state/security/actions";
import { median } from "../median";

const ROUNDS = 15;
const SECOND = 1000;
const HOUR = 3600 * SECOND;

const store = configureStore({
  reducer: rootReducer,
  // The toolkit's development checks walk through state and actions, which takes longer the more
  // events there are.
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

/** An alarm during which sensors and cameras have noticed so many things, in equal parts. */
function addReport(start: number, count: number) {
  // Five sensors take turns: places 0 to 4 start a motion and places 5 to 9 end it, so each motion
  // lasts five seconds. The count should be even, as each half is cut to a whole number.
  const events = Array.from({ length: count / 2 }, (_, place) => ({
    ...{
      deviceNodeID: `sensor-${place % 5}`,
      deviceName: "Hallway",
      deviceNodeType: "",
      deviceNodeAddress: "",
    },
    eventType: place % 10 < 5 ? "MOTION_STARTED" : "MOTION_ENDED",
    timestamp: start + place * SECOND,
  }));
  // Camera events count in seconds, sensor events in milliseconds, hence the division.
  const recorded = Array.from({ length: count / 2 }, (_, place) => ({
    ...{ eventId: `${start}-${place}`, cameraId: "garden", eventType: "MOTION_ALL", hasRecording: true },
    ...{ startTimestamp: start / SECOND + place, endTimestamp: start / SECOND + place + 20 },
    recordingState: "COMPLETE" as const,
  }));
  const end = start + count * SECOND;
  store.dispatch(receivedReport({ type: "report", mode: "away", timestamp: start, end, events }));
  store.dispatch(reportCameraEventsLoaded({ start, events: recorded }));
}

/** How long it takes until the browser has drawn the report. */
function open(start: number): number {
  const page = document.createElement("div");
  document.body.append(page);
  Object.assign(page.style, { width: "390px", height: "844px", display: "flex" });
  const root = createRoot(page);
  const began = performance.now();
  flushSync(() =>
    root.render(
      <Provider store={store}>
        <ReportDetail start={start} />
      </Provider>,
    ),
  );
  // Reading the height forces style and layout now, so that they fall within the measured time.
  void page.offsetHeight;
  const time = performance.now() - began;
  // A report left in place would add its own work to later rounds.
  root.unmount();
  page.remove();
  return time;
}

const times: Record<"small" | "large", number[]> = { small: [], large: [] };
for (let round = 0; round < ROUNDS; round += 1) {
  // Each is new to the store, so that its events are put in order, too.
  for (const [place, [size, count]] of (
    [
      ["small", 10],
      ["large", 500],
    ] as const
  ).entries()) {
    // Gives every report its own hour: round 0 takes hours 1 and 2, round 1 takes 3 and 4. The
    // longest lasts 500 seconds, so none overlap.
    const start = (2 * round + place + 1) * HOUR;
    addReport(start, count);
    times[size].push(open(start));
  }
}
Object.assign(window, { result: { small: median(times.small), large: median(times.large) } });
