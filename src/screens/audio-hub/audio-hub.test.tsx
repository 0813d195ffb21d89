import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import type { StreamEvent } from "@/api/event-streams";
import { maskSecrets } from "@/log/mask";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { allowHttpLinks } from "@/phone/open-link";
import { soundPlayer } from "@/phone/sound-player";
import { replaceLoudspeaker } from "@/phone/test-sound-player";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveAppSettings, setAppSettings } from "@/state/app-settings/actions";
import { quentaSagas } from "@/state/audio-hub/workflows";
import { eventLogSagas } from "@/state/event-logs/workflows";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { toggleAnalyticsSharingAllowed } from "@/state/user/actions";
import { startWatcherLists } from "@/state/workflow-runner";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { AudioHub } from "./audio-hub";
import { DataSharing } from "./data-sharing";

const NOW = Date.parse("2024-07-10T12:00:00+01:00");
const MINUTE = 60_000;
const ADDRESS = "https://clips.example/private";

let home: SimulatedHome;
let store: TestStore;
let stream: StreamEvent[];
/** What the platform answers about each recording. */
let clips: Record<string, () => Promise<Response>>;
let loudspeaker: ReturnType<typeof replaceLoudspeaker>;

const sound = (id: string, details: Partial<StreamEvent> = {}): StreamEvent => {
  const start = NOW - Number(id) * MINUTE;
  const event = { id, event: id, type: "Sound", sensor: "DOG_BARK", timestamp: start, start };
  return { ...event, end: start + 10_000, media: `clip-${id}`, uploaded: true, ...details };
};
const clipAt = (address?: string) => async () => Response.json({ media: [{ downloadUrl: address }] });

