import partition from "lodash/partition";
import { useLayoutEffect } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { CorvelSafeView } from "@/components/layout/safe-view";
import { WidthContainer } from "@/components/screen/width-container";
import { Icon } from "@/icons/icon";
import { shieldPresses } from "@/phone/press-shield";
import { type AlertItem, alertTypes, dismissAlert } from "@/state/alerts/actions";
import { EMERGENCY_ALERT_ID } from "@/state/alerts/ids";
import { getAlertItems } from "@/state/alerts/selectors";
import { generic } from "@/texts/feedback";
import { css } from "@/theme/browser-styles";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { AlertBody } from "./alert-body";
import { CTAs } from "./ctas";
import { useOwnPlace } from "./own-place";
import { useIsForAnybody } from "./use-is-for-anybody";
import { useOnceLeft } from "./use-once-left";

const icons = {
  INFO: "INFO",
  SUCCESS: "TICK_SIMPLE",
  WARNING: "EXCLAMATION",
  ERROR: "EXCLAMATION",
  HIDDEN: "INFO",
} as const;

/** Where a phone that is held sideways covers the beginning of its lines. */
const BESIDE_NOTCH = ["left"] as const;

function Banner({ alert }: { alert: AlertItem }) {
  const dispatch = useDispatch();
  const { id, type, title, text, intlValues, cta, dismissLabel, isGeneric, isPersistent } = alert;
  // All others have an owner who takes them away.
  const isOfPage = isGeneric && !isPersistent;
  useOnceLeft(() => isOfPage && dispatch(dismissAlert(id)));
  const body = text && <AlertBody text={text} values={intlValues} />;
  // As it comes or goes, all below it moves, under a finger that meant what lay there before.
  useLayoutEffect(() => {
    shieldPresses();
    return () => shieldPresses();
  }, []);
  return (
    <CorvelSafeView
      edges={BESIDE_NOTCH}
      role="alert"
      style={[styles.banner, type === alertTypes.ERROR && styles.error]}
    >
      <WidthContainer style={styles.content}>
        <View style={styles.texts}>
          <View style={styles.header}>
            <Icon type={icons[type]} colour={theme.colors.white} />
            <TextMedium4 style={[styles.text, styles.headerText]}>{title ?? body}</TextMedium4>
          </View>
          {title && body && <TextRegular2 style={[styles.text, styles.body]}>{body}</TextRegular2>}
        </View>
        <CTAs
          dismissLabel={dismissLabel}
          dismissAction={(other = id) => dispatch(dismissAlert(other))}
          ctas={cta}
          dispatch={dispatch}
        />
      </WidthContainer>
    </CorvelSafeView>
  );
}

interface AlertProps {
  /** The alerts with a fixed id that this screen shows besides the generic ones and the alarm's; without the list it shows all. */
  includedAlerts?: readonly string[];
  /** Lies over the top of the screen in place of pushing its content down. */
  isAbsolute?: boolean;
  /** The page shows by itself what the alarm does. */
  isOfAlarm?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The queued alerts, at the top of a screen. Of them and the screen, neither takes all the room from the other. */
export function Alert({ includedAlerts, isAbsolute = false, isOfAlarm = false, style }: AlertProps) {
  useOwnPlace("alerts");
  const isForAnybody = useIsForAnybody();
  const isWanted = ({ id, contentId, isGeneric }: AlertItem) => {
    if (isForAnybody) return contentId === generic.NETWORK_ERROR.id;
    if (id === EMERGENCY_ALERT_ID) return !isOfAlarm;
    return !includedAlerts || isGeneric || includedAlerts.includes(id);
  };
  const alerts = useSelector(getAlertItems).filter(
    (alert) => alert.type !== alertTypes.HIDDEN && isWanted(alert),
  );
  // Where there is no room for all, what the alarm does is in sight.
  const [emergencies, others] = partition(alerts, ({ id }) => id === EMERGENCY_ALERT_ID);
  return (
    <View style={[styles.list, isAbsolute && styles.absolute, style]}>
      {[...emergencies, ...others].map((alert) => (
        <Banner key={alert.id} alert={alert} />
      ))}
    </View>
  );
}

const appearing: ViewStyle = { animationKeyframes: [{ from: { opacity: 0 } }], animationDuration: "200ms" };

const styles = StyleSheet.create({
  list: css({ maxHeight: "min(20vh + 96px, 40vh)", overflow: "auto" }),
  absolute: { position: "absolute", top: 0, left: 0, right: 0, zIndex: 9 },
  banner: { backgroundColor: theme.colors.slate, ...appearing },
  error: { backgroundColor: theme.colors.cranberry },
  content: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    minWidth: 0,
    paddingTop: size.ss7,
    paddingHorizontal: size.ss8,
    backgroundColor: "inherit",
  },
  /** The links stand beside them on a phone that is held sideways, where the page needs the height. */
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 260, minWidth: 0 },
  header: { flexDirection: "row", paddingBottom: size.ss4 },
  text: { color: theme.colors.white },
  headerText: {
    flex: 1,
    paddingTop: 2,
    paddingRight: size.ss3,
    paddingBottom: size.ss3,
    paddingLeft: size.ss4,
  },
  body: { paddingBottom: size.ss7 },
});
