import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import * as service from "@/api/ev-charger";
import { renderInHome, renderOnScreen } from "@/components/test-home";
import * as actions from "@/state/ev-charger/actions";
import { evChargerSagas } from "@/state/ev-charger/workflows";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { ChargingSchedule } from "./schedule-setting";

const id = "charger";
const held = { id, secureChargingEnabled: false, readyByTimeScheduler: {} };

function open(schedule: string, schedulePeriod: actions.ChargerSettings["schedulePeriod"], enabled: boolean) {
  const store = renderInHome(<ChargingSchedule id={id} />);
  const dispatch = vi.spyOn(store, "dispatch");
  act(() => {
    dispatch(actions.getChargerSettingsSuccess({ ...held, schedule, schedulePeriod }));
    dispatch(actions.getSmartChargingSuccess({ enabled }, { id }));
  });
  return dispatch;
}

it("shows the usual time where the schedule leaves one out", () => {
  open("MANUAL", { startSeconds: undefined, endSeconds: 21_600 }, false);
  expect(screen.getByText("00:00")).toBeTruthy();
  expect(screen.getByText("06:00")).toBeTruthy();
});

it("lets a mode be chosen again only while smart charging doesn't suit it", () => {
  const dispatch = open("OFF", {}, true);
  const press = () => fireEvent.click(screen.getByRole("radio", { name: "When it's plugged in" }));
  press();
  const change = dispatch.mock.calls.map(([action]) => action).find(actions.postSchedule.match);
  expect(change?.payload.wanted).toEqual({ type: "OFF" });
  act(() => {
    dispatch(actions.putSmartChargingSuccess({ id, enabled: false }));
    change?.payload.resolve?.();
  });
  dispatch.mockClear();
  press();
  expect(dispatch).not.toHaveBeenCalled();
});

it("takes the next choice while the last one is saved", async () => {
  let chargingSchedule: service.ChargingSchedule = { type: "OFF" };
  vi.spyOn(service, "getChargerSettings").mockImplementation(async () => [{ chargingSchedule }, null]);
  vi.spyOn(service, "getSmartCharging").mockResolvedValue([{ enabled: false }, null]);
  vi.spyOn(service, "postSchedule").mockImplementation(async (_, schedule) => {
    chargingSchedule = schedule;
    return [{}, null];
  });
  const store = await openTestHome();
  void store.runWorkflow(startWatcherLists, [evChargerSagas]);
  renderOnScreen(store, <ChargingSchedule id={id} />);
  await screen.findAllByRole("radio");
  for (const name of ["Off-peak hours", "Between two times"]) {
    fireEvent.click(screen.getByRole("radio", { name }));
  }
  const chosen = () => screen.getByRole("radio", { checked: true }).textContent;
  expect(chosen()).toBe("Between two times");
  await vi.waitFor(() => expect(chargingSchedule.type).toBe("MANUAL"));
  expect(chosen()).toBe("Between two times");
});
