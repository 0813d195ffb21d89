import { StyleSheet, View } from "react-native";
import { Alert } from "@/components/alert/alert";
import { DualLine } from "@/components/cell/line-rows";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { typeNames } from "@/nodes/profile";
import { useOpenSetting } from "@/parts/device-settings/open-setting";
import { settingTypes } from "@/parts/device-settings/setting-types";
import { ScheduleTitle } from "@/parts/heating/schedule-title";
import { HolidayMode } from "@/parts/holiday-mode/holiday-mode";
import { messages as control } from "@/parts/product-control/messages";
import { LockablePullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { ScheduleTab } from "@/parts/schedule/schedule-tab";
import { messages as heatingMessages } from "@/state/heating-control/messages";
import {
  getIsInGroups,
  getNameForProduct,
  getProductItemById,
  getTypeForProduct,
} from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getScheduleConfig } from "@/state/schedules/config";
import { useStored } from "@/state/use-stored";
import { defineMessages } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { WithOfflineHelp } from "./offline-help";
import { UnavailablePage } from "./unavailable-page";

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

function ProductSchedule({ id, isValve }: ProductPageProps & { isValve: boolean }) {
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
      {isValve && (
        <DualLine text={heatingMessages.heatOnDemand} onPress={openHeatOnDemand} hasArrow hasKeyline />
      )}
      <LockablePullToRefresh>
        {(locks) => <ScheduleTab {...locks} productId={id} title={title} />}
      </LockablePullToRefresh>
    </Container>
  );
}

/** A light in a group follows the week of the group, and one of another maker that of its own app. */
const hasOwnSchedule = (state: RootState, props: ProductPageProps) =>
  getScheduleConfig(state, props) !== undefined &&
  !getIsInGroups(state, props) &&
  !getProductItemById(state, props)?.props.isHue;

function Page({ id }: ProductPageProps) {
  const hasSchedule = useStored(hasOwnSchedule, { id });
  const type = useStored(getTypeForProduct, { id });
  if (!hasSchedule) return <UnavailablePage id={id} />;
  if (type !== typeNames.TRV_CONTROL) return <ProductSchedule id={id} isValve={false} />;
  return (
    <HolidayMode>
      <ProductSchedule id={id} isValve />
    </HolidayMode>
  );
}

/** The page of a plug, a light or a valve. As yet, it holds the product's week. */
export const ProductPage = ({ id }: ProductPageProps) => (
  <WithOfflineHelp id={id}>
    <Page id={id} />
  </WithOfflineHelp>
);

const styles = StyleSheet.create({
  note: { padding: size.ss6, borderBottomWidth: 1, borderBottomColor: theme.colors.stone },
});
