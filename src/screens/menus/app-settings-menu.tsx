import { useSelector } from "react-redux";
import { shouldRender } from "@/parts/navigation-menu/menu-item";
import { messages } from "@/parts/navigation-menu/messages";
import { getPin } from "@/state/pin/selectors";
import { appSettingsMenu } from "./app-settings-menu-items";
import { MenuPage } from "./menu-page";
import { MenuRows } from "./menu-rows";

/** Leads to what the user can set for this phone, and out of the account. */
export function AppSettingsMenu() {
  const values = { isWeb: false, hasPin: useSelector(getPin) !== "" };
  const items = appSettingsMenu.filter((item) => shouldRender(item, values));
  return (
    <MenuPage title={messages.appSettings} qaName="menu.app-settings">
      <MenuRows items={items} values={values} />
    </MenuPage>
  );
}
