import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { Closable } from "@/components/permissions/closable";
import { SECURITY_MODES, type SecurityState } from "@/nodes/alarm/security-state";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { formatMessage } from "@/texts/format-message";
import { TextMedium5Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { headerMessages as messages } from "../messages";
import { findModeObject } from "../modes";
import { CountDownTimer } from "./countdown-timer";
import type { HeaderProps } from "./header";

const DIAMETER = 100;
const SECOND = 1000;

type GraceProps = { alarm: SecurityState } & Pick<
  HeaderProps,
  "onFinishActivation" | "onCancelActivation" | "onSelectMode"
>;

/** The household's moment to leave, or to disarm before the alarm sounds. */
export function Grace({ alarm, onFinishActivation, onCancelActivation, onSelectMode }: GraceProps) {
  const { mode, armingGraceEnd, armingGracePeriod, alarmingGraceEnd = 0, alarmingGracePeriod } = alarm;
  const isArming = armingGraceEnd !== undefined;
  const name = formatMessage(findModeObject(mode).message);
  const way = isArming ? messages.cancelArming : messages.stopTriggered;
  return (
    <View style={styles.grace}>
      <TextMedium5Center role="status" style={styles.text}>
        {isArming ? formatMessage(messages.arming, { mode: name }) : messages.triggered}
      </TextMedium5Center>
      <CountDownTimer
        running
        to={armingGraceEnd ?? alarmingGraceEnd}
        duration={(isArming ? armingGracePeriod : alarmingGracePeriod) * SECOND}
        diameter={DIAMETER}
        onFinish={onFinishActivation}
      />
      <Closable reason={useSelector(getMissingRight)} name={way}>
        <Button.SemiTransparent
          inlineBlock
          hasNoMargin
          message={way}
          onPress={isArming ? onCancelActivation : () => onSelectMode(SECURITY_MODES.home)}
        />
      </Closable>
    </View>
  );
}

const styles = StyleSheet.create({
  grace: { alignItems: "center", gap: size.ss5 },
  // Clear of the menu's button.
  text: { paddingHorizontal: size.ss9, color: theme.colors.white },
});
