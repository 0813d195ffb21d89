/*
 * Checks the props a view gets for a screen reader or, in QA mode, for a test, and then which of
 * several announcements is heard last. The phone profile, the QA flag and the live region outlive
 * a single test, so they are set anew, switched back or removed around the cases.
 */
import { fireEvent, screen } from "@testing-library/react";
import { useContext } from "react";
import { beforeEach, expect, test } from "vitest";
import { Button } from "@/components/button/button";
import { renderInHome } from "@/components/test-home";
import { phoneProfile } from "@/phone/profile";
import { a11yMessages } from "./a11y-messages";
import { type A11yArgs, getA11yQAProps } from "./a11y-props";
import { AccessibilityAnnouncement, AccessibilityContext } from "./announcements";
import { setQAMode } from "./qa-mode";

const profile = phoneProfile.get();
// Android by default, because on iOS the importance is dropped, and `aria-hidden`, which is
// derived from it, goes with it.
beforeEach(() => phoneProfile.set({ ...profile, system: "android" }));

/**
 * The inner text is translated first and then fills `{room}`, which gives "Kitchen lamp".
 */
const kitchen = {
  id: "room",
  defaultMessage: "{room} lamp",
  values: { room: { id: "k", defaultMessage: "Kitchen" } },
};

test.each<[string, A11yArgs, object]>([
  [
    "joins the parts of a text, and knows itself by what is said",
    { label: ["A **bold** word", null, kitchen], hint: "Open it" },
    { accessibilityLabel: "A bold word. Kitchen lamp", key: "A bold word. Kitchen lampOpen it" },
  ],
  [
    "says of a disabled view that it is disabled, whatever it would do",
    { label: "Save", hint: "Saves", accessibilityState: { disabled: true } },
    { accessibilityHint: "Disabled" },
  ],
  [
    "hides what is hidden with all it holds",
    { important: "no-hide-descendants" },
    { importantForAccessibility: "no-hide-descendants", "aria-hidden": true },
  ],
  [
    "says of a chosen button that it is pressed, which browsers understand",
    { role: "button", accessibilityState: { selected: true, busy: false } },
    { "aria-pressed": true, accessibilityState: { busy: false } },
  ],
  [
    "leaves a tab selected",
    { role: "tab", accessibilityState: { selected: true } },
    { accessibilityState: { selected: true } },
  ],
])("%s", (_, args, expected) => {
  // Only the listed props are compared. With QA mode off, "lamp" is ignored.
  expect(getA11yQAProps(args, "lamp")).toMatchObject(expected);
});

test("a test id takes the place of everything spoken", () => {
  setQAMode(true);
  expect(getA11yQAProps({ label: "Back" }, "header", "back")).toEqual({ testID: "header/back" });
  // Without parts for an id the label doesn't step in: the view gets no props.
  expect(getA11yQAProps({ label: "Back" })).toEqual({});
  setQAMode(false);
});

/** Announces as soon as it is pressed. */
function Day() {
  const { forceAnnouncements, announceForAccessibility } = useContext(AccessibilityContext);
  const announceAll = () => {
    forceAnnouncements(["unused"]);
    // Replaces the list set before, so only "checked" is left. The empty string has to be dropped,
    // since every text includes it and "Saved" would count as forced too.
    forceAnnouncements([null, "", a11yMessages.a11yChecked]);
    announceForAccessibility(["Monday", a11yMessages.a11yChecked]);
    announceForAccessibility("Saved");
  };
  return <Button message="Tick" onPress={announceAll} />;
}

test.each([
  ["ios", "Monday. checked"],
  ["android", "Saved"],
] as const)(
  "on %s, where a word that must be heard is said again or not, the last thing said is '%s'",
  async (system, heard) => {
    phoneProfile.set({ ...profile, system });
    renderInHome(
      <AccessibilityAnnouncement>
        <Day />
      </AccessibilityAnnouncement>,
    );
    fireEvent.click(screen.getByRole("button", { name: "Tick" }));
    await new Promise(requestAnimationFrame);
    expect(document.querySelector("[aria-live]")?.textContent ?? "").toBe(heard);
    // The lookup spans the whole document, so a region left behind could give the next row an old
    // text.
    document.querySelector("[aria-live]")?.remove();
  },
);
