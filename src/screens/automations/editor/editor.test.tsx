/*
 * Drives the editor of an automation through its buttons and checks the form in the store, the
 * alerts and the navigation. The helper that opens it renders the canvas first and delivers the
 * templates afterwards, because a new form is made from them. From there the tests press on as a
 * user would, or dispatch actions for what happens elsewhere, such as a change of home or the
 * outcome of a save. The test about a removed device starts from a full test store instead, since
 * it has to refresh the nodes.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it, test, vi } from "vitest";
import { renderInHome, renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { testHome } from "@/nodes/test-home";
import { getAlertItems } from "@/state/alerts/selectors";
import { endAttempt, endAttemptError } from "@/state/automations/actions";
import {
  addActionAttribute,
  receiveTemplates,
  removeActionAttribute,
  setActionAttribute,
} from "@/state/automations/editor-actions";
import { getActionForm, getActionFormEdited } from "@/state/automations/editor-selectors";
import type { TemplateEvent } from "@/state/automations/form-types";
import { switchHome } from "@/state/homes/actions";
import { refreshNodes66 } from "@/state/nodes/nodes-api";
import { tell } from "@/state/nodes/test-items";
import { openTestHome } from "@/state/nodes/test-store";
import type { RootState } from "@/state/root-reducer";
import { ActionsCanvas } from "./canvas";

/**
 * The name doubles as the id, so the expectations can name a device where the form holds its id.
 */
const product = (type: string, name: string) => ({
  id: name,
  type,
  sortOrder: 0,
  props: { online: true },
  state: { name },
});
/**
 * Two lights allow exactly one more light event after the default one. Hot water is left out on
 * purpose for the kinds that can't be added.
 */
const products = [
  product("contactsensor", "Door"),
  product("warmwhitelight", "Lamp"),
  product("warmwhitelight", "Torch"),
  product("heating", "Downstairs"),
];

const offer = (group: TemplateEvent["group"], type: string, isDefault = false): TemplateEvent => ({
  group,
  type,
  default: isDefault,
});
/**
 * Only the trigger varies. The events marked as default are in a new form from the start; the
 * others are merely on offer.
 */
const templates = (trigger: string) => [
  {
    id: "canvas",
    version: 1,
    meta: { tags: ["canvas"], "en-GB": { name: "At the door", description: "" } },
    events: [
      offer("when", trigger, true),
      offer("while", "lightdark"),
      offer("while", "schedule"),
      offer("then", "light", true),
      offer("then", "hotwater"),
      offer("then", "heating"),
      offer("then", "notification"),
    ],
  },
];

/** Opens the editor for a new automation. */
function open(trigger = "contactsensor") {
  const goBack = vi.fn();
  const store = renderInHome(<ActionsCanvas templateId="canvas" backAction={goBack} />, products);
  // The canvas shows its loading state until this arrives, so nothing of the form can be pressed
  // before it.
  act(() => void store.dispatch(receiveTemplates({ templates: templates(trigger) })));
  const form = () => getActionForm(store.getState() as RootState);
  // Events with a device are listed by its id and those without one by their type, as in Lamp or
  // notification.
  return { ...store, goBack, form, things: () => form()?.then.map(({ type, id }) => id ?? type) };
}
/**
 * Throws when two buttons match, so a test that has a second Done on the page must pick one
 * itself.
 */
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole("button", { name }));
/**
 * Waits for the button, because a dialog doesn't appear in the same step as the press that asks
 * for it.
 */
const answer = async (name: string) => fireEvent.click(await screen.findByRole("button", { name }));
const canAdd = (name: string) => screen.queryByRole("button", { name }) !== null;

const [ADD_WHILE, ADD_THEN] = ["Add a condition", "Add what should happen"];

test("adds an event for the first free device, and only once it is confirmed", async () => {
  const { things } = open();
  expect(things()).toEqual(["Lamp"]);

  press(ADD_THEN);
  press("Light");
  expect(things()).toEqual(["Lamp", "Torch"]);
  // Going back from an event that was just added removes it again; Torch is in the form only until
  // then.
  press("Back");
  expect(things()).toEqual(["Lamp"]);

  press(ADD_THEN);
  press("Light");
  press("Done");
  expect(things()).toEqual(["Lamp", "Torch"]);
  // The user goes on from there.
  expect(document.activeElement?.getAttribute("aria-label")).toBe("Torch. Turn on");

  // Both lights have their event, and the home has no hot water.
  press(ADD_THEN);
  // The first button is the one in the header that leads back, so it is left out of the kinds.
  const [, ...kinds] = screen.getAllByRole("button");
  expect(kinds.map((kind) => [kind.textContent, kind.getAttribute("aria-disabled")])).toEqual([
    ["Light", "true"],
    ["Heating", null],
    ["Hot water", "true"],
    ["Notification", null],
  ]);
});

