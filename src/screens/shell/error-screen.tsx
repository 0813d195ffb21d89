import { Pressable, StyleSheet, Text, View } from "react-native";
import { formatMessage } from "@/texts/format-message";
import { shellMessages } from "./messages";

interface ErrorScreenProps {
  hideBackButton?: boolean;
  isFatal?: boolean;
  onBackPress: () => void;
}

/** Built of nothing but plain parts: whatever failed may have been the kit itself. */
export function ErrorScreen({ hideBackButton = false, isFatal = false, onBackPress }: ErrorScreenProps) {
  return (
    <View style={styles.page} role="alert">
      <Text style={styles.text}>{formatMessage(shellMessages.crashed)}</Text>
      {isFatal && <Text style={styles.text}>{formatMessage(shellMessages.fatal)}</Text>}
      {!hideBackButton && !isFatal && (
        <Pressable role="button" style={styles.button} onPress={onBackPress}>
          <Text style={styles.label}>{formatMessage(shellMessages.goBack)}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: "center", justifyContent: "center", padding: 24, gap: 16 },
  text: { fontSize: 18, textAlign: "center", color: "#33495B" },
  button: { paddingVertical: 12, paddingHorizontal: 24, borderRadius: 24, backgroundColor: "#33495B" },
  label: { fontSize: 16, color: "white" },
});
