/*
 * Checks how securing the account moves between stages, with the answer of the service held back
 * until a test releases it. That pause makes the time between request and answer visible: nothing
 * may be sent twice, closed or left before the answer is there.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { PropsOf } from "@/navigation/screen-props";
import { getToasts } from "@/state/alerts/selectors";
import * as application from "@/state/application/actions";
import * as selectors from "@/state/application/selectors";
import { SecureAccount, SecureFailure } from "./secure-account";

const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));

/** The answer of the service comes with `end`. */
function watchSwitch() {
  const setMFA = vi.spyOn(application, "setMFA");
  const end = (isDone: boolean) =>
    act(async () => {
      // The first argument is the new value, so the callbacks are the second and third. Before any
      // call both are undefined, and `end` does nothing.
      const [, succeed, fail] = setMFA.mock.lastCall ?? [];
      (isDone ? succeed : fail)?.();
    });
  return { setMFA, end };
}

test.each([
  [true, "SECURE_SUCCESS"],
  [false, "SECURE_FAILURE"],
])("switches the second factor on, once: %s", async (isDone, stage) => {
  vi.spyOn(selectors, "getIsPhoneVerified").mockReturnValue(true);
  const { setMFA, end } = watchSwitch();
  const updateStage = vi.fn();
  renderInHome(<SecureAccount updateStage={updateStage} />);
  press("Continue");
  // Falls while the first request is still open, so it must not send another.
  press("Continue");
  expect(setMFA).toHaveBeenCalledOnce();
  await end(isDone);
  expect(updateStage).toHaveBeenCalledExactlyOnceWith(stage);
});

// The last column counts the expected closings: 1 while the number page is among the open modals,
// 0 once it is gone.
test.each([
  ["has closed", [screenIds.installCamera, screenIds.accountVerifyNumber], 1],
  ["was closed by the user meanwhile", [screenIds.installCamera], 0],
])("proves the phone number first, and goes on when that page %s", async (_, openModals, closings) => {
  vi.spyOn(corvelNavigate, "openModals", "get").mockReturnValue(openModals);
  vi.spyOn(selectors, "getIsPhoneVerified").mockReturnValue(false);
  const open = vi.spyOn(corvelNavigate, "showModal").mockResolvedValue();
  const close = vi.spyOn(corvelNavigate, "dismissModal").mockResolvedValue();
  const { end } = watchSwitch();
  const updateStage = vi.fn();
  renderInHome(<SecureAccount updateStage={updateStage} />);
  press("Verify now");
  // The page itself never opens here; the test takes the props meant for it and calls its
  // callback.
  const [id, given] = open.mock.lastCall ?? [];
  const props = given as PropsOf<typeof screenIds.accountVerifyNumber>;
  expect([id, props.entryPoint]).toEqual([screenIds.accountVerifyNumber, "cameraOnboarding"]);
  act(() => props.onPhoneVerified?.());
  // The number is proven but the service hasn't answered, so the page stays open and the stage
  // unchanged.
  expect([close.mock.calls.length, updateStage.mock.calls.length]).toEqual([0, 0]);
  await end(true);
  expect(close).toHaveBeenCalledTimes(closings);
  expect(updateStage).toHaveBeenCalledExactlyOnceWith("SECURE_SUCCESS");
});

test("another try that fails says so and stays", async () => {
  const { end } = watchSwitch();
  const updateStage = vi.fn();
  const { getState } = renderInHome(<SecureFailure updateStage={updateStage} />);
  press("Try again");
  await end(false);
  // The toast is the sole sign of the failure, as the stage doesn't change.
  expect(getToasts(getState()).map(({ id }) => id)).toEqual(["secure-failure.failed-attempt"]);
  expect(updateStage).not.toHaveBeenCalled();
});
