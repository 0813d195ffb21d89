import { expect, it } from "vitest";
import {
  choose,
  home,
  openOtherPhone,
  openPhones,
  press,
  see,
  seeHeading,
  signIn,
  signInOn,
  toggle,
  until,
} from "./phone";

const ALARM = "elm-road-hub-alarm";
const SLEEP = "asleep_mode_configuration_v1";
const SORRY = "Sorry, something is not right. Please refresh and try again.";

const phone = openPhones();

const goBack = async (pages = 1) => {
  for (let count = 0; count < pages; count += 1) await phone.page.goBack();
};
const valuesOf = async (name: string, type: string) => (await home.node(name, type)).attributes;
const inSleepMode = async (list: string) => (await valuesOf("Alarm", "SECURITY"))[`${SLEEP}.${list}`];

async function openSettings(page = phone.page) {
  await press(page, "Menu");
  await toggle(page, "Keepward");
  await page.getByRole("button", { name: "Home. Alarm off", exact: true }).waitFor();
  await press(page, "Menu", "Keepward settings");
  await seeHeading(page, "Keepward settings");
}

async function openSleepMode(page = phone.page) {
  await openSettings(page);
  await press(page, "Mode settings", "Sleep");
  await seeHeading(page, "Sleep");
}

it.each([
  { road: "the channel", faults: [] },
  { road: "HTTP alone", faults: [{ on: "channel", match: "connect", drop: true }] },
])(
  "does what the household has chosen when a window opens at night, over $road",
  async ({ faults }) => {
    const { page } = phone;
    await home.setFaults(...faults);
    await home.report(ALARM, {
      "security_lite_configuration_v1.armingGracePeriod": 3,
      "security_lite_configuration_v1.alarmingGracePeriod": 3,
    });
    await home.report("kitchen-window-sensor", { "contact_sensor_v1.isOpen": false });
    const guest = await openOtherPhone(phone);
    await signInOn(guest, "android", "guest@example.com");
    await signInOn(page, "android");

    await press(page, "Menu", "Manage devices", "Kitchen window", "Keepward. Off");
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
    await press(page, "When", "Kitchen window");
    await expect
      .poll(() => inSleepMode("triggeringDevices"))
      .toEqual(["front-door-sensor", "kitchen-window-sensor"]);
    await goBack();
    await press(page, "Then", "Done", "Siren", "Garden", "Enable", "George", "Save");
    await see(page, "Settings updated");
    await goBack();
    await see(page, "Garden responds", "George is notified");
    await goBack(3);

    await press(page, "Home. Alarm off", "Sleep", "Set to Sleep");
    await page.getByRole("button", { name: "Sleep. Alarm on", exact: true }).waitFor();
    await home.report("kitchen-window-sensor", { "contact_sensor_v1.isOpen": true });
    await see(guest, "The alarm is going off.");
    await expect.poll(async () => (await home.camera("garden-camera")).sound).toBe("HOUSE_ALARM");
    expect((await valuesOf("Siren", "SIREN"))["siren_v1.alarmActive"]).toBe(false);
    expect(await page.getByText("The alarm is going off.").count()).toBe(0);
  },
  180_000,
);

it("asks before a siren loses its tasks, and says what is silent from then on", async () => {
  const { page } = phone;
  await signIn(page);
  await press(page, "Menu", "Manage devices", "Siren", "Keepward. On");
  await page.getByRole("switch").click();
  await press(page, "Cancel");
  expect(await inSleepMode("alarmingDevices")).toEqual(["siren"]);
  await page.getByRole("switch").click();
  await press(page, "Take it out");
  await expect.poll(() => inSleepMode("alarmingDevices")).toEqual([]);
  await page.getByRole("switch", { checked: false }).click();
  await see(page, "It stays silent until you choose in which modes it sounds.");
  await goBack(3);

  await press(page, "Menu");
  await toggle(page, "Keepward");
  await press(page, "Home. Alarm off", "Sleep");
  await see(page, "Nothing in your home makes a sound then.");
  await press(page, "Go to the mode's settings");
  await see(page, "No device responds yet");
}, 60_000);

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
  await home.setFlags({ "alerts:expiry": 2000 });
  await signIn(page);
  await openSleepMode();
  await home.setFaults(
    { on: "channel", match: `featureSetAttributes/${ALARM}`, refuse: true },
    { on: "http", match: "PUT", status: 500 },
  );
  await press(page, "When", "Front door");
  await hearOnce();
  expect([await isTicked("Front door"), await isTicked("Hallway")]).toEqual([true, false]);
  await goBack();

  await press(page, "Then", "Done", "Siren", "George", "Save");
  await hearOnce();
  // What was chosen stays, to be saved again or left.
  expect([await isTicked("Siren"), await isTicked("George")]).toEqual([false, true]);
  await goBack();
  await press(page, "Continue");

  await press(page, "Two-step trigger");
  await page.getByRole("switch").click();
  await hearOnce();
  expect(await isOn(/./)).toBe(false);
  await goBack(3);

  await press(page, "Grace period", "Got it", /^Time to leave/);
  await choose(page, "1 minute");
  await press(page, "Done");
  await hearOnce();
  await page.getByRole("button", { name: /^Time to leave.*30 seconds/ }).waitFor();
}, 180_000);

it("removes nothing with the change that follows a refused removal", async () => {
  await signIn(phone.page);
  await openSleepMode();
  await press(phone.page, "When");
  await home.setFaults({
    ...{ on: "channel", match: `featureSetAttributes/${ALARM}`, refuse: true },
    ...{ times: 1, delayMs: 1000 },
  });
  await press(phone.page, "Front door", "Hallway");
  await expect
    .poll(() => inSleepMode("triggeringDevices"))
    .toEqual(["front-door-sensor", "hallway-motion-sensor"]);
  await expect.poll(() => isTicked("Front door")).toBe(true);
});

it("keeps what two phones change about the triggers within a moment", async () => {
  const other = await openOtherPhone(phone);
  for (const page of [other, phone.page]) {
    await signInOn(page, "android");
    await openSleepMode(page);
    await press(page, "When");
    await seeHeading(page, "When something is noticed");
  }
  await Promise.all([press(phone.page, "Front door"), press(other, "Hallway")]);
  await expect.poll(() => inSleepMode("triggeringDevices")).toEqual(["hallway-motion-sensor"]);
}, 120_000);
