import { type ComponentType, useState } from "react";
import CellListComponent from "@/parts/chat/cell-list";
import { ListContainer } from "@/parts/chat/chat-page";
import { CallUsModal } from "@/parts/support/call-us-modal";
import type { JourneyState } from "@/state/journeys/run-chart";
import {
  type ChatItem,
  type ChatList,
  findLastAnswered,
  getMetadataFromMachineState,
  withAnswer,
  withItem,
} from "@/state/troubleshooting/chat-items";
import type { MessageValues } from "@/texts/messages";
import { Frame, type PageProps } from "./pages";

interface SupportPageProps extends PageProps {
  /** Completes the greeting. */
  values?: MessageValues;
  /** What a turn shows beside its texts, by the name of its state. */
  pictures?: Readonly<Partial<Record<string, ChatItem["tooltip"]>>>;
  /** Offers a call once nothing else has helped. */
  Call?: ComponentType<{ isModalVisible: boolean; close: () => void }>;
}

/** Finds out with the user why a new device shows no light. The chat begins anew each time it is opened. */
export function SupportPage(props: SupportPageProps) {
  const { current, send, values, pictures = {}, Call = CallUsModal } = props;
  const withNext = (list: ChatList, state: JourneyState): ChatList => {
    const item = getMetadataFromMachineState(state);
    if (!item) return list;
    const { headerText } = item;
    const greeting = headerText?.values && { ...headerText, values: { ...headerText.values, ...values } };
    return withItem(list, { ...item, headerText: greeting ?? headerText, tooltip: pictures[state.name] });
  };
  const [data, setData] = useState<ChatList>(() => withNext([], current));
  const [shown, setShown] = useState(current.value);
  if (shown !== current.value) {
    setShown(current.value);
    setData((list) => withNext(list, current));
  }

  const answer = (transition: string | undefined, index: number) => {
    setData((list) => withAnswer(list, index));
    if (transition) send(transition);
  };
  const back = () => send("BACK");
  return (
    <Frame send={send}>
      <ListContainer>
        <CellListComponent
          data={data}
          lastAnsweredItem={findLastAnswered(data)}
          send={answer}
          back={back}
          trackingScreenId="keepward.install.support"
        />
      </ListContainer>
      <Call isModalVisible={current.name === "CALL_US"} close={back} />
    </Frame>
  );
}
