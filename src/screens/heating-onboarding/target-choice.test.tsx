/*
 * Runs the first savings target screen against a real test store and its workflows, with only the
 * service calls and the navigation replaced. The setup makes the first read of the target fail and
 * later reads return 5, so both tests begin by pressing "Try again". From there they check which
 * value the slider shows after writes and after fresh reads.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import * as service from "@/api/heating-costs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getSavingsTargets } from "@/state/heating-costs/actions";
import { getSavingsTarget } from "@/state/heating-costs/selectors";
import { heatingCostSagas } from "@/state/heating-costs/workflows";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SavingsTarget } from "./savings-target";

/**
 * Successful replies are a tuple of data, a null error and the response; a refusal has null data
 * and the error second.
 */
const answer = <T,>(data: T): [T, null, Response] => [data, null, new Response()];
const refusal: [null, Error] = [null, new Error("500")];

let store: TestStore;
let push: ReturnType<typeof vi.spyOn>;
let write: ReturnType<typeof vi.spyOn>;
beforeEach(async () => {
  push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  // Without usage data there is no forecast month, which is why the first test ends on the
  // forecast error screen and not on the budgets.
  vi.spyOn(service, "fetchHeatingCostUsage").mockResolvedValue(refusal);
  vi.spyOn(service, "fetchGetSavingsTargets")
    .mockResolvedValueOnce(refusal)
    .mockResolvedValue(answer({ savingPercentage: 5 }));
  // Writes fail unless a test says otherwise; the first test switches this to success halfway.
  write = vi.spyOn(service, "fetchUpdateSavingsTarget").mockResolvedValue(refusal);
  store = await openTestHome();
  // The watchers start before the render, so that they are there for actions the screen
  // dispatches. The promise is not awaited.
  void store.runWorkflow(startWatcherLists, [heatingCostSagas]);
  render(
    <Provider store={store}>
      <SavingsTarget />
    </Provider>,
  );
});

/**
 * Looked up anew on each call, because a changed key replaces the slider element and an old
 * reference would go stale.
 */
const slider = () => screen.getByRole<HTMLInputElement>("slider");
const slideTo = (value: number) => fireEvent.change(slider(), { target: { value: String(value) } });
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));

it("shows the stored target, also again after a failed write, and only goes on after a good one", async () => {
  // The press throws while the button is missing, so waitFor repeats it until the failed read has
  // shown it.
  await vi.waitFor(() => press("Try again"));
  await vi.waitFor(() => expect(slider().value).toBe("5"));
  slideTo(15);
  // 15 reaches the substantial limit and opens a sheet, which is closed here before saving.
  press("OK");
  press("See my monthly budgets");
  // The failed write drops the choice of 15, and the slider returns to the stored 5.
  await vi.waitFor(() => expect(slider().value).toBe("5"));
  expect(write.mock.lastCall?.[0]).toMatchObject({ target: 15 });
  expect(push).not.toHaveBeenCalled();

  write.mockResolvedValue(answer({ savingPercentage: 0 }));
  slideTo(0);
  // At 0 this press only opens the question; the write starts with "Yes".
  press("See my monthly budgets");
  press("Yes");
  await vi.waitFor(() => expect(push).toHaveBeenCalledWith(screenIds.heatingForecastError));
  expect(write.mock.lastCall?.[0]).toMatchObject({ target: 0 });
});

it("follows a target that another phone has changed, unless the user has moved the slider", async () => {
  await vi.waitFor(() => press("Try again"));
  await vi.waitFor(() => expect(slider().value).toBe("5"));
  const readAgain = async (savingPercentage: number) => {
    vi.mocked(service.fetchGetSavingsTargets).mockResolvedValue(answer({ savingPercentage }));
    store.dispatch(getSavingsTargets());
    // Waits for the store, not the slider, so the last check below really runs after the new
    // target has arrived.
    await vi.waitFor(() => expect(getSavingsTarget(store.getState())).toBe(savingPercentage));
  };
  await readAgain(20);
  await vi.waitFor(() => expect(slider().value).toBe("20"));
  // 10 stays below the substantial limit, so no sheet opens. From now on the stored 0 must not
  // replace the choice.
  slideTo(10);
  await readAgain(0);
  expect(slider().value).toBe("10");
});
