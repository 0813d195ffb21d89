import { expect, it, vi } from "vitest";
import { hasTokenExpired, refreshTokens } from "@/api/token-refresh";
import { pushClient } from "@/phone/push-client";
import { createTestStore } from "@/state/nodes/test-store";
import { logOutRN } from "./actions";
import { getIsLoggedIn } from "./selectors";
import { logOutRNSaga } from "./sign-out-workflows";

vi.mock("@/api/token-refresh", { spy: true });

it("lets nothing ring any more before it asks anybody, and ends when nobody answers", async () => {
  vi.mocked(hasTokenExpired).mockReturnValue(true);
  vi.mocked(refreshTokens).mockReturnValue(new Promise(() => {}));
  const deleteToken = vi.spyOn(pushClient, "deleteToken");
  const store = createTestStore();
  await store.runWorkflow(logOutRNSaga, logOutRN());
  expect(deleteToken).toHaveBeenCalledBefore(vi.mocked(refreshTokens));
  expect(getIsLoggedIn(store.getState())).toBe(false);
});
