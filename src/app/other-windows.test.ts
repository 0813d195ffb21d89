import { expect, it, vi } from "vitest";
import { writeValue } from "@/phone/database";
import { restartApp } from "@/phone/restart";
import { followOtherWindows } from "./other-windows";

vi.mock("@/phone/restart", () => ({
  restartApp: vi.fn(),
  takeRestartNote: () => "",
  isAppRestarting: () => false,
}));

it("starts a page anew that the browser brings back in the middle of a sign-out", async () => {
  followOtherWindows({ getState: vi.fn(), dispatch: vi.fn() });
  const comeBack = () => window.dispatchEvent(Object.assign(new Event("pageshow"), { persisted: true }));
  comeBack();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(restartApp).not.toHaveBeenCalled();
  // As the other page has.
  await writeValue("settings", "signingOut", "user");
  comeBack();
  await vi.waitFor(() => expect(restartApp).toHaveBeenCalledOnce());
});
