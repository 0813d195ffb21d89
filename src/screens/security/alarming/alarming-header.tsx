import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { PulsingCircles } from "@/components/status/ripples";
import { Icon } from "@/icons/icon";
import { BlurImage } from "@/parts/pictures/header-image";
import { getCurrentHome } from "@/state/homes/selectors";
import { getIsInSOS, getOngoiongReportEventCount } from "@/state/security/selectors";
import { formatMessage } from "@/texts/format-message";
import { TextMedium3Center, TextMedium6Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { getHeaderSize } from "../header/header";
import { HEIGHT } from "./alarming-footer";
import { messages } from "./messages";

const BADGE = 68;
const RINGS = 32;

interface AlarmingHeaderProps {
  openCurrentReport: () => void;
  /** What the phone covers of the top. */
  topMargin: number;
}

/** Takes the place of the mode while the alarm goes off. */
export function AlarmingHeader(props: AlarmingHeaderProps) {
  const { openCurrentReport, topMargin } = props;
  const isSOS = useSelector(getIsInSOS);
  const events = useSelector(getOngoiongReportEventCount);
  const { url, etag } = useSelector(getCurrentHome)?.homePicture ?? {};

  const title = isSOS
    ? messages.securityDashboardAlarmSOSHeaderTitle
    : messages.securityDashboardAlarmHeaderTitle;
  const subtitle = isSOS
    ? messages.securityDashboardAlarmSOSHeaderSubTitle
    : formatMessage(messages.securityDashboardAlarmHeaderSubtitle, { events });
  const Subtitle = isSOS ? TextMedium3Center : TextRegular3Center;
  return (
    <TouchableArea
      a11y={{
        label: [title, subtitle],
        hint: a11yMessages.a11yDoubleTapOpen,
        role: "button",
      }}
      qaName="security-dashboard.alarming-header"
      onPress={openCurrentReport}
      style={[styles.header, getHeaderSize(topMargin), useIsSideways() && styles.aboveFooter]}
    >
      {Boolean(url) && <BlurImage uri={url} etag={etag} style={styles.picture} />}
      <PulsingCircles
        containerSize={BADGE + RINGS}
        childrenSize={BADGE}
        rippleDiameterExtension={RINGS}
        numberOfRipples={isSOS ? 3 : 1}
        delayBetweenRipples={isSOS ? 600 : 1000}
        color={theme.colors.white}
        hasBorder
        animate
      >
        <View style={styles.badge}>
          <Icon type={isSOS ? "ALARM" : "EXCLAMATION"} size="LARGE" colour={theme.colors.white} />
        </View>
      </PulsingCircles>
      <TextMedium6Center style={styles.text}>{title}</TextMedium6Center>
      <Subtitle style={styles.text}>{subtitle}</Subtitle>
    </TouchableArea>
  );
}

const styles = StyleSheet.create({
  header: {
    minWidth: 320,
    alignItems: "center",
    justifyContent: "center",
    gap: size.ss3,
    paddingHorizontal: size.ss8,
    paddingBottom: size.ss8,
    backgroundColor: theme.colors.cranberry,
  },
  /** Beside the tabs it reaches the bottom of the page, where the footer lies. */
  aboveFooter: { paddingBottom: HEIGHT },
  picture: { height: "100%" },
  badge: {
    width: BADGE,
    height: BADGE,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: BADGE / 2,
    backgroundColor: theme.colors.ultraTransparentWhite,
  },
  text: { color: theme.colors.white },
});
