/*
 * Checks the journey through what a user sees and through calls to navigation, with the real
 * reducer behind it. Some cases render a single page or call a single selector, while others start
 * InstallKeepward in a chosen state and press on from there. Homes and devices come in through
 * store actions, and corvelNavigate is spied on, so no other screen has to open. Updates that end
 * in promises are awaited inside act, since the page would otherwise be looked at too early.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { PropsOf } from "@/navigation/screen-props";
import type { DeviceItem } from "@/nodes/types";
import * as application from "@/state/application/actions";
import { loadConfig } from "@/state/config/actions";
import { receiveNodesData, receiveNodesSuccess } from "@/state/hub/actions";
import { claimHubSuccess } from "@/state/install-hub/security-actions";
import { tell } from "@/state/nodes/test-items";
import { rootReducer } from "@/state/root-reducer";
import { ExistingDevicesList } from "./device-lists";
import { InstallKeepward } from "./install-keepward";
import { getAddressText } from "./questions";

const press = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));

// The third row shows that a postcode without an address is dropped, and the fourth that a home
// which isn't primary uses its own address, with the line break turned into a comma, and ignores
// the account's postcode.
it.each([
  ["1 High Street", "AB1 2CD", true, "1 High Street, AB1 2CD?"],
  ["1 High Street", "", true, "1 High Street?"],
  ["", "AB1 2CD", true, "?"],
  ["1 High Street", "AB1 2CD", false, "3 Harbour View, Falmouth?"],
])("asks about the address %s and %s", (address, postcode, primary, text) => {
  const homes = { homes: [{ id: "home", name: "", address: "3 Harbour View\nFalmouth", primary }] };
  const userData = { user: { id: "me", address, postcode } } as never;
  // An undefined state makes the reducer start from its initial one, so the selector sees a full
  // state with just this reading added.
  const state = rootReducer(undefined, receiveNodesSuccess({ homes, homeId: "home", userData }));
  expect(getAddressText(state)).toBe(text);
});

/**
 * By default it makes a present siren that can be part of the alarm. The double cast lets it leave
 * out the fields of DeviceItem that these tests don't set.
 */
const device = (id: string, name: string, type = "siren", model?: string) =>
  ({
    id,
    type,
    sortOrder: 0,
    props: { model, capabilities: ["SECURITY_DEVICE"], presence: "PRESENT" },
    state: { name },
  }) as unknown as DeviceItem;
/**
 * Rows are told from other buttons by the full stop in their label, as in "Garage. Siren". The
 * result keeps the order of the page.
 */
const rows = () =>
  screen.queryAllByRole("button", { name: /\./ }).map((row) => row.getAttribute("aria-label"));

it("lists what was there when the page opened, as long as it hasn't joined the alarm", async () => {
  const send = vi.fn();
  const store = renderInHome(<ExistingDevicesList send={send} />, []);
  const read = (...devices: DeviceItem[]) => act(async () => tell(store, { devices }));
  const [garage, lamp, late] = [device("a", "Garage"), device("b", "Lamp"), device("c", "Late")];
  // Nothing is said of a home that isn't known yet.
  expect(screen.queryByText(/^There are no other devices/)).toBeNull();
  await read(garage, lamp);
  // "Late" comes with the second reading, after the list was settled by the first, so no row is
  // expected for it.
  await read(garage, lamp, late);
  expect(rows()).toEqual(["Garage. Siren", "Lamp. Siren"]);
  // "Garage" is missing from this reading, so its row must go although it was there at the start.
  await read(lamp);
  expect(rows()).toEqual(["Lamp. Siren"]);
  press(/^Lamp/);
  expect(send).toHaveBeenCalledExactlyOnceWith("SELECT_DEVICE", {
    device: expect.objectContaining({ id: "b" }),
  });
  await read();
  expect(screen.getByText(/^There are no other devices/)).toBeTruthy();
});

it.each([
  [true, 1],
  [false, 0],
])("closes the proof of the number, and no other page, if that is open: %s", async (isOpen, closings) => {
  const open = vi.spyOn(corvelNavigate, "showModal").mockResolvedValue();
  const close = vi.spyOn(corvelNavigate, "dismissModal").mockResolvedValue();
  // Spied on but not replaced: the real action is still dispatched, and the spy only keeps its
  // arguments.
  const setMFA = vi.spyOn(application, "setMFA");
  // This stands for the modals open at the moment of closing. With the proof of the number among
  // them one closing is expected, and with an empty list none.
  const modals = isOpen ? [screenIds.accountVerifyNumber] : [];
  vi.spyOn(corvelNavigate, "openModals", "get").mockReturnValue(modals);
  renderInHome(<InstallKeepward initialState="SECURE_ACCOUNT" />, []);
  press("Verify now");
  const [id, given] = open.mock.lastCall ?? [];
  const props = given as PropsOf<typeof screenIds.accountVerifyNumber>;
  expect([id, props.entryPoint]).toEqual([screenIds.accountVerifyNumber, "kwOnboarding"]);
  act(() => props.onPhoneVerified?.());
  // The argument at index 1 is the success callback. It sends its event only after
  // closeVerification has resolved, hence the awaited act before the page is checked.
  await act(async () => setMFA.mock.lastCall?.[1]?.());
  expect(close).toHaveBeenCalledTimes(closings);
  expect(screen.getByText("Your account is secure")).toBeTruthy();
});

it.each([
  ["QUENTA", screenIds.dashboardQuenta, { id: "hub" }],
  ["TAVIK2", screenIds.troubleshootingHeatingOrHubOffline, { id: "hub", isDeviceId: true }],
])("leads to the help with an offline %s hub, since nothing can join it", async (model, page, props) => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const store = renderInHome(<InstallKeepward initialState="DEVICES_LIST" />, []);
  // Only the "TAVIK2" row depends on this switch, because helpOfflineHub settles "QUENTA" before
  // it asks about troubleshooting.
  store.dispatch(loadConfig({ config: { features: { hubOfflineTroubleshootingEnabled: true } } }));
  // The empty capabilities replace the SECURITY_DEVICE that device() puts in, and online: false is
  // what makes the hub need help.
  const hub = { ...device("hub", "Hub", "hub", model), props: { model, online: false, capabilities: [] } };
  await act(async () => tell(store, { devices: [hub as unknown as DeviceItem] }));
  press("Siren");
  // Exactly one push also proves that the settings page, the fallback in TROUBLESHOOT_HUB_OFFLINE,
  // wasn't opened on top.
  expect(push).toHaveBeenCalledExactlyOnceWith(page, props);
});

it("offers no hub while the one that was just claimed hasn't come into the home yet", async () => {
  const store = renderInHome(<InstallKeepward initialState="SELECT_HUB" />, []);
  const question = "Which Hub do you want to set up?";
  // getByText throws when nothing matches, so this line is a check in itself: the question is
  // there before the claim.
  screen.getByText(question);
  act(() => void store.dispatch(claimHubSuccess({})));
  // Something else has changed in the home.
  await act(async () => tell(store, { devices: [] }));
  // The claim says that there is a hub, but no device gives its id yet, so the page shows its
  // loading state instead of the choice.
  expect(screen.queryByText(question)).toBeNull();
  // It was read, and has no hub.
  act(() => void store.dispatch(receiveNodesData({ devices: [], loadedAt: Date.now() })));
  screen.getByText(question);
});
