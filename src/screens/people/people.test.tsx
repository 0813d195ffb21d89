import { act, fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderInHome, renderOnScreen } from "@/components/test-home";
import { testAlarm } from "@/nodes/alarm/test-alarm";
import { testHome } from "@/nodes/test-home";
import { PinEntry } from "@/parts/people/pin-entry";
import { getAlertItems } from "@/state/alerts/selectors";
import { openTestHome } from "@/state/nodes/test-store";
import { securityPeopleSagas } from "@/state/people/workflows";
import { homeDetails } from "@/state/security/people";
import { existingPINSFetched, receivePeople, receivePINError } from "@/state/security/people-actions";
import { getFailedReads } from "@/state/security/people-selectors";
import { startWatcherLists } from "@/state/workflow-runner";
import { People } from "./people";
import { PINTextComponent } from "./pin-text";
import { UserProfile } from "./user-profile";

const details = homeDetails({
  owners: ["olivia"],
  secondaryUsers: ["sara", "rosa"],
  multiUsers: [
    { uuid: "olivia", fname: "Olivia" },
    { uuid: "sara", fname: "Sara" },
  ],
  homeUsers: { OWNER: ["olivia"], PARTNER: ["sara"] },
  userNicknames: { rosa: "Rosa" },
  invitations: [
    { invitationId: "ines", recipient: "Ines", userType: "FAMILY" },
    { invitationId: "noah", recipient: "Noah", userType: "PARTNER", accepted: true },
    ...["one", "other"].map((invitationId) => ({ invitationId, recipient: "Mia", userType: "FAMILY" })),
  ],
});

const openProfile = (userId: string) => {
  const store = renderInHome(<UserProfile userId={userId} />);
  if (details) act(() => void store.dispatch(receivePeople(details)));
  return store;
};
const buttons = () =>
  screen
    .getAllByRole("button")
    .map((button) => button.getAttribute("aria-label") ?? button.textContent)
    .slice(1);

it.each([
  ["olivia", [expect.stringContaining("Change photo")]],
  ["sara", [/Permissions/, /Change photo/, /Remove Access/].map((text) => expect.stringMatching(text))],
  ["rosa", [/Permissions/, /Remove Access/].map((text) => expect.stringMatching(text))],
])("offers what applies to %s in a home without an alarm", (userId, expected) => {
  openProfile(userId);
  expect(buttons()).toEqual(expected);
});

it("shows nobody who isn't in the home, and of an invitation that it is pending or accepted", () => {
  openProfile("stranger");
  screen.getByText("This person has no access to your home.");
  openProfile("ines");
  screen.getByText("Invite pending...");
  expect(screen.queryByText(/another open invite/)).toBeNull();
  openProfile("one");
  screen.getByText(/^Mia has another open invite/);
  openProfile("noah");
  screen.getByText(/^The invite has been accepted/);
});

it("says of somebody who has another id since that another phone has given them another role", () => {
  const store = openProfile("rosa");
  const change = (userNicknames: Record<string, string>) =>
    act(() => {
      const changed = homeDetails({ ...details, secondaryUsers: Object.keys(userNicknames), userNicknames });
      if (changed) store.dispatch(receivePeople(changed));
    });
  change({});
  screen.getByText("This person has no access to your home.");
  change({ new: "Rosa" });
  screen.getByText("Somebody else has just given Rosa another role.");
});

it("tells once that the people of a home with an alarm can't be read", async () => {
  const store = await openTestHome([...testHome(), testAlarm()]);
  store.platform.answer.mockImplementation(async () => Response.json({}, { status: 500 }));
  void store.runWorkflow(startWatcherLists, [securityPeopleSagas]);
  renderOnScreen(store, <People />);
  await screen.findByText("The people of your home couldn't be read.");
  await vi.waitFor(() => expect(getFailedReads(store.getState(), "pins")).toBeGreaterThan(0));
  expect(getAlertItems(store.getState())).toEqual([]);
});

it("takes a PIN that is typed twice and that nobody else has", () => {
  const given: string[] = [];
  const store = renderInHome(
    <PinEntry name="Sara" isNamed isSaving={false} onConfirm={(pin) => given.push(pin)} />,
  );
  const existingPINs = [{ name: "Olivia", pin: "1111", userId: "olivia" }];
  act(() => void store.dispatch(existingPINSFetched({ existingPINs })));
  const type = (value: string) => {
    fireEvent.change(screen.getByRole("textbox"), { target: { value } });
    fireEvent.click(screen.getByRole("button", { name: /Next|Done/ }));
  };
  type("1111");
  screen.getByText("This PIN is already in use, please choose another one");
  type("2222");
  type("2223");
  screen.getByText("PIN doesn't match");
  expect(given).toEqual([]);
  type("2222");
  expect(given).toEqual(["2222"]);
  // Somebody may have taken it meanwhile: then it starts again.
  act(() => void store.dispatch(receivePINError({ reason: "TAKEN" })));
  screen.getByRole("button", { name: "Next" });
});

it.each([
  ["1234567", false, "••••", "Your PIN is hidden"],
  ["1234", true, "1234", "1234"],
  [undefined, false, "You don't have a keypad PIN yet", "You don't have a keypad PIN yet"],
])("shows the PIN %s as it may be seen", (PIN, isPINVisible, text, spoken) => {
  renderInHome(<PINTextComponent PIN={PIN} isPINVisible={isPINVisible} />);
  expect(screen.getByText(text).getAttribute("aria-label")).toBe(spoken);
});
