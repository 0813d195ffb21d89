import { expect, it } from "vitest";
import { repeatChange } from "./whole-values";

const at = (dayIndex: number, time: string) => ({ dayIndex, time, actions: [] });
const bind = (bindingGroupId: string, boundNode: string) => ({ bindingGroupId, boundNode });
const monday = at(1, "06:00");
const tuesday = at(2, "06:00");

it.each<[string, Record<"from" | "to" | "present" | "result", unknown>]>([
  [
    "ids that were added and taken out",
    { from: ["a", "b"], to: ["b", "c"], present: ["a", "b", "d"], result: ["b", "d", "c"] },
  ],
  [
    "one day of a week, and the mark for a target by hand",
    {
      from: { setpointOverridden: false, setpoints: [monday, tuesday] },
      to: { setpointOverridden: true, setpoints: [at(1, "07:00"), at(1, "22:00"), tuesday] },
      present: { setpointOverridden: false, setpoints: [monday, at(2, "08:00")] },
      result: { setpointOverridden: true, setpoints: [at(1, "07:00"), at(1, "22:00"), at(2, "08:00")] },
    },
  ],
  [
    "a day that the other person has changed, too",
    {
      from: [monday, tuesday],
      to: [at(1, "07:00"), tuesday],
      present: [at(1, "09:00"), tuesday],
      result: [at(1, "07:00"), tuesday],
    },
  ],
  [
    "the only zone of a valve control",
    {
      from: [bind("trvbm", "one"), bind("trvs", "a")],
      to: [bind("trvbm", "two"), bind("trvs", "a")],
      present: [bind("trvbm", "three"), bind("trvs", "a"), bind("trvs", "b")],
      result: [bind("trvbm", "two"), bind("trvs", "a"), bind("trvs", "b")],
    },
  ],
  [
    "a link that the home writes another way round",
    {
      from: [{ boundNode: "a", bindingGroupId: "trvs" }],
      to: [bind("trvs", "a"), bind("trvs", "b")],
      present: [{ boundNode: "a", bindingGroupId: "trvs" }, bind("trvs", "c")],
      result: [bind("trvs", "a"), bind("trvs", "c"), bind("trvs", "b")],
    },
  ],
  ["one person's times", { from: { a: 1 }, to: { a: 1, b: 2 }, present: { a: 3 }, result: { a: 3, b: 2 } }],
  ["what was empty", { from: undefined, to: ["a"], present: ["b"], result: ["b", "a"] }],
])("repeats a change of %s on what others have made of the value", (_, { from, to, present, result }) => {
  expect(repeatChange(from, to, present)).toEqual(result);
});
