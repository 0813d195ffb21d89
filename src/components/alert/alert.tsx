import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { WidthContainer } from "@/components/screen/width-container";
import { Icon } from "@/icons/icon";
import { type AlertItem, alertTypes, dismissAlert } from "@/state/alerts/actions";
import { getAlertItems } from "@/state/alerts/selectors";
import { formatMessage } from "@/texts/format-message";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { CTAs } from "./ctas";

function Banner({ alert }: { alert: AlertItem }) {
  const dispatch = useDispatch();
  const { id, type, title, text, intlValues, cta, dismissLabel } = alert;
  const isError = type === alertTypes.ERROR;
  return (
    <View role="alert" style={[styles.banner, isError && styles.error]}>
      <WidthContainer style={styles.content}>
        <Icon type={isError ? "EXCLAMATION" : "INFO"} colour={theme.colors.white} />
        <View style={styles.texts}>
          {title && <TextMedium3 style={styles.text}>{title}</TextMedium3>}
          {text && <TextRegular2 style={styles.text}>{formatMessage(text, intlValues)}</TextRegular2>}
          <CTAs
            dismissLabel={dismissLabel}
            dismissAction={() => dispatch(dismissAlert(id))}
            ctas={cta}
            dispatch={dispatch}
          />
        </View>
      </WidthContainer>
    </View>
  );
}

interface AlertProps {
  /** The alerts with a fixed id that this screen shows besides the generic ones; without the list it shows all. */
  includedAlerts?: readonly string[];
  /** Lies over the top of the screen in place of pushing its content down. */
  isAbsolute?: boolean;
}

/** The queued alerts, at the top of a screen. */
export function Alert({ includedAlerts, isAbsolute = false }: AlertProps) {
  const alerts = useSelector(getAlertItems).filter(
    ({ id, type, isGeneric }) =>
      type !== alertTypes.HIDDEN && (!includedAlerts || isGeneric || includedAlerts.includes(id)),
  );
  return (
    <View style={isAbsolute && styles.absolute}>
      {alerts.map((alert) => (
        <Banner key={alert.id} alert={alert} />
      ))}
    </View>
  );
}

const appearing = { animationKeyframes: [{ from: { opacity: 0 } }], animationDuration: "200ms" } as object;

const styles = StyleSheet.create({
  absolute: { position: "absolute", top: 0, left: 0, right: 0, zIndex: 9 },
  banner: {
    backgroundColor: theme.colors.slate,
    ...appearing,
  },
  error: { backgroundColor: theme.colors.cranberry },
  content: { flexDirection: "row", gap: size.ss5, paddingVertical: size.ss6, paddingHorizontal: size.ss8 },
  texts: { flex: 1, gap: size.ss2 },
  text: { color: theme.colors.white },
});
