/*
 * Draws the row of one setting from its type, which picks the title and, for two types, the value
 * shown beside it. A press hands the type back to the caller, so one handler can serve a whole
 * list.
 */
import { memo } from "react";
import { defineMessages } from "@/texts/messages";
import { membershipMessages, sensorLedMessages } from "./messages";
import { SettingRow } from "./setting-row";
import { findSetting } from "./setting-table";
import { findSettingTitleMessage } from "./setting-titles";
import { type SettingType, settingTypes } from "./setting-types";

export const badgeMessages = defineMessages({
  updateAvailable: { id: "device-settings.update-available", defaultMessage: "An update is available" },
});

interface SettingItemProps {
  item: SettingType;
  onPress: (item: SettingType) => void;
  shouldBeDisplayed?: boolean;
  /** Whether the device belongs to the alarm. */
  inSecurity?: boolean;
  isUpdateBadgeVisible?: boolean;
  disableTouch?: boolean;
  sensorLedEnabled?: boolean;
}

/**
 * Undefined leaves the row without a value. A flag that isn't given counts as off:
 * `SECURITY_TOGGLE` without `inSecurity` reads `notInSecurity`.
 */
function getValue({ item, inSecurity, sensorLedEnabled }: SettingItemProps) {
  if (item === settingTypes.SECURITY_TOGGLE) {
    return inSecurity ? membershipMessages.inSecurity : membershipMessages.notInSecurity;
  }
  if (item !== settingTypes.MOTION_DETECTION_LIGHT) return undefined;
  return sensorLedEnabled ? sensorLedMessages.enabled : sensorLedMessages.disabled;
}

/** The row of lists that are made for one kind of device. It shows once the app has what it opens. */
export const SettingItem = memo(function SettingItem(props: SettingItemProps) {
  const { item, onPress, shouldBeDisplayed = true, isUpdateBadgeVisible = false, disableTouch } = props;
  // `findSetting` looks into a plain map, and filling that redraws nothing. `loadSettings` must
  // therefore be done before the row first renders, or it stays away until something else redraws
  // it.
  if (!shouldBeDisplayed || !findSetting(item)) return null;
  return (
    <SettingRow
      item={item}
      title={findSettingTitleMessage(item)}
      value={getValue(props)}
      hasBadge={isUpdateBadgeVisible}
      badgeText={badgeMessages.updateAvailable}
      isDisabled={disableTouch}
      onPress={() => onPress(item)}
    />
  );
});
