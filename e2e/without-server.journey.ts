import { createServer } from "node:http";
import { expect, it, onTestFinished } from "vitest";
import { home, openDial, openPhones, press, see, seeHeading, signIn, stopServer } from "./phone";

const phone = openPhones({ isInstalled: true });

it("starts again without a network, and while its server is in trouble", async () => {
  const { context, page, server } = phone;
  const address = page.url();
  await signIn(page);
  await see(page, "Downstairs");
  await page.evaluate("navigator.serviceWorker.ready.then(() => undefined)");
  await page.waitForTimeout(1500);
  await page.close();
  await stopServer(server);

  await context.setOffline(true);
  const next = await context.newPage();
  await next.goto(address);
  await openDial(next);

  await context.setOffline(false);
  const troubled = createServer((_, response) => response.writeHead(503).end("Come back later"));
  troubled.listen(Number(new URL(address).port));
  onTestFinished(() => stopServer(troubled));
  const answer = await next.reload();
  expect(answer?.status()).toBe(200);
  await next.getByRole("link", { name: "Downstairs" }).waitFor();
});

it("lets a visitor try and leave the sample home without a network", async () => {
  const { page, context } = phone;
  await press(page, "Start demo mode");
  await seeHeading(page, "Demo mode");
  // From then on the whole app is on the phone. These are hundreds of files.
  await page.waitForFunction(() => navigator.serviceWorker.controller, undefined, { timeout: 90_000 });
  await context.setOffline(true);
  const dial = await openDial(page);
  const target = () => dial.getAttribute("aria-valuetext");
  await dial.press("ArrowUp");
  await expect.poll(target).toBe("20.5°");
  await page.goBack();
  await openDial(page);
  await expect.poll(target).toBe("20.5°");
  await page.goBack();
  await press(page, "Back");
  await page.getByLabel("Username").waitFor();
  expect((await home.log()).filter(({ name }) => name.startsWith("PUT "))).toEqual([]);
}, 150_000);

it("offers another start while the code of the app doesn't come", async () => {
  const { page, context } = phone;
  const next = await context.newPage();
  const code = /assets\/first-screen-/;
  let isComing = false;
  await next.route(code, (route) => (isComing ? route.continue() : undefined));
  await next.goto(page.url(), { waitUntil: "commit" });
  await next.locator("#restart").waitFor({ state: "attached" });
  // Half a minute passes.
  await next.evaluate(() => {
    const offer = document.getElementById("restart")?.getAnimations() ?? [];
    for (const animation of offer) animation.finish();
  });
  isComing = true;
  await press(next, "Try again");
  await next.getByLabel("Username").waitFor();
  expect(await next.getByText("Try again").isVisible()).toBe(false);
});

it("tells those whose browser is too old to read the app's code", async () => {
  const { page, context } = phone;
  const next = await context.newPage();
  await next.route(/\/assets\/index-/, (route) => route.abort());
  await next.route(page.url(), async (route) => {
    const answer = await route.fetch();
    await route.fulfill({ response: answer, body: (await answer.text()).replace("static {}", "static {") });
  });
  await next.goto(page.url());
  await next.getByRole("alert").filter({ hasText: "too old for Corvel" }).waitFor();
});
