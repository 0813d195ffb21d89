/*
 * Checks how action templates are listed, how missing devices are recognised, and how the pages
 * lead on to the editor or the shop. Most cases fill a store through one helper, which renders a
 * page in a home with given products and then delivers three templates. Selectors are read
 * straight from that store's state, while pages are driven by clicks and judged by what they show,
 * push or dispatch. The templates differ in tags and events so that the filters can tell them
 * apart.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react";
import { describe, expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { type CurrentFilter, everything, filtersType } from "@/parts/automations/filters";
import { openWebSSO } from "@/state/application/actions";
import { getTemplates, receiveTemplates, receiveTemplatesError } from "@/state/automations/editor-actions";
import type { ActionTemplate, EventGroup } from "@/state/automations/form-types";
import type { RootState } from "@/state/root-reducer";
import { DeviceRequired } from "./device-required";
import { actionsMessages } from "./messages";
import {
  getDeviceStatus,
  getHomeDeviceSummary,
  getNoProductRedirect,
  getRequirement,
} from "./missing-device";
import { ActionPreview } from "./preview";
import { getTemplateEntries } from "./template-entries";
import { ActionsTemplates } from "./templates";

const template = (id: string, tags: string[], events: [EventGroup, string][]): ActionTemplate => ({
  id,
  version: 1,
  meta: { tags, "en-GB": { name: `${id} template`, description: `What ${id} does.` } },
  events: events.map(([group, type]) => ({ group, type, required: true })),
});
/**
 * The order matters: the filter cases compare ids as one joined string, and the preview case takes
 * the first entry, which must be "canvas".
 */
const templates = [
  template(
    "canvas",
    ["canvas", "contact-sensor"],
    [
      ["when", "contactsensor"],
      ["then", "light"],
    ],
  ),
  template(
    "plug",
    ["plug", "saving"],
    [
      ["when", "quick-action"],
      ["then", "activeplug"],
    ],
  ),
  template(
    "group",
    ["light", "WelcomeHomeUK"],
    [
      ["when", "sunrisesunset"],
      ["then", "productgroup"],
    ],
  ),
];
/**
 * The type doubles as the id, so a type given twice would make two products with the same id.
 */
const product = (type: string) => ({ id: type, type, sortOrder: 0, props: { online: true }, state: {} });

/**
 * Passing undefined as the page picks the default list, which lets a caller name products without
 * caring what is drawn.
 */
function open(page = <ActionsTemplates currentFilter={everything} />, ...owned: string[]) {
  const store = renderInHome(page, owned.map(product));
  act(() => void store.dispatch(receiveTemplates({ templates })));
  return store;
}

const by = (name: string, selectedItem?: string): CurrentFilter => ({ name, selectedItem });

// A device that no template knows, such as "toaster", gives the full list, whereas an unknown kind
// of filter gives an empty one.
it.each([
  [everything, "canvas plug group"],
  [by(filtersType.BUILD_YOUR_OWN), "canvas"],
  [by(filtersType.WELCOME_HOME), "group"],
  [by(filtersType.BY_DEVICE, "plug"), "plug"],
  [by(filtersType.BY_DEVICE, "toaster"), "canvas plug group"],
  [by(filtersType.BY_CATEGORY, "saving"), "plug"],
  [by("ANOTHER"), ""],
])("lists the templates of the filter %o", (filter, ids) => {
  const entries = getTemplateEntries(open().getState() as RootState, filter);
  expect(entries.map(({ id }) => id).join(" ")).toBe(ids);
  // The "group" template has a productgroup under "then", yet its entry must show nothing there.
  // Where the filter leaves "group" out, the fallback makes this line pass.
  expect(entries.find(({ id }) => id === "group")?.then ?? []).toEqual([]);
});

it("asks for the templates when there are none, and again when that has failed", () => {
  const store = renderInHome(<ActionsTemplates currentFilter={everything} />);
  // Placed after the first render, so the spy records what is dispatched from here on: the error,
  // then the request sent by the click.
  const sent = vi.spyOn(store, "dispatch");
  act(() => void store.dispatch(receiveTemplatesError(new Error("away"))));
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(sent).toHaveBeenLastCalledWith(getTemplates());
  // The retry must show progress at once, before the templates arrive.
  expect(screen.getByRole("status")).toBeTruthy();
  act(() => void store.dispatch(receiveTemplates({ templates })));
  expect(screen.getByRole("button", { name: "plug template" })).toBeTruthy();
});

// A headerMessage replaces the usual title. A filterNameMessage does so for a category, but not
// for the filter that lets everything through.
it.each<[CurrentFilter, string]>([
  [everything, "Ideas for actions"],
  [{ ...by(filtersType.BY_CATEGORY, "comfort"), filterNameMessage: actionsMessages.comfort }, "Comfort"],
  [{ ...everything, filterNameMessage: actionsMessages.comfort }, "Ideas for actions"],
  [{ ...everything, headerMessage: actionsMessages.welcomeHome }, "Welcome home"],
])("heads the templates of %o", (filter, title) => {
  open(<ActionsTemplates currentFilter={filter} />);
  expect(screen.getByText(title)).toBeTruthy();
});

