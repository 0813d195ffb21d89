/*
 * Describes as data what each measuring page yields, and builds one measure a page from that. A
 * row names the keys under which the page leaves its value and its baseline. When a measure runs,
 * it opens its page once, looks up the keys of all its rows in that one result and gives a
 * finished figure for each row. A new figure therefore needs a row here and matching keys in the
 * page's result.
 */
import { type Figure, type Measure, resultOf } from "./figure.ts";
import { median } from "./median.ts";

type Limit = Figure["limit"];
/**
 * A figure before its page has run: name and unit are final, while value and baseline are still
 * keys to look up.
 */
interface Row extends Pick<Figure, "name" | "unit"> {
  /** By the names in the page's result. Of several measurements the median counts. */
  value: string;
  baseline: string;
  /**
   * A function serves where the limit depends on what the baseline turns out to be, which is known
   * only after the run.
   */
  limit: Limit | ((baseline: number) => Limit);
}

/** What the pages in `bench/pages/` measure, by the names of their files. */
const pages: Record<string, Row[]> = {
  "attribute-change": [
    {
      name: "One attribute change in a home of 2,000 nodes, against one of 100",
      value: "large",
      baseline: "small",
      unit: "ms",
      limit: { ratio: 3 },
    },
  ],
  "home-decoding": [
    {
      name: "Decoding a node in a home of 2,000 nodes, against one of 100",
      value: "large",
      baseline: "small",
      unit: "µs",
      limit: { ratio: 1.5 },
    },
    {
      name: "Products and devices that one change makes anew in a home of 2,000 nodes, against one of 100",
      value: "remadeInLarge",
      baseline: "remadeInSmall",
      unit: "items",
      limit: { ratio: 1 },
    },
  ],
  snapshot: [
    {
      name: "Longest work while the snapshot of 200 devices is written, against an idle page",
      value: "writing",
      baseline: "idle",
      unit: "ms",
      limit: { value: 50 },
    },
    {
      name: "Longest work after each report of a device, with 2,000 nodes, against an idle page",
      value: "reporting",
      baseline: "idle",
      unit: "ms",
      limit: { value: 50 },
    },
  ],
  navigation: [
    {
      name: "Code that the table of all screens loads, against one screen's",
      value: "tableSize",
      baseline: "screenSize",
      unit: "kB",
      limit: { ratio: 1 },
    },
    {
      name: "Opening a screen whose code is there, against drawing its content",
      value: "opened",
      baseline: "plain",
      unit: "frames",
      // An allowance of two frames on top of the baseline, which neither a ratio nor a fixed value
      // can express. If plain drawing takes 3 frames, the limit is 5.
      limit: (plain) => ({ value: plain + 2 }),
    },
    {
      name: "Drawings of a hidden screen while the store changes, against a visible one",
      value: "hiddenDrawings",
      baseline: "visibleDrawings",
      unit: "drawings",
      limit: { value: 0 },
    },
  ],
  dashboard: [
    {
      name: "Drawing the dashboard of 200 products, against one of 20",
      value: "large",
      baseline: "small",
      unit: "ms",
      limit: { ratio: 2 },
    },
    {
      name: "Cards that one device's change draws, against all that are drawn",
      value: "drawnCards",
      baseline: "cards",
      unit: "cards",
      limit: { value: 1 },
    },
  ],
  heating: [
    {
      name: "Longest frame while the heating dial turns, against an idle page",
      value: "turning",
      baseline: "idle",
      unit: "ms",
      limit: { value: 50 },
    },
    {
      name: "Opening the schedule editor of a full week, against an empty one",
      value: "full",
      baseline: "empty",
      unit: "ms",
      limit: { ratio: 1.5 },
    },
  ],
  "heating-history": [
    {
      name: "Turning a page of a heating history of 800 days, against one of 10",
      value: "long",
      baseline: "short",
      unit: "ms",
      limit: { ratio: 1.5 },
    },
  ],
  "charging-history": [
    {
      name: "Opening the summary of 2,000 charges, against that of 20",
      value: "large",
      baseline: "small",
      unit: "ms",
      limit: { ratio: 1.5 },
    },
  ],
  lights: [
    {
      name: "Longest frame while a light's arch is dragged, against an idle page",
      value: "dragging",
      baseline: "idle",
      unit: "ms",
      limit: { value: 50 },
    },
  ],
  tank: [
    {
      name: "Longest frame while a tank's slider is dragged, against an idle page",
      value: "dragging",
      baseline: "idle",
      unit: "ms",
      limit: { value: 50 },
    },
  ],
  watch: [
    {
      name: "A burst of reports on an iPhone with a watch, against one without",
      value: "withWatch",
      baseline: "without",
      unit: "ms",
      limit: { ratio: 1.1 },
    },
  ],
  cells: [
    {
      name: "Longest frame while a list of 1,000 cells scrolls, against plain rows",
      value: "cellFrame",
      baseline: "plainFrame",
      unit: "ms",
      limit: { value: 50 },
    },
    {
      name: "New styles when 1,000 cells are drawn again, against the first time",
      value: "again",
      baseline: "first",
      unit: "styles",
      limit: { value: 0 },
    },
  ],
  "event-log": [
    {
      name: "Opening a log of 1,000 events, against one of 10",
      value: "large",
      baseline: "small",
      unit: "ms",
      limit: { ratio: 4 },
    },
  ],
  "camera-log": [
    {
      name: "Opening a camera's log of 1,000 events, against one of 100",
      value: "large",
      baseline: "small",
      unit: "ms",
      limit: { ratio: 2 },
    },
    {
      name: "Longest frame while a camera's log scrolls beside a live picture, against one at rest",
      value: "scrolling",
      baseline: "still",
      unit: "ms",
      limit: { value: 50 },
    },
  ],
  "alarm-report": [
    {
      name: "Opening an alarm's report of 500 events, against one of 10",
      value: "large",
      baseline: "small",
      unit: "ms",
      limit: { ratio: 2 },
    },
  ],
  protocol: [
    {
      name: "Decoding the hub's commonest messages, against the library's own classes",
      value: "reading",
      baseline: "libraryReading",
      unit: "µs",
      limit: { ratio: 1.2 },
    },
    {
      name: "Encoding the hub's commonest messages, against the library's own classes",
      value: "writing",
      baseline: "libraryWriting",
      unit: "µs",
      limit: { ratio: 1.2 },
    },
  ],
  icons: [
    {
      name: "Drawing 200 icons, against bare svg elements with the same paths",
      value: "icons",
      baseline: "bare",
      unit: "ms",
      limit: { ratio: 1.3 },
    },
  ],
};

