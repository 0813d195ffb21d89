/*
 * Shows the tools for an installation as a list of pictures, with one button that moves the
 * journey on and one that offers a professional instead. The offer opens a sheet over the page and
 * sends nothing to the journey. Whether the sheet is visible is state of this page, so closing it
 * leads back to the same list.
 */
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { toolPictures } from "@/parts/install/drawings";
import { ImageList } from "@/parts/install/image-list";
import { toolMessages as messages } from "@/parts/install/tool-messages";
import { BookEngineerSheet } from "./book-engineer-sheet";
import { Frame, type PageProps } from "./pages";

const tools = [
  { text: messages.screwdriver, image: toolPictures.screwdriver },
  { text: messages.drill, image: toolPictures.drillBits },
  { text: messages.powerDrill, image: toolPictures.powerDrill },
  { text: messages.pencilMarker, image: toolPictures.marker },
  { text: messages.spiritLevel, image: toolPictures.spiritLevel },
];
/**
 * Kept out of `tools` because it depends on the installation; the page puts it last.
 */
const ladder = { text: messages.ladder, image: toolPictures.ladder };

interface ToolsPageProps extends PageProps {
  /**
   * Left out it counts as false and the list has five entries; true makes six, in a new array, so
   * the shared `tools` stays unchanged.
   */
  needsLadder?: boolean;
  /**
   * Handed on to the frame as it is; this page makes no decision by it.
   */
  overrideBackButton?: boolean;
}

/** Whoever lacks them can have a professional do it. */
export function ToolsPage({ send, needsLadder = false, overrideBackButton }: ToolsPageProps) {
  const booking = useModalVisible(false);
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
      <BookEngineerSheet isVisible={booking.isVisible} close={booking.close} />
    </Frame>
  );
}
