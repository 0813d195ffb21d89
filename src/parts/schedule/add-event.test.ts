import { expect, it } from "vitest";
import { getEndOfNewSlot } from "./add-event";

it.each([
  ["the next event starts", 600, [1320, 390], 480, 1320],
  ["the one that it pushes on starts then", 420, [390, 420], 480, 435],
  ["that is so at midnight, too", 0, [0], 480, 15],
  ["the next day begins", 1380, [1320], 480, 480],
  ["that day ends, when nothing follows", 1380, [1320], undefined, 0],
])("lets a new event end when %s", (_, start, starts, nextDay, end) => {
  expect(getEndOfNewSlot(start, starts, nextDay === undefined ? undefined : { start: nextDay })).toBe(end);
});
