import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { WidthContainer } from "@/components/screen/width-container";
import { LoadingActivity } from "@/components/status/loading-activity";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import CellListComponent from "./cell-list";
import type { Chat } from "./use-chat-journey";

/** The area that holds a chat and fills the screen. */
export const ListContainer = ({ children }: { children: ReactNode }) => (
  <WidthContainer style={styles.list}>{children}</WidthContainer>
);

interface FrameProps {
  /** Leaves the journey, whatever it is at. */
  close: () => void;
  showCloseIcon?: boolean;
}

interface ChatPageProps extends FrameProps {
  chat: Chat;
  trackingScreenId: string;
  /** Sent along with each answer. */
  trackingEventAttributes?: Record<string, unknown>;
  /** How much of a wait is over, from 0 to 1. */
  percentage?: number;
  disableButtons?: boolean;
  /** Lies over the chat. */
  children?: ReactNode;
}

/** What else is wrong at home is told elsewhere. Here it would cover the help. */
const Frame = ({ close, ...frame }: FrameProps & { children: ReactNode }) => (
  <InstallScreenWrapper {...frame} back={close} overrideBackButton includedAlerts={[]} />
);

/** The screen of a journey whose answers can't be taken back. */
export const ChatPage = ({ chat, close, showCloseIcon, children, ...list }: ChatPageProps) => (
  <Frame close={close} showCloseIcon={showCloseIcon}>
    <ListContainer>
      <CellListComponent {...list} {...chat} back={close} />
    </ListContainer>
    {children}
  </Frame>
);

/** The same while the journey is fetched. */
export const LoadingChatPage = (frame: FrameProps) => (
  <Frame {...frame}>
    <View style={styles.list}>
      <LoadingActivity />
    </View>
  </Frame>
);

const styles = StyleSheet.create({ list: { flex: 1, minHeight: 0 } });