test("takes one condition", () => {
  open();
  press(ADD_WHILE);
  press("Light or dark outside");
  press("Done");
  // The template offers a schedule as well, but one condition already fills the group.
  expect(canAdd(ADD_WHILE)).toBe(false);
  expect(canAdd(ADD_THEN)).toBe(true);
});

test("changes the event that was pressed, also when one before it can't be shown", () => {
  const { dispatch, form } = open();
  const lost = { group: "then", type: "toaster" } as const;
  const fridge = { group: "then", type: "notification" } as const;
  act(() => {
    // Without the default light the toaster takes index 0 and the notification index 1. If the
    // editor counted only the events it can show, the change below would land on the toaster.
    dispatch(removeActionAttribute({ guid: form()?.then[0]?.guid ?? "" }));
    dispatch(addActionAttribute({ event: lost }));
    dispatch(addActionAttribute({ event: fridge }));
  });
  press(/^Notification/);
  fireEvent.click(screen.getByRole("switch", { name: "Email" }));
  const [unknown, notification] = form()?.then ?? [];
  expect(unknown).toMatchObject(lost);
  expect(unknown?.settings).toBeUndefined();
  // The notification had no settings, which counts as push alone. The first switch therefore
  // writes all three channels, with push still on.
  expect(notification?.settings).toEqual({ push: true, email: true, sms: false });
});

test("changes nothing when the same is chosen again", () => {
  const { getState } = open();
  const isEdited = () => getActionFormEdited(getState() as RootState);
  press("Door. Opens");
  // The event and the choice opened over it each have a Done; the last one in the document belongs
  // to the choice.
  const done = () => fireEvent.click(screen.getAllByRole("button", { name: "Done" }).at(-1) as HTMLElement);
  press(/^What happens/);
  done();
  expect(isEdited()).toBe(false);
  press(/^What happens/);
  fireEvent.click(screen.getByRole("option", { name: "Closes" }));
  done();
  expect(isEdited()).toBe(true);
});

test("asks for a way to tell before a notification is left", async () => {
  const { form } = open();
  press(ADD_THEN);
  press("Notification");
  fireEvent.click(screen.getByRole("switch", { name: "Push notification" }));
  // Both ways out are held up. Back would otherwise remove an event that was just added, so the
  // count below also shows that it is still there.
  for (const leave of ["Done", "Back"]) {
    press(leave);
    await answer("OK");
    expect(screen.getByRole("switch", { name: "Push notification" })).toBeTruthy();
  }
  expect(form()?.then).toHaveLength(2);
});

test("lets the first hubs do one thing", () => {
  const store = open();
  const hub = { id: "hub", type: "hub", sortOrder: 0, props: { model: "TAVIK1", online: true }, state: {} };
  act(() => tell(store, { devices: [hub] }));
  // The light from the template is already the one thing, so there is no place for another.
  expect(canAdd(ADD_THEN)).toBe(false);
});

test("says of an event that its device is gone, and offers another", () => {
  const { dispatch, things } = open();
  const change = { group: "then", attributeIndex: 0, attributeProperty: "id" } as const;
  // No product has this id, which leaves the event with a device that can't be found.
  act(() => void dispatch(setActionAttribute({ ...change, newValue: "Chandelier" })));
  press(/^Light. Turn on. Its device is no longer/);
  press(/^Which light/);
  // Nothing is chosen by hand: confirming the choice as it opens is enough to put Lamp in place of
  // the lost device.
  fireEvent.click(screen.getAllByRole("button", { name: "Done" }).at(-1) as HTMLElement);
  expect(things()).toEqual(["Lamp"]);
});

