/*
 * Shows a picture of the siren and a switch for its blue light. The switch reads its position from
 * the store and sends changes through a hook shared by siren settings, which also reports whether
 * a change is still being saved.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { MultiLine } from "@/components/base-cell/toggle-cells";
import { WidthContainer } from "@/components/screen/width-container";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { getStrobeEnabled } from "@/state/devices/field-selectors";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { blueStatusLightMessages as messages } from "./messages";
import { useSirenChange } from "./use-siren-change";

/** Whether a siren shows with its light that the home has an alarm. */
export function BlueStatusLightSettings({ id }: { id: string }) {
  const isOn = useStored(getStrobeEnabled, { id });
  const { change, isSaving } = useSirenChange(id);
  // A press asks for the opposite of what is shown: true sends strobeEnabled false. The row is
  // disabled while saving, so that a quick second press doesn't send another change.
  return (
    <>
      <Alert />
      <ScrollView style={styles.page}>
        <WidthContainer>
          <View style={styles.picture}>
            <DevicePicture name="siren-blue-light" size={PICTURE} />
          </View>
          <MultiLine
            title={messages.switchTitle}
            body={messages.content}
            isActive={isOn}
            isDisabled={isSaving}
            onPress={() => change({ strobeEnabled: !isOn })}
            keyline="BLANK"
            qaName="blue-status-light-toggle"
          />
        </WidthContainer>
      </ScrollView>
    </>
  );
}

/**
 * Declared below the component that uses it, which works because it is read only on render, after
 * the module has run.
 */
const PICTURE = 180;
const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  picture: { alignItems: "center", paddingVertical: size.ss8 },
});
