/*
 * Draws its children over the whole window, with a close button above them in the upper left
 * corner. The button and the phone's back control share one closing function, which is the owner's
 * or else dismisses the modal. The button's colour decides the rest of the look: white is taken to
 * lie on a picture, any other colour on text, and the status bar and the strip behind the button
 * follow from that. The focus goes to the button after the first render.
 */
import { type ReactNode, useCallback, useContext, useEffect, useRef, useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { CorvelBackHandler } from "@/components/screen/back-handler";
import { setFocus } from "@/components/screen/focus-on-open";
import type { IconType } from "@/icons/glyphs";
import { Icon, type iconSizePx } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext, useOnScreenLoadedCallback } from "@/navigation/screen-context";
import { phoneProfile } from "@/phone/profile";
import { size, theme } from "@/theme/theme";

/** Light letters stay readable on pictures. */
const OVER_PICTURE = { style: "light", backgroundColor: "rgba(0,0,0,0.2)" } as const;
const OVER_TEXT = { style: "dark", backgroundColor: "transparent" } as const;

interface FullScreenModalProps {
  children?: ReactNode;
  /** What closing does in place of dismissing the modal. */
  close?: () => void;
  closeIcon?: IconType;
  closeButtonColor?: string;
  closeIconSize?: keyof typeof iconSizePx;
  /** Leaves the status bar as it is. */
  noStatusBar?: boolean;
  /** The screen that shows it, when it isn't the one around it. */
  componentId?: string;
}

/**
 * Looks the command up when it is called, passes no press event on and drops the promise.
 */
const dismissModal = () => void corvelNavigate.dismissModal();

/** The frame of a modal that covers the whole window, with a button that closes it. */
export function FullScreenModalNative(props: FullScreenModalProps) {
  const { children, close = dismissModal, closeIcon = "CLOSE", closeIconSize = "LARGE" } = props;
  const { closeButtonColor = theme.colors.white, noStatusBar = false } = props;
  const { id } = useContext(ScreenContext);
  const { componentId = id } = props;
  // The frame is moved up by this height, so 24 gives a top of -24. The inset above the button
  // then brings it down again.
  const statusBarHeight = useStatusBarHeight();
  const { insets, isTablet } = useSyncExternalStore(phoneProfile.subscribe, phoneProfile.get);
  const button = useRef<View>(null);
  const isOnText = closeButtonColor !== theme.colors.white;

  // Lets the current work end before the focus moves. The clean-up stops the timer if the modal
  // has gone by then.
  useEffect(() => {
    const timer = setTimeout(setFocus, 0, button);
    return () => clearTimeout(timer);
  }, []);

  const styleStatusBar = useCallback(() => {
    const statusBar = isOnText ? OVER_TEXT : OVER_PICTURE;
    // On a tablet the status bar is left alone, too, whatever the colour of the button.
    if (!isTablet && !noStatusBar) void corvelNavigate.mergeOptions(componentId, { statusBar });
  }, [componentId, isTablet, noStatusBar, isOnText]);
  useOnScreenLoadedCallback(componentId, styleStatusBar);

  return (
    <CorvelBackHandler backAction={close}>
      <View style={styles.screen}>
        <View style={[styles.window, { top: -statusBarHeight }]}>
          {children}
          <View style={[styles.corner, { paddingTop: insets.top }, isOnText && styles.bar]}>
            <Touchable
              ref={button}
              a11y={{ label: a11yMessages.a11yClose, hint: a11yMessages.a11yDoubleTapClose, role: "button" }}
              qa={["full-screen-modal", "close"]}
              onPress={close}
              style={styles.close}
            >
              <Icon type={closeIcon} colour={closeButtonColor} size={closeIconSize} />
            </Touchable>
          </View>
        </View>
      </View>
    </CorvelBackHandler>
  );
}

/**
 * The corner comes after the children in the tree and so lies above them. Without the bar it is as
 * wide as its button.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  window: { position: "absolute", right: 0, bottom: 0, left: 0 },
  corner: { position: "absolute", top: 0, left: 0 },
  // Text that is scrolled up goes under it.
  bar: { right: 0, backgroundColor: theme.colors.white },
  close: { width: 88, padding: size.ss5 },
});
