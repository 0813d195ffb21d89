import { join } from "node:path";
import { build, type Plugin } from "vite";
import { cacheFolder, ports } from "../scripts/ports";

const root = join(import.meta.dirname, "..");

/** Builds the app as it is released, for whichever simulated home runs beside the page's server. */
export async function buildApp(
  folder: string,
  buildNumber = "1",
  plugins: Plugin[] = [],
  define: Record<string, string> = {},
): Promise<void> {
  // The test runner has set another mode, in which the build would not be the released one.
  process.env.NODE_ENV = "production";
  process.env.CORVEL_ENVIRONMENT = "local";
  process.env.BUILD_NUMBER = buildNumber;
  await build({
    root,
    configFile: join(root, "vite.config.ts"),
    logLevel: "warn",
    plugins,
    define: { __HOME_PORT__: `(location.port - ${ports.preview - ports.home})`, ...define },
    build: { outDir: join(root, cacheFolder(folder)), emptyOutDir: true },
  });
}
