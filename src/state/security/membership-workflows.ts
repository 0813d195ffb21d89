import { call, fork, join, put, select } from "typed-redux-saga";
import { encodeSecurityZone } from "@/nodes/alarm/security-lite";
import { SECURITY_MODES, type SecurityMode } from "@/nodes/alarm/security-state";
import { deviceManagementEncoders, encoderOf, mordellNodeUpdate } from "@/nodes/encoders";
import { contactSensorDeviceClassifier } from "@/nodes/features";
import { typeNames } from "@/nodes/profile";
import type { FeatureUpdate } from "@/nodes/types";
import { tellFailure } from "@/state/alerts/tell-failure";
import { untilLeft } from "@/state/at-page-end";
import { changeCamera } from "@/state/cameras/use-update-camera";
import { dashboardAddProduct, saveDashboardEdit } from "@/state/dashboard/actions";
import { getDashboardItemPositionById } from "@/state/dashboard/selectors";
import { savedDevice, savingDevice } from "@/state/devices/actions";
import { getDeviceType } from "@/state/devices/field-selectors";
import { getHubHasCapability } from "@/state/devices/selectors";
import { commitAll } from "@/state/nodes/device-requests";
import { run } from "@/state/operations";
import { finishProductSaving, startProductSaving } from "@/state/products/actions";
import { doesProductExist, getTypeForProduct } from "@/state/products/selectors";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { addDeviceToSecurity, removeDeviceFromSecurity } from "./data-service";
import { messages } from "./messages";

const encodeName = deviceManagementEncoders.deviceName;
const encodePlacement = encoderOf(contactSensorDeviceClassifier, "customDeviceClass");

/** Gives the error, and nothing once the home has taken it. */
function* save(id: string, updates: FeatureUpdate[]) {
  const encode = () => [mordellNodeUpdate(id, updates)];
  const [, error] = yield* call(commitAll, encode, id, "Failed to update node.");
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  return error ?? undefined;
}

function* saveProduct(id: string, updates: FeatureUpdate[]) {
  yield* put(startProductSaving({ productId: id }));
  const error = yield* save(id, updates);
  yield* put(finishProductSaving({ productId: id }));
  return error;
}

/** Saves the place that a product guards. A motion sensor also takes it as its name. */
export function* setLocationSaga({ payload: { id, location } }: ReturnType<typeof actions.setLocation>) {
  const isNamed = (yield* select(getTypeForProduct, { id })) === typeNames.MOTION_SENSOR;
  return yield* saveProduct(id, [encodeSecurityZone(location), ...(isNamed ? [encodeName(location)] : [])]);
}

/** Saves the place that a device without a product guards. All but sirens also take it as their name. */
export function* setDeviceLocationSaga({ payload }: ReturnType<typeof actions.setDeviceLocation>) {
  const { id, location } = payload;
  const isNamed = (yield* select(getDeviceType, { id })) !== typeNames.SIREN;
  yield* put(savingDevice());
  const error = yield* save(id, [encodeSecurityZone(location), ...(isNamed ? [encodeName(location)] : [])]);
  yield* put(savedDevice());
  return error;
}

export const setSecurityPlacementSaga = ({ payload }: ReturnType<typeof actions.setSecurityPlacement>) =>
  saveProduct(payload.id, [encodePlacement(payload.placement)]);

/** Saves both, and stops at the first failure. */
export function* setPlacementAndLocationSaga({ id, placement, location }: actions.NewMember) {
  let error: Error | undefined;
  if (placement) error = yield* setSecurityPlacementSaga(actions.setSecurityPlacement({ id, placement }));
  if (error || !location) return error;
  const isSiren = (yield* select(getDeviceType, { id })) === typeNames.SIREN;
  return isSiren
    ? yield* setDeviceLocationSaga(actions.setDeviceLocation({ id, location }))
    : yield* setLocationSaga(actions.setLocation({ id, location }));
}

export function* removeDeviceFromSecuritySaga({
  payload: { id },
}: ReturnType<typeof actions.removeDeviceFromSecurity>) {
  const [, error] = yield* call(removeDeviceFromSecurity, id);
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  yield* put(actions.deviceSecuritySaveFinished({ id, type: "REMOVE", error: error ?? undefined }));
}

/** A new member has its place on the dashboard. One that is there already stays where it is. */
function* showOnDashboard(id: string) {
  const isPlaced = (yield* select(getDashboardItemPositionById, { id })) !== undefined;
  if (isPlaced || !(yield* select(doesProductExist, { id }))) return;
  yield* put(dashboardAddProduct(id));
  yield* put(saveDashboardEdit());
}

/** Has a camera make itself heard when the alarm goes off. The user is told by the write itself if it fails. */
export const switchOnSoundAlert = (id: string) => run(changeCamera(id, { soundAlert: true }));

/** A new camera sounds like a siren, where the hub can use it as one. */
function* addCamera(id: string, monitoring?: readonly SecurityMode[]) {
  const isSiren = yield* select(getHubHasCapability, "CAMERA_SIREN");
  const action = isSiren ? [SECURITY_MODES.away, SECURITY_MODES.sleep] : undefined;
  const adding = yield* fork(addDeviceToSecurity, id, { monitoring, action });
  const [, refusal] = yield* call(() => untilLeft(adding.toPromise(), []));
  if (isSiren && !refusal) yield* switchOnSoundAlert(id);
  return yield* join(adding);
}

/**
 * Gives the error, of which the user knows by then. A device whose place can't be saved leaves the alarm again, and the
 * addition has failed.
 */
export function* addDeviceToSecuritySaga({ payload }: ReturnType<typeof actions.addDeviceToSecurity>) {
  const { id, monitoring } = payload;
  const isCamera = (yield* select(getDeviceType, { id })) === typeNames.CORVEL_CAMERA;
  const [, refusal] = isCamera
    ? yield* addCamera(id, monitoring)
    : yield* addDeviceToSecurity(id, { monitoring });
  let error: Error | undefined = refusal ?? undefined;
  if (error) {
    yield* tellFailure(error, messages.deviceNotAdded);
  } else {
    if (!isCamera) error = yield* setPlacementAndLocationSaga(payload);
    if (error) yield* call(removeDeviceFromSecuritySaga, actions.removeDeviceFromSecurity({ id }));
    else yield* showOnDashboard(id);
  }
  yield* put(actions.deviceSecuritySaveFinished({ id, type: "ADD", error }));
  return error;
}

export const membershipSagas = [
  watchEvery(actions.addDeviceToSecurity, addDeviceToSecuritySaga),
  watchEvery(actions.removeDeviceFromSecurity, removeDeviceFromSecuritySaga),
  watchEvery(actions.setLocation, setLocationSaga),
  watchEvery(actions.setDeviceLocation, setDeviceLocationSaga),
  watchEvery(actions.setSecurityPlacement, setSecurityPlacementSaga),
];
