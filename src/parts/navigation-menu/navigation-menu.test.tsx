/*
 * Tests the side menu and its button against a real store: which rows show for a country, for the
 * screens that exist and for the alarm, what a press does, and when the button tells of news. Rows
 * are found by their accessible names, as a screen reader would find them. Navigation is replaced
 * by a spy, so a choice is checked by the screen it asks for.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { renderInHome } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { toggleNavigation } from "@/state/app-menu/actions";
import { getIsNavigationVisible } from "@/state/app-menu/selectors";
import { receiveAppSettings, setAppSettings } from "@/state/app-settings/actions";
import { SEEN_TRV_GROUP_DOT } from "@/state/app-settings/keys";
import { getAppSetting } from "@/state/app-settings/selectors";
import * as application from "@/state/application/selectors";
import { receiveFeatureFlags } from "@/state/feature-flags/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { setInAppOffers } from "@/state/offers/actions";
import { switchOnSecurityMode } from "@/state/security/actions";
import { NavigationMenu } from "./navigation-menu";
import { NavigationMenuIcon } from "./navigation-menu-icon";

/**
 * The user owns the primary home and is a family member in the other, so there is a second one to
 * switch to.
 */
const homes = {
  homes: [
    { id: "home", name: "Elm Road", primary: true, type: "OWNER" },
    { id: "farm", name: "Oak Farm", type: "FAMILY" },
  ],
};

/**
 * Renders before it dispatches, because the menu closes itself when it mounts; a menu opened
 * earlier would be shut again by that effect.
 */
function openMenu(country = "GB") {
  const store = renderInHome(<NavigationMenu />, []);
  act(() => {
    store.dispatch(
      receiveNodesSuccess({ homes, homeId: "home", userData: { user: { id: "user", country } } }),
    );
    store.dispatch(toggleNavigation({ isVisible: true }));
  });
  return store;
}

/**
 * In document order, which lets the tests compare positions as well as presence.
 */
const names = () => screen.getAllByRole("button").map((button) => button.getAttribute("aria-label"));

beforeEach(() => {
  vi.spyOn(corvelNavigate, "push").mockResolvedValue();
});

/**
 * The rows that differ between the countries below. The others are filtered out, so a new row for
 * all countries doesn't break the table.
 */
const LIMITED = ["Shop", "Help", "Help and support"];

// The order within a list counts too: Britain must have the shop before the help. Germany expects
// an empty list, so none of the three names may show there.
test.each([
  ["GB", ["Shop", "Help"]],
  ["IT", ["Help"]],
  ["FR", ["Help and support"]],
  ["DE", []],
])("in %s the menu has the rows of that country", (country, rows) => {
  openMenu(country);
  expect(names().filter((name) => LIMITED.includes(name ?? ""))).toEqual(rows);
});

test("rows come with their screens, and they are others with the alarm, which closes the menu", () => {
  // Acts as an app without any screens, where isBuilt drops each row that names one.
  const hasScreen = vi.spyOn(screens, "has").mockReturnValue(false);
  const store = openMenu();
  const reopen = () => act(() => void store.dispatch(toggleNavigation({ isVisible: true })));
  expect(names()).toEqual(["Close menu", "Elm Road", "Shop"]);
  hasScreen.mockReturnValue(true);
  // The mocked table isn't part of the store, so its change doesn't render the menu again.
  // Toggling and reopening makes it work out its rows anew.
  act(() => void store.dispatch(toggleNavigation()));
  reopen();
  // The first two buttons, for closing and for the home, are skipped; the slice takes the three
  // rows after them.
  expect(names().slice(2, 5)).toEqual(["Add a device", "Manage devices", "Actions"]);
  act(() => void store.dispatch(switchOnSecurityMode()));
  // Turning the alarm's page on has closed the menu, so it must be reopened before its new rows
  // can be read.
  expect(getIsNavigationVisible(store.getState())).toBe(false);
  reopen();
  expect(names().slice(2, 4)).toEqual(["Keepward settings", "People"]);
  // There is a way back also where the home has no alarm any more.
  fireEvent.click(screen.getByRole("switch", { name: /^Keepward/ }));
  reopen();
  expect(names().slice(2, 5)).toEqual(["Add a device", "Manage devices", "Actions"]);
});

