import { existsSync, readFileSync } from "node:fs";
import react from "@vitejs/plugin-react";
import { defineConfig, type Plugin } from "vite";

const { version } = JSON.parse(readFileSync("package.json", "utf8"));

/** Addresses and keys of the real services, by environment. The file is never committed. */
const SETTINGS_FILE = "environments.settings.json";
const settings = existsSync(SETTINGS_FILE) ? JSON.parse(readFileSync(SETTINGS_FILE, "utf8")) : {};

/** What a first launch shows is fetched together with the small entry, not after it. */
const FIRST_CHUNKS = ["run", "login-screen"];

const preloadApp: Plugin = {
  name: "preload-app",
  transformIndexHtml: {
    order: "post",
    handler(_, { path, bundle = {} }) {
      if (path !== "/index.html") return [];
      const files = new Set<string>();
      const add = (file: string) => {
        const chunk = bundle[file];
        if (chunk?.type !== "chunk" || files.has(file)) return;
        files.add(file);
        chunk.imports.forEach(add);
      };
      for (const [file, chunk] of Object.entries(bundle)) {
        if (chunk.type === "chunk" && FIRST_CHUNKS.includes(chunk.name)) add(file);
      }
      return [...files].map((file) => ({
        tag: "link",
        attrs: { rel: "modulepreload", crossorigin: true, href: `/${file}` },
        injectTo: "head" as const,
      }));
    },
  },
};

export default defineConfig(({ command }) => ({
  plugins: [react(), preloadApp],
  resolve: {
    tsconfigPaths: true,
    alias: [{ find: /^react-native$/, replacement: "react-native-web" }],
  },
  // Found only after the sign-in, they would make the development server start the page anew.
  optimizeDeps: { include: ["amazon-cognito-identity-js", "mqtt", "uuid", "long", "protobufjs/minimal.js"] },
  define: {
    __APP_VERSION__: JSON.stringify(version),
    __BUILD_NUMBER__: JSON.stringify(process.env.BUILD_NUMBER ?? "1"),
    __ENVIRONMENT_SETTINGS__: JSON.stringify(settings),
    __DEFAULT_ENVIRONMENT__: JSON.stringify(
      process.env.CORVEL_ENVIRONMENT ?? (command === "serve" ? "local" : "production"),
    ),
    global: "globalThis",
  },
  server: { port: 5173, strictPort: true, host: true },
  build: { target: "es2022", chunkSizeWarningLimit: 900 },
}));
