import { useEffect, useEffectEvent } from "react";
import { StyleSheet, View } from "react-native";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const SHOWN_MS = 3000;

interface ToastProps {
  text: MessageDescriptor;
  onHide: () => void;
}

/** A short message over the lower edge of a picture. */
export function Toast({ text, onHide }: ToastProps) {
  const hide = useEffectEvent(onHide);
  useEffect(() => {
    const timer = setTimeout(() => hide(), SHOWN_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View role="status" style={styles.box}>
      <TextMedium2Center style={styles.text}>{text}</TextMedium2Center>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: "absolute",
    right: 0,
    bottom: size.ss4,
    left: 0,
    padding: size.ss5,
    backgroundColor: theme.colors.slate,
    pointerEvents: "none",
  },
  text: { color: theme.colors.white },
});
