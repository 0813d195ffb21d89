import { StyleSheet, View } from "react-native";
import { Button } from "@/components/button/button";
import { Modal } from "@/components/modal/dialog";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { typeNames } from "@/nodes/profile";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { noUsageMessages as messages } from "./messages";

/** Leads to help for those who miss their water in the figures. */
export const NoUsageBanner = ({ openModal }: { openModal: () => void }) => (
  <View style={styles.banner}>
    <TextMedium3 style={styles.title}>{messages.bannerTitle}</TextMedium3>
    <Button.Secondary message={messages.needHelp} onPress={openModal} isXtraSmall hasNoMargin />
  </View>
);

interface NoUsageHelpProps {
  /** Of the sensor. */
  id: string;
  isOpen: boolean;
  close: () => void;
}

/** What may keep a sensor from seeing water. */
export function NoUsageHelp({ id, isOpen, close }: NoUsageHelpProps) {
  const contact = useModalVisible(false);
  const openContact = () => {
    close();
    contact.open();
  };
  return (
    <>
      <Modal isModalOpen={isOpen} onDismiss={close} allowCloseByOverlayTap>
        <Modal.CloseButton onPress={close} />
        <Modal.Content>
          <TextMedium3 role="heading">{messages.title1}</TextMedium3>
          <TextRegular3 style={styles.tip}>{messages.content1}</TextRegular3>
          <TextMedium3 role="heading">{messages.title2}</TextMedium3>
          <TextRegular3>{messages.content2}</TextRegular3>
        </Modal.Content>
        <Modal.ButtonSecondary message={messages.contact} onPress={openContact} hasNoMargin />
      </Modal>
      <ContactActionSheet
        isOpen={contact.isVisible}
        onCancel={contact.close}
        contactOptions={Object.values(ContactActionSheet.options)}
        type={typeNames.LEAK_SENSOR}
        deviceId={id}
      />
    </>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    gap: size.ss5,
    padding: size.ss6,
    marginBottom: size.ss6,
    borderRadius: size.br2,
    backgroundColor: theme.colors.white,
    boxShadow: `0 ${size.ss1}px ${size.ss5}px ${theme.colors.stone}`,
  },
  title: { flexShrink: 1 },
  tip: { marginBottom: size.ss5 },
});
