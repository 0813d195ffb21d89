import { runSaga } from "redux-saga";
import { afterEach, expect, it } from "vitest";
import { backgroundTasks } from "@/phone/background-tasks";
import { phoneProfile } from "@/phone/profile";
import { BackgroundRequest } from "./background-request";

const phone = phoneProfile.get();
afterEach(() => phoneProfile.set(phone));

function* failing(): Generator<unknown, void, unknown> {
  expect(backgroundTasks.runningCount).toBe(1);
  yield Promise.reject(new Error("no network"));
}

it("holds an iPhone awake until the workflow has ended, also when it fails", async () => {
  phoneProfile.set({ ...phone, system: "ios" });
  await expect(runSaga({}, BackgroundRequest(failing)).toPromise()).rejects.toThrow("no network");
  expect(backgroundTasks.runningCount).toBe(0);
});

it("leaves a workflow on Android as it is", () => {
  phoneProfile.set({ ...phone, system: "android" });
  expect(BackgroundRequest(failing)).toBe(failing);
});
