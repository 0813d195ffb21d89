import { call, put, select } from "typed-redux-saga";
import { removeHeld } from "@/api/held";
import * as homeService from "@/api/home-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { BackgroundRequest } from "@/state/background-request";
import { getCurrentHomeId } from "@/state/homes/selectors";
import { ENCRYPTED, sendPicture } from "@/state/homes/send-picture";
import * as actions from "@/state/security/people-actions";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";

export function* profilePictureUploadSaga({ payload }: ReturnType<typeof actions.uploadProfilePicture>) {
  const target = yield* call(homeService.getProfilePictureUploadUrl);
  const url = yield* sendPicture(target, payload.pictureBase64);
  yield* put(url ? actions.profilePictureUploaded({ url }) : actions.resetProfilePictureUpload());
}

export function* homePictureUploadSaga({ payload }: ReturnType<typeof actions.uploadHomeUserPicture>) {
  const { pictureBase64, userId } = payload;
  const homeId = yield* select(getCurrentHomeId);
  const target = yield* call(homeService.getHomeUserPictureUploadUrl, homeId, userId);
  const url = yield* sendPicture(target, pictureBase64, ENCRYPTED);
  yield* put(url ? actions.homePictureUploaded({ url, userId }) : actions.resetHomePictureUpload());
}

export function* deleteHomeUserPictureSaga({ payload }: ReturnType<typeof actions.deleteHomeUserPicture>) {
  const homeId = yield* select(getCurrentHomeId);
  const [, error] = yield* call(() =>
    removeHeld(() => homeService.deleteHomeUserPicture(homeId, payload.userId)),
  );
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  yield* put(error ? actions.resetHomePictureUpload() : actions.deleteHomeUserPictureSuccess(payload));
}

export const pictureSagas = [
  // Users may leave the app before a large picture has been sent.
  watchEvery(actions.uploadProfilePicture, BackgroundRequest(profilePictureUploadSaga)),
  watchEvery(actions.uploadHomeUserPicture, BackgroundRequest(homePictureUploadSaga)),
  watchEvery(actions.deleteHomeUserPicture, deleteHomeUserPictureSaga),
];
