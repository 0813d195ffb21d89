import { type ReactNode, useContext, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { Sheet } from "@/components/action-sheet/sheet";
import { Button } from "@/components/button/button";
import { phoneProfile } from "@/phone/profile";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { IsPickerDark } from "./picker";

interface PickerModalProps {
  isModalVisible: boolean;
  title?: MessageDescriptor | string;
  /** Closes the modal; called after `onSave`, too. */
  onClose: () => void;
  onSave?: () => void;
  /** Called in place of `onClose` when the user leaves without a choice. */
  onCancel?: () => void;
  shouldHideDoneButton?: boolean;
  shouldDisableDoneButton?: boolean;
  /** The label of the done button. */
  buttonMessage?: MessageDescriptor | string;
  /** Reaches the edges of the screen. */
  noMargin?: boolean;
  noBottomBorderRadius?: boolean;
  children?: ReactNode;
}

/** Holds pickers, and the button with which the user is done. */
export function PickerModal(props: PickerModalProps) {
  const { isModalVisible, title, onClose, onSave, onCancel = onClose } = props;
  const { buttonMessage = messages.done, noMargin = false, noBottomBorderRadius = false } = props;
  const isDark = useContext(IsPickerDark);
  const finish = () => {
    onSave?.();
    onClose();
  };
  return (
    <Sheet
      isOpen={isModalVisible}
      onClose={onCancel}
      panelStyle={[
        !noMargin && styles.margin,
        !noBottomBorderRadius && styles.roundBottom,
        isDark && styles.dark,
      ]}
    >
      <View style={styles.content}>
        {title && (
          <TextMedium4Center role="heading" style={isDark && styles.darkText}>
            {title}
          </TextMedium4Center>
        )}
        {props.children}
        {!props.shouldHideDoneButton && (
          <Button
            message={buttonMessage}
            onPress={finish}
            isDisabled={props.shouldDisableDoneButton}
            hasNoMargin
          />
        )}
      </View>
    </Sheet>
  );
}

/** Is dark while the phone is. */
export function PickerModalWithDarkMode(props: PickerModalProps) {
  const { isDarkMode } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  return (
    <IsPickerDark value={isDarkMode}>
      <PickerModal {...props} />
    </IsPickerDark>
  );
}

const styles = StyleSheet.create({
  content: { gap: size.ss6, paddingHorizontal: size.ss8 },
  margin: { width: "auto", alignSelf: "stretch", margin: size.ss4 },
  roundBottom: { borderBottomLeftRadius: size.ss8, borderBottomRightRadius: size.ss8 },
  dark: { backgroundColor: theme.colors.midnight },
  darkText: { color: theme.colors.white },
});
