/*
 * Tests the settings pages of a camera against a test service that holds the settings and zones
 * and can be told to refuse requests. show opens a camera, renders a page with its store and
 * returns both, so a test can press something and then look at what the service holds. Controls
 * are found by role and spoken name, which makes those names part of what is tested. Navigation is
 * replaced by spies where a page would leave.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { CameraDetectionSetting, CameraDetectionSettingsModal } from "@/parts/cameras/detection-settings";
import { openTestCamera } from "@/state/cameras/test-camera";
import { CameraDeviceSetting } from "./device-options";
import { TimezonePicker } from "./timezone-picker";
import { CameraVideoSetting } from "./video-settings";

const id = "porch";
/**
 * Passes on what openTestCamera takes: the settings to start with and, if wanted, a refusal that
 * holds from the start.
 */
const show = async (page: ReactNode, ...given: Parameters<typeof openTestCamera>) => {
  const camera = await openTestCamera(...given);
  render(<Provider store={camera.store}>{page}</Provider>);
  return camera;
};
const press = (name: string | RegExp, role = "button") => fireEvent.click(screen.getByRole(role, { name }));
/**
 * getByRole throws if there is no such switch, so false means off and not absent.
 */
const isOn = (name: string) => screen.getByRole("switch", { name }).getAttribute("aria-checked") === "true";

it("writes each choice by itself, and shows what the service holds after a refusal", async () => {
  const { service } = await show(<CameraVideoSetting id={id} />, { nightVision: true, resolution: "1080P" });
  press("Night Vision", "switch");
  // Not awaited on purpose: the choice has to show before the service has answered.
  expect(isOn("Night Vision")).toBe(false);
  await vi.waitFor(() => expect(service.settings).toMatchObject({ nightVision: false, resolution: "1080P" }));
  // From here on writes fail. The switch first turns on all the same, then falls back to what the
  // service holds.
  service.refusal = { on: /PUT/, status: 403 };
  press("Rotate image", "switch");
  expect(isOn("Rotate image")).toBe(true);
  await vi.waitFor(() => expect(isOn("Rotate image")).toBe(false));
});

it("asks before it silences a camera", async () => {
  const { service } = await show(<CameraDeviceSetting id={id} />, { soundAlert: true });
  press("Status chimes", "switch");
  fireEvent.click(await screen.findByText("Cancel"));
  // Cancelling leaves the switch on, and the second press has to ask again.
  expect(isOn("Status chimes")).toBe(true);
  press("Status chimes", "switch");
  fireEvent.click(await screen.findByText("Disable all sounds"));
  await vi.waitFor(() => expect(service.settings.soundAlert).toBe(false));
});

it("listens to all sounds or to none, and lets zones be drawn only while the camera may look", async () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const { service } = await show(<CameraDetectionSetting id={id} />, {
    motionDetection: "AUTO",
    audioDetection: "OFF",
  });
  // What the page doesn't offer is shown as no choice.
  expect(screen.getByRole("button", { name: "Type" })).toBeTruthy();
  // With sound off only one sensitivity is offered; turning sound on brings the second.
  expect(screen.getAllByRole("button", { name: /^Sensitivity/ })).toHaveLength(1);
  press("Sound", "switch");
  expect(screen.getAllByRole("button", { name: /^Sensitivity/ })).toHaveLength(2);
  // The switch stands for two values: on is written as "ALL", not as a boolean.
  await vi.waitFor(() => expect(service.settings.audioDetection).toBe("ALL"));

  press("Create Zones. None");
  expect(push).toHaveBeenCalledWith(screenIds.cameraActivityZonePicker, { id });
});

it("refuses to draw zones on the picture of a camera in privacy mode", async () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  // Spying on a method that is already spied on can return the same spy with its earlier calls,
  // and the push of the test above would then fail the last check.
  push.mockClear();
  await show(<CameraDetectionSetting id={id} />, { mode: "PRIVACY" });
  press("Create Zones. None");
  expect(await screen.findByText("Disable Privacy Mode")).toBeTruthy();
  expect(push).not.toHaveBeenCalled();
});

it("offers no zones to be drawn over those that it couldn't read", async () => {
  const refusal = { on: /GET .*activity-zones/, status: 403 };
  const { service } = await show(<CameraDetectionSetting id={id} />, {}, refusal);
  // Set after the first read was refused, so that only a retry can find this zone.
  service.zones = { activityZones: [{ x: 1, y: 1, width: 2, height: 2 }], enabled: true };
  const retry = await screen.findByRole("button", { name: "Try again" });
  expect(screen.queryByRole("button", { name: /^Create Zones/ })).toBeNull();
  // The failure is limited to the zones; the other settings stay usable.
  expect(screen.getByRole("switch", { name: "Sound" })).toBeTruthy();
  // Must be lifted before the click, or the retry would be refused as well.
  service.refusal = undefined;
  fireEvent.click(retry);
  expect(await screen.findByRole("button", { name: "Create Zones. 1 zone" })).toBeTruthy();
});

it("closes the modal before what follows it", async () => {
  const order: string[] = [];
  // Records the moment of closing, so the list shows that onNext came after it.
  vi.spyOn(corvelNavigate, "dismissModal").mockImplementation(async () => void order.push("closed"));
  await show(<CameraDetectionSettingsModal id={id} onNext={() => order.push("next")} />);
  press("Next");
  await vi.waitFor(() => expect(order).toEqual(["closed", "next"]));
});

it("finds a time zone by any part of its name", async () => {
  const choose = vi.fn();
  vi.spyOn(corvelNavigate, "pop").mockResolvedValue();
  await show(<TimezonePicker initialTimezone="Europe/London" onTimezoneChange={choose} />);
  expect(screen.getAllByRole("radio")[0]?.getAttribute("aria-checked")).toBe("true");
  // Lower case, a space and half a word: the search has to match this although the zone is written
  // America/New_York.
  fireEvent.change(screen.getByRole("textbox"), { target: { value: "new yo" } });
  press(/New York/, "radio");
  expect(choose).toHaveBeenCalledWith("America/New_York");
});
