/*
 * Checks that missing charging hours are reported only when the page knows enough to call them
 * missing.
 */
import { act } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import * as crashReports from "@/log/crash-reports";
import { getChargerSettingsSuccess, getSmartChargingSuccess } from "@/state/ev-charger/actions";
import { ChargingHours } from "./charging-hours";

const id = "charger";
const planned = {
  id,
  secureChargingEnabled: false,
  schedule: "OPTIMISATION",
  schedulePeriod: {},
  readyByTimeScheduler: {},
};

// Without smart charging there are two reports, one for the start and one for the end.
it.each([
  [true, 0],
  [false, 2],
])("reports hours that nobody can tell only once smart charging is known to be %s", (enabled, reports) => {
  const report = vi.spyOn(crashReports, "captureException").mockReturnValue();
  const store = renderInHome(<ChargingHours id={id} />);
  // The settings alone already draw the hours, but smart charging is still undefined, so silence
  // is right here.
  act(() => void store.dispatch(getChargerSettingsSuccess(planned)));
  expect(report).not.toHaveBeenCalled();
  act(() => void store.dispatch(getSmartChargingSuccess({ enabled }, { id })));
  expect(report).toHaveBeenCalledTimes(reports);
});
