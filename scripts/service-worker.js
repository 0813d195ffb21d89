/* global ENTRY, FILES, RELEASE */
// Keeps the files of one release on the phone. The build puts their list in front of this code.

/** Some servers answer with a page for what they don't have. */
const isFile = (response) => response.ok && !response.headers.get("Content-Type")?.startsWith("text/html");

/** What came before an attempt was cut short stays, and the next one goes on from there. */
async function keep(file, release) {
  if (await release.match(file)) return;
  // What the browser has kept by itself may belong to the release before.
  const response = await fetch(file, { cache: "no-cache", priority: "low" });
  if (!isFile(response)) throw new Error(`The server has no ${file}`);
  await release.put(file, response);
}

/** What the user does meanwhile needs the line, too. */
const AT_ONCE = 3;

async function keepFiles(release) {
  const waiting = FILES.values();
  const keepInTurn = async () => {
    for (const file of waiting) await keep(file, release);
  };
  await Promise.all(Array.from({ length: AT_ONCE }, keepInTurn));
}

/** The page comes last, so that whoever finds it has all the rest. */
async function keepPage(release) {
  const response = await fetch("/", { cache: "no-cache" });
  const text = await response.text();
  // While a server changes its release, it may still have the page of another one.
  if (!response.ok || !text.includes(ENTRY)) throw new Error("The server has no page of this release");
  // A browser refuses a page that came by a detour, but for its content.
  await release.put("/", new Response(text, { headers: response.headers }));
}

async function keepRelease() {
  const release = await caches.open(RELEASE);
  if (await release.match("/")) return;
  try {
    await keepFiles(release);
    await keepPage(release);
  } catch (error) {
    if (error.name !== "QuotaExceededError") throw error;
    // There may be room once the release before has gone. Until then the files come from the server.
    await caches.delete(RELEASE);
  }
}

// The release before goes on serving its pages, also new ones, until none is left.
self.addEventListener("install", (event) => event.waitUntil(keepRelease()));

self.addEventListener("activate", (event) => {
  const isOld = (name) => ![RELEASE, "pictures", "tapped-notification"].includes(name);
  const forgetOthers = async () => {
    // The browser finishes this by itself. The first page of the new release doesn't wait for it.
    for (const name of (await caches.keys()).filter(isOld)) void caches.delete(name);
  };
  event.waitUntil(forgetOthers().then(() => self.clients.claim()));
});

const readPage = () => caches.match("/", { cacheName: RELEASE, ignoreVary: true });

const LONGEST_WAIT = 3000;

async function askServer(request) {
  const impatience = new AbortController();
  const timer = setTimeout(() => impatience.abort(), LONGEST_WAIT);
  try {
    const response = await fetch(request, { signal: impatience.signal });
    // A server in trouble answers, too.
    return response.status < 400 ? response : ((await readPage()) ?? response);
  } catch {
    return (await readPage()) ?? Response.error();
  } finally {
    clearTimeout(timer);
  }
}

/** The first screen comes before the files that may be needed some day. */
const START_PAUSE = 3000;

async function openPage(event) {
  const { request } = event;
  // Whoever never closes the app gets a new release by a reload. It also helps where a file is missing.
  if (request.cache === "no-cache" || request.cache === "reload") return askServer(request);
  const kept = await readPage();
  if (kept) return kept;
  // There was no room, or the browser has cleared it.
  const keepLater = new Promise((resolve) => setTimeout(resolve, START_PAUSE)).then(keepRelease);
  event.waitUntil(keepLater.catch(() => undefined));
  return fetch(request);
}

/**
 * A file that the phone has lost comes from the server, and is kept again. If the server has another release by now, the page
 * goes, too: the next launch, and whoever presses "Try again", gets the server's, and then all that is missing.
 */
async function findFile(request, path) {
  const kept = await caches.match(request, { ignoreVary: true });
  if (kept) return kept;
  const response = await fetch(request);
  if (!FILES.includes(path) || !(await readPage())) return response;
  const release = await caches.open(RELEASE);
  if (isFile(response)) await release.put(path, response.clone()).catch(() => undefined);
  else if (response.status < 500) await release.delete("/");
  return response;
}

self.addEventListener("fetch", (event) => {
  const { request } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.method !== "GET" || origin !== self.location.origin) return;
  if (request.mode !== "navigate") event.respondWith(findFile(request, pathname));
  else if (pathname === "/") event.respondWith(openPage(event));
});
