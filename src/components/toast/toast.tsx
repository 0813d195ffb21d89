import { useContext, useEffect, useEffectEvent, useState } from "react";
import { createPortal } from "react-dom";
import { Pressable, StyleSheet, View } from "react-native";
import { ToastPlace } from "@/components/alert/own-place";
import { useOnceLeft } from "@/components/alert/use-once-left";
import { useStatusBarHeight } from "@/components/layout/status-bar";
import { WidthContainer } from "@/components/screen/width-container";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const SHOWN_MS = 4000;
const MOVEMENT_MS = 200;

interface ToastProps {
  /** Tells good news from bad. */
  isHappy: boolean;
  message: MessageDescriptor | string;
  /** Called once it has gone, or has been left behind with its page. */
  onHide: () => void;
  /** From the top of the page. Without it, it lies on the title, between the buttons beside that. */
  top?: number;
}

/** A short message that goes by itself, or at a tap. */
export function Toast({ isHappy, message, onHide, top = size.ss4 }: ToastProps) {
  const place = useContext(ToastPlace);
  // Some pages begin under the phone's status bar.
  const covered = Math.max(0, useStatusBarHeight() - (place?.getBoundingClientRect().top ?? 0));
  const [isLeaving, setIsLeaving] = useState(false);
  const hide = useEffectEvent(onHide);
  useOnceLeft(onHide);
  useEffect(() => {
    const timer = isLeaving
      ? setTimeout(() => hide(), MOVEMENT_MS)
      : setTimeout(setIsLeaving, SHOWN_MS, true);
    return () => clearTimeout(timer);
  }, [isLeaving]);
  const toast = (
    <View style={[styles.container, { top: top + covered }]}>
      <WidthContainer style={styles.band}>
        <Pressable
          role="alert"
          onPress={() => setIsLeaving(true)}
          style={[styles.toast, isHappy && styles.happy, isLeaving && styles.leaving]}
        >
          <TextMedium2Center style={isHappy ? styles.happyText : styles.text}>{message}</TextMedium2Center>
        </Pressable>
      </WidthContainer>
    </View>
  );
  return place ? createPortal(toast, place) : toast;
}

const { emerald, cranberry, midnight, white } = theme.colors;
const AWAY = { opacity: 0, transform: "translateY(-24px)" };

const styles = StyleSheet.create({
  container: { position: "absolute", left: 0, right: 0, zIndex: 9, pointerEvents: "box-none" },
  band: { alignItems: "center", paddingHorizontal: size.ss11, pointerEvents: "box-none" },
  toast: {
    alignSelf: "center",
    paddingTop: size.ss3,
    paddingBottom: size.ss1,
    paddingHorizontal: size.ss6,
    borderRadius: size.ss5,
    backgroundColor: cranberry,
    boxShadow: "0 2px 12px rgba(31, 47, 61, 0.2)",
    animationKeyframes: [{ from: AWAY }],
    animationDuration: `${MOVEMENT_MS}ms`,
    transitionProperty: "opacity, transform",
    transitionDuration: `${MOVEMENT_MS}ms`,
  },
  happy: { backgroundColor: emerald },
  leaving: AWAY,
  text: { color: white },
  happyText: { color: midnight },
});
