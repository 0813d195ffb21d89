import { expect, it } from "vitest";
import { formatSchedule } from "./events";
import { toEdits, withEdits } from "./working-copy";

/** A week whose Monday is written as "start:target ...". */
const weekWith = (monday: string) => {
  const events = monday.split(" ").map((event) => event.split(":").map(Number));
  return formatSchedule("HEATING", {
    monday: events.map(([start = 0, target]) => ({ start, value: { target } })),
  });
};
const before = weekWith("390:20 510:16 1320:7");

it.each([
  ["repeats it", "390:20 510:16 1320:7", "390:20 600:16 1320:7", "390:20 600:16 1320:7"],
  [
    "keeps what another phone has made of other events",
    "390:21 510:16 900:19 1320:7",
    "390:20 510:16 1290:7",
    "390:21 510:16 900:19 1290:7",
  ],
  ["doesn't bring back an event that was refused", "390:20 1320:7", "390:22 510:16 1320:7", "390:22 1320:7"],
  ["changes nothing once the home has taken it", "390:20 510:16", "390:20 510:16", "390:20 510:16"],
  [
    "shows the day as the user has left it if the two don't fit",
    "390:20 505:16 1320:7",
    "390:20 500:16 1320:7",
    "390:20 500:16 1320:7",
  ],
])("puts an edit on the day as the home holds it now: %s", (_, now, edited, expected) => {
  const edits = toEdits(before, { monday: weekWith(edited).monday });
  expect(withEdits(weekWith(now), edits)).toEqual(weekWith(expected));
});
