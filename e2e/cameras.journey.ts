import { expect, it } from "vitest";
import { home, openPhones, showList, signIn } from "./phone";

const phone = openPhones();

it("switches a camera from the list, and takes the switch back with one alert when its service refuses", async () => {
  const { page } = phone;
  await signIn(page);
  await showList(page);
  const hallway = page.getByRole("switch", { name: "Hallway", exact: true });
  await hallway.scrollIntoViewIfNeeded();
  expect(await hallway.isChecked()).toBe(true);
  await hallway.click();
  await expect.poll(async () => (await home.camera("hallway-camera")).settings.mode).toBe("PRIVACY");
  await page.getByRole("button", { name: "Hallway. Monitoring off" }).waitFor();

  await home.setFaults({ on: "http", match: "PUT /camera/settings", status: 500 });
  await hallway.click();
  await page.getByText("Sorry, something is not right.").waitFor();
  expect(await page.getByRole("alert").count()).toBe(1);
  expect(await hallway.isChecked()).toBe(false);
});
