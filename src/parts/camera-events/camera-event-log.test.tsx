import { act, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, test, vi } from "vitest";
import { refreshEvents } from "@/state/camera-events/actions";
import { cameraNode } from "@/state/cameras/test-camera";
import { dateTimeInterval } from "@/state/hub/actions";
import { openTestHome } from "@/state/nodes/test-store";
import { CameraEventLog } from "./camera-event-log";
import { SectionHeader } from "./section-header";

test("goes on to the new day on a page that stays open over midnight", async () => {
  const store = await openTestHome([cameraNode]);
  store.dispatch(dateTimeInterval(Date.parse("2024-07-01T23:59:30+01:00")));
  const dispatch = vi.spyOn(store, "dispatch");
  render(
    <Provider store={store}>
      <SectionHeader formattedDate="2024-07-01" timezone="Europe/London" />
      <CameraEventLog id="porch" />
    </Provider>,
  );
  const refreshes = () => dispatch.mock.calls.filter(([action]) => refreshEvents.match(action)).length;
  expect([screen.queryByText("Yesterday"), refreshes()]).toEqual([null, 1]);
  act(() => void store.dispatch(dateTimeInterval(Date.parse("2024-07-02T00:00:30+01:00"))));
  expect(screen.getByText("Yesterday")).toBeTruthy();
  expect(refreshes()).toBe(2);
});
