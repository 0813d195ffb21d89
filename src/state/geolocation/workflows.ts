import { call, put, select } from "typed-redux-saga";
import { permissionService, permissionStatuses } from "@/phone/permissions";
import { receiveAppSettings, setAppSettings } from "@/state/app-settings/actions";
import { receiveLocationPermission } from "@/state/phone-permissions/actions";
import { watchEvery } from "@/state/workflow-runner";
import { requestLocationPermission, toggleGeolocation } from "./actions";
import { GEO_SETTINGS_KEY, getGeoSettings } from "./selectors";

/** Only those who have switched it on need to know what the phone allows. */
function* checkLocationPermissionSaga() {
  if (!(yield* select(getGeoSettings))?.isActive) return;
  const permissionStatus = yield* call(() => permissionService().check("location"));
  yield* put(receiveLocationPermission({ permissionStatus }));
}

function* requestLocationPermissionSaga() {
  const service = permissionService();
  let permissionStatus = yield* call(() => service.check("location"));
  if (permissionStatus === permissionStatuses.DENIED) {
    permissionStatus = yield* call(() => service.request("location"));
  }
  yield* put(receiveLocationPermission({ permissionStatus }));
}

function* storeSettingsSaga({ payload }: ReturnType<typeof toggleGeolocation>) {
  yield* put(setAppSettings({ [GEO_SETTINGS_KEY]: payload }));
}

export const geolocationSagas = [
  watchEvery(receiveAppSettings, checkLocationPermissionSaga),
  watchEvery(requestLocationPermission, requestLocationPermissionSaga),
  watchEvery(toggleGeolocation, storeSettingsSaga),
];
