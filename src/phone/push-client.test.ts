import { beforeEach, expect, it, vi } from "vitest";
import { type PushRegistration, pushClient, pushObstacle } from "./push-client";
import { webPush } from "./web-push";

const service = { apiKey: "", appId: "", projectId: "", messagingSenderId: "", vapidKey: "" };

beforeEach(() => {
  vi.stubGlobal("Notification", { permission: "granted" });
  vi.spyOn(webPush, "isSupported").mockReturnValue(true);
  vi.spyOn(webPush, "listen").mockReturnValue(() => undefined);
  vi.spyOn(webPush, "getToken").mockResolvedValue("token");
  vi.spyOn(webPush, "stop").mockResolvedValue();
});

/** Signs somebody in, whose registrations the platform answers only when the test does. */
function signIn() {
  const registrations: PushRegistration[] = [];
  void pushClient.configure({
    service,
    onRegister: (registration) => registrations.push(registration),
    onWithdraw: () => undefined,
    onNotification: () => undefined,
  });
  return registrations;
}

it("waits for no answer after a sign-out, and takes the one to the next user", async () => {
  const first = signIn();
  await vi.waitFor(() => expect(first).toHaveLength(1));
  const pressed = pushClient.requestPermissions();
  await vi.waitFor(() => expect(first).toHaveLength(2));
  await pushClient.deleteToken();
  await pressed;

  const second = signIn();
  await vi.waitFor(() => expect(second).toHaveLength(1));
  second[0]?.finish?.("build");
  await vi.waitFor(() => expect(pushObstacle.get()).toBe("build"));
});
