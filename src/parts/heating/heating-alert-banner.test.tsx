import { act, screen } from "@testing-library/react";
import { DateTime } from "luxon";
import { afterEach, expect, it } from "vitest";
import { renderInHome } from "@/components/test-home";
import type { ProductItem } from "@/nodes/types";
import { moveClock, resetClock } from "@/phone/clock";
import { fetchRemindersSuccess } from "@/state/heating-alerts/actions";
import { heatingAlertsMessages as messages } from "@/state/heating-alerts/messages";
import { getFailingZoneId } from "@/state/heating-alerts/selectors";
import { becomeGuest } from "@/state/nodes/test-store";
import { modifyProductState } from "@/state/products/actions";
import { formatMessage } from "@/texts/format-message";
import { getAlertText, HeatingAlertMultizone } from "./heating-alert-banner";

const at = (time: string) => DateTime.fromISO(time, { zone: "Europe/London" }).toMillis();
const zone = (id: string, failureStatus: string, props: object = {}, rest: object = {}) =>
  ({
    id,
    type: "heating",
    parent: `${id}-receiver`,
    props: { online: true, ...props },
    state: { failureStatus },
    ...rest,
  }) as unknown as ProductItem;

afterEach(resetClock);

it.each([
  ["NORMAL", {}, undefined, undefined],
  ["FAILURE", { failedAt: "2025-01-15T11:30", working: true }, undefined, messages.alertTextCurrentIssue],
  ["FAILURE", { failedAt: "2025-01-15T11:30" }, undefined, messages.alertTextRecentIssue],
  ["FAILURE", { failedAt: "2025-01-15T00:10" }, undefined, messages.alertTextToday],
  ["FAILURE", { failedAt: "2025-01-14T23:50" }, undefined, messages.alertTextYesterday],
  ["FAILURE", { failedAt: "2025-01-12T08:00" }, undefined, messages.alertTextWeekday],
  ["FAILURE", {}, undefined, messages.alertText],
  ["FAILURE", { failedAt: "2025-01-15T11:30" }, "2025-01-15T12:30", undefined],
  ["FAILURE", { failedAt: "2025-01-15T11:00" }, "2025-01-15T11:59", messages.alertTextReminder],
])(
  "says of a zone with %s %o and a reminder at %s what concerns the user",
  (status, failure, reminder, text) => {
    moveClock(at("2025-01-15T12:00"), 0);
    const { failedAt = "", working = false } = failure as { failedAt?: string; working?: boolean };
    const props = { working, failureTimestamp: failedAt ? at(failedAt) : undefined };
    const store = renderInHome(null, [zone("a", status, props)]);
    const scheduledFor = reminder && at(reminder);
    const reminders = scheduledFor
      ? [{ failureId: "f", source: "a-receiver", scheduledFor, remainingReminders: 1 }]
      : [];
    store.dispatch(fetchRemindersSuccess({ reminders }));
    const values = { time: failedAt.slice(-5), weekday: "Sunday" };
    expect(getAlertText(store.getState(), "a")).toBe(text && formatMessage(text, values));
  },
);

it("speaks of the first failing zone that can be reached", () => {
  const store = renderInHome(null, [
    zone("works", "NORMAL"),
    zone("away", "FAILURE", { online: false }),
    zone("broken", "FAILURE", {}, { error: "BACKPLATE_REMOVED" }),
    zone("cold", "FAILURE"),
    zone("colder", "FAILURE"),
  ]);
  expect(getFailingZoneId(store.getState())).toBe("cold");
});

it("opens its sheet for the zone of a notification, and not for the next that fails", () => {
  const zones = ["a", "b"].map((id) => {
    const failing = zone(id, "FAILURE");
    return { ...failing, state: { ...failing.state, name: `Room ${id}` } };
  });
  const store = renderInHome(<HeatingAlertMultizone id="a" shouldOpenHFASheet />, zones);
  expect(screen.queryByText("Ignore")).not.toBeNull();
  const productStateChanges = { failureStatus: "ACKNOWLEDGED" };
  act(() => void store.dispatch(modifyProductState({ productId: "a", productStateChanges })));
  expect(screen.queryByRole("button", { name: /^Heating Alert. Room b. / })).not.toBeNull();
  expect(screen.queryByText("Ignore")).toBeNull();
});

it("offers a guest nothing that the home would refuse, and says why", () => {
  const store = renderInHome(<HeatingAlertMultizone id="a" shouldOpenHFASheet />, [zone("a", "FAILURE")]);
  act(() => becomeGuest(store));
  expect(screen.queryByText(/not change them/)).not.toBeNull();
  for (const name of ["Go to troubleshooting", "Remind me later", "Ignore"])
    expect(screen.queryByText(name)).toBeNull();
});
