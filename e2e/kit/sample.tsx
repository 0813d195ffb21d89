import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { css } from "@/theme/browser-styles";
import { TextMedium1, TextRegular1 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

const files = import.meta.glob<object>(
  [
    "/src/{components,icons,theme,parts/boiler-monitor,parts/cameras,parts/event-log,parts/install,parts/install-ev-charger}/**/*.tsx",
    "!/src/**/*.test.tsx",
    "!/src/components/test-home.tsx",
  ],
  { eager: true },
);

/** Finds a file by what it exports, so that the page names it rightly also after it has moved. */
function fileOf(part: object): string {
  const found = Object.entries(files).find(
    ([, exported]) => exported === part || Object.values(exported).includes(part),
  );
  return found?.[0].replace("/src/", "") ?? "no part of the kit";
}

interface SampleProps {
  /** What the sample shows: components, or all that a file exports. */
  of: object | readonly object[];
  title?: string;
  /** For parts that lie over pictures. */
  isDark?: boolean;
  children: ReactNode;
}

/** Parts of the kit, as wide as on a phone, over the names of their files. */
export function Sample({ of, title, isDark = false, children }: SampleProps) {
  const names = new Set([of].flat().map(fileOf));
  return (
    <View style={styles.card}>
      <View style={[styles.content, isDark && styles.dark]}>{children}</View>
      <View style={styles.caption}>
        {title && <TextMedium1>{title}</TextMedium1>}
        {[...names].map((name) => (
          <TextRegular1 key={name} selectable style={styles.file}>
            {name}
          </TextRegular1>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...css({ width: "min(100%, 390px)" }),
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: size.br2,
    backgroundColor: theme.colors.white,
    overflow: "hidden",
  },
  content: { flexGrow: 1, gap: size.ss6, padding: size.ss6 },
  dark: { backgroundColor: theme.colors.slate },
  caption: {
    paddingVertical: size.ss4,
    paddingHorizontal: size.ss6,
    borderTopWidth: 1,
    borderTopColor: theme.colors.stone,
    backgroundColor: theme.colors.chalk,
  },
  file: { color: theme.colors.evening },
});
