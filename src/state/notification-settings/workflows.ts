import { call, put, select } from "typed-redux-saga";
import {
  getHeatSageNotifications,
  getHSGFNotifications,
  getLeakSensorNotifications,
  setHeatSageNotifications,
  setHSGFNotifications,
  setLeakSensorNotifications,
} from "@/api/alert-channels";
import { typeNames } from "@/nodes/profile";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getIsHeatSageFull } from "@/state/devices/field-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getUserId } from "@/state/user/selectors";
import { watchEvery, watchInTurn } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { channelsToOptions, optionsToChannels } from "./channels";
import { completeOptions, type NotificationOptions } from "./options";

type Options = Omit<NotificationOptions, "phoneCall"> & Partial<NotificationOptions>;
/** The options that the service holds then, or why it doesn't. */
type Result = Promise<readonly [options: Options | null, error: Error | null, ...rest: unknown[]]>;

interface Requests {
  get: (device: { id: string; userId: string }) => Result;
  set: (device: { id: string; userId: string } & NotificationOptions) => Result;
}

const requests: Partial<Record<string, Requests>> = {
  [typeNames.LEAK_SENSOR]: { get: getLeakSensorNotifications, set: setLeakSensorNotifications },
  [typeNames.HEAT_SAGE]: { get: getHeatSageNotifications, set: setHeatSageNotifications },
};

const fullEdition: Requests = {
  async get({ userId }) {
    const [data, error] = await getHSGFNotifications({ userId });
    return [data && channelsToOptions(data.Channels), error];
  },
  async set({ userId, ...options }) {
    const [, error] = await setHSGFNotifications({ userId, channels: optionsToChannels(options) });
    return error ? [null, error] : [options, null];
  },
};

function* readPlace({ deviceId, deviceType }: { deviceId: string; deviceType: string }) {
  const isFull = yield* select(getIsHeatSageFull, { id: deviceId });
  return {
    ways: isFull ? fullEdition : requests[deviceType],
    homeId: yield* select(getCurrentHomeId),
    device: { id: deviceId, userId: yield* select(getUserId) },
  };
}

export function* getNotificationsSaga({ payload }: ReturnType<typeof actions.getNotifications>) {
  const { deviceId, deviceType, onEnd } = payload;
  const { ways, homeId, device } = yield* readPlace(payload);
  const [options] = ways ? yield* call(ways.get, device) : [null];
  yield* put(
    options
      ? actions.receiveNotifications({ ...options, deviceId, deviceType, homeId })
      : actions.notificationsError({ homeId }),
  );
  onEnd?.(options !== null);
}

export function* setNotificationsSaga({ payload }: ReturnType<typeof actions.setNotifications>) {
  const { deviceId, deviceType, onEnd } = payload;
  const { ways, homeId, device } = yield* readPlace(payload);
  const [options, error] = ways
    ? yield* call(ways.set, { ...device, ...completeOptions(payload) })
    : [null, new Error(`Nothing raises alerts for ${deviceType}`)];
  if (options) {
    yield* put(actions.confirmSetNotifications({ ...options, deviceId, deviceType, homeId }));
  } else {
    yield* put(actions.notificationsError({ homeId }));
    yield* tellFailure(error as Error, generic.SAVE_FAILED);
  }
  onEnd?.(options !== null);
}

export const deviceNotificationSagas = [
  watchEvery(actions.getNotifications, getNotificationsSaga),
  // Each choice is written whole, so the last one must come last.
  watchInTurn(actions.setNotifications, setNotificationsSaga),
];
