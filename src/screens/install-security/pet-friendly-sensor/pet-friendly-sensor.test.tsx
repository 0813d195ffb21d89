/*
 * Tests the question about the sensor's light against a store with a test home. A helper draws the
 * page, presses an answer and checks that the journey goes on at once; each test then waits for
 * what becomes of the write.
 */
import { fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { nodeClassType } from "@/nodes/features";
import { reported, testHome } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { openTestHome } from "@/state/nodes/test-store";
import { getSensorLedEnabled } from "@/state/sensors/motion-sensor";
import { petFriendlySensorMatchComponents } from "./completion";

/**
 * Its light starts switched on, so answering "No" makes a change that the test can see.
 */
const sensor = {
  id: "sensor",
  nodeType: nodeClassType("motion.sensor"),
  parentNodeId: "hub",
  featureAttributes: reported({
    "device_management_v1.productType": "MOTION_SENSOR",
    "physical_device_v1.presence": "PRESENT",
    "sensor_led_v1.enabled": true,
  }),
};

/**
 * Without an id the context holds no device, as when the journey doesn't know which sensor it set
 * up. The store is returned because the outcome comes after the press.
 */
async function answer(name: string, id?: string) {
  const store = await openTestHome([...testHome(), sensor]);
  const send = vi.fn();
  const state = "MOTION_DETECTION_LIGHT";
  const context = { device: id && { id } };
  const current = { name: state, value: state, context, children: {}, isDone: false };
  const Page = petFriendlySensorMatchComponents(current, send);
  renderOnScreen(store, <Page />);
  fireEvent.click(screen.getByRole("button", { name }));
  // Whatever comes of it.
  expect(send.mock.calls).toEqual([["NEXT"]]);
  return store;
}

it("tells the sensor whether to show its light, and goes on meanwhile", async () => {
  const store = await answer("No", "sensor");
  await vi.waitFor(() => expect(store.platform.writeNode).toHaveBeenCalledOnce());
  expect(getSensorLedEnabled(store.getState(), "sensor")).toBe(false);
});

// The failure shows as a single alert, and nothing is written to the home.
it("says so when the sensor can't be told", async () => {
  const store = await answer("Yes");
  await vi.waitFor(() => expect(getAlertItems(store.getState())).toHaveLength(1));
  expect(store.platform.writeNode).not.toHaveBeenCalled();
});
