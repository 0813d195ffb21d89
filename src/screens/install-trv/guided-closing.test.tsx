/*
 * Checks the closing pages against a store filled from a simulated home. A list of sent events
 * takes the place of the journey, so each page is drawn singly and no step leads to the next. The
 * helper find puts devices into the store as if the search had discovered them, and draw wraps a
 * page in the store and a screen context. The tests then look at texts, events and the zone of the
 * valve's control.
 */
import { act, fireEvent, render, screen } from "@testing-library/react";
import type { ComponentType } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { ScreenContext } from "@/navigation/screen-context";
import { getDeviceById } from "@/state/devices/selectors";
import { getZoneId } from "@/state/heating-control/readers";
import { hasFoundAllTRVControls, setDiscoveredDevices } from "@/state/install-trv/actions";
import { guidedValves } from "@/state/install-trv/guided-journey";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { Complete, Discovery, SelectZone } from "./guided-closing";

/** What the journey has heard. */
let sent: string[];
let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.snapshot("elm-road"));
  sent = [];
  // Keeps the name of the event and drops its payload. The journey itself doesn't react, so a page
  // stays drawn after it has sent something.
  vi.spyOn(guidedValves, "sendFrom").mockImplementation((_, event) => void sent.push(event));
});

/**
 * An id without a device turns into an empty list, which flatMap removes, so the store gets no
 * gaps.
 */
const find = (...ids: string[]) =>
  store.dispatch(
    setDiscoveredDevices({
      devices: ids.flatMap((id) => getDeviceById(store.getState(), { id }) ?? []),
    }),
  );
const draw = (Page: ComponentType, isVisible = true) => (
  <Provider store={store}>
    <ScreenContext value={{ id: "page", key: 1, isVisible }}>
      <Page />
    </ScreenContext>
  </Provider>
);

it.each([
  [["kitchen-valve"], "Kitchen is connected to Corvel."],
  [["kitchen-valve", "study-valve"], "2 Radiator Valves are connected to Corvel."],
])("tells of %j by name or number", (ids, text) => {
  find(...ids);
  render(draw(Complete));
  screen.getByText(text);
});

const zone = () => getZoneId(store.getState(), "kitchen-valve-control");
it.each([
  ["Downstairs", "downstairs-receiver", "NEXT"],
  ["Upstairs", "upstairs-receiver", "NEXT"],
  ["None of the above", "", "CONTINUE"],
])("binds the valve to what the user has chosen: %s", async (name, receiver, event) => {
  find("kitchen-valve");
  render(draw(SelectZone));
  // Nothing has been chosen yet, so the checked radio button shows the zone that the valve already
  // has.
  expect(screen.getByRole("radio", { name: "Downstairs" }).getAttribute("aria-checked")).toBe("true");
  fireEvent.click(screen.getByRole("radio", { name }));
  await act(async () => fireEvent.click(screen.getByRole("button", { name: "Next" })));
  expect([zone(), sent]).toEqual([receiver, [event]]);
});

it("goes on by itself once the valve has its control, also when another page has covered the search", async () => {
  find("study-valve");
  const { rerender } = render(draw(Discovery, false));
  // The controls are there now, but the page is still covered, so no event may go out.
  await act(async () => void store.dispatch(hasFoundAllTRVControls()));
  expect(sent).toEqual([]);
  await act(async () => rerender(draw(Discovery)));
  // Another render in the same state must not send the events again.
  await act(async () => rerender(draw(Discovery)));
  expect(sent).toEqual(["FOUND_DEVICES", "DISCOVERY_COMPLETE"]);
  expect(getZoneId(store.getState(), "study-valve-control")).toBe("downstairs-receiver");
});
