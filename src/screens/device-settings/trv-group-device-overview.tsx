/*
 * Draws a picture and a caption for a group of valves. Both are fixed, so the component takes no
 * props and reads nothing from the store. The spoken label joins the group's name with the general
 * word for a device.
 */
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { defineMessages } from "@/texts/messages";
import { TextMedium3Center } from "@/theme/text";
import { size } from "@/theme/theme";

const messages = defineMessages({
  valveGroup: { id: "trv-group.name", defaultMessage: "Radiator Valve group" },
});

/** Stands above the settings of a group of valves, as a device stands above its own. */
export function TrvGroupDeviceOverview() {
  // The key is taken out because React wants it passed directly and warns when it arrives in a
  // spread.
  const { key, ...spoken } = getA11yQAProps(
    { label: [messages.valveGroup, a11yMessages.a11yDevice], role: "image" },
    "primary-settings",
    "text.device-type",
  );
  return (
    <View style={styles.overview}>
      <DevicePicture name="trv-group" />
      <TextMedium3Center key={key} {...spoken}>
        {messages.valveGroup}
      </TextMedium3Center>
    </View>
  );
}

const styles = StyleSheet.create({
  overview: {
    alignItems: "center",
    gap: size.ss5,
    paddingTop: size.ss7,
    paddingBottom: size.ss8,
    paddingHorizontal: size.ss8,
  },
});
