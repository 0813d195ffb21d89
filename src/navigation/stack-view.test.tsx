import { act, render, screen } from "@testing-library/react";
import { Text, View } from "react-native";
import { expect, it, vi } from "vitest";
import { screens } from "./screen-table";
import { stackHost } from "./stack-host";
import { StackView } from "./stack-view";

it("draws a page once, however often others cover it", async () => {
  const drawLower = vi.fn(() => <Text>lower</Text>);
  screens.set("lower", async () => drawLower);
  screens.set("upper", async () => () => <Text>upper</Text>);
  render(<StackView wrap={(Screen) => Screen as never} />);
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
  render(<StackView wrap={(Screen) => Screen as never} />);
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
