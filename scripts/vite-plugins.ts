import { execFileSync } from "node:child_process";
import { createHash } from "node:crypto";
import { readdirSync, readFileSync, statSync } from "node:fs";
import { join } from "node:path";
import type { Plugin } from "vite";
import { firstChunks } from "./code-files.ts";

/** What a first launch shows is fetched together with the small entry, not after it. */
const FIRST_CHUNKS = ["first-screen", "run", "login-screen"];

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
      const chunks = Object.entries(bundle).flatMap(([file, chunk]) =>
        chunk.type === "chunk" ? [{ ...chunk, file }] : [],
      );
      for (const { name, file } of chunks) if (FIRST_CHUNKS.includes(name)) add(file);
      // The page itself preloads what the entry imports.
      const own = chunks.find(({ isEntry }) => isEntry)?.imports ?? [];
      return [...files]
        .filter((file) => !own.includes(file))
        .map((file) => ({
          tag: "link",
          attrs: { rel: "modulepreload", crossorigin: true, href: `/${file}` },
          injectTo: "head" as const,
        }));
    },
  },
};

/**
 * The page runs only the scripts of its own server, and what stood in it when it was built. Pictures, videos, frames and
 * connections may come from anywhere, since the services are elsewhere. Who may frame the app only the server can say, by a
 * header.
 */
const writePolicy = (page: string) => {
  const own = [...page.matchAll(/<script>(.*?)<\/script>/gs)].map(([, code = ""]) => {
    const hash = createHash("sha256").update(code).digest("base64");
    return ` 'sha256-${hash}'`;
  });
  return `script-src 'self'${own.join("")}; object-src 'none'`;
};

/** The development server has scripts in the page itself, so only a built app has the policy. */
export const contentSecurityPolicy: Plugin = {
  name: "content-security-policy",
  apply: "build",
  transformIndexHtml: (page, { path }) =>
    path === "/index.html"
      ? [
          {
            tag: "meta",
            attrs: { "http-equiv": "Content-Security-Policy", content: writePolicy(page) },
            injectTo: "head-prepend",
          },
        ]
      : [],
};

const PUBLIC = "public";
/** What a server can hand out of this folder. It has no answer for a folder itself. */
const readPublicFiles = () =>
  readdirSync(PUBLIC, { recursive: true, encoding: "utf8" })
    .filter((path) => statSync(join(PUBLIC, path)).isFile())
    .map((path) => ({ path: path.replaceAll("\\", "/"), content: readFileSync(join(PUBLIC, path)) }));

/** Adds the service worker, which keeps all files of the release on the phone. */
export const serviceWorker: Plugin = {
  name: "service-worker",
  apply: "build",
  generateBundle: {
    order: "post",
    handler(_, bundle) {
      const others = readPublicFiles();
      // A page comes from the server, but for the app's own, which the worker treats by itself.
      const files = [...Object.keys(bundle), ...others.map(({ path }) => path)]
        .filter((file) => !file.endsWith(".html"))
        .map((file) => `/${file}`);
      // The names of built files tell of their content, those of the page and of other files don't.
      const page = bundle["index.html"];
      const content = [page?.type === "asset" ? page.source : "", ...others.map((file) => file.content)];
      const hash = createHash("sha256").update(files.join());
      for (const part of content) hash.update(part);
      const release = hash.digest("hex").slice(0, 12);
      const entry = Object.values(bundle).find((file) => file.type === "chunk" && file.isEntry)?.fileName;
      const constants = { RELEASE: release, ENTRY: entry, FILES: files };
      const lines = Object.entries(constants).map(
        ([name, value]) => `const ${name} = ${JSON.stringify(value)};\n`,
      );
      const code = readFileSync(new URL("service-worker.js", import.meta.url), "utf8");
      const source = lines.join("") + code;
      this.emitFile({ type: "asset", fileName: "service-worker.js", source });
    },
  },
};

/** Most of what these files hold is called at once. Browsers that know this line compile it while it is still loading. */
export const compileEarly: Plugin = {
  name: "compile-early",
  generateBundle: {
    order: "post",
    handler(_, bundle) {
      for (const chunk of Object.values(bundle)) {
        if (chunk.type !== "chunk" || !firstChunks.includes(chunk.name)) continue;
        chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`;
      }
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
