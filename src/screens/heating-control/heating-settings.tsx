import { DualLine } from "@/components/cell/line-rows";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getConfig } from "@/state/config/selectors";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { trackingScreenNames } from "@/state/heating-control/constants";
import { getAutoBoost, getName } from "@/state/heating-control/readers";
import { getLinkedDeviceId, getProductIdFromZoneId } from "@/state/heating-control/zone-readers";
import { holidayModeMessages } from "@/state/holiday-mode/messages";
import { getWhetherProductHasCapability } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { scheduleAssistMessages } from "@/state/schedule-assist/messages";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { zoneMessages } from "./autoboost-messages";
import { SettingsPage } from "./settings-page";

interface ZoneSetting {
  title: MessageDescriptor;
  screen: string;
  isOffered: (state: RootState, productId: string) => boolean;
  /** Whose id the page gets: without this, that of the thermostat. */
  isAboutProduct?: boolean;
}

/** What can be set for a zone, in the order of the list. */
const settings: ZoneSetting[] = [
  {
    title: holidayModeMessages.title,
    screen: screenIds.holidayMode,
    isOffered: (state: RootState, id: string) =>
      getWhetherProductHasCapability(state, { id, capability: "HOLIDAY_MODE" }),
  },
  {
    title: zoneMessages.title,
    screen: screenIds.heatingAutoboostSetting,
    isOffered: (state: RootState, productId: string) => getAutoBoost(state, productId)?.status !== undefined,
  },
  {
    title: scheduleAssistMessages.title,
    screen: screenIds.heatingScheduleAssistIntro,
    isOffered: (state: RootState) => getConfig(state, "scheduleCostsAPI") !== undefined,
    isAboutProduct: true,
  },
];

/** Whether there is anything to set for a zone. */
export const getHasSettings = (state: RootState, productId: string) =>
  settings.some(({ isOffered }) => isOffered(state, productId));

function Setting({ productId, ...setting }: ZoneSetting & { productId: string }) {
  const { title, screen, isOffered, isAboutProduct = false } = setting;
  const isShown = useStored(isOffered, productId);
  const deviceId = useStored(getLinkedDeviceId, { id: productId });
  const id = isAboutProduct ? productId : deviceId;
  const open = () =>
    void corvelNavigate.push(screen, { id, trackingScreenId: trackingScreenNames.HEATING_SETTINGS });
  return isShown && <DualLine text={title} onPress={open} hasArrow />;
}

/** The settings of a heating zone. */
export function HeatingSettings({ deviceId }: { deviceId: string }) {
  const productId = useStored(
    (state) => getProductIdFromZoneId(state, { id: getDeviceZoneId(state, { id: deviceId }) }) ?? "",
  );
  const name = useStored(getName, productId);
  return (
    <SettingsPage title={name}>
      {settings.map((setting) => (
        <Setting key={setting.screen} {...setting} productId={productId} />
      ))}
    </SettingsPage>
  );
}
