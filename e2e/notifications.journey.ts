import { appendFile } from "node:fs/promises";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { beforeAll, expect, it } from "vitest";
import { cacheFolder, ports } from "../scripts/ports";
import { buildApp } from "./build-app";
import {
  APP,
  choosePin,
  home,
  openPhones,
  press,
  see,
  seeHeading,
  serveApp,
  signIn,
  signOut,
  stopServer,
  toggle,
  until,
} from "./phone";

const phone = openPhones({ isInstalled: true });
const FOLDER = "e2e-service";

/** As `environments.settings.json` would have it for the simulated home, whichever of them runs beside the page's server. */
const SETTINGS = `((home) => ({ production: {
  api: home + "/1.0/",
  webAccount: home,
  homeService: home + "/homes/",
  awsCognito: { Auth: {
    region: "local", userPoolId: "local_SimulatedHome", userPoolWebClientId: "simulated-home-app", endpoint: home + "/identity/"
  } },
  platformConfigs: { production: {
    vantrelEndpoint: home + "/1.0/", mordellEndpoint: home + "/mordell", cameraEndpoint: "cameras.corvel.example"
  } },
  webPush: { apiKey: "key", appId: "1:1:web:1", projectId: "corvel", messagingSenderId: "1", vapidKey: "BANia0k9L4rV-t5jyVQo4LL3Akxr9ZI5J7glSzmRh9QU1C8RMGjBFRULAk_TxoJJJ7Z-8bX5cRa-L6w7-NLpxn8" }
} }))("http://localhost:" + (location.port - ${ports.preview - ports.home}))`;

/** Chromium takes a notification away after 25 s, unless that waits for its user. A busy machine needs longer. */
const LASTING = `
const { showNotification } = ServiceWorkerRegistration.prototype;
ServiceWorkerRegistration.prototype.showNotification = function (title, options) {
  return showNotification.call(this, title, { ...options, requireInteraction: true });
};`;
const addToWorker = (code: string) => appendFile(join(cacheFolder(FOLDER), "push-worker.js"), code);

beforeAll(async () => {
  await buildApp(FOLDER, "1", [], {
    __ENVIRONMENT_SETTINGS__: SETTINGS,
    __DEFAULT_ENVIRONMENT__: '"production"',
    __IS_FOR_SERVICE__: "true",
  });
  await addToWorker(LASTING);
}, 180_000);

/** A build for a real service, in a browser whose push service is stood in for. */
async function openForService(): Promise<Page> {
  const { context } = phone;
  await stopServer(phone.server);
  phone.server = await serveApp(FOLDER);
  await phone.page.close();
  await context.grantPermissions(["notifications"], { origin: APP });
  await context.route("https://*.googleapis.com/**", (route) =>
    route.fulfill({
      headers: { "Access-Control-Allow-Origin": "*", "Access-Control-Allow-Headers": "*" },
      json: {
        fid: route.request().postDataJSON()?.fid,
        refreshToken: "refresh",
        authToken: { token: "access", expiresIn: "604800s" },
        token: "token",
      },
    }),
  );
  const page = await context.newPage();
  await page.addInitScript(() => {
    const subscription = { endpoint: "https://push.example/1", getKey: () => new ArrayBuffer(16) };
    PushManager.prototype.subscribe = async () => subscription as unknown as PushSubscription;
  });
  await page.goto(APP);
  await signIn(page);
  await see(page, "Elm Road");
  await until(async () =>
    expect((await home.log()).map(({ name }) => name)).toContain("POST /mordell/ostrel/deviceTokens/"),
  );
  return page;
}

/**
 * Gives the browser what its push service would deliver, and waits until that is dealt with. Chromium forgets a notification
 * if somebody asks what is shown while it is just being shown.
 */
async function openPushService(page: Page) {
  const browser = await phone.context.newCDPSession(page);
  let registrationId = "";
  browser.on("ServiceWorker.workerRegistrationUpdated", ({ registrations }) => {
    const own = registrations.find(({ scopeURL }) => scopeURL.endsWith("/push/"));
    registrationId = own?.registrationId ?? registrationId;
  });
  await browser.send("ServiceWorker.enable");
  await until(() => expect(registrationId).not.toBe(""));
  let ended = 0;
  browser.on("BackgroundService.backgroundServiceEventReceived", ({ backgroundServiceEvent }) => {
    if (backgroundServiceEvent.eventName === "Push event completed") ended += 1;
  });
  await browser.send("BackgroundService.setRecording", { shouldRecord: true, service: "pushMessaging" });
  await browser.send("BackgroundService.startObserving", { service: "pushMessaging" });
  return async (...messages: string[]) => {
    const all = ended + messages.length;
    for (const data of messages)
      await browser.send("ServiceWorker.deliverPushMessage", { origin: APP, registrationId, data });
    await until(() => expect(ended).toBe(all));
  };
}

const findWorker = () =>
  until(() => {
    const worker = phone.context.serviceWorkers().find((other) => other.url().endsWith("/push-worker.js"));
    if (!worker) throw new Error("The worker doesn't run");
    return worker;
  });