describe("a home", () => {
  const summary = (...owned: string[]) =>
    getHomeDeviceSummary(open(undefined, ...owned).getState() as RootState);

  // Being installed and being counted are separate: a trvcontrol alone satisfies "temperature" but
  // counts 0, and heating beside it raises the count to 1. A colourlight also serves where a
  // warmwhitelight is needed, while "toaster" is not installed even when owned.
  it.each([
    ["temperature", ["trvcontrol"], { isInstalled: true, count: 0 }],
    ["temperature", ["heating", "trvcontrol"], { isInstalled: true, count: 1 }],
    ["warmwhitelight", ["colourlight"], { isInstalled: true, count: 1 }],
    ["hotwater", ["hotwater"], { isInstalled: true, count: 1 }],
    ["heating", ["trvcontrol"], { isInstalled: false, count: 0 }],
    ["toaster", ["toaster"], { isInstalled: false, count: 0 }],
  ])("that needs %s and has %o: %o", (type, owned, status) =>
    expect(getDeviceStatus(type, summary(...owned))).toEqual(status),
  );
});

// For heating the shop depends on what else is there: with a trvcontrol it is the page for valves,
// without one the general page. The other types have one page each in these cases.
it.each([
  ["heating", ["heating", "trvcontrol"], "help:webshopTRVsUrl"],
  ["heating", ["heating"], "help:webshopUrl"],
  ["motionsensor", ["motionsensor"], "help:webshopSensorsUrl"],
  ["activeplug", ["activeplug"], "help:webshopPlugsUrl"],
  ["colourlight", ["colourlight"], "help:webshopLightsUrl"],
])("sends whoever lacks %s of %o to %s", (requiredType, deviceTypes, shop) => {
  const hub = { isTavik1: false, incompatible: [] };
  expect(getNoProductRedirect({ requiredType, deviceTypes, ...hub }).shop).toBe(shop);
});

it("proposes a valve to whoever has nothing that measures a temperature", () => {
  const store = open();
  const cold = template("cold", [], [["when", "temperature"]]);
  // Takes the place of the three templates that the helper delivered, so the first entry below is
  // "cold".
  act(() => void store.dispatch(receiveTemplates({ templates: [cold] })));
  const state = store.getState() as RootState;
  const [item] = getTemplateEntries(state, everything);
  // The need is a temperature, but the device proposed is "heating", since the requirement names
  // something that can be bought.
  expect(item && getRequirement(state, item)).toMatchObject({
    deviceType: "heating",
    shop: "help:webshopTRVsUrl",
  });
});

it("leads on to the editor, or to the shop while a device is missing", () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  // This first page serves to obtain an entry from the store; the previews are rendered afterwards
  // with their own homes.
  const [item] = getTemplateEntries(open().getState() as RootState, everything);
  if (!item) throw new Error("There is no template");
  open(<ActionPreview item={item} productControlId="door" />, "contactsensor");
  expect(screen.queryByRole("button", { name: "Personalise" })).toBeNull();
  expect(screen.getByRole("button", { name: "Find out more" })).toBeTruthy();
  expect(screen.getByText(/^This action needs a light/)).toBeTruthy();
  // The warmwhitelight meets the template's need for a "light", so the same entry now leads to the
  // editor.
  open(<ActionPreview item={item} productControlId="door" />, "contactsensor", "warmwhitelight");
  fireEvent.click(screen.getByRole("button", { name: "Personalise" }));
  // The second argument of the push holds the parameters of the screen, and the control id must
  // pass through unchanged.
  expect(push.mock.lastCall?.[1]).toEqual({ templateId: "canvas", productControlId: "door" });
});

it("reports each step on the way to the shop, in order", async () => {
  const steps: string[] = [];
  const store = renderInHome(
    <DeviceRequired
      buttonMessage="Find out more"
      description="It needs a plug."
      deviceType="activeplug"
      ssoLink="https://shop.example/plugs"
      screenId="actions.preview"
      actionTemplateId="plug"
      trackAction={(_, event, attributes) => {
        // Runs for every reported event, so a step with other attributes fails the test even if
        // the order is right.
        expect(attributes).toEqual({ offerId: "activeplug", actionTemplateId: "plug" });
        steps.push(event);
      }}
    />,
  );
  // Set before the click, because opening the modal renders the component again and useDispatch
  // then hands out the spied function.
  const sent = vi.spyOn(store, "dispatch");
  fireEvent.click(screen.getByRole("button", { name: "Find out more" }));
  expect(await screen.findByText("It needs a plug.")).toBeTruthy();
  fireEvent.click(screen.getByRole("link", { name: "Go to the shop" }));
  await waitFor(() => expect(screen.queryByText("It needs a plug.")).toBeNull());
  // The list is exact: leaving for the shop also closes the modal, but must not be reported as
  // CLOSE.
  expect(steps).toEqual(["LEARN_MORE", "SHOW_MODAL", "TAP_MODAL"]);
  expect(sent).toHaveBeenCalledWith(openWebSSO("https://shop.example/plugs"));
});
