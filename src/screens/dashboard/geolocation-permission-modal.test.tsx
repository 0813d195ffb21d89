import { act, screen } from "@testing-library/react";
import { afterEach, expect, test } from "vitest";
import { renderInHome } from "@/components/test-home";
import type { PermissionStatus } from "@/phone/permissions";
import { phoneProfile } from "@/phone/profile";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { GEO_SETTINGS_KEY } from "@/state/geolocation/selectors";
import { receiveLocationPermission } from "@/state/phone-permissions/actions";
import { GeolocationPermissionModal } from "./geolocation-permission-modal";

const profile = phoneProfile.get();
afterEach(() => phoneProfile.set(profile));

function open(system: "android" | "ios", isActive: boolean, permissionStatus: PermissionStatus) {
  phoneProfile.set({ ...profile, system });
  const store = renderInHome(<GeolocationPermissionModal />);
  act(() => {
    store.dispatch(receiveAppSettings({ [GEO_SETTINGS_KEY]: { isActive } }));
    store.dispatch(receiveLocationPermission({ permissionStatus }));
  });
}

test.each([
  ["android", true, "denied", true],
  ["android", true, "granted", false],
  ["android", true, "blocked", false],
  ["android", false, "denied", false],
  ["ios", true, "denied", false],
] as const)(
  "on %s, with reminders %s and the permission %s, it asks: %s",
  (system, isOn, status, isAsking) => {
    open(system, isOn, status);
    expect(screen.queryByText("Geolocation") !== null).toBe(isAsking);
  },
);
