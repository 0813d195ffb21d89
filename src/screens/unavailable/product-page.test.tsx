import { fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { weekOf } from "@/nodes/weekly";
import { ProductPage } from "./product-page";

type Product = NonNullable<Parameters<typeof renderInHome>[1]>[number];

function show(type: string, value: object, props: object = {}, ...others: Product[]) {
  const state = { name: "Hallway", schedule: weekOf(() => [{ start: 390, value }]) };
  renderInHome(<ProductPage id="it" />, [
    { id: "it", type, sortOrder: 0, props: { online: true, ...props }, state },
    ...others,
  ]);
}
const heatOnDemand = () => screen.queryByRole("button", { name: /Heat On Demand/ });

it.each([
  ["activeplug", { status: "ON" }],
  ["warmwhitelight", { status: "ON", brightness: 40 }],
  ["trvcontrol", { target: 20 }],
])("shows the week of a product of type %s under its name", (type, value) => {
  show(type, value);
  expect(screen.getByRole("heading", { name: "Hallway" })).toBeTruthy();
  expect(screen.getByRole("button", { name: /06:30/ })).toBeTruthy();
  expect(heatOnDemand() !== null).toBe(type === "trvcontrol");
});

it("leads from a valve to its heat on demand", () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  show("trvcontrol", { target: 20 });
  fireEvent.click(heatOnDemand() as HTMLElement);
  expect(push).toHaveBeenCalledExactlyOnceWith(
    screenIds.secondarySettings,
    expect.objectContaining({ id: "it", item: "TRV_AUTO_BOOST" }),
  );
});

const light = "warmwhitelight";
const group = {
  id: "group",
  type: light,
  sortOrder: 0,
  isGroup: true,
  props: { consumers: ["it"] },
  state: {},
};

it.each<[string, string, object, ...Product[]]>([
  ["a group without a week", "productgroup", {}],
  ["a light that follows the week of its group", light, {}, group],
  ["a light that has its week in another app", light, { isHue: true }],
])("says of %s that its page is still to come", (_, type, props, ...others) => {
  show(type, type === light ? { status: "ON" } : {}, props, ...others);
  expect(screen.getByText("Not available yet")).toBeTruthy();
});
