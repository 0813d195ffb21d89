import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { ModalActionSheet } from "@/components/action-sheet/modal-action-sheet";
import { Button } from "@/components/button/button";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getCannotModifyDetails } from "@/state/application/selectors";
import { messages as general } from "@/texts/general";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5Center, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { notificationSetupMessages as messages } from "./messages";

interface SheetProps {
  isVisible: boolean;
  onClose: () => void;
}

/** Says that alerts need a way to the user. */
export const SelectOptionActionSheet = ({
  notificationMessage = messages.notificationChannelsAlert,
  ...sheet
}: SheetProps & { notificationMessage?: MessageDescriptor }) => (
  <IconTextActionSheet
    {...sheet}
    icon="EXCLAMATION"
    iconColor={theme.colors.merigold}
    title={messages.selectOptionTitle}
    body={notificationMessage}
    buttons={[{ title: general.ok, action: sheet.onClose, Component: Button.Secondary }]}
  />
);

/** Leads to the place where the missing number can be given. */
export function NoPhoneNumberActionSheet({ isVisible, onClose }: SheetProps) {
  const cannotModifyDetails = useSelector(getCannotModifyDetails);
  const openDetails = () => {
    onClose();
    void corvelNavigate.push(screenIds.accountDetails);
  };
  return (
    <ModalActionSheet
      isModalVisible={isVisible}
      onClose={onClose}
      isButtonHidden
      buttons={[
        ...(cannotModifyDetails ? [] : [{ title: messages.accountDetails, action: openDetails }]),
        { title: general.ok, action: onClose, Component: Button.Secondary },
      ]}
    >
      <View style={styles.content}>
        <Icon type="EXCLAMATION" size="XLARGE" colour={theme.colors.merigold} />
        <TextMedium5Center role="heading">{messages.optionText}</TextMedium5Center>
        <TextRegular2Center>{messages.noPhoneTitle}</TextRegular2Center>
      </View>
    </ModalActionSheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: size.ss4, paddingHorizontal: size.ss8 },
});
