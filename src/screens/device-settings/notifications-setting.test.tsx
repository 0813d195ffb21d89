import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it, onTestFinished, vi } from "vitest";
import { connectSession, session } from "@/api/session-access";
import { renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getAlertItems } from "@/state/alerts/selectors";
import { openTestHome } from "@/state/nodes/test-store";
import { deviceNotificationSagas } from "@/state/notification-settings/workflows";
import { startWatcherLists } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { NotificationsSetting } from "./notifications-setting";

const EMAIL_ONLY = { push: false, email: true, sms: false };
const EMAIL_LIST = { Channels: ["EMAIL"] };

/** Shows the page of a device whose service holds something, and takes what it is sent. */
async function show(homeId: string, id: string, held: object) {
  const store = await openTestHome(new SimulatedHome().graph.all(homeId));
  connectSession({ ...session(), getConfig: () => "https://service.example" });
  void store.runWorkflow(startWatcherLists, [deviceNotificationSagas]);
  const { answer } = store.platform;
  answer.mockImplementation(async (request, body) => Response.json(request.startsWith("GET") ? held : body));
  answer.mockClear();
  renderOnScreen(store, <NotificationsSetting id={id} />);
  return {
    answer,
    writeNode: store.platform.writeNode,
    refuse: () => answer.mockImplementation(async () => Response.json({}, { status: 500 })),
    refuseWrites: () =>
      answer.mockImplementation(async (request) =>
        request.startsWith("GET") ? Response.json(held) : Response.json({}, { status: 400 }),
      ),
    sent: () => answer.mock.calls.filter(([request]) => !request.startsWith("GET")).map(([, body]) => body),
    told: () => getAlertItems(store.getState()).map(({ text }) => text),
  };
}
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));
const channel = (name: RegExp) => screen.findByRole("checkbox", { name });
const isOn = async (name: RegExp) => (await channel(name)).getAttribute("aria-checked") === "true";

it.each([
  [
    "elm-road",
    "leak-sensor",
    { leak: EMAIL_ONLY, flow: EMAIL_ONLY },
    (value: object) => ({ leak: value, flow: value }),
  ],
  ["elm-road", "boiler-monitor", EMAIL_ONLY, (value: object) => value],
  ["harbour-view", "wifi-boiler-monitor", EMAIL_ONLY, (value: object) => value],
])(
  "in %s, saves each change for %s at once, but not the last channel's end",
  async (home, id, held, whole) => {
    const { sent, refuse, told } = await show(home, id, held);
    expect(await isOn(/^App/)).toBe(false);
    fireEvent.click(await channel(/^Email/));
    expect(await screen.findByText("Please select an option")).toBeTruthy();
    press("OK");
    expect(sent()).toEqual([]);

    fireEvent.click(await channel(/^App/));
    await vi.waitFor(() => expect(sent()).toEqual([whole({ ...EMAIL_ONLY, push: true })]));
    refuse();
    fireEvent.click(await channel(/^Email/));
    await vi.waitFor(() => expect(told()).toEqual([generic.SAVE_FAILED]));
    expect([await isOn(/^App/), await isOn(/^Email/)]).toEqual([true, true]);
  },
);

it("leaves the full edition's page only once the service has taken the choice", async () => {
  const pop = vi.spyOn(corvelNavigate, "pop").mockResolvedValue();
  const { answer, sent, refuse, told } = await show("harbour-view", "full-boiler-monitor", EMAIL_LIST);
  fireEvent.click(await channel(/^Phone call/));
  expect(await screen.findByText("We need your phone number")).toBeTruthy();
  press("OK");
  fireEvent.click(await channel(/^App/));
  expect(await isOn(/^App/)).toBe(true);
  refuse();
  press("Save");
  await vi.waitFor(() => expect(told()).toEqual([generic.SAVE_FAILED]));
  // The page takes the edit back a moment after the message.
  await act(async () => {});
  expect(await isOn(/^App/)).toBe(false);
  expect(pop).not.toHaveBeenCalled();

  answer
    .mockClear()
    .mockImplementation(async (request) =>
      request.startsWith("GET") ? Response.json(EMAIL_LIST) : new Response(),
    );
  fireEvent.click(await channel(/^App/));
  press("Save");
  await vi.waitFor(() => expect(pop).toHaveBeenCalledOnce());
  expect(sent()).toEqual([{ Channels: ["PUSH", "EMAIL"] }]);
});

it("offers no choice that it couldn't read, and reads it again by itself and when asked to", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const { answer, refuse } = await show("elm-road", "leak-sensor", {});
  expect(await screen.findByText(/couldn't find out/)).toBeTruthy();
  const notice = screen.getByRole("alert");
  answer.mockClear();
  act(() => void vi.advanceTimersByTime(6000));
  // A screen reader would say another one again.
  expect(screen.getByRole("alert")).toBe(notice);
  await vi.waitFor(() => expect(answer).toHaveBeenCalled());
  refuse();
  press("Try again");
  await screen.findByText(/couldn't find out/);
  expect(screen.queryByRole("checkbox")).toBeNull();
  answer.mockImplementation(async () => Response.json({ leak: EMAIL_ONLY }));
  press("Try again");
  expect(await isOn(/^Email/)).toBe(true);
});

it("takes a refused choice of sounds or offline alerts back", async () => {
  const { refuseWrites, writeNode, sent, told } = await show("elm-road", "audio-hub", { status: true });
  const offline = () => screen.findByRole("switch", { name: "Offline alerts" });
  expect((await offline()).getAttribute("aria-checked")).toBe("true");
  const events = () => screen.getByRole("switch", { name: "Event alerts" });
  fireEvent.click(events());
  expect(await isOn(/^Dog Barking/)).toBe(true);
  await vi.waitFor(() => expect(writeNode).toHaveBeenCalledTimes(3));
  writeNode.mockClear();
  refuseWrites();
  writeNode.mockResolvedValue(Response.json({}, { status: 400 }));
  fireEvent.click(await offline());
  await vi.waitFor(() => expect(told()).toEqual([generic.UNEXPECTED_ERROR]));
  expect(sent()).toEqual([{ status: false }]);
  await vi.waitFor(async () => expect((await offline()).getAttribute("aria-checked")).toBe("true"));
  fireEvent.click(await channel(/^Dog Barking/));
  await vi.waitFor(() => expect(writeNode).toHaveBeenCalledOnce());
  await vi.waitFor(async () => expect(await isOn(/^Dog Barking/)).toBe(true));
  fireEvent.click(events());
  await vi.waitFor(() => expect(screen.queryByRole("checkbox")).toBeNull());
});
