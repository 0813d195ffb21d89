import { useSelector } from "react-redux";
import { isBuilt } from "@/parts/navigation-menu/menu-item";
import { messages } from "@/parts/navigation-menu/messages";
import { getConfigText } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { securityHelpMenu } from "./help-menu-items";
import { MenuPage } from "./menu-page";
import { MenuRows } from "./menu-rows";

const getKeepwardHelpUrl = (state: RootState) => getConfigText(state, "help:keepwardHomeUrl");

/** Leads to what helps with the alarm. */
export function SecurityHelpMenu() {
  const values = { keepwardHelpUrl: useSelector(getKeepwardHelpUrl) };
  return (
    <MenuPage title={messages.keepwardHelp} qaName="menu.help">
      <MenuRows items={securityHelpMenu.filter(isBuilt)} values={values} />
    </MenuPage>
  );
}
