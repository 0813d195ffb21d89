/*
 * Draws a bordered card whose title row can hold icons and an extra action, with a subtext and
 * free content below. CardCell arranges the content and works out how the card is announced, then
 * hands the press and the accessibility data to CardWrapper, which sets the border and the
 * background on a touchable area. What the card contains decides both the layout of its title row
 * and its role.
 */
import type { ReactNode } from "react";
import { type AccessibilityRole, StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { A11yArgs, SpokenText } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { styleFor } from "@/components/base-cell/style-for";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import type { IconType } from "@/icons/glyphs";
import { TextMedium3, TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { Cell } from "./cell";
import type { Content } from "./cell-parts";

interface CardWrapperProps {
  onPress?: () => void;
  isDisabled?: boolean;
  backgroundColor?: string;
  a11y?: A11yArgs;
  qaName?: string;
  children?: ReactNode;
}

/** What may be called by a name and leaves its content in reach. */
const GROUP = "group" as AccessibilityRole;

/** A bordered card. */
export const CardWrapper = ({ backgroundColor, qaName = "", ...props }: CardWrapperProps) => (
  <TouchableArea
    {...props}
    qaName={qaName}
    style={[
      styles.card,
      backgroundColor ? [styles.borderless, styleFor("backgroundColor", backgroundColor)] : undefined,
    ]}
  />
);

/**
 * CardCell leaves it out when there is no subtext, so that its bottom padding doesn't remain as a
 * gap.
 */
export const Description = ({ children }: { children?: Content }) => (
  <TextRegular2 style={styles.description}>{children}</TextRegular2>
);

interface CardCellProps {
  text?: Content;
  subtext?: Content;
  iconLeft?: IconType;
  /** An explicit null shows none. */
  iconRight?: IconType | null;
  /** Without it the right icon is a part of the card. */
  iconRightPress?: () => void;
  /**
   * Without it the card is given no role.
   */
  onPress?: () => void;
  /** Of the title and the icons. */
  cellColour?: string;
  a11yLabel?: SpokenText;
  a11yHint?: SpokenText;
  /**
   * It also makes the border transparent. The border keeps its width, so a coloured card is as
   * large as a plain one.
   */
  backgroundColor?: string;
  /** Stands between the title and the right icon. */
  titleAction?: ReactNode;
  /** Pinned to the card's bottom right corner. */
  sticker?: ReactNode;
  /**
   * With children the title row gets a fixed height of 42, loses its vertical padding and sits at
   * the bottom of that height, and the icons become 24 high.
   */
  children?: ReactNode;
  /**
   * Takes the smaller title and a small instead of a medium gap beside the left icon.
   */
  isSmallText?: boolean;
}

export function CardCell(props: CardCellProps) {
  // The default arrow stands in for undefined only. A null passes through and leaves the right
  // side without an icon.
  const { text, subtext, iconLeft, iconRight = "FORWARD", iconRightPress, onPress, cellColour } = props;
  // Unless a label is given, the title and then the subtext are passed as one.
  const { a11yLabel = [text, subtext], a11yHint = a11yMessages.a11yDoubleTapAccess } = props;
  const { titleAction, children } = props;
  const { isSmallText = false } = props;
  const Title = isSmallText ? TextMedium3 : TextMedium4;
  const iconHeight = children ? 24 : undefined;
  // A button's content isn't reached by itself.
  const holdsControls = Boolean(iconRightPress || titleAction || children);
  // Made once for both cases below: wrapped in a Touchable of its own when it has a press handler,
  // bare otherwise.
  const rightIcon = iconRight && (
    <Cell.Icon type={iconRight} colour={cellColour} height={iconHeight} paddingLeft isSmallPadding />
  );
  // A card with onPress and text alone is a button. Add a titleAction and it becomes a group, so
  // that the action can still be reached.
  return (
    <CardWrapper
      onPress={onPress}
      backgroundColor={props.backgroundColor}
      a11y={{ label: a11yLabel, hint: a11yHint, role: onPress && (holdsControls ? GROUP : "button") }}
      qaName="card-cell"
    >
      <View style={styles.column}>
        <Cell
          accessible={false}
          hasKeyline={false}
          noHorizontalPadding
          isTransparent
          height={children ? 42 : undefined}
          noVerticalPadding={Boolean(children)}
          alignItems={children ? "flex-end" : undefined}
        >
          {iconLeft && (
            <Cell.Icon
              type={iconLeft}
              colour={cellColour}
              height={iconHeight}
              paddingRight
              isMediumPadding={!isSmallText}
              isSmallPadding={isSmallText}
            />
          )}
          <Cell.SpaceBetween>
            <Title style={[styles.title, cellColour ? styleFor("color", cellColour) : undefined]}>
              {text}
            </Title>
            {titleAction}
            {iconRightPress ? (
              <Touchable
                a11y={{ label: [text, a11yMessages.a11yMoreInfo], role: "button" }}
                hitSlop={12}
                onPress={iconRightPress}
              >
                {rightIcon}
              </Touchable>
            ) : (
              rightIcon
            )}
          </Cell.SpaceBetween>
        </Cell>
        {subtext ? <Description>{subtext}</Description> : null}
        {props.sticker && <View style={styles.sticker}>{props.sticker}</View>}
        {children}
      </View>
    </CardWrapper>
  );
}

/**
 * The borderless style must follow card in the style list, as the later border colour wins. The
 * hidden overflow cuts content off at the rounded corners. The sticker is positioned absolutely
 * and takes up no room in the column.
 */
const styles = StyleSheet.create({
  card: {
    marginBottom: size.ss8,
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: size.br1,
    overflow: "hidden",
  },
  borderless: { borderColor: "transparent" },
  column: { paddingHorizontal: size.ss6 },
  title: { flexShrink: 1 },
  description: { paddingBottom: size.ss6, color: theme.colors.slate },
  sticker: { position: "absolute", right: size.ss6, bottom: size.ss6 },
});
