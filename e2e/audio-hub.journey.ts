import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, pullDown, see, showList, signIn, takesPresses } from "./phone";

const phone = openPhones();

const bark = () =>
  home.report("audio-hub-dog-bark", { "audio_quenta_software_sensor_activity_v1.isActive": true });

/** Has the page read the log again. */
async function readAgain(page: Page) {
  await takesPresses(page.getByRole("button", { name: "Back" }));
  await page.mouse.move(200, 150);
  // Presses have scrolled the page.
  await page.mouse.wheel(0, -2000);
  const top = page.getByText("Sound monitoring");
  await expect.poll(async () => (await top.boundingBox())?.y).toBeGreaterThan(150);
  await pullDown(page, 150);
}

/** All that the phone keeps, as one text. */
const readStorage = (page: Page) =>
  page.evaluate(async () => {
    const names = (await indexedDB.databases()).map(({ name = "" }) => name);
    const tables = names.map(async (name) => {
      const database = await new Promise<IDBDatabase>((resolve) => {
        const opening = indexedDB.open(name);
        opening.onsuccess = () => resolve(opening.result);
      });
      const values = [...database.objectStoreNames].map(
        (table) =>
          new Promise<unknown[]>((resolve) => {
            const reading = database.transaction(table).objectStore(table).getAll();
            reading.onsuccess = () => resolve(reading.result);
          }),
      );
      const found = await Promise.all(values);
      database.close();
      return found;
    });
    return JSON.stringify([await Promise.all(tables), { ...localStorage }]);
  });

it("plays a bark that the hub has heard, reports it, and deletes the next one", async () => {
  const { page } = phone;
  const addresses: string[] = [];
  page.on("request", (request) => {
    if (request.url().includes("/clips?")) addresses.push(request.url());
  });
  await signIn(page);
  await showList(page);
  await press(page, /^Hub\. Monitoring off/, "Start listening");
  await see(page, "Test your smoke alarm");
  const getSensor = async () => (await home.node("DOG_BARK", "QUENTA_SENSOR")).attributes;
  await expect.poll(getSensor).toMatchObject({ "on_off_device_v1.mode": "ON" });

  await bark();
  await see(page, "A dog is barking", "No activity");
  await readAgain(page);
  const sound = page.getByRole("button", { name: /^Dog barking/ });
  await sound.click();
  await expect.poll(() => sound.getAttribute("aria-description")).toBe("Double tap to pause the sound");
  expect(await findFaults(page)).toEqual([]);
  await expect.poll(() => sound.getAttribute("aria-description")).toMatch(/play/);

  const choose = async (option: string) => {
    await press(page, "Options of this event", option, "Yes");
  };
  await choose("Report a wrong sound");
  await see(page, "Reported as a wrong sound");
  await bark();
  await see(page, "A dog is barking", "No activity");
  await readAgain(page);
  await sound.waitFor();
  await choose("Delete");
  await sound.waitFor({ state: "detached" });

  expect(addresses.length).toBeGreaterThan(0);
  const token = new URL(addresses[0] ?? "").searchParams.get("token") ?? "?";
  expect(JSON.stringify(await home.log())).not.toContain(token);
  expect(await readStorage(page)).not.toContain(token);
});
