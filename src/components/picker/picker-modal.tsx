import { type ReactNode, useRef, useState } from "react";
import { flushSync } from "react-dom";
import { StyleSheet, View } from "react-native";
import { Sheet } from "@/components/action-sheet/sheet";
import { Button } from "@/components/button/button";
import { messages } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextMedium4Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { Wheels } from "./wheels";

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
  const [wheels] = useState(() => new Set<() => void>());
  // A wheel that comes to rest by that gives its owner a new value, and the owner another `onSave`.
  const isDisabled = props.shouldDisableDoneButton;
  const latest = useRef({ onSave, onClose, isDisabled });
  latest.current = { onSave, onClose, isDisabled };
  const finish = () => {
    // What stands in the middle counts, also of a wheel that still turns.
    for (const settle of wheels) flushSync(settle);
    if (latest.current.isDisabled) return;
    latest.current.onSave?.();
    latest.current.onClose();
  };
  return (
    <Sheet
      isOpen={isModalVisible}
      onClose={onCancel}
      panelStyle={[!noMargin && styles.margin, !noBottomBorderRadius && styles.roundBottom]}
    >
      <View style={styles.content}>
        {title && <TextMedium4Center role="heading">{title}</TextMedium4Center>}
        <Wheels value={wheels}>{props.children}</Wheels>
        {!props.shouldHideDoneButton && (
          <Button message={buttonMessage} onPress={finish} isDisabled={isDisabled} hasNoMargin />
        )}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: size.ss6, paddingHorizontal: size.ss8 },
  margin: { ...css({ width: `calc(100% - ${2 * size.ss4}px)` }), margin: size.ss4 },
  roundBottom: { borderBottomLeftRadius: size.ss8, borderBottomRightRadius: size.ss8 },
});
