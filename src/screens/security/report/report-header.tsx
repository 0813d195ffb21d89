import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { styleFor } from "@/components/base-cell/style-for";
import { IconWrapperTouchable, StyledIcon } from "@/components/screen/header-button";
import { Header } from "@/components/screen/screen-header";
import { getConfig } from "@/state/config/selectors";
import type { RootState } from "@/state/root-reducer";
import { getIsDeactivatingAlarm } from "@/state/security/selectors";
import { formatDay } from "@/texts/dates";
import { theme } from "@/theme/theme";
import { headerMessages } from "../messages";
import { messages } from "./messages";

const getCanDownloadAll = (state: RootState) =>
  Boolean(getConfig(state, "features:securityReportDownloadAll"));

interface ReportHeaderProps {
  /** The alarm goes on. */
  ongoing: boolean;
  /** What the phone covers of the top. */
  topMargin: number;
  /** When the alarm went off. */
  start: number;
  isFullScreen: boolean;
  isInSOS: boolean;
  /** Hands the user all recordings. */
  onDownload?: () => void;
}

/** Says which alarm the page tells of. */
export function ReportHeader(props: ReportHeaderProps) {
  const { ongoing, topMargin, start, isFullScreen, isInSOS, onDownload } = props;
  const canDownload = useSelector(getCanDownloadAll) && onDownload !== undefined;
  const isDeactivating = useSelector(getIsDeactivatingAlarm);
  if (isFullScreen) return null;
  if (ongoing) {
    return (
      <View style={[styles.alarm, styleFor("paddingTop", topMargin)]}>
        <Header
          light
          transparent
          hideSettings
          a11yFocusOnTitle
          title={
            isInSOS ? messages.securityDetailOngoingSOSReportTitle : messages.securityDetailOngoingReportTitle
          }
          subtitle={isDeactivating ? headerMessages.deactivatingSubtitle : undefined}
        />
      </View>
    );
  }
  const downloadButton = () => (
    <IconWrapperTouchable a11y={{ label: messages.downloadAll, role: "button" }} onPress={onDownload}>
      <StyledIcon type="DOWNLOAD" />
    </IconWrapperTouchable>
  );
  return (
    <View style={styleFor("paddingTop", topMargin)}>
      <Header
        hideSettings
        a11yFocusOnTitle
        title={messages.securityDetailReportTitle}
        subtitle={formatDay(DateTime.fromMillis(start), "dd/MM/yyyy")}
        renderRightAlignedIcon={canDownload ? downloadButton : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ alarm: { backgroundColor: theme.colors.cranberry } });
