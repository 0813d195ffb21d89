import { useEffect, useEffectEvent, useReducer, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { PinInput } from "@/components/pin-input/pin-input";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { biometry } from "@/phone/biometry";
import { unlockApp, wrongPinEntered } from "@/state/pin/actions";
import { getIsBiometryEnabled, getIsPinLockExhausted, getKnownPins, getWish } from "@/state/pin/selectors";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium6Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { enterPinMessages as messages } from "./messages";

const PIN_LENGTH = 4;

/** Covers the home until the user has shown who they are. */
export function EnterPin() {
  const dispatch = useDispatch();
  const pins = useSelector(getKnownPins);
  const isExhausted = useSelector(getIsPinLockExhausted);
  const wish = useSelector(getWish);
  const biometryType = biometry.getType();
  const isFace = biometryType === "Face ID";
  const isBiometryOffered = useSelector(getIsBiometryEnabled) && biometryType !== undefined;
  const [isScanning, setIsScanning] = useState(isBiometryOffered);
  const isScannerShown = isScanning && !isExhausted;
  const [hasScanFailed, setHasScanFailed] = useState(false);
  const [scanCount, scanAgain] = useReducer((count: number) => count + 1, 0);
  const [error, setError] = useState<MessageDescriptor>();

  const scan = useEffectEvent(async (signal: AbortSignal) => {
    if (!isScannerShown) return;
    setHasScanFailed(false);
    const isRecognised = await biometry.authenticate(formatMessage(wish ?? messages.unlock), signal);
    if (isRecognised) dispatch(unlockApp());
    else if (!signal.aborted) setHasScanFailed(true);
  });
  // A wish may come while the phone looks for its user already, who has to know of it first.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the user may want another scan
  useEffect(() => {
    const scanning = new AbortController();
    void scan(scanning.signal);
    return () => scanning.abort();
  }, [wish, scanCount]);

  const check = (entry: string) => {
    if (pins.includes(entry)) {
      dispatch(unlockApp());
      return;
    }
    setError({ ...messages.error });
    dispatch(wrongPinEntered());
  };
  const scanTitle = isFace ? messages.scanFace : messages.scanFingerprint;
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
    >
      <TextMedium6Center role="heading">{isScannerShown ? scanTitle : messages.enterPin}</TextMedium6Center>
      {wish && <TextRegular3Center role="status">{wish}</TextRegular3Center>}
      {isScannerShown ? (
        <View style={styles.entry}>
          <TextRegular3Center>{isFace ? messages.lookAtPhone : messages.useScanner}</TextRegular3Center>
          {hasScanFailed && <Button message={messages.tryAgain} onPress={scanAgain} />}
          <Button.Flat message={messages.usePinInstead} onPress={() => setIsScanning(false)} />
        </View>
      ) : (
        <View style={styles.entry}>
          <PinInput
            inputFields={PIN_LENGTH}
            onInputComplete={check}
            error={isExhausted ? messages.waitForNetwork : error}
            clearError={() => setError(undefined)}
            isDisabled={isExhausted}
            a11yMessage={messages.enterPin}
            autoFocus
          />
          <Button.Flat
            message={messages.forgotPin}
            onPress={() => void corvelNavigate.push(screenIds.forgotPin)}
          />
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.white },
  content: { flexGrow: 1, justifyContent: "center", gap: size.ss8, padding: size.ss8 },
  entry: { alignSelf: "center", width: "100%", maxWidth: 320, gap: size.ss5 },
});
