import type { AnsweredQuestion } from "@/api/troubleshooting";
import type { RootState } from "@/state/root-reducer";

const NO_QUESTIONS: AnsweredQuestion[] = [];

export const getIsLoadingData = ({ troubleshooting }: RootState) => troubleshooting.isLoadingData;
export const getIsLoadingSteps = ({ troubleshooting }: RootState) => troubleshooting.isLoadingSteps;

const getLatestEvent = ({ troubleshooting }: RootState) => troubleshooting.latestEventData;
export const getLatestEventId = (state: RootState) => getLatestEvent(state).failureId || "";
export const getLatestEventType = (state: RootState) => getLatestEvent(state).type || "";
export const getLatestEventTimestamp = (state: RootState) => getLatestEvent(state).timestamp || "";

/** Of the journey that was loaded last. */
export const getVersion = ({ troubleshooting }: RootState) => troubleshooting.version ?? undefined;
export const getFailureCode = ({ troubleshooting }: RootState) => troubleshooting.failureCode;
export const getAnswerSubmittingStatus = ({ troubleshooting }: RootState) =>
  troubleshooting.isAnswersSubmitting;
export const getSavedAnswers = ({ troubleshooting }: RootState) =>
  troubleshooting.savedAnswers?.questions ?? NO_QUESTIONS;

/** How much of an asynchronous step is over, from 0 to 1. */
export const getAsyncProcessPercentage = ({ troubleshooting }: RootState) =>
  troubleshooting.asyncProcessPercentage;
export const getAsyncProcessTimeElapsed = ({ troubleshooting }: RootState) =>
  troubleshooting.asyncProcessTimeElapsed;
