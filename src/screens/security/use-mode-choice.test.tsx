import { act, fireEvent, screen, waitFor } from "@testing-library/react";
import { Text } from "react-native";
import { expect, test } from "vitest";
import { renderInHome } from "@/components/test-home";
import type { SecurityMode, SecurityState } from "@/nodes/alarm/security-state";
import { startGuide } from "@/state/guide/actions";
import { guideIds } from "@/state/guide/guides";
import { getCurrentGuideId } from "@/state/guide/selectors";
import { setSecurityState } from "@/state/security/actions";
import { getSecurityMode } from "@/state/security/selectors";
import { useModeChoice } from "./use-mode-choice";

function Choice({ mode }: { mode: SecurityMode }) {
  const { select, sheets } = useModeChoice();
  return (
    <>
      <Text onPress={() => select(mode)}>Choose</Text>
      {sheets}
    </>
  );
}

function choose(mode: SecurityMode, alarm: Partial<SecurityState>) {
  const store = renderInHome(<Choice mode={mode} />);
  const modeValid = { home: true, away: true, asleep: false };
  const held = { mode: "home", devices: ["sensor"], modeValid, armingGracePeriod: 30, ...alarm };
  act(() => void store.dispatch(setSecurityState(held as SecurityState)));
  fireEvent.click(screen.getByText("Choose"));
  const report = (change: Partial<SecurityState>) =>
    act(() => void store.dispatch(setSecurityState({ ...held, ...change } as SecurityState)));
  return Object.assign(() => getSecurityMode(store.getState()), { report, store });
}

test("arms only after a word of the user", () => {
  const getMode = choose("away", {});
  expect(screen.getByText("The alarm is on after 30 seconds.")).toBeTruthy();
  expect(getMode()).toBe("home");
  fireEvent.click(screen.getByText("Set to Away"));
  expect(getMode()).toBe("away");
});

test("calms the alarm at once", () => {
  expect(choose("home", { mode: "away" })()).toBe("home");
});

test("stops a running alarm without another question, whatever the mode", () => {
  const getMode = choose("home", { mode: "unarmed", devices: [], securitySystemState: "ALARMING" });
  expect(getMode()).toBe("home");
});

test("gives way to an alarm, and doesn't come back after it", async () => {
  const { report, store } = choose("away", {});
  act(() => void store.dispatch(startGuide({ id: guideIds.security })));
  report({ securitySystemState: "ALARMING" });
  expect(getCurrentGuideId(store.getState())).toBeUndefined();
  await waitFor(() => expect(screen.queryByText("Set to Away")).toBeNull());
  report({ securitySystemState: "ARMED" });
  expect(screen.queryByText("Set to Away")).toBeNull();
});

test("stays as it is, and says why, when the alarm can't work in the mode", () => {
  const getMode = choose("asleep", {});
  fireEvent.click(screen.getByText("Set to Sleep"));
  expect(screen.getByText("Sleep isn't ready")).toBeTruthy();
  expect(getMode()).toBe("home");
});

test("doesn't arm a home without devices", () => {
  const getMode = choose("away", { devices: [] });
  expect(screen.getByText("No devices found")).toBeTruthy();
  expect(getMode()).toBe("home");
});
