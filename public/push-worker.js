// Shows the notifications that come while the app is closed or in the background. Apart from the worker that keeps the
// release, since that one waits for hundreds of files before it begins, and an alarm can't wait for them.

const texts = self.navigator.language.startsWith("it")
  ? { title: "Corvel", message: "Ci sono novità dalla tua casa." }
  : { title: "Corvel", message: "There is news from your home." };

/** What the platform has sent, however that was packed. A browser stops pushes that show nothing, so anything will do. */
function readContent(data) {
  try {
    const { notification = {}, data: own = {} } = data.json();
    const { title, body: message } = notification;
    return { ...(title && { title }), ...(message && { message }), ...own };
  } catch {
    return {};
  }
}

const findWindows = async () => {
  const windows = await self.clients.matchAll({ type: "window", includeUncontrolled: true });
  // The page on which the makers' sign-ins end is none of the app's.
  return windows.filter(({ url }) => new URL(url).pathname === "/");
};

const LONGEST_ANSWER = 1000;

/** Whether the app shows it by itself. One that is in front, but still starting, hears nothing. */
const isTaken = (window, content) =>
  new Promise((resolve) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => resolve(true);
    setTimeout(resolve, LONGEST_ANSWER, false);
    window.postMessage({ arrived: content, until: Date.now() + LONGEST_ANSWER }, [port2]);
  });

/** Safari ends the subscription of an app that has often shown nothing by itself, even if that was in front. */
const { userAgent } = self.navigator;
const isStrict = userAgent.includes("AppleWebKit") && !userAgent.includes("Chrome");

async function show(content) {
  const windows = isStrict ? [] : await findWindows();
  // On a second screen, or beside another app, nobody may look at it.
  const front = windows.find(({ focused }) => focused);
  if (front && (await isTaken(front, content))) return;
  const { homeId, type, triggeringNodeId, title, message } = content;
  // An automation names neither. What it tells is about something else as soon as it reads differently.
  const subject = type || triggeringNodeId ? [type, triggeringNodeId] : [title, message];
  await self.registration.showNotification(title ?? texts.title, {
    body: message ?? (title ? "" : texts.message),
    icon: "/icon-192.png",
    tag: [homeId, ...subject].join(),
    renotify: true,
    data: content,
  });
}

/** The app may have to start first, or to ask for a PIN. So it finds on the disk what was tapped. */
async function open(content) {
  const notes = await caches.open("tapped-notification");
  // Older iPhones don't know `Response.json`.
  await notes.put("/tapped", new Response(JSON.stringify({ content, tappedAt: Date.now() })));
  const [window] = await findWindows();
  if (!window) return self.clients.openWindow("/");
  window.postMessage("tapped");
  return window.focus();
}

self.addEventListener("push", (event) => event.waitUntil(show(readContent(event.data))));

self.addEventListener("notificationclick", (event) => {
  event.notification.close();
  event.waitUntil(open(event.notification.data));
});
