import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { Closable } from "@/components/permissions/closable";
import { WidthContainer } from "@/components/screen/width-container";
import { Toaster } from "@/components/toast/toaster";
import { SettingItemDelete } from "@/parts/device-settings/setting-item-delete";
import { StillHome } from "@/parts/device-settings/still-home";
import { NotRead } from "@/parts/read-first/not-read";
import { getChargerDetails, getChargerSettings, putSecureCharging } from "@/state/ev-charger/actions";
import { getCharger } from "@/state/ev-charger/selectors";
import { placeOfApproval } from "@/state/ev-charger/settings";
import { getIsSafeChargeEnabled } from "@/state/feature-flags/selectors";
import { getClosedReason } from "@/state/permissions/closed-reason";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { useWanted } from "@/state/use-wanted";
import { TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { informationMessages as messages } from "./information-messages";
import { InformationRows } from "./information-setting";

interface ById {
  id: string;
}

/** Has each charge wait until somebody approves it. */
function SecureCharging({ id }: ById) {
  const dispatch = useDispatch();
  const { settings, failed } = useStored(getCharger, { id });
  const reason = useStored(getClosedReason, id);
  const isOn = useWanted(placeOfApproval(id), settings?.secureChargingEnabled ?? false);
  if (failed.settings && !settings) return <NotRead onRetry={() => dispatch(getChargerSettings({ id }))} />;
  return (
    <View>
      <Closable reason={reason} name={messages.secureCharging}>
        <SingleLineToggle
          text={messages.secureCharging}
          isToggleActive={isOn}
          isDisabled={!settings}
          onPress={(enabled) => dispatch(putSecureCharging({ id, enabled }))}
          hasKeyline={false}
          qaName="secure-charging"
        />
      </Closable>
      <View style={styles.text}>
        <TextRegular2>{messages.secureChargingDetail}</TextRegular2>
      </View>
    </View>
  );
}

/** The charger itself. */
export function ChargerSetting({ id }: ById) {
  const dispatch = useDispatch();
  const hasSecureCharging = useSelector(getIsSafeChargeEnabled);
  const { failed } = useStored(getCharger, { id });
  const read = () => {
    dispatch(getChargerDetails({ id }));
    dispatch(getChargerSettings({ id }));
  };
  useFresh(read, { subject: id, failure: failed.settings });
  return (
    <StillHome>
      <Alert />
      <Toaster />
      <ScrollView style={styles.page}>
        <WidthContainer style={styles.list}>
          <InformationRows id={id} />
          {hasSecureCharging && <SecureCharging id={id} />}
          <View style={styles.removal}>
            <SettingItemDelete id={id} />
          </View>
        </WidthContainer>
      </ScrollView>
    </StillHome>
  );
}

const styles = StyleSheet.create({
  page: { alignSelf: "stretch" },
  list: { paddingVertical: size.ss8 },
  text: { paddingHorizontal: size.ss8, paddingBottom: size.ss8 },
  removal: { borderTopWidth: 1, borderTopColor: theme.colors.stone },
});
