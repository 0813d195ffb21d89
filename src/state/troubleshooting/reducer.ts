import { createReducer } from "@reduxjs/toolkit";
import type { AnsweredQuestion, Identity, JourneyStep } from "@/api/troubleshooting";
import * as actions from "./actions";
import { ASYNC_PROCESS_UPDATE_INTERVAL, TRV_ACQUISITION_TIMEOUT } from "./constants";

export interface TroubleshootingState {
  /** Those of the journey that was loaded last, by their ids. */
  steps: Record<string, JourneyStep>;
  version: Identity | null;
  /** The event that a journey is about. */
  latestEventData: { failureId?: string; type?: string; timestamp?: string | number };
  isLoadingData: boolean;
  isLoadingSteps: boolean;
  isAnswersSubmitting: boolean;
  savedAnswers: { questions: AnsweredQuestion[] } | null;
  /** How much of an asynchronous step is over, from 0 to 1. */
  asyncProcessPercentage: number;
  /** In milliseconds. */
  asyncProcessTimeElapsed: number;
  failureCode: string;
}

export const initialState: TroubleshootingState = {
  steps: {},
  version: null,
  latestEventData: {},
  isLoadingData: false,
  isLoadingSteps: false,
  isAnswersSubmitting: false,
  savedAnswers: null,
  asyncProcessPercentage: 0,
  asyncProcessTimeElapsed: 0,
  failureCode: "",
};

/** By id. Of two with the same id, the later one counts. */
export const transformSteps = (steps: readonly JourneyStep[]): TroubleshootingState["steps"] =>
  Object.fromEntries(steps.map((step) => [String(step.id ?? ""), step]));

const TICK_SHARE = 0.01;

/** What the journeys that help with faults load, and what they have in common. */
export const troubleshooting = createReducer(initialState, (builder) => {
  builder
    .addCase(actions.loadTroubleshootingData, (state) => {
      state.latestEventData = {};
      state.isLoadingData = true;
    })
    .addCase(actions.receiveTroubleshootingData, (state, { payload }) => {
      const { failureId, type, timestamp } = payload;
      state.latestEventData = { failureId, type, timestamp };
      state.isLoadingData = false;
    })
    .addCase(actions.loadTroubleshooting, (state) => {
      state.steps = {};
      state.isLoadingSteps = true;
    })
    .addCase(actions.receiveTroubleshootingSteps, (state, { payload: { steps, version } }) => {
      state.steps = transformSteps(steps);
      state.version = version ?? null;
      state.isLoadingSteps = false;
    })
    .addCase(actions.receiveTroubleshootingStepsError, (state) => {
      state.isLoadingSteps = false;
    })
    .addCase(actions.saveAnswers, (state) => {
      state.isAnswersSubmitting = true;
    })
    .addCase(actions.answersSubmitted, (state) => {
      state.isAnswersSubmitting = false;
    })
    .addCase(actions.receiveSavedAnswers, (state, { payload }) => {
      state.savedAnswers = payload.answers;
    })
    .addCase(actions.clearSavedAnswers, (state) => {
      state.savedAnswers = null;
    })
    .addCase(actions.updateAsyncProcess, (state, { payload: { appInactiveMs } }) => {
      const isTick = appInactiveMs === undefined;
      state.asyncProcessTimeElapsed += isTick ? ASYNC_PROCESS_UPDATE_INTERVAL : appInactiveMs;
      state.asyncProcessPercentage += isTick ? TICK_SHARE : appInactiveMs / TRV_ACQUISITION_TIMEOUT;
    })
    .addCase(actions.resetAsyncProcess, (state) => {
      state.asyncProcessTimeElapsed = 0;
      state.asyncProcessPercentage = 0;
    });
});
