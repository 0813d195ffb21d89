/*
 * Runs the journey for an offline valve against fake timers and a mocked dispatch, and checks
 * which step it reaches and what the store is told. A helper starts a run and hands back functions
 * to send events, settle a pending wait and read the dispatched actions. Because no workflow is
 * running, a wait ends here just when a test settles it, lets the time pass or leaves the journey.
 * Reading the actions also empties the record, so the order of the helper calls matters.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { Contact } from "@/parts/support/contact";
import * as links from "@/phone/open-link";
import { refreshNodes } from "@/state/hub/actions";
import * as valves from "@/state/install-trv/actions";
import { Run } from "@/state/journeys/run-chart";
import { resetAsyncProcess, updateAsyncProcess } from "@/state/troubleshooting/actions";
import type { ChatItem } from "@/state/troubleshooting/chat-items";
import { implementations, trvOfflineMachine } from "./chart";

/**
 * Has to match the time in which the progress bar fills: the tests expect a wait to be still open
 * at 179,999 ms and over at 180,000 ms.
 */
const WAIT = 180_000;
/**
 * The shortest way from the first step to the first wait: YES leads to RESTART, NEXT to
 * WAIT_FOR_RESTART.
 */
const RESTART = ["YES", "NEXT"];

beforeEach(() => {
  // The fake clock has to be in place before a run enters a wait, since the bar's interval is
  // created at that moment and would otherwise tick in real time.
  vi.useFakeTimers();
  vi.spyOn(corvelNavigate, "popToRoot").mockResolvedValue();
  vi.spyOn(links, "openLink").mockReturnValue(true);
});
afterEach(() => void vi.useRealTimers());

/** A journey whose waits the test settles. */
function begin(support: Partial<Contact> = { contactOptions: ["livechat"], liveChatEnabled: true }) {
  // Takes the place of the store. The chart is built with a null dispatch, so it is put into the
  // context below before the run starts.
  const dispatch = vi.fn();
  const runLiveChat = vi.fn();
  const contact = { contactOptions: [], phoneNumber: "", emailAddress: "", ...support } as unknown as Contact;
  const chart = trvOfflineMachine("Kitchen", contact, {
    deviceId: "valve",
    type: "trv",
    model: "YVA001",
    user: { locale: "en-GB" } as Contact["user"],
    runLiveChat,
    changeBatteriesFAQUrl: "https://help.example/batteries",
    resetValveFAQUrl: "https://help.example/reset",
  });
  const run = new Run({ ...chart, context: { ...chart.context, dispatch } }, implementations);
  run.start();
  return {
    run,
    runLiveChat,
    step: () => run.getState().name,
    // Sends the events one after the other and returns the step reached after the last, so a whole
    // path fits in one expectation.
    send(...events: string[]) {
      for (const event of events) run.send(event);
      return run.getState().name;
    },
    /** What the store was told since the last look, without the ticks of the bar. */
    told: () =>
      dispatch.mock.calls
        .splice(0)
        .map(([{ type }]) => type)
        .filter((type) => type !== updateAsyncProcess.type),
    // Plays the part of the workflow by calling resolve or reject from the payload of the last
    // action. That action must still be the one that started the wait: after a tick of the bar, or
    // once the record is emptied, there is nothing here to settle. Advancing by 0 ms lets the
    // promise callbacks run without moving the clock.
    async settle(how: "resolve" | "reject") {
      dispatch.mock.lastCall?.[0].payload[how]();
      await vi.advanceTimersByTimeAsync(0);
      return run.getState().name;
    },
    // Leaves the record as it is, so it has to be asked before the actions are read and removed.
    countTicks: () => dispatch.mock.calls.filter(([action]) => updateAsyncProcess.match(action)).length,
  };
}

const { startPollForPresence, stopPollForPresence, startFactoryReset, stopFactoryReset } = valves;
const typesOf = (...actions: { type: string }[]) => actions.map(({ type }) => type);

