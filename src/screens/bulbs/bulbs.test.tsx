import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { sendNodeUpdate } from "@/channel/node-writes";
import { withAttributes } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { setAccessibilityEnabled } from "@/state/application/actions";
import { channelStatusChanged } from "@/state/channel/actions";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { formatMessage } from "@/texts/format-message";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { polarToCartesian } from "./arch-geometry";
import { Bulbs } from "./bulbs";
import { convertBulbBrightnessToAngle } from "./picker-conversions";

const COLOUR_TUNEABLE = "bedroom-light";
const COLOUR = "hallway-light";
const TUNEABLE = "kitchen-light";
const WHITE = "living-room-light";
const GROUP = "upstairs-lights";

let store: TestStore;
afterEach(cleanup);

async function open(id: string, ...given: [id: string, values: Record<string, unknown>][]) {
  const { graph } = new SimulatedHome();
  for (const [other, values] of [[id, { "on_off_device_v1.mode": "ON" }] as const, ...given]) {
    graph.report(other, toReport(values));
  }
  store = await openTestHome(graph.all("elm-road"));
  store.setChannel(true);
  store.dispatch(
    channelStatusChanged({ isConnected: true, isDisabled: false, isOffline: false, hubId: "elm-road-hub" }),
  );
  render(
    <Provider store={store}>
      <Bulbs id={id} />
    </Provider>,
  );
}

const arch = () => screen.getByRole("slider");
const value = () => arch().getAttribute("aria-valuetext");
const picker = () => arch().getAttribute("aria-label");
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));
const alerts = () => getAlertItems(store.getState()).map(({ text }) => formatMessage(text));
/** What each change has asked of which node. */
const sent = () =>
  vi
    .mocked(sendNodeUpdate)
    .mock.calls.map(([{ id }, updates]) => [
      id,
      Object.fromEntries(updates.map(({ attribute, value }) => [attribute, value])),
    ]);
const expectSent = (...changes: [id: string, values: object][]) =>
  vi.waitFor(() => expect(sent()).toEqual(changes));
const pressKeys = (...keys: string[]) => {
  for (const key of keys) fireEvent.keyDown(arch(), { key });
  return act(() => vi.advanceTimersByTimeAsync(500));
};

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }));
afterEach(() => void vi.useRealTimers());

