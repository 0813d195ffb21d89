import type { Browser, Page } from "playwright-core";
import { ports } from "../scripts/ports.ts";
import { PASSWORD } from "../simulator/first-state.ts";

/** Where the built app and the pages of `bench/pages/` are served. */
export const APP = `http://localhost:${ports.preview}`;
const PAGES = `http://localhost:${ports.benchPages}/bench/pages`;
export const EMPTY_PAGE = `${PAGES}/empty.html`;

export interface Figure {
  name: string;
  value: number;
  /** What the value is measured against, in the same run. */
  baseline: number;
  unit: string;
  limit: { ratio: number } | { value: number };
}

export type Measure = (browser: Browser) => Promise<Figure[]>;

/** Opens a page that measures by itself, and waits for what it leaves in `window.result`. */
export async function resultOf<T>(browser: Browser, name: string): Promise<T> {
  const page = await browser.newPage();
  await page.goto(`${PAGES}/index.html#${name}`);
  const result = (await (await page.waitForFunction("window.result")).jsonValue()) as T;
  await page.close();
  return result;
}

/** Opens the app and signs the owner of the simulated home in. */
export async function signIn(page: Page): Promise<void> {
  await page.goto(APP);
  await page.getByLabel("Username").fill("owner@example.com");
  await page.getByLabel("Password", { exact: true }).fill(PASSWORD);
  await page.getByRole("button", { name: "Login" }).click();
  await page.getByText("Downstairs").first().waitFor();
}
