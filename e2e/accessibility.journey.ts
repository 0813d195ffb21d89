import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import type { AxeResults, RunOptions } from "axe-core";
import type { Locator, Page } from "playwright-core";
import { expect, it } from "vitest";
import { home, openPhones, signIn } from "./phone";

const phone = openPhones();

const checker = readFileSync(createRequire(import.meta.url).resolve("axe-core/axe.min.js"), "utf8");
const AT_REST = `document.getAnimations().every((animation) =>
  animation.playState !== "running" || animation.effect.getComputedTiming().endTime === Infinity)`;

const OPTIONS: RunOptions = {
  resultTypes: ["violations"],
  // It compares letter by letter, and takes "Hub. Monitoring on" for another name than the two lines that show it.
  rules: { "label-content-name-mismatch": { enabled: false } },
};

/** What keeps people from using the page, each with the elements that have the fault. */
async function findFaults(page: Page): Promise<string[]> {
  await page.waitForFunction(AT_REST);
  await page.evaluate(checker);
  const { violations } = (await page.evaluate(`axe.run(${JSON.stringify(OPTIONS)})`)) as AxeResults;
  return violations
    .filter(({ impact }) => impact === "serious" || impact === "critical")
    .flatMap(({ id, nodes }) =>
      nodes.map(({ html, any }) => `${id}: ${html.slice(0, 300)} ${any[0]?.message}`),
    );
}

type Name = string | RegExp;

const ROLES = ["button", "link", "tab", "switch", "option"] as const;

/** Presses one after the other, whatever they are, or opens a link. The page is there once the last text shows. */
async function follow(page: Page, way: readonly Name[]) {
  for (const name of way.slice(0, -1)) {
    if (typeof name === "string" && name.startsWith("/")) {
      await home.openLink(name.slice(1));
      continue;
    }
    const [first, ...others] = ROLES.map((role) => page.getByRole(role, { name, exact: true }));
    await others
      .reduce((all, one) => all.or(one), first as Locator)
      .first()
      .click();
  }
  const sign = way.at(-1) ?? "";
  await page.getByText(sign).or(page.getByLabel(sign)).filter({ visible: true }).first().waitFor();
}

const MENU = /^Menu/;
const ZONE = /Downstairs$/;
const WEEK = [ZONE, /^Schedule tab/];
const EVENT = /, 06:30 to/;
const HOLIDAY = [ZONE, "Settings", "Holiday mode"];

/**
 * How each page is reached from the dashboard: by presses, and by links, which begin with a slash. The last text tells
 * that it is there. What changes the dashboard itself comes last.
 */
const pages: Record<string, readonly Name[]> = {
  dashboard: ["Annexe"],
  "edit mode": ["Edit", "Done"],
  "devices to add": ["Add", "Add"],
  menu: [MENU, "App settings"],
  homes: [MENU, "Elm Road", "Harbour View"],
  "home's new name": [MENU, "Elm Road", "Rename home", "Enter your new home name"],
  "account menu": [MENU, "Account", "Account security"],
  "account details": ["/account-details", "My details"],
  "account security": ["/account-security", "Two Factor Authentication"],
  "app settings": [MENU, "App settings", "Log out"],
  "text size": [MENU, "App settings", "Text size", "Display example:"],
  "new PIN": ["/pin-lock-settings", "Choose a PIN"],
  help: [MENU, "Help", "Connection to the hub"],
  "beta labs": [MENU, "Beta labs", "New dashboard"],
  zone: [ZONE, "Target temperature"],
  "zone's week": [...WEEK, EVENT],
  "event of a week": [...WEEK, EVENT, "End time"],
  "time of an event": [...WEEK, EVENT, "End time", "Done"],
  "zone's settings": [ZONE, "Settings", "Holiday mode"],
  holiday: [...HOLIDAY, "Set Holiday mode"],
  "holiday's temperature": [...HOLIDAY, /^Temperature while away/, "Done"],
  alarm: ["/security", "Home. Alarm off"],
  "alarm's modes": ["/security", "Home. Alarm off", "Sleep"],
  "question before arming": ["/security", "Home. Alarm off", "Away", "Set to Away"],
  "alarm's history": ["/security", /^Timeline/, "Filter by"],
  list: ["Show as list", "Devices"],
  "order of the list": ["Edit list", "Done"],
  cards: [MENU, "Beta labs", "New dashboard", "Back", "Annexe"],
};

it("finds nothing on any page that keeps people from using it", { timeout: 180_000 }, async () => {
  const { page } = phone;
  const faults: Record<string, string[]> = {};
  const check = async (name: string, way: readonly Name[]) => {
    try {
      await follow(page, way);
      const found = await findFaults(page);
      if (found.length > 0) faults[name] = found;
    } catch (error) {
      faults[name] = [`couldn't be opened: ${error}`];
    }
  };
  await check("sign-in", ["Username"]);
  await signIn(page);
  page.setDefaultTimeout(5000);
  for (const [name, way] of Object.entries(pages)) {
    await page.getByRole("button", { name: MENU }).waitFor();
    await check(name, way);
    await page.reload();
  }
  expect(faults).toEqual({});
});
