import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import type { run } from "axe-core";
import type { Page } from "playwright-core";

const CHECKER = readFileSync(createRequire(import.meta.url).resolve("axe-core/axe.min.js"), "utf8");

declare global {
  interface Window {
    readonly axe: { run: typeof run };
  }
}

/** Runs in the page, and so brings all that it needs. */
async function judgePage(): Promise<string[]> {
  const isMoving = (animation: Animation) =>
    animation.playState === "running" &&
    animation.effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY;
  while (document.getAnimations().some(isMoving)) await new Promise(requestAnimationFrame);

  const describe = (html: string) =>
    html.replaceAll(/ (class|style|tabindex|type|dir|data-[a-z]+)="[^"]*"/g, "").slice(0, 200);

  const { violations, incomplete } = await window.axe.run({
    runOnly: ["wcag2a", "wcag2aa", "wcag21a", "wcag21aa", "wcag22aa", "best-practice"],
    rules: {
      // It takes the texts of a button for one word ("HomeAlarm off"). The rule below does the same better.
      "label-content-name-mismatch": { enabled: false },
      // The Tab key stops at such a region by itself.
      "scrollable-region-focusable": { enabled: false },
    },
  });
  // The checker isn't sure of names that most screen readers skip. We are.
  const skipped = incomplete.filter(({ id }) => id === "aria-prohibited-attr");
  const faults = [...violations, ...skipped].flatMap(({ id, help, nodes }) =>
    nodes.map(({ html }) => `${id} (${help}): ${describe(html)}`),
  );

  // Whoever speaks to the phone says what stands first on a control; values may follow.
  const toWords = (text: string) => text.toLowerCase().match(/[\p{L}\p{N}]+/gu) ?? [];
  for (const control of document.querySelectorAll(
    "button[aria-label], a[aria-label], [role=link][aria-label]",
  )) {
    const { ariaLabel, outerHTML } = control;
    const texts = document.createTreeWalker(control, NodeFilter.SHOW_TEXT, ({ parentElement }) =>
      parentElement?.closest("svg, [aria-hidden=true], [inert]")
        ? NodeFilter.FILTER_SKIP
        : NodeFilter.FILTER_ACCEPT,
    );
    const title = texts.nextNode()?.textContent ?? "";
    const name = toWords(ariaLabel ?? "");
    if (!toWords(title).every((word) => name.some((other) => other.startsWith(word))))
      faults.push(`called "${ariaLabel}", but shows "${title}": ${describe(outerHTML)}`);
  }
  return faults;
}

/** Longer than a highlight or a sheet takes to reach its place, also on a busy machine. */
const REST_MS = 500;

/** What keeps people from using the page, each with the element that has the fault. */
export async function findFaults(page: Page): Promise<string[]> {
  // Unlike a script of the page, this needs no leave from the page's policy.
  if (await page.evaluate(() => !("axe" in window))) await page.evaluate(CHECKER);
  const faults = await page.evaluate(judgePage);
  if (faults.length === 0) return faults;
  // A highlight may have arrived, and the text on it still have its old colour. A real fault is there to stay.
  await page.waitForTimeout(REST_MS);
  return page.evaluate(judgePage);
}
