/*
 * Checks the naming screen against the store of a simulated home: which names enable Next, what is
 * stored after saving, and that nothing happens without a valve. The sendFrom of the journey is
 * replaced by a recorder, so events land in sent and move nothing. The store has to be open before
 * show runs, as show looks the valves up there and marks them as discovered before it renders.
 */
import { fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { getDeviceById } from "@/state/devices/selectors";
import { setDiscoveredDevices } from "@/state/install-trv/actions";
import { valves } from "@/state/install-trv/journey";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { getProductItemById } from "@/state/products/selectors";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { SetValveName } from "./set-valve-name";

/** What the journey has heard. */
let sent: string[];

let store: TestStore;
beforeEach(async () => {
  store = await openTestHome(new SimulatedHome().graph.snapshot("elm-road"));
  sent = [];
  vi.spyOn(valves, "sendFrom").mockImplementation((_, event) => void sent.push(event));
});

/** The fields for the names of the new valves. */
function show(...ids: string[]) {
  // An id that the home doesn't have is left out. Without ids the list is empty, and the screen
  // still has one field.
  const devices = ids.flatMap((id) => getDeviceById(store.getState(), { id }) ?? []);
  store.dispatch(setDiscoveredDevices({ devices }));
  renderOnScreen(store, <SetValveName />);
  return screen.getAllByRole("textbox");
}
const type = (field: HTMLElement | undefined, value: string) =>
  field && fireEvent.change(field, { target: { value } });
const next = () => screen.getByRole("button", { name: "Next" });
const isDisabled = () => next().getAttribute("aria-disabled") === "true";

it("takes only names that the home knows how to show", () => {
  const [field] = show("study-valve");
  expect([(field as HTMLInputElement).value, isDisabled()]).toEqual(["Study", false]);
  // In turn: nothing, only blanks, an apostrophe, an accented letter and a hyphen. The slash,
  // blank and digit of the name further down are allowed.
  for (const name of ["", "  ", "Anna's", "Caffè", "Bed-room"]) {
    type(field, name);
    expect([name, isDisabled()]).toEqual([name, true]);
  }
  type(field, "Hall/Stairs 2");
  expect(isDisabled()).toBe(false);
});

it("gives each new valve and its control the name as it was typed, and goes on once they have it", async () => {
  const fields = show("study-valve", "kitchen-valve");
  type(fields[0], " Attic ");
  fireEvent.click(next());
  // NEXT must not be sent by the click itself, but only after the names have been saved.
  expect(sent).toEqual([]);
  await vi.waitFor(() => expect(sent).toEqual(["NEXT"]));
  const state = store.getState();
  const nameOf = (id: string) =>
    (getDeviceById(state, { id }) ?? getProductItemById(state, { id }))?.state.name;
  // The blanks around Attic are kept, the control follows its valve, and the untouched field
  // leaves Kitchen as it was.
  expect(["study-valve", "study-valve-control", "kitchen-valve"].map(nameOf)).toEqual([
    " Attic ",
    " Attic ",
    "Kitchen",
  ]);
});

it("leads nowhere without a valve", () => {
  const [field] = show();
  // An allowed name, so that only the lack of a valve can stop the save.
  type(field, "Attic");
  fireEvent.click(next());
  expect(sent).toEqual([]);
});
