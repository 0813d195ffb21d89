import { readFileSync } from "node:fs";
import { expect, it } from "vitest";

/** The last script of the page stands alone where a browser can't read the others. */
const lastScript = [...readFileSync("index.html", "utf8").matchAll(/<script>(.*?)<\/script>/gs)].at(-1)?.[1];

it("tells whose browser is too old for the app's code", () => {
  document.body.innerHTML = '<div id="splash" role="status" aria-label="Corvel is starting"></div>';
  new Function(lastScript ?? "")();
  expect(document.querySelector("[role=alert]")?.textContent).toMatch(/too old/);
});
