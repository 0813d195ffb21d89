/*
 * Lays out a screen's top bar in three parts: the back button, the title with its further lines,
 * and the icons on the right with the settings button last. `Header` settles what the back button
 * does and whether there are settings to open, then hands the rest of its props down to those
 * parts. When the screen opens, the focus goes either to the title or to the back button, and both
 * sides learn which from the same flag. The height of the status bar is read once, as the module
 * loads, so it doesn't follow a later change of the insets.
 */
import { memo, type ReactNode, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { getA11yQAProps, type SpokenText } from "@/components/accessibility/a11y-props";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { phoneProfile } from "@/phone/profile";
import type { MessageDescriptor } from "@/texts/messages";
import { css } from "@/theme/browser-styles";
import { TextMedium4Center, type TextProps, TextRegular2Center } from "@/theme/text";
import { type selectors, size, theme } from "@/theme/theme";
import { BackButton } from "./back-button";
import { useFocusOnOpen } from "./focus-on-open";
import { IconWrapperTouchable, StyledIcon } from "./header-button";
import { HEADER_HEIGHT } from "./header-height";
import { LastUpdated } from "./last-updated";
import { SettingsButton, type SettingsButtonProps } from "./settings-button";

/** What the phone covers of the top of a full screen. */
export const STATUS_BAR_HEIGHT = Math.round(phoneProfile.get().insets.top);

/**
 * Takes in the settings button's props because `Header` spreads all of its own into that button.
 */
export interface HeaderProps extends SettingsButtonProps {
  /**
   * An empty title draws no heading at all, and then there is no title to focus either.
   */
  title?: string | MessageDescriptor;
  /** A second line. */
  subtitle?: string | MessageDescriptor;
  /**
   * Spoken in place of the title, for a text that reads badly aloud.
   */
  a11yTitle?: SpokenText;
  /**
   * True puts the focus on the title when the screen opens, false on the back button.
   */
  a11yFocusOnTitle?: boolean;
  headingLevel?: number;
  /** What the back button does in place of leaving the screen. */
  backAction?: () => void;
  /** Another name for `backAction`. */
  onPressBack?: () => void;
  backIcon?: IconType;
  /**
   * The button is still mounted, only not enabled, and the left end keeps its place in the row.
   */
  hideBackButton?: boolean;
  a11yBackMessage?: SpokenText;
  a11yBackHintMessage?: SpokenText;
  /**
   * Wins over `id` and `onOpenSettingsOverride`, which would otherwise bring the button up.
   */
  hideSettings?: boolean;
  rightIcon?: IconType;
  onPressRightIcon?: () => void;
  /**
   * A colour given here also turns `light` off for this icon, so that white doesn't compete with
   * it.
   */
  rightIconColor?: string;
  /**
   * Called while the header draws, so it must not change state. Its result stands between the
   * right icon and the settings button.
   */
  renderRightAlignedIcon?: () => ReactNode;
  showLastUpdated?: boolean;
  /** For headers over pictures. */
  transparent?: boolean;
  /** White glyphs and texts, for dark backgrounds. */
  light?: boolean;
  /** The background of a screen that isn't white. */
  color?: (typeof selectors)["white"];
}

/** A header's title text. */
export const Title = ({ light = false, style, ...props }: TextProps & { light?: boolean }) => (
  <TextMedium4Center {...props} style={[light && styles.lightText, style]} />
);

/**
 * Drops the result of `pop`, so that a press handler gets nothing back.
 */
const leaveScreen = () => void corvelNavigate.pop();

/** The bar at the top of a screen. Both ends take equal room, so that the title stands in the middle. */
export const Header = memo(function HeaderComponent(props: HeaderProps) {
  const { title, subtitle, a11yTitle, a11yFocusOnTitle = false, headingLevel, light } = props;
  // `backAction` comes first, then `onPressBack`, and only without both does the press leave the
  // screen.
  const { backAction = props.onPressBack ?? leaveScreen, rightIcon, color } = props;
  // Stays null while there is no title, since only the heading fills it.
  const heading = useRef<View>(null);
  useFocusOnOpen(heading, a11yFocusOnTitle);

  // Without either there is nothing that the button could open.
  const hasSettings = Boolean(props.id || props.onOpenSettingsOverride);
  // The key is taken out because React wants it written on the element and not spread with other
  // props. When it changes, React mounts the heading anew.
  const { key, ...spokenTitle } = getA11yQAProps(
    a11yTitle ? { label: a11yTitle } : undefined,
    "header",
    "title",
  );
  // Later styles win, so `transparent` beats a given `color`. The heading's tab index of -1 lets
  // code focus it while the Tab key passes it by.
  return (
    <View
      style={[
        styles.header,
        color && { backgroundColor: color(theme) },
        props.transparent && styles.transparent,
      ]}
    >
      <View style={styles.end}>
        <BackButton
          isEnabled={!props.hideBackButton}
          onPress={backAction}
          backIcon={props.backIcon}
          light={light}
          a11yBackMessage={props.a11yBackMessage}
          a11yBackHintMessage={props.a11yBackHintMessage}
          a11yFocusOnTitle={a11yFocusOnTitle}
        />
      </View>
      <View style={styles.middle}>
        {Boolean(title) && (
          <View
            key={key}
            {...spokenTitle}
            ref={heading}
            role="heading"
            aria-level={headingLevel}
            tabIndex={-1}
            style={styles.heading}
          >
            <Title light={light}>{title}</Title>
          </View>
        )}
        {Boolean(subtitle) && (
          <TextRegular2Center style={light && styles.lightText}>{subtitle}</TextRegular2Center>
        )}
        {props.showLastUpdated && <LastUpdated />}
      </View>
      <View style={[styles.end, styles.rightEnd]}>
        {rightIcon && (
          <IconWrapperTouchable
            a11y={{ label: a11yMessages.a11yMoreInfo, role: "button" }}
            qa={["header", "button", "right"]}
            onPress={props.onPressRightIcon}
          >
            <StyledIcon
              type={rightIcon}
              colour={props.rightIconColor}
              light={light && !props.rightIconColor}
            />
          </IconWrapperTouchable>
        )}
        {props.renderRightAlignedIcon?.()}
        {!props.hideSettings && hasSettings && <SettingsButton {...props} />}
      </View>
    </View>
  );
});

/**
 * Both ends grow alike but never get narrower than their buttons, so a long title is what gives
 * way. The heading hides its outline because it is focused by code, not by the user's keys.
 */
const styles = StyleSheet.create({
  header: {
    minHeight: HEADER_HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: size.ss2,
    backgroundColor: theme.colors.white,
  },
  transparent: { backgroundColor: "transparent" },
  end: { flex: 1, flexDirection: "row", ...css({ minWidth: "min-content" }) },
  rightEnd: { justifyContent: "flex-end" },
  middle: { flexShrink: 1, paddingVertical: size.ss2, paddingHorizontal: size.ss2 },
  heading: css({ outlineStyle: "none" }),
  lightText: { color: theme.colors.white },
});
