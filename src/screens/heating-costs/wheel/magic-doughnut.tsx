import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { A11yArgs } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { Canvas } from "@/icons/canvas";
import { BudgetRing } from "@/parts/heating/budget-ring";
import { theme } from "@/theme/theme";

const CIRCLE_SIZE = 168;
const STROKE_WIDTH = 9;

interface MagicDoughnutProps {
  size?: number;
  strokeWidth?: number;
  a11yProps: A11yArgs;
  qaName: string;
  onPress: () => void;
  disabled: boolean;
  /** What is spent, as a share of the whole ring. */
  blueCircleArcLength?: number;
  /** What is spent beyond the budget. */
  redCircleArcLength?: number;
  animated?: boolean;
  /** Stands in the middle. */
  children: ReactNode;
}

/** A ring that fills itself. As a whole it can be pressed. */
export function MagicDoughnut(props: MagicDoughnutProps) {
  const { size = CIRCLE_SIZE, strokeWidth = STROKE_WIDTH, a11yProps, qaName, onPress, disabled } = props;
  return (
    <Touchable
      a11y={a11yProps}
      qa={[qaName]}
      onPress={onPress}
      disabled={disabled}
      style={[styles.ring, { width: size, height: size }]}
    >
      <Canvas size={size} viewBox={`0 0 ${size} ${size}`}>
        <BudgetRing
          centre={size / 2}
          radius={(size - strokeWidth) / 2}
          width={strokeWidth}
          trackColour={theme.colors.lightGrey}
          spent={props.blueCircleArcLength}
          overspent={props.redCircleArcLength}
          isAnimated={props.animated}
        />
      </Canvas>
      <View style={styles.centre}>{props.children}</View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  ring: { borderRadius: 9999 },
  centre: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
});
