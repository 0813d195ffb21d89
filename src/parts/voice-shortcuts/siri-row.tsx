/*
 * Shows the Siri button for one stored quick action. The name and the recorded state are read from
 * the store, and the result of the phone's page is dispatched back to it.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { hasSiriShortcutCapability } from "@/phone/has-siri-shortcuts";
import { getAction } from "@/state/automations/selectors";
import { onEditQuickActionShortcutCallback } from "@/state/siri-shortcuts/actions";
import { hasQuickActionVoiceShortcut } from "@/state/siri-shortcuts/selectors";
import { useStored } from "@/state/use-stored";
import { size, theme } from "@/theme/theme";
import { AddQuickActionToSiriButton, SiriButtonStyles } from "./add-to-siri-button";

/** The phrase of a stored quick action, in its own frame. Nothing on phones without the voice assistant. */
export function SiriRow({ actionId }: { actionId: string }) {
  const dispatch = useDispatch();
  const name = useStored(getAction, { actionId })?.name;
  const isRecorded = useStored(hasQuickActionVoiceShortcut, { actionId });
  // Stands below the hooks, because React needs them to run in the same order on each render. An
  // unknown action has no name and so gets no row.
  if (name === undefined || !hasSiriShortcutCapability()) return null;
  return (
    <View style={[styles.frame, !isRecorded && styles.empty]}>
      <AddQuickActionToSiriButton
        action={{ id: actionId, name }}
        buttonStyle={SiriButtonStyles.white}
        isRecorded={isRecorded}
        onDoneCallback={(result) => dispatch(onEditQuickActionShortcutCallback(result))}
      />
    </View>
  );
}

/**
 * The style empty comes after frame in the list, so its border colour wins while no phrase is
 * recorded.
 */
const styles = StyleSheet.create({
  frame: {
    paddingLeft: size.ss4,
    borderWidth: 1,
    borderColor: theme.colors.stone,
    borderRadius: size.br2,
    backgroundColor: theme.colors.white,
  },
  empty: { borderStyle: "dashed", borderColor: theme.colors.evening },
});
