/*
 * Lays out the open side menu: a close button, the header with the current home, and the sections
 * of rows below it. Content keeps whether the rows show and hands the setter to Header, which
 * hides them while the list of homes takes their place. The hub's capabilities come from the store
 * and go with the country code to each ContentSection, which picks its own rows from them. A press
 * on a row goes up through selectItem.
 */
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, type View } from "react-native";
import { useSelector } from "react-redux";
import { ForKeys } from "@/components/accessibility/for-keys";
import { setFocus } from "@/components/screen/focus-on-open";
import { IconWrapperTouchable } from "@/components/screen/header-button";
import { Icon } from "@/icons/icon";
import { getHubCapabilities } from "@/state/devices/selectors";
import { size, theme } from "@/theme/theme";
import { ContentSection, type SectionItem } from "./content-section";
import { Header } from "./header";
import { messages } from "./messages";

const FOCUS_DELAY = 100;

/** For those who can't tap beside the menu. It gets the focus as the menu opens. */
function CloseButton({ onPress }: { onPress: () => void }) {
  const button = useRef<View>(null);
  useEffect(() => {
    // The ref itself is handed to setFocus when the time is up, not the element it holds now.
    const timer = setTimeout(setFocus, FOCUS_DELAY, button);
    // If the menu closes within the delay, the focus must not be sent to a button that is gone.
    return () => clearTimeout(timer);
  }, []);
  return (
    <ForKeys style={styles.close}>
      <IconWrapperTouchable
        ref={button}
        a11y={{ label: messages.closeMenu, hint: messages.closeMenuHint, role: "button", important: "yes" }}
        qa={["menu", "button", "close"]}
        onPress={onPress}
      >
        <Icon type="CLOSE" size="XLARGE" />
      </IconWrapperTouchable>
    </ForKeys>
  );
}

interface ContentProps {
  hideNavigation: () => void;
  countryCode: string;
  /**
   * The place of a section serves as its key, so the order should hold still while the menu is
   * open.
   */
  menuSections: readonly (readonly SectionItem[])[];
  selectItem: (id: string) => void;
}

/** What the open menu shows. It is drawn anew at each opening. */
export function Content({ hideNavigation, countryCode, menuSections, selectItem }: ContentProps) {
  const hubCapabilities = useSelector(getHubCapabilities);
  // Has to start as the opposite of isOpen in Header, which begins with the list of homes closed.
  const [showItems, setMenuItemsVisibility] = useState(true);
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <CloseButton onPress={hideNavigation} />
      <Header hideNavigation={hideNavigation} setMenuItemsVisibility={setMenuItemsVisibility} />
      {showItems &&
        menuSections.map((menuItems, place) => (
          <ContentSection
            // biome-ignore lint/suspicious/noArrayIndexKey: a section has no other name than its place
            key={place}
            menuItems={menuItems}
            selectItem={selectItem}
            countryCode={countryCode}
            hubCapabilities={hubCapabilities}
          />
        ))}
    </ScrollView>
  );
}

/**
 * The close button is out of the flow and needs its zIndex, since the header comes after it and
 * would otherwise be painted over it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: size.ss8 },
  close: { position: "absolute", top: size.ss2, right: 0, zIndex: 1, backgroundColor: theme.colors.white },
});
