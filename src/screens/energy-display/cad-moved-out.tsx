/*
 * Tells the user that the household has moved and offers to remove the display. The button only
 * opens a dialog; the deletion starts from there, through `deleteNodes`, and `isLoading` lets the
 * dialog know that it is running. The page keeps no state of its own beyond whether that dialog is
 * open.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Screen } from "@/components/screen/screen";
import { Spacer } from "@/components/screen/spacer";
import { WidthContainer } from "@/components/screen/width-container";
import { SettingsDeleteModal } from "@/parts/device-settings/settings-delete-modal";
import { StillHome } from "@/parts/device-settings/still-home";
import { getIdsToRemove, getRemovalFailure } from "@/parts/device-settings/use-removal";
import { useDeleteNodes } from "@/state/nodes/use-commit-updates";
import { useStored } from "@/state/use-stored";
import { TextMedium4, TextRegular2 } from "@/theme/text";
import { size } from "@/theme/theme";
import { movedMessages as messages, pageMessages } from "./messages";

/** For an energy display that has nothing more to show, as the household has moved. It can be removed. */
export function CADMovedOut({ id }: { id: string }) {
  const { isVisible, open, close } = useModalVisible(false);
  // The display's id is turned into the list of nodes to delete by a selector, so the list follows
  // the store while the page is open.
  const ids = useStored(getIdsToRemove, { id });
  const { deleteNodes, isLoading } = useDeleteNodes(ids, useStored(getRemovalFailure, { id }));
  return (
    <StillHome>
      <Screen title={pageMessages.title} hideSettings a11yFocusOnTitle contentAlignment="stretch">
        <ScrollView contentContainerStyle={styles.page}>
          <WidthContainer style={styles.content}>
            <View>
              <TextMedium4 role="heading">{messages.homeTitle}</TextMedium4>
              <Spacer size={6} />
              <TextRegular2>{messages.homeBody}</TextRegular2>
            </View>
            <View>
              <Button.Destructive message={messages.remove} onPress={open} hasNoMargin />
              <Spacer size={8} />
            </View>
          </WidthContainer>
        </ScrollView>
      </Screen>
      <SettingsDeleteModal
        id={id}
        isModalVisible={isVisible}
        closeModal={close}
        onDelete={deleteNodes}
        isDeleting={isLoading}
      />
    </StillHome>
  );
}

/**
 * Both the page and its content grow, so on a tall screen `space-between` puts the button at the
 * bottom. Where the text is longer than the screen the page scrolls, and the gap still keeps text
 * and button apart.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: {
    flexGrow: 1,
    justifyContent: "space-between",
    gap: size.ss8,
    padding: size.ss8,
    paddingBottom: 0,
  },
});
