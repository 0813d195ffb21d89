import { join } from "node:path";
import { build } from "vite";
import { cacheFolder, ports } from "../scripts/ports";
import { startStaticServer } from "../scripts/static-server";
import { startSimulatedHome } from "../simulator/server";
import { launchChromium } from "./chromium";

const root = join(import.meta.dirname, "..");
const outDir = join(root, cacheFolder("e2e"));

/** Builds the app for the simulated home and serves both, as a phone would meet them. */
export default async function setUp() {
  // Says at once how to get a browser where there is none.
  await (await launchChromium()).close();
  // The test runner has set another mode, in which the build would not be the released one.
  process.env.NODE_ENV = "production";
  process.env.CORVEL_ENVIRONMENT = "local";
  const configFile = join(root, "vite.config.ts");
  await build({ root, configFile, logLevel: "warn", build: { outDir, emptyOutDir: true } });
  const home = await startSimulatedHome({ port: ports.home });
  const server = await startStaticServer(outDir, ports.preview);
  return async () => {
    await home.close();
    server.closeAllConnections();
    server.close();
  };
}
