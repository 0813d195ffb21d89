import { call, put, select } from "typed-redux-saga";
import { fetchAccountData } from "@/api/account-data";
import { dataOf, sendOnce } from "@/api/held";
import * as homeService from "@/api/home-service";
import { tellFailure } from "@/state/alerts/tell-failure";
import { BackgroundRequest } from "@/state/background-request";
import { fetchPermissions } from "@/state/permissions/actions";
import { getUserId } from "@/state/user/selectors";
import { watchEvery, watchLatest, watchLeading } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { fetchCirclesSaga } from "./circle-workflows";
import { messages } from "./messages";
import { getHomeItems } from "./selectors";
import { ENCRYPTED, sendPicture } from "./send-picture";

/** Makes a home and goes there. */
function* addHomeSaga({ payload: { name } }: ReturnType<typeof actions.addHome>) {
  const known = (yield* select(getHomeItems)).map(({ id }) => id);
  const findNew = async () => {
    const { homes } = await dataOf(fetchAccountData("", { homes: true }));
    return homes?.homes.find((home) => home.name === name && !known.includes(home.id));
  };
  const [home, error] = yield* call(() => sendOnce<{ id: string }>(() => homeService.addHome(name), findNew));
  if (error) {
    yield* tellFailure(error, messages.notAdded);
    yield* put(actions.addHomeError(error));
    return;
  }
  yield* put(actions.addedHome({ id: home.id, name }));
  // Those that are known don't name the new home, and without them it would look closed.
  yield* put(fetchPermissions());
  yield* put(actions.switchHome({ homeId: home.id, shouldToggleSecurity: true }));
}

export function* renameHomeSaga({ payload }: ReturnType<typeof actions.renameHome>) {
  const { name, homeId, userId } = payload;
  const [, error] = yield* call(homeService.renameHome, name, homeId, userId);
  yield* put(error ? actions.renameHomeError(error) : actions.renamedHome({ name, homeId }));
}

export function* homePictureUploadSaga({ payload }: ReturnType<typeof actions.attemptHomePictureUpload>) {
  const { homeId, pictureBase64 } = payload;
  const userId = yield* select(getUserId);
  const target = yield* call(homeService.getHomePictureUploadUrl, homeId, userId);
  const uri = yield* sendPicture(target, pictureBase64, ENCRYPTED);
  yield* put(uri ? actions.homePictureUploaded({ homeId, uri }) : actions.homePictureUploadReset());
}

function* deleteHomePictureSaga({ payload }: ReturnType<typeof actions.deleteHomePicture>) {
  const [, error] = yield* call(homeService.deleteHomePicture, payload.homeId);
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  else yield* put(actions.homePictureDeleted(payload));
}

export function* leaveHomeSaga({ payload }: ReturnType<typeof actions.leaveHome>) {
  const { homeId, completed } = payload;
  const [, error] = yield* call(homeService.leaveHome, homeId, yield* select(getUserId));
  if (error) {
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    yield* put(actions.leaveHomeError(error));
    return;
  }
  yield* put(actions.leftHome({ homeId }));
  completed?.();
  const others = yield* select(getHomeItems);
  const next = others.find(({ primary }) => primary) ?? others[0];
  if (next) yield* put(actions.switchHome({ homeId: next.id }));
}

export const homesSagas = [
  // A second press must not make a second home.
  watchLeading(actions.addHome, addHomeSaga),
  watchEvery(actions.renameHome, renameHomeSaga),
  // Users may leave the app before a large picture has been sent.
  watchEvery(actions.attemptHomePictureUpload, BackgroundRequest(homePictureUploadSaga)),
  watchEvery(actions.deleteHomePicture, deleteHomePictureSaga),
  watchEvery(actions.leaveHome, leaveHomeSaga),
  watchLatest(actions.fetchCircles, fetchCirclesSaga),
];