test("tells that another phone has removed a device of the automation", async () => {
  const store = await openTestHome();
  renderOnScreen(store, <ActionsCanvas templateId="canvas" />);
  act(() => void store.dispatch(receiveTemplates({ templates: templates("temperature") })));
  const texts = () => getAlertItems(store.getState()).map(({ text }) => text?.values?.name);
  expect(texts()).toEqual([]);
  // The next read of the nodes returns the same home without this one, as if it had been removed
  // from elsewhere.
  const nodes = testHome().filter(({ id }) => id !== "zone1-heating");
  store.platform.readNodes.mockImplementation(async () => Response.json({ nodes }));
  act(() => void store.dispatch(refreshNodes66()));
  await vi.waitFor(() => expect(texts()).toEqual(["zone1-heating"]));
  act(() => void store.dispatch(switchHome({ homeId: "other" })));
  // The devices of the first home go with the switch, and that must not add a message for each of
  // them.
  expect(texts()).toHaveLength(1);
});

test("leaves with the home for which the automation was made", () => {
  const { dispatch, goBack } = open();
  act(() => void dispatch(switchHome({ homeId: "other" })));
  expect(goBack).toHaveBeenCalledOnce();
});

it.each([
  ["leaves an untouched form at once", undefined, true],
  ["keeps a changed form that isn't to be dropped", "Cancel", false],
  ["drops a changed form once that is confirmed", "Discard changes", true],
])("%s", async (_, button, isLeft) => {
  const { dispatch, goBack, form } = open();
  // The form goes before the page does.
  goBack.mockImplementation(() => expect(form()).toBeUndefined());
  // Points at the trigger, the only event in its group. Changing its settings is what makes the
  // form count as edited.
  const change = { group: "when", attributeIndex: 0, attributeProperty: "settings" } as const;
  if (button) act(() => void dispatch(setActionAttribute({ ...change, newValue: { event: "CLOSED" } })));
  press("Back");
  if (button) await act(() => answer(button));
  // Cancel has to leave both the page and the form alone; the other two cases lose both.
  expect(goBack).toHaveBeenCalledTimes(isLeft ? 1 : 0);
  expect(form() === undefined).toBe(isLeft);
});

it.each([
  ["contactsensor", 128],
  ["quick-action", 40],
])(
  "names an automation that starts with %s by up to %s characters, and keeps the name when the save fails",
  (trigger, length) => {
    const { dispatch, getState } = open(trigger);
    // Looks the field up anew on each call, because the page with the name is left and opened
    // again on the way.
    const field = () => screen.getByRole<HTMLInputElement>("textbox", { name: "Name" });
    press("Next");
    expect(field().maxLength).toBe(length);
    // A name of spaces alone is refused, and so is one that is a single character too long: 129
    // for a limit of 128, or 41 for 40.
    for (const value of [" ", "x".repeat(length + 1)]) {
      fireEvent.change(field(), { target: { value } });
      expect(screen.getByRole("button", { name: "Save" }).getAttribute("aria-disabled")).toBe("true");
    }

    fireEvent.change(field(), { target: { value: "Welcome" } });
    // The user looks at the events once more.
    press("Back");
    press("Next");
    press("Save");
    // Identifies this attempt to save. The error without it leaves the field locked, and only the
    // one that carries it unlocks the field.
    const { save } = (getState() as RootState).actionEditor.saving;
    expect(field().readOnly).toBe(true);
    // Something else has failed, then this.
    act(() => void dispatch(endAttemptError(new Error("switch"))));
    expect(field().readOnly).toBe(true);
    act(() => void dispatch(endAttemptError(new Error("refused"), { save })));
    expect([field().readOnly, field().value]).toEqual([false, "Welcome"]);
  },
);

it.each([
  ["the list that is open", ["Corvel-actions"], "popTo"],
  ["wherever the user came from", [], "pop"],
])("leads back to %s once the automation is saved", async (_, stack, way) => {
  const { dispatch, getState } = open();
  // The mocks resolve without moving, so the test sees which way was taken while the page stays
  // rendered.
  const pops = ["pop", "popTo"].map((name) => vi.spyOn(corvelNavigate, name as "pop").mockResolvedValue());
  vi.spyOn(corvelNavigate, "screenIdStack", "get").mockReturnValue([
    ...stack,
    "Corvel-actions-canvas-create",
  ]);
  press("Next");
  press("Save");
  const { save } = (getState() as RootState).actionEditor.saving;
  await act(async () => void dispatch(endAttempt({ save })));
  // Keeps only the ways that were called, so the check also fails when both are used.
  expect(pops.filter((pop) => pop.mock.calls.length > 0).map((pop) => pop.getMockName())).toEqual([way]);
});
