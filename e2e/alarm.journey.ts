import { setTimeout as wait } from "node:timers/promises";
import type { Page } from "playwright-core";
import { beforeEach, expect, it } from "vitest";
import {
  choosePin,
  home,
  openDial,
  openFarPhone,
  openOutside,
  openPhones,
  press,
  see,
  seeHeading,
  signIn,
  signInOn,
  signOut,
  toggle,
  turnAway,
  until,
} from "./phone";

const ALARM = "elm-road-hub-alarm";
const UNARMED = "Your alarm hasn't changed its mode as you wanted. Please check it.";

const phone = openPhones();

async function openAlarm(page: Page, username?: string) {
  await signIn(page, username);
  await press(page, "Menu");
  await toggle(page, "Keepward");
  await modeNamed(page, "Home. Alarm off").waitFor();
}
const modeNamed = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

/** Chooses the mode for an empty home. */
async function leave(page: Page) {
  await press(page, "Home. Alarm off", "Away", "Set to Away");
}

beforeEach(() =>
  home.report(ALARM, {
    "security_lite_configuration_v1.armingGracePeriod": 3,
    "security_lite_configuration_v1.alarmingGracePeriod": 3,
  }),
);

it("arms once the household has left, goes off when a door opens, and ends when somebody stops it", async () => {
  const { page } = phone;
  await openAlarm(page);
  await leave(page);
  await see(page, "Away: arming");
  await modeNamed(page, "Away. Alarm on").waitFor();

  await home.report("front-door-sensor", { "contact_sensor_v1.isOpen": true });
  await see(page, "The alarm is about to sound", "Your alarm is going off");
  expect((await home.node("Siren", "SIREN")).attributes["siren_v1.alarmActive"]).toBe(true);

  await press(page, "Stop alarm", "Yes, stop it");
  await modeNamed(page, "Home. Alarm off").waitFor();
  expect((await home.node("Siren", "SIREN")).attributes["siren_v1.alarmActive"]).toBe(false);
  await press(page, "Timeline tab");
  await see(page, "Mode changed to Home");
  await page.getByText("Alarm", { exact: true }).first().waitFor();
});

it("never shows the alarm as armed when the hub refuses", async () => {
  const { page } = phone;
  await openAlarm(page);
  await home.setFaults({ on: "channel", match: `featureSetAttributes/${ALARM}`, refuse: true });
  await leave(page);
  await page.getByRole("alert").getByText(UNARMED).waitFor();
  await modeNamed(page, "Home. Alarm off").waitFor();
  expect(await page.getByText(UNARMED).count()).toBe(1);
});

it("tells behind the lock that the alarm isn't armed, also after the phone has ended the app", async () => {
  const { page } = phone;
  const address = page.url();
  await openAlarm(page);
  await home.openLink("pin-lock-settings");
  await choosePin(page, "2580");
  await press(page, "Back");
  const refusal = { on: "channel", match: `featureSetAttributes/${ALARM}`, refuse: true };
  // What is under way as the phone is put away also goes out over HTTP.
  await home.setFaults(
    { ...refusal, delayMs: 1000 },
    { on: "http", match: "PUT /mordell/ostrel/nodes", status: 400 },
  );
  await leave(page);
  await turnAway(page);
  // An alert that runs out behind the prompt would be gone by then.
  await wait(8000);
  const unlock = async () => {
    await seeHeading(page, "Enter PIN");
    expect(await page.getByText(UNARMED).count()).toBe(0);
    await page.getByLabel("Enter PIN", { exact: true }).fill("2580");
    await see(page, UNARMED);
  };
  await unlock();
  await page.goto("about:blank");
  await page.goto(address);
  await wait(8000);
  await unlock();
}, 120_000);

it("tells a guest why the alarm's mode is closed to them", async () => {
  const { page } = phone;
  await openAlarm(page, "guest@example.com");
  await press(page, "Home. Alarm off");
  await see(page, "You can see the devices of this home, but not change them.");
});

