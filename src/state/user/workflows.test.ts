import { beforeEach, expect, it, vi } from "vitest";
import * as sessionAccess from "@/api/session-access";
import * as tokens from "@/api/token-refresh";
import { getAlertItems } from "@/state/alerts/selectors";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { createTestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import * as actions from "./actions";
import { getUserEditState, getUserMobile } from "./selectors";
import { userSagas } from "./workflows";

/** Does as it is asked, but the answer gets lost on its way. */
const LOST = 0;

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true, advanceTimeDelta: 500 }));

/** An account whose service answers so. */
function openAccount(answers: number[]) {
  const store = createTestStore();
  const user: Record<string, string> = { id: "1", mobile: "07700 900000" };
  store.dispatch(receiveNodesSuccess({ userData: { user: { ...user } } }));
  store.platform.readAccount.mockImplementation(async () => Response.json({ user }));
  store.platform.answer.mockImplementation(async (_, body) => {
    const status = answers.shift() ?? 200;
    if (status === LOST || status === 200) Object.assign(user, body);
    if (status === LOST) throw new TypeError("Failed to fetch");
    return Response.json({}, { status });
  });
  void store.runWorkflow(startWatcherLists, [userSagas]);
  return { ...store, user };
}

it.each([
  { what: "taken, and its answer gets lost", answers: [LOST], told: [] },
  { what: "taken, and refused when it comes again", answers: [LOST, 409], told: [] },
  { what: "refused", answers: [409], told: ["manage-details.invalid-entry"] },
  { what: "turned away as long as the service is busy", answers: [429], told: [] },
  { what: "closed to the account", answers: [403], told: ["feedback.generic.not-allowed"] },
])("tells the truth of a new number that is $what", async ({ answers, told }) => {
  const { user, getState, dispatch } = openAccount(answers);
  dispatch(actions.setUserField({ field: "mobile", value: "07700 900123" }));
  await vi.waitFor(() => expect(getUserEditState(getState()).editingField).toBe(false));
  expect(getAlertItems(getState()).map(({ text }) => text?.id)).toEqual(told);
  expect(getUserMobile(getState())).toBe(user.mobile);
});

it.each([
  { isProved: true, outcome: "proved" },
  { isProved: false, outcome: "Error" },
])("goes by what is proved when a code is refused: $isProved", async ({ isProved, outcome }) => {
  // A code that comes twice is refused.
  const { dispatch, user } = openAccount([400]);
  user.mobile = "07700 900123";
  const claims = btoa(JSON.stringify({ phone_number_verified: isProved }));
  vi.spyOn(tokens, "refreshTokens").mockResolvedValue(null);
  vi.spyOn(sessionAccess, "getSessionToken").mockReturnValue(`.${claims}.`);
  const told = await new Promise((resolve) => {
    const onSuccess = () => resolve("proved");
    const onError = ({ message }: Error) => resolve(message);
    const code = { type: "mobile", value: "07700 900123", code: "123456" } as const;
    dispatch(actions.confirmCode({ ...code, onSuccess, onError }));
  });
  expect(told).toBe(outcome);
});
