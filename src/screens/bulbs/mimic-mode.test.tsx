/*
 * Tests mimic mode on the page of a light with a store and workflows that run against a simulated
 * home. openHome sets the mode and returns the store together with a function that renders the
 * page, so a test can still change the store before the first render.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { receiveAppSettings } from "@/state/app-settings/actions";
import { mimicModeSagas } from "@/state/mimic-mode/workflows";
import { openTestHome } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { toReport } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { MimicMode } from "./mimic-mode";

async function openHome(isEnabled: boolean) {
  const { graph } = new SimulatedHome();
  // Reported before the nodes are handed to the store, so that it opens with this mode.
  graph.report("elm-road-hub-mimic-mode", toReport({ "enable_actions_v1.enabled": isEnabled }));
  const store = await openTestHome(graph.all("elm-road"));
  // Answers a request with its own body, as if the change had been accepted.
  store.platform.answer.mockImplementation(async (_, body) => Response.json(body ?? {}));
  void store.runWorkflow(startWatcherLists, [mimicModeSagas]);
  const show = () =>
    render(
      <Provider store={store}>
        <MimicMode id="living-room-light" />
      </Provider>,
    );
  return { store, show };
}

it("stands for the controls of a light until it is stopped", async () => {
  const { store, show } = await openHome(true);
  show();
  expect(screen.getByText("Mimic active")).toBeTruthy();
  fireEvent.click(screen.getByRole("button", { name: /^Stop mimic mode/ }));
  await vi.waitFor(() => expect(screen.queryByText("Mimic active")).toBeNull());
  const saved = store.platform.answer.mock.calls.filter(([request]) => request.includes("mimic"));
  expect(saved.map(([, body]) => body)).toEqual([{ enabled: false }]);
});

it("is explained once, to those who haven't heard of it", async () => {
  const { store, show } = await openHome(false);
  // Has to come before show, as the modal reads the store only when it mounts.
  store.dispatch(receiveAppSettings({}));
  const { unmount } = show();
  fireEvent.click(screen.getByRole("button", { name: "Ok" }));
  // A new mount loses the local state, so only the saved setting can keep the modal closed.
  unmount();
  show();
  expect(screen.queryByText(/look like you're in/)).toBeNull();
});
