import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { styleFor } from "@/components/base-cell/style-for";
import { GuideElement } from "@/components/guide/guide-element";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { NavigationMenuIcon } from "@/parts/navigation-menu/navigation-menu-icon";
import { messages as dashboardMessages } from "@/state/dashboard/messages";
import { targets } from "@/state/guide/guides";
import { size, theme } from "@/theme/theme";

const CURRENT_SCREEN = [a11yMessages.a11yCurrentScreen, dashboardMessages.title];

const stayHere = () => {};
/** The last tip of the tour leads there. */
const openSettings = () => void corvelNavigate.push(screenIds.securitySettings);

const MenuIcon = ({ colour }: { colour?: string }) => (
  <NavigationMenuIcon a11yFocusOnMount additionalA11yLabel={CURRENT_SCREEN} colour={colour} />
);

interface MenuBarProps {
  /** What the phone covers of the top. */
  topMargin: number;
  isTablet: boolean;
}

/** The way to the menu. On a phone it lies over the header, on a tablet it has the alerts under it. */
export const MenuBar = ({ topMargin, isTablet }: MenuBarProps) =>
  isTablet ? (
    <View style={styleFor("paddingTop", topMargin)}>
      <View style={styles.icon}>
        <MenuIcon />
      </View>
      <Alert isOfAlarm />
    </View>
  ) : (
    <View style={[styles.overlay, styleFor("top", topMargin)]}>
      <View style={styles.icon}>
        <GuideElement id={targets.menu} placement="right" onClose={stayHere} onNext={openSettings}>
          <MenuIcon colour={theme.colors.white} />
        </GuideElement>
      </View>
    </View>
  );

const styles = StyleSheet.create({
  overlay: { position: "absolute", left: 0, right: 0, zIndex: 1, pointerEvents: "box-none" },
  icon: { alignSelf: "flex-start", paddingVertical: size.ss2, paddingHorizontal: size.ss4 },
});
