import { useEffect, useState } from "react";
import { typeNames } from "@/nodes/profile";
import { ChatPage } from "@/parts/chat/chat-page";
import { type ChatJourney, useChatJourney } from "@/parts/chat/use-chat-journey";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { steadyNow } from "@/phone/clock";
import { type ChargerContext, evTroubleshootingMachine, machineActions, waits } from "./chart";
import { states, transitions } from "./constants";

const TICK = 1000;

/** How much of a wait is over, from 0 to 1. */
function useShareOf(duration?: number): number {
  const [share, setShare] = useState(0);
  useEffect(() => {
    setShare(0);
    if (!duration) return;
    const start = steadyNow();
    const timer = setInterval(() => setShare((steadyNow() - start) / duration), TICK);
    return () => clearInterval(timer);
  }, [duration]);
  return share;
}

interface QuestionnaireProps {
  current: ChatJourney<ChargerContext>["state"];
  send: ChatJourney<ChargerContext>["send"];
  chat: ChatJourney<ChargerContext>["chat"];
  close: () => void;
}

/** The questions about a charger, and the ways to those who can help. */
export const EVChargerTroubleshootingQuestionare = ({ current, send, chat, close }: QuestionnaireProps) => (
  <ChatPage
    chat={chat}
    close={close}
    showCloseIcon
    trackingScreenId="evCharger.troubleshooting"
    percentage={useShareOf(waits[current.name])}
  >
    <ContactActionSheet
      isOpen={current.name === states.CUSTOMER_SERVICE}
      contactOptions={["livechat", "phone", "email"]}
      type={typeNames.EV_CHARGER}
      onCancel={() => send(transitions.NO)}
    />
  </ChatPage>
);

interface JourneyProps extends Pick<ChargerContext, "chargerStatus" | "startFromHelp"> {
  close: () => void;
}

/** Runs the journey from its first question on. */
export function ChargerJourney({ close, ...context }: JourneyProps) {
  const { state, send, chat } = useChatJourney(evTroubleshootingMachine, {
    context,
    implementations: { actions: machineActions },
  });
  useEffect(() => send(transitions.YES), [send]);
  return <EVChargerTroubleshootingQuestionare current={state} send={send} chat={chat} close={close} />;
}
