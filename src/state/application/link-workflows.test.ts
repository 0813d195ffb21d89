import { expect, it, vi } from "vitest";
import * as singleSignOn from "@/api/single-sign-on";
import { loadConfig } from "@/state/config/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { openWebSSO, rehydrationCompletedWhenLoggedIn } from "./actions";
import { linkSagas } from "./link-workflows";

it("opens the page with the press, and leads it on once the session is there", async () => {
  let answer: (session: string) => void = () => undefined;
  vi.spyOn(singleSignOn, "fetchAuthSession").mockReturnValue(
    new Promise((resolve) => {
      answer = (session) => resolve([{ session }, null, new Response()]);
    }),
  );
  const page = { opener: window, location: { replace: vi.fn() } };
  const open = vi.spyOn(window, "open").mockReturnValue(page as unknown as Window);
  const store = createTestStore();
  store.dispatch(rehydrationCompletedWhenLoggedIn());
  const config = { features: { ssoEnabled: true }, ssoDomain: "https://sso.example", ssoClientId: "app" };
  store.dispatch(loadConfig({ config }));
  void store.runWorkflow(startWatcherLists, [linkSagas]);

  store.dispatch(openWebSSO("https://shop.example/lights"));
  expect(open).toHaveBeenCalledOnce();
  expect(page.opener).toBeNull();
  answer("once");
  await vi.waitFor(() => expect(page.location.replace).toHaveBeenCalledOnce());
  const [address] = page.location.replace.mock.calls[0] ?? [];
  expect(address).toBe(
    "https://sso.example/redirect?client=app&redirect=https%3A%2F%2Fshop.example%2Flights&session=once",
  );
});
