import type { DateTime } from "luxon";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { FormattedTime } from "@/components/text/formatted-time";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { formatDay } from "@/texts/dates";
import type { MessageDescriptor } from "@/texts/messages";
import { Text, TextRegular1, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { logMessages } from "./messages";
import { RecordingDot } from "./signals";

// What the rows of logs are put together from.

interface TimeProps {
  date: DateTime;
  timezone: string;
}

/** When something happened. A screen reader also hears on which day. */
export const Time = memo(({ date, timezone }: TimeProps) => {
  const day = formatDay(date.setZone(timezone));
  return (
    <FormattedTime value={date.toMillis()} timeZone={timezone}>
      {(text) => (
        <TextRegular2
          {...getA11yQAProps({ label: [text, day], role: "image", forceUpdate: false }, "event-time", text)}
          style={styles.pale}
        >
          {text}
        </TextRegular2>
      )}
    </FormattedTime>
  );
});

interface OptionsProps {
  /** False leaves only its place in the row. */
  isEnabled?: boolean;
  onPress: () => void;
}

/** Opens what can be done with an event. */
export const Options = memo(({ isEnabled = true, onPress }: OptionsProps) => (
  <View style={styles.options}>
    {isEnabled && (
      <Touchable
        a11y={{
          label: a11yMessages.a11yEventOptions,
          hint: a11yMessages.a11yDoubleTapAccess,
          role: "button",
        }}
        onPress={onPress}
        style={styles.options}
      >
        <Icon type="OVERFLOW" />
      </Touchable>
    )}
  </View>
));

interface IconSubtitleProps {
  text: string | MessageDescriptor;
  color?: string;
  shouldRenderDot?: boolean;
  qaName?: string;
}

/** A coloured line with a dot that pulses before it. */
export function IconSubtitle(props: IconSubtitleProps) {
  const { text, color = theme.colors.sapphire, shouldRenderDot = true, qaName } = props;
  return (
    <View {...getA11yQAProps(qaName)} style={styles.subtitle}>
      {shouldRenderDot && <RecordingDot color={color} />}
      <TextRegular1 style={{ color }}>{text}</TextRegular1>
    </View>
  );
}

interface FloatingButtonProps {
  icon: IconType;
  onPress: () => void;
  a11yMessage: SpokenText;
  a11yHint?: SpokenText;
  qaName?: string;
  /** Takes its place in the layout, in place of lying over what is there. */
  isStatic?: boolean;
}

/** A button at the right end of a log or a picture. */
export const FloatingButton = memo((props: FloatingButtonProps) => {
  const { icon, onPress, a11yMessage, a11yHint, qaName = "", isStatic = false } = props;
  return (
    <View style={[styles.floating, !isStatic && styles.over]}>
      <Touchable
        a11y={{ label: a11yMessage, hint: a11yHint, role: "button" }}
        qa={[qaName]}
        hitSlop={12}
        onPress={onPress}
        style={styles.round}
      >
        <Icon type={icon} />
      </Touchable>
    </View>
  );
});

/** Stands for the events of a day without any. */
export const LogEmpty = memo(({ showText = false }: { showText?: boolean }) => (
  <View style={styles.empty}>{showText && <Text size={4}>{logMessages.noEvents}</Text>}</View>
));

const styles = StyleSheet.create({
  pale: { color: theme.colors.evening },
  options: { width: 48, height: 48, alignItems: "center", justifyContent: "center" },
  subtitle: { flexDirection: "row", alignItems: "center", gap: size.ss3 },
  floating: { height: 48, alignItems: "flex-end", justifyContent: "center", marginLeft: "auto" },
  round: {
    padding: size.ss4,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: theme.colors.stone,
    backgroundColor: theme.colors.white,
  },
  over: { position: "absolute", right: size.ss6 },
  empty: { alignItems: "center", justifyContent: "center", paddingVertical: size.ss6 },
});
