import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { size } from "@/theme/theme";
import { DashCardButton } from "../../card-parts/dash-card-button";
import { messages } from "./messages";

export interface HeatingOverlayProps {
  id: string;
  dismissOverlay: () => void;
}

interface ConfirmationProps {
  onCancel: () => void;
  onConfirm: () => void;
  children: ReactNode;
}

/** What the card asks before it acts. */
export const Confirmation = ({ onCancel, onConfirm, children }: ConfirmationProps) => (
  <View style={styles.overlay}>
    {children}
    <View style={styles.buttons}>
      <DashCardButton fluidWidth text={messages.buttonCancel} onPress={onCancel} />
      <DashCardButton fluidWidth isPrimary text={messages.buttonOk} onPress={onConfirm} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  overlay: { gap: size.ss6 },
  buttons: { flexDirection: "row", gap: size.ss5 },
});
