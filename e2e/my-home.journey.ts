import type { Route } from "playwright-core";
import { expect, it } from "vitest";
import { home, openPhones, press, see, signIn, until } from "./phone";

const phone = openPhones();

const openMyHome = async () => {
  await press(phone.page, "Menu", "My home");
};
const giveName = async (name: string) => {
  await phone.page.getByLabel("Enter your new home name").fill(name);
  await phone.page.keyboard.press("Enter");
};
const waitForHome = (name: string) => phone.page.getByRole("heading", { name, exact: true }).waitFor();

/** It is 300 points wide. */
const drawPicture = () =>
  phone.page.evaluate(() => {
    const canvas = document.createElement("canvas");
    canvas.width = canvas.height = 300;
    canvas.getContext("2d")?.fillRect(0, 0, 300, 300);
    return canvas.toDataURL().split(",")[1] ?? "";
  });

async function choosePicture(mimeType: string, content: string) {
  const chooser = phone.page.waitForEvent("filechooser");
  await press(phone.page, "Choose from photos");
  const buffer = Buffer.from(content, "base64");
  await (await chooser).setFiles({ name: "home", mimeType, buffer });
}

/** How wide the home's photo is. */
const readWidth = () =>
  phone.page.evaluate(() => {
    const photo = [...document.images].find(({ src }) => /^(blob|data:image\/jpeg)/.test(src));
    return photo?.naturalWidth;
  });

it("gives a home a photo, as much of it as the user wants, and takes it away", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Annexe");
  await openMyHome();
  await press(page, "Change photo");
  await choosePicture("image/png", "bm90IGEgcGljdHVyZQ==");
  await page.getByText(/^Sorry, that upload failed/).waitFor();

  await press(page, "Change photo");
  const picture = await drawPicture();
  await choosePicture("image/png", picture);
  await see(page, "Crop photo");
  await press(page, "Cancel");
  await choosePicture("image/png", picture);
  await page.getByRole("button", { name: "Lower right corner" }).focus();
  await page.keyboard.press("Control+ArrowLeft");
  await page.keyboard.press("Control+ArrowLeft");
  await press(page, "Use photo");
  await expect.poll(readWidth).toBeLessThan(200);

  await page.reload();
  await openMyHome();
  await expect.poll(readWidth).toBeLessThan(200);
  await press(page, "Change photo", "Remove profile image");
  await expect.poll(readWidth).toBeUndefined();
});

const countRenames = async () =>
  (await home.log()).filter(({ name }) => name === "PUT /homes/home/home/elm-road/name").length;

it("sends the first change of a new phone also when the app closes right after it", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Annexe");
  await openMyHome();
  await press(page, "Rename home");
  // What the app doesn't have by now comes too late.
  await page.route(/\.js/, () => undefined);
  await giveName("Elm House");
  await page.waitForTimeout(400);
  await page.close();
  await until(async () => expect(await countRenames()).toBe(1));
});

it("renames a home, leaves it, and adds another one", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Annexe");
  await openMyHome();
  await home.setFaults({ on: "http", match: "/name", status: 500 });
  await press(page, "Rename home");
  await giveName("Elm House");
  await see(page, "Home name could not be changed");
  await waitForHome("Elm Road");
  await home.setFaults({ on: "http", match: "*", delayMs: 3000 });
  const before = await countRenames();
  await press(page, "Rename home");
  await giveName("Elm Hall");
  await waitForHome("Elm Hall");
  expect(await countRenames()).toBe(before);
  await home.setFaults();
  await press(page, "Rename home");
  await giveName("Elm House");
  await waitForHome("Elm House");

  await press(page, "Harbour View");
  await see(page, "Heating");
  await openMyHome();
  await press(page, "Leave home", "Leave");
  await see(page, "Annexe");

  await openMyHome();
  // As the browser does by itself when a connection breaks.
  const sendTwice = async (route: Route) => {
    if (route.request().method() === "POST") await route.fetch();
    await route.continue();
  };
  await page.route(/home\/home$/, sendTwice);
  await press(page, "Add new home");
  await giveName("Beach hut");
  // There is nothing in it yet.
  await press(page, "Corvel Hub");
  await page.getByRole("button", { name: "Start" }).waitFor();
  // The platform knows of all of it. The phone may still begin with the home that it showed before.
  await page.reload();
  await openMyHome();
  await page.getByRole("button", { name: "Beach hut" }).waitFor();
  expect(await page.getByRole("button", { name: "Beach hut" }).count()).toBe(1);
  expect(await page.getByRole("button", { name: "Harbour View" }).count()).toBe(0);
});
