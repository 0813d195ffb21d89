/* global FILES, RELEASE */
// Keeps the files of one release on the phone. The build puts their list in front of this code.

self.addEventListener("install", (event) => {
  // What the browser has kept by itself may belong to the release before.
  const requests = FILES.map((file) => new Request(file, { cache: "no-cache" }));
  const fill = async () => (await caches.open(RELEASE)).addAll(requests);
  event.waitUntil(fill().then(() => self.skipWaiting()));
});

self.addEventListener("activate", (event) => {
  const forgetOthers = async () => {
    const isOld = (name) => name !== RELEASE && name !== "pictures";
    for (const name of (await caches.keys()).filter(isOld)) await caches.delete(name);
  };
  event.waitUntil(forgetOthers().then(() => self.clients.claim()));
});

const LONGEST_WAIT = 3000;

/** The page itself comes from the server while that answers, so that a new release shows at once. */
async function openPage(request) {
  const readKept = () => caches.match("/", { ignoreVary: true });
  const impatience = new AbortController();
  const timer = setTimeout(() => impatience.abort(), LONGEST_WAIT);
  try {
    const response = await fetch(request, { signal: impatience.signal });
    // A server in trouble answers, too.
    return response.status < 400 ? response : ((await readKept()) ?? response);
  } catch {
    return readKept();
  } finally {
    clearTimeout(timer);
  }
}

self.addEventListener("fetch", (event) => {
  const { request } = event;
  const isOwn = new URL(request.url).origin === self.location.origin;
  if (request.method !== "GET" || !isOwn) return;
  event.respondWith(
    request.mode === "navigate"
      ? openPage(request)
      : caches.match(request, { ignoreVary: true }).then((kept) => kept ?? fetch(request)),
  );
});
