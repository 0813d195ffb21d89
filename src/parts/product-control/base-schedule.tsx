import { StyleSheet, View } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

interface BaseScheduleProps {
  nextStatus?: string;
  /** Times as they are shown. Without an end, nothing is said of one. */
  nextStartTime?: string;
  nextEndTime?: string;
  nextTarget?: string;
  /** The next event can begin now. */
  advance?: boolean;
  active?: boolean;
  iconType?: IconType;
  onPress?: () => void;
}

const QA_NAME = "product-control.base-schedule.description";
/** Its text can still be read. */
const INACTIVE_OPACITY = 0.8;

const capitalise = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** What a product's week does next. */
export function BaseSchedule(props: BaseScheduleProps) {
  const { nextStatus = "", nextStartTime = "", nextEndTime = "", nextTarget = "" } = props;
  const { advance = false, active = true, iconType, onPress } = props;
  const times = { nextStartTime, nextEndTime };
  const shownNext = nextEndTime ? messages.baseScheduleDefault : messages.baseScheduleOpenEnd;
  const text = advance
    ? { ...messages.baseScheduleAdvance, values: { nextTarget, nextStartTime } }
    : { ...shownNext, values: { nextStatus: capitalise(nextStatus), ...times } };
  const spokenNext = nextEndTime ? messages.nextScheduleA11y : messages.baseScheduleOpenEnd;
  const label = { ...spokenNext, values: { nextStatus, ...times } };
  const content = (
    <>
      <TextMedium2 style={styles.text}>{text}</TextMedium2>
      {iconType && <Icon type={iconType} size="LARGE" colour={theme.colors.slate} />}
    </>
  );
  const style = [styles.line, !active && styles.inactive];
  if (onPress) {
    return (
      <Touchable
        testID={QA_NAME}
        a11y={{ label, role: "button" }}
        onPress={onPress}
        style={({ pressed }) => [style, pressed && styles.pressed]}
      >
        {content}
      </Touchable>
    );
  }
  const { key, ...a11y } = getA11yQAProps({ label, role: "image" }, QA_NAME);
  return (
    <View key={key} {...a11y} style={style}>
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    alignSelf: "center",
    width: "100%",
    maxWidth: 688,
    backgroundColor: theme.colors.white,
  },
  text: { textAlign: "center", flexShrink: 1, marginVertical: size.ss4 },
  pressed: { opacity: 0.2 },
  inactive: { opacity: INACTIVE_OPACITY },
});
