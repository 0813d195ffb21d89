import { act, fireEvent, render, screen, waitFor, within } from "@testing-library/react";
import { Text } from "react-native";
import { beforeEach, expect, it, vi } from "vitest";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { anyScreen } from "@/navigation/screen-props";
import { type ScreenLoader, screens } from "@/navigation/screen-table";
import { stackHost } from "@/navigation/stack-host";
import { StackView } from "@/navigation/stack-view";
import { appState } from "@/phone/app-state";
import type { JourneyContext } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import { createTestStore, type TestStore } from "@/state/nodes/test-store";
import { WaitingScreen } from "./waiting-screen";
import { withProvider } from "./with-provider";

const { postAuth, login } = screenIds;
let store: TestStore;
const failure = /something unexpected has happened/;

beforeEach(async () => {
  store = createTestStore();
  vi.spyOn(console, "error").mockReturnValue();
});

const openScreens = () =>
  render(
    <StackView
      wrap={(component, screenId) => withProvider(component, store, screenId)}
      Waiting={WaitingScreen}
    />,
  );

/** A screen whose code can't be had the first time, though its server answers. */
async function openFailing(id: string) {
  vi.stubGlobal("fetch", async () => new Response());
  const load = vi.fn(async () => () => <Text>Here it is</Text>);
  for (const _ of [1, 2]) load.mockRejectedValueOnce(new Error("gone"));
  screens.set(id, load);
  openScreens();
  await act(() => corvelNavigate.setRoot(anyScreen(id)));
  await screen.findByText(failure);
}

it("draws the home again when the app comes back to the front", async () => {
  await openFailing(postAuth);
  // The last page stands in for a moment.
  await waitFor(() => expect(screen.queryByRole("button")).toBeNull());
  act(() => {
    appState.set("background");
    appState.set("active");
  });
  await screen.findByText("Here it is");
});

it("tries again on the first screen, where there is nothing to go back to", async () => {
  await openFailing(login);
  fireEvent.click(screen.getByRole("button", { name: "Go back" }));
  await screen.findByText("Here it is");
});

function Broken(): never {
  throw new Error("broken");
}

const journey = defineJourney<JourneyContext>(
  {
    id: "lamps",
    initial: "FIRST",
    context: { dispatch: null },
    states: {
      FIRST: { on: { NEXT: { target: "SECOND", actions: "navigatePush" } } },
      SECOND: {
        screen: anyScreen("second"),
        on: {
          BACK: { target: "FIRST", actions: "navigatePop" },
          NEXT: { target: "THIRD", actions: "navigatePush" },
        },
      },
      THIRD: { screen: anyScreen("third") },
    },
  },
  { entry: "first" },
);

const pending = () => new Promise<never>(() => undefined);
const broken = async () => Broken;

it.each([
  ["one step back from a page that waits for its code", pending, "Back", "second", [postAuth, "first"]],
  ["one step back from a page that can't be drawn", broken, "Go back", "second", [postAuth, "first"]],
  ["out of the journey where that has no step back", pending, "Back", "third", [postAuth]],
])("goes %s", async (_, load, wayOut, last, left) => {
  screens.set(postAuth, async () => () => <Text>Home</Text>);
  screens.set("first", async () => () => <Text>First page</Text>);
  for (const id of ["second", "third"]) screens.set(id, load as ScreenLoader);
  openScreens();
  await act(() => corvelNavigate.setRoot(postAuth));
  await act(() => corvelNavigate.push(anyScreen("first")));
  act(() => void journey.create());
  while (corvelNavigate.currentScreenId !== last) await act(async () => journey.send("NEXT"));
  const button = await within(screen.getByTestId(last)).findByRole("button", { name: wayOut });
  // The phone's own way back is for steps only.
  if (last === "third") act(() => void stackHost.goBack());
  expect(corvelNavigate.currentScreenId).toBe(last);
  fireEvent.click(button);
  await waitFor(() => expect(corvelNavigate.screenIdStack).toEqual(left));
});

it("puts the error of a callback on the screen that the user sees, and lets them return to it", async () => {
  for (const id of ["covered", "visible"]) screens.set(id, async () => () => <Text>{id}</Text>);
  openScreens();
  await act(() => corvelNavigate.setRoot(anyScreen("covered")));
  await act(() => corvelNavigate.push(anyScreen("visible")));
  await screen.findByText("visible");
  const fail = (name: string) =>
    act(() => {
      const error = Object.assign(new Error("late"), { name });
      window.dispatchEvent(new ErrorEvent("error", { error }));
    });

  fail("Error");
  expect(screen.queryByText("visible")).toBeNull();
  expect(screen.getByText("covered")).toBeTruthy();
  fireEvent.click(screen.getByRole("button", { name: "Go back" }));
  expect(screen.getByText("visible")).toBeTruthy();

  fail("FatalError");
  expect(screen.getByText(/force quit/)).toBeTruthy();
  expect(screen.queryByRole("button")).toBeNull();
});
