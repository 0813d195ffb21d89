import { render, screen } from "@testing-library/react";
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
  expect(screen.getByText("Boost")).toBeTruthy();
  expect(screen.queryByRole("group", { name: "Disabled" }) !== null).toBe(isCovered);
});
