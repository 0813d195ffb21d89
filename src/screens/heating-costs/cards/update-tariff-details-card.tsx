import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { setAppSettings } from "@/state/app-settings/actions";
import { NEXT_SEEN_UPDATE_TARIFF_CARD } from "@/state/app-settings/keys";
import { getWhenToShowNextTime } from "@/state/heating-costs/tariff-check";
import { TextMedium4, TextRegular1 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { CardBox } from "./card-box";
import { updateTariffMessages as messages } from "./messages";

/** Asks the user to look whether the gas tariff still holds, and then stays away for half a year. */
export function UpdateTariffDetailsCard() {
  const dispatch = useDispatch();
  const dismiss = () =>
    void dispatch(setAppSettings({ [NEXT_SEEN_UPDATE_TARIFF_CARD]: getWhenToShowNextTime() }));
  const check = () => {
    void corvelNavigate.push(screenIds.hctGasTariffInfo);
    dismiss();
  };
  return (
    <CardBox>
      <TouchableArea onPress={check} isReachedInside qaName="update-tariff-card" style={styles.card}>
        <TextMedium4 style={styles.title}>{messages.title}</TextMedium4>
        <TextRegular1 style={styles.description}>{messages.description}</TextRegular1>
        <View style={styles.buttons}>
          <Button.Secondary message={messages.dismissBtn} onPress={dismiss} isXSmall hasNoMargin />
          <Button.Sapphire message={messages.checkNowBtn} onPress={check} isXSmall hasNoMargin />
        </View>
      </TouchableArea>
    </CardBox>
  );
}

const styles = StyleSheet.create({
  card: { padding: size.ss8, borderWidth: 1, borderColor: theme.colors.stone, borderRadius: size.br1 },
  title: { marginBottom: size.ss4 },
  description: { color: theme.colors.evening },
  buttons: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "flex-end",
    gap: size.ss4,
    marginTop: size.ss6,
  },
});
