import { ScrollView, StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { WidthContainer } from "@/components/screen/width-container";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { getIsToggling } from "@/state/products/selectors";
import { getSensorLedEnabled } from "@/state/sensors/motion-sensor";
import { useUpdateMotionSensor } from "@/state/sensors/use-update-motion-sensor";
import { useStored } from "@/state/use-stored";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { lightMessages as messages } from "./messages";

/** Whether a pet-friendly sensor shows with a light that it has detected something. */
export function MotionDetectionLight({ id }: { id: string }) {
  const isOn = useStored(getSensorLedEnabled, id) ?? false;
  const isToggling = useStored(getIsToggling, { id });
  const { updateMotionSensor } = useUpdateMotionSensor(id);
  return (
    <>
      <Alert />
      <ScrollView style={styles.page}>
        <WidthContainer>
          <View style={styles.cover}>
            <DevicePicture name="motion-sensor-pfmvx" />
          </View>
          <SingleLineToggle
            text={messages.showMotionDetectionLight}
            isToggleActive={isOn}
            isDisabled={isToggling}
            onPress={() => void updateMotionSensor({ sensorLedEnabled: !isOn })}
            hasKeyline={false}
            qaName="motion-detection-light-toggle"
          />
          <View style={styles.text}>
            <TextRegular3>{messages.settingsBody}</TextRegular3>
          </View>
        </WidthContainer>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  cover: {
    height: 150,
    alignItems: "center",
    justifyContent: "center",
    margin: size.ss6,
    borderRadius: size.br2,
    backgroundColor: theme.colors.chalk,
  },
  text: { paddingVertical: size.ss5, paddingHorizontal: size.ss8 },
});
