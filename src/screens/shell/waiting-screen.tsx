import { useContext } from "react";
import { StyleSheet, View } from "react-native";
import { AwaitedCode } from "@/components/progress/awaited-code";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { BackButton } from "@/components/screen/back-button";
import { useBackControl } from "@/components/screen/back-handler";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { stackHost } from "@/navigation/stack-host";
import { messages } from "@/texts/general";
import { TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { findStepBack, isOfJourney, leaveJourney } from "./journeys";

/** Stands for a screen whose code is on its way. */
export function WaitingScreen() {
  const { id } = useContext(ScreenContext);
  const canLeave = corvelNavigate.screenIdStack.length > 1 && id !== screenIds.enterPin;
  const isInJourney = isOfJourney(id);
  const stepBack = findStepBack(id);
  // Only the button, which says so, leads out of a journey.
  useBackControl(() => stepBack?.(), isInJourney);
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <BackButton
          isEnabled={canLeave}
          backIcon={isInJourney && !stepBack ? "CLOSE" : "BACK"}
          onPress={stepBack ?? (isInJourney ? leaveJourney : stackHost.goBack)}
        />
      </View>
      <View style={styles.wait}>
        <AwaitedCode>
          <IndeterminateCircularIndicator size={40} />
          <TextRegular3Center>{messages.loading}</TextRegular3Center>
        </AwaitedCode>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  /** As high as that of most screens. */
  header: { height: 56, justifyContent: "center", paddingHorizontal: size.ss2 },
  wait: { flex: 1, justifyContent: "center", paddingBottom: 56 },
});
