/*
 * Shows a button to the security help while the alarm has no devices enlisted, and renders nothing
 * otherwise. One selector makes that decision from the store, so the button comes and goes with
 * the state.
 */
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getProductsIsLoaded } from "@/state/products/selectors";
import type { RootState } from "@/state/root-reducer";
import { getHasNoEnlistedSecurityDevices, getSecurityState } from "@/state/security/selectors";
import { size } from "@/theme/theme";
import { helpMessages as messages } from "./messages";

/**
 * The first two conditions keep the button away until there is a security state and the products
 * are loaded.
 */
const getIsWanted = (state: RootState) =>
  getSecurityState(state) !== undefined &&
  getProductsIsLoaded(state) &&
  getHasNoEnlistedSecurityDevices(state);

/** Leads to the help, as long as the alarm has no devices. */
export function KeepwardLiteHelpButton() {
  if (!useSelector(getIsWanted)) return null;
  return (
    <View style={styles.box}>
      <Button.Secondary
        message={messages.button}
        a11yHint={messages.buttonA11y}
        onPress={() => void corvelNavigate.push(screenIds.securityHelpMenu)}
      />
    </View>
  );
}

/**
 * With "box-none" the padding lets touches through to what lies beneath, while the button still
 * takes its own.
 */
const styles = StyleSheet.create({
  box: { paddingHorizontal: size.ss8, paddingBottom: size.ss8, pointerEvents: "box-none" },
});
