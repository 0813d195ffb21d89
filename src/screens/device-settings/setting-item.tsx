/*
 * Draws one row of a device's settings list: its title, current value, badge and whether it can be
 * pressed. One function reads all of this from the store for an id and a setting, and the row
 * component only displays the result and opens the setting on a press. Device facts are read by
 * the linked device's id, whereas opening a setting passes on the id that the row was given.
 */
import { memo } from "react";
import { membershipMessages, deviceSettingsMessages as messages } from "@/parts/device-settings/messages";
import { useOpenSetting } from "@/parts/device-settings/open-setting";
import { badgeMessages } from "@/parts/device-settings/setting-item";
import { SettingItemDelete } from "@/parts/device-settings/setting-item-delete";
import { SettingRow } from "@/parts/device-settings/setting-row";
import { findSettingTitleMessage } from "@/parts/device-settings/setting-titles";
import { type SettingType, settingTypes } from "@/parts/device-settings/setting-types";
import {
  getDeviceCategory,
  getHasTamperDetectionEnabled,
  getStrobeEnabled,
} from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import { getIsUpdateBadgeVisible } from "@/state/firmware-update/selectors";
import { hasMultipleZones } from "@/state/products/zone-selectors";
import type { RootState } from "@/state/root-reducer";
import { getHasKeepwardLite, getIsDeviceInSecurity } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";

interface SettingItemProps {
  /** Of the device or product. */
  id: string;
  item: SettingType;
}

const enabledIf = (isEnabled: boolean) => (isEnabled ? messages.enabled : messages.disabled);

/** What is set now, for the settings that have one value. */
export function getValue(state: RootState, { id, item }: SettingItemProps): MessageDescriptor | undefined {
  // The settings below are kept on the linked device, so all three reads go through this id and
  // not the given one.
  const device = { id: getLinkedDeviceId(state, { id }) };
  if (item === settingTypes.SECURITY_TOGGLE) {
    const isMember = getIsDeviceInSecurity(state, device);
    return isMember ? membershipMessages.inSecurity : membershipMessages.notInSecurity;
  }
  if (item === settingTypes.TAMPER_DETECTION) return enabledIf(getHasTamperDetectionEnabled(state, device));
  if (item === settingTypes.BLUE_STATUS_LIGHT) return enabledIf(getStrobeEnabled(state, device));
  // Any other setting, such as RENAME, has no single value, and its row gets undefined.
  return undefined;
}

/** Only a home with an alarm can take new members. */
export const getIsDisabled = (state: RootState, { id, item }: SettingItemProps) =>
  item === settingTypes.SECURITY_TOGGLE &&
  !getHasKeepwardLite(state) &&
  !getIsDeviceInSecurity(state, { id: getLinkedDeviceId(state, { id }) });

/**
 * Collects everything in one read. The title can depend on the device's category and on whether
 * the home has several zones, so the same setting may be worded differently from row to row. The
 * badge is looked up for INFORMATION alone, because && stops at false for the others.
 */
function readRow(state: RootState, props: SettingItemProps) {
  const deviceId = getLinkedDeviceId(state, props);
  const category = getDeviceCategory(state, { id: deviceId });
  return {
    category,
    title: findSettingTitleMessage(props.item, category, hasMultipleZones(state)),
    value: getValue(state, props),
    isDisabled: getIsDisabled(state, props),
    hasBadge: props.item === settingTypes.INFORMATION && getIsUpdateBadgeVisible(state, props),
  };
}

/** The row of the list that every other device has. */
export const SettingItem = memo(function SettingItem({ id, item }: SettingItemProps) {
  const openSetting = useOpenSetting();
  const row = useStored(readRow, { id, item });
  // Stands after the hooks on purpose: React needs the same hooks in the same order at each
  // render, even though this row uses none of their results.
  if (item === settingTypes.DELETE) return <SettingItemDelete id={id} />;
  return (
    <SettingRow
      {...row}
      item={item}
      badgeText={badgeMessages.updateAvailable}
      onPress={() => openSetting({ id, item })}
    />
  );
});
