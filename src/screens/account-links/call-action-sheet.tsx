/*
 * Draws a sheet with two boxes: a label with a call button above, a cancel button below. The
 * parent owns whether it is open, and the sheet can only ask to be closed through onCancel.
 * Choosing to call asks for that as well and then dispatches callPhone, which leaves the call
 * itself to the store.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { OverlayModal } from "@/components/modal/overlay-modal";
import { callPhone } from "@/state/application/actions";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5Center, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { callMessages as messages } from "./messages";

interface CallActionSheetProps {
  isOpen: boolean;
  phoneNumber: string;
  label: MessageDescriptor;
  onCancel: () => void;
}

/**
 * The same text is shown and given to screen readers as the button's name, so the two can't drift
 * apart.
 */
const Item = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Touchable a11y={{ role: "button", label: text }} onPress={onPress} style={styles.item}>
    <TextMedium5Center style={styles.itemText}>{text}</TextMedium5Center>
  </Touchable>
);

/** Asks whether to call, as a phone itself does. */
export function CallActionSheet({ isOpen, phoneNumber, label, onCancel }: CallActionSheetProps) {
  const dispatch = useDispatch();
  // The sheet doesn't close by itself after a choice, so onCancel runs here too; the parent can't
  // tell from it whether a call follows.
  const call = () => {
    onCancel();
    dispatch(callPhone(phoneNumber));
  };
  return (
    <OverlayModal isModalOpen={isOpen} onRequestClose={onCancel}>
      <View style={styles.sheet}>
        <View style={styles.box}>
          <View style={styles.label}>
            <TextRegular2Center style={styles.labelText}>{label}</TextRegular2Center>
          </View>
          <Item text={formatMessage(messages.call, { number: phoneNumber })} onPress={call} />
        </View>
        <View style={styles.box}>
          <Item text={formatMessage(messages.cancel)} onPress={onCancel} />
        </View>
      </View>
    </OverlayModal>
  );
}

/** The blue of the phone's own sheets. */
const SYSTEM_BLUE = "#007aff";

/**
 * The automatic top margin pushes the sheet to the bottom, and those at the sides centre it once
 * its parent is wider than 400: at 600, 100 is left on each side.
 */
const styles = StyleSheet.create({
  sheet: {
    width: "100%",
    maxWidth: 400,
    marginTop: "auto",
    marginHorizontal: "auto",
    padding: size.ss4,
    gap: size.ss4,
  },
  box: { borderRadius: size.br2, backgroundColor: theme.colors.white, overflow: "hidden" },
  label: { minHeight: 40, justifyContent: "center", paddingHorizontal: size.ss6 },
  labelText: { color: theme.colors.evening },
  item: { minHeight: 64, justifyContent: "center", paddingHorizontal: size.ss6 },
  itemText: { color: SYSTEM_BLUE },
});
