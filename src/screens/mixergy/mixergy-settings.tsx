import { TankMakerLogo } from "@/parts/account-links/maker-logos";
import { MakerOverview } from "@/parts/account-links/maker-overview";
import { useOpenSetting } from "@/parts/device-settings/open-setting";
import { getName } from "@/parts/device-settings/selectors";
import { SettingItem } from "@/parts/device-settings/setting-item";
import { SettingItemDelete } from "@/parts/device-settings/setting-item-delete";
import { type SettingType, settingTypes } from "@/parts/device-settings/setting-types";
import { SettingsListPage } from "@/parts/device-settings/settings-list-page";
import { StillHome } from "@/parts/device-settings/still-home";
import { eventScreens } from "@/state/mixergy/constants";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { settingsMessages as messages } from "./messages";

const rows: readonly SettingType[] = [settingTypes.INFORMATION, settingTypes.RENAME];

/** What can be set about a tank that has come with its maker's account. */
export function MixergySettings({ deviceId: id }: { deviceId: string }) {
  const openSetting = useOpenSetting();
  return (
    <StillHome>
      <SettingsListPage
        id={id}
        name={useStored(getName, { id }) || formatMessage(messages.tank)}
        trackedName={eventScreens.SETTINGS}
        hasToasts
        overview={<MakerOverview logo={<TankMakerLogo />} title={messages.mixergy} note={messages.linked} />}
      >
        {rows.map((item) => (
          <SettingItem key={item} item={item} onPress={() => openSetting({ id, item })} />
        ))}
        <SettingItemDelete id={id} />
      </SettingsListPage>
    </StillHome>
  );
}
