/*
 * Lays out a row that can be pressed: a large icon, title and subtitle, then the small icons and
 * an arrow. DeviceCell hands its props on in parts, with press, lines and spoken texts going to
 * DeviceCellButton and the whole set to SmallIcons, which decides for itself what to show. Being
 * offline fades the main icon and can change the small ones; being disabled fades it too, but also
 * takes away the arrow and is passed to the Touchable.
 */
import { color as parseColour } from "d3-color";
import type { ComponentProps, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Touchable } from "@/components/accessibility/touchable";
import { MiddleShortenedText } from "@/components/cell/middle-shortened-text";
import { WidthContainer } from "@/components/screen/width-container";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, type TextProps, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

// A row that shows a device with its state, battery and signal, and the pieces that it is put together from.

const { slate, stone, cranberry, white } = theme.colors;

/**
 * The amount is what is taken away, not what is left: 0.55 gives an opacity of 0.45. For a string
 * that d3-color can't read, the parser returns null and the colour comes back as it was.
 */
const fade = (amount: number, colour: string) =>
  parseColour(colour)
    ?.copy({ opacity: 1 - amount })
    .formatRgb() ?? colour;
const FADED_SLATE = fade(0.55, slate);

interface StyledIconProps {
  type: IconType;
  large?: boolean;
  isOffline?: boolean;
  isDisabled?: boolean;
  /** Something has come off: stands out whatever else holds. */
  isDisconnected?: boolean;
}

export function StyledIcon({ type, large, isOffline, isDisabled, isDisconnected }: StyledIconProps) {
  const colour = isOffline || isDisabled ? FADED_SLATE : slate;
  return <Icon type={type} size={large ? "LARGE" : "NORMAL"} colour={isDisconnected ? cranberry : colour} />;
}

/**
 * Style and disabled are left out because DeviceCellButton sets both itself; isDisabled is the way
 * to switch it off.
 */
type ButtonProps = Omit<ComponentProps<typeof Touchable>, "style" | "disabled"> & {
  isDisabled?: boolean;
  noKeyline?: boolean;
  hasTopKeyline?: boolean;
};

/**
 * The lower line is there unless refused, the upper one only on request, so stacked rows have a
 * single line between them.
 */
export const DeviceCellButton = ({ isDisabled, noKeyline, hasTopKeyline, ...button }: ButtonProps) => (
  <Touchable
    {...button}
    disabled={isDisabled}
    style={[styles.row, !noKeyline && styles.keyline, hasTopKeyline && styles.topKeyline]}
  />
);

/**
 * Fixes the style when it is called and returns a component that only takes children.
 */
const Box = (look: object) => (props: { children?: ReactNode }) => <View {...props} style={look} />;

interface NameProps extends TextProps {
  isDisabled?: boolean;
}
/**
 * The QA props come before the caller's and can be replaced by them. The style comes last, so one
 * passed in has no effect, even while the row is enabled.
 */
export const Title = ({ isDisabled, ...text }: NameProps) => (
  <TextMedium4 {...getQAProps("device-cell-title")} {...text} style={isDisabled && styles.disabledText} />
);
export const Subtitle = ({ isDisabled, ...text }: NameProps) => (
  <TextRegular2 {...getQAProps("device-cell-subtitle")} {...text} style={isDisabled && styles.disabledText} />
);

interface DeviceCellProps
  extends Pick<ButtonProps, "onPress" | "isDisabled" | "noKeyline" | "hasTopKeyline" | "a11y" | "qa"> {
  title: string;
  subtitle?: string | MessageDescriptor;
  mainIcon: IconType;
  /** Small icons show only where both are known. */
  batteryIcon?: IconType;
  signalIcon?: IconType;
  isOffline?: boolean;
  /** The battery icon tells of a missing supply. */
  isDisconnected?: boolean;
  /** Keeps the title to one line. */
  truncated?: boolean;
  isFullWidth?: boolean;
  /** What is said of the row besides its texts. */
  a11yStatus?: readonly MessageDescriptor[];
}

/**
 * Has three outcomes: one sign for an offline device, nothing if either icon is unknown, otherwise
 * battery and then signal.
 */
function SmallIcons(props: DeviceCellProps) {
  const { batteryIcon, signalIcon, isOffline = false, isDisconnected } = props;
  // Has to precede the check for both icons: an offline device with only a battery icon gets the
  // sign here, but would get nothing there.
  if (isOffline && (batteryIcon || signalIcon)) {
    return (
      <RightIconContainer>
        <StyledIcon type="DISCONNECTED" isOffline />
      </RightIconContainer>
    );
  }
  if (!batteryIcon || !signalIcon) return null;
  return (
    <>
      <RightIconContainer>
        <StyledIcon type={batteryIcon} isDisconnected={isDisconnected} />
      </RightIconContainer>
      <RightIconContainer>
        <StyledIcon type={signalIcon} />
      </RightIconContainer>
    </>
  );
}

export function DeviceCell(props: DeviceCellProps) {
  const { title, subtitle, mainIcon, isOffline, truncated, isFullWidth, isDisabled = false } = props;
  const { noKeyline, hasTopKeyline, onPress, a11yStatus = [] } = props;
  // The caller's a11y is spread last and replaces whole entries: a label of its own drops title,
  // subtitle and status together, and an accessibilityState of its own drops the disabled flag.
  return (
    <WidthContainer isFullWidth={isFullWidth}>
      <DeviceCellButton
        a11y={{
          label: [title, subtitle, ...a11yStatus],
          hint: a11yMessages.a11yDoubleTapOpen,
          role: "button",
          accessibilityState: { disabled: isDisabled },
          ...props.a11y,
        }}
        qa={props.qa}
        {...{ noKeyline, hasTopKeyline, onPress, isDisabled }}
      >
        <StyledIcon type={mainIcon} large isOffline={isOffline} isDisabled={isDisabled} />
        <TextContainer>
          {truncated ? (
            <MiddleShortenedText isAtStart qaProps={getQAProps("device-cell-title")}>
              {title}
            </MiddleShortenedText>
          ) : (
            <Title isDisabled={isDisabled}>{title}</Title>
          )}
          {subtitle && <Subtitle isDisabled={isDisabled}>{subtitle}</Subtitle>}
        </TextContainer>
        <SmallIcons {...props} />
        {!isDisabled && (
          <View style={styles.arrow}>
            <Icon type="FORWARD" />
          </View>
        )}
      </DeviceCellButton>
    </WidthContainer>
  );
}

/**
 * The text column may shrink below the width of its content, while the icons and the arrow may
 * not, so a long title gives way to them.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 80,
    flexDirection: "row",
    alignItems: "center",
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss8,
    backgroundColor: white,
  },
  keyline: { borderBottomWidth: 1, borderBottomColor: stone },
  topKeyline: { borderTopWidth: 1, borderTopColor: stone },
  texts: { flex: 1, minWidth: 0, marginLeft: size.ss6 },
  rightIcon: { flexShrink: 0, marginLeft: size.ss4 },
  arrow: { flexShrink: 0, marginLeft: size.ss2 },
  disabledText: { color: stone },
});

/**
 * These stand below the style sheet because Box is called, and its argument read, while the module
 * loads; further up, styles would not be initialised yet and loading would fail. The components
 * above can still use both, as they look them up only when drawn.
 */
export const TextContainer = Box(styles.texts);
export const RightIconContainer = Box(styles.rightIcon);
