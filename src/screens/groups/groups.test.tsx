import { cleanup, fireEvent, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { getAlertItems } from "@/state/alerts/selectors";
import { customisationErrors } from "@/state/groups/feedback-messages";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { selectAllNodes } from "@/state/nodes/selectors";
import { openTestHome, type TestStore } from "@/state/nodes/test-store";
import { attributesOf } from "../../../simulator/attributes";
import { SimulatedHome } from "../../../simulator/simulated-home";
import { GroupEdit } from "./group-edit";
import { messages } from "./messages";

let store: TestStore;
async function openHome(isWanted = (_type: unknown) => true) {
  const nodes = new SimulatedHome().graph
    .all("elm-road")
    .filter((node) => isWanted(attributesOf(node)["device_management_v1.productType"]));
  store = await openTestHome(nodes);
}
beforeEach(() => openHome());
afterEach(cleanup);

const show = (page: ReactNode) => renderOnScreen(store, page);
const tick = (name: string) =>
  fireEvent.click(screen.getByRole("checkbox", { name: new RegExp(`^${name}`) }));
const save = () => fireEvent.click(screen.getByRole("button", { name: "Save" }));
const nameIt = (name: string) => fireEvent.change(screen.getByRole("textbox"), { target: { value: name } });
const saved = () =>
  store.platform.answer.mock.calls
    .filter(([request]) => request.includes("product-groups"))
    .map(([, body]) => body);

it("shows the light of a siren as the siren", () => {
  show(<GroupEdit id="landing-lights" />);
  expect(screen.getByRole("checkbox", { name: /^Siren, checked/ })).toBeTruthy();
});

it("moves a light of another group here, and closes once the home has taken that", async () => {
  const pop = vi.spyOn(corvelNavigate, "pop").mockResolvedValue();
  show(<GroupEdit id="landing-lights" />);
  tick("Hallway light");
  let status = 400;
  store.platform.answer.mockImplementation(async () => Response.json({}, { status }));
  save();
  // What is ticked now would get lost with the form.
  expect(screen.getByRole("checkbox", { name: /^Kitchen light/ }).getAttribute("aria-disabled")).toBe("true");
  await vi.waitFor(() => expect(getAlertItems(store.getState())).toHaveLength(1));
  expect(pop).not.toHaveBeenCalled();
  status = 200;
  expect(screen.getByRole("checkbox", { name: /^Hallway light, checked/ })).toBeTruthy();
  await vi.waitFor(() => {
    save();
    expect(pop).toHaveBeenCalled();
  });
  expect(saved().at(-1)).toMatchObject({
    id: "landing-lights",
    consumers: expect.arrayContaining(["hallway-light"]),
  });
});

it("leaves the form of a group that another phone has removed, and says why", async () => {
  const leave = vi.spyOn(corvelNavigate, "popToRoot").mockResolvedValue();
  show(<GroupEdit id="landing-lights" />);
  nameIt("Landing");
  const nodes = selectAllNodes(store.getState()).filter(({ id }) => id !== "landing-lights");
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  store.dispatch(refreshNodes66());
  await vi.waitFor(() => expect(leave).toHaveBeenCalledOnce());
  expect(getAlertItems(store.getState()).map(({ text }) => text)).toEqual([messages.gone]);
});

it.each([
  ["", "Kitchen light", /name of up to 40/],
  ["x".repeat(41), "Kitchen light", /name of up to 40/],
  ["Garden", "Garden light", customisationErrors.offlineLightError.defaultMessage],
])("doesn't make a group called '%s' of %s", async (name, light, reason) => {
  // However long a busy machine takes, the taps come at once.
  vi.useFakeTimers({ toFake: ["Date"] });
  show(<GroupEdit isTrv={false} />);
  expect(screen.getByRole("button", { name: "Save" }).hasAttribute("disabled")).toBe(true);
  tick(light);
  nameIt(name);
  save();
  expect(await screen.findByText(reason)).toBeTruthy();
  // The second tap of a finger that taps twice.
  tick(light);
  expect(screen.getByRole("checkbox", { name: new RegExp(`^${light}, checked`) })).toBeTruthy();
  expect(saved()).toEqual([]);
});

it("has no lights to group in a home without any, but radiator valves", async () => {
  await openHome((type) => !String(type).includes("LIGHT") && type !== "SIREN");
  show(<GroupEdit />);
  expect(screen.getByText("No bulbs")).toBeTruthy();
  cleanup();
  show(<GroupEdit isTrv />);
  tick("Kitchen");
});
