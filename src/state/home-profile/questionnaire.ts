import isUndefined from "lodash/isUndefined";
import omit from "lodash/omit";
import omitBy from "lodash/omitBy";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { injectAsyncSagas } from "@/state/feature-workflows";
import { setHomeProfile } from "@/state/heating-costs/actions";
import { subscriptionErrorStatuses } from "@/state/heating-costs/constants";
import { heatingCostSagas } from "@/state/heating-costs/workflows";
import { eventIds, screenIds as views } from "@/state/heating-onboarding/tracking";
import {
  type Chart,
  type ChartState,
  type Implementations,
  type JourneyContext,
  type JourneyEvent,
  update,
} from "@/state/journeys/chart";
import { type HomeProfilePageType, pageTypes } from "./page-types";

// The answers are collected one by one and saved together, but for those that the home holds already: another phone may
// have changed them meanwhile.

/** As the service takes them. */
interface Answers {
  homeType?: unknown;
  numberOfBedrooms?: unknown;
  numberOfPeople?: unknown;
  yearBuilt?: unknown;
  homeHeating?: unknown;
  waterHeating?: unknown;
  cooking?: unknown;
}
export interface HomeProfileContext extends JourneyContext, Answers {
  /** The questions whose answers the user has left as they were. */
  kept?: HomeProfilePageType[];
}

/** Under which the journey keeps the answer to each question. */
export const answerKeys: Record<HomeProfilePageType, keyof Answers> = {
  TYPE_OF_HOME: "homeType",
  NUMBER_OF_BEDROOMS: "numberOfBedrooms",
  NUMBER_OF_OCCUPANTS: "numberOfPeople",
  YEAR_OF_CONSTRUCTION: "yearBuilt",
  MAIN_HEATING_SOURCE: "homeHeating",
  HOT_WATER_HEATING_SOURCE: "waterHeating",
  COOKER_TYPE: "cooking",
};

const isAnswered = (_: HomeProfileContext, { answer }: JourneyEvent) => answer !== undefined;

const ask = (type: HomeProfilePageType, place: number): [string, ChartState<HomeProfileContext>] => [
  type,
  {
    on: {
      NEXT: {
        target: pageTypes[place + 1] ?? "SAVING",
        guard: isAnswered,
        actions: update(({ kept = [] }, { answer, isKept }) => ({
          [answerKeys[type]]: answer,
          kept: [...kept.filter((other) => other !== type), ...(isKept ? [type] : [])],
        })),
      },
      BACK: pageTypes[place - 1] ?? "START",
    },
  },
];

/** One screen shows all of it, so that only its ends close a page. */
export const homeProfileMachine: Chart<HomeProfileContext> = {
  id: "homeProfile",
  initial: "START",
  context: { dispatch: null },
  states: {
    START: {
      entry: "LOAD_ASYNC_SAGAS",
      on: { NEXT: pageTypes[0] ?? "SAVING", BACK: { target: "FINISHED", actions: "NAVIGATE_POP" } },
    },
    ...Object.fromEntries(pageTypes.map(ask)),
    SAVING: {
      invoke: {
        src: "SET_HOME_PROFILE",
        onDone: "COMPLETE",
        onError: { target: "FAILED", actions: "SHOW_ERROR_SCREEN" },
      },
    },
    FAILED: { on: { RETRY: "SAVING", BACK: pageTypes.at(-1) ?? "START" } },
    COMPLETE: { on: { NEXT: { target: "FINISHED", actions: "NAVIGATE_POP" } } },
    FINISHED: { type: "final" },
  },
};

export const machineServices = {
  SET_HOME_PROFILE: ({ dispatch, kept = [], ...answers }: HomeProfileContext) =>
    new Promise<void>((resolve, reject) => {
      const touched: Answers = omit(
        answers,
        kept.map((type) => answerKeys[type]),
      );
      const profile = {
        age: touched.yearBuilt,
        bedrooms: touched.numberOfBedrooms,
        cookingFuel: touched.cooking,
        heatingFuel: touched.homeHeating,
        hotWaterFuel: touched.waterHeating,
        occupants: touched.numberOfPeople,
        type: touched.homeType,
      };
      dispatch?.(setHomeProfile({ ...omitBy(profile, isUndefined), resolve, reject }));
      dispatch?.(trackAction(views.homeProfile, eventIds.homeProfileComplete));
    }),
};

export const machineActions = {
  /** The list under its own key, so that each save is sent once. */
  LOAD_ASYNC_SAGAS: () => injectAsyncSagas({ heatingCostSagas }),
  NAVIGATE_POP: () => void corvelNavigate.pop(),
  SHOW_ERROR_SCREEN: (_: HomeProfileContext, { data }: JourneyEvent) => {
    const { message } = (data ?? {}) as Partial<Error>;
    if (message === subscriptionErrorStatuses.HCC_MULTIZONE_USER) {
      void corvelNavigate.push(screenIds.qvAccountMultizoneError);
    }
  },
};

export const questionnaire: Implementations<HomeProfileContext> = {
  actions: machineActions,
  services: machineServices,
};
