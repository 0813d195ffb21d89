import { configureStore } from "@reduxjs/toolkit";
import { expect, it } from "vitest";
import type { ActionEvent, ActionTemplate, TemplateEvent } from "@/api/actions-service";
import type { DeviceItem, ProductItem } from "@/nodes/types";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { tell } from "@/state/nodes/test-items";
import { rootReducer } from "@/state/root-reducer";
import { getFilterDevicesList, listDarkOutsideOffset } from "./choice-lists";
import * as devices from "./devices";
import { receiveTemplates } from "./editor-actions";
import { inGroups } from "./form-event";
import type { ActionForm } from "./form-types";
import * as forms from "./forms";
import { localeMetaFromTemplate } from "./templates";

const thing = (id: string, type: string, rest: Partial<ProductItem> = {}): ProductItem => ({
  id,
  type,
  sortOrder: 0,
  props: {},
  state: { name: id },
  ...rest,
});
const lights = [
  thing("both", "warmwhitelight", { isGroup: true, props: { consumers: ["hall", "stairs"] } }),
  thing("hall", "warmwhitelight"),
  thing("stairs", "colourlight"),
];
const plug = thing("kettle", "activeplug");

function openHome(products: ProductItem[], homeDevices: DeviceItem[] = []) {
  const store = configureStore({
    reducer: rootReducer,
    middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  });
  const homes = { homes: [{ id: "home", name: "Home" }] };
  store.dispatch(receiveNodesSuccess({ homes, homeId: "home" }));
  tell(store, { products, devices: homeDevices });
  return store;
}

const template = (events: TemplateEvent[], meta = {}): ActionTemplate => ({
  id: "canvas",
  version: 1,
  meta: { tags: [], ...meta } as ActionTemplate["meta"],
  events,
});
const then = (type: string, rest: Partial<TemplateEvent> = {}): TemplateEvent => ({
  group: "then",
  type,
  default: true,
  ...rest,
});

it.each<[string, TemplateEvent, (string | undefined)[], string?]>([
  ["the first light", then("light"), ["hall"]],
  ["the light that the user came from", then("light"), ["stairs"], "stairs"],
  ["each light by itself", then("light", { all: true }), ["hall", "stairs"]],
  ["a light of the wanted type", then("light", { compatible: ["colourlight"] }), ["stairs"]],
  ["each plug once, though it is its own device", then("activeplug", { all: true }), ["kettle"]],
  ["nothing that the home lacks", then("corvelcamera"), []],
  ["nothing that can only be added", then("light", { default: false }), []],
  ["what needs no device", then("notification"), [undefined]],
])("begins a new automation with %s", (_, event, ids, productControlId) => {
  const { dispatch, getState } = openHome([...lights, plug], [plug]);
  dispatch(receiveTemplates({ templates: [template([event])] }));
  const form = forms.initialiseFormFromTemplate(getState(), { templateId: "canvas", productControlId });
  expect(form?.then.map(({ id }) => id)).toEqual(ids);
});

const action = (events: ActionEvent[], rest = {}) => ({ id: "a", name: "A", enabled: true, events, ...rest });
const edit = (form: ActionForm, isQPX1User = false) =>
  forms.formToEditAction({ actionId: "a", form, region: "UK", isQPX1User }).events;

it.each([
  ["lamp.3", { id: "lamp", version: 3 }],
  ["lamp", { id: "lamp", version: 0 }],
  [undefined, { id: "canvas", version: 1 }],
])("reads the template %s", (stored, expected) => {
  expect(forms.actionToForm(action([], { template: stored }), {}).template).toEqual(expected);
});

it("shows only what it knows, and gives the rest back as it came", () => {
  const stored: ActionEvent[] = [
    { id: "fan", group: "then", type: "fan", settings: { speed: 2 } },
    { id: "hall", group: "then", type: "light", settings: { status: "OFF", fade: true } },
    { id: "gone", group: "then", type: "corvelcamera" },
    { id: "stairs", group: "then", type: "light", settings: { status: "ON" } },
  ];
  const { getState } = openHome(lights);
  const form = forms.actionToForm(action(stored), {});
  const shown = forms.extendForm(getState(), form)?.then;
  expect(shown?.map(({ index }) => index)).toEqual([1, 3]);
  // The other light has an event of its own.
  expect(shown?.[0]?.devices.map(({ value }) => value)).toEqual(["hall", "both"]);
  expect(edit(form)).toEqual(stored);
});

