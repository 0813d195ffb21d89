/*
 * Checks that a tile with missing props throws while rendering, with a message that names the gap,
 * and that a complete tile can be found and pressed as a button.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { Tile, type TileProps } from "./tile";

it.each<[Partial<TileProps>, string]>([
  [{ type: "ICON" }, "You specified type ICON, but did not provide 'icon'"],
  [{ type: "IMAGE" }, "You specified type IMAGE, but did not provide 'imageSource'"],
  [{ type: "THUMBNAIL", imageSource: "a" }, "You specified type THUMBNAIL, but did not provide 'size'"],
  [{}, "You must specify a type enum(ICON,IMAGE,THUMBNAIL) for Tile"],
])("refuses a tile made of %o", (props, message) => {
  // React logs errors thrown while rendering, so the console is silenced for these expected ones.
  vi.spyOn(console, "error").mockReturnValue();
  expect(() => render(<Tile {...(props as TileProps)} />)).toThrow(message);
});

// The parts of a spoken text are joined into one name, so ["Saving", "3 ideas"] is found as
// "Saving. 3 ideas" and the title "Saving" alone is not used. One click on each tile makes two
// calls.
it("is a button by the name that it is given, else by its title", () => {
  const open = vi.fn();
  render(
    <>
      <Tile type="ICON" icon="HOME" message="Comfort" onPress={open} />
      <Tile type="ICON" icon="HOME" message="Saving" a11yMessage={["Saving", "3 ideas"]} onPress={open} />
    </>,
  );
  fireEvent.click(screen.getByRole("button", { name: "Comfort" }));
  fireEvent.click(screen.getByRole("button", { name: "Saving. 3 ideas" }));
  expect(open).toHaveBeenCalledTimes(2);
});
