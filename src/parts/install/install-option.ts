import type { Action } from "@reduxjs/toolkit";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { type ScreenId, screenIds } from "@/navigation/screen-ids";
import { screens } from "@/navigation/screen-table";
import { getHubId, getIsHubOnline } from "@/state/devices/selectors";
import type { RootState } from "@/state/root-reducer";
import type { MessageDescriptor } from "@/texts/messages";

/** Something that can be added. Its row shows once the app has the screen. */
export interface InstallOption {
  deviceType: string;
  deviceModel?: string;
  message: MessageDescriptor;
  subtext?: MessageDescriptor;
  screen: ScreenId;
  isModal?: boolean;
  /** What the screen is opened with. */
  props?: (state: RootState) => Record<string, unknown>;
  isShown?: (state: RootState) => boolean;
  /** It can't be added while the hub is offline. */
  isThroughHub?: boolean;
  /** What the app has to know while the screen is open. */
  announce?: () => Action;
}

export const isOffered = (state: RootState, { screen, isShown }: InstallOption) =>
  screens.has(screen) && (isShown?.(state) ?? true);

/** Whoever needs an offline hub is shown how it stands. */
export function openOption(state: RootState, option: InstallOption): void {
  const hubId = getHubId(state);
  if (option.isThroughHub && hubId && !getIsHubOnline(state)) {
    void corvelNavigate.push(screenIds.settings, { id: hubId });
    return;
  }
  const props = option.props?.(state);
  if (option.isModal) void corvelNavigate.showModal(option.screen, props);
  else void corvelNavigate.push(option.screen, props);
}
