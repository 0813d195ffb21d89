/*
 * Checks a chat through its rendered list, with real cells inside and spies for send and back. The
 * show function renders the items and returns the spies; the tables then press buttons and compare
 * what was called. Time is faked only where pieces come in steps. What a case changes in the
 * shared phone profile is put back after it.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { afterEach, expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { phoneProfile } from "@/phone/profile";
import type { ChatItem, ChatTooltip } from "@/state/troubleshooting/chat-items";
import CellListComponent from "./cell-list";

const answers = [
  { message: "Yes", transition: "YES" },
  { message: "No", transition: "NO" },
];
type Props = Partial<Parameters<typeof CellListComponent>[0]>;

function show(data: ChatItem[], props: Props = {}) {
  const [send, back] = [vi.fn(), vi.fn()];
  // Gives -1 when nothing is answered, which matches no place, so no redo is offered.
  const lastAnsweredItem = data.findLastIndex(({ answer }) => answer !== undefined);
  renderInHome(<CellListComponent {...{ data, send, back, lastAnsweredItem }} {...props} />);
  return { send, back };
}
/**
 * Makes chooseEntrance pick AT_ONCE for items without an answer, so that no piece waits for a
 * timer.
 */
const wantNoMotion = () => phoneProfile.set({ ...phoneProfile.get(), isMotionReduced: true });
const profile = phoneProfile.get();
afterEach(() => {
  cleanup();
  phoneProfile.set(profile);
  vi.useRealTimers();
});

it("shows what is new piece by piece, and what the user has seen at once", () => {
  vi.useFakeTimers();
  // Answer 0 makes this item known, so it comes at once. Its choice is Yes, so a No on the screen
  // belongs to the options of the second item.
  const known = { text: ["Known", "As well"], answers, answer: 0 };
  show([known, { text: ["First", "Second"], tooltip: { description: "A hint" }, answers }]);
  const texts = () =>
    ["Known", "As well", "First", "Second", "A hint", "No"].filter((text) => screen.queryByText(text));
  const seen = ["Known", "As well", "First"];
  expect(texts()).toEqual(seen);
  // Stops just short of a step of 2000 ms. First has step 0, Second has step 1, and the hint and
  // the options share step 2, at 4000 ms.
  act(() => vi.advanceTimersByTime(1999));
  expect(texts()).toEqual(seen);
  act(() => vi.advanceTimersByTime(1));
  expect(texts()).toEqual([...seen, "Second"]);
  act(() => vi.advanceTimersByTime(2000));
  expect(texts()).toEqual([...seen, "Second", "A hint", "No"]);
});

// Only the last item can be open, and a closed chat shuts it too unless alwaysEnabled is set. The
// number is how often send must be called for one press.
it.each<[string, ChatItem[], Props, number]>([
  ["the last item", [{ answers }], {}, 1],
  ["an earlier item", [{ answers }, { text: "Next" }], {}, 0],
  ["a closed chat", [{ answers }], { disableButtons: true }, 0],
  ["an item that a closed chat leaves open", [{ answers, alwaysEnabled: true }], { disableButtons: true }, 1],
])("hands on an answer to %s or not", (_, data, props, times) => {
  wantNoMotion();
  const { send } = show(data, props);
  fireEvent.click(screen.getByRole("button", { name: "No" }));
  expect(send).toHaveBeenCalledTimes(times);
});

const answered = { answers, answer: 1 };
// Two answered items put lastAnsweredItem at 1, so only place 1 is given to back. A single
// possible answer leaves nothing to change, and showRedoButton offers the redo even in a closed
// chat.
it.each<[ChatItem[], Props, number[]]>([
  [[answered, answered], { isRedoAvailable: true }, [1]],
  [[answered, answered], {}, []],
  [[{ answers: answers.slice(0, 1), answer: 0 }], { isRedoAvailable: true }, []],
  [[{ ...answered, showRedoButton: true }], { disableButtons: true }, [0]],
  [[answered], { isRedoAvailable: true, disableButtons: true }, []],
])("lets only the newest answer be changed: %j with %j", (data, props, places) => {
  const { back } = show(data, props);
  for (const button of screen.queryAllByRole("button")) fireEvent.click(button);
  expect(back.mock.calls.flat()).toEqual(places);
});

const description = "A hint";
// The first row holds both a route and a url, and the route wins. A url alone opens nothing, since
// ChatHint has no text to press then.
it.each<[ChatTooltip, "push" | "showModal" | undefined]>([
  [{ description, route: screenIds.faq, url: "https://b.example" }, "push"],
  [{ description, url: "https://b.example" }, "showModal"],
  [{ image: "a.png" }, "showModal"],
  [{ description, image: "a.png" }, "showModal"],
  [{ description }, undefined],
  [{ base64Image: "AAAA" }, undefined],
  [{ url: "https://b.example" }, undefined],
])("opens of the hint %j: %s", (tooltip, opened) => {
  wantNoMotion();
  const moves = {
    push: vi.spyOn(corvelNavigate, "push").mockResolvedValue(),
    showModal: vi.spyOn(corvelNavigate, "showModal").mockResolvedValue(),
  };
  show([{ tooltip }]);
  for (const button of screen.queryAllByRole("button")) fireEvent.click(button);
  const calls = Object.entries(moves).filter(([, { mock }]) => mock.calls.length > 0);
  expect(calls.map(([name]) => name)).toEqual(opened ? [opened] : []);
});
