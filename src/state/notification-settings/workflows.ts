import { call, put, select } from "typed-redux-saga";
import * as service from "@/api/alert-channels";
import { answerOf, changeHeld, dataOf, type Place, readHeld } from "@/api/held";
import { typeNames } from "@/nodes/profile";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getIsHeatSageFull } from "@/state/devices/field-selectors";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { getUserId } from "@/state/user/selectors";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { channelsToOptions, optionsToChannels } from "./channels";
import type { NotificationOptions } from "./options";
import { getNotificationSettings, getPlaceOfSettings } from "./selectors";

type Options = service.Channels & Partial<NotificationOptions>;

/** Where the alerts of a device are kept. */
function* findPlace(device: actions.Device) {
  const { deviceId: id, deviceType } = device;
  const userId = yield* select(getUserId);
  const known: Options | undefined = (yield* select(getNotificationSettings))[deviceType];
  const common = { name: yield* select(getPlaceOfSettings, device), known };
  const places: Partial<Record<string, Place<Options>>> = {
    [typeNames.LEAK_SENSOR]: {
      ...common,
      read: () => service.getLeakSensorNotifications({ id }),
      write: (options) => service.setLeakSensorNotifications({ id, ...options }),
    },
    [typeNames.HEAT_SAGE]: (yield* select(getIsHeatSageFull, { id }))
      ? {
          ...common,
          read: () =>
            answerOf(async () =>
              channelsToOptions((await dataOf(service.getHSGFNotifications({ userId }))).Channels),
            ),
          write: (options) =>
            service.setHSGFNotifications({
              userId,
              channels: optionsToChannels(options as NotificationOptions),
            }),
        }
      : {
          ...common,
          read: () => service.getHeatSageNotifications({ id }),
          write: (options) => service.setHeatSageNotifications({ id, ...options }),
        },
  };
  const place = places[deviceType];
  if (!place) throw new Error(`Nothing raises alerts for ${deviceType}`);
  return place;
}

export function* getNotificationsSaga({ payload }: ReturnType<typeof actions.getNotifications>) {
  const { deviceId, deviceType, onEnd } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const place = yield* findPlace(payload);
  const [options] = yield* call(() => readHeld(place));
  yield* put(
    options
      ? actions.receiveNotifications({ ...options, deviceId, deviceType }, homeId)
      : actions.notificationsError(homeId),
  );
  onEnd?.(options !== null);
}

export function* setNotificationsSaga({ payload }: ReturnType<typeof actions.setNotifications>) {
  const { deviceId, deviceType, wanted, onEnd } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const place = yield* findPlace(payload);
  const [held, error] = yield* call(() => changeHeld(place, (options) => ({ ...options, ...wanted })));
  if (held) yield* put(actions.confirmSetNotifications({ ...held, deviceId, deviceType }, homeId));
  if (error) {
    yield* put(actions.notificationsError(homeId));
    yield* tellFailure(error, generic.SAVE_FAILED);
  }
  onEnd?.(!error);
}

export const deviceNotificationSagas = [
  watchEvery(actions.getNotifications, getNotificationsSaga),
  watchEvery(actions.setNotifications, setNotificationsSaga),
];
