import { act, fireEvent, screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { setAccessibilityEnabled } from "@/state/application/actions";
import { receiveDashboardCustomisation, redirectToPostinstallGroups } from "@/state/dashboard/actions";
import { getIsRedirectingToPostinstallGroups } from "@/state/dashboard/selectors";
import { receiveNodesFailure } from "@/state/hub/actions";
import { switchOnSecurityMode } from "@/state/security/actions";
import { Dashboard, PostAuth } from "./dashboard";
import { PostinstallGroups } from "./post-install-groups";

const light = { id: "lamp", type: "warmwhitelight", sortOrder: 1, props: {}, state: { name: "Lamp" } };

function open(products = [light], page = <Dashboard />) {
  const store = renderInHome(page, products);
  act(() => {
    store.dispatch(receiveDashboardCustomisation({ actions: [], products, customisation: {} }));
  });
  return store;
}
const isList = () => screen.queryByText("Devices") !== null;
const isGrid = () => screen.queryByRole("button", { name: "Edit" }) !== null && !isList();

test("the header switches between grid and list", () => {
  open();
  expect(isGrid()).toBe(true);
  fireEvent.click(screen.getByRole("button", { name: "Show as list" }));
  expect(isList()).toBe(true);
  fireEvent.click(screen.getByRole("button", { name: "Show as dashboard" }));
  expect(isGrid()).toBe(true);
});

test("with a screen reader there is only the list", () => {
  const store = open();
  act(() => void store.dispatch(setAccessibilityEnabled(true)));
  expect(isList()).toBe(true);
  expect(screen.queryByRole("button", { name: /^Show as/ })).toBeNull();
});

test("a home that can't be read says so and is read again on request", () => {
  const store = renderInHome(<Dashboard />);
  expect(screen.getByRole("progressbar")).toBeTruthy();
  act(() => void store.dispatch(receiveNodesFailure(new Error("no answer"))));
  fireEvent.click(screen.getByRole("button", { name: "Try again" }));
  expect(screen.getByRole("progressbar")).toBeTruthy();
});

test("tells of the wait for the alarm's page where its code takes long", async () => {
  const store = open([light], <PostAuth />);
  vi.spyOn(screens, "get").mockReturnValue(() => new Promise(() => {}));
  act(() => void store.dispatch(switchOnSecurityMode()));
  expect(isGrid()).toBe(true);
  expect(await screen.findByText("Loading…")).toBeTruthy();
  expect(isGrid()).toBe(false);
  // The menu leads back.
  expect(screen.getByRole("button", { name: /^Menu/ })).toBeTruthy();
});

test("an empty home offers to add a device", () => {
  open([]);
  expect(screen.getByText(/no devices/)).toBeTruthy();
  expect(screen.getByRole("button", { name: "Add a device" })).toBeTruthy();
});

test("offers to group new lights until the user has answered", () => {
  const push = vi.spyOn(corvelNavigate, "push").mockResolvedValue();
  const store = renderInHome(<PostinstallGroups />);
  act(() => void store.dispatch(redirectToPostinstallGroups(true)));
  fireEvent.click(screen.getByRole("button", { name: "Create a group" }));
  expect(push).toHaveBeenCalledWith(screenIds.groups);
  expect(getIsRedirectingToPostinstallGroups(store.getState())).toBe(false);
});
