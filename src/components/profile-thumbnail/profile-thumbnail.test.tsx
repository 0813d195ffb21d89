import { render } from "@testing-library/react";
import { expect, test } from "vitest";
import { initialOf } from "./initial";
import { ProfileThumbnailSet } from "./profile-thumbnail";

test.each([
  ["ada", "A"],
  ["  ben", "B"],
  ["éa", "É"],
  ["e\u0301a", "E\u0301"],
  ["👩‍🚀 Ada", "👩‍🚀"],
  ["\u200bcleo", "C"],
  ["  ", undefined],
  [undefined, undefined],
])("the initial of %j", (name, initial) => {
  expect(initialOf(name)).toBe(initial);
});

test.each([
  [0, ""],
  [1, "A"],
  [2, "AB"],
  [3, "A+2"],
  [10, "A+9"],
])("%i people", (count, shown) => {
  const profiles = Array.from("ABCDEFGHIJ", (name) => ({ name })).slice(0, count);
  const { container } = render(<ProfileThumbnailSet profiles={profiles} />);
  expect(container.textContent).toBe(shown);
});
