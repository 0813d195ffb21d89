/*
 * Tests the two siren pages against a simulated home with a real store, checking both what the
 * user sees and what is sent. Each test gets a fresh store, and the device request workflows have
 * to be started before a page is shown.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { withReports } from "@/nodes/nodes-adapter";
import { reported } from "@/nodes/test-home";
import { deviceRequestSagas } from "@/state/devices/request-workflows";
import { changeNodes } from "@/state/nodes/nodes-api";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { startWatcherLists } from "@/state/workflow-runner";
import { SimulatedHome } from "../../../../simulator/simulated-home";
import { BlueStatusLightSettings } from "./blue-status-light-settings";
import { TamperDetectionSettings } from "./tamper-detection-settings";

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.all("elm-road"));
  // Not awaited, so the test goes on while the watchers listen.
  void store.runWorkflow(startWatcherLists, [deviceRequestSagas]);
});
const show = (page: ReactNode) => render(<Provider store={store}>{page}</Provider>);
/**
 * Collects the bodies of POST requests to the siren's node and skips all other calls, so an empty
 * list means that nothing was sent to it.
 */
const sent = () =>
  store.platform.answer.mock.calls.flatMap(([request, body]) =>
    /^POST .*nodes\/siren\/siren\?/.test(request) ? [body] : [],
  );

it("switches the blue light off, and on again when the siren refuses", async () => {
  let answer = (_: Response) => {};
  // A POST stays open until the test calls answer, which leaves time to look at the page while it
  // is saving. Other requests get an empty object at once.
  store.platform.answer.mockImplementation(async (request) =>
    request.startsWith("POST") ? new Promise((resolve) => (answer = resolve)) : Response.json({}),
  );
  show(<BlueStatusLightSettings id="siren" />);
  const row = () => screen.getByRole("switch");
  expect(row().getAttribute("aria-checked")).toBe("true");
  fireEvent.click(row());
  // This press comes while the first change is being saved and must not send a second one.
  fireEvent.click(row());
  await vi.waitFor(() => expect(sent()).toEqual([{ strobeEnabled: false }]));
  // The switch already shows the new position, though the siren hasn't answered yet.
  expect(row().getAttribute("aria-checked")).toBe("false");
  // The refusal has to bring back the old position and make the switch usable again.
  await act(async () => answer(Response.json({}, { status: 400 })));
  await vi.waitFor(() => expect(row().getAttribute("aria-checked")).toBe("true"));
  expect(row().getAttribute("aria-disabled")).not.toBe("true");
});

it("pauses the tamper alarm once the user is sure, and tells that it is paused", async () => {
  show(<TamperDetectionSettings id="siren" />);
  fireEvent.click(screen.getByText("Disable tamper alarm"));
  // The first press only opens the question.
  expect(sent()).toEqual([]);
  fireEvent.click(await screen.findByText("Disable for 15 minutes"));
  await vi.waitFor(() => expect(sent()).toEqual([{ suppressTamperAlarm: true }]));
  // The request alone doesn't show the notice: the siren has to report the pause, here stamped a
  // second ahead of the clock.
  const paused = reported({ "siren_v1.tamperDetectionState": "TAMPER_DETECTION_SNOOZED" }, Date.now() + 1000);
  act(() => void store.dispatch(changeNodes("home", ["siren"], (node) => withReports(node, paused))));
  expect(await screen.findByText(/comes back by itself within 15 minutes/)).toBeTruthy();
});
