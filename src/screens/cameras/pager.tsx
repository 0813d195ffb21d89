import { StyleSheet, View } from "react-native";
import { formatMessage } from "@/texts/format-message";
import { size, theme } from "@/theme/theme";
import { messages } from "./messages";

interface PagerProps {
  pageCount: number;
  currentPage: number;
}

/** Shows which of several cameras is in front. */
export const Pager = ({ pageCount, currentPage }: PagerProps) => (
  <View
    role="img"
    aria-label={formatMessage(messages.page, { current: currentPage + 1, total: pageCount })}
    style={styles.dots}
  >
    {Array.from({ length: pageCount }, (_, page) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place
      <View key={page} style={[styles.dot, page === currentPage && styles.current]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: { flexDirection: "row", justifyContent: "center", gap: size.ss3, padding: size.ss4 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.colors.stone },
  current: { backgroundColor: theme.colors.slate },
});
