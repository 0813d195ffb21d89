import { useEffect } from "react";
import { shallowEqual, useDispatch, useSelector } from "react-redux";
import { Drawer } from "@/components/drawer/drawer";
import { toggleNavigation } from "@/state/app-menu/actions";
import {
  getIsAccountUnsafe,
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

/** The side menu, over the screen that holds it. Its type follows the alarm's page unless the screen names one. */
export function NavigationMenu({ menuType }: { menuType?: MenuType }) {
  const dispatch = useDispatch();
  const values = useSelector(getNavigationMenuValues, shallowEqual);
  const currentType = useSelector(getMenuType);
  const close = () => void dispatch(toggleNavigation({ isVisible: false }));

  // A screen that comes up never has the menu open.
  useEffect(() => void dispatch(toggleNavigation({ isVisible: false })), [dispatch]);

  // Whatever the dot on the menu's button asks for is found by the same dot.
  const userIcon = useSelector(getIsAccountUnsafe) ? "USER_PROFILE_RED_DOT" : "USER_PROFILE";
  const menus = [ContextSpecificMenu[menuType ?? currentType], userMenu({ userIcon }), generalMenu];
  const selectItem = (id: string) => {
    close();
    const item = menus.flat().find((other) => other.id === id);
    item?.onPress?.(dispatch, values);
  };
  return (
    <Drawer width={WIDTH} isVisible={values.isNavigationVisible} onHide={close}>
      {values.isNavigationVisible && (
        <ContentWrapper role="navigation" aria-label={formatMessage(messages.menu)}>
          <Content
            hideNavigation={close}
            countryCode={values.countryCode}
            menuSections={menus.map((items) => toSection(items, values))}
            selectItem={selectItem}
          />
        </ContentWrapper>
      )}
    </Drawer>
  );
}
