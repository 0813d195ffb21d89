import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { Button } from "@/components/button/button";
import { PermissionsAwareFeature } from "./permissions-aware-feature";

const KEY = "mobile:home:1:QUICK_ACTIONS";

test.each([
  [undefined, true, true, "no", false],
  [KEY, false, true, "no", false],
  [KEY, true, true, "yes", false],
  [KEY, true, false, "no", true],
])("needs %s, known %s, held %s", (permission, isReady, hasPermission, rendered, isCovered) => {
  const facts = { permission, isReady, hasPermission: permission !== undefined && hasPermission };
  render(<PermissionsAwareFeature {...facts} render={(isAllowed) => (isAllowed ? "yes" : "no")} />);
  expect(document.body.textContent).toBe(rendered);
  render(
    <PermissionsAwareFeature {...facts}>
      <Button message="Boost" />
    </PermissionsAwareFeature>,
  );
  const buttons = screen.getAllByRole("button", { name: "Boost" });
  const isReachable = (button: HTMLElement) => button.closest("[inert]") === null;
  expect(buttons.map(isReachable)).toEqual(isCovered ? [true, false] : [true]);
  if (!isCovered) return;
  fireEvent.click(buttons[0] as HTMLElement);
  expect(document.querySelector("dialog")?.textContent).toContain("Only those who manage this home");
});
