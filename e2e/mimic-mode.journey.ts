import { expect, it } from "vitest";
import { findFaults } from "./accessibility-faults";
import { home, openPhones, showList, signIn } from "./phone";

const phone = openPhones();

it("lets chosen lights go on and off as if somebody were at home, until it is stopped", async () => {
  const { page } = phone;
  const press = (name: string | RegExp) => page.getByRole("button", { name, exact: true }).click();
  await signIn(page);
  await showList(page);
  await page.getByRole("button", { name: /^Kitchen light/ }).click();
  await press("Settings");
  await page.getByText("Mimic mode", { exact: true }).click();
  await page.getByText("Choose Lights").click();
  await page.getByRole("checkbox", { name: "Kitchen light" }).click();
  expect(await findFaults(page)).toEqual([]);
  await press("Back");
  await page.getByText("2 selected").waitFor();
  await page.getByRole("switch", { name: "Mimic mode toggle" }).click();
  expect(await findFaults(page)).toEqual([]);
  await press("Back");
  await press("Back");
  await page.getByText("Mimic active").waitFor();

  const isOn = async (name: string) =>
    (await home.node(name, "LIGHT")).attributes["on_off_device_v1.mode"] === "ON";
  const patterns = new Set<string>();
  for (const time of ["18:30", "18:45", "19:00", "19:15"]) {
    await home.setClock({ now: Date.parse(`2030-01-03T${time}Z`) });
    patterns.add([await isOn("Living room light"), await isOn("Kitchen light")].join());
    expect(await isOn("Hallway light")).toBe(false);
  }
  expect(patterns.size).toBeGreaterThan(1);

  await press("Stop mimic mode");
  await page.getByRole("slider", { name: "Tone" }).waitFor();
  await expect
    .poll(async () => (await home.node("Mimic mode", "MIMIC")).attributes["enable_actions_v1.enabled"])
    .toBe(false);
});
