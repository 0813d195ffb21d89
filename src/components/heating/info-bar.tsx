/*
 * Shows the room temperature beside a house icon, and next to it the icon, colour and message of
 * the zone's status. The status arrives as a finished `StatusType`, so no heating state is told
 * apart here. The temperature is formatted twice, once for the spoken label and once for the eye.
 */
import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { formatTemperature, type TemperatureUnit } from "@/components/temperature/format-temperature";
import { Icon } from "@/icons/icon";
import { defineMessages } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";
import type { StatusType } from "./status-type";

const messages = defineMessages({
  infoBarTemp: { id: "trv.info-bar-temperature", defaultMessage: "Room temperature is {temperature}." },
});

interface InfoBarProps {
  /** The room temperature in °C. */
  inside?: number;
  temperatureUnit: TemperatureUnit;
  statusType: StatusType;
}

/** The room temperature, and what the heating makes of it. */
export function InfoBar({ inside, temperatureUnit, statusType }: InfoBarProps) {
  // Passes 0 where the visible text below passes 1, so the two strings are not interchangeable.
  const spoken = { temperature: formatTemperature(inside, temperatureUnit, 0) };
  // React wants `key` set on the element itself, not spread with the other props, hence it is
  // taken out first.
  const { key, ...a11y } = getA11yQAProps(
    { label: { ...messages.infoBarTemp, values: spoken }, role: "image" },
    "inside-temp",
  );
  return (
    <View style={styles.bar}>
      <View key={key} {...a11y} style={styles.item}>
        <Icon type="HOME" />
        <TextMedium3>{formatTemperature(inside, temperatureUnit, 1)}</TextMedium3>
      </View>
      <View style={styles.item}>
        <Icon type={statusType.icon} colour={statusType.fill} />
        <TextMedium3>{statusType.message}</TextMedium3>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", justifyContent: "center", gap: size.ss9 },
  item: { flexDirection: "row", alignItems: "center", gap: size.ss4 },
});
