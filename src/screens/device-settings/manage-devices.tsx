import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { useStore } from "react-redux";
import { HOME_DEVICE_SETTINGS } from "@/api/rights";
import { Alert } from "@/components/alert/alert";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { RowsInTurn } from "@/components/list/rows-in-turn";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { TabContainer } from "@/components/tabs/tab-container";
import { Icon } from "@/icons/icon";
import { DeviceCell } from "@/parts/device-settings/device-cell";
import { groupsMessages } from "@/parts/groups/messages";
import { NoHome, UnreadHome } from "@/parts/home/home-notices";
import { PullToRefresh } from "@/parts/product-control/pull-to-refresh";
import { getIsDevicesLoaded } from "@/state/devices/selectors";
import { getHasNoHome } from "@/state/homes/selectors";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { messages } from "./manage-devices-messages";
import { getGroupIds, getManagedDevices, openSettings, readDevice, readGroup } from "./managed-devices";

const Row = memo(function Row({ id, read }: { id: string; read: typeof readDevice }) {
  const store = useStore<RootState>();
  const device = useStored(read, id);
  return device && <DeviceCell {...device} onPress={() => openSettings(store.getState(), id)} />;
});

interface RowsProps {
  title?: MessageDescriptor;
  ids: readonly string[];
  read: typeof readDevice;
}

function Rows({ title, ids, read }: RowsProps) {
  const permission = useStored(getGuestPermissionKey, HOME_DEVICE_SETTINGS);
  if (ids.length === 0) return null;
  return (
    <View>
      {title && <CellSectionTitle>{title}</CellSectionTitle>}
      <PermissionsAwareFeature permission={permission}>
        <RowsInTurn items={ids} rowHeight={72}>
          {(id) => <Row key={id} id={id} read={read} />}
        </RowsInTurn>
      </PermissionsAwareFeature>
    </View>
  );
}

/** Stands in place of the rows while there are none, and says why. */
function NoRows() {
  const isLoaded = useStored(getIsDevicesLoaded);
  if (useStored(getHasNoHome)) return <NoHome />;
  return isLoaded ? <NoDevices /> : <UnreadHome />;
}

const NoDevices = () => (
  <View style={styles.empty}>
    <Icon type="LIST_DEVICE_MENU" size="XLARGE" colour={theme.colors.evening} />
    <TextMedium4>{messages.noDevicesTitle}</TextMedium4>
    <TextRegular3Center>{messages.noDevicesSubtitle}</TextRegular3Center>
  </View>
);

function Devices() {
  const { own, ofPartners } = useStored(getManagedDevices);
  const isEmpty = own.length + ofPartners.length === 0;
  return (
    <PullToRefresh>
      {isEmpty && <NoRows />}
      <Rows title={messages.corvelDevicesSubtitle} ids={own} read={readDevice} />
      <Rows title={messages.partnerDevicesSubtitle} ids={ofPartners} read={readDevice} />
    </PullToRefresh>
  );
}

/** All devices of the home, each with the way to its settings. */
export function ManageDevices() {
  const groupIds = useStored(getGroupIds);
  return (
    <Container>
      <Header title={messages.title} hideSettings a11yFocusOnTitle />
      <Alert />
      {groupIds.length === 0 ? (
        <Devices />
      ) : (
        <TabContainer
          tabTitles={[messages.devicesTabTitle, groupsMessages.groupsTitle]}
          qaName="manage-devices"
        >
          <Devices />
          <PullToRefresh>
            <Rows ids={groupIds} read={readGroup} />
          </PullToRefresh>
        </TabContainer>
      )}
    </Container>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: "center", gap: size.ss5, padding: size.ss9, paddingTop: size.ss12 },
});
