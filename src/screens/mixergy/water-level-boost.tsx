/*
 * Shows one line on the state of the tank, with an icon when it heats. Boosting comes before
 * scheduled heating, and that before the plain water level; the icon and the text make this choice
 * separately, so both must keep the same order. The status role lets screen readers announce a
 * change without moving the focus.
 */
import { StyleSheet, View } from "react-native";
import { PulsingCircles } from "@/components/status/ripples";
import { Icon } from "@/icons/icon";
import { Text, type TextProps } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { controlMessages as messages } from "./messages";

const { slate, evening } = theme.colors;

export const BoostIcon = () => <Icon type="BOOST" size="NORMAL" colour={slate} />;
export const ScheduleIcon = () => <Icon type="SCHEDULE" size="NORMAL" colour={slate} />;
/**
 * The fixed props come after the spread, so a caller can't override the size or the style.
 */
export const LevelText = (props: TextProps) => <Text {...props} size={4} medium center style={styles.text} />;

const ICON = 24;
const RIPPLE = 15;

interface WaterLevelBoostProps {
  /** In per cent. */
  waterLevel: number;
  boostLevel: number;
  isBoosting: boolean;
  isScheduledHeating: boolean;
}

/** What the tank is doing. */
export function WaterLevelBoost(props: WaterLevelBoostProps) {
  const { waterLevel, boostLevel, isBoosting, isScheduledHeating } = props;
  // Copies the message and adds its value, so the shared descriptor stays unchanged. A boostLevel
  // of 60 is written with value 60.
  const write = (message: typeof messages.waterLevel, value: number) => ({ ...message, values: { value } });
  return (
    <View role="status" style={styles.row}>
      {isBoosting && (
        <PulsingCircles
          containerSize={ICON}
          childrenSize={ICON}
          color={evening}
          rippleDiameterExtension={RIPPLE}
          numberOfRipples={2}
          animate
        >
          <BoostIcon />
        </PulsingCircles>
      )}
      {!isBoosting && isScheduledHeating && <ScheduleIcon />}
      <LevelText>
        {isBoosting
          ? write(messages.boostLevel, boostLevel)
          : isScheduledHeating
            ? write(messages.scheduledHeating, boostLevel)
            : write(messages.waterLevel, waterLevel)}
      </LevelText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss6,
    paddingHorizontal: size.ss8,
  },
  text: { flexShrink: 1, color: slate },
});
