import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Alert } from "@/components/alert/alert";
import { MultiLine } from "@/components/base-cell/toggle-cells";
import { PictureView } from "@/components/cached-image/picture-view";
import { ScreenWrapperWithBarHeightOffset } from "@/components/pages/bar-height-offset";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Container, HeaderContainer } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { helpVideos } from "@/parts/help-videos/help-videos";
import { phoneProfile } from "@/phone/profile";
import { trackAction } from "@/state/analytics/actions";
import { setNumberOfTriggersToAlarm } from "@/state/security/settings-actions";
import { getIsTwoStepTriggerActive } from "@/state/security/settings-selectors";
import { useStored } from "@/state/use-stored";
import { size } from "@/theme/theme";
import { messages } from "../settings-messages";
import { eventActions, securityModeToScreenMap } from "../tracking";
import picture from "./multi-trigger.svg";
import { useEditRight } from "./use-edit-right";

const { isTablet } = phoneProfile.get();
const video = helpVideos.whatIsMultiTriggerInModeSettings;
const openVideo = () => void corvelNavigate.showModal(screenIds.youtubeModal, { video });

/** Whether the alarm waits for a second device in a mode. */
export function TriggerSettings({ mode }: { mode: "away" | "asleep" }) {
  const dispatch = useDispatch();
  const isActive = useStored(getIsTwoStepTriggerActive, { mode });
  const { guard, style } = useEditRight(mode);
  const toggle = guard(() => {
    dispatch(setNumberOfTriggersToAlarm({ isEnabled: !isActive, mode }));
    const screen = securityModeToScreenMap[mode];
    if (!isActive && screen) dispatch(trackAction(screen, eventActions.multiTriggerEnabled));
  });
  const header = (
    <Header
      hideSettings
      transparent={!isTablet}
      light={!isTablet}
      rightIcon={video.videoId ? "QUESTION" : undefined}
      onPressRightIcon={openVideo}
    />
  );
  return (
    <ScreenWrapperWithBarHeightOffset>
      {(statusBarHeight: number) => (
        <Container>
          <HeaderContainer absolute={!isTablet} style={[styles.header, { paddingTop: statusBarHeight }]}>
            {header}
          </HeaderContainer>
          <ResponsiveContainer tabletHeight="85%">
            <View style={styles.picture}>
              <PictureView source={picture} resizeMode="stretch" style={styles.fill} />
            </View>
            <Alert />
            <ScrollView style={styles.fill}>
              <WidthContainer style={[styles.row, style]}>
                <MultiLine
                  title={messages.twoStepTriggerTitle}
                  body={messages.twoStepTriggerDescription}
                  isActive={isActive}
                  onPress={toggle}
                  keyline="BLANK"
                  qaName={`security.multi-trigger.${isActive ? "on" : "off"}`}
                />
              </WidthContainer>
            </ScrollView>
          </ResponsiveContainer>
        </Container>
      )}
    </ScreenWrapperWithBarHeightOffset>
  );
}
TriggerSettings.options = { statusBar: { style: isTablet ? "dark" : "light" } } as const;

const styles = StyleSheet.create({
  /** Touches beside its buttons reach the page. */
  header: { pointerEvents: "box-none" },
  picture: { width: "100%", height: 300, maxHeight: "50%" },
  fill: { flex: 1 },
  row: { paddingTop: size.ss4 },
});
