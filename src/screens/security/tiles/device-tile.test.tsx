import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { tell } from "@/state/nodes/test-items";
import { latestCameraEventsLoaded } from "@/state/security/actions";
import { SecurityDeviceTile } from "./device-tile";

const item = (
  type: string,
  props: ProductItem["props"] = {},
  state: ProductItem["state"] = {},
  parent?: string,
): ProductItem => ({
  id: "it",
  type,
  sortOrder: 1,
  parent,
  props: { online: true, ...props },
  state: { name: "Porch", ...state },
});
const siren: DeviceItem = {
  id: "siren",
  type: "siren",
  sortOrder: 1,
  props: { power: "MAINS", powerSupplyType: "AC" },
  state: { name: "Landing siren" },
};
const event = { cameraId: "serial", productId: "it", isOnline: true, eventId: "1", eventType: "MOTION" };
const recording = {
  ...event,
  startTimestamp: 1,
  thumbnailUrls: ["data:image/gif;base64,R0lGODlhAQABAAAAACw="],
  isRecording: true,
};

const armed = { mode: "ARMED" };
const light = item("warmwhitelight", {}, { status: "ON" }, "siren");

test.each<[string, ProductItem, SecurityMode, string, string]>([
  ["an armed camera that records", item("corvelcamera", {}, armed), "unarmed", "Porch", "Recording..."],
  ["a camera that isn't armed", item("corvelcamera", {}, { mode: "PRIVACY" }), "away", "Porch", "Privacy"],
  ["an offline camera", item("corvelcamera", { online: false }, armed), "away", "Porch", "Offline"],
  ["an open door", item("contactsensor", { status: "OPEN" }), "unarmed", "Porch", "Open"],
  ["a siren by its light", light, "home", "Landing siren", "Light on"],
])("%s tells how it is", (_, product, mode, name, status) => {
  const store = renderInHome(<SecurityDeviceTile product={product} selectedMode={mode} />, [product]);
  act(() => {
    tell(store, { devices: [siren], products: [product] });
    store.dispatch(latestCameraEventsLoaded([recording]));
  });
  expect(screen.getByText(name)).toBeTruthy();
  expect(screen.getByText(status)).toBeTruthy();
});

test("leads to the device's own page", () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const sensor = item("motionsensor");
  renderInHome(<SecurityDeviceTile product={sensor} selectedMode="home" />, [sensor]);
  fireEvent.click(screen.getByRole("button", { name: "Porch. No motion" }));
  expect(push.mock.lastCall?.[1]).toMatchObject({ id: "it" });
});
