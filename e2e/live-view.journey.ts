import { describe, expect, it } from "vitest";
import {
  home,
  openPhones,
  press,
  pressOnPicture,
  see,
  seePictureMove,
  showList,
  signIn,
  toggle,
} from "./phone";

// The phone's microphone hears a tone, and may be used.
const phone = openPhones({
  browserArgs: ["--use-fake-device-for-media-stream", "--use-fake-ui-for-media-stream"],
});

const hallway = () => home.camera("hallway-camera");

async function openCamera() {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  const row = page.getByRole("button", { name: /^Hallway\. Monitoring/ });
  await row.scrollIntoViewIfNeeded();
  await row.click();
}

/** The picture moves, and the simulated camera knows of it. */
async function seePicture() {
  await seePictureMove(phone.page);
  expect((await hallway()).watchedBy).toEqual(["owner@example.com"]);
}
const seeNobodyWatch = () => expect.poll(async () => (await hallway()).watchedBy).toEqual([]);

it("shows a camera live, lets the user talk through it and play sounds, and ends with the page", async () => {
  const { page } = phone;
  await openCamera();
  await press(page, "Go live");
  await seePicture();
  expect((await hallway()).hearsPhone).toBe(false);
  await pressOnPicture(page, "Talk through the camera");
  await expect.poll(async () => (await hallway()).hearsPhone).toBe(true);
  await pressOnPicture(page, "Your microphone is on");
  await expect.poll(async () => (await hallway()).hearsPhone).toBe(false);

  await pressOnPicture(page, "Play a sound");
  await press(page, "Sound of a barking dog");
  await expect.poll(async () => (await hallway()).sound).toBe("DOG_BARK");
  await page.goBack();
  await seeNobodyWatch();
});

/** Test browsers keep all pages in front. */
function hideApp(): void {
  Object.defineProperty(document, "visibilityState", { value: "hidden" });
  document.dispatchEvent(new Event("visibilitychange"));
}

describe("a live view", () => {
  it.each<[string, string, () => unknown]>([
    ["the user stops it", "Go live", () => pressOnPicture(phone.page, "Stop live view")],
    ["the user turns to something else", "Go live", () => phone.page.evaluate(hideApp)],
    ["the camera is told not to watch", "Monitoring is off", () => press(phone.page, "Camera monitoring")],
    [
      "the phone loses its network",
      "Your phone has no internet connection.",
      () => home.setConnection("none"),
    ],
    [
      "the picture stands still",
      "The live picture has stopped.",
      () => home.setFaults({ on: "live", match: "stream", silent: true }),
    ],
  ])("ends when %s, and says why", async (_, text, happen) => {
    await openCamera();
    await press(phone.page, "Go live");
    await seePicture();
    await happen();
    await see(phone.page, text);
    await home.setConnection("wifi");
    await seeNobodyWatch();
  });

  it("ends when the user closes the app", async () => {
    await openCamera();
    await press(phone.page, "Go live");
    await seePicture();
    await phone.page.goto("about:blank");
    await seeNobodyWatch();
  });

  it.each<[string, string, object]>([
    [
      "its service refuses the call",
      "We can't show the live picture.",
      { on: "live", match: "connect", refuse: true },
    ],
    [
      "the camera can't be reached",
      "We can't reach your camera.",
      { on: "http", match: "PUT /camera/live", status: 503 },
    ],
  ])("can be started again when %s", async (_, text, fault) => {
    await home.setFaults(fault);
    await openCamera();
    await press(phone.page, "Go live");
    await see(phone.page, text);
    await seeNobodyWatch();
    await home.setFaults();
    await press(phone.page, "Retry");
    await seePicture();
  });

  it("leaves the way on free below what is known of its connection", async () => {
    const { page } = phone;
    await home.setFlags({ "features:cameraWebrtcDiagnostics": true });
    await home.setFaults({ on: "live", match: "connect", refuse: true });
    await openCamera();
    await press(page, "Settings", "Video");
    await toggle(page, "Show WebRTC diagnostics");
    await page.goBack();
    await page.goBack();
    await press(page, "Go live");
    await see(page, "We can't show the live picture.", /^WebSocket closed/);
    await home.setFaults();
    await press(page, "Retry");
    await seePicture();
    await pressOnPicture(page, "Stop live view");
    await seeNobodyWatch();
  });
});
