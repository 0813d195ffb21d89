/*
 * Reads and changes the settings, activity zones and notifications that the camera store keeps in
 * one record per camera. Reading looks the camera up with `find`, changing with `findOwn`, which
 * turns a guest away. Mode and week go through methods of the store, while the rest is written to
 * the record here. The control route shows the records of all cameras together with their live
 * views.
 */
import { Refusal, type Routes } from "../router";
import type { SessionRoutes } from "../session";
import type { Cameras } from "./cameras";
import type { LiveViews } from "./live/views";

const SETTINGS = "/camera/settings/v2/settings";
const NOTIFICATIONS = "/1.0/products/corvelcamera/:id/notifications";

/** What has a request of its own, and what can't be changed. */
const APART = ["mode", "schedule", "scheduleEnabled", "type"];
const MODES = ["ARMED", "PRIVACY"];

type Body = Record<string, unknown>;

/** The service that keeps how the cameras are set. */
export const settingRoutes = (cameras: Cameras): SessionRoutes => ({
  [`GET ${SETTINGS}/:serial`]: (account, request) =>
    cameras.recordOf(cameras.find(account, request)).settings,

  // It takes the document as a whole: what is missing is gone.
  [`PUT ${SETTINGS}/:serial`](account, request) {
    const record = cameras.recordOf(cameras.findOwn(account, request));
    const given = request.body as Body;
    // Taken from the old settings before they are replaced, and spread last below, so they win: a
    // body with `mode: "PRIVACY"` leaves an armed camera `ARMED`.
    const kept = APART.map((name) => [name, record.settings[name]]);
    record.settings = { ...given, ...Object.fromEntries(kept) };
  },

  [`PUT ${SETTINGS}/mode/:serial`](account, request) {
    const record = cameras.recordOf(cameras.findOwn(account, request));
    const { mode } = request.body as { mode?: string };
    // The comparison is exact, so `armed` is refused just like a missing or empty mode.
    if (!mode || !MODES.includes(mode)) throw new Refusal(400, "INVALID", `${mode} is no mode`);
    cameras.setMode(record, mode);
  },

  [`PUT ${SETTINGS}/monitoring-schedule/:serial`](account, request) {
    const record = cameras.recordOf(cameras.findOwn(account, request));
    cameras.setWeek(record, request.body as Parameters<Cameras["setWeek"]>[1]);
  },

  [`GET ${SETTINGS}/activity-zones/cameras/:serial`]: (account, request) =>
    cameras.recordOf(cameras.find(account, request)).zones,

  [`PUT ${SETTINGS}/activity-zones/cameras/:serial`](account, request) {
    // Unlike the settings, zones are merged: a body of `{ enabled: true }` leaves the list of
    // zones as it was.
    Object.assign(cameras.recordOf(cameras.findOwn(account, request)).zones, request.body);
  },

  [`GET ${NOTIFICATIONS}`]: (account, request) =>
    cameras.recordOf(cameras.find(account, request)).notifications,

  [`POST ${NOTIFICATIONS}`](account, request) {
    const { notifications } = cameras.recordOf(cameras.findOwn(account, request));
    for (const [kind, channels] of Object.entries(request.body as Record<string, object>)) {
      // Merges the channels within a kind: `{ email: true }` sent for a kind that holds `{ push:
      // true }` gives both. A kind not known before starts out empty, as spreading undefined adds
      // nothing.
      notifications[kind] = { ...notifications[kind], ...channels };
    }
    return notifications;
  },
});

export const cameraControl = (cameras: Cameras, live: LiveViews): Routes => ({
  "GET /control/cameras": () =>
    cameras.all().map((node) => {
      const { settings, zones, notifications, sound } = cameras.recordOf(node);
      // JSON leaves out undefined fields, so silence is told as null to keep the field in the
      // answer.
      const heard = { sound: sound?.name ?? null, ...live.describe(node) };
      return { id: node.id, settings, zones, notifications, ...heard };
    }),
});
