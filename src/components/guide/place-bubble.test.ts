import { expect, test } from "vitest";
import { placeBubble } from "./place-bubble";

const window = { width: 400, height: 800 };
const bubble = { width: 200, height: 100 };
const target = (left: number, top: number) => ({ left, top, width: 40, height: 40 });

test.each([
  ["above", "top", target(180, 400), { side: "top", left: 100, top: 290, pointer: 100 }],
  ["below", "bottom", target(180, 400), { side: "bottom", left: 100, top: 450, pointer: 100 }],
  ["to the right", "right", target(10, 400), { side: "right", left: 60, top: 370, pointer: 50 }],
  ["below when there is no room above", "top", target(180, 20), { side: "bottom", left: 100, top: 70 }],
  ["above when there is no room at the right", "right", target(300, 700), { side: "top", top: 590 }],
  [
    "inside the window, with its pointer still at the target",
    "top",
    target(0, 400),
    { left: 12, pointer: 20 },
  ],
] as const)("stands %s", (_, placement, where, expected) => {
  expect(placeBubble({ target: where, bubble, window, placement })).toMatchObject(expected);
});
