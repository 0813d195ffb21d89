import { readFileSync } from "node:fs";
import { runInNewContext } from "node:vm";
import { expect, test } from "vitest";

const code = readFileSync(new URL("service-worker.js", import.meta.url), "utf8");
const FILES = Array.from({ length: 20 }, (_, place) => `/assets/${place}.js`);

const ORIGIN = "https://app.example.com";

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
      delete: async (path: string) => files.delete(path),
    };
  };
  const match = async (file: string | { url: string }) =>
    open("next").match(typeof file === "string" ? file : new URL(file.url).pathname);
  runInNewContext(code, {
    RELEASE: "next",
    ENTRY: "assets/0.js",
    FILES,
    Response,
    URL,
    caches: {
      open: async (name: string) => open(name),
      delete: async (name: string) => stores.delete(name),
      match,
    },
    fetch: async (file: string | { url: string }) =>
      answer(typeof file === "string" ? file : new URL(file.url).pathname),
    self: {
      location: { origin: ORIGIN },
      addEventListener: (type: string, handler: (event: object) => void) => handlers.set(type, handler),
    },
  });
  return {
    install: () =>
      new Promise((resolve) =>
        handlers.get("install")?.({ waitUntil: (work: Promise<void>) => resolve(work) }),
      ),
    load: (path: string) =>
      new Promise<Response>((resolve) =>
        handlers.get("fetch")?.({
          request: { url: ORIGIN + path, method: "GET", mode: "cors" },
          respondWith: resolve,
        }),
      ),
    lose: (path: string) => stores.get("next")?.delete(path),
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

test("keeps a lost file again, and asks the server for the page if that has another release by now", async () => {
  let status = 200;
  const phone = openPhone(() => new Response("<script src=assets/0.js>", { status }));
  await phone.install();
  phone.lose("/assets/7.js");
  expect((await phone.load("/assets/7.js")).status).toBe(200);
  expect(phone.keptFiles()).toEqual(expect.arrayContaining(["/", "/assets/7.js"]));

  status = 404;
  expect((await phone.load("/assets/7.js")).status).toBe(200);
  // What was never part of the release says nothing about it, nor does a server in trouble.
  expect((await phone.load("/picture.png")).status).toBe(404);
  phone.lose("/assets/7.js");
  status = 503;
  expect((await phone.load("/assets/7.js")).status).toBe(503);
  expect(phone.keptFiles()).toContain("/");
  status = 404;
  expect((await phone.load("/assets/7.js")).status).toBe(404);
  expect(phone.keptFiles()).not.toContain("/");
});
