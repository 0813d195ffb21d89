import { useSelector } from "react-redux";
import { isBuilt, shouldRender } from "@/parts/navigation-menu/menu-item";
import { messages } from "@/parts/navigation-menu/messages";
import { getMenuType } from "@/state/app-menu/selectors";
import { getWebsocketConnected } from "@/state/channel/selectors";
import { getFaqMenuItem } from "@/state/help/faq-links";
import { getUserCountry } from "@/state/user/selectors";
import { helpMenu } from "./help-menu-items";
import { MenuPage } from "./menu-page";
import { MenuRows } from "./menu-rows";

/** Leads to whatever may help the user. */
export function HelpMenu() {
  const menuType = useSelector(getMenuType);
  const values = {
    countryCode: useSelector(getUserCountry),
    faqMenuItem: useSelector(getFaqMenuItem),
    isLQCReady: useSelector(getWebsocketConnected),
  };
  const general = helpMenu.filter((item) => !item.menuTypeFilter && shouldRender(item, values));
  const ofMenuType = helpMenu.filter((item) => item.menuTypeFilter === menuType && isBuilt(item));
  return (
    <MenuPage title={messages.help} qaName="menu.help">
      <MenuRows items={[...general, ...ofMenuType]} values={values} />
    </MenuPage>
  );
}
