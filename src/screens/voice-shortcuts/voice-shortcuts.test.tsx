/*
 * Runs the two phrase pages against a simulated home that plays the phone's part in Siri. The
 * tests click in the rendered page, close the simulated sheet, and then look at the button, the
 * store or what the assistant holds.
 */
import { fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, it, vi } from "vitest";
import { renderInHome, renderOnScreen } from "@/components/test-home";
import { phoneProfile } from "@/phone/profile";
import { openTestLine } from "@/phone/test-line";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { tell } from "@/state/nodes/test-items";
import { onEditCameraShortcutCallback } from "@/state/siri-shortcuts/actions";
import { getCamerasIdsWithVoiceShortcut } from "@/state/siri-shortcuts/selectors";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { AddToSiri } from "./add-to-siri";
import { CameraSiriShortcutsSetting } from "./camera-setting";

// Vitest lifts this call above the imports, so the pages get the test line too. The factory
// imports its module itself for the same reason.
vi.mock("@/phone/line", async () => (await import("@/phone/test-line")).testLine);

let home: SimulatedHome;
const assistant = () => home.siriShortcuts.read("phone");

beforeEach(() => {
  document.body.replaceChildren();
  phoneProfile.set({ ...phoneProfile.get(), system: "ios", version: 17, isSimulated: true });
  home = new SimulatedHome();
  // Has to follow the new home, whose phones the line is given. A fresh home for each test keeps
  // recorded phrases apart.
  openTestLine(home.phones as never);
});

/** Records the phrase that the app proposes, or an own one. Answers what the phone was given to propose. */
async function record(button: string, phrase?: string) {
  fireEvent.click(await screen.findByRole("button", { name: button, busy: false }));
  const sheet = await vi.waitUntil(() => assistant().sheet);
  home.siriShortcuts.act({ closeSheet: { phrase: phrase ?? sheet.phrase } }, "phone");
  // The proposal is returned even if an own phrase was recorded, so tests can check both.
  return sheet.phrase;
}

const hall = { id: "hall", type: "corvelcamera", sortOrder: 0, props: {}, state: { name: "Hallway" } };

it("gives a camera's phrase the first free place, and takes it back with the phrase", async () => {
  const store = renderInHome(null);
  tell(store, { devices: [hall] });
  // Another camera takes place 0 first, so the hallway camera has to get 1.
  store.dispatch(onEditCameraShortcutCallback({ status: "added", id: "porch", idx: 0 }));
  renderOnScreen(store, <CameraSiriShortcutsSetting id="hall" />);
  const places = () => getCamerasIdsWithVoiceShortcut(store.getState()).slice(0, 3);
  expect(await record("Add to Siri")).toBe("Check Hallway");
  await screen.findByRole("button", { name: "Added to Siri" });
  expect(places()).toEqual(["porch", "hall", undefined]);
  expect(await record("Added to Siri", "")).toBe("Check Hallway");
  await screen.findByRole("button", { name: "Add to Siri" });
  // The place given back holds null and the list doesn't close up, so the other camera keeps its
  // index.
  expect(places()).toEqual(["porch", null, undefined]);
});

it("offers a phrase for the newest quick action", async () => {
  const quickAction = (id: string, name: string, type = "quick-action") => {
    const then = { id: "lamp", group: "then" as const, type: "activeplug" };
    return { id, name, enabled: true, events: [{ id: "", group: "when" as const, type }, then] };
  };
  // The last action starts from a light, so it doesn't count as a quick action, and "Tea time" is
  // the newest.
  const actions = [quickAction("a", "Old"), quickAction("b", "Tea time"), quickAction("c", "Door", "light")];
  const store = renderInHome(null);
  store.dispatch(receiveNodesSuccess({ actions, homeId: "home" }));
  renderOnScreen(store, <AddToSiri />);
  expect(await record("Add to Siri")).toBe("Tea time");
  await screen.findByRole("button", { name: "Added to Siri" });
  expect(assistant().phrases).toMatchObject([{ kind: "quickAction", id: "b" }]);
});

it("says where the app can be allowed to use Siri, and has no button on other phones", async () => {
  home.siriShortcuts.act({ permission: "blocked" }, "phone");
  renderInHome(<CameraSiriShortcutsSetting id="hall" />);
  fireEvent.click(screen.getByRole("button", { name: "Add to Siri" }));
  await screen.findByText("Siri shortcut functionality disabled.");
  expect(assistant().sheet).toBeUndefined();

  // The first page's button would otherwise still be found by the last check.
  document.body.replaceChildren();
  phoneProfile.set({ ...phoneProfile.get(), system: "android" });
  renderInHome(<CameraSiriShortcutsSetting id="hall" />);
  // Waits for the prompt, so that a missing button can't just mean a page not yet drawn.
  await screen.findByText(/^Record a phrase/);
  expect(screen.queryByRole("button", { name: "Add to Siri" })).toBeNull();
});
