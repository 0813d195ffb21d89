import { expect, it } from "vitest";
import { home, openPhones, press, see, seeHeading, showList, signIn } from "./phone";

const phone = openPhones();

it("keeps what the user has typed and how far they have scrolled under other pages", async () => {
  const { page } = phone;
  const back = () => press(page, "Back");
  const newNumber = page.getByLabel("Enter new mobile number:", { exact: true });
  await signIn(page);
  await showList(page);
  const lamp = page.getByRole("button", { name: /^Lamp/ });
  await lamp.scrollIntoViewIfNeeded();
  const place = await lamp.boundingBox();

  await home.openLink("account-details");
  await press(page, /^Mobile number/);
  await newNumber.fill("07700");
  await home.openLink("account-security");
  await seeHeading(page, "Account security");
  // Neither touch nor keyboard nor screen reader reaches a covered page.
  expect(await page.getByRole("textbox").count()).toBe(0);
  await page.goBack();
  expect(await newNumber.inputValue()).toBe("07700");
  // Tapping twice goes back once.
  await page.getByRole("button", { name: "Back" }).dblclick();
  await see(page, "My details");
  await back();
  await lamp.waitFor();
  await expect.poll(() => lamp.boundingBox()).toEqual(place);
});

it("lets closed pages go", async () => {
  const { page, context } = phone;
  await signIn(page);
  await showList(page);
  const browser = await context.newCDPSession(page);
  async function countAfter(visits: number) {
    for (let visit = 0; visit < visits; visit += 1) {
      await home.openLink("account-details");
      await seeHeading(page, "My details");
      // By then the page has the focus, which must not hold it.
      await page.locator("[role=main] :focus").waitFor();
      await press(page, "Back");
      await seeHeading(page, "Devices");
    }
    await browser.send("HeapProfiler.collectGarbage");
    return (await browser.send("Memory.getDOMCounters")).nodes;
  }
  const before = await countAfter(3);
  // One of them has some 90 elements.
  expect((await countAfter(10)) - before).toBeLessThan(300);
});

it("offers a way back from a page that can't be shown, reports it, and tries again", async () => {
  const { page, context } = phone;
  await signIn(page);
  await see(page, "Annexe");
  // The first time, the app takes it for a newer release and starts anew.
  await page.evaluate("sessionStorage.setItem('corvel-reloaded-at', Date.now())");
  await context.route(/voice-assistants/, (route) => route.abort());
  await home.openLink("voice-assistants");
  await see(page, "We're sorry, something unexpected has happened.");
  await press(page, "Go back");
  await see(page, "Annexe");
  await expect.poll(async () => JSON.stringify(await home.log())).toContain("view-error-boundary");

  // A minute later the code is there again. Browsers that never ask twice for code make the app start anew.
  await context.unroute(/voice-assistants/);
  await page.evaluate("sessionStorage.removeItem('corvel-reloaded-at')");
  const isAnew = page.waitForEvent("load").then(() => true);
  const heading = page.getByRole("heading", { name: "Set up a voice assistant" });
  await home.openLink("voice-assistants");
  if (await Promise.race([isAnew, heading.waitFor()])) {
    await see(page, "Annexe");
    await page.waitForTimeout(1000);
    await home.openLink("voice-assistants");
  }
  await heading.waitFor();
});

it("opens a page whose code is missing once the server answers", async () => {
  const { page, context } = phone;
  await signIn(page);
  await see(page, "Annexe");
  const { origin } = new URL(page.url());
  await context.route(`${origin}/**`, (route) => route.abort());
  await home.openLink("voice-assistants");
  await see(page, "We can't reach Corvel at the moment");
  await context.unroute(`${origin}/**`);
  await seeHeading(page, "Set up a voice assistant");
});

it("leads a link to the alarm to where the menu is", async () => {
  const { page } = phone;
  await signIn(page);
  await see(page, "Annexe");
  await home.openLink("security");
  await page.getByRole("tab", { name: /^Timeline/ }).waitFor();
  await press(page, "Menu", "Keepward settings");
  await seeHeading(page, "Keepward settings");
});

/** What the user sees of the page that is being covered, and where the next one stands, in each frame of half a second. */
const watchChange = () =>
  new Promise<{ isLastSeen: boolean; left: number }[]>((resolve) => {
    const frames: { isLastSeen: boolean; left: number }[] = [];
    // From when the next page is there: on a busy machine, that takes a while.
    let end = Number.POSITIVE_INFINITY;
    requestAnimationFrame(function look() {
      const [last, next] = document.querySelectorAll("#root [role=main]");
      if (next) end = Math.min(end, performance.now() + 500);
      const left = next?.getBoundingClientRect().left ?? 0;
      if (last) frames.push({ isLastSeen: getComputedStyle(last).visibility === "visible", left });
      if (performance.now() < end) requestAnimationFrame(look);
      else resolve(frames);
    });
  });

it("slides a page in over the last one, and has it just there for those who want no movement", async () => {
  const { page } = phone;
  await signIn(page);
  const openPage = async () => {
    await see(page, "Annexe");
    // The last one may still slide away.
    await expect.poll(() => page.locator("#root [role=main]").count()).toBe(1);
    const change = page.evaluate(watchChange);
    await home.openLink("account-details");
    const frames = await change;
    await press(page, "Back");
    return frames.filter(({ left }) => left > 0);
  };
  // The first time, its code is still on its way.
  await openPage();
  const moving = await openPage();
  expect(moving.length).toBeGreaterThan(0);
  expect(moving.every(({ isLastSeen }) => isLastSeen)).toBe(true);
  await page.emulateMedia({ reducedMotion: "reduce" });
  expect(await openPage()).toEqual([]);
});
