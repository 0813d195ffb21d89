import { fireEvent, render, screen, waitFor } from "@testing-library/react";
import type { ComponentProps, ReactNode } from "react";
import { expect, it, vi } from "vitest";
import { setQAMode } from "@/components/accessibility/qa-mode";
import { theme } from "@/theme/theme";
import { Canvas } from "./canvas";
import { Decorate } from "./decorate";
import { IconType } from "./glyphs";
import { Icon } from "./icon";

const { slate } = theme.colors;

const draw = (icon: ReactNode) => render(icon).container.firstElementChild as Element;

it("shows an icon that is wanted before all glyphs have loaded as soon as they have", async () => {
  const { container } = render(<Icon type="HOT_WATER" />);
  expect(container.querySelector("svg")?.getAttribute("width")).toBe("24");
  await waitFor(() => expect(container.querySelector("path")).not.toBeNull());
});

it("has a picture of its own for every type, but for the twins", async () => {
  const { allGlyphs } = await import("./all-glyphs");
  const pictures = new Map<string, string>();
  for (const [name, glyph] of Object.entries(allGlyphs)) {
    if (typeof glyph === "function") continue;
    const picture = JSON.stringify(glyph);
    if (name !== "LightGroup") expect(pictures.get(picture), name).toBeUndefined();
    pictures.set(picture, name);
  }
  for (const type of Object.values(IconType)) {
    expect(draw(<Icon type={type} />).querySelector("path"), type).not.toBeNull();
  }
});

it.each<[string, ComponentProps<typeof Icon>, number, string, number]>([
  ["draws a thermometer", {}, 24, slate, 1.5],
  ["keeps lines thin when large", { type: "BACK", size: "XXLARGE" }, 64, slate, 0.5625],
  ["keeps lines thick when small", { type: "BACK", size: "XSMALL", colour: "red" }, 12, "red", 3],
  ["takes a stroke width as it is", { type: "BACK", size: "LARGE", strokeWidth: 2 }, 32, slate, 2],
  ["takes no width for none", { type: "BACK", size: "LARGE", strokeWidth: 0 }, 32, slate, 1.125],
  ["keeps fixed colours", { type: "HOME_V2", colour: "white" }, 24, slate, 1.5],
  ["keeps fixed widths", { type: "PAYMENT", strokeWidth: 4 }, 24, slate, 1.5],
])("%s", (_, props, px, colour, strokeWidth) => {
  const canvas = draw(<Icon {...props} />);
  expect(canvas.getAttribute("width")).toBe(String(px));
  const path = canvas.querySelector("path");
  expect(path?.getAttribute("stroke")).toBe(colour);
  expect(path?.getAttribute("stroke-width")).toBe(String(strokeWidth));
});

it("draws the charge of a low battery in the second colour, or in the first", () => {
  const chargeOf = (icon: ReactNode) => draw(icon).querySelectorAll("path")[1]?.getAttribute("fill");
  expect(chargeOf(<Icon type="BATTERY_LOW" colour="blue" secondaryColour="red" />)).toBe("red");
  expect(chargeOf(<Icon type="BATTERY_LOW" colour="blue" />)).toBe("blue");
});

it("draws nothing for a text of the platform that is no type", () => {
  expect(draw(<Icon type={"TOASTER_POPS" as IconType} />).childElementCount).toBe(0);
});

it("sets the red dot beside the square", () => {
  const [lock, dot] = draw(<Icon type="LOCK_CLOSED_RED_DOT" colour="white" size="XLARGE" />).querySelectorAll(
    "svg",
  );
  expect(lock?.getAttribute("width")).toBe("24");
  expect(lock?.querySelector("path")?.getAttribute("stroke")).toBe(slate);
  expect(dot?.getAttribute("width")).toBe("12");
  expect(dot?.parentElement?.closest("svg")).toBeNull();
});

it("speaks when it has a label, and has a test id in its place in QA mode", () => {
  draw(<Icon type="BACK" accessibilityLabel="Go back" />);
  expect(screen.getByRole("img").getAttribute("aria-label")).toBe("Go back");
  expect(draw(<Icon type="BACK" />).getAttribute("aria-hidden")).toBe("true");
  setQAMode(true);
  expect(draw(<Icon type="BACK" qaPrefix="header" />).getAttribute("data-testid")).toBe(
    "header/svg-icon/BACK",
  );
  expect(draw(<Icon type="BACK" accessible={false} />).hasAttribute("data-testid")).toBe(false);
  setQAMode(false);
});

it("makes a new canvas for another type only", () => {
  const { container, rerender } = render(<Icon type="BACK" />);
  const first = container.firstElementChild;
  rerender(<Icon type="BACK" colour="red" />);
  expect(container.firstElementChild).toBe(first);
  rerender(<Icon type="CLOSE" colour="red" />);
  expect(container.firstElementChild).not.toBe(first);
});

it("gives each canvas ids of its own, and takes presses of finger and keys", () => {
  const press = vi.fn();
  const chart = (
    <Canvas width={100} height={50} label="Chart" onPress={press}>
      {(ownId) => <clipPath id={ownId("edge")} />}
    </Canvas>
  );
  const [one, other] = [draw(chart), draw(chart)];
  expect(one?.querySelector("clipPath")?.id).not.toBe(other?.querySelector("clipPath")?.id);
  const button = screen.getAllByRole("button", { name: "Chart" })[0] as HTMLElement;
  fireEvent.click(button);
  fireEvent.keyDown(button, { key: "Enter" });
  expect(press).toHaveBeenCalledTimes(2);
});

it.each([
  [undefined, undefined, "14px", "0px"],
  [{ right: 0 }, { top: 2, left: 3 }, "0px", ""],
  [{}, {}, "0px", ""],
])("lays a badge over a corner with padding %j at %j", (padding, position, right, bottom) => {
  const box = draw(<Decorate view={<p />} withComponent={<b />} padding={padding} position={position} />);
  const badge = box.querySelector("b")?.parentElement;
  expect(getComputedStyle(box).paddingRight).toBe(right);
  expect(getComputedStyle(badge as Element).bottom).toBe(bottom);
});
