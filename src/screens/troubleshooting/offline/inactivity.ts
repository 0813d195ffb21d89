/*
 * Builds the chat question for a silent user, with two answers whose transitions the journey's
 * screen catches itself.
 */
import type { ChatItem } from "@/state/troubleshooting/chat-items";
import { troubleshootingMessages } from "@/state/troubleshooting/messages";
import { INACTIVITY_QUIT } from "./constants";

export const CONTINUE = "__INACTIVITY_YES_CONTINUE";
export const QUIT = "__INACTIVITY_NO_QUIT";

/**
 * The question names the whole silence until the end: (300,000 + 600,000) / 60,000 gives 15
 * minutes.
 */
const MINUTE = 60_000;

/** Asks who has been silent for so many milliseconds whether to go on. */
export const getInactivityMetaData = (ms: number): ChatItem => ({
  text: {
    ...troubleshootingMessages.hoInactivityThreshold,
    values: { minutes: (ms + INACTIVITY_QUIT) / MINUTE },
  },
  alwaysEnabled: true,
  answers: [
    { message: troubleshootingMessages.hoYes, transition: CONTINUE },
    { message: troubleshootingMessages.hoNo, transition: QUIT },
  ],
});
