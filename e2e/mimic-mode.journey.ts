import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, press, see, showList, signIn, toggle } from "./phone";

const phone = openPhones();

it("lets chosen lights go on and off as if somebody were at home, until it is stopped", async () => {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  await press(page, "Kitchen light", "Settings");
  await page.getByText("Mimic mode", { exact: true }).click();
  await page.getByText("Choose Lights").click();
  await press(page, "Kitchen light");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Back");
  await see(page, "2 selected");
  await toggle(page, "Mimic mode toggle");
  expect(await findFaults(page)).toEqual([]);
  await press(page, "Back", "Back");
  await see(page, "Mimic active");

  const isOn = async (name: string) =>
    (await home.node(name, "LIGHT")).attributes["on_off_device_v1.mode"] === "ON";
  const patterns = new Set<string>();
  for (const time of ["18:30", "18:45", "19:00", "19:15"]) {
    await home.setClock({ now: Date.parse(`2030-01-03T${time}Z`) });
    patterns.add([await isOn("Living room light"), await isOn("Kitchen light")].join());
    expect(await isOn("Hallway light")).toBe(false);
  }
  expect(patterns.size).toBeGreaterThan(1);

  await press(page, "Stop mimic mode");
  await page.getByRole("slider", { name: "Tone" }).waitFor();
  await expect
    .poll(async () => (await home.node("Mimic mode", "MIMIC")).attributes["enable_actions_v1.enabled"])
    .toBe(false);
});
