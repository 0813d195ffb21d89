import { expect, it } from "vitest";
import type { ActionEvent } from "@/api/actions-service";
import { repeatEdit } from "./merge";

const door: ActionEvent = { id: "door", group: "when", type: "contactsensor" };
const motion: ActionEvent = { id: "hall", group: "when", type: "motionsensor" };
const lamp = (brightness: number): ActionEvent => ({
  id: "lamp",
  group: "then",
  type: "light",
  settings: { status: "ON", brightness },
});
const plug: ActionEvent = { id: "kettle", group: "then", type: "activeplug" };
const week = (monday: string, tuesday: string): ActionEvent => ({
  id: "",
  group: "while",
  type: "schedule",
  settings: { schedule: { monday, tuesday } },
});

it.each<[string, Record<"from" | "to" | "held" | "result", ActionEvent[]>]>([
  [
    "what each has added, in the order in which it is sent",
    {
      from: [door, lamp(40)],
      to: [door, motion, lamp(40)],
      held: [door, lamp(40), plug],
      result: [door, motion, lamp(40), plug],
    },
  ],
  [
    "a new setting beside one that was taken out",
    {
      from: [door, lamp(40), plug],
      to: [door, lamp(60), plug],
      held: [door, lamp(40)],
      result: [door, lamp(60)],
    },
  ],
  [
    "the later of two settings of one thing",
    {
      from: [door, lamp(40)],
      to: [door, lamp(60)],
      held: [door, lamp(80), plug],
      result: [door, lamp(60), plug],
    },
  ],
  [
    "two days of a week",
    {
      from: [week("on", "on")],
      to: [week("off", "on")],
      held: [week("on", "off")],
      result: [week("off", "off")],
    },
  ],
])("joins the edits of two people: %s", (_, { from, to, held, result }) => {
  const action = { name: "Hall", enabled: true };
  const edit = repeatEdit({ ...action, events: from }, { ...action, events: to });
  const joined = edit({ ...action, enabled: false, events: held });
  expect(joined).toEqual({ ...action, enabled: false, events: result });
  // So it is known to be there when it is looked for.
  expect(edit(joined)).toEqual(joined);
});
