/*
 * Walks through the hub replacement as a user would, with a store whose dispatch is watched but
 * still works, so the stages really change. Before each test the screen is put in a modal over the
 * signed-in root, and the closing of that modal is replaced by a spy. The test then follows one
 * long path: forward, back, a refused code, out by the first page, and a look at what the store
 * holds after unmounting.
 */
import { act, cleanup, fireEvent, screen } from "@testing-library/react";
import { beforeEach, expect, test, vi } from "vitest";
import { renderInHome, renderOnScreen } from "@/components/test-home";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";
import {
  progressInstallStage,
  startHubMigration,
  stopMigrationPoll,
} from "@/state/hub-migration/replacement-actions";
import { getInstallStage } from "@/state/hub-migration/selectors";
import { ReplaceHub } from "./replace-hub";

/**
 * Presses the buttons in the order given. A missing button makes getByRole throw, so each press
 * also checks that the right page is showing.
 */
const press = (...names: string[]) => {
  // Each button is looked up just before its click, since “Done.” exists only after “Start” has
  // brought the next page.
  for (const name of names) fireEvent.click(screen.getByRole("button", { name }));
};
/**
 * Looks the field up anew on each call, because the input is mounted again whenever the page comes
 * back.
 */
const field = () => screen.getByRole("textbox") as HTMLInputElement;

/**
 * Resolves at once without closing the modal, so the test can count the calls.
 */
const spyOnClosing = () => vi.spyOn(corvelNavigate, "dismissModal").mockResolvedValue();
let dismissModal: ReturnType<typeof spyOnClosing>;
beforeEach(async () => {
  dismissModal = spyOnClosing();
  await stackHost.commands.setRoot({ id: screenIds.postAuth });
  await stackHost.commands.showModal({ id: screenIds.replaceHub });
});

test("asks for the new hub's ID, keeps it over a way back and a refusal, and begins anew the next time", () => {
  const store = renderInHome(null);
  // The spy has to be in place before rendering, or the components would pick up the unwatched
  // dispatch.
  const dispatch = vi.spyOn(store, "dispatch");
  renderOnScreen(store, <ReplaceHub />);
  press("Start", "Done.");
  // The field is still empty, and a length of 0 isn't that of a full code.
  expect(screen.getByRole("button", { name: "Enter" }).getAttribute("aria-disabled")).toBe("true");
  fireEvent.change(field(), { target: { value: "HUB123" } });
  // Going back unmounts the entry page. The code survives because ReplaceHub holds it.
  press("Back", "Done.");
  expect(field().value).toBe("HUB123");
  press("Enter");
  // The six characters typed in gain their hyphen only on the way out: “HUB123” is sent as
  // “HUB-123”, while the field keeps the plain form.
  expect(dispatch).toHaveBeenCalledWith(startHubMigration({ code: "HUB-123" }));
  screen.getByText(/^This will take around 20 minutes/);

  // Stands for a refusal: the stage falls back from the transfer to the entry page. The dispatch
  // comes from outside React's events, so act is needed to have the new page rendered before the
  // checks below.
  act(() => void store.dispatch(progressInstallStage("ENTER_HUB_ID")));
  // Leaving the transfer must also end the polling for its progress.
  expect(dispatch).toHaveBeenCalledWith(stopMigrationPoll());
  expect(field().value).toBe("HUB123");
  // From the entry page to the power page, to the first page, and then out, which closes the
  // modal.
  press("Back", "Back", "Back");
  expect(dismissModal).toHaveBeenCalledOnce();
  cleanup();
  // Unmounting cancelled the installation, so the next opening begins at the first page.
  expect(getInstallStage(store.getState())).toBe("GET_STARTED");
});
