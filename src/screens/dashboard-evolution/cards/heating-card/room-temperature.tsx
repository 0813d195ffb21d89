import { StyleSheet, View } from "react-native";
import { formatCelsius } from "@/components/temperature/format-temperature";
import { getFrostProtection, getHeatingTarget, getTemperature } from "@/state/heating-control/readers";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium6, TextRegular2 } from "@/theme/text";
import { theme } from "@/theme/theme";

interface RoomTemperatureProps {
  id: string;
  label: MessageDescriptor;
}

/** Blue while the room is only kept from freezing. */
export function RoomTemperature({ id, label }: RoomTemperatureProps) {
  const temperature = useStored(getTemperature, id);
  const isFrostTarget = useStored(getHeatingTarget, id) === useStored(getFrostProtection, id);
  return (
    <View>
      <TextMedium6 style={isFrostTarget ? styles.frost : styles.warm}>
        {formatCelsius(temperature)}
      </TextMedium6>
      <TextRegular2>{label}</TextRegular2>
    </View>
  );
}

const styles = StyleSheet.create({
  frost: { color: theme.colors.frost },
  warm: { color: theme.colors.orange },
});
