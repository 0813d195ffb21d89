import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { choosePin, home, openOutside, openPhones, press, see, showList, signInOn } from "./phone";

// Phone and camera find each other also on a machine without a network.
const phone = openPhones({ browserArgs: ["--allow-loopback-in-peer-connection"] });

/** Records a phrase for what the app shows, on the phone's own page. */
async function record(app: Page, outside: Page, phrase: string) {
  await press(app, "Add to Siri");
  await outside.getByLabel("When I say").fill(phrase);
  await press(outside, "Done");
  await app.getByRole("button", { name: "Added to Siri" }).waitFor();
}

it("leads a phrase past the PIN to a live camera, and runs a quick action without the app", async () => {
  const { page, context } = phone;
  await signInOn(page, "ios");
  const outside = await openOutside(phone, "ios");

  await showList(page);
  await press(page, /^Hallway\. Monitoring/, "Settings", "Siri Shortcuts");
  await record(page, outside, "Who is there");
  await home.openLink("actions");
  await press(page, "Kettle on");
  await record(page, outside, "Tea time");

  await home.openLink("pin-lock-settings");
  await choosePin(page, "2580");
  await page.close();

  const opened = context.waitForEvent("page");
  await press(outside, "Say “Who is there”");
  const app = await opened;
  await app.getByLabel("Enter PIN", { exact: true }).fill("2580");
  await press(app, "Allow");
  const time = () => app.locator("video").evaluate((video: HTMLVideoElement) => video.currentTime);
  await expect.poll(time, { timeout: 20_000 }).toBeGreaterThan(0.5);
  expect((await home.camera("hallway-camera")).watchedBy).toEqual(["owner@example.com"]);
  await app.close();

  await home.report("lamp-plug", { "on_off_device_v1.mode": "OFF" });
  await press(outside, "Say “Tea time”");
  await see(outside, "“Kettle on” is done.");
  expect((await home.node("Lamp", "PLUG")).attributes["on_off_device_v1.mode"]).toBe("ON");
});
