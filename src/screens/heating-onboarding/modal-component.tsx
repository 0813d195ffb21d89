/*
 * Lays an icon, a heading and up to two paragraphs out in an action sheet with one or two buttons.
 * It keeps no state: the caller decides when the sheet is visible and gets closing and both
 * presses back through its handlers.
 */
import { StyleSheet, View } from "react-native";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/**
 * The title and both bodies are optional, but their text elements are rendered either way, with no
 * content when the message is left out.
 */
interface ModalComponentProps {
  isModalVisible: boolean;
  onClose: () => void;
  title?: MessageDescriptor;
  body1?: MessageDescriptor;
  body2?: MessageDescriptor;
  button1Text: MessageDescriptor;
  /**
   * Passed on as the sheet's save action, although the button itself is given the secondary look.
   */
  button1PressHandler: () => void;
  /** Without it there is one button. */
  button2Text?: MessageDescriptor;
  /**
   * Required even with a single button; whether the second one is asked for depends on button2Text
   * alone.
   */
  button2PressHandler: () => void;
  iconType: IconType;
}

/** Asks the user about a number that was typed. */
export const ModalComponent = (props: ModalComponentProps) => (
  <ModalActionSheet
    isModalVisible={props.isModalVisible}
    onClose={props.onClose}
    buttonText={props.button1Text}
    onSave={props.button1PressHandler}
    isMainButtonSecondary
    withSecondaryButton={Boolean(props.button2Text)}
    secondaryButtonText={props.button2Text}
    onSecondaryPress={props.button2PressHandler}
  >
    <View style={styles.content}>
      <Icon type={props.iconType} size="LARGE" colour={theme.colors.cranberry} />
      <TextMedium5Center role="heading">{props.title}</TextMedium5Center>
      <TextRegular3Center>{props.body1}</TextRegular3Center>
      <TextRegular3Center>{props.body2}</TextRegular3Center>
    </View>
  </ModalActionSheet>
);

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: size.ss5, paddingTop: size.ss5, paddingHorizontal: size.ss8 },
});
