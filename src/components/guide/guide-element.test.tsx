import { act, fireEvent, screen, waitFor } from "@testing-library/react";
import { View } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { startGuide } from "@/state/guide/actions";
import { guideIds, targets } from "@/state/guide/guides";
import { modalActionSheetDismissed, modalActionSheetShown } from "@/state/modal-action-sheet/actions";
import { GuideElement } from "./guide-element";

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
});

const wait = (ms: number) => act(() => void vi.advanceTimersByTime(ms));

function startTour(id: string, target: string, onFinish?: () => void) {
  const onClose = vi.fn();
  const store = renderInHome(
    <GuideElement id={target} onClose={onClose} onFinish={onFinish}>
      <View />
    </GuideElement>,
  );
  act(() => void store.dispatch(startGuide({ id })));
  return { store, onClose };
}

test("a tip shows after half a second, and not while a sheet covers the screen", () => {
  const { store } = startTour(guideIds.security, targets.modeChange);
  wait(450);
  expect(screen.queryByText("Change the mode")).toBeNull();
  wait(100);
  expect(screen.getByText("Change the mode")).toBeTruthy();
  act(() => void store.dispatch(modalActionSheetShown("sheet")));
  wait(300);
  expect(screen.queryByText("Change the mode")).toBeNull();
  act(() => void store.dispatch(modalActionSheetDismissed("sheet")));
  expect(screen.getByText("Change the mode")).toBeTruthy();
});

test("leaving a tour asks first, and stays where it is when the user thinks better of it", async () => {
  const { store, onClose } = startTour(guideIds.security, targets.modeChange);
  wait(550);
  fireEvent.click(screen.getByRole("button", { name: "Close" }));
  fireEvent.click(screen.getByText("Go back"));
  await act(async () => {});
  expect(store.getState().guide).toEqual({ id: guideIds.security, index: 0 });
  fireEvent.click(screen.getByRole("button", { name: "Close" }));
  fireEvent.click(screen.getByText("Exit tour", { selector: "button" }));
  await waitFor(() => expect(onClose).toHaveBeenCalledWith({ guideId: guideIds.security }));
  expect(store.getState().guide).toEqual({});
});

test("the only tip of a tour closes at once, and its button does what the screen wants", () => {
  const onFinish = vi.fn();
  const { store, onClose } = startTour(guideIds.heatPumpDayChart, targets.efficiency, onFinish);
  wait(550);
  expect(screen.queryByRole("button", { name: "Next" })).toBeNull();
  fireEvent.click(screen.getByRole("button", { name: "Learn more..." }));
  expect(onFinish).toHaveBeenCalledOnce();
  expect(onClose).toHaveBeenCalledOnce();
  expect(store.getState().guide).toEqual({});
});
