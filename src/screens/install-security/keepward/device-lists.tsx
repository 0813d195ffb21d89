import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { HOME_INSTALL_DEVICES } from "@/api/rights";
import { useTrackView } from "@/components/analytics/use-track-view";
import PermissionsAwareFeature from "@/components/permissions/permissions-aware-feature";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { typeNames } from "@/nodes/profile";
import type { DeviceItem } from "@/nodes/types";
import { helpVideos } from "@/parts/help-videos/help-videos";
import { DefaultScreen } from "@/parts/install/default-screen";
import { deviceTypeMessages, findDeviceTypeMessage } from "@/parts/install/device-names";
import { InstallItem } from "@/parts/install/install-item";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { Title } from "@/parts/install/page-styles";
import { trackAction } from "@/state/analytics/actions";
import { getSecurityEnabledDevices } from "@/state/devices/field-selectors";
import { getIsDevicesLoaded } from "@/state/devices/selectors";
import { eventActions, eventScreens, keepwardInstallationType } from "@/state/install-security/tracking";
import { type DeviceKind, findFor, PET_FRIENDLY_MODEL } from "@/state/install-security/vocabulary";
import type { Send } from "@/state/journeys/chart";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsDeviceInSecurity } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import { KeepwardDeviceList } from "../install-security";
import { getDeviceIntroComponents } from "../install-security-devices";
import { kindMessages } from "../messages";
import { messages } from "./messages";

const kinds: readonly DeviceKind[] = [
  { journeyType: typeNames.SIREN },
  { journeyType: typeNames.KEYPAD },
  { journeyType: typeNames.MOTION_SENSOR },
  { journeyType: typeNames.MOTION_SENSOR, model: PET_FRIENDLY_MODEL },
  { journeyType: typeNames.CONTACT_SENSOR },
  { journeyType: typeNames.SIGNAL_BOOSTER },
  { journeyType: typeNames.SMART_PLUG },
  { journeyType: typeNames.BULB },
];

interface DevicesListProps {
  send: Send;
}

/** All that the home can add to its alarm. */
export function DevicesList({ send }: DevicesListProps) {
  useTrackView(eventScreens.devicesList);
  const permission = useStored(getGuestPermissionKey, HOME_INSTALL_DEVICES);
  return (
    <InstallScreenWrapper back={() => send("BACK")} overrideBackButton>
      <DefaultScreen
        title={messages.devicesList}
        buttons={[{ text: messages.exit, onPress: () => send("DASHBOARD"), isSecondary: true }]}
      >
        <PermissionsAwareFeature permission={permission}>
          {kinds.map((kind) => {
            const name = findFor(kindMessages, kind);
            return (
              name &&
              getDeviceIntroComponents(kind) && (
                <InstallItem
                  key={name.id}
                  deviceType={kind.journeyType}
                  deviceModel={kind.model}
                  message={name}
                  onPress={() => send("SELECT_DEVICE", kind)}
                />
              )
            );
          })}
          <InstallItem
            deviceType={typeNames.HUB}
            message={messages.devicesListExisting}
            subtext={messages.devicesListExistingSubtext}
            onPress={() => send("EXISTING_DEVICE")}
          />
        </PermissionsAwareFeature>
        <View style={styles.more}>
          <Title role="heading" aria-level={2}>
            {messages.devicesListMore}
          </Title>
          <KeepwardDeviceList />
        </View>
      </DefaultScreen>
    </InstallScreenWrapper>
  );
}

/** What could join the alarm, and hasn't yet. */
const getDevicesToJoin = (state: RootState) =>
  getIsDevicesLoaded(state)
    ? getSecurityEnabledDevices(state).filter(({ id }) => !getIsDeviceInSecurity(state, { id }))
    : undefined;

/** What has joined leaves the list. What the home gets meanwhile would push the rows from under the finger. */
function useDevicesToJoin(): readonly DeviceItem[] | undefined {
  const devices = useStored(getDevicesToJoin);
  const [shown, setShown] = useState(devices);
  const isOutdated = devices && (!shown || shown.length > devices.length);
  if (isOutdated) setShown(devices);
  return isOutdated ? devices : shown;
}

const one = (message: MessageDescriptor | undefined) => message && { ...message, values: { amount: 1 } };

interface ExistingDevicesListProps {
  send: Send;
  /** Nothing lies behind this page. */
  shouldCloseOnPressBack?: boolean;
}

export function ExistingDevicesList({ send, shouldCloseOnPressBack = false }: ExistingDevicesListProps) {
  const dispatch = useDispatch();
  const screen = eventScreens.existingDevicesList;
  useTrackView(screen);
  const devices = useDevicesToJoin();
  const select = (device: DeviceItem) => {
    send("SELECT_DEVICE", { device });
    const product = [device.type, device.props.model].filter(Boolean).join("_");
    const keepwardInstallAttributes = { type: keepwardInstallationType.EXISTING, product };
    dispatch(trackAction(screen, eventActions.installKeepwardProduct, { keepwardInstallAttributes }));
  };
  const video = helpVideos.addingExistingDevicesToYourKeepward;
  return (
    <InstallScreenWrapper
      back={() => (shouldCloseOnPressBack ? void corvelNavigate.dismissModal() : send("BACK"))}
      overrideBackButton
      showCloseIcon={shouldCloseOnPressBack}
      transparent
      rightIcon={video.videoId ? "QUESTION" : undefined}
      onPressRightIcon={() => void corvelNavigate.showModal(screenIds.youtubeModal, { video })}
    >
      <DefaultScreen
        title={messages.existingDevice}
        content={devices?.length === 0 ? [messages.noExistingDevice] : []}
      >
        {devices?.map((device) => {
          const { id, type, props, state } = device;
          const kind = one(findDeviceTypeMessage(type, String(props.manufacturer ?? ""), props.model));
          const name = state.name || one(deviceTypeMessages[type]) || type;
          return (
            <InstallItem
              key={id}
              deviceType={type}
              deviceModel={props.model}
              message={name}
              subtext={kind}
              onPress={() => select(device)}
            />
          );
        })}
      </DefaultScreen>
    </InstallScreenWrapper>
  );
}

const styles = StyleSheet.create({
  more: { marginTop: size.ss10 },
});
