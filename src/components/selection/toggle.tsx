/*
 * Draws a switch as a track with a round handle, both moved by CSS transitions. The sizes below
 * depend on each other: the handle's travel is worked out from them, so changing one moves the
 * rest. A press only reports the opposite of `active`; once the owner passes that back in, the
 * handle slides and the track changes colour.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import { toggleHintMessage } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import type { MovingProperty } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import { SelectionTouchable } from "./selection-touchable";

export const TOUCH_AREA_WIDTH = 52;
/**
 * Higher than the track, which stands in its middle: (48 - 28) / 2 leaves 10 above and 10 below to
 * press on.
 */
export const TOUCH_AREA_HEIGHT = 48;
export const BACKGROUND_WIDTH = 52;
export const BACKGROUND_HEIGHT = 28;
/**
 * The gap between the handle and the track's edge, made with margins and not with a drawn border.
 */
export const BORDER_WIDTH = 2;
export const HANDLE_WIDTH = 24;
/**
 * With the gap on both sides it fills the track: 24 + 2 * 2 is 28.
 */
export const HANDLE_HEIGHT = 24;
export const ANIMATION_DURATION = 200;

interface ToggleProps {
  active: boolean;
  /** Gets the value that the user asks for. */
  onPress?: (value: boolean) => void;
  /**
   * Runs when the touch begins, ahead of `onPress`, and gets no value.
   */
  onPressIn?: () => void;
  isDisabled?: boolean;
  /** False makes the touch area no higher than the track. */
  padded?: boolean;
  qaName?: string;
  a11yMessage?: SpokenText;
  /** False where the row around it speaks for it. */
  accessible?: boolean;
  /** Takes its test id away too. */
  disableToggleA11y?: boolean;
}

/** Turns something on or off. It moves when its owner changes `active`, not before. */
export function Toggle(props: ToggleProps) {
  const { active, onPress, onPressIn, isDisabled = false, padded = true, qaName, a11yMessage } = props;
  // `disableToggleA11y` wins: with it the control is silent even where `accessible` is true.
  const { accessible = true, disableToggleA11y = false } = props;
  return (
    <SelectionTouchable
      a11y={{
        label: a11yMessage,
        hint: toggleHintMessage(active),
        role: "switch",
        accessibilityState: { checked: active, disabled: isDisabled },
      }}
      qaName={disableToggleA11y ? undefined : qaName}
      accessible={accessible && !disableToggleA11y}
      disabled={isDisabled}
      onPressIn={onPressIn}
      onPress={() => onPress?.(!active)}
      style={[styles.touchArea, padded && styles.padded]}
    >
      <View style={[styles.background, active && styles.backgroundOn]}>
        <View style={[styles.handle, active && styles.handleOn, isDisabled && styles.handleDisabled]} />
      </View>
    </SelectionTouchable>
  );
}

/**
 * Names a single property, so that other changes, such as the handle's grey when disabled, show at
 * once.
 */
const moving = (property: MovingProperty): ViewStyle => ({
  transitionProperty: property,
  transitionDuration: `${ANIMATION_DURATION}ms`,
  transitionTimingFunction: "ease-in-out",
});

/**
 * Switched on, the handle travels 52 - 24 - 2 * 2 = 24. It then runs from 26 to 50 and leaves the
 * same gap of 2 on the right as it had on the left.
 */
const styles = StyleSheet.create({
  touchArea: { width: TOUCH_AREA_WIDTH, height: BACKGROUND_HEIGHT, flexShrink: 0, justifyContent: "center" },
  padded: { height: TOUCH_AREA_HEIGHT },
  background: {
    width: BACKGROUND_WIDTH,
    height: BACKGROUND_HEIGHT,
    borderRadius: size.br2,
    backgroundColor: theme.colors.graphite,
    ...moving("background-color"),
  },
  backgroundOn: { backgroundColor: theme.colors.green },
  handle: {
    width: HANDLE_WIDTH,
    height: HANDLE_HEIGHT,
    marginTop: BORDER_WIDTH,
    marginLeft: BORDER_WIDTH,
    borderRadius: size.br3,
    backgroundColor: theme.colors.white,
    ...moving("transform"),
  },
  handleOn: { transform: [{ translateX: BACKGROUND_WIDTH - HANDLE_WIDTH - 2 * BORDER_WIDTH }] },
  handleDisabled: { backgroundColor: theme.colors.stone },
});
