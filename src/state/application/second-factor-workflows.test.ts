import { expect, it, vi } from "vitest";
import * as accountService from "@/api/account-service";
import * as identity from "@/api/identity/identity-client";
import { APIError } from "@/api/request";
import { MFA_ENABLED } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { getMFA, mfaChanged, setMFA } from "./actions";
import { secondFactorSagas } from "./second-factor-workflows";
import { getIsMFAEnabled } from "./selectors";
import { onStartup } from "./start-up-workflows";

/** An account with a second factor, as the identity service has it. */
async function openAccount() {
  const store = createTestStore();
  const account = { hasFactor: true };
  vi.spyOn(identity, "fetchHasPreferredFactor").mockImplementation(async () => account.hasFactor);
  store.dispatch(mfaChanged(true));
  await store.runWorkflow(startWatcherLists, [secondFactorSagas]);
  const shown = () => [getIsMFAEnabled(store.getState()), getAppSetting(store.getState(), MFA_ENABLED)];
  return { ...store, account, shown };
}

it("tells other phones of a second factor that is off, also when the answer got lost", async () => {
  const { dispatch, account, shown } = await openAccount();
  vi.spyOn(accountService, "setMFA").mockImplementation(async (_, isWanted) => {
    account.hasFactor = isWanted;
    return [null, new APIError({}, "Failed to fetch")];
  });
  await new Promise<void>((onSuccess, onError) => dispatch(setMFA(false, onSuccess, onError)));
  expect(shown()).toEqual([false, false]);
});

it("asks the identity service whether there is a second factor", async () => {
  const { dispatch, account, shown } = await openAccount();
  account.hasFactor = false;
  dispatch(getMFA());
  await vi.waitFor(() => expect(shown()).toEqual([false, false]));
});

it("learns at its next launch of a second factor that another phone has set up", async () => {
  const { dispatch, runWorkflow, shown } = await openAccount();
  dispatch(mfaChanged(false));
  void runWorkflow(onStartup, false);
  dispatch(receiveNodesSuccess({ userData: { user: { id: "1" } } }));
  await vi.waitFor(() => expect(shown()).toEqual([true, true]));
});
