import isEqual from "lodash/isEqual";
import omit from "lodash/omit";
import type { SettingsDocument } from "@/api/camera-settings";
import { sendUntilKnown } from "@/api/held";
import type { CameraChange } from "@/nodes/camera/camera-change";
import type { Operation } from "@/state/nodes/commit";
import { settle } from "@/state/nodes/delivery";
import { readOnce } from "@/state/operations";
import { cameraApi } from "./camera-api";

const { endpoints } = cameraApi;
const untracked = { track: false } as const;

type Reading = typeof endpoints.getCameraSettings | typeof endpoints.getCameraActivityZones;
const reader =
  ({ initiate }: Reading) =>
  (id: string): Operation<SettingsDocument> =>
  async (dispatch) =>
    settle<SettingsDocument>(dispatch(readOnce(initiate(id, { forceRefetch: true }))));
const readSettings = reader(endpoints.getCameraSettings);
const readZones = reader(endpoints.getCameraActivityZones);

/** These have requests of their own, or can't be changed. */
const APART = ["mode", "schedule", "scheduleEnabled", "type"];

/** How each part of a camera's settings is written. Those that the service takes whole go onto what it holds by then. */
const writers: {
  [Kind in CameraChange["kind"]]: (id: string, change: SettingsDocument) => Operation<unknown>;
} = {
  mode:
    (id, { mode }) =>
    (dispatch) =>
      settle(dispatch(endpoints.setCameraMode.initiate({ id, mode: String(mode) }, untracked))),
  schedule: (id, change) => async (dispatch) => {
    const { schedule, scheduleEnabled: enabled } = { ...(await dispatch(readSettings(id))), ...change };
    const settings = { enabled, schedule };
    return settle(dispatch(endpoints.setCameraMonitoringSchedule.initiate({ id, settings }, untracked)));
  },
  settings: (id, change) => async (dispatch) => {
    const settings = { ...omit(await dispatch(readSettings(id)), APART), ...change };
    return settle(dispatch(endpoints.setCameraSettings.initiate({ id, settings }, untracked)));
  },
  zones: (id, activityZones) => (dispatch) =>
    settle(dispatch(endpoints.setCameraActivityZones.initiate({ id, activityZones }, untracked))),
};

/** Whether the service holds a change already. Nobody knows if it doesn't answer. */
const isTaken =
  (id: string, { kind, values }: CameraChange): Operation<true | undefined> =>
  async (dispatch) => {
    try {
      const held = await dispatch(kind === "zones" ? readZones(id) : readSettings(id));
      return Object.entries(values).every(([name, value]) => isEqual(held[name], value)) || undefined;
    } catch {
      return undefined;
    }
  };

/** Writes a part of a camera's settings. It fails only once it is known that the service hasn't taken it. */
export const writeSettings =
  (id: string, change: CameraChange): Operation<void> =>
  async (dispatch) => {
    await sendUntilKnown<unknown>(
      () => dispatch(writers[change.kind](id, change.values)),
      () => dispatch(isTaken(id, change)),
    );
  };
