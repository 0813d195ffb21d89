/*
 * Explains the two water alerts in full-screen modals. Both exported modals hand their props to
 * DurationModal and differ in the table of texts they add.
 */
import { ScrollView, StyleSheet } from "react-native";
import { TextContent } from "@/components/hero/text-content";
import { FullScreenModalNative } from "@/components/pages/full-screen-modal";
import { WidthContainer } from "@/components/screen/width-container";
import { highMessages, lowMessages } from "@/parts/leak-sensor/messages";
import { size, theme } from "@/theme/theme";

/**
 * The id is passed through to the full-screen modal untouched.
 */
interface ModalProps {
  componentId?: string;
}

/**
 * The type of texts is taken from highMessages, so lowMessages must keep the same keys or the
 * build fails. The texts are given after the spread props and therefore win over them.
 */
const DurationModal = ({ componentId, texts }: ModalProps & { texts: typeof highMessages }) => (
  <FullScreenModalNative componentId={componentId} closeButtonColor={theme.colors.black}>
    <ScrollView style={styles.page}>
      <WidthContainer style={styles.content}>
        <TextContent title={texts.modalTitle} body={[texts.modalContent]} />
      </WidthContainer>
    </ScrollView>
  </FullScreenModalNative>
);

/** Explains the alerts about water that runs on. */
export const NotificationSetupHighModal = (props: ModalProps) => (
  <DurationModal {...props} texts={highMessages} />
);
/** Explains those about drips. */
export const NotificationSetupLowModal = (props: ModalProps) => (
  <DurationModal {...props} texts={lowMessages} />
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.white },
  content: { paddingTop: 100, paddingHorizontal: size.ss6, paddingBottom: size.ss8 },
});
