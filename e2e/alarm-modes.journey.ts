import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { choose, home, openPhones, signIn, until } from "./phone";

const ALARM = "elm-road-hub-alarm";
const SLEEP = "asleep_mode_configuration_v1";
const SORRY = "Sorry, something is not right. Please refresh and try again.";
/** A phone that asks before it shows notifications. */
const ANDROID = "?phone=android&version=29";

const phone = openPhones();

const press = (name: string | RegExp, page = phone.page) =>
  page.getByRole("button", { name, exact: true }).last().click();
const tick = (name: string) => phone.page.getByRole("checkbox", { name, exact: true }).click();
const goBack = async (pages = 1) => {
  for (let count = 0; count < pages; count += 1) await phone.page.goBack();
};
const heading = (name: string) => phone.page.getByRole("heading", { name, exact: true }).waitFor();
const valuesOf = async (name: string, type: string) => (await home.node(name, type)).attributes;
const inSleepMode = async (list: string) => (await valuesOf("Alarm", "SECURITY"))[`${SLEEP}.${list}`];

/** A phone that hears of alarms. */
async function openPhone(page: Page, username?: string) {
  await page.goto(`${page.url().split("?")[0]}${ANDROID}`);
  await signIn(page, username);
  await press("Allow", page);
}

async function openSettings() {
  await press(/^Menu/);
  await phone.page.getByRole("switch", { name: /^Keepward/ }).click();
  await phone.page.getByRole("button", { name: "Home. Alarm off", exact: true }).waitFor();
  await press(/^Menu/);
  await press("Keepward settings");
  await heading("Keepward settings");
}

async function openSleepMode() {
  await openSettings();
  await press("Mode settings");
  await press(/^Sleep\./);
  await heading("Sleep");
}

it.each([
  { road: "the channel", faults: [] },
  { road: "HTTP alone", faults: [{ on: "channel", match: "connect", drop: true }] },
])(
  "does what the household has chosen when a window opens at night, over $road",
  async ({ faults }) => {
    const { page, context } = phone;
    await home.setFaults(...faults);
    await home.report(ALARM, {
      "security_lite_configuration_v1.armingGracePeriod": 3,
      "security_lite_configuration_v1.alarmingGracePeriod": 3,
    });
    await home.report("kitchen-window-sensor", { "contact_sensor_v1.isOpen": false });
    const other = await context.browser()?.newContext();
    const guest = await other?.newPage();
    if (!other || !guest) throw new Error("There is no second phone");
    await guest.goto(page.url());
    await openPhone(guest, "guest@example.com");
    await openPhone(page);

    await press(/^Menu/);
    await press("Manage devices");
    await press(/^Kitchen window\./);
    await press("Keepward. Off");
    await page.getByRole("switch").click();
    await until(async () =>
      expect(await valuesOf("Alarm", "SECURITY")).toMatchObject({
        "links_v1.links": expect.arrayContaining([
          expect.objectContaining({ boundNode: "kitchen-window-sensor" }),
        ]),
      }),
    );
    await goBack(3);

    await openSleepMode();
    await press(/^When\./);
    await tick("Kitchen window");
    await expect
      .poll(() => inSleepMode("triggeringDevices"))
      .toEqual(["front-door-sensor", "kitchen-window-sensor"]);
    await goBack();
    await press(/^Then\./);
    await press("Done");
    await tick("Siren");
    await tick("Garden");
    await press("Enable");
    await tick("George");
    await press("Save");
    await page.getByText("Settings updated").waitFor();
    await goBack();
    await page.getByText("Garden responds").waitFor();
    await page.getByText("George is notified").waitFor();
    await goBack(3);

    for (const name of ["Home. Alarm off", "Sleep", "Set to Sleep"]) await press(name);
    await page.getByRole("button", { name: "Sleep. Alarm on", exact: true }).waitFor();
    await home.report("kitchen-window-sensor", { "contact_sensor_v1.isOpen": true });
    await guest.getByText("The alarm is going off.").waitFor();
    await expect.poll(async () => (await home.camera("garden-camera")).sound).toBe("HOUSE_ALARM");
    expect((await valuesOf("Siren", "SIREN"))["siren_v1.alarmActive"]).toBe(false);
    expect(await page.getByText("The alarm is going off.").count()).toBe(0);
    await other.close();
  },
  180_000,
);

const isTicked = (name: string) => phone.page.getByRole("checkbox", { name, exact: true }).isChecked();
const isOn = (name: RegExp) => phone.page.getByRole("switch", { name }).isChecked();
const sorry = () => phone.page.getByText(SORRY);

/** Waits until the page has told of the refusal, which it does once, and is done with telling. */
async function hearOnce() {
  await sorry().first().waitFor();
  expect(await sorry().count()).toBe(1);
  await sorry().waitFor({ state: "detached" });
}

it("shows what the home holds when that refuses every change, and tells of each once", async () => {
  const { page } = phone;
  await signIn(page);
  await openSleepMode();
  await home.setFaults(
    { on: "channel", match: `featureSetAttributes/${ALARM}`, refuse: true },
    { on: "http", match: "PUT", status: 500 },
  );
  await press(/^When\./);
  await tick("Front door");
  await hearOnce();
  expect([await isTicked("Front door"), await isTicked("Hallway")]).toEqual([true, false]);
  await goBack();

  await press(/^Then\./);
  await press("Done");
  await tick("Siren");
  await tick("George");
  await press("Save");
  await hearOnce();
  expect([await isTicked("Siren"), await isTicked("George")]).toEqual([true, false]);
  await goBack();

  await press(/^Two-step trigger\./);
  await page.getByRole("switch").click();
  await hearOnce();
  expect(await isOn(/./)).toBe(false);
  await goBack(3);

  await press("Grace period");
  await press("Got it");
  await press(/^Time to leave/);
  await choose(page, "1 minute");
  await press("Done");
  await hearOnce();
  await page.getByRole("button", { name: /^Time to leave.*30 seconds/ }).waitFor();
}, 180_000);

it("removes nothing with the change that follows a refused removal", async () => {
  await signIn(phone.page);
  await openSleepMode();
  await press(/^When\./);
  await home.setFaults({
    ...{ on: "channel", match: `featureSetAttributes/${ALARM}`, refuse: true },
    ...{ times: 1, delayMs: 1000 },
  });
  await tick("Front door");
  await tick("Hallway");
  await expect
    .poll(() => inSleepMode("triggeringDevices"))
    .toEqual(["front-door-sensor", "hallway-motion-sensor"]);
  await expect.poll(() => isTicked("Front door")).toBe(true);
});
