import { categories } from "@/nodes/vocabulary";
import type { MessageDescriptor } from "@/texts/messages";
import { deviceSettingsMessages } from "./messages";
import { type SettingType, settingTypes } from "./setting-types";

const { DELETE, MULTI_PRODUCT_RENAME, RENAME } = settingTypes;
type PlainSetting = Exclude<SettingType, typeof DELETE | typeof MULTI_PRODUCT_RENAME | typeof RENAME>;
const titles: Readonly<Partial<Record<string, MessageDescriptor>>> = deviceSettingsMessages satisfies Record<
  `${PlainSetting}_TITLE`,
  MessageDescriptor
>;

/** The title of a setting's row. A home with one heating zone has no zones to speak of, but a device. */
export function findSettingTitleMessage(
  setting: SettingType,
  category: string = categories.DEVICE,
  multizone = true,
): MessageDescriptor | undefined {
  if (setting === MULTI_PRODUCT_RENAME) return deviceSettingsMessages.rename;
  if (setting !== DELETE && setting !== RENAME) return titles[`${setting}_TITLE`];
  const kind = category === categories.ZONE && !multizone ? categories.DEVICE : category;
  return titles[`${setting}_${kind}_TITLE`];
}
