import { act, fireEvent, screen, waitFor } from "@testing-library/react";
import { Text } from "react-native";
import { expect, test } from "vitest";
import { renderInHome } from "@/components/test-home";
import type { SecurityMode, SecurityState } from "@/nodes/alarm/security-state";
import type { ProductItem } from "@/nodes/types";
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

const device = (id: string, type: string, capability: string, props = {}): ProductItem => ({
  ...{ id, type, sortOrder: 1, state: { name: id } },
  props: { online: true, capabilities: [capability], ...props },
});
const door = device("Door", "contactsensor", "SECURITY_TRIGGER");
const window = device("Window", "contactsensor", "SECURITY_TRIGGER");
const siren = device("Siren", "siren", "SECURITY_ACTION");
const plug = device("Lamp", "activeplug", "SECURITY_ACTION");

const offline = (item: ProductItem) => ({ ...item, props: { ...item.props, online: false } });
const open = (item: ProductItem) => ({ ...item, props: { ...item.props, status: "OPEN" } });

function choose(mode: SecurityMode, alarm: object, products = [door, window, siren, plug]) {
  const store = renderInHome(<Choice mode={mode} />, products);
  const held = {
    ...{ mode: "home", devices: products.map(({ id }) => id), armingGracePeriod: 30 },
    modeValid: { home: true, away: true, asleep: false },
    triggers: { away: ["Door", "Window"] },
    actions: { away: ["Siren"] },
    ...alarm,
  };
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

const ARMED = "The alarm is on after 30 seconds.";
const WATCHED = "From then on it goes off when one of these notices something: Door, Window.";
const SILENT = "Nothing in your home makes a sound then.";
test.each<[string, object, string[], ProductItem[]?]>([
  ["what raises the alarm and what answers it", {}, [ARMED, WATCHED, "Then Siren responds."]],
  ["that nothing answers it", { actions: {} }, [ARMED, WATCHED, SILENT]],
  [
    "that what answers it makes no sound",
    { actions: { away: ["Lamp"] } },
    [ARMED, WATCHED, "Then Lamp responds.", SILENT],
  ],
  [
    "what is offline and can't help",
    {},
    [
      ARMED,
      "From then on it goes off when Window notices something.",
      SILENT,
      "Offline at the moment: Door, Siren.",
    ],
    [offline(door), window, offline(siren)],
  ],
  [
    "what stands open",
    {},
    [
      ARMED,
      WATCHED,
      "Then Siren responds.",
      "Open at the moment: Door. The alarm notices nothing there until it has been closed.",
    ],
    [open(door), window, siren],
  ],
  [
    "that one device isn't enough",
    { triggers: { away: ["Door"] }, numberOfTriggersToAlarm: { away: 2 } },
    [
      ARMED,
      "It waits until two devices notice something, and only Door can. So it won't go off by itself.",
      "Then Siren responds.",
    ],
  ],
  ["that nothing raises it", { triggers: {} }, ["No device triggers the alarm in this mode yet."]],
  [
    "that all that raises it is offline",
    {},
    ["All that triggers the alarm in this mode is offline: Door."],
    [offline(door), siren],
  ],
])("tells before it arms %s", (_, alarm, lines, products) => {
  choose("away", alarm, products);
  const sheet = screen.getByRole("heading", { name: "Leaving home?" }).parentElement?.parentElement;
  expect([...(sheet?.children ?? [])].slice(1).map(({ textContent }) => textContent)).toEqual(lines);
  const isReliable = lines.includes("Then Siren responds.") && lines.includes(WATCHED);
  expect(screen.queryByText("Go to the mode's settings") === null).toBe(isReliable);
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
