import { expect, it } from "vitest";
import {
  home,
  openPhones,
  press,
  pressOnPicture,
  see,
  seeHeading,
  seePictureMove,
  showList,
  signIn,
  takesPresses,
  toggle,
} from "./phone";

// Phone and camera find each other also on a machine without a network.
const phone = openPhones({
  browserArgs: ["--use-fake-ui-for-media-stream", "--allow-loopback-in-peer-connection"],
});

const hallway = () => home.camera("hallway-camera");

async function openCamera(name = "Hallway") {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  const row = page.getByRole("button", { name: new RegExp(`^${name}\\. Monitoring`) });
  await row.scrollIntoViewIfNeeded();
  await row.click();
  await page.getByRole("heading", { name }).waitFor();
}

it("has a camera watch or not by hand, and by its week", async () => {
  const { page } = phone;
  await openCamera();
  await page.getByRole("button", { name: "Go live" }).waitFor();
  await press(page, "Camera monitoring");
  await see(page, "Monitoring is off");
  await expect.poll(async () => (await hallway()).settings.mode).toBe("PRIVACY");

  await press(page, "Schedule tab");
  const week = page.getByRole("switch", { name: "Monitoring schedule" });
  await week.click();
  await expect.poll(async () => (await hallway()).settings.scheduleEnabled).toBe(true);

  await home.setFaults({ on: "http", match: "PUT /camera/settings", status: 500 });
  await week.click();
  await page.getByText("Sorry, something is not right.").waitFor();
  expect(await week.isChecked()).toBe(true);
});

it("keeps what the user sets, and the zones as they were drawn", async () => {
  const { page } = phone;
  await openCamera();
  await press(page, "Settings", "Video");
  await toggle(page, "Night Vision", "Rotate image");
  await expect
    .poll(async () => (await hallway()).settings)
    .toMatchObject({ nightVision: false, invertImage: true, resolution: "1080P" });
  await page.goBack();

  await press(page, "Motion and sound detection", "Create Zones. None");
  const picture = page.getByRole("group", { name: "Picture" });
  await takesPresses(picture);
  const { x, y, width, height } = (await picture.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const middleOf = (column: number, row: number) =>
    [x + ((column + 0.5) * width) / 16, y + ((row + 0.5) * height) / 9] as const;
  await page.mouse.move(...middleOf(2, 1));
  await page.mouse.down();
  await page.mouse.move(...middleOf(5, 4), { steps: 5 });
  await page.mouse.up();
  await page.getByRole("button", { name: "Zone 1" }).waitFor();
  // Another one by keys.
  await picture.focus();
  await page.keyboard.press("Enter");
  await page.getByRole("button", { name: "Zone 2" }).focus();
  for (const key of ["ArrowRight", "ArrowUp", "Shift+ArrowRight"]) await page.keyboard.press(key);
  await press(page, "Save");
  const zones = [
    { x: 2, y: 1, width: 4, height: 4 },
    { x: 7, y: 2, width: 5, height: 3 },
  ];
  await page.getByRole("button", { name: "Create Zones. 2 zones" }).waitFor();
  expect((await hallway()).zones.activityZones).toEqual(zones);

  await press(page, "Create Zones. 2 zones");
  await page.getByRole("button", { name: "Zone 2" }).focus();
  await page.keyboard.press("Delete");
  await home.setFaults({ on: "http", match: "PUT /camera/settings", status: 500 });
  await press(page, "Save");
  await page.getByText("Sorry, something is not right.").waitFor();
  expect(await page.getByRole("button", { name: /^Zone/ }).count()).toBe(1);
  await press(page, "Cancel");
  await page.getByRole("button", { name: "Create Zones. 2 zones" }).waitFor();
});

it("fills the screen with the live picture, and comes back from there before it leaves the page", async () => {
  const { page } = phone;
  await openCamera();
  await press(page, "Go live");
  await seePictureMove(page);
  await pressOnPicture(page, "Maximise video");
  await page.getByRole("button", { name: "Minimise video" }).waitFor();
  expect(await page.getByRole("tab").count()).toBe(0);
  await page.goBack();
  await page.getByRole("tab", { name: /^Camera/ }).waitFor();
  // It is the same picture still.
  await page.getByRole("button", { name: "Live picture" }).waitFor();
  await page.goBack();
  await seeHeading(page, "Devices");
});

it("pages between the alarm's cameras, and watches the one in front alone", async () => {
  const { page } = phone;
  const alarm = await home.node("Alarm", "SECURITY");
  const links = alarm.attributes["links_v1.links"] as { boundNode: string }[];
  const garden = links.find(({ boundNode }) => boundNode === "garden-camera");
  const member = { ...garden, boundNode: "hallway-camera" };
  await home.report(alarm.id, { "links_v1.links": [...links, member] });
  await signIn(page);
  await see(page, "Annexe");
  await home.openLink("security");
  await press(page, "Garden");
  await seeHeading(page, "Garden");
  const goLive = page.getByRole("button", { name: "Go live" }).and(page.locator(":not([inert] *)"));
  await goLive.click();
  const stop = page.getByRole("button", { name: "Stop live view" });
  await stop.waitFor();
  await page.getByRole("slider", { name: "Corvel Camera" }).press("ArrowRight");
  await seeHeading(page, "Hallway");
  await goLive.waitFor();
  await stop.waitFor({ state: "detached" });
});