beforeEach(async () => {
  vi.useFakeTimers({ now: NOW, shouldAdvanceTime: true });
  allowHttpLinks(false);
  loudspeaker = replaceLoudspeaker();
  stream = [];
  clips = {};
  home = new SimulatedHome();
  store = await openTestHome(home.graph.all("elm-road"));
  store.platform.answer.mockImplementation(async (request) => {
    const [, clip] = /ostrel\/media\/(.+)$/.exec(request) ?? [];
    if (!clip) return Response.json(request.includes("events-stream") ? stream : {});
    if (request.startsWith("GET")) return clips[clip]?.() ?? Response.json({}, { status: 404 });
    return Response.json({});
  });
  void store.runWorkflow(startWatcherLists, [eventLogSagas, quentaSagas]);
  store.dispatch(receiveAppSettings({}));
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const open = () =>
  render(
    <Provider store={store}>
      <AudioHub id="audio-hub" />
    </Provider>,
  );
const press = async (name: string | RegExp) => fireEvent.click(await screen.findByRole("button", { name }));
const report = (id: string, values: Record<string, unknown>) =>
  act(async () => {
    home.graph.report(id, toReport(values));
    const attributes = reported(values, NOW + MINUTE);
    store.dispatch(changeNodes("home", [id], (node) => withAttributes(node, attributes)));
  });
const told = () => getAlertItems(store.getState()).length;
const answerDialog = async (name: string) => {
  await act(() => vi.advanceTimersByTimeAsync(500));
  await press(name);
};

it("leads people from the first listening to the first sound, one step at a time", async () => {
  open();
  expect(screen.getByText("Monitoring off")).toBeTruthy();
  await press("Start listening");
  await screen.findByText("Test your smoke alarm");
  expect(screen.getByText("No activity")).toBeTruthy();
  await report("audio-hub-smoke-co", { "audio_quenta_software_sensor_activity_v1.isActive": true });
  await screen.findByText("A smoke or CO alarm is sounding");
  await press("I have none");
  expect(screen.queryByText("Test your smoke alarm")).toBeNull();
  stream = [sound("1", { sensor: "SMOKE_CO" })];
  await act(() => vi.advanceTimersByTimeAsync(50_000));
  await press("Got it");
  await press("Not now");
  expect(screen.queryByText("Share your sounds?")).toBeNull();
  expect(screen.getByText("1 event")).toBeTruthy();
});

it.each<[string, details: Partial<StreamEvent>, text: RegExp, isPlayable: boolean, hasOptions: boolean]>([
  ["a sound", {}, /^12:00Dog barking0m 10s$/, true, true],
  ["one that is still on its way", { uploaded: false }, /^12:00Dog barking$/, true, true],
  ["one whose recording is missing", { missingMedia: true }, /^12:00Dog barking$/, true, false],
  ["a reported one", { flagged: true }, /^12:00Reported as a wrong sound$/, false, false],
  ["one that no sensor knows", { sensor: "SOMETHING_ELSE" }, /^12:00Another sound0m 10s$/, true, true],
  ["a switch", { type: "Mute" }, /^12:00Listening switched off$/, false, false],
])("shows %s with what can be done about it", async (_, details, text, isPlayable, hasOptions) => {
  stream = [sound("0", details)];
  open();
  const time = await screen.findByText("12:00");
  expect(time.parentElement?.textContent).toMatch(text);
  expect(screen.queryAllByRole("button", { name: /, 12:00$|\. 12:00$/ })).toHaveLength(isPlayable ? 1 : 0);
  expect(screen.queryAllByRole("button", { name: "Options of this event" })).toHaveLength(hasOptions ? 1 : 0);
});

it("lets nobody hear a sound again by the phone's own keys while it is covered", async () => {
  const page = (isVisible: boolean) => (
    <Provider store={store}>
      <ScreenContext value={{ id: "audio-hub", key: 1, isVisible }}>
        <AudioHub id="audio-hub" />
      </ScreenContext>
    </Provider>
  );
  stream = [sound("1")];
  clips = { "clip-1": clipAt(ADDRESS) };
  const { rerender } = render(page(true));
  await press(/11:59/);
  await vi.waitFor(() => expect(loudspeaker.status.get()).toBe("playing"));
  rerender(page(false));
  expect(loudspeaker.status.get()).toBe("paused");
  act(() => soundPlayer.play());
  expect(loudspeaker.status.get()).toBe("paused");
});

it("plays the sound that was chosen last, and keeps its address to itself", async () => {
  stream = [sound("1"), sound("2")];
  clips = { "clip-1": clipAt(ADDRESS), "clip-2": clipAt() };
  open();
  await press(/11:59/);
  await vi.waitFor(() => expect(loudspeaker.loaded).toEqual([ADDRESS]));
  expect(loudspeaker.status.get()).toBe("playing");
  expect(JSON.stringify([store.getState(), maskSecrets(store.getState())])).not.toContain(ADDRESS);

  await press(/11:59/);
  expect(loudspeaker.status.get()).toBe("paused");
  await press(/11:59/);
  expect(loudspeaker.status.get()).toBe("playing");

  // The other one can't be had. What was heard before must not stand in for it.
  await press(/11:58/);
  expect(loudspeaker.status.get()).toBe("none");
  await vi.waitFor(() => expect(told()).toBe(1));
  expect(loudspeaker.loaded).toHaveLength(1);

  await press(/11:59/);
  await vi.waitFor(() => expect(loudspeaker.loaded).toHaveLength(2));
  act(() => loudspeaker.status.set("ended"));
  await press(/11:59/);
  await vi.waitFor(() => expect(loudspeaker.loaded).toHaveLength(3));
});

it("plays nothing whose address arrives after the page has gone", async () => {
  let answer = (_: Response) => {};
  stream = [sound("1")];
  clips = { "clip-1": () => new Promise((resolve) => (answer = resolve)) };
  const page = open();
  await press(/11:59/);
  await vi.waitFor(() =>
    expect(store.platform.answer).toHaveBeenCalledWith(expect.stringMatching(/clip-1$/), undefined),
  );
  page.unmount();
  answer(await clipAt(ADDRESS)());
  await act(() => vi.advanceTimersByTimeAsync(100));
  expect([loudspeaker.loaded, store.getState().audioPlayer.data]).toEqual([[], null]);
});

it("reports a sound and deletes another, each after a question", async () => {
  stream = [sound("1"), sound("2")];
  store.dispatch(setAppSettings({ "quenta-sensors-first-event-viewed": true }));
  open();
  const openOptions = async (place: number) =>
    fireEvent.click(
      (await screen.findAllByRole("button", { name: "Options of this event" }))[place] as Element,
    );
  await openOptions(0);
  await press("Report a wrong sound");
  await answerDialog("No");
  await openOptions(0);
  await press("Report a wrong sound");
  stream = [sound("1", { flagged: true }), sound("2")];
  await answerDialog("Yes");
  await screen.findByText("Reported as a wrong sound");
  await openOptions(0);
  await press("Delete");
  stream = [sound("1", { flagged: true })];
  await answerDialog("Yes");
  await vi.waitFor(() => expect(screen.queryByText("11:58")).toBeNull());
  const changes = store.platform.answer.mock.calls.flatMap(([request, body]) =>
    /^(PUT|DELETE)/.test(request) ? [[request.replace(/ .*\//, " "), body]] : [],
  );
  expect(changes).toEqual([
    ["PUT clip-1", { media: [{ flagged: true }] }],
    ["DELETE clip-2", undefined],
  ]);
});

it("says that the hub updates, and after 20 minutes whom to ask", async () => {
  const setStatus = (status: string) =>
    report("elm-road-hub", { "physical_device_v1.upgradeStatus": status });
  open();
  await setStatus("IN_PROGRESS");
  await screen.findByText("Your hub is updating");
  await act(() => vi.advanceTimersByTimeAsync(20 * MINUTE));
  await press("Contact us");
  expect(await screen.findByRole("button", { name: "Email" })).toBeTruthy();
  const moves: string[] = [];
  vi.spyOn(corvelNavigate, "popToRoot").mockImplementation(async () => void moves.push("root"));
  vi.spyOn(corvelNavigate, "push").mockImplementation(async (id) => void moves.push(id));
  await press("Back");
  await vi.waitFor(() => expect(moves).toEqual(["root", screenIds.install]));
  await setStatus("COMPLETED");
  await screen.findByText("Monitoring off");
});

it("asks whether to share sounds, for audio hubs only", async () => {
  const dispatch = vi.spyOn(store, "dispatch");
  const setting = (id: string) => (
    <Provider store={store}>
      <DataSharing id={id} />
    </Provider>
  );
  const page = render(setting("garage-plug"));
  expect(screen.queryByRole("switch")).toBeNull();
  page.rerender(setting("audio-hub"));
  fireEvent.click(screen.getByRole("switch", { name: "Send diagnostic data" }));
  expect(dispatch).toHaveBeenCalledWith(toggleAnalyticsSharingAllowed({ allowAnalyticsSharing: true }));
});
