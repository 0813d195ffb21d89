import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Button as KitButton } from "@/components/button/button";
import { HeroScreenWizard } from "@/components/pages/hero-screen-wizard";
import { ScreenWizard } from "@/components/pages/screen-wizard";
import { PinInput } from "@/components/pin-input/pin-input";
import { StatusCircle } from "@/components/status-circle/status-circle";
import { TextWithLink } from "@/components/text/formatted-text";
import { TextInput } from "@/components/text-input/text-input";
import { Icon } from "@/icons/icon";
import { CompletePage } from "@/parts/install-ev-charger/complete-pages";
import { endMessages } from "@/parts/install-ev-charger/messages";
import {
  BodyCopy,
  Button,
  getQAName,
  Item,
  ItemNumber,
  ItemText,
  NumberedList,
  Title,
} from "@/parts/install-ev-charger/page-pieces";
import { useOpenConfiguredPage } from "@/state/config/use-open-configured-page";
import {
  getAllowTestIds,
  getPinLength,
  MAX_ID_LENGTH,
  readChargerId,
} from "@/state/install-ev-charger/charger-id";
import { type ChargerSetUp, installEVCharger } from "@/state/install-ev-charger/journey";
import { failureReasons, transitions } from "@/state/install-ev-charger/names";
import { useRoutedJourney, useSend } from "@/state/journeys/use-journey";
import { messages as shared } from "@/texts/general";
import { TextBold3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import picture from "./img-ev-charging-intro.svg";
import { messages } from "./messages";

const Content = ({ children }: { children: ReactNode }) => <View style={styles.content}>{children}</View>;

function Intro() {
  const send = useSend(installEVCharger);
  const openPage = useOpenConfiguredPage();
  return (
    <HeroScreenWizard
      backAction={() => send(transitions.BACK)}
      source={picture}
      title={messages.introTitle}
      subtitle={messages.introSubtitle}
      darkStatusBar
    >
      <Content>
        <TextRegular3>{messages.introContent}</TextRegular3>
        <Button
          message={messages.getStarted}
          onPress={() => send(transitions.ENTER_CHARGER_ID)}
          a11yMessage={messages.getStartedA11yLabel}
          a11yHint={messages.getStartedA11yHint}
          qaName={getQAName("intro.get-started")}
        />
        <Button.Secondary
          message={messages.learnMore}
          onPress={() => openPage("help:electricVehicleCharging")}
          a11yMessage={messages.learnMore}
          a11yHint={messages.learnMore}
          qaName={getQAName("intro.learn-more")}
        />
      </Content>
    </HeroScreenWizard>
  );
}

/** Where the set-up of a charger begins. */
export function InstallEVCharger() {
  useRoutedJourney(installEVCharger);
  return <Intro />;
}

const bullets = [messages.tscsBullet1, messages.tscsBullet2, messages.tscsBullet3];

export function AcceptTsCs() {
  const send = useSend(installEVCharger);
  const openPage = useOpenConfiguredPage();
  return (
    <ScreenWizard backAction={() => send(transitions.BACK)} isKeyboardAware>
      <Content>
        <Title role="heading">{messages.tscsTitle}</Title>
        <TextWithLink
          message={messages.tscsBody}
          onPress={() => openPage("help:termsConditionsLink")}
          baseText={TextRegular3}
          activeText={TextBold3}
        />
        <TextBold3 role="heading">{messages.tscsSubTitle}</TextBold3>
        <TextRegular3>{messages.tscsSubBody}</TextRegular3>
        <NumberedList>
          {bullets.map((bullet, place) => (
            <Item key={bullet.id}>
              <ItemNumber>{place + 1}</ItemNumber>
              <ItemText>{bullet}</ItemText>
            </Item>
          ))}
        </NumberedList>
        <KitButton
          message={messages.tscsAccept}
          onPress={() => send(transitions.ACCEPT)}
          qaName={getQAName("accept-tscs")}
          hasNoMargin
        />
      </Content>
    </ScreenWizard>
  );
}

export function EnterChargerId() {
  const send = useSend(installEVCharger);
  const allowsTestIds = useSelector(getAllowTestIds);
  const [text, setText] = useState("");
  const [isWrong, setIsWrong] = useState(false);
  const change = (next: string) => {
    setText(next.toUpperCase());
    setIsWrong(false);
  };
  const next = () => {
    const chargerId = readChargerId(text, allowsTestIds);
    if (chargerId) send(transitions.ENTER_PIN, { chargerId });
    else setIsWrong(true);
  };
  return (
    <ScreenWizard backAction={() => send(transitions.BACK)} isKeyboardAware>
      <Content>
        <Title role="heading">{messages.enterIdTitle}</Title>
        <BodyCopy>{messages.enterIdSubtitle}</BodyCopy>
        <TextInput
          label={messages.chargerId}
          value={text}
          onChangeText={change}
          error={isWrong ? messages.wrongId : undefined}
          maxLength={MAX_ID_LENGTH}
          autoCapitalize="characters"
          autoComplete="off"
          autoCorrect={false}
          autoFocus
          onSubmitEditing={next}
          qaName="charger-id"
        />
        <Button
          message={shared.next}
          onPress={next}
          a11yMessage={messages.chargerId}
          a11yHint={messages.nextHint}
          qaName={getQAName("enter-id.next")}
        />
      </Content>
    </ScreenWizard>
  );
}

interface PageProps {
  /** What the journey held when the page opened. */
  context?: Partial<ChargerSetUp>;
}

const Letter = () => (
  <View aria-hidden style={styles.outerCircle}>
    <View style={styles.innerCircle}>
      <Icon type="OPEN_LETTER" size="LARGE" colour={theme.colors.slate} strokeWidth={1} />
    </View>
  </View>
);

interface ChargerInputProps {
  numberOfFields?: number;
  /** Gets the PIN, and an empty text as soon as a digit is gone. */
  onInputComplete: (pin: string) => void;
  isDisabled?: boolean;
  autoFocus?: boolean;
}

/** Takes the PIN of a charger. */
const ChargerInput = ({ numberOfFields = 6, onInputComplete, ...field }: ChargerInputProps) => (
  <PinInput
    {...field}
    inputFields={numberOfFields}
    onChange={() => onInputComplete("")}
    onInputComplete={onInputComplete}
    a11yMessage={messages.pin}
  />
);

export function EnterPin({ context: { chargerId = "" } = {} }: PageProps) {
  const send = useSend(installEVCharger);
  const [pin, setPin] = useState("");
  const [isBusy, setIsBusy] = useState(false);
  const register = () => {
    setIsBusy(true);
    send(transitions.PAIR_CHARGER, { pin });
  };
  return (
    <ScreenWizard backAction={() => !isBusy && send(transitions.BACK)} isKeyboardAware>
      <Content>
        <Letter />
        <Title role="heading">{messages.enterPinTitle}</Title>
        <BodyCopy>{messages.enterPinSubtitle}</BodyCopy>
        <ChargerInput
          numberOfFields={getPinLength(chargerId)}
          onInputComplete={setPin}
          isDisabled={isBusy}
          autoFocus
        />
        {pin !== "" && (
          <Button
            message={shared.next}
            onPress={register}
            isLoading={isBusy}
            a11yMessage={messages.nextA11yLabel}
            a11yHint={messages.registerA11yHint}
            qaName={getQAName("enter-pin.next")}
          />
        )}
      </Content>
    </ScreenWizard>
  );
}

export function SetupFailure({ context: { failureReason } = {} }: PageProps) {
  const send = useSend(installEVCharger);
  const isWrong = failureReason === failureReasons.WRONG_INPUT;
  return (
    <ScreenWizard>
      <Content>
        <View style={styles.status}>
          <StatusCircle type="ERROR" />
        </View>
        <Title role="heading">
          {isWrong ? messages.setupFailureWrongInputTitle : messages.setupFailureSyncErrorTitle}
        </Title>
        <BodyCopy>
          {isWrong ? messages.setupFailureWrongInputSubtitle : messages.setupFailureSyncErrorSubtitle}
        </BodyCopy>
        <Button
          message={messages.tryAgain}
          onPress={() => send(transitions.TRY_AGAIN)}
          a11yMessage={messages.tryAgainA11yLabel}
          a11yHint={messages.tryAgainA11yHint}
          qaName={getQAName("setup-failure.try-again")}
        />
      </Content>
    </ScreenWizard>
  );
}

export function PairingComplete({ context: { isThere = false } = {} }: PageProps) {
  const send = useSend(installEVCharger);
  return (
    <CompletePage
      title={endMessages.pairingCompleteTitle}
      body={isThere ? endMessages.pairingCompleteBody : endMessages.notThereYet}
      button={shared.next}
      onPress={() => send(transitions.DONE)}
      qaName="pairing-complete.next"
    />
  );
}

const OUTER = 80;
const INNER = 74;

const styles = StyleSheet.create({
  content: { gap: size.ss6, paddingVertical: size.ss6 },
  outerCircle: {
    width: OUTER,
    height: OUTER,
    borderWidth: 1,
    borderColor: theme.colors.lightGrey,
    borderRadius: OUTER / 2,
  },
  innerCircle: {
    position: "absolute",
    top: 2,
    left: 2,
    width: INNER,
    height: INNER,
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: INNER / 2,
    alignItems: "center",
    justifyContent: "center",
  },
  status: { paddingTop: size.ss8 },
});
