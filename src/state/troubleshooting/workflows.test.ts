import { beforeEach, expect, it, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getAlertItems } from "@/state/alerts/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { getSavedAnswers } from "./selectors";
import { troubleshootingSagas } from "./workflows";

const JOURNEY = { version: "1.2", steps: [{ id: 1, text: "Start" }] };
const HOME_SERVICE = "https://homes.example/";

let store: TestStore;
/** What the platform answers, by a part of the request. Everything else is an empty answer. */
let answers: Record<string, object | undefined>;
const requests = () => store.platform.answer.mock.calls.map(([request]) => request);

beforeEach(async () => {
  answers = { journey: JOURNEY };
  store = await openTestHome();
  connectSession({ ...session(), getConfig: () => HOME_SERVICE });
  store.platform.answer.mockImplementation(async (request) => {
    const [, answer = {}] = Object.entries(answers).find(([part]) => request.includes(part)) ?? [];
    return Response.json(answer, { status: "isFailure" in answer ? 500 : 200 });
  });
  store.platform.answer.mockClear();
  void store.runWorkflow(startWatcherLists, [troubleshootingSagas]);
  return () => {
    for (const dialog of document.querySelectorAll("dialog")) dialog.remove();
  };
});

const prompt = () => document.querySelector("dialog");
const press = (name: string) =>
  [...document.querySelectorAll("dialog button")].find(({ textContent }) => textContent === name);

const byDevice = { deviceId: "lamp" };
it.each([
  [{ url: "HFM_V1", version: "" }, "troubleshooting/journey/en_gb/hfm_v1"],
  [{ url: "HFM_V1" }, "troubleshooting/v2/journey/en_gb/hfm_v1"],
  [{ path: "troubleshooting/journey/en_gb/boiler" }, "troubleshooting/journey/en_gb/boiler"],
])("fetches the journey %j", async (address, path) => {
  const callback = vi.fn();
  store.dispatch(actions.loadTroubleshooting({ ...byDevice, ...address, callback }));
  await vi.waitFor(() => expect(callback).toHaveBeenCalledExactlyOnceWith(JOURNEY));
  expect(requests()).toEqual([`GET ${HOME_SERVICE}${path}`]);
  expect(store.getState().troubleshooting).toMatchObject({ version: "1.2", isLoadingSteps: false });
});

it.each([
  "https://evil.example/",
  "homes/1/profile",
  "troubleshooting/../homes/1/profile",
  "troubleshooting/%2e%2e/homes/1/profile",
  "troubleshooting\\..\\homes",
])("sends the session's token to no other place than the journeys: %s", async (path) => {
  store.dispatch(actions.loadTroubleshooting({ ...byDevice, path }));
  await vi.waitFor(() => expect(prompt()).toBeTruthy());
  expect(requests()).toEqual([]);
});

type Asking = { callback: () => void; leave: () => void };
it.each([
  ["journey", (asking: Asking) => actions.loadTroubleshooting({ ...byDevice, url: "a", ...asking })],
  [
    "failure",
    (asking: Asking) => actions.loadTroubleshootingData({ ...byDevice, deviceType: "heating", ...asking }),
  ],
])(
  "asks whether to try again when the %s can't be read, and closes the journey that has asked",
  async (_, load) => {
    answers = { GET: { isFailure: true } };
    const [callback, leave] = [vi.fn(), vi.fn()];
    store.dispatch(load({ callback, leave }));
    await vi.waitFor(() => expect(prompt()).toBeTruthy());
    expect(leave).not.toHaveBeenCalled();
    (press("Try again") as HTMLElement).click();
    await vi.waitFor(() => expect(requests()).toHaveLength(2));
    await vi.waitFor(() => expect(prompt()).toBeTruthy());
    (press("Cancel") as HTMLElement).click();
    await vi.waitFor(() => expect(leave).toHaveBeenCalledOnce());
    expect(callback).not.toHaveBeenCalled();
    expect(new Set(requests().map((request) => request.split("?")[0])).size).toBe(1);
  },
);

it("drops the question with the journey that it was about", async () => {
  answers = { journey: { isFailure: true } };
  store.dispatch(actions.loadTroubleshooting({ ...byDevice, url: "a" }));
  await vi.waitFor(() => expect(prompt()).toBeTruthy());
  store.dispatch(actions.leaveTroubleshooting());
  await vi.waitFor(() => expect(prompt()).toBeNull());
});

const leak = { eventType: "FLOW_DETECTED", eventId: "7", deviceId: "sensor" };
it("keeps how a journey went, and gives it back", async () => {
  const dismissModal = vi.spyOn(corvelNavigate, "dismissModal").mockResolvedValue();
  const next = [{ answer: "Yes" }, { answer: "No" }];
  store.dispatch(
    actions.submitAnswers({
      ...leak,
      eventTime: "2024-07-01T10:00:00+01:00",
      answers: [
        { id: 1, text: "Warm?", next, answer: 1, timestamp: "2024-07-01T09:05:00Z" },
        { id: 2, text: "What else?", userInput: "A pipe", next, answer: 0 },
        { id: 3, text: "Well?", next, answer: 5 },
      ],
    }),
  );
  await vi.waitFor(() => expect(getAlertItems(store.getState())).toHaveLength(1));
  const [request, body] = store.platform.answer.mock.calls.find(([name]) => name.startsWith("PUT")) ?? [];
  expect(request).toBe(`PUT ${HOME_SERVICE}troubleshooting/completed/HIGH_NODE_sensor_event_7`);
  expect(body).toEqual({
    answers: {
      language: "en_GB",
      type: "LEAK_HIGH_USAGE",
      uuid: "sensor",
      event_id: "7",
      event_time: "2024-07-01T09:00:00.000Z",
      questions: [
        {
          question_id: 1,
          presented_at: "2024-07-01T09:05:00.000Z",
          question_text: "Warm?",
          answer_text: "No",
        },
        { question_id: 2, question_text: "What else?", answer_text: "A pipe" },
        { question_id: 3, question_text: "Well?" },
      ],
    },
  });
  expect(dismissModal).toHaveBeenCalledOnce();

  answers = { completed: body as object };
  store.dispatch(actions.getSavedAnswers(leak));
  await vi.waitFor(() => expect(getSavedAnswers(store.getState())).toHaveLength(3));
  answers = { completed: { isFailure: true } };
  store.dispatch(actions.getSavedAnswers(leak));
  await vi.waitFor(() => expect(getSavedAnswers(store.getState())).toEqual([]));
});
