import { expect, it } from "vitest";
import { choose, home, openPhones, press, signIn, until } from "./phone";

const phone = openPhones();

const goTo = (time: string) => home.setClock({ now: Date.parse(`2026-07-06T${time}+01:00`), speed: 0 });
const openDoor = async () => {
  for (const isOpen of [false, true]) {
    await home.report("front-door-sensor", { "contact_sensor_v1.isOpen": isOpen });
  }
};
const runs = async () => (await home.actions()).find(({ name }) => name === "Hall light")?.runs;
const light = async () => (await home.node("Bedroom light", "LIGHT")).attributes["on_off_device_v1.mode"];

it("lights the way for five minutes when the door opens at night, with the app closed", async () => {
  const { page } = phone;
  await signIn(page);
  await press(page, "Menu", "Actions", "Add an action", "Light at the door", "Personalise", /^Bedroom light/);
  await press(page, /^For how long/);
  await choose(page, "5 minutes");
  await press(page, "Done", "Done", "Next");
  await page.getByLabel("Name").fill("Hall light");
  await press(page, "Save");
  await page.getByRole("switch", { name: "Hall light" }).waitFor();
  await page.close();

  await goTo("12:00");
  await openDoor();
  expect(await runs()).toEqual([]);
  await goTo("23:00");
  await openDoor();
  await until(async () => expect(await runs()).toMatchObject([{ results: [{ result: "DONE" }] }]));
  expect(await light()).toBe("ON");
  await goTo("23:04");
  expect(await light()).toBe("ON");
  await goTo("23:05");
  await until(async () => expect(await light()).toBe("OFF"));
});
