import { readFileSync } from "node:fs";
import { configureStore } from "@reduxjs/toolkit";
import { expect, it } from "vitest";
import { appState } from "@/phone/app-state";
import { noteUser } from "@/phone/last-user";
import { launchPicture } from "@/phone/launch-picture";
import { dismissAlert, requestAlert } from "@/state/alerts/actions";
import { EMERGENCY_ALERT_ID, UNFINISHED_UPGRADE_ALERT_ID } from "@/state/alerts/ids";
import { loginSuccess, logOut } from "@/state/application/actions";
import { changeCurrentDashboardPage, displayAllProducts } from "@/state/dashboard/actions";
import { receiveNodesSuccess } from "@/state/hub/actions";
import { setPinLockState, settingPin, settingPinError } from "@/state/pin/actions";
import { rootReducer } from "@/state/root-reducer";
import { switchOffSecurityMode, switchOnSecurityMode } from "@/state/security/actions";
import { keepLaunchPicture } from "./launch-picture";

const store = configureStore({
  reducer: rootReducer,
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});
const home = {
  homeId: "home",
  homes: { homes: [{ id: "home", name: "Home" }] },
  products: [{ id: "lamp", type: "warmwhitelight", sortOrder: 1, props: {}, state: { name: "Lamp" } }],
};

/** What the page does before any other code is there. */
const [, firstScript = ""] = /<script>(.*?)<\/script>/s.exec(readFileSync("index.html", "utf8")) ?? [];

async function show() {
  new Function(firstScript)();
  await launchPicture.show();
}

/** The user leaves the app. Answers what the next launch begins with. */
async function relaunch(content = "Lamp"): Promise<string> {
  document.body.innerHTML = `<div data-testid="Corvel-post-auth">${content}<i data-passing="true">Updated just now</i></div><div id="splash"></div>`;
  appState.set("active");
  appState.set("background");
  await show();
  return document.getElementById("splash")?.textContent?.trim() ?? "";
}

it("begins a launch with the last known home, if nothing speaks against that", async () => {
  noteUser(true);
  store.dispatch(loginSuccess({ isMFAEnabled: false, user: { id: "me" } }));
  store.dispatch(receiveNodesSuccess(home as never));
  keepLaunchPicture(store);
  expect(await relaunch()).toBe("Lamp");
  // A browser that is killed brings back what was removed there, and the next launch would show it in front of the lock.
  expect(JSON.stringify({ ...localStorage })).not.toContain("Lamp");

  for (const lock of [settingPin(), setPinLockState({ pinLockEnabled: true })]) {
    store.dispatch(lock);
    expect(await relaunch()).toBe("");
  }
  store.dispatch(settingPinError(new Error("The account refuses it")));
  store.dispatch(setPinLockState({ pinLockEnabled: false }));
  expect(await relaunch()).toBe("Lamp");

  // The alarm may have changed since, and a launch never begins with it.
  store.dispatch(switchOnSecurityMode());
  expect(await relaunch("Armed")).toBe("Lamp");
  store.dispatch(switchOffSecurityMode());
  // Nor does it begin with the list, unless the user has no grid.
  store.dispatch(displayAllProducts(true));
  expect(await relaunch("All devices")).toBe("Lamp");
  store.dispatch(displayAllProducts(false));
  store.dispatch(changeCurrentDashboardPage(1));
  expect(await relaunch("Second page")).toBe("Lamp");
  store.dispatch(changeCurrentDashboardPage(0));
  expect(await relaunch()).toBe("Lamp");

  // A notice moves what stands below it. Only one of them is there again as soon as the app is.
  store.dispatch(requestAlert({ id: EMERGENCY_ALERT_ID }));
  expect(await relaunch("Alarm")).toBe("Lamp");
  store.dispatch(dismissAlert(EMERGENCY_ALERT_ID));
  store.dispatch(requestAlert({ id: UNFINISHED_UPGRADE_ALERT_ID }));
  expect(await relaunch("Half replaced")).toBe("Half replaced");

  // What was measured for one window doesn't fit another.
  window.innerWidth += 1;
  document.body.innerHTML = '<div id="splash"></div>';
  await show();
  expect(document.body.textContent).toBe("");

  store.dispatch(logOut());
  expect(await relaunch()).toBe("");
});
