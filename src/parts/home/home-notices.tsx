import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { IndeterminateCircularIndicator } from "@/components/progress/indeterminate-circular-indicator";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getHasNoHome, getIsSwitching } from "@/state/homes/selectors";
import { refreshNodes } from "@/state/hub/actions";
import { getHasRefreshError } from "@/state/hub/selectors";
import { formatMessage } from "@/texts/format-message";
import { messages } from "@/texts/general";
import { defineMessages } from "@/texts/messages";
import { TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

export const homeMessages = defineMessages({
  loading: { id: "home.loading", defaultMessage: "Loading your home…" },
  notLoaded: { id: "home.not-loaded", defaultMessage: "We couldn't reach your home" },
  tryAgain: { id: "home.try-again", defaultMessage: "Try again" },
  empty: { id: "home.empty", defaultMessage: "There are no devices in this home yet" },
  none: { id: "home.none", defaultMessage: "You have no home yet" },
  addHome: { id: "home.add-home", defaultMessage: "Add new home" },
});

/** Stands in place of the products until they are known. */
export function UnreadHome() {
  const dispatch = useDispatch();
  const isSwitching = useSelector(getIsSwitching);
  const hasError = useSelector(getHasRefreshError);
  if (hasError && !isSwitching) {
    return (
      <View style={styles.notice}>
        <TextRegular3Center>{homeMessages.notLoaded}</TextRegular3Center>
        <Button message={homeMessages.tryAgain} onPress={() => dispatch(refreshNodes())} />
      </View>
    );
  }
  return (
    <View role="progressbar" aria-label={formatMessage(homeMessages.loading)} style={styles.notice}>
      <IndeterminateCircularIndicator color={theme.colors.slate} size={size.ss10} />
      <TextRegular3Center>{homeMessages.loading}</TextRegular3Center>
    </View>
  );
}

/** Of an account without any home. Devices need one. */
export const NoHome = () => (
  <View style={styles.notice}>
    <TextRegular3Center>{homeMessages.none}</TextRegular3Center>
    <Button message={homeMessages.addHome} onPress={() => void corvelNavigate.push(screenIds.myHome)} />
  </View>
);

export const EmptyHome = () =>
  useSelector(getHasNoHome) ? (
    <NoHome />
  ) : (
    <View style={styles.notice}>
      <TextRegular3Center>{homeMessages.empty}</TextRegular3Center>
      <Button message={messages.addDevice} onPress={() => void corvelNavigate.push(screenIds.install)} />
    </View>
  );

const styles = StyleSheet.create({
  notice: { alignItems: "center", gap: size.ss8, padding: size.ss8 },
});
