import { act, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { renderInHome } from "@/components/test-home";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { AccountMenu } from "./account-menu";

const ALWAYS = ["Account security", "Account details"];

test.each([
  ["GB", [...ALWAYS, "Orders", "Refer a friend", "Change password"]],
  ["IE", [...ALWAYS, "Orders", "Change password"]],
  ["US", [...ALWAYS, "Change password"]],
])("in %s the account has the pages of that country, and is shut until it is safe", (country, expected) => {
  const store = renderInHome(<AccountMenu />);
  act(
    () =>
      void store.dispatch(
        receiveNodesSuccess({ homeId: "home", userData: { user: { id: "user", country } } }),
      ),
  );
  const rows = () => screen.getAllByRole("button").filter((row) => row.getAttribute("aria-label") !== "Back");
  const open = () => rows().filter((row) => row.getAttribute("aria-disabled") !== "true");
  expect(rows().map((row) => row.textContent)).toEqual(expected);
  expect(open().map((row) => row.textContent)).toEqual(["Account security"]);
  act(() => void store.dispatch(receiveFeatureFlags({ DisableUIMFARestrictions: true })));
  expect(open()).toHaveLength(expected.length);
});
