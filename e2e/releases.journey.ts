import { readdir, readFile, rename } from "node:fs/promises";
import { join } from "node:path";
import type { Page } from "playwright-core";
import { beforeAll, expect, it } from "vitest";
import { cacheFolder } from "../scripts/ports";
import { startStaticServer } from "../scripts/static-server";
import { buildApp } from "./build-app";
import { home, openPhones, press, stopServer, until } from "./phone";

const phone = openPhones({ isInstalled: true });
const NEXT = "e2e-next";
/** Three times, hundreds of files are taken over. */
const PATIENCE = 180_000;

beforeAll(() => buildApp(NEXT, "2"), PATIENCE);

/** From now on the server has this release and no other. */
async function release(folder: string) {
  const { port } = new URL(phone.page.url());
  await stopServer(phone.server);
  phone.server = await startStaticServer(cacheFolder(folder), Number(port), home.address);
}

/** The file that a page begins with, which no two releases have in common. */
const entryOf = (page: Page) => page.locator("script[src]").first().getAttribute("src");

/** Has the phone look for a new release, as it does by itself with each launch, and tells whether one waits. */
const lookForRelease = (page: Page) =>
  page.evaluate(async () => {
    const registration = await navigator.serviceWorker.ready;
    const { installing } = await registration.update();
    await new Promise<void>((resolve) => {
      if (!installing) return resolve();
      installing.onstatechange = () => resolve();
    });
    return registration.waiting !== null;
  });

async function launch(): Promise<Page> {
  const page = await phone.context.newPage();
  await page.goto(phone.page.url());
  return page;
}

it(
  "starts a new release once it is whole and no page uses the old one, which keeps its files",
  async () => {
    const { page } = phone;
    const first = await entryOf(page);
    const html = await readFile(join(cacheFolder(NEXT), "index.html"), "utf8");
    const next = /script .*src="(.*?)"/.exec(html)?.[1];
    expect(next).not.toBe(first);
    await page.waitForFunction(() => navigator.serviceWorker.controller, undefined, { timeout: PATIENCE });

    const assets = join(cacheFolder(NEXT), "assets");
    const needed = (await readdir(assets)).find((name) => name.startsWith("first-screen-")) ?? "";
    await rename(join(assets, needed), join(assets, "lost"));
    await release(NEXT);
    expect(await lookForRelease(page)).toBe(false);
    // Whoever reloads gets what can't start yet, and from there what is on the phone.
    await page.reload();
    await press(page, "Try again");
    await page.getByLabel("Username").waitFor();
    expect(await entryOf(page)).toBe(first);
    await rename(join(assets, "lost"), join(assets, needed));
    expect(await lookForRelease(page)).toBe(true);

    const second = await launch();
    expect(await entryOf(second)).toBe(first);
    // Its code is needed for the first time now, and has gone from the server.
    await press(second, "Forgotten Password", "Forgotten password, 1 of 2.");
    // Whoever reloads asks for what is new.
    await second.reload();
    expect(await entryOf(second)).toBe(next);

    await page.close();
    await second.close();
    await stopServer(phone.server);
    await until(async () => {
      const third = await launch();
      const entry = await entryOf(third);
      await third.close();
      expect(entry).toBe(next);
    });
  },
  PATIENCE,
);
