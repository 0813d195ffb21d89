/*
 * Measures a camera's log in two ways. First it opens logs of 100 and of 1,000 events in turn,
 * each for a camera that is new to the store, and times them up to the layout. Then it starts a
 * moving picture, opens one of the large logs again and compares the longest frame at rest with
 * that while scrolling. The picture starts only after the openings, so that it doesn't slow them.
 */
import { configureStore } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { Provider } from "react-redux";
import { CameraEventLog } from "@/parts/camera-events/camera-event-log";
import { receivedEvents, updateTime } from "@/state/camera-events/actions";
import { receiveCameraEvents } from "@/state/cameras/actions";
import { rootReducer } from "@/state/root-reducer";
import { median } from "../median";
import { FRAMES, longestFrame, nextFrame } from "./open-home";

const ROUNDS = 15;
const DAYS = 28;
/**
 * In seconds, as the events' timestamps are.
 */
const DAY = 86_400;

const store = configureStore({
  reducer: rootReducer,
  // The toolkit's development checks would add work that grows with the number of events.
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

/** A camera that has noticed so many things in the last weeks, all of which are known. */
function addCamera(id: string, count: number) {
  const currentTime = DateTime.now();
  // Three days earlier than the events can reach, so that the known stretch covers the oldest one.
  const from = currentTime.minus({ days: DAYS + 3 });
  const events = Array.from({ length: count }, (_, place) => {
    // Spreads the events evenly over 28 days, newest first. With 100 events they are 24,192
    // seconds apart, with 1,000 about 2,419.
    const startTimestamp = Math.floor(currentTime.toSeconds() - (place * DAYS * DAY) / count);
    return {
      ...{ eventId: `${id}-${place}`, cameraId: id, eventType: "MOTION_ALL", hasRecording: true },
      ...{ startTimestamp, endTimestamp: startTimestamp + 20, recordingState: "COMPLETE" as const },
    };
  });
  store.dispatch(updateTime({ id, currentTime, eventLogClass: "CAMERA" }));
  store.dispatch(receiveCameraEvents({ id, data: { events }, mergeIn: false }));
  const stretch = { id, from, to: currentTime, isAscending: false };
  store.dispatch(receivedEvents({ ...stretch, hasMore: false, mergeIn: false }));
}

function openPage() {
  const page = document.createElement("div");
  document.body.append(page);
  // The fixed height makes a long log scroll within the page rather than stretch it.
  Object.assign(page.style, { width: "390px", height: "480px", display: "flex" });
  return page;
}

/** Draws the log, and tells how long it takes until the browser has done so. */
function open(id: string) {
  const page = openPage();
  const root = createRoot(page);
  const start = performance.now();
  flushSync(() =>
    root.render(
      <Provider store={store}>
        <CameraEventLog id={id} />
      </Provider>,
    ),
  );
  // Forces the layout, which would otherwise come after the clock has been read.
  void page.offsetHeight;
  const time = performance.now() - start;
  // Left to the caller, because the scrolling below needs a log that stays open.
  const close = () => {
    root.unmount();
    page.remove();
  };
  return { time, page, close };
}

/** Something that moves all the time, as a live picture does. */
async function showLivePicture() {
  const canvas = document.createElement("canvas");
  Object.assign(canvas, { width: 1280, height: 720 });
  const context = canvas.getContext("2d");
  const draw = () => {
    // Paints in the colour that the previous call has set. The new colour below is for the next
    // one.
    context?.fillRect(Math.random() * 1200, Math.random() * 700, 40, 40);
    if (context) context.fillStyle = `hsl(${Math.random() * 360} 60% 50%)`;
  };
  // Every 40 ms is 25 times a second, the rate at which the stream is captured.
  const timer = setInterval(draw, 40);
  const video = document.createElement("video");
  // Browsers let a muted video play without a click, and nobody clicks here.
  Object.assign(video, { muted: true, srcObject: canvas.captureStream(25) });
  video.style.width = "390px";
  document.body.prepend(video);
  await video.play();
  return () => {
    clearInterval(timer);
    video.remove();
  };
}

const times: Record<"small" | "large", number[]> = { small: [], large: [] };
for (let round = 0; round < ROUNDS; round += 1) {
  for (const [size, count] of [["small", 100] as const, ["large", 1000] as const]) {
    // Filling the store comes before `open` and so isn't timed.
    addCamera(`${size}-${round}`, count);
    const { time, close } = open(`${size}-${round}`);
    times[size].push(time);
    close();
  }
}

const hideLivePicture = await showLivePicture();
/**
 * The camera from the first round is still in the store with its 1,000 events.
 */
const { page, close } = open("large-0");
/**
 * Finds the scrolling element by its tall content, as it has no name to go by. The bound is far
 * above the page's 480 pixels.
 */
const list = [...page.querySelectorAll("div")].find(({ scrollHeight }) => scrollHeight > 10_000);
if (!list) throw new Error("The log has no list");
// Lets the work that follows the opening pass, so that it doesn't count as a frame at rest.
for (let frame = 0; frame < FRAMES; frame += 1) await nextFrame();
const still = await longestFrame(() => {});
/**
 * Differs from the measurement at rest only in this step, so the difference comes from scrolling.
 */
const scrolling = await longestFrame(() => {
  list.scrollTop += 60;
});
close();
hideLivePicture();
Object.assign(window, {
  result: { small: median(times.small), large: median(times.large), still, scrolling },
});
