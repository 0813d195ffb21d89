import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { home, openAddDevice, openPhones, press, see, showList, signIn, toggle, until } from "./phone";

const phone = openPhones();

const MINUTE = 60_000;
const ALARM = "elm-road-hub-alarm";

/** In seconds. */
const TO_LEAVE = 60;

/** The simulated home tells its phones what time it is. All others have to find that out. */
const UNTOLD = `{
  const own = Object.getOwnPropertyDescriptor(EventSource.prototype, "onmessage");
  const isTime = ({ data }) => JSON.parse(data).service === "clock";
  Object.defineProperty(EventSource.prototype, "onmessage", {
    ...own,
    set(listener) { own.set.call(this, (event) => isTime(event) || listener(event)); },
  });
}`;

/** Timers know nothing of a phone's clock. */
const setPhoneClock = (error: number) => `{
  globalThis.RealDate ??= Date;
  const now = () => RealDate.now() + ${error};
  globalThis.Date = new Proxy(RealDate, {
    construct: (Real, values) => new Real(...(values.length > 0 ? values : [now()])),
    apply: () => String(new RealDate(now())),
    get: (Real, name) => name === "now" ? now : Reflect.get(Real, name),
  });
}`;

/** Arms the alarm, and answers what reads how many seconds are left to leave. */
async function leaveHome(page: Page) {
  await home.report(ALARM, { "security_lite_configuration_v1.armingGracePeriod": TO_LEAVE });
  await press(page, "Menu");
  await toggle(page, "Keepward");
  await press(page, "Home. Alarm off", "Away", "Set to Away");
  const timer = page.getByRole("timer").filter({ visible: true });
  await timer.waitFor();
  return async () => Number(await timer.textContent());
}

it.each([
  ["ahead", 5 * MINUTE],
  ["behind", -5 * MINUTE],
])(
  "finds a new device on a phone that is five minutes %s, and counts the time to leave right while its clock is set",
  async (_, error) => {
    const { page } = phone;
    await home.putOut({ kind: "contactSensor" });
    // Where the app comes from, it may have been kept for a while. That says nothing of the time.
    phone.server.prependListener("request", (_, response) => response.setHeader("Age", "1800"));
    await page.addInitScript(UNTOLD + setPhoneClock(error));
    await page.reload();
    await signIn(page);
    await showList(page);
    await openAddDevice(page);
    await press(page, /^Install Corvel Devices/, "Other devices", "Start search");
    await see(page, "Window or door sensor");
    await press(page, "Continue");
    await page.getByRole("textbox").fill("Cellar door");
    await press(page, "Save");
    await see(page, "Cellar door");

    const read = await leaveHome(page);
    expect(await read()).toBeGreaterThan(TO_LEAVE - 10);
    // The network sets the phone's clock.
    await page.evaluate(setPhoneClock(0));
    const left = await read();
    expect([left > TO_LEAVE - 20, left < TO_LEAVE]).toEqual([true, true]);
  },
);

it("sends a press that waits for its turn, though the network sets the phone's clock right meanwhile", async () => {
  const { page } = phone;
  await page.addInitScript(setPhoneClock(-5 * MINUTE));
  await page.reload();
  await signIn(page);
  await showList(page);
  const message = "featureSetAttributes";
  await home.setFaults({ on: "channel", match: `${message}/lamp-plug`, delayMs: 4000, times: 1 });
  await toggle(page, "Lamp", "Lamp");
  await page.evaluate(setPhoneClock(0));
  await until(async () => {
    const sent = (await home.log()).filter(({ name, nodeId }) => name === message && nodeId === "lamp-plug");
    expect(sent).toHaveLength(2);
  });
  await until(async () => {
    expect((await home.node("Lamp", "PLUG")).attributes["on_off_device_v1.mode"]).toBe("ON");
  });
});
