/*
 * Carries out the side effects that the leak chart names: saving answers, telling the sensor the
 * status, and leaving the page. The effects read what they need from the journey's context and
 * reach the store through its dispatch, which is null in the chart's own context, hence the
 * optional calls. The outcome of an update comes back as an event, CLOSE or NOT_SAVED, so it is
 * the chart that decides whether the page is left or the user can try again.
 */
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { Effect } from "@/state/journeys/chart";
import { saveAnswers, updateLeakStatus } from "@/state/troubleshooting/actions";
import type { LeakContext } from "./chart";
import { actions, transitions } from "./constants";
import { encodeAnswers } from "./encode-answers";

export const leaveJourney = () => void corvelNavigate.pop();

export const machineActions: Record<string, Effect<LeakContext>> = {
  // Without a status there is nothing to tell, and no action goes out.
  [actions.UPDATE_LEAK_STATUS]: ({ dispatch, deviceId, status }) => {
    if (status) dispatch?.(updateLeakStatus({ deviceId, status }));
  },
  // With a status, leaving waits for the sensor: success sends CLOSE, whose action pops the page,
  // and failure sends NOT_SAVED. Without one the page is left at once.
  [actions.UPDATE_LEAK_STATUS_AND_CLOSE]: ({ dispatch, deviceId, status }, _, { send }) => {
    if (!status) leaveJourney();
    // By the time that the sensor has answered, the user may have left.
    const callback = () => send(transitions.CLOSE);
    // NOT_SAVED leads from the CLOSE state back to DONE and ends isSaving, so that the user can
    // press Done again.
    const cancel = () => send(transitions.NOT_SAVED);
    if (status) dispatch?.(updateLeakStatus({ deviceId, status, callback, cancel }));
  },
  // The answers come with the event, not from the context; an event without them is saved as an
  // empty list.
  [actions.SUBMIT_ANSWERS]: (context, { answers = [] }) => {
    // The whole context goes to encodeAnswers with the event's answers laid over it, so the spread
    // has to come first.
    const { dispatch, deviceId, eventId, eventType } = context;
    dispatch?.(
      saveAnswers({ eventType, eventId, deviceId, answers: encodeAnswers({ ...context, answers }) }),
    );
  },
  [actions.CLOSE]: leaveJourney,
};
