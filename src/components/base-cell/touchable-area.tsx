import type { ReactNode, Ref } from "react";
import { type PressableProps, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { type A11yArgs, getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";

export interface PressHandlers {
  onPress?: PressableProps["onPress"];
  onLongPress?: PressableProps["onLongPress"];
  onPressOut?: PressableProps["onPressOut"];
}

interface TouchableAreaProps extends PressHandlers {
  /** What the row says as a whole. Without it a screen reader goes through its content. */
  a11y?: A11yArgs;
  qaName: string;
  isDisabled?: boolean;
  /** Whether a control in the row does the same, so that keys need only one of the two. */
  isReachedInside?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** A row that is pressed as a whole, or only read when it has nothing to do. */
export function TouchableArea(props: TouchableAreaProps) {
  const { qaName, onPress, onLongPress, onPressOut, isDisabled = false, style, children, ref } = props;
  // A change of the state is heard by itself. To make the row anew for it would stop the control that moves in it.
  const hasState = props.a11y?.accessibilityState?.checked !== undefined;
  const a11y = props.a11y && { ...props.a11y, forceUpdate: !hasState };
  if (!onPress && !onLongPress && !onPressOut) {
    const { key, ...spoken } = getA11yQAProps(a11y, qaName);
    return (
      <View key={key} {...spoken} ref={ref} style={style}>
        {children}
      </View>
    );
  }
  return (
    <Touchable
      ref={ref}
      a11y={a11y}
      qa={[qaName]}
      onPress={onPress}
      onLongPress={onLongPress}
      onPressOut={onPressOut}
      disabled={isDisabled}
      tabIndex={props.isReachedInside ? -1 : undefined}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
