import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, it } from "vitest";
import { testHome } from "@/nodes/test-home";
import { cameraNode, testWeek } from "@/state/cameras/test-camera";
import { openTestHome } from "@/state/nodes/test-store";
import { CameraSchedule } from "./camera-schedule";

it("lets nobody write a week over one that couldn't be read", async () => {
  const store = await openTestHome([...testHome(), cameraNode]);
  render(
    <Provider store={store}>
      <CameraSchedule id={cameraNode.id} />
    </Provider>,
  );
  const retry = await screen.findByRole("button", { name: "Try again" });
  expect(screen.getAllByRole("button")).toEqual([retry]);
  store.platform.answer.mockImplementation(async () =>
    Response.json({ mode: "ARMED", schedule: testWeek, scheduleEnabled: true }),
  );
  fireEvent.click(retry);
  const week = await screen.findByRole("switch", { name: "Monitoring schedule" });
  expect(week.getAttribute("aria-checked")).toBe("true");
});