// Both ways of closing are tried in one menu, so that the count of navigations can show that the
// second adds none.
test("a choice closes the menu and opens its screen; a tap beside the menu only closes it", async () => {
  const store = openMenu();
  fireEvent.click(screen.getByRole("button", { name: "App settings" }));
  expect(corvelNavigate.push).toHaveBeenCalledExactlyOnceWith(screenIds.appSettingsMenu);
  // Its rows stay to be seen while it moves away, and out of reach.
  expect(screen.getByText("App settings").closest("[inert]")).not.toBeNull();
  // The rows go only when the drawer has finished closing, hence the wait.
  await waitFor(() => expect(screen.queryByText("App settings")).toBeNull());

  act(() => void store.dispatch(toggleNavigation({ isVisible: true })));
  fireEvent.click(screen.getByTestId("drawer-backdrop"));
  expect(getIsNavigationVisible(store.getState())).toBe(false);
  // Still the one call from the choice above; the tap on the backdrop has added nothing.
  expect(corvelNavigate.push).toHaveBeenCalledOnce();
});

// Pressing the current home's name swaps the rows for the list of homes, and pressing another home
// there starts the switch.
test("the homes take the place of the rows, and nobody can choose while one is loading", () => {
  const store = openMenu();
  fireEvent.click(screen.getByRole("button", { name: "Elm Road" }));
  expect(screen.queryByText("App settings")).toBeNull();
  fireEvent.click(screen.getByRole("button", { name: "Oak Farm" }));
  expect(store.getState().homes).toMatchObject({ currentHomeId: "farm", isSwitching: true });

  // Oak Farm is the current home by now, so its button brings up the list again. The press on Elm
  // Road must then change nothing, as the switch to the farm hasn't ended.
  act(() => void store.dispatch(toggleNavigation({ isVisible: true })));
  fireEvent.click(screen.getByRole("button", { name: "Oak Farm" }));
  fireEvent.click(screen.getByRole("button", { name: "Elm Road" }));
  expect(store.getState().homes.currentHomeId).toBe("farm");
});

// The button is rendered without the menu, so visibility is read from the store.
test("the menu button tells of new valve groups until the menu has been opened", () => {
  const store = renderInHome(<NavigationMenuIcon />, []);
  act(() => {
    // The flag brings the news of valve groups, and the empty settings mean that its dot hasn't
    // been seen yet.
    store.dispatch(receiveFeatureFlags({ TRVGroupBeta: true, DisableUIMFARestrictions: true }));
    store.dispatch(receiveAppSettings({}));
  });
  // Matches the start only, because a notice may follow the button's name.
  fireEvent.click(screen.getByRole("button", { name: /^Menu/ }));
  expect(getIsNavigationVisible(store.getState())).toBe(true);
  expect(getAppSetting(store.getState(), SEEN_TRV_GROUP_DOT)).toBe(true);
});

test("the menu button tells of an offer until the user has seen it", () => {
  vi.spyOn(application, "getIsPhoneVerified").mockReturnValue(true);
  const store = renderInHome(<NavigationMenuIcon />, []);
  const images = {};
  // A period so wide that the current date falls within it whenever the test runs.
  const period = { startdate: "2020-01-01 09:00", enddate: "2999-01-01 09:00" };
  act(() => {
    store.dispatch(
      receiveNodesSuccess({ homes, homeId: "home", userData: { user: { id: "user", country: "IE" } } }),
    );
    store.dispatch(receiveFeatureFlags({ DisableUIMFARestrictions: true }));
    store.dispatch(receiveAppSettings({}));
    store.dispatch(setInAppOffers({ id: "spring", ...period, images, isOfferFirstTime: true }));
  });
  // Looks the button up anew on each call, so it can be asked before and after the setting
  // changes.
  const hasNews = () => screen.queryByRole("button", { name: /something new/ }) !== null;
  expect(hasNews()).toBe(true);
  // The key ends in the offer's id, spring, so the mark belongs to this offer.
  act(() => void store.dispatch(setAppSettings({ "seen-offer-spring": true })));
  expect(hasNews()).toBe(false);
});
