import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { renderInHome } from "@/components/test-home";
import type { DeviceItem } from "@/nodes/types";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { SEEN_KEEPWARD_LITE } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { Notices } from "./notices";

const device = (type: string, props: DeviceItem["props"]): DeviceItem => ({
  id: type,
  type,
  sortOrder: 1,
  props,
  state: { name: "Landing" },
});
const siren = device("siren", { power: "MAINS", powerSupplyType: "BATTERY" });
const hub = (online: boolean) => device("hub", { online });

test("tells one thing at a time, the most urgent first, and each again when it happens again", () => {
  const store = renderInHome(<Notices mode="home" />);
  const report = (isOnline: boolean) =>
    act(() => void store.dispatch(receiveNodesSuccess({ homeId: "home", devices: [hub(isOnline), siren] })));
  const headings = () => screen.queryAllByRole("heading").map(({ textContent }) => textContent);
  act(() => void store.dispatch(receiveAppSettings({})));
  report(false);
  expect(headings()).toEqual(["Hub offline"]);
  fireEvent.click(screen.getByText("Ignore"));
  expect(headings()).toContain("Power your Siren");
  fireEvent.click(screen.getByText("OK"));
  expect(headings()).toContain("Keepward now available");
  fireEvent.click(screen.getByRole("button", { name: "Close button" }));
  expect(getAppSetting(store.getState(), SEEN_KEEPWARD_LITE)).toBe(true);
  report(true);
  report(false);
  expect(headings()).toContain("Hub offline");
});
