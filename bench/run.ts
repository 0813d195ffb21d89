import { readdirSync } from "node:fs";
import { join } from "node:path";
import { build, preview } from "vite";
import { launchChromium } from "../e2e/chromium.ts";
import { cacheFolder, ports } from "../scripts/ports.ts";
import { measureChannel } from "./channel.ts";
import type { Figure, Measure } from "./figure.ts";
import { pageMeasures } from "./page-figures.ts";
import { measureLastHome, measureStart } from "./start.ts";

const wanted = process.argv[2] ?? "";
const measures: (readonly [name: string, Measure])[] = [
  ["start", measureStart],
  ["lasthome", measureLastHome],
  ...pageMeasures,
  ["channel", measureChannel],
];
const root = join(import.meta.dirname, "..");

function print({ name, value, baseline, unit, limit }: Figure): boolean {
  const ratio = value / baseline;
  const isKept = "ratio" in limit ? ratio <= limit.ratio : value <= limit.value;
  const allowed = "ratio" in limit ? `${limit.ratio} times` : `${limit.value} ${unit}`;
  const shown = (number: number) => Number(number.toPrecision(3));
  console.log(
    `${isKept ? "ok  " : "over"} ${name}: ${shown(ratio)} times (${shown(value)} ${unit} to ${shown(baseline)} ${unit}; at most ${allowed})`,
  );
  return isKept;
}

/** Builds pages as they are released and serves them. */
async function serve(port: number, ...pages: string[]) {
  const outDir = join(root, cacheFolder("bench"), String(port));
  const config = { root, configFile: join(root, "vite.config.ts"), logLevel: "warn" } as const;
  const input = pages.map((page) => join(root, page));
  await build({ ...config, build: { outDir, emptyOutDir: true, rolldownOptions: { input } } });
  return preview({ ...config, build: { outDir }, preview: { port, strictPort: true } });
}

process.env.CORVEL_ENVIRONMENT = "local";
const pages = readdirSync(join(root, "bench/pages")).filter((file) => file.endsWith(".html"));
const servers = [
  await serve(ports.preview, "index.html"),
  await serve(ports.benchPages, ...pages.map((page) => `bench/pages/${page}`)),
];
const browser = await launchChromium();
const areKept: boolean[] = [];
for (const [, measure] of measures.filter(([name]) => name.includes(wanted)))
  areKept.push(...(await measure(browser)).map(print));
await browser.close();
await Promise.all(servers.map((server) => server.close()));
process.exitCode = areKept.every(Boolean) ? 0 : 1;
