import type { Locator, Page } from "playwright-core";
import { expect, it } from "vitest";
import { findControl, home, openDial, openPhones, press, see, signIn, signOut, until } from "./phone";

const phone = openPhones();

async function openTextSize(page: Page) {
  await press(page, "Menu", "App settings", "Text size");
  await page.getByRole("slider").waitFor();
}

const textSize = (page: Page) =>
  page.getByText("Display example:").evaluate((text) => Number.parseInt(getComputedStyle(text).fontSize, 10));

it("enlarges every text at once and after a restart, for the user who chose it alone", async () => {
  const { page } = phone;
  await signIn(page);
  await openTextSize(page);
  const usual = await textSize(page);
  await page.getByRole("slider").press("End");
  await expect.poll(() => textSize(page)).toBe(usual + 6);

  await page.reload();
  await openTextSize(page);
  expect(await textSize(page)).toBe(usual + 6);

  await page.goBack();
  await page.goBack();
  await signOut(page);
  await signIn(page, "guest@example.com");
  await openTextSize(page);
  expect(await textSize(page)).toBe(usual);
});

it("leaves room for all that a set-up says and asks on a small phone", async () => {
  const { page } = phone;
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page, "new@example.com");
  await openTextSize(page);
  await page.getByRole("slider").press("End");
  await page.goBack();
  await page.goBack();
  await page.getByRole("button", { name: /^Corvel Hub\./ }).click();
  for (const name of ["Start", "OK", "Done"]) {
    const button = page.getByRole("button", { name, exact: true });
    await button.click({ trial: true });
    const hidden = await button.evaluate((element) => {
      let page = element.parentElement;
      while (page && getComputedStyle(page).overflowY !== "auto") page = page.parentElement;
      return page && page.scrollHeight - page.clientHeight;
    });
    expect([name, hidden]).toEqual([name, 0]);
    await button.click();
  }
});

it("ends the lines of an explanation at the edge of a small phone", async () => {
  const { page } = phone;
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page);
  await press(page, "Menu", "Manage devices", /^Leak sensor\./, "Water usage alerts");
  for (const [place, text] of [/^Water has been running/, /^A little water has/].entries()) {
    await page.getByRole("link", { name: "Learn more" }).nth(place).click();
    const { x = 0, width = 320 } = (await page.getByText(text).boundingBox()) ?? {};
    expect(x + width).toBeLessThan(320);
    await press(page, "Close");
  }
});

it("lets a small phone scroll to the button that sets a holiday", async () => {
  const { page } = phone;
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page);
  await openTextSize(page);
  await page.getByRole("slider").press("End");
  await page.goBack();
  await page.goBack();
  await openDial(page);
  await press(page, "Settings", "Holiday mode");
  const button = page.getByRole("button", { name: "Set Holiday mode" });
  await button.waitFor();
  await page.mouse.move(160, 300);
  await until(async () => {
    await page.mouse.wheel(0, 600);
    expect((await button.boundingBox())?.y).toBeLessThan(568 - 44);
  });
});

it("tells modes and zones apart on a small phone", async () => {
  const { page } = phone;
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page);
  await openTextSize(page);
  await page.getByRole("slider").press("End");
  await page.goBack();
  await page.goBack();
  await openDial(page);
  const readLabels = (labels: Locator) =>
    labels.locator("[dir=auto]").evaluateAll((texts) =>
      texts.map((text) => ({
        size: Number.parseInt(getComputedStyle(text).fontSize, 10),
        isCut: text.scrollWidth > text.clientWidth,
      })),
    );
  const expectWhole = async (labels: Locator) => {
    await labels.first().waitFor();
    for (const { size, isCut } of await readLabels(labels)) {
      expect(size).toBeGreaterThan(14);
      expect(isCut).toBe(false);
    }
  };
  await expectWhole(findControl(page, /^(Manual|Schedule|Off)\. \d of 3/));
  await press(page, "Heating history");
  await expectWhole(page.getByRole("tab", { name: /of 4/ }));
});

/** The words of the page that run over two lines, and the texts that end in dots. */
function findTorn(): string[] {
  const torn: string[] = [];
  const page = [...document.querySelectorAll<HTMLElement>("#root [role=main]")].find(({ inert }) => !inert);
  const texts = document.createTreeWalker(page ?? document.body, NodeFilter.SHOW_TEXT);
  for (let text = texts.nextNode() as Text | null; text; text = texts.nextNode() as Text | null) {
    const range = document.createRange();
    for (const { 0: word, index } of text.data.matchAll(/\p{L}+/gu)) {
      range.setStart(text, index);
      range.setEnd(text, index + word.length);
      if (new Set([...range.getClientRects()].map(({ top }) => Math.round(top))).size > 1) torn.push(word);
    }
    const box = text.parentElement;
    const isCut = box && (box.scrollWidth > box.clientWidth + 1 || box.scrollHeight > box.clientHeight + 3);
    if (isCut && getComputedStyle(box).textOverflow === "ellipsis") torn.push(text.data);
  }
  return torn;
}

it("keeps the words of logs and tiles whole in Italian", async () => {
  const { page } = phone;
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page);
  await openTextSize(page);
  await page.getByRole("slider").press("End");
  await page.waitForTimeout(1500);
  await page.goto(`${page.url()}?locale=it-IT`);
  await see(page, "Annexe");
  // What holds by a schedule stands in a circle, which grows with it.
  await press(page, "Mostra come elenco", /^Lamp/, /^Scheda Programma/);
  const bubble = page.getByText("Acceso", { exact: true }).last();
  const fit = await bubble.evaluate((element) => ({
    size: Number.parseInt(getComputedStyle(element).fontSize, 10),
    isCut: element.scrollWidth > element.clientWidth,
  }));
  expect(fit).toEqual({ size: 18, isCut: false });
  // Sideways, the modes have half of the page.
  await page.setViewportSize({ width: 568, height: 320 });
  await page.goBack();
  await press(page, /^Downstairs/);
  await see(page, "Spento");
  expect(await page.evaluate(findTorn)).toEqual([]);
  await page.setViewportSize({ width: 320, height: 568 });
  for (const [link, tab, text] of [
    ["security", undefined, "Nessun movimento"],
    ["security", /^Scheda Cronologia/, /^Nuova modalità/],
    ["heating-cost-tracker", undefined, "da gennaio"],
  ] as const) {
    await home.openLink(link);
    if (tab) await press(page, tab);
    await see(page, text);
    expect(await page.evaluate(findTorn)).toEqual([]);
  }
});
