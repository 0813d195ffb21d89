import { useContext, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { AccessibilityContext } from "@/components/accessibility/announcements";
import { TextWithBold } from "@/components/text/text-with-bold";
import { messages } from "@/state/heating-control/messages";
import { getAutoBoost } from "@/state/heating-control/readers";
import { getTrvNames } from "@/state/heating-control/zone-readers";
import { useStored } from "@/state/use-stored";
import { TextBold3, TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size } from "@/theme/theme";
import { AutoboostGraphic } from "./autoboost-graphic";

function describe([first, second, ...others]: readonly string[]) {
  if (!first || others.length > 0) return messages.manyTrvsAutoboosting;
  if (!second) return { ...messages.oneTrvAutoboosting, values: { trvName: first } };
  return { ...messages.twoTrvsAutoboosting, values: { firstTrvName: first, secondTrvName: second } };
}

interface AutoBoostScreenProps {
  productId: string;
  /** Of the thermostat. */
  model?: string;
}

/** Tells which radiator valves have their zone heat now. */
export function AutoBoostScreen({ productId, model }: AutoBoostScreenProps) {
  const names = useStored((state) => getTrvNames(state, getAutoBoost(state, productId)?.trvs ?? []));
  const { forceAnnouncements } = useContext(AccessibilityContext);
  useEffect(() => forceAnnouncements([messages.turnedOff]), [forceAnnouncements]);
  return (
    <View style={styles.column}>
      <AutoboostGraphic active model={model} />
      <TextMedium5Center role="heading" aria-level={2}>
        {messages.heatOnDemand}
      </TextMedium5Center>
      <TextRegular3Center>{messages.autoboostActive}</TextRegular3Center>
      <TextWithBold message={describe(names)} baseText={TextRegular3Center} activeText={TextBold3} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 400, alignItems: "center", gap: size.ss4 },
});
