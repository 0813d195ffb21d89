import { fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { weekOf } from "@/nodes/weekly";
import { ProductPage } from "./product-page";

it("shows the week of a valve under its name, and leads to its heat on demand", () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const schedule = weekOf(() => [{ start: 390, value: { target: 20 } }]);
  renderInHome(<ProductPage id="it" />, [
    {
      id: "it",
      type: "trvcontrol",
      sortOrder: 0,
      props: { online: true },
      state: { name: "Hallway", schedule },
    },
  ]);
  expect(screen.getByRole("heading", { name: "Hallway" })).toBeTruthy();
  expect(screen.getByRole("button", { name: /06:30/ })).toBeTruthy();
  fireEvent.click(screen.getByRole("button", { name: /Heat On Demand/ }));
  expect(push).toHaveBeenCalledExactlyOnceWith(
    screenIds.secondarySettings,
    expect.objectContaining({ id: "it", item: "TRV_AUTO_BOOST" }),
  );
});
