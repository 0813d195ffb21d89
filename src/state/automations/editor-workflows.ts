import { nanoid } from "@reduxjs/toolkit";
import { call, delay, put, type SagaGenerator, select } from "typed-redux-saga";
import * as service from "@/api/actions-service";
import { answerOf, dataOf, sendOnce } from "@/api/held";
import type { RequestResult } from "@/api/request";
import { devConsole, TAGS } from "@/log/dev-console";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { actionTypes } from "@/nodes/automations/kinds";
import { now, platformNow } from "@/phone/clock";
import { tellFailure } from "@/state/alerts/tell-failure";
import { getConfigJS, getIconLocaleSuffix } from "@/state/config/selectors";
import { hasQPX1Thermostat } from "@/state/devices/zone-selectors";
import { getStateOfHome } from "@/state/homes/feature-selectors";
import { getAPIHomeId } from "@/state/homes/selectors";
import { getCurrentTime } from "@/state/hub/selectors";
import { type Absence, finishKept, keepTrying } from "@/state/kept-work";
import { pollNodeExists } from "@/state/nodes/actions";
import type { RootState } from "@/state/root-reducer";
import { formatSchedule } from "@/state/schedules/events";
import { getUserId } from "@/state/user/selectors";
import { watchEvery } from "@/state/workflow-runner";
import { generic } from "@/texts/feedback";
import { endAttemptError, getActions } from "./actions";
import * as actions from "./editor-actions";
import { getActionForm, getActionFormSchedule } from "./editor-selectors";
import { formToEditAction, formToNewAction, updateEventSchedule } from "./forms";
import { type Creation, creations } from "./kept-creation";
import { messages } from "./messages";

const findCreated = async ({ homeId, newAction, known }: Creation) =>
  (await dataOf(service.getActions(homeId))).find(
    ({ id, name }) => name === newAction.name && !known.includes(id),
  );

type Created = { poll: string } | service.Action;

export function* attemptCreateCorvelAction({
  payload: newAction,
  meta: { save },
}: ReturnType<typeof actions.attemptCreateAction>) {
  const homeId = yield* select(getAPIHomeId);
  const held = yield* select((state: RootState) => getStateOfHome(state, homeId).actions.items ?? []);
  const creation = { homeId, newAction, known: held.map(({ id }) => id), begunAt: platformNow() };
  const kept = creations.of(yield* select(getUserId), nanoid());
  kept.set(creation);
  void kept.claim();
  const [data, error] = yield* call(() =>
    sendOnce<Created>(
      () => service.createCorvelAction(newAction, homeId),
      () => findCreated(creation),
      { isCreation: true },
    ),
  );
  kept.clear();
  if (error) {
    devConsole.error(TAGS.HUB, "createCorvelAction", error);
    yield* put(endAttemptError(error, { save }));
    yield* tellFailure(error, generic.UNEXPECTED_ERROR);
    return;
  }
  const created = (yield* select(getCurrentTime)) ?? now();
  const nextAction = actions.makeEndAttemptCreateAction({ newAction, created, homeId, save });
  yield* put(
    "poll" in data ? pollNodeExists({ id: data.poll, homeId, nextAction }) : nextAction({ nodeId: data.id }),
  );
}

/** As long as a home may take to make what it has accepted. */
const LONGEST_CREATION = 20_000;

/**
 * Looks at once: later on, the user may have removed it again. Only what isn't there may still be on its way. It isn't sent
 * again, as it has left the phone also if the app was closed, and somebody else may have removed it since.
 */
function* findAbsence(creation: Creation): SagaGenerator<RequestResult<Absence | undefined>> {
  const look = () => call(() => answerOf(() => findCreated(creation)));
  let [created, error] = yield* keepTrying(look);
  const rest = creation.begunAt + LONGEST_CREATION - platformNow();
  if (!created && rest > 0) {
    yield* delay(rest);
    [created, error] = yield* keepTrying(look);
  }
  if (error) return [null, error];
  yield* put(getActions());
  if (created) return [undefined, null];
  const open = () => corvelNavigate.pushOrPopToRoute(screenIds.actions);
  const { name } = creation.newAction;
  return [{ text: messages.notCreated, name, page: { label: messages.actions, open } }, null];
}

export function* finishCreationSaga({ payload }: ReturnType<typeof actions.finishCreation>) {
  yield* finishKept(creations.of(yield* select(getUserId), payload.id), { look: findAbsence });
}

/** The platform had accepted it, and may have made none all the same, or two where the browser has asked twice. */
function* checkCreation({ payload: { outcome } }: ReturnType<typeof actions.endAttemptCreateAction>) {
  yield* put(getActions());
  if (!(outcome instanceof Error)) return;
  devConsole.error(TAGS.HUB, "createCorvelAction", outcome);
  yield* tellFailure(outcome, generic.UNEXPECTED_ERROR);
}

/** The week of the condition "schedule": the chosen one, or that of the home. A new condition is always met. */
function getWeek(state: RootState) {
  const isNew = getActionForm(state)?.while.some(
    ({ type, isUntouched }) => type === actionTypes.SCHEDULE && !isUntouched,
  );
  const chosen = getActionFormSchedule(state);
  if (chosen || !isNew) return chosen;
  return formatSchedule("ACTION", getConfigJS(state, "actions:defaultSchedule") as typeof chosen);
}

export function* saveActionNameSaga({ payload, meta }: ReturnType<typeof actions.saveActionName>) {
  const stored = yield* select(getActionForm);
  const { save } = yield* select((state: RootState) => state.actionEditor.saving);
  // The store takes no name that is too short, and no second press.
  if (!stored || save !== meta.save) return;
  const region = yield* select(getIconLocaleSuffix);
  const isQPX1User = yield* select(hasQPX1Thermostat);
  const withWeek = updateEventSchedule(yield* select(getWeek));
  const form = { ...stored, name: payload.name };
  if (form.status === "new") {
    yield* put(actions.attemptCreateAction(withWeek(formToNewAction(region, isQPX1User)(form)), { save }));
    return;
  }
  const body = formToEditAction({ actionId: form.id ?? "", form, region, isQPX1User });
  const wanted = { ...withWeek(body), templateId: form.template.id };
  yield* put(actions.attemptEditAction(wanted, { save, from: form.stored }));
}

export const actionEditorSagas = [
  watchEvery(actions.attemptCreateAction, attemptCreateCorvelAction),
  watchEvery(actions.finishCreation, finishCreationSaga),
  watchEvery(actions.endAttemptCreateAction, checkCreation),
  watchEvery(actions.saveActionName, saveActionNameSaga),
];