describe("the arch", () => {
  it.each([
    ["a white light", WHITE, {}, "Dimmer", []],
    ["a tuneable light", TUNEABLE, {}, "Tone", ["Dimmer", "Tone"]],
    ["a light of all colours in white", COLOUR_TUNEABLE, {}, "Tone", ["Dimmer", "Tone", "Colour"]],
    ["the same in a colour", COLOUR_TUNEABLE, { "colour_tunable_light_v1.mode": "COLOUR" }, "Colour", null],
    ["a light that has only colours", COLOUR, {}, "Colour", ["Dimmer", "Colour", "White"]],
    [
      "the same in its white",
      COLOUR,
      { "colour_light_v1.hsvHue": 40, "colour_light_v1.hsvSaturation": 10 },
      "White",
      null,
    ],
    ["a group", GROUP, {}, "Tone", ["Dimmer", "Tone", "Colour"]],
  ])("begins with what matters most of %s", async (_, id, values, first, menu) => {
    await open(id, [id, values], [COLOUR_TUNEABLE, { "on_off_device_v1.mode": "ON" }]);
    expect(picker()).toBe(first);
    const names = ["Dimmer", "Tone", "Colour", "White"];
    if (menu) expect(names.filter((name) => screen.queryByRole("button", { name }))).toEqual(menu);
  });

  it.each([
    ["Dimmer", WHITE, ["ArrowUp"], "85%", { brightness: 85 }],
    ["Dimmer", GROUP, ["ArrowLeft", "ArrowLeft"], "70%", { brightness: 70 }],
    ["Tone", TUNEABLE, ["End"], "coolest white", { colourTemperature: 6500 }],
    ["Tone", COLOUR_TUNEABLE, ["ArrowUp"], "warmest white", { colourTemperature: 2800, mode: "TUNABLE" }],
    ["Colour", COLOUR, ["ArrowUp"], "sky blue", { hsvHue: 210, hsvSaturation: 100, brightness: 80 }],
    [
      "Colour",
      COLOUR_TUNEABLE,
      ["Home"],
      "red",
      { hsvHue: 0, hsvSaturation: 100, brightness: 80, mode: "COLOUR" },
    ],
  ])("asks by %s for no more than %s has", async (name, id, keys, text, change) => {
    await open(id, [COLOUR_TUNEABLE, { "on_off_device_v1.mode": "ON" }]);
    if (picker() !== name) press(name);
    await pressKeys(...keys);
    expect(value()).toBe(text);
    expect(sent()).toEqual([[id, change]]);
  });

  it("turns a light that has only colours white by its menu alone", async () => {
    await open(COLOUR);
    press("White");
    press("Dimmer");
    press("Colour");
    await pressKeys();
    expect(sent()).toEqual([[COLOUR, { hsvHue: 40, hsvSaturation: 10 }]]);
  });

  it("reports a run of keys once, also when the user leaves before it has paused", async () => {
    await open(WHITE);
    for (const key of ["ArrowDown", "ArrowDown", "ArrowUp", "ArrowDown"]) fireEvent.keyDown(arch(), { key });
    expect(sent()).toEqual([]);
    cleanup();
    await expectSent([WHITE, { brightness: 70 }]);
  });

  const pointAt = (brightness: number) => {
    const side = Number(arch().querySelector("svg")?.getAttribute("width"));
    const { x, y } = polarToCartesian(convertBulbBrightnessToAngle(brightness), side, side / 3);
    return { clientX: x, clientY: y, pointerId: 1 };
  };
  const touch = (type: "Down" | "Move" | "Up" | "Cancel", brightness: number) => {
    const area = arch().querySelector("path:last-of-type") as SVGPathElement;
    area.setPointerCapture = () => undefined;
    fireEvent[`pointer${type}`](area, pointAt(brightness));
  };

  it("follows the finger, and reports where it is let go", async () => {
    await open(WHITE);
    touch("Down", 60);
    expect(value()).toBe("60%");
    touch("Move", 30);
    expect(screen.getByText("30%")).toBeTruthy();
    expect(sent()).toEqual([]);
    touch("Up", 25);
    await pressKeys();
    expect(value()).toBe("25%");
    expect(sent()).toEqual([[WHITE, { brightness: 25 }]]);

    // The phone takes the touch over.
    touch("Down", 90);
    touch("Cancel", 90);
    await pressKeys();
    expect(value()).toBe("25%");
    expect(sent()).toHaveLength(1);
  });

  it("shows what the home holds once a change is refused, with one message", async () => {
    await open(WHITE);
    vi.mocked(sendNodeUpdate).mockRejectedValueOnce(new Error("INVALID"));
    await pressKeys("ArrowDown");
    await vi.waitFor(() => expect(value()).toBe("80%"));
    expect(alerts()).toHaveLength(1);
  });

  it("moves to a value that was set elsewhere, but not from under the finger", async () => {
    await open(WHITE);
    const report = (brightness: number) =>
      act(async () => {
        const [value] = reported({ "dimmable_light_v1.brightness": brightness }, Date.now());
        const news = value ? [{ ...value, arrivedAt: Date.now() }] : [];
        store.dispatch(changeNodes("home", [WHITE], (node) => withAttributes(node, news)));
      });
    await report(15);
    await vi.waitFor(() => expect(value()).toBe("15%"));
    touch("Down", 60);
    await report(90);
    await act(() => vi.advanceTimersByTimeAsync(100));
    expect(value()).toBe("60%");
  });

  it("forgets the finger when the light goes off under it", async () => {
    await open(WHITE);
    touch("Down", 30);
    press(/^Colour light\. On/);
    await expectSent([WHITE, { mode: "OFF" }]);
    touch("Up", 30);
    expect(value()).toBe("80%");
    expect(sent()).toHaveLength(1);
  });

  it("can't be moved while the light is off, and says why", async () => {
    await open(TUNEABLE);
    press(/^Colour light\. On/);
    await expectSent([TUNEABLE, { mode: "OFF" }]);
    await pressKeys("ArrowUp");
    expect(sent()).toHaveLength(1);
    expect(screen.getByRole("button", { name: /^Disabled dimmer/ }).hasAttribute("disabled")).toBe(true);
    fireEvent.click(arch().querySelector("path:last-of-type") as SVGPathElement);
    expect(alerts()).toEqual(["Turn on your light to make the change"]);
  });
});

it("has a straight slider for a screen reader", async () => {
  await open(TUNEABLE);
  act(() => void store.dispatch(setAccessibilityEnabled(true)));
  expect(value()).toBe("warmest white");
  await pressKeys("ArrowUp", "ArrowUp", "ArrowUp");
  await expectSent([TUNEABLE, { colourTemperature: 3000 }]);
  press(/^Colour light\. On/);
  await vi.waitFor(() => expect(screen.getByRole("button", { name: "Tone" })).toBeTruthy());
});

describe("the week", () => {
  it("is followed or not, as the user chooses", async () => {
    await open(WHITE);
    expect(screen.getByRole("button", { name: /^Schedule\. .*selected/ })).toBeTruthy();
    expect(screen.getByRole("img", { name: /^Next: On at 06:30/ })).toBeTruthy();
    press(/^Manual\./);
    await expectSent([`${WHITE}-scheduler`, { enabled: false }]);
    expect(screen.queryByRole("img", { name: /^Next/ })).toBeNull();
  });

  it.each([
    ["is in a group", COLOUR, /not available for grouped lights/],
    ["belongs to another app", "hue-bridge-desk-light", /not available for Philips Hue/],
  ])("is explained for a light that %s", async (_, id, text) => {
    await open(id);
    expect(screen.queryByRole("group", { name: "Light bulb mode selector" })).toBeNull();
    expect(screen.getByText(text)).toBeTruthy();
  });
});

it("helps with a light that can't be reached", async () => {
  await open("garden-light");
  expect(screen.getByText(/^If you have other Corvel devices/)).toBeTruthy();
  expect(screen.getByText(/^Turn the affected light off/)).toBeTruthy();
  expect(screen.queryByRole("slider")).toBeNull();
});
