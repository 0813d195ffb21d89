import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";

/** What each room may import of `src`, besides itself and libraries. */
const LOWER = ["phone", "log", "storage"];
const HOME = ["protocol", "api", "nodes", "channel"];
const KIT = ["theme", "icons", "components"];
const FEATURES = [...LOWER, "texts", ...HOME, "navigation", "state"];
const ROOMS: Record<string, string[]> = {
  phone: [],
  log: ["phone"],
  storage: ["phone", "log"],
  texts: ["phone", "log"],
  // It gathers the translations of every room.
  languages: ["texts", "*"],
  protocol: [],
  api: [...LOWER, "protocol"],
  nodes: ["api", "protocol", "log", "phone"],
  channel: [...LOWER, "protocol", "api", "nodes"],
  navigation: ["phone", "log"],
  state: FEATURES,
  theme: [...KIT, "phone", "texts"],
  icons: [...KIT, "phone", "texts", "state", "nodes"],
  components: [...KIT, "phone", "log", "storage", "texts", "navigation", "state"],
  parts: [...KIT, ...FEATURES],
  screens: [...KIT, "parts", ...FEATURES],
  app: FEATURES,
  simulator: ["api", "protocol", "nodes"],
  // The page that shows the UI kit.
  e2e: [...KIT, "parts", ...FEATURES],
};

function listFiles(folder: string): string[] {
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) return listFiles(path);
    return /\.tsx?$/.test(entry.name) ? [path] : [];
  });
}

const IMPORT =
  /^\s*(?:import|export)\s+(type\s)?[^"';]*?from\s+"([^"]+)"|^import\s+"([^"]+)"|import(?:\.meta\.glob[^(]*)?\(\s*\[?\s*"([^"]+)"/gm;

/** The file in `src` that an import means, without its ending; nothing for a library. */
function target(file: string, path: string): string | undefined {
  if (path.startsWith("@/")) return path.slice(2);
  return path.startsWith(".") ? relative("src", join(dirname(file), path)) : undefined;
}

function complaint(file: string, path: string, isType: boolean): string | undefined {
  const isInside = file.startsWith("src/");
  const [room = "", feature] = (isInside ? relative("src", file) : file).split("/");
  const isEntry = isInside && feature === undefined;
  if (path.startsWith("../")) {
    // Only tests may run against the simulated home.
    return isInside && !/\.test\.tsx?$/.test(file) ? "src may not import what lies beside it" : undefined;
  }
  const [otherRoom = "", otherFeature] = path.split("/");
  const allowed = ROOMS[room];
  if (isEntry) return undefined;
  if (!allowed) return `${room} is no known room`;
  if (isInside && room === otherRoom) {
    const isForeignScreen = room === "screens" && feature !== otherFeature;
    return isForeignScreen ? `${feature} may not use the screens of ${otherFeature}` : undefined;
  }
  if (isType && path === "state/root-reducer") return undefined;
  return allowed.includes(otherRoom) ? undefined : `${room} may not import ${otherRoom}`;
}

const complaints = ["src", "simulator", "e2e"].flatMap(listFiles).flatMap((file) =>
  [...readFileSync(file, "utf8").matchAll(IMPORT)].flatMap(([, type, from, bare, dynamic]) => {
    const path = target(file, from ?? bare ?? dynamic ?? "");
    const reason = path && complaint(file, path, type !== undefined);
    return reason ? [`${file}: ${reason} (${path})`] : [];
  }),
);

for (const line of complaints) console.error(line);
if (complaints.length > 0) process.exit(1);