/**
 * Binds a page and its rows, and gives the function that measures. Nothing is opened until that
 * function gets a browser, so building the list of measures costs nothing.
 */
const measurePage =
  (page: string, rows: readonly Row[]): Measure =>
  async (browser) => {
    // Asked for once for all rows, so that the figures of a page come from the same run. The type
    // is only a claim: a misspelt key in a row isn't noticed by the compiler.
    const result = await resultOf<Record<string, number | number[]>>(browser, page);
    // Lets a row name a single number or a list alike. 7 becomes [7], whose median is 7, and [3,
    // 9, 4] stays flat and gives 4. A key that the result lacks is read as NaN, not as 0, which
    // would look like a very good value.
    const read = (key: string) => median([result[key] ?? Number.NaN].flat());
    // Takes the keys and the limit out of the row, so that `row` holds just the name and the unit,
    // and no key gets into the figure in place of a number.
    return rows.map(({ value, baseline: key, limit, ...row }) => {
      // Read before the figure is put together, since a limit that is a function needs it, too.
      const baseline = read(key);
      return {
        ...row,
        value: read(value),
        baseline,
        limit: typeof limit === "function" ? limit(baseline) : limit,
      };
    });
  };

/**
 * Pairs of a page's name and its measure, in the order of the table above. Without `as const`,
 * each pair would be typed as an array of either kind rather than as a name followed by a measure.
 */
export const pageMeasures = Object.entries(pages).map(
  ([page, rows]) => [page, measurePage(page, rows)] as const,
);
