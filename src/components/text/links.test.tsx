/*
 * Checks which addresses a link may lead to, and how a text with anchors is cut up, drawn and
 * pressed. Both tables run against the real environment settings, whose web account gives the
 * expected origin.
 */
import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { getEnv } from "@/state/config/environments";
import { correctURL, formatLinks } from "./links";

/**
 * A missing web account would become the string "undefined", which `new URL` refuses, so the whole
 * file would fail while loading.
 */
const site = new URL(String(getEnv()?.webAccount)).origin;

test.each([
  ["https://example.com/help", "https://example.com/help"],
  ["tel:08001234", "tel:08001234"],
  ["/help?a=1", `${site}/help?a=1`],
  ["help", `${site}/help`],
  ["//example.com/help", undefined],
  ["javascript:alert(1)", undefined],
  ["file:///etc/passwd", undefined],
])("the address %s leads to %s", (address, expected) => {
  // "//example.com/help" has no scheme, yet it resolves to another origin and is therefore
  // refused, unlike "/help?a=1".
  expect(correctURL(address)).toBe(expected);
});

const anchor = (address: string, text = "call") => `<a href="${address}">${text}</a>`;

test.each([
  ["nothing to press", "nothing to press", []],
  [`Please ${anchor("tel:1")} us`, "Please call us", ["tel:1"]],
  [anchor("tel:1") + anchor("tel:2"), "callcall", ["tel:1", "tel:2"]],
  [`See <a title="help" href="tel:1">this</a>`, `See <a title="help" href="tel:1">this</a>`, []],
  [`No ${anchor("javascript:1")}`, "No call", []],
])("%s", (text, shown, opened) => {
  // Each link is clicked once and then gets Enter once, so the calls end up as the expected list
  // twice over. A refused address is drawn without the link role, so the loops don't find it and
  // the list stays empty.
  const open = vi.fn();
  const { container } = render(<p>{formatLinks(text, open)}</p>);
  expect(container.textContent).toBe(shown);
  for (const link of screen.queryAllByRole("link")) fireEvent.click(link);
  expect(open.mock.calls.flat()).toEqual(opened);
  for (const link of screen.queryAllByRole("link")) fireEvent.keyDown(link, { key: "Enter" });
  expect(open.mock.calls.flat()).toEqual([...opened, ...opened]);
});
