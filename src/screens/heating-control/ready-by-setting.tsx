/*
 * Shows one toggle for the optimum start of a thermostat's zone, with a note below it. The page
 * gets a device id, and readZone turns that into the product id under which the heating state is
 * read and updated. The same reading decides the toggle's position, whether it can be pressed and
 * which note is shown, so these can't disagree. A press sends the opposite of the stored value
 * through updateHeating; the component holds no state of its own.
 */
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { deviceSettingsMessages } from "@/parts/device-settings/messages";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { useUpdateHeating } from "@/state/heating-control/operations";
import { getAutoBoostStatus, getOptimumStart } from "@/state/heating-control/readers";
import { getProductIdFromZoneId } from "@/state/heating-control/zone-readers";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { SettingNote, SettingsPage } from "./settings-page";

const messages = defineMessages({
  explanation: {
    id: "secondary-settings.ready-by.explanation",
    defaultMessage:
      "With Ready By, your heating starts ahead of each event of the schedule, so that your home is warm by the time that you have set.",
  },
  heatOnDemandEnabled: {
    id: "secondary-settings.ready-by.heat-on-demand-enabled",
    defaultMessage:
      "Sorry, Ready By cannot be enabled at the same time as Heat On Demand. Switch Heat On Demand off first.",
  },
});

function readZone(state: RootState, deviceId: string) {
  const zoneId = getDeviceZoneId(state, { id: deviceId });
  // A zone without a product gives an empty id, so that the readers below still get a string.
  const productId = getProductIdFromZoneId(state, { id: zoneId }) ?? "";
  const isOn = getOptimumStart(state, productId);
  // A setting that is on can be switched off whatever the boost status is; switching on is held
  // back while that status is ENABLED. On with ENABLED gives true, off with ENABLED gives false,
  // and off with another status or none gives true.
  return { productId, isOn, canSwitch: isOn || getAutoBoostStatus(state, productId) !== "ENABLED" };
}

/** Whether the zone of a thermostat heats ahead of its events. */
export function ReadyBySetting({ id }: { id: string }) {
  const { productId, isOn, canSwitch } = useStored(readZone, id);
  const { updateHeating } = useUpdateHeating(productId);
  return (
    <SettingsPage title={deviceSettingsMessages.OPTIMUM_START_TITLE}>
      <SingleLineToggle
        text={deviceSettingsMessages.OPTIMUM_START_TITLE}
        isToggleActive={isOn}
        isDisabled={!canSwitch}
        onPress={() => void updateHeating({ optimumStart: !isOn })}
        hasKeyline
        qaName="ready-by-toggle"
      />
      <SettingNote>
        <TextRegular3>{canSwitch ? messages.explanation : messages.heatOnDemandEnabled}</TextRegular3>
      </SettingNote>
    </SettingsPage>
  );
}
