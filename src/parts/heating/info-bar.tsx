import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Touchable } from "@/components/accessibility/touchable";
import { formatTemperature, type TemperatureUnit } from "@/components/temperature/format-temperature";
import { Icon } from "@/icons/icon";
import { defineMessages } from "@/texts/messages";
import { TextMedium3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import type { StatusType } from "./status-type";

const messages = defineMessages({
  infoBarTemp: { id: "trv.info-bar-temperature", defaultMessage: "Room temperature is {temperature}." },
});

interface InsideTemperatureProps {
  /** The room temperature in °C. */
  inside?: number;
  temperatureUnit: TemperatureUnit;
}

export function InsideTemperature({ inside, temperatureUnit }: InsideTemperatureProps) {
  const spoken = { temperature: formatTemperature(inside, temperatureUnit, 0) };
  const { key, ...a11y } = getA11yQAProps(
    { label: { ...messages.infoBarTemp, values: spoken }, role: "image" },
    "inside-temp",
  );
  return (
    <View key={key} {...a11y} style={styles.item}>
      <Icon type="HOME" />
      <TextMedium3>{formatTemperature(inside, temperatureUnit, 1)}</TextMedium3>
    </View>
  );
}

interface InfoBarStatusItemProps {
  statusType: StatusType;
  onPress?: () => void;
}

export function InfoBarStatusItem({ statusType, onPress }: InfoBarStatusItemProps) {
  const content = (
    <>
      <Icon type={statusType.icon} colour={statusType.fill(theme)} />
      <TextMedium3 {...getQAProps("status-value")}>{statusType.message}</TextMedium3>
    </>
  );
  if (!onPress) return <View style={styles.item}>{content}</View>;
  return (
    <Touchable a11y={{ label: statusType.message, role: "button" }} onPress={onPress} style={styles.item}>
      {content}
    </Touchable>
  );
}

interface InfoBarProps extends InsideTemperatureProps {
  /** Missing as long as it isn't known. */
  statusType?: StatusType;
  onPress?: () => void;
  /** Keeps its place. */
  hideStatus?: boolean;
}

/** The room temperature, and what the heating makes of it. */
export const InfoBar = ({
  hideStatus = false,
  inside,
  temperatureUnit,
  statusType,
  onPress,
}: InfoBarProps) => (
  <View {...getQAProps("infobar")} style={styles.bar}>
    <InsideTemperature inside={inside} temperatureUnit={temperatureUnit} />
    {statusType && (
      <View style={hideStatus && styles.hidden}>
        <InfoBarStatusItem statusType={statusType} onPress={onPress} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: "row", justifyContent: "center", gap: size.ss9 },
  item: { flexDirection: "row", alignItems: "center", gap: size.ss4 },
  hidden: { visibility: "hidden" },
});
