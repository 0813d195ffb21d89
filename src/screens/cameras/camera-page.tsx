import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { CAMERA_SETTINGS } from "@/api/rights";
import { Alert } from "@/components/alert/alert";
import { ViewTracker } from "@/components/analytics/view-tracker";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { useBox } from "@/components/layout-aware/layout-aware";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { useBackControl } from "@/components/screen/back-handler";
import { Header } from "@/components/screen/screen-header";
import { Tab } from "@/components/tabs/lockable-tabs";
import { TabContainer } from "@/components/tabs/tab-container";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { useIsScreenVisible } from "@/navigation/screen-context";
import { screenIds } from "@/navigation/screen-ids";
import { ActionsTab } from "@/parts/automations/actions-tab";
import type { CameraMediaHandle } from "@/parts/cameras/camera-media";
import { StillHome } from "@/parts/device-settings/still-home";
import { MFABanner } from "@/parts/mfa-banner/mfa-banner";
import { messages as control } from "@/parts/product-control/messages";
import { getIsMfaActionRequired } from "@/state/application/selectors";
import { messages as cameraMessages } from "@/state/camera-events/messages";
import { setFullScreen } from "@/state/camera-live/actions";
import { getIsFullscreen } from "@/state/camera-live/selectors";
import { getAllCameraProducts } from "@/state/cameras/selectors";
import { getIsDemoMode } from "@/state/demo-mode/selectors";
import { getGuestPermissionKey } from "@/state/permissions/selectors";
import { getNameForProduct } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsDeviceInSecurity, getIsUserInSecurityMode } from "@/state/security/selectors";
import { useStored } from "@/state/use-stored";
import { size, theme } from "@/theme/theme";
import { ArmButton } from "./arm-button";
import { CameraArea } from "./camera-area";
import { CameraEvents } from "./camera-events";
import { CameraSchedule } from "./camera-schedule";
import { messages } from "./messages";
import { getTabHeight } from "./tab-height";
import { useShownCamera } from "./use-shown-camera";

const COMPONENT_ID = screenIds.dashboardCamera;
const CAMERA_TAB = 0;
const SCHEDULE_TAB = 1;
const ACTIONS_TAB = 2;
/** Where the log has less, it needs all of it to show what the camera has recorded. */
const ROOM_FOR_BANNER = 300;

/** In the view of the alarm the user pages between its cameras. */
function getCameraIds(state: RootState, id: string): string[] {
  if (!getIsUserInSecurityMode(state)) return [id];
  const members = getAllCameraProducts(state)
    .map((camera) => camera.id)
    .filter((camera) => getIsDeviceInSecurity(state, { id: camera }));
  return members.includes(id) ? members : [id];
}

/** Cameras of the alarm are safest behind two factors. Visitors of the demo have no account to secure. */
const getNeedsMfa = (state: RootState, id: string) =>
  getIsMfaActionRequired(state) && getIsDeviceInSecurity(state, { id }) && !getIsDemoMode(state);

/** The picture may fill the screen. It doesn't any more once the user has left it. */
function useFullScreen() {
  const dispatch = useDispatch();
  const isFullScreen = useSelector(getIsFullscreen);
  const isVisible = useIsScreenVisible();
  const leave = useEffectEvent(() => {
    if (isFullScreen) dispatch(setFullScreen(false));
  });
  useEffect(() => {
    if (isVisible) return () => leave();
  }, [isVisible]);
  useEffect(() => {
    if (!isFullScreen) return;
    const showBar = (isVisible: boolean) =>
      void corvelNavigate.mergeOptions(COMPONENT_ID, { statusBar: { isVisible } });
    showBar(false);
    return () => showBar(true);
  }, [isFullScreen]);
  useBackControl(() => dispatch(setFullScreen(false)), isFullScreen);
  const [toggle] = useState(() => (isWanted: boolean) => void dispatch(setFullScreen(isWanted)));
  return { isFullScreen, toggle };
}

