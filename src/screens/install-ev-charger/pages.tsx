/*
 * Draws the pages that add a car charger: intro, terms, ID, PIN, failure and completion. None of
 * them picks the page that follows; each sends a transition to the installEVCharger journey. The
 * ID goes out with ENTER_PIN and comes back in the context of the PIN page, which then sends the
 * PIN with PAIR_CHARGER. The outcome reaches the last pages in the same way, as failureReason or
 * isThere. What the user types stays in the state of its page until it is sent.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { PinInput } from "@/components/pin-input/pin-input";
import { TextWithLink } from "@/components/text/formatted-text";
import { TextInput } from "@/components/text-input/text-input";
import { Icon } from "@/icons/icon";
import { StepPage } from "@/parts/install/step-page";
import { CompletePage } from "@/parts/install-ev-charger/complete-pages";
import { endMessages } from "@/parts/install-ev-charger/messages";
import { getQAName, Item, ItemNumber, ItemText, NumberedList } from "@/parts/install-ev-charger/page-pieces";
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

function Intro() {
  const send = useSend(installEVCharger);
  const openPage = useOpenConfiguredPage();
  return (
    <StepPage
      picture={picture}
      subtitle={messages.introSubtitle}
      title={messages.introTitle}
      body={[messages.introContent]}
      buttons={[
        {
          text: messages.getStarted,
          onPress: () => send(transitions.ENTER_CHARGER_ID),
          label: [messages.getStarted, messages.getStartedA11yLabel],
          hint: messages.getStartedA11yHint,
          qaName: getQAName("intro.get-started"),
        },
        {
          text: messages.learnMore,
          onPress: () => openPage("help:electricVehicleCharging"),
          isSecondary: true,
          hint: messages.learnMore,
          qaName: getQAName("intro.learn-more"),
        },
      ]}
      backAction={() => send(transitions.BACK)}
    />
  );
}

/** Where the set-up of a charger begins. */
export function InstallEVCharger() {
  // Of the pages here, only this one calls useRoutedJourney; the others just send to the same
  // journey. The call sits in a wrapper, so it runs before Intro renders and asks for its send.
  useRoutedJourney(installEVCharger);
  return <Intro />;
}

/**
 * The place in this list gives the number on the page, 1 to 3, and the id of each text serves as
 * its key.
 */
const bullets = [messages.tscsBullet1, messages.tscsBullet2, messages.tscsBullet3];

/**
 * Pressing the button is all that counts as acceptance: whether the terms were opened is neither
 * kept nor sent.
 */
export function AcceptTsCs() {
  const send = useSend(installEVCharger);
  const openPage = useOpenConfiguredPage();
  return (
    <StepPage
      title={messages.tscsTitle}
      buttons={[
        {
          text: messages.tscsAccept,
          onPress: () => send(transitions.ACCEPT),
          qaName: getQAName("accept-tscs"),
        },
      ]}
      backAction={() => send(transitions.BACK)}
    >
      <View style={styles.terms}>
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
      </View>
    </StepPage>
  );
}

export function EnterChargerId() {
  const send = useSend(installEVCharger);
  const allowsTestIds = useSelector(getAllowTestIds);
  const [text, setText] = useState("");
  const [isWrong, setIsWrong] = useState(false);
  const change = (next: string) => {
    // autoCapitalize only guides an on-screen keyboard, so pasted text can still come in lower
    // case: "eh123456" is kept as "EH123456".
    setText(next.toUpperCase());
    // The error speaks of the text that was tried, so the first edit removes it.
    setIsWrong(false);
  };
  // The keyboard's submit key calls this too and isn't held back by the button's isDisabled, so
  // the check belongs here. The journey gets what readChargerId returns, not the text as typed;
  // without a result the error shows and nothing is sent.
  const next = () => {
    const chargerId = readChargerId(text, allowsTestIds);
    if (chargerId) send(transitions.ENTER_PIN, { chargerId });
    else setIsWrong(true);
  };
  return (
    <StepPage
      title={messages.enterIdTitle}
      body={[messages.enterIdSubtitle]}
      buttons={[
        {
          text: shared.next,
          onPress: next,
          isDisabled: text === "",
          label: [shared.next, messages.chargerId],
          hint: messages.nextHint,
          qaName: getQAName("enter-id.next"),
        },
      ]}
      backAction={() => send(transitions.BACK)}
    >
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
    </StepPage>
  );
}

