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
  /** What a screen reader says of the whole row. Without it, it reads the row's content piece by piece. */
  a11y?: A11yArgs;
  qaName: string;
  isDisabled?: boolean;
  /** Whether a control inside the row does the same. Then the Tab key stops at the control only. */
  isReachedInside?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  ref?: Ref<View>;
}

/** A row that can be pressed anywhere. Without press handlers it is only read. */
export function TouchableArea(props: TouchableAreaProps) {
  const { qaName, onPress, onLongPress, onPressOut, isDisabled = false, style, children, ref } = props;
  // Screen readers announce a new state by themselves. A replaced row would cut off the movement of its control.
  const hasState = props.a11y?.accessibilityState?.checked !== undefined;
  const a11y = props.a11y && { ...props.a11y, forceUpdate: !hasState };
  if (!onPress && !onLongPress && !onPressOut) {
    const { key, ...spoken } = getA11yQAProps(a11y, qaName);
    // Browsers don't read the label of a mere box.
    const role = a11y && !a11y.role ? "group" : undefined;
    return (
      <View key={key} {...spoken} role={role} ref={ref} style={style}>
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
