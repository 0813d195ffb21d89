import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import type { Action } from "@/api/actions-service";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { Closable } from "@/components/permissions/closable";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { TrashItem } from "@/parts/schedule/trash-item";
import { pressedBefore } from "@/state/alerts/attempts";
import { attemptRemoveAction } from "@/state/automations/actions";
import { toggleActionEnabled } from "@/state/automations/editor-actions";
import { isActionQuickAction } from "@/state/automations/quick-actions";
import { getIsActionEnabled } from "@/state/automations/selectors";
import { getIconLocaleSuffix } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { TextMedium3, TextRegular1 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { getIcons, getReasonForNoActions, getReasonNotToOpen } from "./action-facts";
import { ActionToggle } from "./action-toggle";
import { IconsSummary } from "./icons-summary";
import { messages } from "./messages";

const openEditor = (actionId: string) =>
  void corvelNavigate.showModal(screenIds.actionsCanvas, { actionId, isModal: true });

/** An automation in a list: a press changes it, its controls switch and remove it. */
export function MyAction({ action }: { action: Action }) {
  const dispatch = useDispatch();
  const { id, name } = action;
  const region = useSelector(getIconLocaleSuffix);
  const isEnabled = useStored(getIsActionEnabled, { actionId: id });
  const reason = useStored(getReasonNotToOpen, id);
  const values = { name };
  return (
    <View style={styles.card}>
      <TouchableArea
        a11y={reason ? undefined : { label: name, hint: a11yMessages.a11yDoubleTapEdit, role: "button" }}
        qaName="my-action"
        onPress={reason ? undefined : () => openEditor(id)}
        style={styles.main}
      >
        <IconsSummary icons={getIcons(action, region)} />
        <TextMedium3>{name}</TextMedium3>
        {reason && <TextRegular1 style={styles.reason}>{reason}</TextRegular1>}
      </TouchableArea>
      <View style={styles.controls}>
        <TrashItem
          a11yMessage={{ ...messages.removeAction, values }}
          title={{ ...messages.removeActionTitle, values }}
          description={
            isActionQuickAction(action) ? messages.removeQuickActionText : messages.removeActionText
          }
          onDelete={() => dispatch(attemptRemoveAction(id))}
        />
        <Closable reason={useStored(getReasonForNoActions)} name={name}>
          <ActionToggle
            enabled={isEnabled}
            toggleActionEnabled={() => dispatch(pressedBefore(toggleActionEnabled({ id })))}
            a11yMessage={name}
          />
        </Closable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    justifyContent: "space-between",
    gap: size.ss4,
    padding: size.ss5,
    borderWidth: 1,
    borderRadius: size.br2,
    borderColor: theme.colors.stone,
    backgroundColor: theme.colors.white,
  },
  main: { flex: 1, gap: size.ss4 },
  reason: { color: theme.colors.evening },
  controls: { flexDirection: "row", alignItems: "center", alignSelf: "flex-start" },
});
