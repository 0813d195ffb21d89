/*
 * Compares 1,000 cells with plain rows in one root. The plain rows are drawn and scrolled first,
 * then the cells are drawn twice while new styles are counted, and at last the cells are scrolled.
 * The order matters, since each count is a running total and is read as the difference from the
 * one before.
 */
import type { ReactNode } from "react";
import { flushSync } from "react-dom";
import { createRoot } from "react-dom/client";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import * as CellText from "@/components/base-cell/text-layouts";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { Selection } from "@/components/cell/selection-rows";
import { median } from "../median";

const ROWS = 1000;
const ROW_HEIGHT = 72;
/**
 * The plain rows are 72,000 pixels high, so one way through them takes about 120 frames.
 */
const PIXELS_A_FRAME = 600;

const plain = StyleSheet.create({ row: { height: ROW_HEIGHT } });

const drawPlain = (place: number) => (
  <View key={place} style={plain.row}>
    <Text>Row</Text>
  </View>
);

/** New handlers each time, so that no row is left as it was. */
function drawCell(place: number) {
  const title = `Row ${place}`;
  const press = () => {};
  // Mixes three kinds of cells by place. The kind and the key stay the same on the next drawing,
  // so React updates the rows rather than mounting them anew.
  if (place % 3 === 0) return <SingleLineToggle key={place} text={title} isToggleActive onPress={press} />;
  if (place % 3 === 1) return <Selection key={place} label={title} value="Value" onPress={press} />;
  return (
    <CellText.IconTitleSubIcon key={place} title={title} subtitle="Subtitle" icon="HOME" onPress={press} />
  );
}

const page = document.getElementById("root") as HTMLElement;
const root = createRoot(page);

/**
 * Finishes before it returns, so the styles can be counted right after it.
 */
const draw = (drawRow: (place: number) => ReactNode) =>
  flushSync(() =>
    root.render(<ScrollView>{Array.from({ length: ROWS }, (_, place) => drawRow(place))}</ScrollView>),
  );

const nextFrame = () => new Promise<number>(requestAnimationFrame);

/** The longest time between two frames on one way through the list. */
async function longestFrameOnce(): Promise<number> {
  const list = page.firstElementChild as HTMLElement;
  list.scrollTop = 0;
  // Gives the drawing and the jump to the top time to settle before frames are timed.
  for (let frame = 0; frame < 20; frame += 1) await nextFrame();
  let longest = 0;
  let last = await nextFrame();
  // Stops a pixel early, as a fractional scroll position may never reach the exact end and the
  // loop would go on for ever.
  while (list.scrollTop + list.clientHeight < list.scrollHeight - 1) {
    list.scrollTop += PIXELS_A_FRAME;
    const now = await nextFrame();
    longest = Math.max(longest, now - last);
    last = now;
  }
  return longest;
}

/** One frame may be late because of anything else on the machine, but seldom on most ways. */
const longestFrame = async () =>
  median([await longestFrameOnce(), await longestFrameOnce(), await longestFrameOnce()]);

let madeStyles = 0;
const { create } = StyleSheet;
// Counts the named styles of each later call. What the imported modules create while loading has
// already run and isn't counted.
StyleSheet.create = (styles) => {
  madeStyles += Object.keys(styles).length;
  return create(styles);
};

const countRules = () => [...document.styleSheets].reduce((sum, sheet) => sum + sheet.cssRules.length, 0);
const countStyles = () => madeStyles + countRules();

draw(drawPlain);
const plainFrame = await longestFrame();
const before = countStyles();
draw(drawCell);
const first = countStyles();
draw(drawCell);
const again = countStyles();
// A style that isn't made beforehand ends in the element itself.
const inline = page.firstElementChild?.querySelectorAll("div[style]").length ?? 0;
const cellFrame = await longestFrame();

// With totals of 40, 100 and 100 and no inline styles, the first drawing made 60 styles and the
// second 0.
Object.assign(window, {
  result: { plainFrame, cellFrame, first: first - before, again: again - first + inline },
});
