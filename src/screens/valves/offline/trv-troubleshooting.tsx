import { useEffect, useState } from "react";
import { useDispatch, useStore } from "react-redux";
import { ChatPage } from "@/parts/chat/chat-page";
import { CloseModal } from "@/parts/chat/close-modal";
import { useChatJourney } from "@/parts/chat/use-chat-journey";
import { contactOptions, getContact } from "@/parts/support/contact";
import { keepScreenOn } from "@/phone/screen-lock";
import { trackView } from "@/state/analytics/actions";
import { getConfigText } from "@/state/config/selectors";
import { getDeviceById } from "@/state/devices/selectors";
import type { RootState } from "@/state/root-reducer";
import { getTrvDeviceIdFromProduct } from "@/state/valves/readers";
import { type RunLiveChat, useLiveChatRunner } from "../use-live-chat-runner";
import { implementations, trvOfflineMachine } from "./chart";

const SCREEN = "trv.offline.troubleshooting";

function createChart(state: RootState, productId: string, runLiveChat: RunLiveChat) {
  const deviceId = getTrvDeviceIdFromProduct(state, productId);
  const device = getDeviceById(state, { id: deviceId });
  const contact = getContact(state, { contactOptions: Object.values(contactOptions) });
  return trvOfflineMachine(device?.state.name ?? "", contact, {
    deviceId,
    type: device?.type,
    model: device?.props.model,
    user: contact.user,
    runLiveChat,
    changeBatteriesFAQUrl: getConfigText(state, "help:changeBatteriesFAQUrl"),
    resetValveFAQUrl: getConfigText(state, "help:resetValveFAQUrl"),
  });
}

interface TRVTroubleshootingProps {
  /** Of the product that controls the valve. */
  id: string;
}

/** Brings an offline valve back with its user: by new batteries, a restart or a reset. */
export function TRVTroubleshooting({ id }: TRVTroubleshootingProps) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const [runLiveChat] = useLiveChatRunner();
  // The valve may change while the user is at it.
  const [chart] = useState(() => createChart(getState(), id, runLiveChat));
  const { state, send, chat } = useChatJourney(chart, { implementations });
  const { name: step } = state;
  useEffect(() => keepScreenOn(), []);
  useEffect(() => {
    dispatch(trackView(SCREEN, { troubleshootingEventAttributes: { step } }));
  }, [step, dispatch]);

  const [isAskedToQuit, setIsAskedToQuit] = useState(false);
  const quit = () => send("QUIT");
  const isAtEnd = ["BACK_ONLINE", "BACK_AFTER_RESET", "STILL_OFFLINE"].includes(step);
  return (
    <ChatPage chat={chat} close={isAtEnd ? quit : () => setIsAskedToQuit(true)} trackingScreenId={SCREEN}>
      <CloseModal
        isOpen={isAskedToQuit && !isAtEnd}
        isQuitButtonLoading={state.isDone}
        onQuit={quit}
        onClose={() => setIsAskedToQuit(false)}
      />
    </ChatPage>
  );
}
TRVTroubleshooting.options = { popGesture: false };
