import type { ReactNode, Ref } from "react";
import { type AccessibilityProps, StyleSheet, View, type ViewProps } from "react-native";
import type { A11yArgs, SpokenText } from "@/components/accessibility/a11y-props";
import { size, theme } from "@/theme/theme";
import { styleFor } from "./style-for";
import { type PressHandlers, TouchableArea } from "./touchable-area";

export const KEYLINE_ENUM = { BLANK: "BLANK", FULL: "FULL", INDENTED: "INDENTED" } as const;
export type KeylineKind = keyof typeof KEYLINE_ENUM;

/** The line under a row. */
export function Keyline({ keyline = KEYLINE_ENUM.INDENTED }: { keyline?: KeylineKind }) {
  if (keyline === KEYLINE_ENUM.BLANK) return null;
  return <View style={[styles.keyline, keyline === KEYLINE_ENUM.INDENTED && styles.indented]} />;
}

/** What every row takes, whatever it shows. */
export interface RowProps extends PressHandlers {
  keyline?: KeylineKind;
  /** False lets a screen reader go through the row's content piece by piece. */
  accessible?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
}

export interface BaseCellProps extends RowProps {
  isDisabled?: boolean;
  disabledOpacity?: number;
  /** Lets what lies behind the row show through. */
  isTransparent?: boolean;
  a11yState?: AccessibilityProps["accessibilityState"];
  /** A row that can be pressed is a button unless it is said to be something else; "none" leaves it to its content. */
  a11yRole?: AccessibilityProps["accessibilityRole"];
  qaName?: string;
  /** Controls of their own at the row's end. They lie beside what is pressed, so that each is reached by itself. */
  aside?: ReactNode;
  children?: ReactNode;
  ref?: Ref<View>;
}

const hasAction = ({ onPress, onLongPress, onPressOut }: PressHandlers) =>
  Boolean(onPress ?? onLongPress ?? onPressOut);

function a11yOf(props: BaseCellProps): A11yArgs | undefined {
  const { accessible = true, a11yRole = hasAction(props) ? "button" : "none" } = props;
  if (!accessible) return undefined;
  return {
    label: props.a11yMessage,
    hint: props.a11yHint,
    role: a11yRole === "none" ? undefined : a11yRole,
    accessibilityState: props.a11yState,
  };
}

export function BaseCell(props: BaseCellProps) {
  const { isDisabled = false, disabledOpacity, isTransparent = false, keyline, qaName = "", aside } = props;
  const isResting = isDisabled || !hasAction(props);
  const look = [
    styles.row,
    isTransparent && styles.transparent,
    isResting && disabledOpacity ? styleFor("opacity", disabledOpacity) : undefined,
  ];
  const area = (
    <TouchableArea
      ref={props.ref}
      a11y={a11yOf(props)}
      qaName={qaName}
      onPress={props.onPress}
      onLongPress={props.onLongPress}
      onPressOut={props.onPressOut}
      isDisabled={isDisabled}
      isReachedInside={props.a11yRole === "none"}
      style={aside ? styles.besideControls : look}
    >
      {props.children}
      {!aside && <Keyline keyline={keyline} />}
    </TouchableArea>
  );
  if (!aside) return area;
  return (
    <View style={look}>
      <View style={styles.withControls}>
        {area}
        {aside}
      </View>
      <Keyline keyline={keyline} />
    </View>
  );
}

/** Holds what stands at a row's start. */
export const LeftAlignedItemWrapper = (props: ViewProps) => <View {...props} style={styles.left} />;

/** A ring around what it holds. */
export const CircleBorder = (props: ViewProps) => <View {...props} style={styles.ring} />;

/** Holds what stands at a row's end. */
export const RightAlignedItemWrapper = (props: ViewProps) => <View {...props} style={styles.right} />;

const styles = StyleSheet.create({
  row: { width: "100%", backgroundColor: theme.colors.white },
  transparent: { backgroundColor: theme.colors.transparentWhite },
  withControls: { flexDirection: "row", alignItems: "center", paddingRight: size.ss8 },
  besideControls: { flex: 1 },
  keyline: { height: 1, backgroundColor: theme.colors.stone },
  indented: { marginLeft: size.ss8 },
  left: { flexShrink: 0, marginRight: size.ss8 },
  right: { flexShrink: 0, maxWidth: "50%" },
  ring: {
    width: size.ss10,
    height: size.ss10,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderColor: theme.colors.sapphire,
    borderRadius: size.ss10 / 2,
  },
});
