import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { HOME_MANAGE_USER_PIN } from "@/api/rights";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { DeviceItem } from "@/nodes/types";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { SEEN_KEEPWARD_LITE } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { tell } from "@/state/nodes/test-items";
import { receivePermissions } from "@/state/permissions/actions";
import { getHomePermissionKey } from "@/state/permissions/selectors";
import { existingPINSFetched } from "@/state/security/people-actions";
import { getIsPINWanted } from "@/state/security/people-selectors";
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
  const report = (isOnline: boolean) => act(() => tell(store, { devices: [hub(isOnline), siren] }));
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

test("asks for a PIN when nothing else is to be told, not again for a week, and nobody who lacks the right", () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const store = renderInHome(<Notices mode="home" />);
  const Permissions = [getHomePermissionKey(store.getState(), HOME_MANAGE_USER_PIN)];
  const isAsked = () => screen.queryByText("Using voice control?") !== null;
  act(() => {
    store.dispatch(receiveAppSettings({ [SEEN_KEEPWARD_LITE]: true }));
    tell(store, { devices: [hub(true)] });
    store.dispatch(receivePermissions({ Version: 1, Permissions }));
  });
  expect(isAsked()).toBe(false);
  act(() => void store.dispatch(existingPINSFetched({ existingPINs: [] })));
  expect(isAsked()).toBe(true);
  fireEvent.click(screen.getByText("Remind me next time"));
  expect(push).toHaveBeenCalledWith(screenIds.securitySettings);
  expect(getIsPINWanted(store.getState())).toBe(false);
  vi.setSystemTime(Date.now() + 7 * 24 * 3600_000);
  expect(getIsPINWanted(store.getState())).toBe(true);
  const become = (type: string, Version: number, held: string[]) =>
    act(() => {
      store.dispatch(receiveNodesSuccess({ homes: { homes: [{ id: "home", name: "Elm Road", type }] } }));
      store.dispatch(receivePermissions({ Version, Permissions: held }));
    });
  become("FAMILY", 2, Permissions);
  expect(getIsPINWanted(store.getState())).toBe(true);
  become("FAMILY", 3, []);
  expect(getIsPINWanted(store.getState())).toBe(false);
  vi.useRealTimers();
});
