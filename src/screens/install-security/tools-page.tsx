import { useStore } from "react-redux";
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { ImageList } from "@/parts/install/image-list";
import { openLink } from "@/phone/open-link";
import { getConfigText } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { toolPictures } from "./drawings";
import { Frame, type PageProps } from "./pages";
import { bookingMessages, toolMessages as messages } from "./tool-messages";

const tools = [
  { text: messages.screwdriver, image: toolPictures.screwdriver },
  { text: messages.drill, image: toolPictures.drillBits },
  { text: messages.powerDrill, image: toolPictures.powerDrill },
  { text: messages.pencilMarker, image: toolPictures.marker },
  { text: messages.spiritLevel, image: toolPictures.spiritLevel },
];
const ladder = { text: messages.ladder, image: toolPictures.ladder };

interface ToolsPageProps extends PageProps {
  needsLadder?: boolean;
  overrideBackButton?: boolean;
}

/** Whoever lacks them can have a professional do it. */
export function ToolsPage({ send, needsLadder = false, overrideBackButton }: ToolsPageProps) {
  const store = useStore<RootState>();
  const booking = useModalVisible(false);
  const findExpert = () => openLink(getConfigText(store.getState(), "help:findExpertLink"));
  return (
    <Frame send={send} overrideBackButton={overrideBackButton}>
      <ImageList
        title={messages.toolsTitle}
        content={[messages.toolsWarning]}
        options={needsLadder ? [...tools, ladder] : tools}
        buttons={[
          { text: messages.next, onPress: () => send("NEXT") },
          { text: messages.proInstaller, onPress: booking.open, isSecondary: true },
        ]}
      />
      <IconTextActionSheet
        isVisible={booking.isVisible}
        onClose={booking.close}
        icon="SCHEDULE"
        title={bookingMessages.bookEngineer}
        body={bookingMessages.bookEngineerContent}
        buttons={[
          { title: bookingMessages.bookAppointment, action: findExpert },
          { title: bookingMessages.notNow, action: booking.close, Component: Button.Secondary },
        ]}
      />
    </Frame>
  );
}
