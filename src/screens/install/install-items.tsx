import { View } from "react-native";
import { useDispatch, useStore } from "react-redux";
import { HOME_INSTALL_DEVICES } from "@/api/rights";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { screenIds } from "@/navigation/screen-ids";
import { InstallItem } from "@/parts/install/install-item";
import { trackAction } from "@/state/analytics/actions";
import { getHomePermissionKey } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { type InstallOption, isOffered, openOption } from "./options";

/** The name of the menu in analytics. */
export const installScreenId = "install";
/** Choices that are reported, by the screens that they open. */
const trackInstallDeviceMap: Partial<Record<string, string>> = {
  [screenIds.installLeakSensor]: "installLeakSensor",
};

/** The rows for what this home can add. Who may not add anything finds them covered. */
export function InstallItems({ options }: { options: readonly InstallOption[] }) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const permission = useStored(getHomePermissionKey, HOME_INSTALL_DEVICES);
  const shown = useStored((state) => options.map((option) => isOffered(state, option)));
  const open = (option: InstallOption) => {
    const event = trackInstallDeviceMap[option.screen];
    if (event) dispatch(trackAction(installScreenId, event));
    openOption(getState(), option);
  };
  return (
    <View>
      <PermissionsAwareFeature permission={permission}>
        {options
          .filter((_, place) => shown[place])
          .map((option) => (
            <InstallItem key={option.message.id} {...option} onPress={() => open(option)} />
          ))}
      </PermissionsAwareFeature>
    </View>
  );
}
