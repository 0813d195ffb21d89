import { useSelector } from "react-redux";
import { DualLine } from "@/components/cell/line-rows";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { trackingScreenNames } from "@/state/heating-control/constants";
import { getAutoBoost, getName } from "@/state/heating-control/readers";
import { getLinkedDeviceId, getProductIdFromZoneId } from "@/state/heating-control/zone-readers";
import type { RootState } from "@/state/root-reducer";
import { zoneMessages } from "./autoboost-messages";
import { SettingsPage } from "./settings-page";

/** What can be set for a zone, in the order of the list. Each page gets the id of the thermostat. */
const settings = [
  {
    title: zoneMessages.title,
    screen: screenIds.heatingAutoboostSetting,
    isOffered: (state: RootState, productId: string) => getAutoBoost(state, productId)?.status !== undefined,
  },
];

/** Whether there is anything to set for a zone. */
export const getHasSettings = (state: RootState, productId: string) =>
  settings.some(({ isOffered }) => isOffered(state, productId));

function Setting({ productId, title, screen, isOffered }: (typeof settings)[number] & { productId: string }) {
  const isShown = useSelector((state: RootState) => isOffered(state, productId));
  const id = useSelector((state: RootState) => getLinkedDeviceId(state, { id: productId }));
  const open = () =>
    void corvelNavigate.push(screen, { id, trackingScreenId: trackingScreenNames.HEATING_SETTINGS });
  return isShown && <DualLine text={title} onPress={open} hasArrow />;
}

/** The settings of a heating zone. */
export function HeatingSettings({ deviceId }: { deviceId: string }) {
  const productId = useSelector(
    (state: RootState) =>
      getProductIdFromZoneId(state, { id: getDeviceZoneId(state, { id: deviceId }) }) ?? "",
  );
  const name = useSelector((state: RootState) => getName(state, productId));
  return (
    <SettingsPage title={name}>
      {settings.map((setting) => (
        <Setting key={setting.screen} {...setting} productId={productId} />
      ))}
    </SettingsPage>
  );
}
