import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { SingleLineToggle } from "@/components/cell/choice-rows";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { WidthContainer } from "@/components/screen/width-container";
import { useForCustomers } from "@/state/audio-hub/use-for-customers";
import { getDeviceModel } from "@/state/devices/field-selectors";
import { getLinkedDeviceId } from "@/state/devices/linked-device";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import { useWanted } from "@/state/use-wanted";
import { toggleAnalyticsSharingAllowed } from "@/state/user/actions";
import { getAnalyticsSharingAllowed, getPlaceOfSharing } from "@/state/user/selectors";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { privacyMessages as messages } from "./messages";

/** Whether the user lets others learn from the sounds that audio hubs have recorded. */
export function QuentaDataSharing() {
  const dispatch = useDispatch();
  const forCustomers = useForCustomers();
  const isAllowed = useWanted(useSelector(getPlaceOfSharing), useSelector(getAnalyticsSharingAllowed));
  return (
    <ResponsiveContainer before={<Alert />}>
      <ScrollView>
        <WidthContainer>
          <View style={styles.text}>
            <TextMedium4 role="heading">{messages.title}</TextMedium4>
          </View>
          <SingleLineToggle
            text={messages.sendDiagnosticData}
            isToggleActive={isAllowed}
            onPress={() =>
              forCustomers(
                () => void dispatch(toggleAnalyticsSharingAllowed({ allowAnalyticsSharing: !isAllowed })),
              )
            }
            hasKeyline={false}
            qaName="toggle-allow-analytics-sharing"
          />
          <View style={styles.text}>
            <TextRegular2>{messages.description}</TextRegular2>
          </View>
        </WidthContainer>
      </ScrollView>
    </ResponsiveContainer>
  );
}

const getModel = (state: RootState, id: string) =>
  getDeviceModel(state, { id: getLinkedDeviceId(state, { id }) });

/** What a device shares with others. Only audio hubs have something to share. */
export const DataSharing = ({ id }: { id: string }) =>
  useStored(getModel, id) === "QUENTA" && <QuentaDataSharing />;

const styles = StyleSheet.create({
  text: { paddingVertical: size.ss5, paddingHorizontal: size.ss8 },
});
