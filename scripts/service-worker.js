/* global FILES, RELEASE */
// Keeps the files of one release on the phone. The build puts their list in front of this code.

self.addEventListener("install", (event) => {
  const fill = async () => (await caches.open(RELEASE)).addAll(FILES);
  event.waitUntil(fill().then(() => self.skipWaiting()));
});

self.addEventListener("activate", (event) => {
  const forgetOthers = async () => {
    const isOld = (name) => name !== RELEASE && name !== "pictures";
    for (const name of (await caches.keys()).filter(isOld)) await caches.delete(name);
  };
  event.waitUntil(forgetOthers().then(() => self.clients.claim()));
});

/** The page itself comes from the server while that answers, so that a new release shows at once. */
async function openPage(request) {
  try {
    return await fetch(request, { signal: AbortSignal.timeout(3000) });
  } catch {
    return caches.match("/", { ignoreVary: true });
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
