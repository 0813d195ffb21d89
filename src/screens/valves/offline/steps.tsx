import type { ContactOption } from "@/parts/support/contact";
import { contactOptionMessages } from "@/parts/support/contact-messages";
import { ValveDrawing } from "@/parts/valves/drawings";
import { installTrvMessages } from "@/state/install-trv/messages";
import type { ChatAnswer, ChatItem } from "@/state/troubleshooting/chat-items";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { messages } from "./messages";

const answer = (message: MessageDescriptor, transition: string): ChatAnswer => ({ message, transition });
const done = answer(general.done, "NEXT");
const resetHelp = answer(messages.resetHelp, "HELP");
const goToDashboard = answer(messages.goToDashboard, "QUIT");

const contactAnswers: Record<ContactOption, ChatAnswer> = {
  livechat: answer(contactOptionMessages.liveChat, "CONTACT"),
  phone: answer(contactOptionMessages.call, "CONTACT"),
  email: answer(contactOptionMessages.email, "CONTACT"),
};

/** What the chat says at each step about the valve of that name, and how the support can be reached in the end. */
export function describeSteps(name: string, way?: ContactOption) {
  const backOnline = { ...messages.backOnline, values: { name } };
  // Until then it doesn't heat.
  const leavesInstallMode = { ...installTrvMessages.endMountingInfo, values: { deviceCount: 1 } };
  const steps = {
    CHECK_DISPLAY: {
      text: [{ ...messages.intro, values: { name } }, messages.checkDisplay],
      answers: [answer(general.yes, "YES"), answer(general.no, "NO")],
    },
    CHANGE_BATTERIES: {
      text: messages.changeBatteries,
      tooltip: {
        description: messages.batteries,
        image: <ValveDrawing name="batteries" size={140} />,
        isImageInline: true,
      },
      answers: [answer(messages.changeBatteriesHelp, "HELP"), done],
    },
    RESTART: { text: messages.restart, answers: [done] },
    WAIT_FOR_RESTART: { text: messages.waitForRestart, showProgress: true },
    RESET: { text: messages.reset, answers: [resetHelp, answer(messages.ready, "NEXT")] },
    WAIT_FOR_RESET: { text: messages.waitForReset, showProgress: true, answers: [resetHelp] },
    BACK_ONLINE: { text: backOnline, answers: [goToDashboard] },
    BACK_AFTER_RESET: { text: [backOnline, leavesInstallMode], answers: [goToDashboard] },
    STILL_OFFLINE: {
      text: messages.stillOffline,
      answers: [...(way ? [contactAnswers[way]] : []), goToDashboard],
    },
  } satisfies Record<string, ChatItem>;
  return steps as Record<keyof typeof steps, ChatItem>;
}
export type StepName = keyof ReturnType<typeof describeSteps>;
