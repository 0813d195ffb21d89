import { call, put } from "typed-redux-saga";
import { permissionService, permissionStatuses } from "@/phone/permissions";
import { alertTypes, requestAlert, requestErrorAlert } from "@/state/alerts/actions";
import { watchEvery } from "@/state/workflow-runner";
import {
  openSettingsToGrantServicePermission,
  type PermissionRequest,
  showPermissionDeniedAlert,
} from "./actions";
import { cameraPermissionMessages as messages } from "./messages";

/** Whether the app may use the service. Asks the user as long as the phone lets it. */
export function* checkPermission(request: PermissionRequest) {
  const service = permissionService();
  const status = yield* call(service.check, request.serviceName);
  switch (status) {
    case permissionStatuses.GRANTED:
      return true;
    case permissionStatuses.DENIED:
      return (yield* call(service.request, request.serviceName)) === permissionStatuses.GRANTED;
    case permissionStatuses.BLOCKED:
      yield* showOpenSettingsToGrantServicePermission({ payload: request });
      return false;
    case permissionStatuses.UNAVAILABLE:
      yield* put(requestErrorAlert(messages.photosAccessRestrictedOnEventDownload));
      return false;
    default:
      return false;
  }
}

export function* showOpenSettingsToGrantServicePermission({
  payload: { serviceName, openSettingsAlertText },
}: {
  payload: PermissionRequest;
}) {
  const { type, payload } = openSettingsToGrantServicePermission({ serviceName });
  yield* put(
    requestAlert({
      type: alertTypes.ERROR,
      text: openSettingsAlertText,
      cta: [{ type, payload, label: messages.openSettingsToGrantPhotosAccessButton }],
    }),
  );
}

export function* openPermissionSettings() {
  yield* call(permissionService().openSettings);
}

export const permissionSaga = [
  watchEvery(openSettingsToGrantServicePermission, openPermissionSettings),
  watchEvery(showPermissionDeniedAlert, showOpenSettingsToGrantServicePermission),
];
