/*
 * Loads what is known about a heating fault, then the questions for it, and runs them as a chat.
 * Troubleshooting fetches the event first and the journey document second, and shows a loading
 * page until it holds both. Journey then builds a chart from the two and hands it to
 * useChatJourney, whose state decides what is on screen: the chat, the chat with the call offer
 * over it, or the booking page. Both offers send SUBMIT back into the same journey, and
 * closeJourney is the way out of every page here.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { useDispatch } from "react-redux";
import type { HeatingEvent } from "@/api/mordell-requests";
import type { JourneyDocument } from "@/api/troubleshooting";
import { typeNames } from "@/nodes/profile";
import { ChatPage, LoadingChatPage } from "@/parts/chat/chat-page";
import { type Chat, useChatJourney } from "@/parts/chat/use-chat-journey";
import type { Send } from "@/state/journeys/chart";
import type { JourneyState } from "@/state/journeys/run-chart";
import {
  leaveTroubleshooting,
  loadTroubleshooting,
  loadTroubleshootingData,
} from "@/state/troubleshooting/actions";
import { BookFixwellPros } from "./book-fixwell-pros";
import { CallEngineer } from "./call-engineer";
import { buildChart, closeJourney, machineActions } from "./chart";
import { states, transitions } from "./constants";

interface TroubleshootingHeatingFailureProps {
  /**
   * Its value is compared with the CALL_ENGINEER_QK state, so the modal opens and closes with the
   * journey and keeps no flag of its own.
   */
  current: JourneyState;
  send: Send;
  /**
   * Its data goes along as the answers when the modal submits.
   */
  chat: Chat;
}

/** The questions, and over them the offer to call somebody. */
export const TroubleshootingHeatingFailure = ({
  current,
  send,
  chat,
}: TroubleshootingHeatingFailureProps) => (
  <ChatPage chat={chat} close={closeJourney} trackingScreenId="heatingTroubleshooting">
    <CallEngineer
      isModalVisible={current.value === states.CALL_ENGINEER_QK}
      close={closeJourney}
      submit={() => send(transitions.SUBMIT, { answers: chat.data })}
    />
  </ChatPage>
);

interface JourneyProps {
  id: string;
  event: HeatingEvent;
  journey: JourneyDocument;
}

/**
 * Mounted only once the event and the journey are both there, because the chart is built from them
 * on the first render.
 */
function Journey({ id, event, journey }: JourneyProps) {
  // The initialiser runs once per mount. Building the chart in the render body would hand
  // useChatJourney a new chart each time.
  const [chart] = useState(() => buildChart(journey, { deviceId: id, event }));
  const { state, send, chat } = useChatJourney(chart, { implementations: { actions: machineActions } });
  // Booking takes the whole page in place of the chat, whereas the call offer lies over it.
  if (state.value !== states.FIXWELL_PROS_BOOKING) {
    return <TroubleshootingHeatingFailure current={state} send={send} chat={chat} />;
  }
  // The answers are taken from the event that the state carries, not from the chat data as in the
  // modal, and are undefined if there is no such event.
  const submit = () => send(transitions.SUBMIT, { answers: state.event?.answers });
  return <BookFixwellPros submit={submit} close={closeJourney} />;
}

/** Helps with a zone whose heating has failed. */
export function Troubleshooting({ id }: { id: string }) {
  const dispatch = useDispatch();
  const [event, setEvent] = useState<HeatingEvent>();
  const [journey, setJourney] = useState<JourneyDocument>();
  // As an effect event, this can use the current dispatch and setters without being a dependency,
  // so a new render does not start the loading again.
  const load = useEffectEvent((deviceId: string) => {
    dispatch(
      loadTroubleshootingData({
        deviceId,
        deviceType: typeNames.HEATING,
        // Runs when the data has arrived. The second request starts in here, which is what puts
        // the two in order.
        callback(found) {
          // Narrows the result to a heating event. Anything without an eventType stops here,
          // before the journey is asked for.
          if (!("eventType" in found)) return;
          setEvent(found);
          // One after the other, so that the user is asked once whether to try again.
          dispatch(
            loadTroubleshooting({
              url: "HFM_V1",
              version: "",
              deviceId,
              callback: setJourney,
              leave: closeJourney,
            }),
          );
        },
        leave: closeJourney,
      }),
    );
  });
  // Loads again for another id. The clean-up runs before that and on unmount, and void keeps the
  // result of dispatch from being returned.
  useEffect(() => {
    load(id);
    return () => void dispatch(leaveTroubleshooting());
  }, [id, dispatch]);
  // The event is set before the journey is requested, so there is a time with an event and no
  // journey. Both checks are needed, also for the types passed to Journey.
  if (!event || !journey) return <LoadingChatPage close={closeJourney} />;
  return <Journey id={id} event={event} journey={journey} />;
}
