import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, signIn, until } from "./phone";

const phone = openPhones();

/** What the page shows under an alert, where it can be neither read nor pressed. */
const findCovered = () =>
  [...document.querySelectorAll("#root :is(a, button, [role=link], [role=heading], [role=img], [dir=auto])")]
    .filter((element) => !element.closest("[inert], [role=alert]"))
    .filter((element) => {
      const { left, top, width, height } = element.getBoundingClientRect();
      const seen = document.elementFromPoint(left + width / 2, top + height / 2);
      return seen?.closest("[role=alert]");
    })
    .map((element) => element.getAttribute("aria-label") ?? element.textContent);

it("shows the alarm above or beside all that a small phone shows, and never on it", async () => {
  const { page } = phone;
  const bar = page.getByRole("alert").filter({ hasText: "Somebody at home has called for help" });
  const expectApart = async () => {
    for (const [width, height] of [
      [320, 568],
      [568, 320],
    ] as const) {
      await page.setViewportSize({ width, height });
      await until(async () => expect(await page.evaluate(findCovered)).toEqual([]));
      const { y = height, height: barHeight = 0 } = (await bar.boundingBox()) ?? {};
      expect(y + barHeight).toBeLessThanOrEqual(height);
    }
  };
  await signIn(page);
  await see(page, "Annexe");
  const cell = page.getByRole("link", { name: "Hub", exact: true });
  await cell.focus();
  await home.atKeypad({ homeId: "elm-road", mode: "sos" });
  await bar.waitFor();
  await expectApart();
  expect((await cell.boundingBox())?.width).toBeGreaterThan(44);
  expect(await cell.evaluate((element) => element === document.activeElement)).toBe(true);
  await press(page, "Show as list");
  await seeHeading(page, "Devices");
  await expectApart();
  await press(page, "Menu", "My home");
  await seeHeading(page, "My Home");
  await expectApart();
});

it("keeps the alarm's bar low and its links whole on a phone that is held sideways, with large text", async () => {
  const { page } = phone;
  await page.setViewportSize({ width: 568, height: 320 });
  await signIn(page);
  await press(page, "Menu", "App settings", "Text size");
  await page.getByRole("slider").press("End");
  await home.atKeypad({ homeId: "elm-road", mode: "sos" });
  const bar = page.getByRole("alert").filter({ hasText: "Somebody at home has called for help" });
  await bar.waitFor();
  expect((await bar.boundingBox())?.height).toBeLessThan(120);
  await page.goBack();
  await page.goBack();
  await see(page, "Annexe");
  expect(await bar.evaluate((element) => element.scrollWidth - element.clientWidth)).toBe(0);
});

it("leaves room on a small phone for what a camera has recorded, and for the controls of what is played", async () => {
  const { page } = phone;
  await page.setViewportSize({ width: 320, height: 568 });
  // So that there are recordings of today, also right after midnight.
  await home.setClock({ now: Date.parse("2026-12-16T14:10:00Z") });
  await signIn(page);
  await see(page, "Annexe");
  await press(page, "Show as list", "Garden");
  await home.atKeypad({ homeId: "elm-road", mode: "sos" });
  await page.getByRole("alert").filter({ hasText: "Somebody at home has called for help" }).waitFor();
  const recording = page.getByRole("button", { name: /^Person/ }).first();
  await recording.waitFor();
  const { y = 0, height = 0 } = (await recording.boundingBox()) ?? {};
  expect(y + height).toBeLessThanOrEqual(568);
  await recording.click();
  const position = page.getByRole("slider", { name: "Position" });
  const log = page.getByRole("button", { name: /^Today/ });
  await until(async () => {
    const [bar, below] = [await position.boundingBox(), await log.boundingBox()];
    expect((bar?.y ?? 568) + (bar?.height ?? 0)).toBeLessThanOrEqual(below?.y ?? 0);
  });
});
