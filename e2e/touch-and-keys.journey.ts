import type { Locator, Page } from "playwright-core";
import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, signIn, takesPresses } from "./phone";

const phone = openPhones();

/** Two taps of one finger in the same place, as of a user who takes the phone for a computer. */
async function doubleTap(page: Page, target: Locator) {
  // It stands and can be pressed.
  await takesPresses(target);
  const { x, y, width, height } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  // Neither waits for the other, so that a busy machine puts no pause between them.
  await Promise.all([tap(), tap()]);
  // Whatever the second tap has done would show by now.
  await page.waitForTimeout(600);
}

it("takes the second tap of a double tap for none on what has just appeared", async () => {
  const { page } = phone;
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await signIn(page);
  await doubleTap(page, button("Edit"));
  await press(page, "Done");
  await doubleTap(page, page.getByRole("link", { name: /Downstairs$/ }));
  await seeHeading(page, "Downstairs");
  expect(await page.getByRole("dialog").count()).toBe(0);

  await press(page, "Schedule tab");
  await doubleTap(page, button("Schedule options"));
  await page.getByRole("dialog", { name: "Schedule options" }).waitFor();
  // The question that follows lies where the sheet was.
  await doubleTap(page, button("Reset this day"));
  await page.getByRole("alertdialog").waitFor();
});

it("sends one code for a double tap, though the page for that takes the place of the button", async () => {
  const { page } = phone;
  await signIn(page, "new@example.com");
  await press(page, /^Install Corvel Keepward/, "Yes", "Verify now");
  await doubleTap(page, page.getByRole("button", { name: "Save" }));
  await see(page, "Enter your code");
  const codes = (await home.log()).filter(({ name }) => name.endsWith("/user-attribute-verifier/verify"));
  expect(codes).toHaveLength(1);
});

it("keeps the focus of whoever uses keys where they are, and lets them arrange the dashboard", async () => {
  const { page } = phone;
  const focused = () =>
    page.evaluate(() => {
      const { activeElement: element, body } = document;
      return element === body ? "nothing" : (element?.ariaLabel ?? element?.textContent);
    });
  /** Presses a control by keys; then the focus has to come to the next one. */
  const enter = async (control: Locator, next: string | RegExp) => {
    await expect.poll(() => control.isEnabled()).toBe(true);
    await control.focus();
    await page.keyboard.press("Enter");
    await expect.poll(focused).toMatch(next);
  };
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await signIn(page);
  await enter(button("Edit"), /^Done/);
  // Over the end of the page, too.
  await enter(button("Move Hub forward"), "Move Hub forward. 2 of 7");
  for (let place = 3; place <= 8; place += 1) {
    await page.keyboard.press("Enter");
    await expect.poll(focused).toBe(`Move Hub forward. ${place > 7 ? 1 : place} of 7`);
  }
  await enter(button("Done"), /^Edit/);
  await enter(button(/^Menu/), "Close menu");
  const behind = button("Edit");
  for (let count = 0; count < 15; count += 1) {
    await page.keyboard.press("Tab");
    expect(await behind.evaluate((element) => element === document.activeElement)).toBe(false);
  }
  await page.keyboard.press("Escape");
  await expect.poll(focused).toMatch(/^Menu/);

  await press(page, /1 of 5/);
  await enter(page.getByRole("link", { name: /Downstairs$/ }), "Downstairs");
  await enter(button("Boost"), /^Boost, 1 hour/);
  // A new boost can't begin before the home has ended the last one.
  await enter(button("Stop"), /^Boost$/);

  await press(page, "Schedule tab");
  await enter(button("Schedule options"), "Add a time slot");
  await enter(button("Add a time slot"), /day$/);
  await enter(button("Done").last(), "Schedule options");

  await home.openLink("security");
  await enter(button(/^Home/), "Sleep");
  await enter(button(/^Away/), "Leaving home?");
  // The home takes its time.
  await enter(button("Set to Away"), "Cancel");
  // The sheet has such a button, too.
  await see(page, "Away: arming");
  await expect.poll(focused).toBe("Cancel");
  await enter(button("Cancel"), /^Home/);
});
