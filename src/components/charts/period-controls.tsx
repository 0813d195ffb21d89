import { StyleSheet, View } from "react-native";
import { Touchable } from "@/components/accessibility/touchable";
import { Spacer } from "@/components/screen/spacer";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { defineMessages } from "@/texts/messages";
import { TextMedium4Center } from "@/theme/text";
import { size } from "@/theme/theme";

const messages = defineMessages({
  previous: { id: "period-controls.previous", defaultMessage: "Previous period" },
  next: { id: "period-controls.next", defaultMessage: "Next period" },
});

const PLACE = 64;

export const LeftControl = ({ onPress }: { onPress: () => void }) => (
  <Touchable
    a11y={{ label: messages.previous, role: "button" }}
    qa={["touchable.arrow_left"]}
    hitSlop={10}
    onPress={onPress}
    style={styles.control}
  >
    <Icon type="ARROW_LEFT" />
  </Touchable>
);

export const RightControl = ({ onPress, icon = "ARROW_RIGHT" }: { onPress: () => void; icon?: IconType }) => (
  <Touchable
    a11y={{ label: messages.next, role: "button" }}
    qa={["touchable.arrow_right"]}
    hitSlop={10}
    onPress={onPress}
    style={styles.control}
  >
    <Icon type={icon} />
  </Touchable>
);

/** Keeps the place of an arrow that has nowhere to lead. */
export const ControlPlaceholder = () => <View style={styles.placeholder} />;

interface PeriodControlsProps {
  title: string;
  width?: number;
  handlePressArrowLeft?: () => void;
  handlePressArrowRight?: () => void;
  rightIcon?: IconType;
}

/** The period on view, between the ways to the one before and the one after. */
export function PeriodControls(props: PeriodControlsProps) {
  const { title, width, handlePressArrowLeft, handlePressArrowRight, rightIcon } = props;
  return (
    <View style={width !== undefined && { width }}>
      <Spacer size={8} />
      <View style={styles.row}>
        {handlePressArrowLeft ? <LeftControl onPress={handlePressArrowLeft} /> : <ControlPlaceholder />}
        <View style={styles.title}>
          <TextMedium4Center>{title}</TextMedium4Center>
        </View>
        {handlePressArrowRight ? (
          <RightControl onPress={handlePressArrowRight} icon={rightIcon} />
        ) : (
          <ControlPlaceholder />
        )}
      </View>
      <Spacer size={6} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  title: { flex: 1, minWidth: 0 },
  // As wide as what keeps its place, so that the title stands still.
  control: { minWidth: PLACE, alignItems: "center", paddingHorizontal: size.ss5 },
  placeholder: { width: PLACE },
});
