import { View } from "react-native";
import { useDispatch, useStore } from "react-redux";
import { HOME_INSTALL_DEVICES } from "@/api/rights";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { screenIds } from "@/navigation/screen-ids";
import { trackAction } from "@/state/analytics/actions";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { InstallItem } from "./install-item";
import { type InstallOption, isOffered, openOption } from "./install-option";

/** The name of the menu in analytics. */
export const installScreenId = "install";
/** Choices that are reported, by the screens that they open. */
const trackInstallDeviceMap: Partial<Record<string, string>> = {
  [screenIds.installLeakSensor]: "installLeakSensor",
};

interface InstallItemsProps {
  options: readonly InstallOption[];
  /** Stands in place of the rows when there are none. */
  empty?: MessageDescriptor;
}

/** The rows for what this home can add. Who may not add anything finds them covered. */
export function InstallItems({ options, empty }: InstallItemsProps) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const permission = useStored(getGuestPermissionKey, HOME_INSTALL_DEVICES);
  const shown = useStored((state) => options.map((option) => isOffered(state, option)));
  const open = (option: InstallOption) => {
    const event = trackInstallDeviceMap[option.screen];
    if (event) dispatch(trackAction(installScreenId, event));
    if (option.announce) dispatch(option.announce());
    openOption(getState(), option);
  };
  if (empty && !shown.includes(true)) return <TextRegular3>{empty}</TextRegular3>;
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
