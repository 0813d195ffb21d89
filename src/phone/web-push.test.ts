import { getToken } from "@firebase/messaging";
import { expect, it, vi } from "vitest";
import { webPush } from "./web-push";

vi.mock("@firebase/app", () => ({ getApps: () => [{}], initializeApp: vi.fn() }));
vi.mock("@firebase/messaging", () => ({ getMessaging: () => ({}), getToken: vi.fn() }));

const settings = { apiKey: "", appId: "", projectId: "", messagingSenderId: "", vapidKey: "" };

it("gives whoever signs in next no token of the subscription that has ended", async () => {
  const worker = {
    active: {},
    scope: "/push/",
    update: async () => undefined,
    getNotifications: async () => [],
    unregister: vi.fn(),
  };
  const serviceWorker = { register: async () => worker, getRegistrations: async () => [worker] };
  vi.stubGlobal("navigator", { serviceWorker });
  vi.stubGlobal("Notification", {});
  vi.stubGlobal("PushManager", {});
  vi.stubGlobal("caches", { delete: async () => true });
  let answerLate = (_: string) => {};
  const late = new Promise<string>((resolve) => {
    answerLate = resolve;
  });
  vi.mocked(getToken).mockReturnValueOnce(late).mockResolvedValueOnce("next");

  const both = [webPush.getToken(settings), webPush.getToken(settings)];
  await vi.waitFor(() => expect(getToken).toHaveBeenCalledOnce());
  await webPush.stop();
  expect(worker.unregister).toHaveBeenCalledOnce();
  expect(await webPush.getToken(settings)).toBe("next");
  answerLate("first");
  expect(await Promise.all(both)).toEqual(["first", "first"]);
});
