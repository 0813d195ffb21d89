/*
 * Explains mimic mode in a modal over the page. The store is asked only at the first render
 * whether it should open; from then on local state decides. Its button closes it and also saves
 * that it was seen, so that it stays closed when the page is opened again.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { UnorderedList } from "@/components/list/unordered-list";
import { OverlayModal } from "@/components/modal/overlay-modal";
import { Icon } from "@/icons/icon";
import { setAppSettings } from "@/state/app-settings/actions";
import { FIRST_TIME_MIMIC_MODE_MODAL } from "@/state/app-settings/keys";
import { getShowMimicModal } from "@/state/mimic-mode/selectors";
import { TextMedium5 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { mimicModeMessages as messages } from "./messages";

/** Tells once what mimic mode is. Only its button closes it. */
export function MimicModeModal() {
  const dispatch = useDispatch();
  // useState keeps the first value and ignores later ones, so a change in the store neither opens
  // nor closes a modal that is already mounted.
  const [isOpen, setIsOpen] = useState(useSelector(getShowMimicModal));
  const close = () => {
    // Closes at once, without waiting for the setting to be saved.
    setIsOpen(false);
    dispatch(setAppSettings({ [FIRST_TIME_MIMIC_MODE_MODAL]: true }));
  };
  // The button lies outside the ScrollView and so stays in reach however long the text is. The
  // list doesn't scroll by itself because the ScrollView around it does.
  return (
    <OverlayModal isModalOpen={isOpen} animationType="fade">
      <View style={styles.surface}>
        <View style={styles.card}>
          <View style={styles.cover}>
            <Icon type="MIMIC" size="XXLARGE" colour={theme.colors.white} />
          </View>
          <ScrollView contentContainerStyle={styles.content}>
            <TextMedium5 role="heading">{messages.mimicModeFirstTimeModalTitle}</TextMedium5>
            <UnorderedList
              scrollEnabled={false}
              items={[messages.mimicModeFirstTimeModalBody1, messages.mimicModeFirstTimeModalBody2]}
            />
          </ScrollView>
          <View style={styles.button}>
            <Button message={messages.mimicModeFirstTimeModalOk} onPress={close} hasNoMargin />
          </View>
        </View>
      </View>
    </OverlayModal>
  );
}

/**
 * flexShrink lets the card get smaller than its content on a low screen, and overflow cuts the
 * dark cover to the rounded corners.
 */
const styles = StyleSheet.create({
  surface: { flex: 1, alignItems: "center", justifyContent: "center", padding: size.ss6 },
  card: {
    width: "100%",
    maxWidth: 320,
    maxHeight: 540,
    flexShrink: 1,
    borderRadius: size.br3,
    overflow: "hidden",
    backgroundColor: theme.colors.white,
  },
  cover: {
    height: 120,
    alignItems: "center",
    justifyContent: "center",
    borderBottomLeftRadius: 160,
    borderBottomRightRadius: 160,
    backgroundColor: theme.colors.midnight,
  },
  content: { gap: size.ss6, padding: size.ss7 },
  button: { padding: size.ss7, paddingTop: 0 },
});
