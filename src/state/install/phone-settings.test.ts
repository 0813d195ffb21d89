import { expect, it, vi } from "vitest";
import { phoneWifi } from "@/phone/wifi";
import { phoneSettings } from "./phone-settings";

it("opens the phone's page of networks once for a double tap, and again after that", async () => {
  const open = vi
    .spyOn(phoneWifi, "openSettings")
    .mockRejectedValueOnce(new Error("Closed"))
    .mockResolvedValue();
  await Promise.all([phoneSettings.wifi(), phoneSettings.wifi()]);
  expect(open).toHaveBeenCalledTimes(1);
  await phoneSettings.wifi();
  expect(open).toHaveBeenCalledTimes(2);
});
