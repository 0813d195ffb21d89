import { StyleSheet, View } from "react-native";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { BackButton } from "@/components/screen/back-button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";
import { messages } from "@/texts/general";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";

/** Stands for a screen whose code is on its way. */
export function WaitingScreen() {
  const { screenIdStack, currentScreenId } = corvelNavigate;
  const canLeave = screenIdStack.length > 1 && currentScreenId !== screenIds.enterPin;
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <BackButton isEnabled={canLeave} onPress={stackHost.goBack} />
      </View>
      <View role="status" style={styles.wait}>
        <IndeterminateCircularIndicator size={40} />
        <TextRegular3Center>{messages.loading}</TextRegular3Center>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** As high as that of most screens. */
  header: { height: 56, justifyContent: "center", paddingHorizontal: size.ss2 },
  wait: { flex: 1, alignItems: "center", justifyContent: "center", gap: size.ss6, paddingBottom: 56 },
});
