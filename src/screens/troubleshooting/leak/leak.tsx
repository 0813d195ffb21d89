/*
 * Runs the leak journey and draws the page for its current state. The props and stored settings
 * become the chart's context, and the chat hook hands back the state, the way to send transitions
 * and the chat so far. The intro, the free-text answer and the plumber page have components of
 * their own; the other states share the chat page.
 */
import { DateTime } from "luxon";
import { useState } from "react";
import { ChatPage } from "@/parts/chat/chat-page";
import { type Chat, useChatJourney } from "@/parts/chat/use-chat-journey";
import { getConfig } from "@/state/config/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import type { JourneyState } from "@/state/journeys/run-chart";
import { useStored } from "@/state/use-stored";
import { leaveJourney, machineActions } from "./actions";
import { CallPlumber } from "./call-plumber";
import { chart } from "./chart";
import { states, type TransitionName, transitions } from "./constants";
import { Intro } from "./intro";
import { UserDefined } from "./user-defined";

/** The questions about a leak. */
export const TroubleshootingLeak = ({ chat }: { chat: Chat }) => (
  <ChatPage chat={chat} close={leaveJourney} trackingScreenId="leak.troubleshooting" />
);

/**
 * States named here must also have a case in the switch below, or they would fall through to the
 * chat page.
 */
const hasOwnPage = ({ name }: JourneyState) => name === states.OTHER || name === states.CALL_PLUMBER;

interface TroubleshootingProps {
  /** Of the leak sensor. */
  deviceId: string;
  currentEventId: string;
  /** When it began, in milliseconds. */
  eventTime: number;
  logType: string;
}

/** Finds out with the user where water leaks, and what to do about it. */
export function Troubleshooting({ deviceId, currentEventId, eventTime, logType }: TroubleshootingProps) {
  const zone = useStored(getHomeZone);
  const hasPlumbers = Boolean(useStored(getConfig, "troubleshooting:plumberNumberQK"));
  // The initializer runs on the first render only, so the context keeps its first values even if
  // props or settings change later. The time is turned into UTC text: 0 becomes
  // 1970-01-01T00:00:00.000Z in any zone. Luxon gives null for an invalid date, hence the
  // fallback.
  const [context] = useState(() => ({
    deviceId,
    eventId: currentEventId,
    eventType: logType,
    eventTime: DateTime.fromMillis(eventTime, { zone }).toUTC().toISO() ?? "",
    hasPlumbers,
  }));
  const { state, previous, send, chat } = useChatJourney(chart, {
    context,
    implementations: { actions: machineActions },
    hasOwnPage,
  });
  // Going back is an ordinary transition that bears the name of the previous state, so the chart
  // must accept that name in the current state.
  const page = { send, data: chat.data, goBack: () => send((previous?.name ?? "") as TransitionName) };
  switch (state.name) {
    case states.INTRO:
      return (
        <Intro
          eventType={logType}
          eventTime={eventTime}
          tz={zone}
          launchTroubleshooting={() => send(transitions.START)}
          ignore={() => send(transitions.IGNORE)}
          isIgnoring={state.context.isSaving}
          close={leaveJourney}
        />
      );
    case states.OTHER:
      return <UserDefined {...page} current={state} />;
    case states.CALL_PLUMBER:
      return <CallPlumber {...page} />;
    default:
      return <TroubleshootingLeak chat={chat} />;
  }
}
