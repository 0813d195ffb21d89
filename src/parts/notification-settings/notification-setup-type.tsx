import { StyleSheet, View } from "react-native";
import { typeNames } from "@/nodes/profile";
import { StepButtons } from "@/parts/install/step-buttons";
import { notificationSetupMessages as messages } from "./messages";
import { SavedNotifications } from "./saved-notifications";

interface NotificationSetupTypeProps {
  deviceId: string;
  /** Leads on in the set-up of the sensor. */
  updateStage?: () => void;
}

/** How the user hears of a leak. */
export const NotificationSetupType = ({ deviceId, updateStage }: NotificationSetupTypeProps) => (
  <View style={styles.page}>
    <SavedNotifications deviceId={deviceId} deviceType={typeNames.LEAK_SENSOR} />
    {updateStage && <StepButtons buttons={[{ text: messages.next, onPress: updateStage }]} />}
  </View>
);

// The button stands at the bottom of the page.
const styles = StyleSheet.create({ page: { flexGrow: 1, justifyContent: "space-between" } });
