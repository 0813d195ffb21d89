import { StyleSheet, View } from "react-native";
import { openLink } from "@/phone/open-link";
import { getConfigJS } from "@/state/config/selectors";
import { getAutoBoost, getOnline } from "@/state/heating-control/readers";
import { getThermostatModel } from "@/state/heating-control/zone-readers";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { AutoboostGraphic } from "./autoboost-graphic";
import { NoteLink, SettingNote } from "./settings-page";

// What the settings of a zone and of a valve have in common.

/** Tells at the top of the page whether valves may boost the thermostat, and whether they do now. */
export function HeatOnDemandPicture({ productId }: { productId: string }) {
  const { active = false, status } = useStored(getAutoBoost, productId) ?? {};
  const isOffline = !useStored(getOnline, productId) && productId !== "";
  const model = useStored(getThermostatModel, productId);
  return (
    <View style={styles.picture}>
      <AutoboostGraphic
        active={status === "ENABLED"}
        animate={active && !isOffline}
        model={model}
        isZoneOffline={isOffline}
      />
    </View>
  );
}

/** Leads to what the help pages tell of heat on demand. */
export function HeatOnDemandHelp({ message }: { message: MessageDescriptor }) {
  const link = useStored((state) => String(getConfigJS(state, "help:trvHeatOnDemand")));
  return (
    <SettingNote>
      <NoteLink message={message} onPress={() => openLink(link)} />
    </SettingNote>
  );
}

const styles = StyleSheet.create({ picture: { alignItems: "center", paddingVertical: size.ss6 } });
