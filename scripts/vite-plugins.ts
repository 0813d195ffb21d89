import { execFileSync } from "node:child_process";
import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import type { Plugin } from "vite";

/** What a first launch shows is fetched together with the small entry, not after it. */
const FIRST_CHUNKS = ["run", "login-screen"];

export const preloadApp: Plugin = {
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

/** Adds the service worker, which keeps all files of the release on the phone. */
export const serviceWorker: Plugin = {
  name: "service-worker",
  apply: "build",
  generateBundle: {
    order: "post",
    handler(_, bundle) {
      const built = Object.keys(bundle).filter((file) => !file.endsWith(".html"));
      const files = ["/", ...[...built, ...readdirSync("public")].map((file) => `/${file}`)];
      const release = createHash("sha256").update(files.join()).digest("hex").slice(0, 12);
      const code = readFileSync(new URL("service-worker.js", import.meta.url), "utf8");
      const source = `const RELEASE = "${release}";\nconst FILES = ${JSON.stringify(files)};\n${code}`;
      this.emitFile({ type: "asset", fileName: "service-worker.js", source });
    },
  },
};

const SAMPLE_HOME = "virtual:sample-home";

/** The home that visitors try is the simulated one as it starts, so it always has every kind of device. */
export const sampleHome: Plugin = {
  name: "sample-home",
  resolveId: (id) => (id === SAMPLE_HOME ? `\0${id}` : undefined),
  load(id) {
    if (id !== `\0${SAMPLE_HOME}`) return undefined;
    const data = execFileSync(process.execPath, ["--import", "tsx", "scripts/sample-home.ts"], {
      encoding: "utf8",
      maxBuffer: 64 * 1024 * 1024,
    });
    return `export default ${data}`;
  },
};
