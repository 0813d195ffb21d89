import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import type { SecurityState } from "@/nodes/alarm/security-state";
import { getAlertItems } from "@/state/alerts/selectors";
import { becomeGuest } from "@/state/nodes/test-store";
import { setSecurityState } from "@/state/security/actions";
import { AlarmingFooter } from "./alarming-footer";
import { AlarmingHeader } from "./alarming-header";

const setMode = vi.fn();

test.each([
  ["away", "Your alarm is going off", "2 events so far", "Stop alarm"],
  ["sos", "SOS alarm", "Somebody at home has called for help", "Stop SOS"],
] as const)("in the mode %s it tells what goes on, and ends it only when the user is sure", (...texts) => {
  const [mode, title, subtitle, stop] = texts;
  const store = renderInHome(
    <>
      <AlarmingHeader openCurrentReport={vi.fn()} topMargin={0} />
      <AlarmingFooter setSecurityMode={setMode} screenId="security" />
    </>,
  );
  const alarm = { mode, securitySystemState: "ALARMING", alarmReport: { start: 1, events: [{}, {}] } };
  act(() => void store.dispatch(setSecurityState(alarm as SecurityState)));
  expect(screen.getByText(title)).toBeTruthy();
  expect(screen.getByText(subtitle)).toBeTruthy();

  fireEvent.click(screen.getByRole("button", { name: stop }));
  fireEvent.click(screen.getByText("No, let it go on"));
  expect(setMode).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole("button", { name: stop }));
  fireEvent.click(screen.getByText("Yes, stop it"));
  expect(setMode).toHaveBeenCalledWith("home");
  setMode.mockClear();

  // Whoever may only look is told so, in place of a question whose answer the home refuses.
  act(() => becomeGuest(store));
  fireEvent.click(screen.getByRole("button", { name: stop }));
  expect(getAlertItems(store.getState())).toHaveLength(1);
});
