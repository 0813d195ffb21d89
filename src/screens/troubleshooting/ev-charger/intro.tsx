import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { HeroScreenWizard } from "@/components/pages/hero-screen-wizard";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { useChargerPoll } from "@/parts/ev-charger/use-charger-poll";
import { requestToast } from "@/state/alerts/actions";
import { getStatus } from "@/state/ev-charger/selectors";
import { isWorking } from "@/state/ev-charger/statuses";
import { useStored } from "@/state/use-stored";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import cover from "./charger-cover.svg";
import { messages } from "./messages";
import { ChargerJourney } from "./questionnaire";

interface IntroProps {
  deviceId: string;
  /** The user has come from the help for the charger. */
  startFromHelp?: boolean;
}

const leave = () => void corvelNavigate.pop();

/** Helps with a charger that reports a fault or can't be reached, until it works. */
export function Intro({ deviceId, startFromHelp = false }: IntroProps) {
  const dispatch = useDispatch();
  const status = useStored(getStatus, { id: deviceId });
  /** What the charger reported when the user began. */
  const [statusAtStart, setStatusAtStart] = useState<string>();

  useChargerPoll(deviceId);

  const isBack = isWorking(status);
  const isOver = useRef(false);
  const celebrate = useEffectEvent(() => {
    if (isOver.current) return;
    isOver.current = true;
    dispatch(requestToast({ id: messages.yay.id, message: messages.yay, isHappy: true }));
    leave();
  });
  useEffect(() => {
    if (isBack) celebrate();
  }, [isBack]);

  if (statusAtStart !== undefined) {
    return <ChargerJourney chargerStatus={statusAtStart} startFromHelp={startFromHelp} close={leave} />;
  }
  return (
    <HeroScreenWizard backAction={leave} backIcon="CLOSE" source={cover} darkStatusBar>
      <View style={styles.content}>
        <TextMedium5 role="heading">{messages.troubleshooting}</TextMedium5>
        <TextRegular3>{messages.troubleshootingIntro}</TextRegular3>
        <Button
          message={messages.tsGetStarted}
          onPress={() => setStatusAtStart(status)}
          qaName="ev-troubleshooting.intro.get-started"
          hasNoMargin
        />
      </View>
    </HeroScreenWizard>
  );
}

const styles = StyleSheet.create({ content: { gap: size.ss7, paddingTop: size.ss8 } });
