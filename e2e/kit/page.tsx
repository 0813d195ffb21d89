/*
 * Collects the exported sections of the sibling modules, sorts them by title and renders them into
 * the root element with a list of links above. The query string is read once at load, so a link
 * changes the view by loading the page anew. One Redux store serves the sections, unless a section
 * brings its own `Provider`.
 */
import { configureStore } from "@reduxjs/toolkit";
import type { ComponentType } from "react";
import { createRoot } from "react-dom/client";
import { ScrollView, StyleSheet, View } from "react-native";
import { Provider } from "react-redux";
import { AccessibilityAnnouncement } from "@/components/accessibility/announcements";
import { rootReducer } from "@/state/root-reducer";
import { TextMedium5, TextMedium7, TextRegular3, TextSizeOffset } from "@/theme/text";
import { size, theme } from "@/theme/theme";

/**
 * Every part of the UI kit on one page, for looking and for screenshots. The address chooses what it shows:
 * `?section=Icons`, the phone as in the app (`phone`, `tablet`, `dark`, `reader`), `text=6` for the text size, and
 * `still=1` to hold all movement. Each file of this folder adds the sections that it exports, as `<Name>Section`.
 */
const setting = new URLSearchParams(location.search);

/**
 * Eager loading gives the modules themselves and not functions that load them. The page leaves
 * itself out, and a `.ts` module does not match the pattern.
 */
const files = import.meta.glob<Record<string, ComponentType>>(["./*.tsx", "!./page.tsx"], { eager: true });
/**
 * `IconsSection` becomes the title "Icons". Titles serve as React keys and as values in the
 * address, so they must differ across all modules.
 */
const sections = Object.values(files)
  .flatMap((file) => Object.entries(file))
  .filter(([name]) => name.endsWith("Section"))
  .map(([name, Section]) => ({ title: name.replace(/Section$/, ""), Section }))
  .toSorted((a, b) => a.title.localeCompare(b.title));
/**
 * Empty for a missing or unknown name, and then the page shows all sections.
 */
const chosen = sections.filter(({ title }) => title === setting.get("section"));

/**
 * Works on a copy, so the other settings survive: from `?text=6&section=Icons`, "Cell" leads to
 * `?text=6&section=Cell`. An empty name matches no title and so leads to everything.
 */
function addressOf(section: string): string {
  const next = new URLSearchParams(setting);
  next.set("section", section);
  return `?${next}`;
}

const store = configureStore({
  reducer: rootReducer,
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

const title = "UI kit";
const explanation = "Under each sample stands the file that it comes from, in src/.";

/**
 * Without `text` the offset is 0. The `testID` lets a test find a section by its title.
 */
const Page = () => (
  <Provider store={store}>
    <TextSizeOffset value={Number(setting.get("text") ?? 0)}>
      <AccessibilityAnnouncement>
        <ScrollView style={styles.background} contentContainerStyle={styles.page}>
          <View style={styles.head}>
            <TextMedium7 role="heading">{title}</TextMedium7>
            <TextRegular3>{explanation}</TextRegular3>
            <View role="navigation" style={styles.links}>
              {["", ...sections.map((section) => section.title)].map((name) => (
                <a key={name} href={addressOf(name)}>
                  <TextRegular3 style={styles.link}>{name || "All"}</TextRegular3>
                </a>
              ))}
            </View>
          </View>
          {(chosen.length > 0 ? chosen : sections).map(({ title, Section }) => (
            <View key={title} testID={title} style={styles.section}>
              <TextMedium5 role="heading">{title}</TextMedium5>
              <View style={styles.samples}>
                <Section />
              </View>
            </View>
          ))}
        </ScrollView>
      </AccessibilityAnnouncement>
    </TextSizeOffset>
  </Provider>
);

const styles = StyleSheet.create({
  background: { flex: 1, backgroundColor: theme.colors.chalk },
  page: { padding: size.ss6, gap: size.ss10 },
  head: { gap: size.ss4 },
  links: { flexDirection: "row", flexWrap: "wrap", columnGap: size.ss6, rowGap: size.ss2 },
  link: { color: theme.colors.sapphire },
  section: { gap: size.ss6 },
  samples: { flexDirection: "row", flexWrap: "wrap", alignItems: "flex-start", gap: size.ss6 },
});

// The second argument sets or removes the class outright, before the first render.
document.body.classList.toggle("still", setting.get("still") === "1");
const root = document.getElementById("root");
if (root) createRoot(root).render(<Page />);
