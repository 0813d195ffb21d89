import { render } from "@testing-library/react";
import { expect, it } from "vitest";
import { theme } from "@/theme/theme";
import { hubLight, hubPower } from "./pictures";

const { emerald, sapphire } = theme.colors;

it.each(["TAVIK1", "TAVIK2", "QUENTA"])("draws the %s without power unlit", (model) => {
  const isLit = (picture: ReturnType<typeof hubPower>) =>
    [emerald, sapphire].some((light) => render(picture).container.innerHTML.includes(light));
  expect([hubLight(model), hubPower(model)].map(isLit)).toEqual([true, false]);
});
