import { useEffect } from "react";
import { shallowEqual, useDispatch, useSelector } from "react-redux";
import { Drawer } from "@/components/drawer/drawer";
import { toggleNavigation } from "@/state/app-menu/actions";
import {
  getIsAccountUnsafe,
  getIsNavigationVisible,
  getMenuType,
  getNavigationMenuValues,
  type MenuType,
  type NavigationMenuValues,
} from "@/state/app-menu/selectors";
import { formatMessage } from "@/texts/format-message";
import { Content } from "./content";
import type { SectionItem } from "./content-section";
import { ContentWrapper } from "./item-container";
import { type MenuItemDefinition, shouldRender } from "./menu-item";
import { messages } from "./messages";
import { ContextSpecificMenu, generalMenu, userMenu } from "./side-menus";

const WIDTH = 272;

const toSection = (items: readonly MenuItemDefinition[], values: NavigationMenuValues): SectionItem[] =>
  items
    .filter((item) => shouldRender(item, values))
    .map((item) => ({
      ...item,
      isDisabled: typeof item.isDisabled === "function" && item.isDisabled(values),
    }));

interface NavigationMenuProps {
  /** Without it, the menu's type follows the alarm's page. */
  menuType?: MenuType;
}

/** Works its rows out anew with each change of the home, so it is there only while the menu can be seen. */
function OpenMenu({ menuType, close }: NavigationMenuProps & { close: () => void }) {
  const dispatch = useDispatch();
  const values = useSelector(getNavigationMenuValues, shallowEqual);
  const currentType = useSelector(getMenuType);

  // Whatever the dot on the menu's button asks for is found by the same dot.
  const userIcon = useSelector(getIsAccountUnsafe) ? "USER_PROFILE_RED_DOT" : "USER_PROFILE";
  const menus = [ContextSpecificMenu[menuType ?? currentType], userMenu({ userIcon }), generalMenu];
  const selectItem = (id: string) => {
    close();
    const item = menus.flat().find((other) => other.id === id);
    item?.onPress?.(dispatch, values);
  };
  return (
    <ContentWrapper role="navigation" aria-label={formatMessage(messages.menu)}>
      <Content
        hideNavigation={close}
        countryCode={values.countryCode}
        menuSections={menus.map((items) => toSection(items, values))}
        selectItem={selectItem}
      />
    </ContentWrapper>
  );
}

/** The side menu, over the screen that holds it. */
export function NavigationMenu({ menuType }: NavigationMenuProps) {
  const dispatch = useDispatch();
  const isVisible = useSelector(getIsNavigationVisible);
  const close = () => void dispatch(toggleNavigation({ isVisible: false }));

  // A screen that comes up never has the menu open.
  useEffect(() => void dispatch(toggleNavigation({ isVisible: false })), [dispatch]);

  return (
    <Drawer width={WIDTH} isVisible={isVisible} onHide={close}>
      <OpenMenu menuType={menuType} close={close} />
    </Drawer>
  );
}
