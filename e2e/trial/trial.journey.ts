import { expect, it } from "vitest";
import { runTrial } from "./trial";

it("tells the truth of changes by chance on two phones, while faults come and go", async () => {
  const lines: string[] = [];
  const complaints = await runTrial({ seed: 1, count: 20, log: (line) => lines.push(line) });
  expect(complaints, lines.join("\n")).toEqual([]);
}, 300_000);
