/*
 * Runs the trial with a fixed seed and expects no complaints; if there are some, the collected log
 * becomes the message of the failure.
 */
import { expect, it } from "vitest";
import { runTrial } from "./trial";

it("tells the truth of changes by chance on two phones, while faults come and go", async ({
  signal,
  onTestFinished,
}) => {
  const lines: string[] = [];
  const trial = runTrial({ seed: 14, count: 20, log: (line) => lines.push(line), signal });
  // The next journey needs its ports.
  onTestFinished(async () => void (await trial.catch(() => undefined)));
  expect(await trial, lines.join("\n")).toEqual([]);
}, 900_000);
