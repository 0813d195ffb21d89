import { join } from "node:path";
import { build, preview } from "vite";
import { startSimulatedHome } from "../simulator/server";
import { launchChromium } from "./chromium";

const root = join(import.meta.dirname, "..");
const outDir = join(root, ".cache/e2e");

/** Builds the app for the simulated home and serves both, as a phone would meet them. */
export default async function setUp() {
  // Says at once how to get a browser where there is none.
  await (await launchChromium()).close();
  process.env.CORVEL_ENVIRONMENT = "local";
  const configFile = join(root, "vite.config.ts");
  await build({ root, configFile, logLevel: "warn", build: { outDir, emptyOutDir: true } });
  const server = await preview({
    root,
    configFile,
    logLevel: "warn",
    build: { outDir },
    preview: { port: 4173, strictPort: true },
  });
  const home = await startSimulatedHome({ port: 3001 });
  return async () => {
    await home.close();
    await server.close();
  };
}
