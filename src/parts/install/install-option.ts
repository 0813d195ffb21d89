import type { Action } from "@reduxjs/toolkit";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { anyScreen, type PlainScreen, type PropsOf } from "@/navigation/screen-props";
import { screens } from "@/navigation/screen-table";
import { getHubId, getIsHubOnline } from "@/state/devices/selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";

/** A screen, and what it is opened with. */
type Entrance = {
  [Id in PlainScreen]: { screen: Id; props?: (state: RootState) => PropsOf<Id> };
}[PlainScreen];

/** Something that can be added. Its row shows once the app has the screen. */
export type InstallOption = Entrance & {
  deviceType: string;
  deviceModel?: string;
  message: MessageDescriptor;
  subtext?: MessageDescriptor;
  isModal?: boolean;
  isShown?: (state: RootState) => boolean;
  /** It can't be added while the hub is offline. */
  isThroughHub?: boolean;
  /** What the app has to know while the screen is open. */
  announce?: () => Action;
};

export const isOffered = (state: RootState, { screen, isShown }: InstallOption) =>
  screens.has(screen) && (isShown?.(state) ?? true);

/** Whoever needs an offline hub is shown how it stands. */
export function openOption(state: RootState, option: InstallOption): void {
  const hubId = getHubId(state);
  if (option.isThroughHub && hubId && !getIsHubOnline(state)) {
    void corvelNavigate.push(screenIds.settings, { id: hubId });
    return;
  }
  const props: object | undefined = option.props?.(state);
  const screen = anyScreen(option.screen);
  if (option.isModal) void corvelNavigate.showModal(screen, props);
  else void corvelNavigate.push(screen, props);
}
