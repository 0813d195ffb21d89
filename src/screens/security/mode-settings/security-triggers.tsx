import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import type { SecurityMode } from "@/nodes/alarm/security-state";
import { useLatestPictures } from "@/parts/camera-events/use-latest-pictures";
import { addSecurityTrigger, removeSecurityTrigger } from "@/state/security/settings-actions";
import {
  getTriggerDevicesGroupedByZonesForMode,
  type SecurityDevice,
} from "@/state/security/settings-selectors";
import { useStored } from "@/state/use-stored";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { findModeObject } from "../modes";
import { getZoneTitle } from "../tiles/sections";
import { ActivitySection } from "./activity-section";
import { AlarmPage } from "./alarm-page";
import { modeSettingsMessages as messages } from "./messages";
import { useEditRight } from "./use-edit-right";

/** What raises the alarm in a mode. */
export function SecurityTriggers({ mode }: { mode: SecurityMode }) {
  const dispatch = useDispatch();
  const zones = useStored(getTriggerDevicesGroupedByZonesForMode, { mode });
  const { guard, style } = useEditRight(mode);
  useLatestPictures();
  const add = guard(({ id }: SecurityDevice) => void dispatch(addSecurityTrigger({ id, mode })));
  const remove = guard(({ id }: SecurityDevice) => void dispatch(removeSecurityTrigger({ id, mode })));
  return (
    <AlarmPage title={messages.triggersTitle} subtitle={findModeObject(mode).message}>
      <View style={styles.intro}>
        <TextRegular3>{zones.size > 0 ? messages.triggersIntro : messages.triggersEmpty}</TextRegular3>
      </View>
      <View style={style}>
        {[...zones.keys()].map((zone) => (
          <View key={zone}>
            <CellSectionTitle>{getZoneTitle(zone)}</CellSectionTitle>
            <ActivitySection
              mode={mode}
              zone={zone}
              devicesGroupedByZones={zones}
              addTrigger={add}
              removeTrigger={remove}
            />
          </View>
        ))}
      </View>
    </AlarmPage>
  );
}

const styles = StyleSheet.create({
  intro: { paddingTop: size.ss6, paddingHorizontal: size.ss8 },
});
