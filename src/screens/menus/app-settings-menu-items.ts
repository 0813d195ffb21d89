import { screenIds } from "@/navigation/screen-ids";
import { type MenuItemDefinition, opens } from "@/parts/navigation-menu/menu-item";
import { logOutRN } from "@/state/application/actions";

export interface AppSettingsMenuValues {
  /** False on phones. */
  isWeb: boolean;
  hasPin: boolean;
}

export const appSettingsMenu: readonly MenuItemDefinition<AppSettingsMenuValues>[] = [
  { id: "menu.text-size", icon: "TEXT", ...opens(screenIds.textSize) },
  {
    id: "menu.pin-lock",
    icon: "LOCK_CLOSED",
    renderIf: ({ isWeb }) => !isWeb,
    ...opens(screenIds.pinLockSettings),
  },
  {
    id: "menu.change-pin",
    icon: "PASSWORD_HIDE",
    renderIf: ({ isWeb, hasPin }) => !isWeb && hasPin,
    ...opens(screenIds.changePin),
  },
  { id: "menu.settings-logout", icon: "DOOR_BACK", onPress: (dispatch) => dispatch(logOutRN()) },
];
