/*
 * Renders the sheet on a test store that holds the configuration of a country, and checks which
 * ways to the support it offers and where a press leads. Opening links and launching a chat are
 * mocked, while the store's dispatch is wrapped so that actions are recorded and still take
 * effect. The path for a chat runs from the sheet to a dialog, and after a launch to a second
 * dialog if the chat reports that nobody is free. The last table skips the rendering and reads the
 * contact for offline devices straight from the state.
 */
import { act, fireEvent, render, screen, within } from "@testing-library/react";
import { type ComponentProps, useState } from "react";
import { Provider } from "react-redux";
import { beforeEach, expect, it, vi } from "vitest";
import { moveClock } from "@/phone/clock";
import { RNSalesforceChat } from "@/phone/live-chat";
import { isNetworkOnline } from "@/phone/network";
import * as links from "@/phone/open-link";
import { openUrl } from "@/state/application/actions";
import { loadConfig } from "@/state/config/actions";
import { findCountry } from "@/state/config/countries";
import { createDefaultConfig, pagesOf } from "@/state/config/default-config";
import { type ConfigTree, mergeConfig } from "@/state/config/merge-config";
import { createTestStore } from "@/state/nodes/test-store";
import { chatCallUs, chatStart, chatTryLater } from "@/state/support/actions";
import { contactOptions, getOfflineContact, getOpenWays } from "./contact";
import { ContactActionSheet } from "./contact-action-sheet";

const { LIVE_CHAT, PHONE, EMAIL } = contactOptions;
/**
 * British Summer Time applies in July, so 11:00 UTC is noon in London.
 */
const TUESDAY_NOON = "2024-07-02T11:00:00Z";
const SUNDAY = "2024-07-07T11:00:00Z";

const dispatched = vi.fn();
/**
 * Puts together the defaults, the settings of the country and those of the test, in this order.
 */
function createStore(country: string, config: ConfigTree = {}) {
  const store = createTestStore();
  const layers = [createDefaultConfig(), findCountry(country, pagesOf()), config];
  store.dispatch(loadConfig({ config: mergeConfig(layers) }));
  const { dispatch } = store;
  // Wrapped only after loadConfig has been dispatched, so that the recorded calls don't contain
  // it. The wrapper uses the dispatch taken out beforehand, because calling store.dispatch here
  // would call itself without end.
  store.dispatch = ((action: never) => {
    dispatched(action);
    return dispatch(action);
  }) as typeof dispatch;
  return store;
}

type Wishes = Partial<ComponentProps<typeof ContactActionSheet>>;
const all = Object.values(ContactActionSheet.options);

/**
 * Plays the screen that owns the sheet and keeps isOpen, so that onCancel really closes it. The
 * wishes may replace contactOptions and screenId, but not isOpen and onCancel, which come after
 * them.
 */
function Owner(wishes: Wishes) {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <ContactActionSheet
      contactOptions={all}
      screenId="here"
      {...wishes}
      isOpen={isOpen}
      onCancel={() => setIsOpen(false)}
    />
  );
}
const open = (country: string, wishes: Wishes = {}, config?: ConfigTree) =>
  render(
    <Provider store={createStore(country, config)}>
      <Owner {...wishes} />
    </Provider>,
  );
const press = (name: string) => fireEvent.click(screen.getByRole("button", { name }));
const dialog = () => screen.findByRole("alertdialog");
/**
 * Waits for the dialog, because it appears asynchronously. The empty act lets the promises that
 * follow the click settle before the test looks at the outcome.
 */
const answer = async (name: string) => {
  fireEvent.click(within(await dialog()).getByRole("button", { name }));
  await act(async () => undefined);
};

/**
 * Receives the callback of the latest chat launch; calling it plays the case that no agent is
 * free. It is set only once launch has been called.
 */
let onUnavailable: () => void;
// The recorder is shared by the tests, so without the clearing an action from an earlier test
// could satisfy a later one. The clock starts within the opening hours, and a test that needs a
// closed desk moves it again.
beforeEach(() => {
  moveClock(Date.parse(TUESDAY_NOON));
  dispatched.mockClear();
  vi.spyOn(links, "openLink").mockReturnValue(true);
  vi.spyOn(RNSalesforceChat, "launch").mockImplementation((callback) => {
    onUnavailable = callback;
  });
});

