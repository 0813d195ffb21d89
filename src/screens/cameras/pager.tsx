import type { KeyboardEvent } from "react";
import { StyleSheet, View } from "react-native";
import { messages as cameraMessages } from "@/state/camera-events/messages";
import { formatMessage } from "@/texts/format-message";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

interface PagerProps {
  pageCount: number;
  currentPage: number;
  onChangePage: (page: number) => void;
}

const DOT = 8;
export const PAGER_HEIGHT = DOT + 2 * size.ss4;

const steps: Record<string, number | undefined> = { ArrowLeft: -1, ArrowRight: 1 };

/** Shows which of several cameras is in front. Keys page there; fingers drag the pictures. */
export function Pager({ pageCount, currentPage, onChangePage }: PagerProps) {
  const turn = (event: KeyboardEvent) => {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    onChangePage(Math.min(Math.max(currentPage + step, 0), pageCount - 1));
  };
  const spoken = {
    role: "slider",
    tabIndex: 0,
    "aria-label": formatMessage(cameraMessages.title),
    "aria-valuemin": 1,
    "aria-valuemax": pageCount,
    "aria-valuenow": currentPage + 1,
    "aria-valuetext": formatMessage(messages.page, { current: currentPage + 1, total: pageCount }),
    onKeyDown: turn,
  };
  return (
    <View {...(spoken as object)} style={styles.dots}>
      {Array.from({ length: pageCount }, (_, page) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place
        <View key={page} style={[styles.dot, page === currentPage && styles.current]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: "row", justifyContent: "center", gap: size.ss3, padding: size.ss4 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: theme.colors.stone },
  current: { backgroundColor: theme.colors.slate },
});
