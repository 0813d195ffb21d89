import { type Ref, useEffect, useEffectEvent, useRef } from "react";
import { StyleSheet, View } from "react-native";
import type { A11yArgs, SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { styleFor } from "@/components/base-cell/style-for";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2, TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";

export const BUTTON_MIN_HEIGHT = 52;

export interface ButtonProps {
  message?: MessageDescriptor | string;
  onPress?: () => void;
  isDisabled?: boolean;
  /** Shows a spinner and ignores presses. */
  isLoading?: boolean;
  /** Called each time that loading has ended and the button stands without its spinner. */
  onLoadingFinished?: () => void;
  icon?: IconType;
  isIconOnly?: boolean;
  /** Marks the button with a red dot. */
  isDotVisible?: boolean;
  isReducedDot?: boolean;
  isXSmall?: boolean;
  /** The smallest size of all. */
  isXtraSmall?: boolean;
  hasNoMargin?: boolean;
  hasNoVerticalPadding?: boolean;
  /** Shares the width of its row with the others. */
  fluidWidth?: boolean;
  /** Is only as wide as its content. */
  inlineBlock?: boolean;
  forwardRef?: Ref<View>;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  a11yDisabledHint?: SpokenText;
  a11yRole?: A11yArgs["role"];
  qaName?: string;
  /** Marks the element for code that looks at the page itself. */
  dataSet?: Record<string, string>;
}

export interface ButtonColours {
  textColor: string;
  backgroundColor: string;
  underlayColor: string;
}

type ButtonShape = Pick<
  ButtonProps,
  "isXSmall" | "isXtraSmall" | "hasNoMargin" | "hasNoVerticalPadding" | "fluidWidth" | "inlineBlock"
>;

export const buttonShape = (shape: ButtonShape) => [
  styles.button,
  shape.isXSmall && styles.xSmall,
  shape.isXtraSmall && styles.xtraSmall,
  shape.hasNoMargin && styles.noMargin,
  shape.hasNoVerticalPadding && styles.noVerticalPadding,
  shape.fluidWidth && styles.fluid,
  shape.inlineBlock && styles.inline,
];

/** Called after the button was drawn without its spinner, since screens close on this call. */
function useLoadingEnd(isLoading: boolean, onLoadingFinished?: () => void): void {
  const wasLoading = useRef(isLoading);
  const finish = useEffectEvent(() => onLoadingFinished?.());
  useEffect(() => {
    if (wasLoading.current && !isLoading) finish();
    wasLoading.current = isLoading;
  }, [isLoading]);
}

/** What all buttons have in common. The label stays centred whether or not the spinner shows. */
export function BaseButton(props: ButtonProps & ButtonColours) {
  const { message = "", isDisabled = false, isLoading = false, isXSmall = false, isXtraSmall } = props;
  const { icon, textColor, backgroundColor, underlayColor } = props;
  useLoadingEnd(isLoading, props.onLoadingFinished);

  const isSmall = isXSmall || isXtraSmall;
  const Label = isSmall ? TextMedium2 : TextMedium3;
  const spinner = isLoading && !isDisabled && (
    <IndeterminateCircularIndicator color={textColor} size={SPINNER_SIZE} thickness={2} />
  );
  const shape = buttonShape(props);
  const slot = [styles.slot, !spinner && styles.emptySlot];
  return (
    <Touchable
      ref={props.forwardRef}
      a11y={{
        label: props.a11yMessage ?? message,
        hint: isDisabled ? props.a11yDisabledHint : props.a11yHint,
        role: props.a11yRole ?? "button",
        accessibilityState: { disabled: isDisabled, busy: isLoading },
      }}
      qa={[props.qaName ?? "button"]}
      {...{ dataSet: props.dataSet }}
      hitSlop={isSmall ? SMALL_BUTTON_REACH : undefined}
      disabled={isDisabled}
      onPress={isLoading ? undefined : props.onPress}
      style={({ pressed }) => [
        shape,
        styleFor("backgroundColor", pressed && !isLoading ? underlayColor : backgroundColor),
      ]}
    >
      {!isSmall && <View style={slot} />}
      {isXSmall && spinner ? (
        spinner
      ) : (
        <View style={[styles.content, props.fluidWidth && styles.stackable]}>
          {icon && <Icon type={icon} colour={textColor} />}
          {!props.isIconOnly && <Label style={[styles.label, styleFor("color", textColor)]}>{message}</Label>}
          {props.isDotVisible && (
            <Icon type="CIRCLE_FILLED" colour="red" size={props.isReducedDot ? "XSMALL" : "SMALL"} />
          )}
        </View>
      )}
      {!isXSmall && (!isSmall || spinner) && <View style={slot}>{spinner}</View>}
    </Touchable>
  );
}

const SPINNER_SIZE = 20;
/** Small buttons are as easy to hit as large ones. */
const SMALL_BUTTON_REACH = 8;

const styles = StyleSheet.create({
  button: {
    minHeight: BUTTON_MIN_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    marginVertical: size.ss2,
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss6,
    borderRadius: size.br2,
  },
  xSmall: { minHeight: 36, paddingVertical: size.ss3, borderRadius: 18 },
  xtraSmall: {
    minHeight: 32,
    paddingVertical: size.ss2,
    paddingHorizontal: size.ss5,
    borderRadius: size.br2,
  },
  noMargin: { marginVertical: 0 },
  noVerticalPadding: { paddingVertical: 0 },
  fluid: { flexGrow: 1, flexShrink: 1, flexBasis: 0, paddingHorizontal: size.ss4 },
  inline: { alignSelf: "center" },
  content: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: size.ss4 },
  /** In a narrow button, a label goes under its icon before a word of it breaks. */
  stackable: { flexWrap: "wrap", justifyContent: "center" },
  label: { flexShrink: 1, textAlign: "center" },
  slot: { width: SPINNER_SIZE + size.ss4, alignItems: "flex-end" },
  /** Gives way before the label breaks. */
  emptySlot: { flexShrink: 1e6 },
});
