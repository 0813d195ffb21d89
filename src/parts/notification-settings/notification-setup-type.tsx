import { View } from "react-native";
import { Button } from "@/components/button/button";
import { CtaBox } from "@/components/text/content-styles";
import { typeNames } from "@/nodes/profile";
import { notificationSetupMessages as messages } from "./messages";
import { SavedNotifications } from "./saved-notifications";

interface NotificationSetupTypeProps {
  deviceId: string;
  /** Leads on in the set-up of the sensor. */
  updateStage?: () => void;
}

/** How the user hears of a leak. */
export const NotificationSetupType = ({ deviceId, updateStage }: NotificationSetupTypeProps) => (
  <View>
    <SavedNotifications deviceId={deviceId} deviceType={typeNames.LEAK_SENSOR} />
    {updateStage && (
      <CtaBox>
        <Button message={messages.next} onPress={updateStage} />
      </CtaBox>
    )}
  </View>
);
