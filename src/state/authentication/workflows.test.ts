import { beforeEach, expect, it, vi } from "vitest";
import { getAlertItems } from "@/state/alerts/selectors";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { changePassword, passwordResetRequest } from "./actions";
import { getAuthentication } from "./selectors";
import { authenticationSagas } from "./workflows";

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 500 }));

/** The service does as it is asked, but the answer gets lost on its way. */
const LOST = 0;

/** An account whose service answers so, before it goes by the old password. */
function openAccount(answers: number[]) {
  const store = createTestStore();
  const account = { password: "old-pass-1", requests: 0 };
  store.platform.answer.mockImplementation(async (request, body) => {
    account.requests += 1;
    const { password = "", oldPassword } = body as Record<string, string>;
    const status = answers.shift();
    if (status) return Response.json({ errors: [{ code: "INVALID_VERIFICATION_CODE" }] }, { status });
    const isRefused = request.endsWith("set-password") && oldPassword !== account.password;
    if (!isRefused) account.password = password;
    if (status === LOST) throw new TypeError("Failed to fetch");
    const errors = [{ code: "INVALID_OLD_PASSWORD" }];
    return isRefused ? Response.json({ errors }, { status: 400 }) : Response.json({});
  });
  void store.runWorkflow(startWatcherLists, [authenticationSagas]);
  const end = async () => {
    const state = () => getAuthentication(store.getState()).resetPasswordState;
    await vi.waitFor(() => expect(state()).toMatch(/SUCCESS|ERROR/));
    return [state(), ...getAlertItems(store.getState()).map(({ text }) => text?.id)];
  };
  return { ...store, account, end };
}

const DONE = ["RESET_PASSWORD_SUCCESS"];

it.each([
  { what: "taken", answers: [], old: "old-pass-1", told: DONE, requests: 1 },
  { what: "taken, and its answer gets lost", answers: [LOST], old: "old-pass-1", told: DONE, requests: 2 },
  {
    what: "refused for a wrong old one",
    answers: [],
    old: "nonsense-1",
    told: ["RESET_PASSWORD_ERROR", "auth.change-password.invalid-old-password"],
    // Too many wrong ones lock an account.
    requests: 2,
  },
  {
    what: "answered by nobody",
    answers: [LOST, LOST, LOST, LOST],
    old: "old-pass-1",
    told: ["RESET_PASSWORD_ERROR", "feedback.generic.no-answer-from-service"],
    requests: 2,
  },
])("tells the truth of a new password that is $what", async ({ answers, old, told, requests }) => {
  const { dispatch, account, end } = openAccount(answers);
  dispatch(changePassword({ newPassword: "new-pass-1", existingPassword: old, userId: "1" }));
  expect(await end()).toEqual(told);
  expect(account.requests).toBe(requests);
});

it("has the user try a new password that may have been taken, also where its code is refused", async () => {
  const { dispatch, end } = openAccount([LOST, 400]);
  const reset = async () => {
    dispatch(passwordResetRequest({ newPassword: "new-pass-1", code: "123456", email: "o@example.com" }));
    return end();
  };
  expect(await reset()).toEqual(["RESET_PASSWORD_ERROR", "auth.reset-password.no-answer"]);
  expect(await reset()).toEqual(["RESET_PASSWORD_ERROR", "auth.reset-password.code-refused"]);
});
