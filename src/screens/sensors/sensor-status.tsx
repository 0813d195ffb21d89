import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { PulsingCircles } from "@/components/status/pulsing-circles";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { logMessages } from "@/parts/event-log/messages";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextMedium4Center, TextRegular2, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { motionMessages } from "./messages";

interface SensorCurrentStatusProps {
  active: boolean;
  icon: IconType;
  message: MessageDescriptor;
}

/** What a sensor tells now, in a row. */
export const SensorCurrentStatus = ({ active, icon, message }: SensorCurrentStatusProps) => (
  <View style={styles.row}>
    <Icon type={icon} size="LARGE" colour={active ? theme.colors.orange : theme.colors.slate} />
    <View style={styles.texts}>
      <TextRegular2 style={styles.pale}>{logMessages.currentStatus}</TextRegular2>
      <TextMedium3 {...getA11yQAProps("sensor-status")}>{message}</TextMedium3>
    </View>
  </View>
);

const CENTRE = 70;

interface SensorCurrentStatusSectionProps {
  name: string;
  active: boolean;
  icon: IconType;
  /** Further lines. */
  children?: ReactNode;
}

/** The same for a motion sensor. It pulses while something moves. */
export const SensorCurrentStatusSection = (props: SensorCurrentStatusSectionProps) => {
  const { name, active, icon, children } = props;
  const colour = active ? theme.colors.sapphire : theme.colors.slate;
  return (
    <View style={styles.section}>
      <PulsingCircles
        color={theme.colors.sapphire}
        animate={active}
        childrenSize={CENTRE}
        containerSize={140}
      >
        <View style={[styles.circle, { borderColor: colour }]}>
          <Icon type={icon} size="LARGE" colour={colour} />
        </View>
      </PulsingCircles>
      <TextMedium4Center>{name}</TextMedium4Center>
      <TextRegular3Center {...getA11yQAProps("sensor-status")}>
        {active ? motionMessages.active : motionMessages.inactive}
      </TextRegular3Center>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    minHeight: 72,
    flexDirection: "row",
    alignItems: "center",
    gap: size.ss6,
    paddingVertical: size.ss5,
    paddingHorizontal: size.ss8,
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.stone,
    backgroundColor: theme.colors.white,
  },
  texts: { flex: 1, minWidth: 0 },
  pale: { color: theme.colors.evening },
  section: { alignItems: "center", gap: size.ss2, paddingBottom: size.ss8, paddingHorizontal: size.ss8 },
  circle: {
    width: CENTRE,
    height: CENTRE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 2,
    borderRadius: CENTRE / 2,
    backgroundColor: theme.colors.white,
  },
});
