/*
 * Measures what the navigation costs: the code that the screen table and the first screen load,
 * the frames until a pushed screen shows, and how often a covered screen is drawn. The order of
 * the steps matters, because a module is loaded once and counts for the step that first needs it.
 * That is why the app's modules are imported one after the other here and not at the top. The same
 * content is also shown by a plain state change, as a measure for the pushed screen. All numbers
 * go to window.result.
 */
import { configureStore } from "@reduxjs/toolkit";
import { useState } from "react";
import { createRoot } from "react-dom/client";
import { Text, View } from "react-native";
import { useSelector } from "react-redux";

/**
 * The sum of all scripts loaded so far, by their unpacked size, so the difference of two calls is
 * what came in between.
 */
const codeSize = () =>
  performance
    .getEntriesByType("resource")
    .filter(({ name }) => name.endsWith(".js"))
    .reduce((sum, entry) => sum + (entry as PerformanceResourceTiming).decodedBodySize, 0);

/** The code that a step loads, in kB. */
async function loadedBy(step: () => Promise<unknown>): Promise<number> {
  const before = codeSize();
  await step();
  return (codeSize() - before) / 1000;
}

const tableSize = await loadedBy(() => import("@/features"));
const { screens } = await import("@/navigation/screen-table");
const { screenIds } = await import("@/navigation/screen-ids");
const screenSize = await loadedBy(async () => screens.get(screenIds.postAuth)?.());

/**
 * Imported after both sizes are taken, so that this code is in neither of them.
 */
const { corvelNavigate } = await import("@/navigation/corvel-navigate");
const { StackView } = await import("@/navigation/stack-view");
const { withProvider } = await import("@/screens/shell/with-provider");
const { phoneReducer } = await import("@/state/phone-reducer");
const { setIsOnline } = await import("@/state/network/actions");

const ROUNDS = 15;
const CHANGES = 100;
const store = configureStore({
  reducer: phoneReducer,
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

const Content = () => (
  <View>
    {Array.from({ length: 100 }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: nothing moves
      <Text key={place}>Row</Text>
    ))}
    <Text testID="content">Content</Text>
  </View>
);

let drawings = 0;
function Home() {
  // The value isn't used, but selecting it makes Home draw again whenever it changes.
  useSelector((state: ReturnType<typeof phoneReducer>) => state.network.isOnline);
  drawings += 1;
  return <Text>Home</Text>;
}

/**
 * Plain puts its own setter here when it is drawn, which lets the code outside of React show and
 * hide the content.
 */
let showPlain = (_isShown: boolean) => {};
function Plain() {
  const [isShown, setIsShown] = useState(false);
  showPlain = setIsShown;
  return isShown && <Content />;
}

const nextFrame = () => new Promise(requestAnimationFrame);

/**
 * Gives 0 if the step has already drawn the content. Older content must be gone before the call,
 * or it would be found at once.
 */
async function framesUntilShown(step: () => void): Promise<number> {
  step();
  let frames = 0;
  while (!document.querySelector("[data-testid=content]")) {
    await nextFrame();
    frames += 1;
  }
  return frames;
}

/** How often the home is drawn while the store changes. */
async function drawingsWhileChanging(): Promise<number> {
  const before = drawings;
  for (let change = 0; change < CHANGES; change += 1) {
    // Switches between true and false, so that each change differs from the one before.
    store.dispatch(setIsOnline(change % 2 === 0));
    // Gives React a chance to draw between two changes, which it could otherwise join into one
    // drawing.
    await new Promise((resolve) => setTimeout(resolve));
  }
  return drawings - before;
}

const { login, faq } = screenIds;
// The two screens are replaced in the table before the first of them becomes the root.
screens.set(login, async () => Home);
screens.set(faq, async () => Content);
await corvelNavigate.setRoot(login);

const page = document.getElementById("root") as HTMLElement;
const wrap = (screen: Parameters<typeof withProvider>[0], id: string) => withProvider(screen, store, id);
createRoot(page).render(
  <>
    <StackView wrap={wrap} Waiting={() => null} />
    <Plain />
  </>,
);
while (drawings === 0) await nextFrame();

const opened: number[] = [];
const plain: number[] = [];
for (let round = 0; round < ROUNDS; round += 1) {
  plain.push(await framesUntilShown(() => showPlain(true)));
  showPlain(false);
  await nextFrame();
  await nextFrame();
  opened.push(await framesUntilShown(() => void corvelNavigate.push(faq)));
  await corvelNavigate.pop();
  while (document.querySelector("[data-testid=content]")) await nextFrame();
}
/**
 * Counted first with Home on top and then once more with the other screen pushed over it.
 */
const visibleDrawings = await drawingsWhileChanging();
await corvelNavigate.push(faq);
await nextFrame();
const hiddenDrawings = await drawingsWhileChanging();

// The first of the 15 rounds is dropped from both lists, which leaves 14.
Object.assign(window, {
  result: {
    tableSize,
    screenSize,
    opened: opened.slice(1),
    plain: plain.slice(1),
    visibleDrawings,
    hiddenDrawings,
  },
});