interface PageProps {
  /** What the journey held when the page opened. */
  context?: Partial<ChargerSetUp>;
}

/**
 * Pure decoration, and therefore hidden from screen readers.
 */
const Letter = () => (
  <View aria-hidden style={styles.outerCircle}>
    <View style={styles.innerCircle}>
      <Icon type="OPEN_LETTER" size="LARGE" colour={theme.colors.slate} strokeWidth={1} />
    </View>
  </View>
);

interface ChargerInputProps {
  /**
   * Falls back to 6 if it is left out or undefined.
   */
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

/**
 * The ID from the context decides how many digits the PIN has. pin holds either a complete PIN or
 * an empty text, and the button exists only in the first case. With 6 fields, nothing shows after
 * five digits, the sixth brings the button, and deleting one takes it away again. This relies on
 * PinInput reporting completion after any change for the same digit, because a change empties pin.
 */
export function EnterPin({ context: { chargerId = "" } = {} }: PageProps) {
  const send = useSend(installEVCharger);
  const [pin, setPin] = useState("");
  // Stays true for as long as the page is there. It locks the field, shows the button as loading
  // and stops the back action, so the user can't leave or edit while the charger is being paired.
  const [isBusy, setIsBusy] = useState(false);
  const register = () => {
    setIsBusy(true);
    // The PIN alone is enough here, since the ID was sent with ENTER_PIN.
    send(transitions.PAIR_CHARGER, { pin });
  };
  const next = {
    text: shared.next,
    onPress: register,
    isLoading: isBusy,
    label: [shared.next, messages.nextA11yLabel],
    hint: messages.registerA11yHint,
    qaName: getQAName("enter-pin.next"),
  };
  return (
    <StepPage
      picture={<Letter />}
      isShort
      title={messages.enterPinTitle}
      body={[messages.enterPinSubtitle]}
      buttons={pin === "" ? [] : [next]}
      backAction={() => !isBusy && send(transitions.BACK)}
    >
      <ChargerInput
        numberOfFields={getPinLength(chargerId)}
        onInputComplete={setPin}
        isDisabled={isBusy}
        autoFocus
      />
    </StepPage>
  );
}

/**
 * Any reason other than WRONG_INPUT gets the sync texts, and so does a missing context, so a new
 * reason has a page even before it has texts. No back action is passed; the page itself offers
 * only another try.
 */
export function SetupFailure({ context: { failureReason } = {} }: PageProps) {
  const send = useSend(installEVCharger);
  const isWrong = failureReason === failureReasons.WRONG_INPUT;
  return (
    <StepPage
      picture={picture}
      status="ERROR"
      title={isWrong ? messages.setupFailureWrongInputTitle : messages.setupFailureSyncErrorTitle}
      body={[isWrong ? messages.setupFailureWrongInputSubtitle : messages.setupFailureSyncErrorSubtitle]}
      buttons={[
        {
          text: messages.tryAgain,
          onPress: () => send(transitions.TRY_AGAIN),
          label: [messages.tryAgain, messages.tryAgainA11yLabel],
          hint: messages.tryAgainA11yHint,
          qaName: getQAName("setup-failure.try-again"),
        },
      ]}
    />
  );
}

/**
 * Without a context the charger counts as not there yet, so the page never claims more than the
 * journey has reported.
 */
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

/**
 * The inner circle is centred by hand. A border of 1 on each side leaves 78 of the 80, and 74
 * within that leaves 2 on each side, which are the top and left of innerCircle. A change to either
 * size needs a new offset.
 */
const OUTER = 80;
const INNER = 74;

const styles = StyleSheet.create({
  terms: { gap: size.ss6 },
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
});
