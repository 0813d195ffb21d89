import { readFileSync } from "node:fs";
import { expect, it } from "vitest";
import { oldestBrowsers } from "../browsers/oldest";

it("tells in the README which browsers the app runs in", () => {
  const names = Object.entries(oldestBrowsers).map((browser) => browser.join(" "));
  expect(readFileSync("README.md", "utf8")).toContain(new Intl.ListFormat("en-GB").format(names));
});
