import { configureStore } from "@reduxjs/toolkit";
import type { ComponentType } from "react";
import { createRoot } from "react-dom/client";
import { ScrollView, StyleSheet, View } from "react-native";
import { Provider } from "react-redux";
import { AccessibilityAnnouncement } from "@/components/accessibility/announcements";
import { rootReducer } from "@/state/root-reducer";
import { TextMedium5, TextSizeOffset } from "@/theme/text";
import { size } from "@/theme/theme";

/**
 * Every part of the UI kit on one page, for looking and for screenshots. The address chooses what it shows:
 * `?section=Icons`, the phone as in the app (`phone`, `tablet`, `dark`, `reader`), `text=6` for the text size, and
 * `still=1` to hold all movement. Each file of this folder adds the sections that it exports, as `<Name>Section`.
 */
const setting = new URLSearchParams(location.search);

const files = import.meta.glob<Record<string, ComponentType>>(["./*.tsx", "!./page.tsx"], { eager: true });
const sections = Object.values(files)
  .flatMap((file) => Object.entries(file))
  .filter(([name]) => name.endsWith("Section"))
  .map(([name, Section]) => ({ title: name.replace(/Section$/, ""), Section }));
const chosen = sections.filter(({ title }) => title === setting.get("section"));

const store = configureStore({
  reducer: rootReducer,
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
});

const Page = () => (
  <Provider store={store}>
    <TextSizeOffset value={Number(setting.get("text") ?? 0)}>
      <AccessibilityAnnouncement>
        <ScrollView contentContainerStyle={styles.page}>
          {(chosen.length > 0 ? chosen : sections).map(({ title, Section }) => (
            <View key={title} testID={title} style={styles.section}>
              <TextMedium5>{title}</TextMedium5>
              <Section />
            </View>
          ))}
        </ScrollView>
      </AccessibilityAnnouncement>
    </TextSizeOffset>
  </Provider>
);

const styles = StyleSheet.create({
  page: { padding: size.ss6, gap: size.ss10 },
  section: { gap: size.ss6 },
});

document.body.classList.toggle("still", setting.get("still") === "1");
const root = document.getElementById("root");
if (root) createRoot(root).render(<Page />);
