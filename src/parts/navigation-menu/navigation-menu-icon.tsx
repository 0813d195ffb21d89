/*
 * Draws the button that opens the side menu and works out from the store whether it carries a dot,
 * in which colour, and what a screen reader says about it. Urgent matters outrank news in both the
 * dot and the spoken notice. Opening the menu changes the visibility in the store, which the menu
 * itself reads, so the two share no props. It also marks the news of valve groups as seen.
 */
import { useRef } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { useFocusOnOpen } from "@/components/screen/focus-on-open";
import { Canvas } from "@/icons/canvas";
import { NavigationMenuIndicator } from "@/parts/navigation-menu/navigation-menu-indicator";
import { opens } from "@/phone/launch-press";
import { toggleNavigation } from "@/state/app-menu/actions";
import {
  getHasNewOffer,
  getHasNewValveGroups,
  getIsAccountUnsafe,
  getIsKeepwardLiteMenuFirstTime,
} from "@/state/app-menu/selectors";
import { setAppSettings } from "@/state/app-settings/actions";
import { SEEN_TRV_GROUP_DOT } from "@/state/app-settings/keys";
import { emergencyMessages } from "@/state/security/messages";
import { getUnseenEmergency } from "@/state/security/selectors";
import type { MessageDescriptor } from "@/texts/messages";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

/**
 * The fixed style comes after the spread, so a style passed in by a caller has no effect.
 */
export const MenuButtonBox = (props: ViewProps) => <View {...props} style={styles.button} />;
/** The dot sticks out of it. */
export const MenuIconWrapper = (props: ViewProps) => <View {...props} style={styles.icon} />;
/**
 * Its box of 12 leaves 1 at each side of the indicator, which is 10 wide and centred in it.
 */
export const DotContainer = (props: ViewProps) => <View {...props} style={styles.dot} />;

interface NavigationMenuIconProps {
  /**
   * Passed to useFocusOnOpen together with the button's ref; off by default.
   */
  a11yFocusOnMount?: boolean;
  /** Said after the button's own name. */
  additionalA11yLabel?: readonly MessageDescriptor[];
  /**
   * Colours the three strokes of the icon alone; the dot keeps its red or blue.
   */
  colour?: string;
}

/** Opens the side menu. A dot tells that something waits there: red for what is urgent, blue for news. */
export function NavigationMenuIcon(props: NavigationMenuIconProps) {
  const { a11yFocusOnMount = false, additionalA11yLabel = [], colour = theme.colors.slate } = props;
  const dispatch = useDispatch();
  const emergency = useSelector(getUnseenEmergency);
  const isAccountUnsafe = useSelector(getIsAccountUnsafe);
  const hasNewValveGroups = useSelector(getHasNewValveGroups);
  const isAlarmNew = useSelector(getIsKeepwardLiteMenuFirstTime);
  const hasNewOffer = useSelector(getHasNewOffer);
  // One reason is enough for the blue dot, and the button doesn't tell which of the three it is.
  const hasNews = hasNewValveGroups || isAlarmNew || hasNewOffer;
  const button = useRef<View>(null);
  useFocusOnOpen(button, a11yFocusOnMount);

  // Given to the button after the spread of opens("menu"), so this handler would win over an
  // onPress from there.
  const open = () => {
    dispatch(toggleNavigation({ isVisible: true }));
    // Opening the menu settles only the valve groups. News of the alarm or of an offer keeps its
    // dot, as nothing is stored for them here.
    if (hasNewValveGroups) dispatch(setAppSettings({ [SEEN_TRV_GROUP_DOT]: true }));
  };
  // Decides the colour as well as the presence of the dot: with an unsafe account and a new offer
  // together, the dot is red.
  const isUrgent = emergency !== undefined || isAccountUnsafe;
  // False when there is neither a problem nor news, and the label then has no notice to say.
  const usual = isAccountUnsafe ? messages.needsAttention : hasNews && messages.hasNews;
  // An emergency comes before the account, and the account before news, so just one notice is
  // spoken. With an emergency and an unsafe account, only the emergency's text is heard.
  const notice = emergency ? emergencyMessages[emergency] : usual;
  return (
    <Touchable
      ref={button}
      a11y={{
        label: [messages.menu, notice, ...additionalA11yLabel],
        hint: messages.openMenuHint,
        role: "button",
      }}
      qa={["menu", "button", "open"]}
      {...opens("menu")}
      onPress={open}
    >
      <MenuButtonBox>
        <MenuIconWrapper>
          <Canvas size={24}>
            <path d="M3 6h18M3 12h18M3 18h18" stroke={colour} strokeWidth={1.5} strokeLinecap="round" />
          </Canvas>
          {(isUrgent || hasNews) && (
            <DotContainer>
              <NavigationMenuIndicator isBlue={!isUrgent} />
            </DotContainer>
          )}
        </MenuIconWrapper>
      </MenuButtonBox>
    </Touchable>
  );
}

/**
 * The dot's box starts 3 above the icon's box and 24 from its left, so the icon must let it
 * overflow.
 */
const styles = StyleSheet.create({
  button: { width: size.ss10, height: size.ss10, alignItems: "center", justifyContent: "center" },
  icon: { width: size.ss8, height: size.ss8, overflow: "visible" },
  dot: {
    position: "absolute",
    top: -3,
    left: 24,
    width: 12,
    height: 12,
    alignItems: "center",
    justifyContent: "center",
  },
});
