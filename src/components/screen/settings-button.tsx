/*
 * Shows the gear at the header's right end, with a dot when there is an update, to those who have
 * the permission for it. The store tells whether the device offers new firmware and which
 * permission applies by default; props can add to the first and replace the second. A press tells
 * the owner first and then opens the settings.
 */
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getShowDeviceFirmwareUpgradeOption } from "@/state/devices/field-selectors";
import { getDeviceSettingsPermissionKey } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { theme } from "@/theme/theme";
import { IconWrapperTouchable, StyledIcon } from "./header-button";

const messages = defineMessages({
  settings: { id: "header.settings", defaultMessage: "Settings" },
  updateAvailable: { id: "header.update-available", defaultMessage: "An update is available" },
});

export interface SettingsButtonProps {
  /** The product or device whose settings open. */
  id?: string;
  light?: boolean;
  /**
   * Runs in place of the navigation, and makes `id` unnecessary for the press.
   */
  onOpenSettingsOverride?: () => void;
  /** Called before the settings open. */
  onPressSettings?: () => void;
  /** The right that it takes, in place of that to the home's device settings. */
  settingsPermissionKey?: string;
  /**
   * Can only add the badge: false doesn't hide one that the device's own firmware calls for.
   */
  isUpdateBadgeVisible?: boolean;
}

/** Whether the device has new firmware to load and isn't at it yet. */
function getOffersUpgrade(state: RootState, id?: string): boolean {
  // Without an id there is no device to look up, so no upgrade is offered.
  return id !== undefined && getShowDeviceFirmwareUpgradeOption(state, { id });
}

export function SettingsButton(props: SettingsButtonProps) {
  const { id, light, onOpenSettingsOverride, onPressSettings, settingsPermissionKey } = props;
  const offersUpgrade = useStored(getOffersUpgrade, id);
  // Read even when `settingsPermissionKey` replaces it, since a hook has to run on every draw.
  const homeKey = useSelector(getDeviceSettingsPermissionKey);
  // Decides both the dot and the spoken "An update is available", so that eye and ear get the same
  // news.
  const hasBadge = props.isUpdateBadgeVisible || offersUpgrade;
  const press = () => {
    onPressSettings?.();
    // With neither an override nor an id, a press does no more than call `onPressSettings`.
    if (onOpenSettingsOverride) onOpenSettingsOverride();
    else if (id) void corvelNavigate.push(screenIds.settings, { id });
  };
  return (
    <View>
      <PermissionsAwareFeature permission={settingsPermissionKey ?? homeKey}>
        <IconWrapperTouchable
          a11y={{ label: [messages.settings, hasBadge && messages.updateAvailable], role: "button" }}
          qa={["header", "button", "settings"]}
          onPress={press}
        >
          <StyledIcon type="SETTINGS" light={light} />
          {hasBadge && <View style={styles.badge} />}
        </IconWrapperTouchable>
      </PermissionsAwareFeature>
    </View>
  );
}

/**
 * Of the badge's 12 points the white border takes 2 on each side, which leaves a dot of 8 set off
 * from the gear.
 */
const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    top: 10,
    right: 10,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 2,
    borderColor: theme.colors.white,
    backgroundColor: theme.colors.cranberry,
  },
});
