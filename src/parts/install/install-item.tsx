import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { Icon } from "@/icons/icon";
import { deviceImageName } from "@/parts/device-settings/device-image-name";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { getCountry } from "@/state/user/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import type { PageText } from "./page-text";

interface InstallItemProps {
  /** Both choose the picture. */
  deviceType: string;
  deviceModel?: string;
  message: PageText;
  subtext?: MessageDescriptor;
  onPress: () => void;
}

/** A row of a menu of things to add. */
export function InstallItem({ deviceType, deviceModel, message, subtext, onPress }: InstallItemProps) {
  const country = useSelector(getCountry);
  return (
    <Touchable
      a11y={{ label: [message, subtext], role: "button" }}
      qa={["install-item", typeof message === "string" ? message : message.id]}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.picture}>
        <DevicePicture name={deviceImageName(deviceType, deviceModel, undefined, country)} size={64} />
      </View>
      <View style={styles.texts}>
        <TextMedium4>{message}</TextMedium4>
        {subtext && <TextRegular2>{subtext}</TextRegular2>}
      </View>
      <Icon type="FORWARD" colour={theme.colors.slate} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 88,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss5,
    paddingVertical: size.ss4,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
  },
  picture: { flexShrink: 0 },
  texts: { flex: 1, minWidth: 0 },
});