function Log(props: ComponentProps<typeof CameraEvents>) {
  const { layout, box } = useBox();
  const isBannerShown = useStored(getNeedsMfa, props.id) && layout.height >= ROOM_FOR_BANNER;
  return (
    <View {...box} style={styles.log}>
      {isBannerShown && (
        <View style={styles.banner}>
          <MFABanner />
        </View>
      )}
      <CameraEvents {...props} />
    </View>
  );
}

interface CameraPageProps {
  id: string;
  goLiveWhenAvailable?: boolean;
}

function Page(opened: CameraPageProps) {
  const { shownId: id, show } = useShownCamera({ ...opened, componentId: COMPONENT_ID });
  const { isFullScreen, toggle } = useFullScreen();
  const isInSecurityMode = useSelector(getIsUserInSecurityMode);
  const cameraIds = useStored(getCameraIds, id);
  const name = useStored(getNameForProduct, { id }) || cameraMessages.title;
  const settingsPermissionKey = useStored(getGuestPermissionKey, CAMERA_SETTINGS);
  const isSideways = useIsSideways();
  const { layout, box } = useBox();
  const { layout: room, box: roomBox } = useBox();
  const [tab, setTab] = useState(CAMERA_TAB);
  const media = useRef<CameraMediaHandle>(null);
  const armButton = () => <ArmButton id={id} onCameraDisarm={() => media.current?.stopLive()} />;

  const container = {
    contentColumnsLarge: 6,
    tabletHeight: getTabHeight({ width: layout.width, isFullScreen }),
  };
  const camera = (
    <ResponsiveContainer {...container} isFullScreen={isFullScreen}>
      {tab === CAMERA_TAB && <Alert />}
      <Toaster />
      <View {...roomBox} style={[styles.content, isSideways && styles.sideways]}>
        <CameraArea
          cameraIds={cameraIds}
          cameraId={id}
          onChangeCamera={show}
          isActive={tab === CAMERA_TAB}
          isFullScreen={isFullScreen}
          room={room}
          isBeside={isSideways}
          onToggleFullScreen={toggle}
          componentId={COMPONENT_ID}
          cameraRef={media}
        />
        {!isFullScreen && (
          <Log
            id={id}
            armButton={isInSecurityMode && <View style={styles.arm}>{armButton()}</View>}
            componentId={COMPONENT_ID}
          />
        )}
      </View>
    </ResponsiveContainer>
  );
  return (
    <ViewTracker name={isInSecurityMode ? "security.camera.control" : "camera.control"}>
      <View {...box} style={styles.page}>
        {!isFullScreen && (
          <Header
            id={id}
            title={name}
            a11yFocusOnTitle
            settingsPermissionKey={settingsPermissionKey}
            onOpenSettingsOverride={() =>
              void corvelNavigate.push(screenIds.cameraSettings, { deviceId: id })
            }
            renderRightAlignedIcon={isInSecurityMode ? undefined : armButton}
          />
        )}
        {isInSecurityMode ? (
          camera
        ) : (
          <TabContainer
            tabTitles={[messages.tabCamera, control.tabSchedule, control.tabActions]}
            hideTabs={isFullScreen}
            scrollLock
            onTabChangeEnd={setTab}
          >
            <Tab>{camera}</Tab>
            <Tab>
              <ResponsiveContainer {...container} before={tab === SCHEDULE_TAB && <Alert />}>
                <CameraSchedule id={id} />
              </ResponsiveContainer>
            </Tab>
            <Tab>
              <ResponsiveContainer {...container} before={tab === ACTIONS_TAB && <Alert />}>
                <ActionsTab productId={id} kind="corvel-camera-sensor" />
              </ResponsiveContainer>
            </Tab>
          </TabContainer>
        )}
      </View>
    </ViewTracker>
  );
}

/** Where a camera is watched: its live picture, what it has noticed, and what it does by itself. */
export const CameraPage = (props: CameraPageProps) => (
  <StillHome>
    <Page {...props} />
  </StillHome>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", backgroundColor: theme.colors.white },
  content: { flex: 1, minHeight: 0 },
  sideways: { flexDirection: "row" },
  banner: { paddingVertical: size.ss6 },
  arm: { paddingRight: size.ss5 },
  log: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minHeight: 0 },
});
