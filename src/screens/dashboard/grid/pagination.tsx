import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Touchable } from "@/components/accessibility/touchable";
import { opens } from "@/phone/launch-press";
import { size, theme } from "@/theme/theme";

interface PaginationProps {
  count: number;
  page: number;
  onSelect: (page: number) => void;
}

/** A dot for each page, which leads there. */
export function Pagination({ count, page, onSelect }: PaginationProps) {
  if (count < 2) return null;
  return (
    <View role="tablist" style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <Touchable
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place
          key={index}
          a11y={{
            label: { ...a11yMessages.a11yCount, values: { count: index + 1, total: count } },
            role: "tab",
            accessibilityState: { selected: index === page },
          }}
          qa={["dashboard", "page", String(index)]}
          hitSlop={size.ss3}
          {...opens(`page ${index}`)}
          onPress={() => onSelect(index)}
          style={[styles.dot, index === page && styles.current]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: "absolute",
    top: size.ss3,
    zIndex: 3,
    width: "100%",
    flexDirection: "row",
    // A very large home has more pages than fit beside each other.
    flexWrap: "wrap",
    justifyContent: "center",
    rowGap: size.ss3,
    pointerEvents: "box-none",
  },
  dot: {
    width: size.ss4,
    height: size.ss4,
    marginHorizontal: size.ss3,
    borderRadius: size.ss4,
    backgroundColor: theme.colors.graphite,
  },
  current: { backgroundColor: theme.colors.slate },
});
