import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { VerticalScreen } from "@/components/pages/vertical-screen";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { Title } from "@/components/text/content-styles";
import {
  categoryToDeleteTextMap,
  getRemovalKind,
  getRemovalTexts,
  removalMessages as messages,
} from "@/parts/device-settings/removal-texts";
import { StillHome } from "@/parts/device-settings/still-home";
import { getIdsToRemove, getRemovalFailure, useRemoval } from "@/parts/device-settings/use-removal";
import { showDialog } from "@/phone/dialogs";
import { useDeleteNodes } from "@/state/nodes/use-commit-updates";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface DeleteSettingProps {
  id: string;
}

const Top = ({ id }: DeleteSettingProps) =>
  useStored(getRemovalTexts, { id }).map(({ title, text }, place) => (
    <View key={text.id}>
      {place > 0 && <View style={styles.divider} />}
      {title && (
        <Title role="heading" aria-level={3}>
          {title}
        </Title>
      )}
      <TextRegular3>{text}</TextRegular3>
    </View>
  ));

const REMOVE = 1;

function DeleteButton({ id }: DeleteSettingProps) {
  const label = categoryToDeleteTextMap(useStored(getRemovalKind, { id }));
  const ids = useStored(getIdsToRemove, { id });
  const { deleteNodes, isLoading } = useDeleteNodes(ids, useStored(getRemovalFailure, { id }));
  const remove = useRemoval({ id, onDelete: deleteNodes });
  const confirm = async () => {
    const answer = await showDialog({
      title: formatMessage(messages.deleteConfirmationDevice),
      buttons: [formatMessage(messages.cancelPopUp), formatMessage(messages.removeDeviceTitle)],
      destructive: REMOVE,
    });
    if (answer === REMOVE) await remove();
  };
  return (
    <Button.Destructive
      message={label}
      a11yHint={a11yMessages.a11yDoubleTapDelete}
      isLoading={isLoading}
      onPress={() => void confirm()}
    />
  );
}

/** Tells what goes with a device, and removes it. */
export const DeleteSetting = ({ id }: DeleteSettingProps) => (
  <StillHome>
    <ResponsiveContainer tabletHeight={380} before={<Alert />}>
      <VerticalScreen top={<Top id={id} />} bottom={<DeleteButton id={id} />} />
    </ResponsiveContainer>
  </StillHome>
);

const styles = StyleSheet.create({
  divider: { height: 1, marginVertical: size.ss10, backgroundColor: theme.colors.graphite },
});
