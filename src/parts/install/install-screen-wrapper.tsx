import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Alert } from "@/components/alert/alert";
import { useBackControl } from "@/components/screen/back-handler";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import type { IconType } from "@/icons/glyphs";
import { NavigationMenu } from "@/parts/navigation-menu/navigation-menu";
import { NavigationMenuIcon } from "@/parts/navigation-menu/navigation-menu-icon";
import { styledBox } from "@/theme/styled";
import { theme } from "@/theme/theme";

interface InstallScreenWrapperProps {
  children?: ReactNode;
  /** Without it the header has no back control. */
  back?: () => void;
  /** The phone's back button does what `back` does, in place of leaving the screen. */
  overrideBackButton?: boolean;
  showCloseIcon?: boolean;
  light?: boolean;
  transparent?: boolean;
  rightIcon?: IconType;
  onPressRightIcon?: () => void;
  rightIconColor?: string;
  /** The side menu's icon stands in place of the header. */
  showNavigationMenu?: boolean;
  /** Whether that menu is drawn here, too. */
  showMenuDrawer?: boolean;
  /** The alerts with a fixed id that show here besides the generic ones; without the list all do. */
  includedAlerts?: readonly string[];
}

/** The frame of a set-up's screen. Its alerts show here, once. */
export function InstallScreenWrapper(props: InstallScreenWrapperProps) {
  const { children, back, overrideBackButton = false, showCloseIcon, light, transparent } = props;
  const { rightIcon, onPressRightIcon, rightIconColor = theme.colors.slate } = props;
  const { showNavigationMenu = false, showMenuDrawer = true } = props;
  useBackControl(() => back?.(), overrideBackButton && back !== undefined);
  return (
    <Container>
      {showNavigationMenu ? (
        <>
          {showMenuDrawer && <NavigationMenu />}
          <HeaderWrapper>
            <MenuIconWrapper>
              <NavigationMenuIcon />
            </MenuIconWrapper>
          </HeaderWrapper>
        </>
      ) : (
        <Header
          backAction={back}
          backIcon={showCloseIcon ? "CLOSE" : undefined}
          hideBackButton={!back}
          hideSettings
          {...{ light, transparent, rightIcon, onPressRightIcon, rightIconColor }}
        />
      )}
      <Alert includedAlerts={props.includedAlerts} />
      {children}
    </Container>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 50 },
  icon: { position: "absolute", top: 2, zIndex: 10 },
});

export const HeaderWrapper = styledBox(styles.header);
export const MenuIconWrapper = styledBox(styles.icon);
