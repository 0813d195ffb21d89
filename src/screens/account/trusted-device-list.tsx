import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { fetchDevices, fetchThisDevice, type TrustedDevice } from "@/api/identity/trusted-devices";
import { Alert } from "@/components/alert/alert";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithLink } from "@/components/text/formatted-text";
import { Icon } from "@/icons/icon";
import { devConsole, TAGS } from "@/log/dev-console";
import { NotRead } from "@/parts/read-first/not-read";
import { openLink } from "@/phone/open-link";
import { getConfig } from "@/state/config/selectors";
import { useFresh } from "@/state/use-fresh";
import { useStored } from "@/state/use-stored";
import { TextMedium4Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { trustedDeviceListMessages as messages } from "./messages";
import { TrustedDeviceRow } from "./trusted-device-row";

interface Devices {
  /** The phone that runs the app, if it is trusted. */
  own?: TrustedDevice;
  all: TrustedDevice[];
  /** How often in a row they couldn't be read. */
  failure?: number;
}

async function orElse<T>(fetchIt: () => Promise<T>, fallback: T): Promise<T> {
  try {
    return await fetchIt();
  } catch (error) {
    devConsole.error(TAGS.AUTH, "Failed to fetch my device: ", error);
    return fallback;
  }
}

const attributePicker =
  (name: string) =>
  ({ DeviceAttributes = [] }: TrustedDevice) =>
    DeviceAttributes.find(({ Name }) => Name === name)?.Value;
const pickName = attributePicker("device_name");
const pickIp = attributePicker("last_ip_used");

const Loading = () => (
  <View role="status" style={styles.centred}>
    <IndeterminateCircularIndicator size={48} color={theme.colors.sapphire} />
  </View>
);

const NoDevices = () => (
  <View style={styles.centred}>
    <Icon type="FULL_ACCESS" size="XLARGE" />
    <TextMedium4Center role="heading">{messages.noDeviceTitle}</TextMedium4Center>
    <TextRegular3Center>{messages.noDeviceContent}</TextRegular3Center>
  </View>
);

interface DeviceListProps extends Devices {
  onForget: (key: string) => void;
}

function DeviceList({ own, all, onForget }: DeviceListProps) {
  const help = useStored(getConfig, "trustedDevicesUrl");
  const others = all.filter(({ DeviceKey }) => DeviceKey !== own?.DeviceKey);
  const drawRow = (device: TrustedDevice) => (
    <TrustedDeviceRow
      key={device.DeviceKey}
      deviceKey={device.DeviceKey}
      name={pickName(device)}
      ip={pickIp(device)}
      lastSeen={device.DeviceLastAuthenticatedDate}
      onForgetDevice={onForget}
    />
  );
  return (
    <>
      <WidthContainer style={styles.content}>
        <TextWithLink message={messages.content} onPress={() => openLink(String(help))} />
      </WidthContainer>
      <ScrollView>
        <WidthContainer>
          {own && <CellSectionTitle>{messages.thisDeviceTitle}</CellSectionTitle>}
          {own && drawRow(own)}
          {others.length > 0 && <CellSectionTitle>{messages.othersTitle}</CellSectionTitle>}
          {others.map(drawRow)}
        </WidthContainer>
      </ScrollView>
    </>
  );
}

/** The phones from which the user signs in without a code. Each can be forgotten. */
export function TrustedDeviceList() {
  const [devices, setDevices] = useState<Devices>();
  const load = async () => {
    const own = await orElse(fetchThisDevice, undefined);
    const all = await orElse(fetchDevices, undefined);
    // What was read before stays, should the list fail this time.
    setDevices((before) =>
      all ? { own, all } : { own, all: [], ...before, failure: (before?.failure ?? 0) + 1 },
    );
  };
  useFresh(load, { failure: devices?.failure });
  const drop = (key: string) =>
    setDevices(({ own, all, ...others } = { all: [] }) => ({
      ...others,
      own: own?.DeviceKey === key ? undefined : own,
      all: all.filter(({ DeviceKey }) => DeviceKey !== key),
    }));
  const isEmpty = devices && !devices.own && devices.all.length === 0;
  return (
    <Screen title={messages.title} qaName="trusted-device-list" hideSettings contentAlignment="stretch">
      <Alert />
      {!devices && <Loading />}
      {isEmpty && devices.failure && <NotRead text={messages.notRead} onRetry={() => void load()} />}
      {isEmpty && !devices.failure && <NoDevices />}
      {devices && !isEmpty && <DeviceList {...devices} onForget={drop} />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, alignItems: "center", justifyContent: "center", gap: size.ss5, padding: size.ss8 },
  content: { paddingTop: size.ss6, paddingHorizontal: size.ss8 },
});
