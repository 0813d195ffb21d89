import { screenIds } from "@/navigation/screen-ids";
import { showDialog } from "@/phone/dialogs";
import type { Effect, JourneyContext, Transitions } from "@/state/journeys/chart";
import { defineJourney } from "@/state/journeys/journey";
import { formatMessage } from "@/texts/format-message";
import { createBridge, leaveHueBridge, pairWithBridge, searchForBridge } from "./actions";
import { quitMessages as messages } from "./messages";

type Ways = Readonly<Record<string, Transitions<JourneyContext>>>;

const to = (target: string) => ({ target, actions: "navigatePushOrPop" });
const QUIT = { target: "FINISHED", actions: "navigatePopToInstallDevices" };

/** Where the bridge's status leads, wherever the user waits for it. */
const onward: Ways = {
  NEXT: to("AUTHENTICATION_REQUIRED"),
  AUTHENTICATED: to("AUTHENTICATED"),
  NOT_AUTHENTICATED_AGAIN: to("NOT_AUTHENTICATED_AGAIN"),
};

/** The user can try again, or give up. */
const afterFailure: Ways = {
  ...onward,
  NOT_FOUND: to("NOT_FOUND"),
  PAIR: { actions: "pair" },
  SEARCH: { actions: "searchForBridge" },
  BACK: { target: "CANCEL_INSTALLATION", actions: "cancelInstallation" },
};

const cancelInstallation: Effect<JourneyContext> = async ({ dispatch }, _, { send }) => {
  const answer = await showDialog({
    title: formatMessage(messages.title),
    message: formatMessage(messages.text),
    buttons: [formatMessage(messages.stay), formatMessage(messages.quit)],
  });
  if (answer !== 1) return;
  dispatch?.(leaveHueBridge({ isQuit: true }));
  send("FINISH");
};

/** Links a light bridge of another maker. Its status, which the screens follow, leads the user on. */
export const installHueBridge = defineJourney<JourneyContext>(
  {
    id: "installHueBridgeMachine",
    initial: "INTRO",
    context: { dispatch: null },
    states: {
      INTRO: { screen: screenIds.installPhilipsHue, on: { NEXT: to("CONNECTING") } },
      CONNECTING: {
        screen: screenIds.installHueBridgeConnecting,
        on: {
          NEXT: { target: "SEARCHING", actions: ["createBridge", "navigatePushOrPop"] },
          BACK: { target: "INTRO", actions: "navigatePop" },
        },
      },
      SEARCHING: {
        screen: screenIds.installHueBridgeSearching,
        on: { ...onward, NOT_FOUND: to("NOT_FOUND"), PAIR: { actions: "pair" } },
      },
      AUTHENTICATION_REQUIRED: {
        screen: screenIds.installHueBridgeAuthRequired,
        on: {
          NEXT: to("AUTHENTICATED"),
          NOT_AUTHENTICATED_AGAIN: to("NOT_AUTHENTICATED_AGAIN"),
          FINISH: QUIT,
        },
      },
      NOT_AUTHENTICATED_AGAIN: { screen: screenIds.installHueBridgeNotAuthenticated, on: afterFailure },
      NOT_FOUND: { screen: screenIds.installHueBridgeNotFound, on: afterFailure },
      // Whoever stays is on the page that they were on.
      CANCEL_INSTALLATION: { on: { ...afterFailure, FINISH: QUIT } },
      AUTHENTICATED: {
        screen: screenIds.installHueBridgeInstalled,
        on: { FINISH: { target: "FINISHED", actions: "navigatePopToRoot" } },
      },
      FINISHED: { type: "final" },
    },
  },
  {
    entry: screenIds.installPhilipsHue,
    actions: {
      createBridge: ({ dispatch }) => dispatch?.(createBridge()),
      pair({ dispatch }, { id }) {
        if (id) dispatch?.(pairWithBridge({ bridgeId: id }));
      },
      // A bridge that could never be made is made now.
      searchForBridge: ({ dispatch }, { bridgeId }) =>
        dispatch?.(bridgeId ? searchForBridge({ bridgeId }) : createBridge()),
      cancelInstallation,
    },
  },
);
