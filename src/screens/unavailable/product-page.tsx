import { StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { DualLine } from "@/components/cell/line-rows";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { useOpenSetting } from "@/parts/device-settings/open-setting";
import { settingTypes } from "@/parts/device-settings/setting-types";
import { ScheduleTitle } from "@/parts/heating/schedule-title";
import { HolidayMode } from "@/parts/holiday-mode/holiday-mode";
import { messages as control } from "@/parts/product-control/messages";
import { LockablePullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { ScheduleTab } from "@/parts/schedule/schedule-tab";
import { messages as heatingMessages } from "@/state/heating-control/messages";
import { getNameForProduct } from "@/state/products/selectors";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { WithOfflineHelp } from "./offline-help";

const messages = defineMessages({
  controlsToCome: {
    id: "product-page.controls-to-come",
    defaultMessage: "The controls of this device are still to come.",
  },
  scheduleNotInUse: {
    id: "product-page.schedule-not-in-use",
    defaultMessage: "This device isn't following this schedule at the moment.",
  },
});

interface ProductPageProps {
  /** Of the product. */
  id: string;
}

function ValveSchedule({ id }: ProductPageProps) {
  const name = useStored(getNameForProduct, { id });
  const openSetting = useOpenSetting();
  const openHeatOnDemand = () => openSetting({ id, item: settingTypes.TRV_AUTO_BOOST });
  const title = (
    <ScheduleTitle productId={id} inUse={control.scheduleInUse} notInUse={messages.scheduleNotInUse} />
  );
  return (
    <Container>
      <Header id={id} title={name ?? ""} a11yFocusOnTitle />
      <Alert includedAlerts={[]} />
      <View style={styles.note}>
        <TextRegular3Center>{messages.controlsToCome}</TextRegular3Center>
      </View>
      <DualLine text={heatingMessages.heatOnDemand} onPress={openHeatOnDemand} hasArrow hasKeyline />
      <LockablePullToRefresh>
        {(locks) => <ScheduleTab {...locks} productId={id} title={title} />}
      </LockablePullToRefresh>
    </Container>
  );
}

/** The page of a radiator valve. As yet, it holds the valve's week. */
export const ProductPage = ({ id }: ProductPageProps) => (
  <WithOfflineHelp id={id}>
    <HolidayMode>
      <ValveSchedule id={id} />
    </HolidayMode>
  </WithOfflineHelp>
);

const styles = StyleSheet.create({
  note: { padding: size.ss6, borderBottomWidth: 1, borderBottomColor: theme.colors.stone },
});
