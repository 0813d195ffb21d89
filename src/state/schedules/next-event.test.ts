import { expect, it } from "vitest";
import { weekOf } from "@/nodes/weekly";
import { getNextScheduleEvent } from "./next-event";

const [SUNDAY, MONDAY] = [6, 0];
const daily = weekOf(() => [{ start: 390, value: "on" }]);
const onlyOn = (day: number) => weekOf((place) => (place - 1 === day ? [{ start: 390, value: "on" }] : []));

it.each([
  ["tomorrow's, over the end of the week", daily, SUNDAY, 1380, [1830, 3270]],
  ["not the one that starts right now", daily, MONDAY, 390, [1830, 3270]],
  ["one without another after it", onlyOn(MONDAY), MONDAY, 0, [390, undefined]],
  ["none that is more than two days away", onlyOn(3), MONDAY, 0, undefined],
])("finds %s", (_, week, today, minutes, times) => {
  const next = getNextScheduleEvent(week, today, minutes);
  expect(next && [next.relativeStart, next.relativeEnd]).toEqual(times);
});
