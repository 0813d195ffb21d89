import { fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import * as service from "@/api/identity/trusted-devices";
import { renderInHome } from "@/components/test-home";
import { TrustedDeviceList } from "./trusted-device-list";

const device = (DeviceKey: string, name?: string) => ({
  DeviceKey,
  DeviceAttributes: name ? [{ Name: "device_name", Value: name }] : [],
  // Noon on 14 November 2023.
  DeviceLastAuthenticatedDate: 1699963200,
});
const own = device("own", "Olivia's phone");
const nameless = device("other");

type Device = typeof own;
const failure = new Error("No network");
const settle =
  <T,>(outcome: T | Error) =>
  async () => {
    if (outcome instanceof Error) throw outcome;
    return outcome;
  };
function show(thisDevice: Device | Error, all: Device[] | Error) {
  vi.spyOn(service, "fetchThisDevice").mockImplementation(settle(thisDevice));
  vi.spyOn(service, "fetchDevices").mockImplementation(settle(all));
  renderInHome(<TrustedDeviceList />);
}
const rows = () =>
  screen.getAllByRole("button", { name: /Last seen/ }).map((row) => row.getAttribute("aria-label"));
const press = async (name: string | RegExp) => fireEvent.click(await screen.findByRole("button", { name }));

test("lists this phone once, and keeps another until the service has forgotten it", async () => {
  const forget = vi
    .spyOn(service, "forgetDevice")
    .mockResolvedValueOnce([null, failure])
    .mockResolvedValue([true, null]);
  show(own, [nameless, own]);
  await screen.findByText("This device");
  expect(rows()).toEqual([
    expect.stringMatching(/Olivia's phone.*14 Nov 2023/),
    expect.stringMatching(/^unknown/),
  ]);
  await press(/^unknown/);
  await press("No");
  expect(forget).not.toHaveBeenCalled();
  await press(/^unknown/);
  await press("Yes");
  await vi.waitFor(() => expect(forget).toHaveBeenCalledTimes(1));
  expect(rows()).toHaveLength(2);
  await press(/^unknown/);
  await press("Yes");
  await vi.waitFor(() => expect(rows()).toHaveLength(1));
  expect(screen.queryByText("Others")).toBeNull();
});

test.each([
  ["this phone can't be read", failure, [own, nameless], "Others"],
  ["the list can't be read", own, failure, "This device"],
  ["nothing can be read", failure, failure, "Try again"],
])("shows what is left when %s", async (_, thisDevice, all, expected) => {
  show(thisDevice, all);
  await screen.findByText(expected);
});
