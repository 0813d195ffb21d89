import { act, render, screen } from "@testing-library/react";
import { Text, View } from "react-native";
import { expect, it, vi } from "vitest";
import { screenIds } from "./screen-ids";
import { screens } from "./screen-table";
import { stackHost } from "./stack-host";
import { StackView } from "./stack-view";

const Waiting = () => <Text>waiting</Text>;
const Late = () => <Text>late</Text>;

it("draws a page once, however often others cover it", async () => {
  const drawLower = vi.fn(() => <Text>lower</Text>);
  screens.set("lower", async () => drawLower);
  screens.set("upper", async () => () => <Text>upper</Text>);
  render(<StackView wrap={(Screen) => Screen as never} Waiting={Waiting} />);
  const { setRoot, push, pop, updateProps } = stackHost.commands;
  await act(() => setRoot({ id: "lower" }));
  await screen.findByText("lower");

  for (const _ of [1, 2]) {
    await act(() => push("lower", { id: "upper" }));
    await screen.findByText("upper");
    await act(() => pop("upper"));
  }
  expect(drawLower).toHaveBeenCalledTimes(1);
  await act(() => updateProps("lower", { id: "new" }));
  expect(drawLower).toHaveBeenCalledTimes(2);
});

/** Tells which of the pages the user sees. */
const seen = (...ids: string[]) =>
  ids.filter((id) => {
    const { display, visibility } = getComputedStyle(screen.getByTestId(id));
    return display !== "none" && visibility !== "hidden";
  });

it("leaves the last page in sight until the next one has something to show, or a moment has passed", async () => {
  let arrive = () => {};
  screens.set("here", async () => () => <Text>here</Text>);
  screens.set("late", () => new Promise((resolve) => (arrive = () => resolve(Late))));
  screens.set("never", () => new Promise(() => {}));
  render(<StackView wrap={(Screen) => Screen as never} Waiting={Waiting} />);
  const { setRoot, push, pop } = stackHost.commands;
  await act(() => setRoot({ id: "here" }));
  await screen.findByText("here");

  await act(() => push("here", { id: "late" }));
  expect(seen("here", "late")).toEqual(["here"]);
  expect(screen.getByTestId("here").hasAttribute("inert")).toBe(true);
  await act(async () => arrive());
  expect(seen("here", "late")).toEqual(["late"]);
  await act(() => pop("late"));

  await act(() => push("here", { id: "never" }));
  expect(seen("here", "never")).toEqual(["here"]);
  await screen.findByText("waiting");
  expect(seen("here", "never")).toEqual(["never"]);
});

it("covers the last page at once where the user has to prove who they are", async () => {
  screens.set("secret", async () => () => <Text>secret</Text>);
  render(<StackView wrap={(Screen) => Screen as never} Waiting={Waiting} />);
  const { setRoot, showModal } = stackHost.commands;
  await act(() => setRoot({ id: "secret" }));
  await screen.findByText("secret");
  for (const id of [screenIds.enterPin, screenIds.login]) {
    screens.set(id, () => new Promise(() => {}));
    await act(() => (id === screenIds.login ? setRoot({ id }) : showModal({ id })));
    expect(seen(id)).toEqual([id]);
    expect(screen.queryByTestId("secret") && seen("secret")).toEqual(id === screenIds.login ? null : []);
  }
});

const List = ({ hasLamp = true }: { hasLamp?: boolean }) => (
  <>
    <View role="heading" aria-level={1} tabIndex={-1}>
      <Text>Devices</Text>
    </View>
    {hasLamp && (
      <View tabIndex={0} role="button">
        <Text>Lamp</Text>
      </View>
    )}
  </>
);

it("leads the focus to the title when the control that had it has gone meanwhile", async () => {
  screens.set("list", async () => List as never);
  screens.set("settings", async () => () => <Text>settings</Text>);
  render(<StackView wrap={(Screen) => Screen as never} Waiting={Waiting} />);
  const { setRoot, push, pop, updateProps } = stackHost.commands;
  await act(() => setRoot({ id: "list" }));
  (await screen.findByRole("button")).focus();
  await act(() => push("list", { id: "settings" }));
  await screen.findByText("settings");
  (document.activeElement as HTMLElement).blur();
  await act(() => updateProps("list", { hasLamp: false }));
  await act(() => pop("settings"));
  expect(document.activeElement?.textContent).toBe("Devices");
});
