import { useEffect, useMemo, useState } from "react";
import { useDispatch } from "react-redux";
import type { JourneyDocument } from "@/api/troubleshooting";
import { useTrackView } from "@/components/analytics/use-track-view";
import { ChatPage, LoadingChatPage } from "@/parts/chat/chat-page";
import { type Chat, useChatJourney } from "@/parts/chat/use-chat-journey";
import type { Fault } from "@/state/boiler-monitor/faults";
import { trackingScreens } from "@/state/boiler-monitor/tracking";
import type { Send } from "@/state/journeys/chart";
import type { JourneyState } from "@/state/journeys/run-chart";
import { leaveTroubleshooting, loadTroubleshooting } from "@/state/troubleshooting/actions";
import { BookZevEngineer } from "../book-zev-engineer";
import { buildChart, closeJourney, machineActions } from "./chart";
import { states, transitions } from "./constants";

const SCREEN = trackingScreens.startTroubleshooting;
const toAttributes = (troubleshootingJourney?: string) => ({
  troubleshootingEventAttributes: { troubleshootingJourney },
});

interface TroubleshootingHSGFullProps {
  current: JourneyState;
  send: Send;
  chat: Chat;
  alert: Fault;
}

/** The questions, and over them the offer to call an engineer. */
export const TroubleshootingHSGFull = ({ current, send, chat, alert }: TroubleshootingHSGFullProps) => (
  <ChatPage
    chat={chat}
    close={closeJourney}
    trackingScreenId={SCREEN}
    trackingEventAttributes={toAttributes(alert.treatment)}
  >
    <BookZevEngineer
      isModalVisible={current.value === states.BOOK_ZEV_ENGINEER}
      close={closeJourney}
      submit={() => send(transitions.SUBMIT, { answers: chat.data })}
      troubleshootingJourney={alert.troubleshootingJourney}
    />
  </ChatPage>
);

interface TroubleshootingProps {
  /** Of the boiler monitor. */
  id: string;
  /** The fault that the questions are about. */
  alert: Fault;
}

export function TroubleshootingChat({ id, alert, data }: TroubleshootingProps & { data: JourneyDocument }) {
  const [chart] = useState(() => buildChart(data, { deviceId: id, alert }));
  const { state, send, chat } = useChatJourney(chart, { implementations: { actions: machineActions } });
  return <TroubleshootingHSGFull current={state} send={send} chat={chat} alert={alert} />;
}

/** Helps with a fault that the boiler monitor has found. */
export function Troubleshooting({ id, alert }: TroubleshootingProps) {
  const dispatch = useDispatch();
  const [journey, setJourney] = useState<JourneyDocument>();
  const { troubleshootingJourney: path } = alert;
  useTrackView(
    SCREEN,
    useMemo(() => toAttributes(path), [path]),
  );
  useEffect(() => {
    dispatch(
      loadTroubleshooting({ path, deviceId: id, version: "", callback: setJourney, leave: closeJourney }),
    );
    return () => void dispatch(leaveTroubleshooting());
  }, [path, id, dispatch]);
  if (!journey) return <LoadingChatPage close={closeJourney} />;
  return <TroubleshootingChat id={id} alert={alert} data={journey} />;
}
