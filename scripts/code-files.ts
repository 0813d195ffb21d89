import { readdirSync } from "node:fs";

interface ModuleGraph {
  getModuleInfo(id: string): { importedIds: string[]; dynamicallyImportedIds: string[] } | null;
}

/** The library's index names these too, but the first screen doesn't use them. */
const LATER =
  /react-native-web\/dist\/exports\/(Animated|FlatList|PanResponder|SectionList|VirtualizedList)\//;

/** The modules and all that they import at once. */
function reach(roots: readonly string[], graph: ModuleGraph, leftOut?: RegExp): Set<string> {
  const reached = new Set<string>();
  const waiting = [...roots];
  for (let id = waiting.pop(); id; id = waiting.pop()) {
    if (reached.has(id) || leftOut?.test(id)) continue;
    reached.add(id);
    waiting.push(...(graph.getModuleInfo(id)?.importedIds ?? []));
  }
  return reached;
}

const SOURCE = new URL("../src/", import.meta.url).pathname;
const sources = readdirSync(SOURCE, { recursive: true, encoding: "utf8" });

type Roots = readonly (string | RegExp)[];

const findAll = (roots: Roots) =>
  roots.flatMap((root) => {
    const found = sources.filter((path) => (typeof root === "string" ? path === root : root.test(path)));
    if (found.length === 0) throw new Error(`${root} names no file any more`);
    return found.map((path) => SOURCE + path);
  });

/** Whatever features bring once the home shows. */
const findOnDemand = (graph: ModuleGraph) =>
  findAll([/^state\/[^/]+\/on-demand\.ts$/]).flatMap(
    (id) => graph.getModuleInfo(id)?.dynamicallyImportedIds ?? [],
  );

/** Puts what these files need into one file of that name. Other pages than the app's have a first screen of their own. */
function chunkOf(name: string, roots: Roots | typeof findOnDemand, leftOut?: RegExp) {
  let ids: Set<string> | undefined;
  return (id: string, graph: ModuleGraph): string | null => {
    if (!graph.getModuleInfo(`${SOURCE}main.ts`)) return null;
    ids ??= reach(typeof roots === "function" ? roots(graph) : findAll(roots), graph, leftOut);
    return ids.has(id) ? name : null;
  };
}

const START = chunkOf("start", ["main.ts"]);

/**
 * A phone waits for each file. What the first screen needs comes in two, the small entry's part and the rest; what the
 * last known home needs on top of that is one more.
 */
const FIRST = {
  // The entry can't begin without what loads further code.
  start: (id: string, graph: ModuleGraph) =>
    id.includes("vite/preload-helper") ? "start" : START(id, graph),
  "first-screen": chunkOf("first-screen", ["run.tsx", "screens/login/login-screen.tsx"], LATER),
  home: chunkOf("home", ["app/home-part.ts", "state/home-workflows.ts", "screens/dashboard/dashboard.tsx"]),
};

export const firstChunks = Object.keys(FIRST);

/** What is used together comes in one file, too. Each takes what those before it don't have. */
const NEXT: Record<string, Parameters<typeof chunkOf>[1]> = {
  channel: [/^channel\/(connection|node-writes)\.ts$/],
  // A home asks for these once it shows.
  "home-at-rest": [
    /^state\/(energy-tariffs|firmware-update|heating-alerts|offers|troubleshooting)\/workflows\.ts$/,
    "state/later-workflows.ts",
    "state/cameras/decorate-camera-nodes.ts",
    "state/cameras/write-settings.ts",
    "state/config/countries.ts",
    "state/phone-permissions/phone-state.ts",
  ],
  workflows: findOnDemand,
  heating: ["screens/heating-control/heating-control.tsx"],
  components: [/^components\/(?!calendar\/).*\.tsx$/],
  // Product pages and set-ups share these.
  pages: [
    "parts/install/step-page.tsx",
    "parts/support/device-offline.tsx",
    /^parts\/device-settings\/(device-picture|still-home|use-removal)\.tsx?$/,
  ],
  "event-log": [/^parts\/event-log\/.*\.tsx$/],
  settings: [/^screens\/[^/]+\/settings\.ts$/, /^screens\/device-settings\/[^/]+-settings\.tsx$/],
  "set-ups": [/^state\/[^/]+\/set-up-workflows\.ts$/, "screens/install/install.tsx"],
  automations: [
    "parts/automations/product-action-tab.tsx",
    /^screens\/automations\/(discover|my-actions)\.tsx$/,
  ],
  security: ["screens/security/dashboard.tsx"],
  cameras: [
    "screens/cameras/camera-page.tsx",
    /^state\/(cameras|camera-events|camera-live|latest-camera-events)\/workflows\.ts$/,
  ],
};

const files = [
  ...Object.entries(FIRST),
  ...Object.entries(NEXT).map(([name, roots]) => [name, chunkOf(name, roots)] as const),
];

/** In the order in which they take their modules. */
export const codeFiles = files.map(([debugName, name], index) => ({
  debugName,
  name,
  priority: files.length - index,
}));