it("waits for a valve after a restart, reads the home once it is back, and leads to the dashboard", async () => {
  const { send, settle, told } = begin();
  expect(send("NO", "HELP")).toBe("CHANGE_BATTERIES");
  expect(links.openLink).toHaveBeenLastCalledWith("https://help.example/batteries");
  expect(send("NEXT", "NEXT")).toBe("WAIT_FOR_RESTART");
  // Settled before any time passes, so the start of the poll is still the last action dispatched.
  expect(await settle("resolve")).toBe("BACK_ONLINE");
  expect(told()).toEqual(typesOf(startPollForPresence, stopPollForPresence, resetAsyncProcess, refreshNodes));
  send("QUIT");
  expect(corvelNavigate.popToRoot).toHaveBeenCalledOnce();
});

it("goes from a restart to a reset, and from there to the support, each time that the bar is full", async () => {
  const { run, send, step, told, runLiveChat, countTicks } = begin();
  send(...RESTART);
  await vi.advanceTimersByTimeAsync(WAIT - 1);
  // With 1 ms to go 99 ticks have happened; the 100th falls on 180,000 ms and ends the wait.
  expect([step(), countTicks()]).toEqual(["WAIT_FOR_RESTART", 99]);
  await vi.advanceTimersByTimeAsync(1);
  expect(step()).toBe("RESET");
  expect(told()).toEqual(typesOf(startPollForPresence, stopPollForPresence, resetAsyncProcess));

  // Whoever reads how it works doesn't begin anew.
  send("NEXT");
  await vi.advanceTimersByTimeAsync(WAIT / 2);
  // HELP comes at 90,000 ms. If it entered the step again, the bar would start from zero, and the
  // remaining 90,000 ms would not be enough to reach STILL_OFFLINE.
  expect(send("HELP")).toBe("WAIT_FOR_RESET");
  expect(links.openLink).toHaveBeenLastCalledWith("https://help.example/reset");
  await vi.advanceTimersByTimeAsync(WAIT / 2);
  expect(step()).toBe("STILL_OFFLINE");
  expect(told()).toEqual(typesOf(startFactoryReset, stopFactoryReset, resetAsyncProcess));

  send("CONTACT");
  expect(runLiveChat.mock.lastCall?.[0]).toMatchObject({
    type: "trv",
    model: "YVA001",
    botMessage: "TRV Offline : Your case is being reviewed by a Corvel helper",
  });
  // Contacting the support is an action without a target, so the journey stays open on its last
  // step.
  expect(run.getState().isDone).toBe(false);
});

// One journey gets the QUIT event, the other is left from outside without an event. Both must stop
// the poll and reset the bar, and neither may refresh the nodes.
it("ends a wait when the journey is left", () => {
  const journeys = [begin(), begin()] as const;
  for (const { send } of journeys) send(...RESTART);
  journeys[0].send("QUIT");
  journeys[1].run.leave();
  for (const { told } of journeys) {
    expect(told()).toEqual(typesOf(startPollForPresence, stopPollForPresence, resetAsyncProcess));
  }
});

const number = "020 7946 0100";

// The cases cover the choice of one way: chat wins over phone, phone steps in when chat is listed
// but not enabled, and with no way at all just the dashboard remains.
it.each<[string, Partial<Contact>, string[]]>([
  [
    "a chat",
    { contactOptions: ["livechat", "phone"], liveChatEnabled: true, phoneNumber: number },
    ["Live Chat"],
  ],
  ["a call where there is no chat", { contactOptions: ["livechat", "phone"], phoneNumber: number }, ["Call"]],
  ["nothing where nobody can be reached", {}, []],
])("offers %s when the hub doesn't take the valve back", async (_, support, ways) => {
  const { send, settle, run } = begin(support);
  send(...RESTART);
  // Lets the first wait run out, which leads to RESET; NEXT then starts the second wait, and its
  // rejection ends in STILL_OFFLINE without waiting for the bar.
  await vi.advanceTimersByTimeAsync(WAIT);
  send("NEXT");
  expect(await settle("reject")).toBe("STILL_OFFLINE");
  const { answers = [] } = run.getState().meta as ChatItem;
  const labels = answers.map(({ message }) => typeof message === "object" && message.defaultMessage);
  expect(labels).toEqual([...ways, "Go to my Dashboard"]);
});
