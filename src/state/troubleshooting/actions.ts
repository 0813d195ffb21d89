import { createAction } from "@reduxjs/toolkit";
import type { StreamEvent } from "@/api/event-streams";
import type { HeatingEvent } from "@/api/mordell-requests";
import type {
  AnsweredQuestion,
  AnswersRecord,
  Identity,
  JourneyAnswer,
  JourneyDocument,
} from "@/api/troubleshooting";
import type { DeviceItem } from "@/nodes/types";

const PREFIX = "corvel/troubleshooting";

/** What a journey is about. */
export type DeviceEvent = HeatingEvent | StreamEvent;

interface EventOfDevice {
  eventType: string;
  eventId: string;
  deviceId: string;
}

/** The journey that asks. */
interface Asking<Result> {
  callback?: (result: Result) => void;
  /** Closes it, when there is nothing that it could show. Without this the topmost modal is closed. */
  leave?: () => void;
}

/** Finds the last event of a device. */
export const loadTroubleshootingData = createAction<
  Asking<DeviceEvent> & { deviceId: string; deviceType: string }
>(`${PREFIX}/LOAD_TROUBLESHOOTING_DATA`);
export const receiveTroubleshootingData = createAction<{
  failureId: string;
  type: string;
  timestamp: string | number;
}>(`${PREFIX}/RECEIVE_TROUBLESHOOTING_DATA`);

/** Fetches a journey by its path, by its url, or by the device that it helps with. */
export const loadTroubleshooting = createAction<
  Asking<JourneyDocument> & {
    path?: string;
    url?: string;
    /** Of the journey's address, with a slash at its end; or empty. */
    version?: string;
    /** Ends the url that follows from the device. */
    troubleshootingFragment?: string;
    deviceId: string;
  }
>(`${PREFIX}/LOAD_TROUBLESHOOTING`);
export const receiveTroubleshootingSteps = createAction<JourneyDocument>(
  `${PREFIX}/RECEIVE_TROUBLESHOOTING_STEPS`,
);
export const receiveTroubleshootingStepsError = createAction(`${PREFIX}/RECEIVE_TROUBLESHOOTING_STEPS_ERROR`);
/** The journey was closed. Nobody waits for what it has asked for. */
export const leaveTroubleshooting = createAction(`${PREFIX}/LEAVE_TROUBLESHOOTING`);

/** A step as it was answered. */
export interface AnsweredStep {
  id?: Identity;
  text?: string;
  next?: readonly Pick<JourneyAnswer, "answer">[];
  timestamp?: string;
  /** The place of the answer in `next`. */
  answer?: number;
  /** What the user has typed instead. */
  userInput?: string;
}

/** Ends a journey that the platform has defined. */
export const submitAnswers = createAction<
  Omit<EventOfDevice, "deviceId"> & {
    /** Without a device there is nothing to save. */
    deviceId?: string;
    /** What the journey has done about the event. */
    action?: string;
    answers: readonly AnsweredStep[];
    eventTime: string | number;
    /** Takes the place of closing the topmost modal. */
    callback?: () => void;
  }
>(`${PREFIX}/SUBMIT_ANSWERS`);

/** Keeps with an event how its journey went. */
export const saveAnswers = createAction<EventOfDevice & { answers: AnswersRecord }>(`${PREFIX}/SAVE_ANSWERS`);
/** The save has ended, whether it worked or not. */
export const answersSubmitted = createAction(`${PREFIX}/ANSWERS_SUBMITTED`);
export const getSavedAnswers = createAction<EventOfDevice>(`${PREFIX}/GET_SAVED_ANSWERS`);
export const receiveSavedAnswers = createAction<{ answers: { questions: AnsweredQuestion[] } }>(
  `${PREFIX}/RECEIVE_SAVED_ANSWERS`,
);
export const clearSavedAnswers = createAction(`${PREFIX}/CLEAR_SAVED_ANSWERS`);

/** Tells a leak sensor what the user has found out. */
export const updateLeakStatus = createAction<{
  deviceId: string;
  status?: string;
  /** Called once the home shows it. */
  callback?: () => void;
  /** Called when it has failed and the user doesn't want to try again. */
  cancel?: () => void;
}>(`${PREFIX}/UPDATE_LEAK_STATUS`);

// What a journey about offline devices asks of the home. Each request is answered.

interface Answered<Result = void> {
  resolve: (result: Result) => void;
  reject: (error?: unknown) => void;
}

/** Reads the home's devices anew. */
export const readDevices = createAction<Answered<{ devices: DeviceItem[] }>>(`${PREFIX}/READ_DEVICES`);
/** Opens the hub for devices that were reset, or closes it again. */
export const putHubInPairing = createAction<
  Answered & { deviceType: string; hubid?: string; discovery: boolean }
>(`${PREFIX}/PUT_HUB_IN_PAIRING`);
export const PUT_HUB_IN_PAIRING = putHubInPairing.type;
/** The hub has been open for long enough. */
export const closeHub = createAction(`${PREFIX}/CLOSE_HUB`);

/** A tick of an asynchronous step; with the time for which the app was away, all of that. */
export const updateAsyncProcess = createAction(
  `${PREFIX}/UPDATE_ASYNC_PROCESS`,
  (passed: { appInactiveMs?: number } = {}) => ({ payload: passed }),
);
export const resetAsyncProcess = createAction(`${PREFIX}/RESET_ASYNC_PROCESS`);
