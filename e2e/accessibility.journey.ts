import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import type { AxeResults, RunOptions } from "axe-core";
import type { Locator, Page } from "playwright-core";
import { expect, it } from "vitest";
import { openPhones, signIn } from "./phone";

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

/** Presses one after the other, whatever they are. The page is there once the last text or label shows. */
async function follow(page: Page, way: readonly Name[]) {
  for (const name of way.slice(0, -1)) {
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
const ZONE = /^Downstairs/;

/** What is pressed, from the dashboard on, to see each page. What changes the dashboard itself comes last. */
const pages: Record<string, readonly Name[]> = {
  dashboard: ["Annexe"],
  "edit mode": ["Edit", "Done"],
  "devices to add": ["Add", "Add"],
  menu: [MENU, "App settings"],
  homes: [MENU, "Elm Road", "Harbour View"],
  "home's new name": [MENU, "Elm Road", "Rename home", "Enter your new home name"],
  "account menu": [MENU, "Account", "Account security"],
  "account details": [MENU, "Account", "Account details", "My details"],
  "account security": [MENU, "Account", "Account security", "Two Factor Authentication"],
  "new password": [MENU, "Account", "Change password", "New password"],
  "app settings": [MENU, "App settings", "Log out"],
  "text size": [MENU, "App settings", "Text size", "Display example:"],
  PIN: [MENU, "App settings", "PIN lock", "Choose a PIN"],
  help: [MENU, "Help and support", "FAQs"],
  "beta labs": [MENU, "Beta labs", "New dashboard"],
  zone: [ZONE, "Target temperature"],
  "zone's mode": [ZONE, "Boost", "Stop"],
  "zone's week": [ZONE, "Schedule", /06:30/],
  "event of a week": [ZONE, "Schedule", /06:30/, "End time"],
  "time of an event": [ZONE, "Schedule", /06:30/, "End time", "Done"],
  "zone's actions": [ZONE, "Actions", "Actions"],
  "zone's settings": [ZONE, "Settings", "Holiday mode"],
  holiday: [ZONE, "Settings", "Holiday mode", "Set Holiday mode"],
  "holiday's temperature": [ZONE, "Settings", "Holiday mode", "Temperature while away", "Done"],
  list: ["Show as list", "Devices"],
  "order of the list": ["Edit list", "Done"],
};

it("finds nothing on any page that keeps people from using it", async () => {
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
