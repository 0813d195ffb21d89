/*
 * Offers ready-made rows of one or two lines, with or without an icon, for callers that don't want
 * to compose a row themselves. Each takes out the props that concern its content and spreads the
 * rest onto Cell, so a prop left undefined still gets Cell's default. Where an icon may stand on
 * either side, it is placed before or after the text in the markup, and the text adds a gap when
 * the icon follows.
 */
import type { ReactNode } from "react";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import type { IconType } from "@/icons/glyphs";
import { theme } from "@/theme/theme";
import { Cell } from "./cell";
import { type Content, type VerticalIconPosition, verticalIconPosition } from "./cell-parts";

/** The height of a row of two lines. */
const TWO_LINES = 80;

interface SingleLineProps {
  text?: Content;
  onPress?: () => void;
  accessibilityLabel?: SpokenText;
  accessibilityHint?: SpokenText;
  qaName?: string;
  isDisabled?: boolean;
  hasKeyline?: boolean;
  isLight?: boolean;
}

export function SingleLine(props: SingleLineProps) {
  // The visible text is also the spoken label unless the owner gives another. The names are taken
  // out here because Cell knows them as a11yMessage and a11yHint.
  const { text, accessibilityLabel = text, accessibilityHint, isLight = false, ...row } = props;
  return (
    <Cell {...row} a11yMessage={accessibilityLabel} a11yHint={accessibilityHint}>
      <Cell.Text text={text} isSmallText={isLight} colour={isLight ? theme.colors.evening : undefined} />
    </Cell>
  );
}

/**
 * Attached to the icon rows below, so that callers can name a side through the component without a
 * further import.
 */
const horizontalIconPosition = { LEFT: "LEFT", RIGHT: "RIGHT" } as const;

interface SingleLineIconProps {
  text: Content;
  icon: IconType;
  iconPosition?: keyof typeof horizontalIconPosition;
  onPress?: () => void;
  hasKeyline?: boolean;
  noLeftPadding?: boolean;
  a11yMessage?: SpokenText;
  a11yHint?: SpokenText;
  /** Stands at the end of the row. */
  children?: ReactNode;
}

function SingleLineIconRow(props: SingleLineIconProps) {
  // The a11yHint isn't named here and travels on to Cell with the rest; when it is missing, Cell
  // chooses the hint from whether the row can be pressed.
  const { text, icon, iconPosition = "LEFT", children, a11yMessage = text, ...row } = props;
  const isRight = iconPosition === horizontalIconPosition.RIGHT;
  return (
    <Cell {...row} a11yMessage={a11yMessage}>
      {!isRight && <Cell.Icon type={icon} paddingRight isSmallPadding />}
      <Cell.Text text={text} withIcon={isRight} />
      {isRight && <Cell.Icon type={icon} />}
      {children}
    </Cell>
  );
}

export const SingleLineIcon = Object.assign(SingleLineIconRow, { iconPosition: horizontalIconPosition });

interface DualLineProps {
  text?: Content;
  subtext?: Content;
  onPress?: () => void;
  hasKeyline?: boolean;
  noHorizontalPadding?: boolean;
  isLarge?: boolean;
  isCompact?: boolean;
  hasArrow?: boolean;
  a11yIgnoreRole?: boolean;
  a11yIgnoreHint?: boolean;
}

const Arrow = () => <Cell.Icon type="FORWARD" paddingLeft isSmallPadding />;

/**
 * Compact affects the two cases differently. Without a subtext, small and medium together give
 * TextMedium3. With one, small is held back because CellText tests it before large, and the
 * subtext would become TextRegular1 instead of TextRegular3.
 */
export function DualLine({ text, subtext, isCompact = false, hasArrow = false, ...row }: DualLineProps) {
  return (
    <Cell {...row} height={TWO_LINES}>
      <Cell.Text
        text={text}
        subtext={subtext}
        isSmallText={isCompact && !subtext}
        isMediumText={isCompact}
        isLargeText={isCompact}
        noPadding={isCompact}
      />
      {hasArrow && <Arrow />}
    </Cell>
  );
}

interface DualLineIconProps {
  text?: Content;
  subtext?: Content;
  icon: IconType;
  onPress?: () => void;
  isLarge?: boolean;
  hasKeyline?: boolean;
  qaName?: string;
  isDisabled?: boolean;
  noVerticalPadding?: boolean;
  noHorizontalPadding?: boolean;
  horizontalIconPosition?: keyof typeof horizontalIconPosition;
  verticalIconPosition?: VerticalIconPosition;
  hasArrow?: boolean;
}

function DualLineIconRow(props: DualLineIconProps) {
  // The prop is renamed to side because its own name would hide the constant that the next line
  // compares it with.
  const { text, subtext, icon, horizontalIconPosition: side = "LEFT", hasArrow = false, ...row } = props;
  const isRight = side === horizontalIconPosition.RIGHT;
  // Taken out in a second step so that the default can refer to the constant of the same name.
  // What remains in cell has no icon props left and can be spread onto Cell.
  const { verticalIconPosition: place = verticalIconPosition.MIDDLE, ...cell } = row;
  // A large row has no minimum height and gets its size from its content and the larger vertical
  // padding. Otherwise the minimum is 80, and taller content still makes the row grow.
  return (
    <Cell
      {...cell}
      height={cell.isLarge ? "auto" : TWO_LINES}
      a11yMessage={[text, subtext]}
      a11yHint={a11yMessages.a11yDoubleTapAccess}
    >
      {!isRight && <Cell.Icon type={icon} paddingRight verticalIconPosition={place} />}
      <Cell.Text text={text} subtext={subtext} withIcon={isRight} />
      {isRight && <Cell.Icon type={icon} verticalIconPosition={place} />}
      {hasArrow && <Arrow />}
    </Cell>
  );
}

/**
 * Carries both sets of positions, so a caller can write DualLineIcon.verticalIconPosition.TOP.
 */
export const DualLineIcon = Object.assign(DualLineIconRow, { horizontalIconPosition, verticalIconPosition });
