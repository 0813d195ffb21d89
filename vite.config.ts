import { existsSync, readFileSync } from "node:fs";
import react from "@vitejs/plugin-react";
import { defineConfig } from "vite";
import { codeFiles } from "./scripts/code-files.ts";
import { cacheFolder, ports } from "./scripts/ports.ts";
import {
  compileEarly,
  contentSecurityPolicy,
  preloadApp,
  sampleHome,
  serviceWorker,
} from "./scripts/vite-plugins.ts";

const { version, browserslist } = JSON.parse(readFileSync("package.json", "utf8"));

/** Addresses and keys of the real services, by environment. The file is never committed. */
const SETTINGS_FILE = "environments.settings.json";
const settings = existsSync(SETTINGS_FILE) ? JSON.parse(readFileSync(SETTINGS_FILE, "utf8")) : {};

/** Developers choose among all environments. Whoever gets a build learns only of its own. */
function environmentOf(isBuild: boolean) {
  const environment = process.env.CORVEL_ENVIRONMENT ?? (isBuild ? "production" : "local");
  const own = { shared: settings.shared, [environment]: settings[environment] };
  const isForService = isBuild && environment !== "local";
  if (isForService && !settings.shared?.webPush && !settings[environment]?.webPush)
    process.stdout.write(`No "webPush" for ${environment} in ${SETTINGS_FILE}: no notification will show.\n`);
  return {
    __ENVIRONMENT_SETTINGS__: JSON.stringify(isBuild ? own : settings),
    __DEFAULT_ENVIRONMENT__: JSON.stringify(environment),
    __IS_FOR_SERVICE__: JSON.stringify(isForService),
  };
}

export default defineConfig(({ command }) => ({
  plugins: [react(), compileEarly, preloadApp, sampleHome, contentSecurityPolicy, serviceWorker],
  resolve: {
    tsconfigPaths: true,
    alias: [{ find: /^react-native$/, replacement: "react-native-web" }],
  },
  define: {
    __APP_VERSION__: JSON.stringify(version),
    __BUILD_NUMBER__: JSON.stringify(process.env.BUILD_NUMBER ?? "1"),
    __BUNDLE_ID__: JSON.stringify(
      process.env.CORVEL_BUNDLE_ID ?? (command === "serve" ? "com.corvel.app.beta" : "com.corvel.app"),
    ),
    ...environmentOf(command === "build"),
    __HOME_PORT__: ports.home,
    global: "globalThis",
  },
  cacheDir: cacheFolder("vite"),
  server: { port: ports.app, strictPort: true, host: true },
  build: {
    target: browserslist.map((browser: string) => browser.replace(" ", "")),
    chunkSizeWarningLimit: 900,
    rolldownOptions:
      command === "build"
        ? {
            output: {
              codeSplitting: { groups: codeFiles, includeDependenciesRecursively: false },
            },
          }
        : {},
  },
}));
