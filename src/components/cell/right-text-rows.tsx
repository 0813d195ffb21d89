/*
 * Builds rows with a main text at the left and another text at the right, both through one private
 * frame around Cell. The exported rows only choose what goes into that frame: one hands its props
 * on as they are, the other turns its icon props into the element before the main text and asks
 * for the narrow form of the right text. Children stand between the two texts.
 */
import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { Cell } from "./cell";
import type { Content, VerticalIconPosition } from "./cell-parts";
import { LearningModeCircle } from "./learning-mode-circle";

interface RightTextProps
  extends Pick<ComponentProps<typeof Cell>, "onPress" | "hasKeyline" | "noHorizontalPadding" | "height"> {
  text?: Content;
  subtext?: Content;
  rightText?: Content;
  hasArrow?: boolean;
}

interface FrameProps extends RightTextProps {
  isMainTextBold?: boolean;
  left?: ReactNode;
  /** Whether a long text at the right takes two lines. */
  isRightNarrow?: boolean;
  children?: ReactNode;
}

function Frame(props: FrameProps) {
  const { text, subtext, rightText, onPress, hasArrow = false, hasKeyline = false, left, children } = props;
  // The three texts are given as the spoken message, in the order in which they are shown, only
  // when the row can be pressed. Without onPress the message is undefined.
  return (
    <Cell
      onPress={onPress}
      a11yMessage={onPress && [text, subtext, rightText]}
      hasKeyline={hasKeyline}
      noHorizontalPadding={props.noHorizontalPadding}
      height={props.height}
    >
      {left}
      <Cell.Text text={text} subtext={subtext} isMainTextBold={props.isMainTextBold} withIcon />
      {children}
      {rightText && (
        <TextMedium3 style={props.isRightNarrow ? styles.narrow : styles.right}>{rightText}</TextMedium3>
      )}
      {hasArrow && <Cell.Icon type="FORWARD" paddingLeft isSmallPadding />}
    </Cell>
  );
}

interface TwoColumnsTextProps extends RightTextProps {
  isMainTextBold?: boolean;
  /** Stands before the right text. */
  children?: ReactNode;
}

/** A row with a text at each end. */
export const TwoColumnsText = (props: TwoColumnsTextProps) => <Frame {...props} />;

interface DualLineRightTextProps extends RightTextProps {
  leftIcon: IconType;
  leftIconColor?: string;
  verticalIconPosition?: VerticalIconPosition;
  /** It isn't known yet what the row is about. */
  learning?: boolean;
}

/** The same behind an icon. */
export function DualLineRightText(props: DualLineRightTextProps) {
  const { leftIcon, leftIconColor, verticalIconPosition, learning = false, ...row } = props;
  // While learning, the icon gives up its own padding at the right, because the wrapper around the
  // circle brings the margin to the text.
  const icon = (
    <Cell.Icon
      type={leftIcon}
      colour={leftIconColor}
      verticalIconPosition={verticalIconPosition}
      paddingRight={!learning}
    />
  );
  const left = learning ? (
    <View style={styles.learning}>
      <LearningModeCircle>{icon}</LearningModeCircle>
    </View>
  ) : (
    icon
  );
  // What follows the spread wins over props of the same name in the row.
  return <Frame {...row} left={left} isRightNarrow />;
}

/**
 * Neither style lets the right text shrink, so a long main text has to give way. The narrow one is
 * held to 33% of the width.
 */
const styles = StyleSheet.create({
  right: { flexShrink: 0 },
  narrow: { flexShrink: 0, maxWidth: "33%", textAlign: "right" },
  learning: { marginRight: size.ss5 },
});