const shown = async () =>
  (await findWorker()).evaluate<string[]>(
    "registration.getNotifications().then((all) => all.map(({ title }) => title).sort())",
  );

/** A browser lets only a real tap open a window, so the journey opens it instead. */
async function tap() {
  await (await findWorker()).evaluate(`(async () => {
    clients.openWindow = async () => undefined;
    const notification = (await registration.getNotifications()).find(({ title }) => title === "Alarm");
    let work;
    const event = new NotificationEvent("notificationclick", { notification });
    event.waitUntil = (promise) => { work = promise; };
    dispatchEvent(event);
    await work;
  })()`);
}

const messageOf = (data: object) => JSON.stringify({ from: "1", data: { homeId: "elm-road", ...data } });
const ALARM = messageOf({
  type: "alarmingSOS",
  triggeringNodeType: "alarm",
  title: "Alarm",
  message: "Somebody at home has called for help",
});
const MODE = messageOf({ type: "mode", triggeringNodeType: "alarm", title: "Mode changed" });
const LEAK = messageOf({ type: "leak", triggeringNodeType: "leak", title: "Leak" });
/** What automations tell. */
const DOOR = messageOf({ title: "Door opened", message: "Door opened has run" });
const LIGHTS = messageOf({ title: "Lights off", message: "Lights off has run" });

it("shows an alarm while the app is closed, and leads to it behind the PIN lock", async () => {
  const page = await openForService();
  await press(page, "Menu", "App settings", "PIN lock");
  await choosePin(page, "2580");
  const next = await phone.context.newPage();
  const push = await openPushService(next);
  await page.close();

  await home.report("elm-road-hub-alarm", { "security_lite_configuration_v1.mode": "SOS" });
  await push(LEAK, MODE, DOOR, LIGHTS, ALARM, ALARM);
  expect(await shown()).toHaveLength(5);
  await tap();
  await next.goto(APP);
  await seeHeading(next, "Enter PIN");
  await next.getByLabel("Enter PIN", { exact: true }).fill("2580");
  await next.getByRole("button", { name: "Stop SOS" }).waitFor();
  // The others about the alarm have gone with it.
  await expect.poll(shown).toEqual(["Door opened", "Leak", "Lights off"]);
});

it("shows its own banner while the app is in front, something for whatever can't be read, and nothing after a sign-out", async () => {
  const page = await openForService();
  const other = await phone.context.newPage();
  const push = await openPushService(other);
  await push(ALARM);
  await page.getByRole("complementary", { name: "Notifications" }).getByText("Alarm").waitFor();
  expect(await shown()).toEqual([]);
  // It still shows, but something beside it is in use.
  const browser = await phone.context.newCDPSession(page);
  await browser.send("Emulation.setFocusEmulationEnabled", { enabled: false });
  await push(ALARM);
  expect(await shown()).toEqual(["Alarm"]);
  const address = page.url();
  await page.goto("about:blank");
  await push("no JSON");
  expect(await shown()).toEqual(["Alarm", "Corvel"]);
  // A release has brought another worker.
  await addToWorker("self.isNext = true;");
  await page.goto(address);
  await until(async () => expect(await (await findWorker()).evaluate("self.isNext")).toBe(true));
  // No service hears of it.
  await phone.context.route(/mordell|googleapis/, (route) => route.abort());
  await signOut(page);
  // Without its worker, the browser has nobody to give a message to.
  const scopes = () =>
    page.evaluate(async () => (await navigator.serviceWorker.getRegistrations()).map(({ scope }) => scope));
  await expect.poll(scopes).toEqual([`${APP}/`]);
});

async function openChannels(page: Page) {
  await press(page, "Menu");
  await toggle(page, "Keepward");
  await press(page, "Menu", "Keepward settings", "Notification settings");
}

it("has the platform send nothing more to a phone that may not show it, and says so where one chooses that", async () => {
  const page = await openForService();
  const row = (state: string) => page.getByRole("checkbox", { name: `App notification ${state}` });
  await openChannels(page);
  await row("On your phone")
    .and(page.getByRole("checkbox", { checked: true }))
    .waitFor();

  await phone.context.clearPermissions();
  await page.reload();
  const requests = async () => (await home.log()).map(({ name }) => name).join();
  await until(async () => expect(await requests()).toContain("DELETE /mordell/ostrel/deviceTokens/"));
  await openChannels(page);
  await see(page, /^This phone doesn't show notifications of Corvel yet/);
  // The account has chosen it, if only for other phones.
  await row("Not on this phone")
    .and(page.getByRole("checkbox", { checked: true }))
    .waitFor();

  await phone.context.grantPermissions(["notifications"], { origin: APP });
  await home.setFaults({ on: "http", match: "POST /mordell/ostrel/deviceTokens", status: 400 });
  await press(page, "Allow notifications");
  await see(page, /^Notifications can't reach this phone at the moment/);
  await home.setFaults();
  await press(page, "Try again");
  await row("On your phone")
    .and(page.getByRole("checkbox", { checked: true }))
    .waitFor();
});