it.each([
  { road: "the report is lost", match: `attributeChangedEventsMessage/${ALARM}` },
  { road: "the hub is reached over HTTP only", match: "connect" },
])("arms also when $road", async ({ match }) => {
  await home.setFaults({ on: "channel", match, drop: match === "connect", silent: true });
  await openAlarm(phone.page);
  await leave(phone.page);
  await modeNamed(phone.page, "Away. Alarm on").waitFor();
});

it("leaves the alarm behind with its home, and finds it there again", async () => {
  const { page } = phone;
  await openAlarm(page);
  await press(page, "Menu", "Elm Road", "Harbour View");
  await seeHeading(page, "Harbour View");
  await press(page, "Menu");
  await page.getByRole("button", { name: "App settings" }).waitFor();
  expect(await page.getByRole("switch", { name: /^Keepward/ }).count()).toBe(0);
  await press(page, "Harbour View", "Elm Road");
  await modeNamed(page, "Home. Alarm off").waitFor();
});

it.each([
  { names: "the alarm", triggeringNodeId: ALARM },
  { names: "a page that the app doesn't have", pageId: "Corvel-security-incident" },
  { names: "the sensor that raised it", triggeringNodeId: "front-door-sensor" },
])("leads from an alarm's notification to where it is stopped when that names $names", async (content) => {
  const { page } = phone;
  await signInOn(page, "android");
  await openDial(page);
  await home.report(ALARM, { "security_lite_configuration_v1.mode": "SOS" });
  const notification = { homeId: "elm-road", type: "alarmingSOS", userInteraction: true, ...content };
  await until(() => home.push(notification));
  const stop = page.getByRole("button", { name: "Stop SOS" });
  if (content.triggeringNodeId === "front-door-sensor") {
    await seeHeading(page, "Front door");
    await page.goBack();
  }
  await stop.click();
  await press(page, "Yes, stop it");
  await modeNamed(page, "Home. Alarm off").waitFor();
});

it("rings on no phone whose user has signed out, also if the platform hasn't heard of that", async () => {
  const { page } = phone;
  await signInOn(page, "android");
  const outside = await openOutside(phone);
  await page.getByText("Downstairs").first().waitFor();
  const shown = outside.getByText("Somebody has asked for help.");
  const call = (mode: string) => home.report(ALARM, { "security_lite_configuration_v1.mode": mode });
  const address = page.url();
  await page.goto("about:blank");
  await call("SOS");
  await shown.waitFor();

  await page.goto(address);
  await home.setFaults({ on: "http", match: "DELETE /mordell/ostrel/deviceTokens", drop: true });
  await signOut(page);
  await shown.waitFor({ state: "detached" });
  await page.goto("about:blank");
  await call("HOME");
  await call("SOS");
  await outside.waitForTimeout(2000);
  expect(await shown.count()).toBe(0);
});

it("leads from the news of another mode to the alarm", async () => {
  const { page } = phone;
  await signInOn(page, "android");
  await openDial(page);
  const content = { type: "SECURITY_SYSTEM_MODE_CHANGED", triggeringNodeId: ALARM, title: "Elm Road" };
  await until(() => home.push({ homeId: "elm-road", ...content }));
  await page.getByRole("complementary", { name: "Notifications" }).getByText("Elm Road").click();
  await modeNamed(page, "Home. Alarm off").waitFor();
});

it("tells on every dashboard and in the menu that somebody calls for help, also after a restart, until it is stopped", async () => {
  const { page } = phone;
  await signIn(page);
  await page.getByText("Downstairs").first().waitFor();
  await home.report(ALARM, { "security_lite_configuration_v1.mode": "SOS" });
  const call = page.getByRole("alert").getByText("Somebody at home has called for help");
  await call.waitFor();
  await press(page, "Show as list");
  await page.reload();
  await call.waitFor();
  await press(page, /^Menu\. Somebody at home/, "Beta labs");
  await toggle(page, "New dashboard");
  await page.goBack();
  await page.getByRole("group", { name: "Annexe", exact: true }).waitFor();
  await call.waitFor();

  const other = await openFarPhone(phone);
  await signIn(other);
  await press(other, "Close", "Menu", "Somebody at home has called for help", "Stop SOS", "Yes, stop it");
  await call.waitFor({ state: "detached" });
  await other.context().close();
}, 120_000);
