import { act, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { call, race, take } from "typed-redux-saga";
import { expect, onTestFinished, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { logOut } from "@/state/application/actions";
import { migrationFailed, migrationFinished } from "@/state/hub-migration/security-actions";
import { getMove, getTavik1ToTavik2MigrationStatus } from "@/state/hub-migration/selectors";
import workflows from "@/state/hub-migration/set-up-workflows";
import { claimHubFailure, claimHubSuccess } from "@/state/install-hub/security-actions";
import { getTavik2InstallationStatus } from "@/state/install-hub/selectors";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { InstallSecurityTavik1ToTavik2 } from "./install-security-tavik1-to-tavik2";
import { InstallSecurityTavik2 } from "./install-security-tavik2";

const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const type = (value: string) => fireEvent.change(screen.getByRole("textbox"), { target: { value } });

function show(Journey = InstallSecurityTavik2) {
  const host = { onInstallAnotherDevice: vi.fn(), onExit: vi.fn() };
  const store = renderInHome(<Journey {...host} />);
  const tell = (action: Parameters<typeof store.dispatch>[0]) => act(() => void store.dispatch(action));
  return { ...host, ...store, tell };
}

test("leads from a hub without lights to its ID, and on once the hub is claimed", () => {
  const { tell, getState, onExit } = show();
  for (const name of ["Get started", "Next", "No lights", "No"]) press(name);
  const [firstYes, secondYes] = screen.getAllByRole("button", { name: "Yes" });
  expect(firstYes?.getAttribute("aria-disabled")).toBe("true");
  fireEvent.click(secondYes as HTMLElement);

  type("HUB12");
  expect(screen.queryByRole("button", { name: "Next" })).toBeNull();
  type("HUB123");
  press("Next");
  expect(getTavik2InstallationStatus(getState())).toBe("IN_PROGRESS");
  tell(claimHubFailure());
  screen.getByText("Hub ID is not valid");
  press("Try Again");
  expect((screen.getByRole("textbox") as HTMLInputElement).value).toBe("");

  type("HUB123");
  press("Next");
  tell(claimHubFailure("SERVICE"));
  screen.getByText("Our service isn't available right now");
  press("Try Again");

  type("HUB123");
  press("Next");
  tell(claimHubSuccess({}));
  press("Exit Keepward setup");
  expect(onExit).toHaveBeenCalledOnce();
});

test("an earlier claim doesn't answer for this one", () => {
  const { tell } = show();
  tell(claimHubSuccess({}));
  for (const name of ["Get started", "Next", "Next"]) press(name);
  screen.getByText("Enter your Hub ID");
});

test("moves a home to a new hub, at the second try", () => {
  const { tell, getState, onExit } = show(InstallSecurityTavik1ToTavik2);
  for (const name of ["Get started", "Next", "Next"]) press(name);
  type("HUB123");
  press("Next");
  expect(getTavik1ToTavik2MigrationStatus(getState())).toBe("IN_PROGRESS");
  screen.getByText("Hub replacement");
  tell(migrationFailed());
  press("Try again");
  type("HUB123");
  press("Next");
  // The outcome of the first try says nothing of this one.
  screen.getByText("Hub replacement");
  tell(migrationFinished());
  press("Exit Keepward setup");
  expect(onExit).toHaveBeenCalledOnce();
});

function* runSession() {
  yield* race([call(startWatcherLists, Object.values(workflows)), take(logOut.type)]);
}

test("follows the home's move on the platform until it has ended", async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const store = await openTestHome();
  void store.runWorkflow(runSession);
  const own = { source: "hub", destination: "HUB-123" };
  const move = { status: "IN_PROGRESS" };
  store.platform.answer.mockImplementation(async (request) =>
    Response.json(request.includes("ostrel/migrations") ? { migrations: [{ ...own, ...move }] } : []),
  );
  const host = { onInstallAnotherDevice: vi.fn(), onExit: vi.fn() };
  const open = () =>
    render(
      <Provider store={store}>
        <InstallSecurityTavik1ToTavik2 {...host} />
      </Provider>,
    );
  const { unmount } = open();
  for (const name of ["Get started", "Next", "Next"]) press(name);
  type("HUB123");
  press("Next");
  await vi.waitUntil(() => getMove(store.getState()));
  screen.getByText("Hub replacement");
  // Whoever leaves in the middle comes back to where it stands.
  unmount();
  open();
  screen.getByText("Hub replacement");
  move.status = "FINISHED";
  await act(() => vi.advanceTimersByTimeAsync(90_000));
  screen.getByText("Corvel Tavik 2 Hub setup complete");
  expect(getMove(store.getState())).toBeUndefined();
});