// In the row where a page wants only the chat in Italy, no wanted way is left. getContact then
// falls back to phone and email, and as Italy has no number, email remains.
it.each<[string, string, Wishes, string[]]>([
  ["Britain", "GB", {}, ["Live Chat", "Call", "Email"]],
  ["Britain, where a page wants another order", "GB", { contactOptions: [EMAIL, PHONE] }, ["Email", "Call"]],
  ["Britain, where a page wants no chat", "GB", { disableLiveChat: true }, ["Call", "Email"]],
  ["Italy, which has neither chat nor number", "IT", {}, ["Email"]],
  ["Italy, where a page wants only the chat", "IT", { contactOptions: [LIVE_CHAT] }, ["Email"]],
  ["Italy, where a page knows a number", "IT", { phoneNumber: "02 1234" }, ["Call", "Email"]],
])("offers the ways that are there in %s", (_, country, wishes, ways) => {
  open(country, wishes);
  const names = screen.getAllByRole("button").map((button) => button.textContent);
  // Icon buttons without text and Cancel are no ways to the support. Comparing whole lists checks
  // the order as well.
  expect(names.filter((name) => name && name !== "Cancel")).toEqual(ways);
});

it("asks before a chat, and reports and opens it", async () => {
  open("GB", { type: "hub" });
  press("Live Chat");
  expect((await dialog()).textContent).toContain("Would you like to launch a chat now?");
  // The sheet must be gone by now, or the dialog would lie under it.
  expect(screen.queryByRole("button", { name: "Call" })).toBeNull();
  expect(RNSalesforceChat.launch).not.toHaveBeenCalled();
  await answer("Launch");
  expect(RNSalesforceChat.launch).toHaveBeenCalledOnce();
  expect(dispatched).toHaveBeenCalledWith(chatStart({ screenId: "here" }));
});

// The launch has to be confirmed first, since that hands over the callback which act then calls.
// Choosing Call must both open the number and report chatCallUs; trying later must not report it.
it.each([
  ["Try later", chatTryLater({ screenId: "here" })],
  ["Call", openUrl({ type: "tel", value: "020 7946 0100" })],
])("lets the user choose %s when nobody is free", async (choice, action) => {
  open("GB");
  press("Live Chat");
  await answer("Launch");
  act(onUnavailable);
  expect((await dialog()).textContent).toContain("No Agents Available");
  await answer(choice);
  expect(dispatched).toHaveBeenCalledWith(action);
  const hasCalled = dispatched.mock.calls.some(([{ type }]) => type === chatCallUs.type);
  expect(hasCalled).toBe(choice === "Call");
});

// On a Sunday the dialog tells the opening hours instead of offering a launch. Its button opens a
// link only when there is a community to lead to, hence the comparison of opened with
// communityEnabled.
it.each([
  [true, "Community", /9am - 7pm.*Community site/],
  [false, "Dismiss", /opening hours: Monday/],
])("says when the desk is open again, with a community: %s", async (communityEnabled, choice, text) => {
  moveClock(Date.parse(SUNDAY));
  open("GB", { communityEnabled });
  press("Live Chat");
  expect((await dialog()).textContent).toMatch(text);
  await answer(choice);
  expect(RNSalesforceChat.launch).not.toHaveBeenCalled();
  const opened = dispatched.mock.calls.some(([{ type }]) => type === openUrl.type);
  expect(opened).toBe(communityEnabled);
});

// A press on the disabled option must leave the sheet open, so that the same option works once the
// network is back. The network state is shared beyond this test, which therefore has to end with
// it online.
it("takes no press on the chat without a network", async () => {
  isNetworkOnline.set(false);
  open("GB");
  press("Live Chat");
  expect(screen.queryByRole("alertdialog")).toBeNull();
  act(() => isNetworkOnline.set(true));
  press("Live Chat");
  // Finding a Cancel button to press also proves that the second press did bring up the dialog.
  await answer("Cancel");
});

// Britain has a number for both device types, yet the chat alone is open: getOpenWays only filters
// the configured contactOptions and adds no way because its number exists.
it.each([
  ["GB", "activeplug", "020 7946 0101", [LIVE_CHAT]],
  ["GB", "corvelcamera", "020 7946 0114", [LIVE_CHAT]],
  ["IT", "activeplug", "", [EMAIL]],
])("has for offline devices in %s, a %s: %s", (country, type, phoneNumber, ways) => {
  const contact = getOfflineContact(createStore(country).getState(), { type });
  expect(contact.phoneNumber).toBe(phoneNumber);
  expect(getOpenWays(contact)).toEqual(ways);
});
