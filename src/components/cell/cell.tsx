/*
 * Builds the base row on which the other rows here stand, and attaches the pieces for its content
 * to the same component. Props take two paths: one becomes the description for screen readers, the
 * other a list of styles, and both end in the touchable area. The row can also move the focus to
 * itself after mounting, for which it keeps its own reference to the view and shares that with the
 * owner.
 */
import { memo, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from "react";
import { type AccessibilityProps, type StyleProp, StyleSheet, type View, type ViewStyle } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { A11yArgs, SpokenText } from "@/components/accessibility/a11y-props";
import { styleFor } from "@/components/base-cell/style-for";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { size, theme } from "@/theme/theme";
import { afterMovement } from "./after-movement";
import {
  CellBadge,
  CellIcon,
  CellImage,
  CellSubtext,
  CellText,
  Column,
  Row,
  SpaceBetween,
} from "./cell-parts";

/**
 * Used as a minimum and not as a fixed height. Passing "auto" removes the minimum altogether.
 */
const ROW_HEIGHT = 64;

interface CellProps {
  children?: ReactNode;
  /** A row grows where its texts need more, as with a large text size. */
  height?: number | "auto";
  onPress?: () => void;
  isDisabled?: boolean;
  hasKeyline?: boolean;
  noHorizontalPadding?: boolean;
  noVerticalPadding?: boolean;
  noLeftPadding?: boolean;
  isLarge?: boolean;
  /** Lets the card around the row show through. */
  isTransparent?: boolean;
  alignItems?: ViewStyle["alignItems"];
  style?: StyleProp<ViewStyle>;
  qaName?: string;
  /** False leaves it to the row's content to speak. */
  accessible?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  a11yIgnoreHint?: boolean;
  a11yIgnoreRole?: boolean;
  /** What a row that holds a control is, in place of a button. */
  a11yControl?: { role: NonNullable<AccessibilityProps["accessibilityRole"]>; isOn: boolean };
  a11yFocusOnMount?: boolean;
  ref?: Ref<View>;
}

/**
 * Works out what a screen reader is told from whether the row can be pressed. An owner's hint goes
 * before the default one, and a11yIgnoreHint drops both.
 */
function a11yOf(props: CellProps): A11yArgs {
  const { onPress, isDisabled = false, a11yHint, a11yIgnoreHint, a11yIgnoreRole, a11yControl } = props;
  const defaultHint = onPress && a11yMessages.a11yDoubleTapEdit;
  // A row without onPress is announced as disabled but isn't dimmed; the dimming depends on
  // isDisabled alone.
  const disabled = !onPress || isDisabled;
  // A row counts as plain only when it can't be pressed and its owner has also turned the hint
  // off. It then gets no state at all, so a11yControl's isOn is dropped with it.
  const isPlain = !onPress && a11yIgnoreHint;
  return {
    label: props.a11yMessage,
    hint: a11yIgnoreHint ? undefined : (a11yHint ?? defaultHint),
    role: onPress && !a11yIgnoreRole ? (a11yControl?.role ?? "button") : undefined,
    // Whatever only tells something isn't called disabled for that.
    accessibilityState: isPlain ? undefined : { disabled, checked: a11yControl?.isOn },
  };
}

function BaseRow(props: CellProps) {
  const { height = ROW_HEIGHT, onPress, isDisabled = false, alignItems, accessible = true } = props;
  const { a11yFocusOnMount = false, qaName = "cell-container", hasKeyline = true, ref } = props;
  const row = useRef<View>(null);
  // The row needs the view for its own focus call, so the owner's ref is filled from the inner one
  // instead of being attached directly.
  useImperativeHandle(ref, () => row.current as View);

  // The arrow returns what afterMovement returns, which React keeps as the cleanup and calls on
  // unmount or before the effect runs again. The optional call covers a view that is gone by the
  // time the callback runs.
  useEffect(() => {
    if (a11yFocusOnMount) return afterMovement(() => row.current?.focus());
  }, [a11yFocusOnMount]);

  // The order of the styles matters, as later entries replace earlier ones. The variants come
  // after the base row, and the owner's style comes last, so it can override any of them.
  return (
    <TouchableArea
      ref={row}
      a11y={accessible ? a11yOf(props) : undefined}
      qaName={qaName}
      onPress={onPress}
      isDisabled={isDisabled}
      style={[
        styles.row,
        height !== "auto" && styleFor("minHeight", height),
        props.isLarge && styles.large,
        props.isTransparent && styles.transparent,
        hasKeyline && styles.keyline,
        props.noHorizontalPadding && styles.noHorizontalPadding,
        props.noVerticalPadding && styles.noVerticalPadding,
        props.noLeftPadding && styles.noLeftPadding,
        isDisabled && styles.disabled,
        alignItems && styleFor("alignItems", alignItems),
        props.style,
      ]}
    >
      {props.children}
    </TouchableArea>
  );
}

/** The row of lists and settings, with the pieces that it is put together from. */
export const Cell = Object.assign(memo(BaseRow), {
  Text: CellText,
  Subtext: CellSubtext,
  Icon: CellIcon,
  Image: CellImage,
  Badge: CellBadge,
  SpaceBetween,
  Column,
  Row,
});

const styles = StyleSheet.create({
  row: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss8,
    backgroundColor: theme.colors.white,
  },
  large: { paddingVertical: size.ss6 },
  transparent: { backgroundColor: "transparent" },
  keyline: { borderBottomWidth: 1, borderBottomColor: theme.colors.stone },
  noHorizontalPadding: { paddingHorizontal: 0 },
  noVerticalPadding: { paddingVertical: 0 },
  noLeftPadding: { paddingLeft: 0 },
  disabled: { opacity: 0.5 },
});
