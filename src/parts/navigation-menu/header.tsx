/*
 * Shows the current home as a button that switches the menu between two views. While closed, the
 * security switch stands below it and the menu keeps its rows. While open, the list of homes
 * stands there, and the parent is told to hide the rows. Choosing a home calls hideNavigation.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { getCurrentHome } from "@/state/homes/selectors";
import { size, theme } from "@/theme/theme";
import { HomeButtonWrapper, HomeList } from "./home-list";
import { homeMessages } from "./home-messages";
import { SecuritySwitch } from "./security-switch";

interface HeaderProps {
  hideNavigation: () => void;
  setMenuItemsVisibility: (showItems: boolean) => void;
}

/** The current home. A press opens the list of homes in place of the menu's rows. */
export function Header({ hideNavigation, setMenuItemsVisibility }: HeaderProps) {
  const home = useSelector(getCurrentHome);
  const [isOpen, setIsOpen] = useState(false);
  const toggle = () => {
    setIsOpen(!isOpen);
    // Here isOpen is still the value from before the press. If the list was closed, false goes to
    // the parent and the rows hide; if it was open, true brings them back.
    setMenuItemsVisibility(isOpen);
  };
  // Comes after the hooks, because they have to run in the same order at each render.
  if (!home) return null;
  return (
    <View style={styles.header}>
      <HomeButtonWrapper
        home={home}
        icon="ARROW_DOWN"
        hint={homeMessages.chooseHome}
        isExpanded={isOpen}
        onPress={toggle}
      />
      {isOpen ? (
        <View style={styles.homes}>
          <HomeList onChosen={hideNavigation} />
        </View>
      ) : (
        <SecuritySwitch />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { marginBottom: size.ss4, backgroundColor: theme.colors.white },
  homes: { paddingVertical: size.ss4, borderTopWidth: 1, borderTopColor: theme.colors.lightGrey },
});
