import type { Dispatch } from "@reduxjs/toolkit";
import type { ComponentType } from "react";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { ScreenId } from "@/navigation/screen-ids";
import type { PlainScreen } from "@/navigation/screen-props";
import { screens } from "@/navigation/screen-table";
import type { MenuType, NavigationMenuValues } from "@/state/app-menu/selectors";
import type { RootState } from "@/state/root-reducer";

/** A row of a menu as data. What it may depend on comes from the menu that shows it. */
export interface MenuItemDefinition<Values = NavigationMenuValues> {
  /** The id of the row's text. */
  id: string;
  icon?: IconType;
  rightIcon?: IconType;
  isPrimary?: boolean;
  /** Without any, it shows in every country. */
  limitedToCountries?: readonly string[];
  /** The hub must have them all. */
  capabilities?: readonly string[];
  /** The right that the row takes. */
  getPermissionKey?: (state: RootState) => string;
  /** The row shows once the app has this screen. */
  screen?: ScreenId;
  renderIf?: (values: Values) => boolean;
  isDisabled?: boolean | ((values: Values) => boolean);
  /** Stands in place of the usual row, and handles its press by itself. */
  renderButton?: ComponentType;
  getShowDiscoveryDot?: (state: RootState) => boolean;
  isNew?: boolean;
  color?: string;
  subtitleId?: string;
  /** A second line that isn't among the app's own texts. */
  getSubtitle?: (state: RootState) => string | undefined;
  /** In the help menu: the row shows in this kind of menu alone. */
  menuTypeFilter?: MenuType;
  /** Reported when the row is pressed. */
  eventId?: string;
  onPress?: (dispatch: Dispatch, values: Values) => void;
}

/** Makes a row lead to a screen. */
export const opens = (screen: PlainScreen) => ({ screen, onPress: () => void corvelNavigate.push(screen) });

/** Whether the row leads somewhere. */
export const isBuilt = ({ screen }: { screen?: ScreenId }) => !screen || screens.has(screen);

export const shouldRender = <Values>(item: MenuItemDefinition<Values>, values: Values) =>
  isBuilt(item) && (item.renderIf?.(values) ?? true);
