import { useContext, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { AccessibilityContext } from "@/components/accessibility/announcements";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { formatCelsius } from "@/components/temperature/format-temperature";
import { capabilities } from "@/nodes/profile";
import { ProductControlSelectPicker } from "@/parts/schedule/product-control-select-picker";
import { getDeviceById } from "@/state/devices/selectors";
import { getDeviceZoneId } from "@/state/devices/zone-selectors";
import { autoboostValues, temperatureValues } from "@/state/heating-control/constants";
import { useUpdateHeating } from "@/state/heating-control/operations";
import {
  getAutoBoostStatus,
  getAutoBoostTarget,
  getName,
  getOptimumStart,
} from "@/state/heating-control/readers";
import { getProductIdFromZoneId } from "@/state/heating-control/zone-readers";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { zoneMessages as messages } from "./autoboost-messages";
import { HeatOnDemandHelp, HeatOnDemandPicture } from "./heat-on-demand-parts";
import { SettingNote, SettingsPage } from "./settings-page";

/** What the page shows of the zone of a thermostat. */
function readZone(state: RootState, deviceId: string) {
  const zoneId = getDeviceZoneId(state, { id: deviceId });
  const productId = getProductIdFromZoneId(state, { id: zoneId }) ?? "";
  const receiver = getDeviceById(state, { id: zoneId });
  const isEnabled = getAutoBoostStatus(state, productId) === "ENABLED";
  return {
    productId,
    isEnabled,
    /** It can't be switched on while the zone heats ahead of its events. */
    canSwitch: isEnabled || !getOptimumStart(state, productId),
    canLimit: receiver?.props.capabilities?.includes(capabilities.FAST_HEAT) ?? false,
  };
}
type Zone = ReturnType<typeof readZone>;

export function AutoboostToggleControl({ productId, isEnabled }: Zone) {
  const { updateHeating } = useUpdateHeating(productId);
  const thermostatName = useStored(getName, productId);
  const { announceForAccessibility, forceAnnouncements } = useContext(AccessibilityContext);
  useEffect(() => forceAnnouncements([messages.enabled, messages.disabled]), [forceAnnouncements]);
  const toggle = () => {
    announceForAccessibility(isEnabled ? messages.disabled : messages.enabled);
    void updateHeating({ autoBoost: isEnabled ? autoboostValues.DISABLED : autoboostValues.ENABLED });
  };
  const hint = isEnabled ? messages.disableHoDHint : messages.enableHoDHint;
  return (
    <SingleLineToggle
      text={messages.title}
      isToggleActive={isEnabled}
      onPress={toggle}
      hasKeyline
      qaName="autoboost-toggle"
      a11yHint={{ ...hint, values: { thermostatName } }}
    />
  );
}

const options = temperatureValues.map((value) => ({ value, label: formatCelsius(value) }));

/** The highest temperature that valves may ask for. */
export function AutoboostTemperatureControl({ productId }: Zone) {
  const { updateHeating } = useUpdateHeating(productId);
  const target = useStored(getAutoBoostTarget, productId);
  return (
    <>
      <View style={styles.picker}>
        <ProductControlSelectPicker<number | undefined>
          title={messages.autoboostTemperaturePickerMessage}
          value={target}
          options={options}
          onChange={(value) => void updateHeating({ autoBoostTarget: value })}
          hasKeyline
          qaName="autoboost-temperature-picker"
        />
      </View>
      <SettingNote>
        <TextRegular3>{messages.autoboostTemperatureMessage}</TextRegular3>
      </SettingNote>
    </>
  );
}

function getStatusCopy({ canSwitch, isEnabled }: Zone) {
  if (!canSwitch) return messages.readyByEnabled;
  return isEnabled ? messages.autoboostOnMessage : messages.autoboostOffMessage;
}

/** Whether radiator valves may have a zone heat more, and how much. */
export function HeatingAutoboostSetting({ id }: { id: string }) {
  const zone = useStored(readZone, id);
  return (
    <SettingsPage title={messages.title}>
      <HeatOnDemandPicture productId={zone.productId} />
      {zone.canSwitch && <AutoboostToggleControl {...zone} />}
      <SettingNote>
        <TextRegular3>{getStatusCopy(zone)}</TextRegular3>
      </SettingNote>
      {zone.canLimit && <AutoboostTemperatureControl {...zone} />}
      <HeatOnDemandHelp message={messages.faqLink} />
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  picker: { marginTop: size.ss6, borderTopWidth: 1, borderTopColor: theme.colors.stone },
});
