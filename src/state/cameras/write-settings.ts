import isEqual from "lodash/isEqual";
import mapValues from "lodash/mapValues";
import omit from "lodash/omit";
import pick from "lodash/pick";
import pickBy from "lodash/pickBy";
import type { SettingsDocument } from "@/api/camera-settings";
import { answerOf, changeHeld } from "@/api/held";
import { all as allSettings } from "@/nodes/camera/camera";
import type { CameraChange } from "@/nodes/camera/camera-change";
import { cameraEncoders } from "@/nodes/camera/decorate-camera-nodes";
import { presentValue } from "@/nodes/nodes-adapter";
import type { Node } from "@/nodes/types";
import { repeatChange } from "@/nodes/whole-values";
import type { Operation } from "@/state/nodes/commit";
import { settle } from "@/state/nodes/delivery";
import { cameraApi, readSettings, readZones } from "./camera-api";

const { endpoints } = cameraApi;
const untracked = { track: false } as const;

const SCHEDULE = ["schedule", "scheduleEnabled"];
const ZONES = ["activityZones", "enabled"];
/** These have requests of their own, or can't be changed. */
const APART = ["mode", ...SCHEDULE, "type"];
/** A camera's node holds these beside its settings. */
const BESIDE = [...ZONES, "cameraId", "error"];

interface Part {
  read: (id: string) => Promise<SettingsDocument>;
  /** What belongs to it of a document. */
  take: (held: SettingsDocument) => SettingsDocument;
  write: (id: string, wanted: SettingsDocument, before: SettingsDocument) => Operation<unknown>;
}

/** How the service keeps each part of a camera's settings. */
const parts: Record<CameraChange["kind"], Part> = {
  mode: {
    read: readSettings,
    take: (settings) => pick(settings, "mode"),
    write:
      (id, { mode }) =>
      (dispatch) =>
        settle(dispatch(endpoints.setCameraMode.initiate({ id, mode: String(mode) }, untracked))),
  },
  schedule: {
    read: readSettings,
    take: (settings) => pick(settings, SCHEDULE),
    write:
      (id, { schedule, scheduleEnabled: enabled }) =>
      (dispatch) => {
        const settings = { enabled, schedule };
        return settle(dispatch(endpoints.setCameraMonitoringSchedule.initiate({ id, settings }, untracked)));
      },
  },
  settings: {
    read: readSettings,
    take: (settings) => omit(settings, APART),
    write: (id, settings) => (dispatch) =>
      settle(dispatch(endpoints.setCameraSettings.initiate({ id, settings }, untracked))),
  },
  zones: {
    read: readZones,
    take: (zones) => pick(zones, ZONES),
    write: (id, wanted, before) => (dispatch) => {
      const activityZones = pickBy(wanted, (value, name) => !isEqual(value, before[name]));
      return settle(dispatch(endpoints.setCameraActivityZones.initiate({ id, activityZones }, untracked)));
    },
  },
};

/**
 * Writes a part of a camera's settings, given the camera's node as it was when the user made the change. Of a week or the
 * zones, which are written whole, only what the user has changed. Answers what the service holds then of what was changed.
 */
export const writeSettings =
  (id: string, { kind, values }: CameraChange, node: Node): Operation<SettingsDocument> =>
  async (dispatch) => {
    const { read, take, write } = parts[kind];
    const base = allSettings(node.featureAttributes);
    const accepted = mapValues(base, (_, name) =>
      presentValue(node, cameraEncoders.generic(name, undefined)),
    );
    const known = take(kind === "zones" ? accepted : omit(accepted, BESIDE));
    const place = {
      name: `camera ${id} ${kind}`,
      read: () => answerOf(async () => take(await read(id))),
      write: (wanted: SettingsDocument, before: SettingsDocument) =>
        answerOf(() => dispatch(write(id, wanted, before))),
      known: Object.keys(known).length > 0 ? known : undefined,
    };
    const [held, error] = await changeHeld(place, (present) => ({
      ...present,
      ...mapValues(values, (value, name) =>
        Array.isArray(value) ? repeatChange(base[name], value, present[name]) : value,
      ),
    }));
    if (error) throw error;
    return pick(held, Object.keys(values));
  };
