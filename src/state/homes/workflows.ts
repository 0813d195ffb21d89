import once from "lodash/once";
import sortBy from "lodash/sortBy";
import { call, put, select } from "typed-redux-saga";
import type { AccountHome } from "@/api/account-data";
import { answerOf, changeHeld, dataOf, inOrder, type Place, removeHeld, sendOnce } from "@/api/held";
import * as homeService from "@/api/home-service";
import { NOT_FOUND } from "@/api/platform-errors";
import { notePress } from "@/api/press";
import { APIError, type RequestResult } from "@/api/request";
import { readFirst } from "@/api/until-known";
import { tellFailure } from "@/state/alerts/tell-failure";
import { BackgroundRequest } from "@/state/background-request";
import { refreshNodes } from "@/state/hub/actions";
import type { Operation } from "@/state/nodes/commit";
import { nodesApi } from "@/state/nodes/nodes-api";
import { run } from "@/state/operations";
import { fetchPeople } from "@/state/people/read-people";
import { fetchPermissions } from "@/state/permissions/actions";
import { getUserId } from "@/state/user/selectors";
import { watchEvery, watchLatest, watchLeading } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import * as actions from "./actions";
import { fetchCirclesSaga, toggleUserInCircleSaga, updateCirclesSaga } from "./circle-workflows";
import { fetchHomes } from "./fetch-homes";
import { leaveHomeSaga } from "./leave-workflow";
import { messages } from "./messages";
import { getHomeItems, placeOfName } from "./selectors";
import { ENCRYPTED, sendPicture } from "./send-picture";

const { getNodes66ForHome } = nodesApi.endpoints;

/**
 * The browser may have sent the request twice by itself. Of new homes with one name, all phones of the account keep the same
 * one. What somebody has put something into meanwhile stays as well.
 */
const keepOne =
  (made: readonly AccountHome[]): Operation<AccountHome | undefined> =>
  async (dispatch, getState) => {
    const userId = getUserId(getState());
    const [first, ...doubles] = sortBy(made, "id");
    for (const { id: homeId } of doubles) {
      const read = getNodes66ForHome.initiate(homeId, { forceRefetch: true, subscribe: false });
      const { data: nodes } = await dispatch(read);
      const [people] = await answerOf(() => fetchPeople({ homeId, userId }));
      if (nodes?.length === 0 && people && people.length <= 1) await homeService.leaveHome(homeId, userId);
    }
    return first;
  };

const addHomeNamed =
  (name: string): Operation<RequestResult<{ id: string }>> =>
  (dispatch) =>
    answerOf(async () => {
      // The network may go between the requests.
      const press = notePress();
      const readKnown = once(async () => (await readFirst(fetchHomes, press)).map(({ id }) => id));
      // Names repeat.
      const findNew = async () => {
        const known = await readKnown();
        return (await fetchHomes()).filter((home) => home.name === name && !known.includes(home.id));
      };
      const add = once(() =>
        sendOnce<{ id: string }>(
          () => homeService.addHome(name),
          async () => (await findNew())[0],
          { press },
        ),
      );
      // Somebody may press and close the page at once: then it is made unseen.
      await dataOf(inOrder(() => answerOf(readKnown), add));
      const home = await dataOf(add());
      const [made] = await answerOf(findNew);
      return (press.isSameSession() && made && (await dispatch(keepOne(made)))) || home;
    });

/** Makes a home and goes there. */
function* addHomeSaga({ payload: { name } }: ReturnType<typeof actions.addHome>) {
  const [home, error] = yield* run(addHomeNamed(name));
  if (error) {
    yield* tellFailure(error, messages.notAdded);
    yield* put(actions.addHomeError(error));
    // It may be there all the same.
    yield* put(refreshNodes());
    return;
  }
  yield* put(actions.addedHome({ id: home.id, name }));
  // Those that are known don't name the new home, and without them it would look closed.
  yield* put(fetchPermissions());
  yield* put(actions.switchHome({ homeId: home.id, shouldToggleSecurity: true }));
}

export function* renameHomeSaga({ payload }: ReturnType<typeof actions.renameHome>) {
  const { name, homeId, userId } = payload;
  const place: Place<string> = {
    name: placeOfName(homeId),
    known: (yield* select(getHomeItems)).find(({ id }) => id === homeId)?.name,
    read: () =>
      answerOf(async () => {
        const home = (await fetchHomes()).find(({ id }) => id === homeId);
        if (!home) throw new APIError({ code: NOT_FOUND.status }, "The user has this home no more");
        return home.name;
      }),
    write: (wanted) => homeService.renameHome(wanted, homeId, userId),
  };
  const [, error] = yield* call(() => changeHeld(place, () => name));
  if (error) yield* tellFailure(error, messages.nameChangeError);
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
  const [, error] = yield* call(() => removeHeld(() => homeService.deleteHomePicture(payload.homeId)));
  if (error) yield* tellFailure(error, generic.UNEXPECTED_ERROR);
  yield* put(error ? actions.homePictureUploadReset() : actions.homePictureDeleted(payload));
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
  watchEvery(actions.updateCircles, updateCirclesSaga),
  watchEvery(actions.toggleUserInCircle, toggleUserInCircleSaga),
];
