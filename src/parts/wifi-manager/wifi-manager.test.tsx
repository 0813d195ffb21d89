/*
 * Tests the Wi-Fi choice in three steps: the manager with a store, the form by itself, and the
 * icons for signal levels. The first test plays a search by dispatching network actions, then
 * reads headings and buttons by their visible English texts.
 */
import { act, render, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, it, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import * as network from "@/state/network/actions";
import { WifiForm } from "./wifi-form";
import { signalIcon } from "./wifi-list";
import { WifiManager } from "./wifi-manager";

const entry = (SSID: string, isSecure: boolean): network.NetworkEntry => ({
  SSID,
  BSSID: `BSSID-${SSID}`,
  isSecure,
  level: 3,
  capabilities: [],
});
const button = (name: string) => screen.getByRole("button", { name });
/**
 * Reads aria-disabled and not the disabled property, so it depends on how the button component
 * marks itself.
 */
const isDisabled = (name: string) => button(name).getAttribute("aria-disabled") === "true";
const heading = () => screen.getByRole("heading").textContent;

it("follows a search, and hands over the network that the user wants", async () => {
  const onShowWifiForm = vi.fn();
  const onNetworkDiscovery = vi.fn();
  const store = renderInHome(<WifiManager deviceId="camera" {...{ onNetworkDiscovery, onShowWifiForm }} />);
  // Wrapped in act, so that React has finished drawing the new state before the next check.
  const tell = (...actions: Parameters<typeof store.dispatch>[0][]) =>
    act(() => {
      for (const action of actions) store.dispatch(action);
    });
  // Nothing was pressed yet: mounting alone starts a search, with the id of the device.
  expect(onNetworkDiscovery.mock.calls).toEqual([["camera"]]);

  tell(network.startNetworkDiscovery());
  expect([heading(), isDisabled("Refresh")]).toEqual(["Searching for networks...", true]);
  tell(network.networkDiscoveryResult([]));
  // An empty result ends the searching state, but Advanced stays disabled until the search is
  // stopped.
  expect([heading(), isDisabled("Advanced")]).toEqual(["No networks found, please try refresh", true]);
  tell(network.networkDiscoveryResult([entry("Home", true), entry("Café", false)]));
  tell(network.stopNetworkDiscovery());
  expect([heading(), isDisabled("Advanced"), isDisabled("Refresh")]).toEqual([
    "Select network",
    false,
    false,
  ]);

  await userEvent.click(button("Home"));
  // "Café" is open, so each tap asks first. It is tapped once for each answer, and only "Connect"
  // hands it over, which is why it stands once in the calls below.
  for (const answer of ["Don't connect", "Connect"]) {
    await userEvent.click(button("Café"));
    await userEvent.click(screen.getByRole("button", { name: answer }));
  }
  await userEvent.click(button("Advanced"));
  expect(onShowWifiForm.mock.calls).toEqual([
    [{ name: "Home", isSecure: true }],
    [{ name: "Café", isSecure: false }],
    [{ isSecure: true }],
  ]);
  // Mounting made the first call, and this press makes the second.
  await userEvent.click(button("Refresh"));
  expect(onNetworkDiscovery).toHaveBeenCalledTimes(2);
});

// The typed case enters 33 letters and expects 32, because the input cuts off what exceeds the
// longest name.
it.each([
  ["chosen", { networkId: "Home", isSecure: true }, "", "secret", { name: "Home", password: "secret" }],
  ["open", { networkId: "Café", isSecure: false }, "", "", { name: "Café", password: "" }],
  ["typed", { isSecure: true }, "n".repeat(33), "secret", { name: "n".repeat(32), password: "secret" }],
])("asks for what it needs to join a network that was %s", async (_, given, name, password, expected) => {
  const onSubmitForm = vi.fn();
  render(<WifiForm {...given} onSubmitForm={onSubmitForm} />);
  if ("networkId" in given) screen.getByText(new RegExp(given.networkId));
  // An open network with a known name leaves nothing to type, so only the secure cases start out
  // disabled.
  expect(isDisabled("Connect")).toBe(given.isSecure);
  if (name) await userEvent.type(screen.getByLabelText("Network name"), name);
  if (password) await userEvent.type(screen.getByLabelText(/password/i), password);
  await userEvent.click(button("Connect"));
  expect(onSubmitForm.mock.calls).toEqual([[expected]]);
});

// Covers losses in dBm, shares of 100 and plain bars. A loss of -85 is a share of 30, which makes
// 1.2 bars and rounds to 1, while a share of 12 makes 0.48 and rounds to none.
test.each([
  [-30, "WIFI_3_BARS"],
  [-60, "WIFI_3_BARS"],
  [-75, "WIFI_2_BARS"],
  [-85, "WIFI_1_BARS"],
  [-120, "WIFI_OFF"],
  [12, "WIFI_OFF"],
  [30, "WIFI_1_BARS"],
  [88, "WIFI_3_BARS"],
  [undefined, "WIFI_OFF"],
  [1, "WIFI_1_BARS"],
  [2, "WIFI_2_BARS"],
  [4, "WIFI_3_BARS"],
])("draws the level %s as %s", (level, icon) => {
  expect(signalIcon(level)).toBe(icon);
});
