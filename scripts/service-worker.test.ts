import { readFileSync } from "node:fs";
import { runInNewContext } from "node:vm";
import { expect, test } from "vitest";

const code = readFileSync(new URL("service-worker.js", import.meta.url), "utf8");
const FILES = Array.from({ length: 20 }, (_, place) => `/assets/${place}.js`);

/** A phone on which the worker runs, with a server that answers as it is told. */
function openPhone(answer: (path: string) => Response | Promise<Response>) {
  const stores = new Map<string, Map<string, Response>>();
  const handlers = new Map<string, (event: object) => void>();
  const open = (name: string) => {
    const files = stores.get(name) ?? new Map<string, Response>();
    stores.set(name, files);
    return {
      match: async (path: string) => files.get(path),
      put: async (path: string, response: Response) => void files.set(path, response),
    };
  };
  runInNewContext(code, {
    RELEASE: "next",
    ENTRY: "assets/0.js",
    FILES,
    Response,
    caches: { open: async (name: string) => open(name), delete: async (name: string) => stores.delete(name) },
    fetch: async (path: string) => answer(path),
    self: {
      addEventListener: (type: string, handler: (event: object) => void) => handlers.set(type, handler),
    },
  });
  return {
    install: () =>
      new Promise((resolve) =>
        handlers.get("install")?.({ waitUntil: (work: Promise<void>) => resolve(work) }),
      ),
    keptFiles: () => [...(stores.get("next")?.keys() ?? [])],
  };
}

test("leaves most of the line to the user while it fetches a release", async () => {
  let running = 0;
  let most = 0;
  const phone = openPhone(async () => {
    running += 1;
    most = Math.max(most, running);
    await new Promise((resolve) => setTimeout(resolve));
    running -= 1;
    return new Response("<script src=assets/0.js>");
  });
  await phone.install();
  expect(phone.keptFiles()).toEqual([...FILES, "/"]);
  expect(most).toBeLessThan(6);
});
