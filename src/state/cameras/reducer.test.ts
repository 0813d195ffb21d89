/*
 * Plays lists of actions through the cameras reducer from its empty state and checks the one
 * camera's entry that results. The cases cover listing events, refreshing them, refused alert
 * changes, capabilities and downloads.
 */
import { expect, it } from "vitest";
import * as actions from "./actions";
import { makeCameraEvent } from "./records";
import { cameras, initialState } from "./reducer";

const id = "porch";
/**
 * Folds the actions in the given order, so each case reads as a history of what happened to the
 * camera.
 */
const after = (...done: Parameters<typeof cameras>[1][]) => {
  const camera = done.reduce(cameras, initialState).products.get(id);
  if (!camera) throw new Error("There is no entry");
  return camera;
};
const event = (eventId: string, startTimestamp: number) => ({ eventId, startTimestamp });
const page = (events: ReturnType<typeof event>[], rest = {}) =>
  actions.receiveCameraEvents({
    id,
    mergeIn: true,
    data: { events },
    cameraTimezone: "Asia/Tokyo",
    ...rest,
  });

it("reads the end of an event as none while it goes on, and drops what a record doesn't hold", () => {
  const made = makeCameraEvent({ ...event("a", 1_700_000_000), weather: "rain" } as never);
  // An event without endTimestamp gets null as its end, not undefined.
  expect([made.start.toISOString(), made.end, made.key]).toEqual(["2023-11-14T22:13:20.000Z", null, "a"]);
  expect(made.toObject()).not.toHaveProperty("weather");
});

it("lists events once, the newest first, under the days of their camera", () => {
  const { events } = after(
    page([event("b", 1_700_000_000), event("a", 1_699_900_000)]),
    page([event("c", 1_700_060_000), event("b", 1_700_000_000)]),
  );
  // In Tokyo, nine hours ahead of UTC, 1,700,000,000 is 07:13 on the 15th though UTC still has the
  // 14th, and 1,699,900,000 is 03:26 on the 14th. Event b comes in both pages but is listed once.
  expect(events.map(({ eventId, index, sectionKey }) => [eventId, index, sectionKey])).toEqual([
    ["c", 0, "2023-11-15"],
    ["b", 1, "2023-11-15"],
    ["a", 2, "2023-11-14"],
  ]);
});

it("replaces the events by a refresh, unless that has failed", () => {
  const first = page([event("a", 1)]);
  const ids = (...done: Parameters<typeof after>) => after(...done).events.map(({ eventId }) => eventId);
  expect(ids(first, page([event("b", 2)], { mergeIn: false }))).toEqual(["b"]);
  // The failed refresh also has mergeIn false, so this shows that the error is looked at before
  // the known events are dropped.
  expect(ids(first, page([], { mergeIn: false, data: null, error: new Error() }))).toEqual(["a"]);
});

it("takes back only that change of the alerts which was refused", () => {
  const save = (patch: object) => actions.saveNotifications({ id, patch });
  // Two changes wait when the undo comes. It removes the older one, push for motion, and the
  // answer then settles the one for sound.
  const { settings } = after(
    actions.receivedNotifications({ id, result: { motion: { push: false, sms: true } } }),
    save({ motion: { push: true } }),
    save({ sound: { push: false } }),
    actions.undoNotificationsSave({ id }),
    actions.savedNotifications({
      id,
      result: { motion: { push: false, sms: true }, sound: { push: false } },
    }),
  ).notifications;
  expect(settings.motion).toEqual({ push: false, sms: true, email: false, phoneCall: false });
  // Nothing was ever told about person, so its push shows the default, which is on.
  expect([settings.sound.push, settings.person.push]).toEqual([false, true]);
});

it("keeps the capabilities when they can't be read again", () => {
  const camera = after(
    actions.receiveCapabilities({ id, result: ["PLAY_SOUND"] }),
    actions.loadCapabilities({ id }),
    actions.receiveCapabilities({ id, error: new Error() }),
  );
  // The error ends the loading but leaves the list from the first answer.
  expect([camera.capabilities, camera.capabilitiesLoading]).toEqual([["PLAY_SOUND"], false]);
});

it("counts each segment of a download once, and none after its end", () => {
  const of = { id, eventId: "a", cameraId: "serial" };
  const segment = (index: number) => actions.eventDownloadTSCompleted({ ...of, index, path: `${index}.ts` });
  const begun = [
    actions.downloadEvent({ ...of, start: 0 }),
    actions.eventDownloadProceeded({ ...of, state: "LOADED_CHILD", segmentsCount: 4 }),
    segment(1),
    segment(1),
  ];
  // Segment 1 arrives twice but counts once, so one of four gives 0.25.
  expect(after(...begun).eventDownload.a?.progressAndroid).toBe(0.25);
  // The failure removes the entry, and the late segment 2 must not bring it back.
  expect(after(...begun, actions.eventDownloadFailed(of), segment(2)).eventDownload).toEqual({});
});