it.each<[string, Partial<ActionEvent>, Partial<ActionEvent>, boolean?]>([
  ["defaults", { type: "light" }, { settings: { status: "ON", brightness: -1 } }],
  [
    "what its values open",
    { type: "light", settings: { status: "OFF", brightness: 40 } },
    { settings: { status: "OFF" } },
  ],
  ["a time that is one", { type: "activeplug", duration: 60 }, { settings: { status: "ON" }, duration: 60 }],
  ["no time that is none", { type: "activeplug", duration: 0 }, { settings: { status: "ON" } }],
  ["no settings where there are none", { type: "motionsensor", settings: { a: 1 } }, {}],
  [
    "fewer for the oldest thermostats",
    { type: "heating", settings: { mode: "MANUAL" } },
    { settings: { mode: "MANUAL", target: 16 } },
    true,
  ],
])("sends %s", (_, given, expected, isQPX1 = false) => {
  const event = { guid: "1", id: "it", group: "then" as const, type: "", ...given };
  const form = {
    ...forms.actionToForm(action([]), {}),
    ...inGroups((group) => (group === "then" ? [event] : [])),
  };
  expect(edit(form, isQPX1)).toEqual([{ id: "it", group: "then", type: event.type, ...expected }]);
});

it("counts a device as used with its group, and a group with its members", () => {
  const { getState } = openHome(lights);
  const options = devices.listDevicesForActionAttribute(getState(), {
    types: ["warmwhitelight", "colourlight"],
    eventGroup: "then",
  });
  const usedWith = (test: typeof devices.deviceOrGroupUsedInAction, id?: string) =>
    options.filter((option) => test([{ id: "" }, { id }], option)).map(({ value }) => value);
  expect(usedWith(devices.deviceOrGroupUsedInAction, "both")).toEqual(["hall", "stairs", "both"]);
  expect(usedWith(devices.deviceOrGroupUsedInAction, "hall")).toEqual(["hall", "both"]);
  expect(usedWith(devices.deviceInGroupAndGroupUsedInAction, "both")).toEqual(["hall", "stairs"]);
  expect(usedWith(devices.deviceInGroupAndGroupUsedInAction, "hall")).toEqual([]);
});

it("says of which places a valve measures the temperature", () => {
  const { getState } = openHome([
    thing("Study", "trvcontrol"),
    thing("Attic", "trvcontrol"),
    thing("Upstairs", "heating"),
  ]);
  const options = devices.listDevicesForActionAttribute(getState(), {
    types: ["heating", "trvcontrol"],
    eventGroup: "when",
  });
  expect(devices.getTemperatureDeviceList(options, "valve").map(({ label }) => label)).toEqual([
    "Upstairs",
    "Attic (valve)",
    "Study (valve)",
  ]);
});

it.each([
  [{ "en-GB": { name: "Light" }, "it-IT": { name: "Luce", default: true } }, "Light"],
  [{ "fr-FR": { name: "Lampe" }, "it-IT": { name: "Luce", default: true } }, "Luce"],
  [{ "fr-FR": { name: "Lampe" } }, ""],
])("names a template with the texts %o", (meta, name) => {
  expect(localeMetaFromTemplate(template([], meta), "en-GB").name).toBe(name);
});

it("offers filters that the region has, first those that can be used", () => {
  const idsIn = (region: string) =>
    getFilterDevicesList(region, ["activeplug", "heating"])
      .filter(({ hidden }) => !hidden)
      .map(({ id }) => id);
  expect(idsIn("UK").slice(0, 3)).toEqual(["heating", "plug", "corvel-camera-sensor"]);
  expect(idsIn("US")).not.toContain("heating");
  expect(idsIn("UK")).not.toContain("trvcontrol");
});

it("lets the dark begin up to an hour before and after the sun sets", () => {
  const offsets = listDarkOutsideOffset(true);
  expect(offsets.map(({ value }) => value)).toEqual([
    -3600, -3000, -2400, -1800, -1200, -600, 0, 600, 1200, 1800, 2400, 3000, 3600,
  ]);
  expect(offsets[5]?.label).toMatchObject({ values: { numMinutes: 10 } });
});
