import type { Page } from "playwright-core";
import { beforeEach, expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, seeHeading, signIn, toggle } from "./phone";

const ALARM = "elm-road-hub-alarm";
const phone = openPhones();

/** What stands in the report. The page that it was opened from lies behind it. */
const told = (page: Page, text: string | RegExp) =>
  page.getByTestId("Corvel-security-report-detail").getByText(text);
/** Of the recording that a camera has made. */
const recording = (page: Page) => page.getByRole("button", { name: /^Garden\. (Person|Sound|Motion)\./ });
const playedTime = (page: Page) => page.evaluate(() => document.querySelector("video")?.currentTime ?? 0);

async function openAlarm(page: Page) {
  await press(page, "Menu");
  await toggle(page, "Keepward");
}

/** Opens the report of the latest alarm from the history. */
async function openLatestReport(page: Page) {
  await press(page, "Timeline tab", "Filter by", "Alarms", "Done");
  await page
    .getByText(/^Lasted/)
    .first()
    .click();
  await seeHeading(page, "Alarm report");
}

beforeEach(() =>
  home.report(ALARM, {
    "security_lite_configuration_v1.armingGracePeriod": 1,
    "security_lite_configuration_v1.alarmingGracePeriod": 1,
  }),
);

it("follows an alarm, plays what was recorded, stops it there, and tells of it afterwards", async () => {
  const { page } = phone;
  await signIn(page);
  await openAlarm(page);
  await page.getByRole("button", { name: "Home. Alarm off" }).waitFor();
  await home.report(ALARM, { "security_lite_configuration_v1.mode": "AWAY" });
  await page.getByRole("button", { name: "Away. Alarm on" }).waitFor();
  await home.report("front-door-sensor", { "contact_sensor_v1.isOpen": true });
  await press(page, /^Your alarm is going off/);
  await told(page, "Front door - open").waitFor();
  await told(page, /^Olivia, /).waitFor();
  expect(await findFaults(page)).toEqual([]);

  await home.report("hallway-motion-sensor", { "motion_v1.inMotion": true });
  await told(page, "Motion now").waitFor();
  await home.haveNoticed("garden-camera", { eventType: "MOTION_SMART", seconds: 5 });
  await recording(page)
    .getByText(/^Person/)
    .waitFor({ timeout: 30_000 });
  await recording(page).click();
  await expect.poll(() => playedTime(page)).toBeGreaterThan(0.5);

  await press(page, "Stop alarm", "Yes, stop it");
  await seeHeading(page, "Alarm report");
  expect((await home.node("Siren", "SIREN")).attributes["siren_v1.alarmActive"]).toBe(false);
  await page.getByRole("button", { name: "Stop alarm" }).waitFor({ state: "detached" });
  await recording(page).waitFor();

  await page.reload();
  await openAlarm(page);
  await openLatestReport(page);
  for (const text of ["Front door - open", "Hallway"]) await told(page, text).waitFor();
  await recording(page).click();
  await expect.poll(() => playedTime(page)).toBeGreaterThan(0.5);
}, 120_000);

it("hands over all recordings of an alarm, and shows what sensors noticed when the cameras can't be asked", async () => {
  const { page } = phone;
  await home.setFaults({ on: "http", match: "/camera/events/v1/events", status: 500 });
  await signIn(page);
  await openAlarm(page);
  await openLatestReport(page);
  await told(page, "Front door").waitFor();
  await press(page, "Download all recordings");
  await told(page, /^Sorry, something is not right/).waitFor();

  await home.setFaults();
  await recording(page).waitFor();
  const download = page.waitForEvent("download");
  await press(page, "Download all recordings");
  expect((await download).suggestedFilename()).toMatch(/^Garden \d{4}-\d\d-\d\d 09-49-\d\d\.mp4$/);
  await see(page, "All recordings are among your downloads.");
});
