import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { beforeEach, describe, expect, it, onTestFinished, vi } from "vitest";
import type { Action, ActionEvent } from "@/api/actions-service";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { appState } from "@/phone/app-state";
import { getAlertItems } from "@/state/alerts/selectors";
import { toggleActionEnded } from "@/state/automations/editor-actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { tell } from "@/state/nodes/test-items";
import { getIcons } from "./action-facts";
import { MyActions } from "./action-list";
import { ActionToggle } from "./action-toggle";
import { productMessages } from "./messages";
import { ProductActions } from "./product-action-tab";

const event = (group: ActionEvent["group"], type: string, id = ""): ActionEvent => ({ id, group, type });
const hall: Action = {
  id: "hall",
  name: "Hall light",
  enabled: true,
  template: "canvas.1",
  events: [event("when", "contactsensor", "door"), event("then", "light", "lamp")],
};

it.each([
  ["two results as their number", "contactsensor", undefined, ["light", "activeplug"], "DOOR_SENSOR LIGHT 2"],
  ["what has to hold", "motionsensor", "lightdark", ["light"], "MOTION_SENSOR NIGHT_VISION LIGHT 1"],
  ["an unknown start as a question", "moonrise", undefined, ["light"], "QUESTION LIGHT 1"],
])("shows %s", (_, when, condition, results, shown) => {
  const events = [
    event("when", when),
    ...(condition ? [event("while", condition)] : []),
    ...results.map((type) => event("then", type)),
  ];
  const icons = getIcons({ ...hall, events }, "UK");
  const parts = [icons.when, icons.while, icons.then?.type, icons.then?.count];
  expect(parts.filter(Boolean).join(" ")).toBe(shown);
});

describe("the switch", () => {
  const toggle = vi.fn();
  const press = () => fireEvent.click(screen.getByRole("switch"));
  const isOn = () => screen.getByRole("switch").getAttribute("aria-checked") === "true";
  beforeEach(() => {
    vi.useFakeTimers();
    toggle.mockClear();
  });

  it.each([
    [1, 1],
    [2, 0],
    [3, 1],
  ])("after %i quick presses asks the home %i times", (presses, requests) => {
    renderInHome(<ActionToggle enabled toggleActionEnabled={toggle} />);
    for (let count = 0; count < presses; count += 1) press();
    expect(isOn()).toBe(presses % 2 === 0);
    expect(toggle).not.toHaveBeenCalled();
    act(() => void vi.advanceTimersByTime(500));
    expect(toggle).toHaveBeenCalledTimes(requests);
  });

  it.each([
    { what: "page", leave: () => cleanup() },
    { what: "app", leave: () => act(() => appState.set("background")) },
  ])("asks the home at once when the user leaves the $what, and never later", ({ leave }) => {
    onTestFinished(() => appState.set("active"));
    renderInHome(<ActionToggle enabled toggleActionEnabled={toggle} />);
    press();
    leave();
    expect(toggle).toHaveBeenCalledOnce();
    act(() => void vi.advanceTimersByTime(500));
    expect(toggle).toHaveBeenCalledOnce();
  });
});

const hub = (...capabilities: string[]) => ({
  id: "hub",
  type: "hub",
  sortOrder: 0,
  props: { online: true, capabilities },
  state: {},
});

function open(page = <MyActions />, actions = [hall], hubItem = hub("ACTIONS_2")) {
  const store = renderInHome(page, []);
  act(() => {
    tell(store, { devices: [hubItem] });
    store.dispatch(receiveNodesSuccess({ homeId: "home", actions }));
  });
  return store;
}
const row = () => screen.queryByRole("button", { name: "Hall light" });

it("opens the editor for an automation", () => {
  const showModal = vi.spyOn(corvelNavigate, "showModal").mockResolvedValue();
  open();
  fireEvent.click(row() ?? document.body);
  expect(showModal.mock.lastCall?.[1]).toMatchObject({ actionId: "hall" });
});

it.each([
  ["a newer template", { ...hall, template: "canvas.99" }, hub("ACTIONS_2"), /^Update the app/],
  ["an old hub", hall, hub("ACTIONS_1"), /^Your hub doesn't/],
])("says why it can't be opened with %s, and lets it be switched", (_, action, hubItem, reason) => {
  open(undefined, [action], hubItem);
  expect(screen.getByText(reason)).toBeTruthy();
  expect(row()).toBeNull();
  expect(screen.getByRole("switch", { name: "Hall light" })).toBeTruthy();
  expect(screen.getByRole("button", { name: "Remove Hall light" })).toBeTruthy();
});

it("says that actions need a hub, in place of a switch or a button that can't work", () => {
  const showModal = vi.spyOn(corvelNavigate, "showModal").mockResolvedValue();
  const camera = { ...hub(), id: "view", type: "corvelcamera" };
  const store = open(<ProductActions productId="lamp" kind="light" />, [hall], camera);
  const told = () => getAlertItems(store.getState()).map(({ text }) => text?.id);
  expect(screen.getByRole("switch", { hidden: true }).closest("[inert]")).not.toBeNull();
  fireEvent.click(screen.getByRole("button", { name: "Hall light" }));
  expect(told()).toEqual(["my-actions.no-hub"]);
  act(() => void store.dispatch(receiveNodesSuccess({ homeId: "home", actions: [] })));
  expect(screen.queryByText(/^Tap \+/)).toBeNull();
  fireEvent.click(screen.getByRole("button", { name: "Add an action" }));
  expect(showModal).not.toHaveBeenCalled();
});

it("lists what does something with a product, or says what could be done", () => {
  const broken = { ...hall, id: "broken", name: "Broken", events: [event("when", "contactsensor", "lamp")] };
  open(<MyActions productId="lamp" noActionsProductText={productMessages.noLightActions} />, [hall, broken]);
  expect(row()).toBeTruthy();
  expect(screen.queryByText("Broken")).toBeNull();
});

it("says what a product could do as long as it does nothing", () => {
  open(<MyActions productId="fan" noActionsProductText={productMessages.noPlugActions} />);
  const { textContent } = document.body;
  const [title = 0, text = 0, end = 0] = ["Set up your first", "Let this plug", "Tap +"].map((part) =>
    textContent?.indexOf(part),
  );
  expect([title >= 0, text > title, end > text]).toEqual([true, true, true]);
});

it("goes back when the home refuses the switch", () => {
  vi.useFakeTimers();
  const store = open();
  const isOn = () => screen.getByRole("switch").getAttribute("aria-checked") === "true";
  fireEvent.click(screen.getByRole("switch"));
  act(() => void vi.advanceTimersByTime(500));
  expect(isOn()).toBe(false);
  act(() => void store.dispatch(toggleActionEnded("hall", "home")));
  expect(isOn()).toBe(true);
});
