/*
 * Measures how long the least possible redraw takes, from an action to the frame that shows it.
 * The store holds a single number and the page shows nothing else. The median of 21 rounds goes to
 * window.result.
 */
import { configureStore, createAction, createReducer } from "@reduxjs/toolkit";
import { createRoot } from "react-dom/client";
import { Provider, useSelector } from "react-redux";

const ROUNDS = 21;

const changed = createAction<number>("changed");
const store = configureStore({
  reducer: createReducer(0, (builder) => builder.addCase(changed, (_, { payload }) => payload)),
});

const Value = () => useSelector((value: number) => value);

createRoot(document.getElementById("root") as HTMLElement).render(
  <Provider store={store}>
    <Value />
  </Provider>,
);

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** The time from an action to the frame that shows what it has changed. */
async function measure(value: number): Promise<number> {
  await nextFrame();
  // Changes come at any time between two frames.
  await new Promise((resolve) => setTimeout(resolve, value % 16));
  const start = performance.now();
  store.dispatch(changed(value));
  // The store starts at 0 and the rounds count from 1, so the old text never equals the new value.
  while (document.body.textContent?.trim() !== String(value)) await nextFrame();
  // A frame's callback runs before that frame is painted, so the next callback comes after the
  // value could be seen.
  await nextFrame();
  return performance.now() - start;
}

const times: number[] = [];
for (let round = 1; round <= ROUNDS; round += 1) times.push(await measure(round));
const result = times.toSorted((a, b) => a - b)[Math.floor(ROUNDS / 2)];
Object.assign(window, { result });
