import { render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { getSandbox, StyledWebView } from "./web-view";

const frame = (uri: string) => {
  render(<StyledWebView source={{ uri }} title="Page" />);
  return screen.queryByTitle("Page");
};

test.each(["javascript:alert(1)", "data:text/html,hello", "http://example.com", "tel:123", "/settings", ""])(
  "%s doesn't open inside the app",
  (address) => expect(frame(address)).toBeNull(),
);

test("a page can neither steer the app nor, from its own address, reach into it", () => {
  expect(getSandbox("https://example.com/account")).toContain("allow-same-origin");
  expect(getSandbox("https://example.com/account")).not.toContain("top-navigation");
  expect(getSandbox(`${location.origin}/page`)).not.toContain("allow-same-origin");
});
