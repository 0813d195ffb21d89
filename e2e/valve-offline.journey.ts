/*
 * Follows the help for a radiator valve that can't be reached, through to a restart, a new pairing
 * or a chat with the support. Two clocks matter here: the page's own, which is installed before
 * the app is opened and then run forward by hand, and the home's, which is set apart from it. The
 * valve is taken away before signing in, and what cures it is given by the journey, which later
 * applies that cure itself.
 */
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, signIn, takesPresses } from "./phone";

const phone = openPhones();

const VALVE = "kitchen-valve";
const WEDNESDAY_NOON = "2026-12-23T12:00:00Z";
/** A wait is over once its bar is full. */
const WAIT = 181_000;

/**
 * Looks up the page at each call, as it belongs to the running journey, and takes the last button
 * because earlier questions may have one of the same name.
 */
const button = (name: string) => phone.page.getByRole("button", { name, exact: true }).last();
const hubState = async () => (await home.node("Hub", "HUB")).attributes["corvel_hub_v1.devicesState"];

/** Opens the help for a valve that is away until it gets its cure. */
async function openHelp(cure?: string) {
  const { page } = phone;
  await page.emulateMedia({ reducedMotion: "reduce" });
  await home.takeAway(VALVE, cure);
  await signIn(page);
  await page.getByText("Kitchen").first().click();
  await see(page, /We can't reach your Radiator Valve “Kitchen”/);
}

it("brings a valve back by a restart, by keyboard alone", async () => {
  const { page } = phone;
  // Installed before the app loads, so that its timers run on this clock from the start.
  await page.clock.install();
  await openHelp("restart");
  expect(await findFaults(page)).toEqual([]);
  await takesPresses(button("No"));
  await button("No").press("Enter");
  await button("How do I change the batteries?").waitFor();
  // The next answers follow from the last one.
  await page.keyboard.press("Tab");
  await page.keyboard.press("Tab");
  await page.keyboard.press("Tab");
  // Three presses of Tab pass the other choices and must end on Done, or the Enter below would
  // press something else.
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe("Done");
  await page.keyboard.press("Enter");
  await press(page, "Done");
  await page.getByRole("progressbar").waitFor();
  expect(await findFaults(page)).toEqual([]);
  await home.cure(VALVE, "restart");
  // Moves only the page's time. The valve is cured before that, so the page can find it back
  // within these 31 seconds.
  await page.clock.runFor(31_000);
  await see(page, /“Kitchen” is back online/);
  await press(page, "Go to my Dashboard");
  await page.getByText("Kitchen").first().click();
  await page.getByRole("slider", { name: "Target temperature" }).waitFor();
});

it("takes back a valve that was reset, and closes the hub for whoever leaves", async () => {
  const { page } = phone;
  await page.clock.install();
  await openHelp("pairing");
  // Goes from the first question to a hub that listens for devices. WAIT is one second more than
  // three minutes, enough to fill the bar before the next button is pressed.
  const wait = async () => {
    await press(page, "Yes", "Done");
    await page.getByRole("progressbar").waitFor();
    await page.clock.runFor(WAIT);
    await press(page, "I'm ready");
    await expect.poll(hubState).toBe("DISCOVERING");
  };
  await wait();
  await press(page, "Back", "Quit");
  // Leaving must end the search: the hub goes from DISCOVERING back to UP although no valve was
  // found.
  await expect.poll(hubState).toBe("UP");

  await page.getByText("Kitchen").first().click();
  await wait();
  await home.cure(VALVE, "pairing");
  const presence = async () => (await home.node("Kitchen", "TRV")).attributes["physical_device_v1.presence"];
  // Waits until the home has the valve again before the page's time moves on, since pairing runs
  // outside that clock.
  await expect.poll(presence).toBe("PRESENT");
  await page.clock.runFor(31_000);
  await see(page, /“Kitchen” is back online/, /up to five minutes to exit Install mode/);
  await expect.poll(hubState).toBe("UP");
});

it("leads to an agent who knows what the chat is about when nothing helps", async () => {
  const { page } = phone;
  await home.setClock({ now: Date.parse(WEDNESDAY_NOON) });
  await page.clock.install();
  await openHelp();
  await press(page, "Yes", "Done");
  await page.getByRole("progressbar").waitFor();
  await page.clock.runFor(WAIT);
  await home.setFaults({ on: "channel", match: "featureSetAttributes", refuse: true });
  await press(page, "I'm ready");
  await see(page, /Our support can help/);
  await press(page, "Live Chat", "Launch");
  // Undefined until a chat has begun, which doesn't match, so the poll tries again.
  const readForm = async () => (await home.desk()).chats[0]?.form;
  await expect.poll(readForm).toMatchObject({
    product: "Heating",
    botMessage: "TRV Offline : Your case is being reviewed by a Corvel helper",
  });
});
