import { StyleSheet, View } from "react-native";
import { Modal } from "@/components/modal/dialog";
import { Icon } from "@/icons/icon";
import { defineMessages } from "@/texts/messages";

const messages = defineMessages({
  title: { id: "siren.no-power-connection.title", defaultMessage: "No power connection" },
  subtitle: {
    id: "siren.no-power-connection.subtitle",
    defaultMessage: "To turn the light on, this Siren needs to be connected to a mains power source.",
  },
  okButton: { id: "siren.no-power-connection.ok-button", defaultMessage: "OK" },
});

interface NoPowerConnectionModalProps {
  isModalOpen: boolean;
  onClose: () => void;
}

/** Tells why the light of a siren stays off. */
export const NoPowerConnectionModal = ({ isModalOpen, onClose }: NoPowerConnectionModalProps) => (
  <Modal isModalOpen={isModalOpen} onDismiss={onClose}>
    <View style={styles.icon}>
      <Icon type="EXCLAMATION" size="XXLARGE" />
    </View>
    <Modal.Content>
      <Modal.Title isCentered>{messages.title}</Modal.Title>
      <Modal.Description isCentered>{messages.subtitle}</Modal.Description>
    </Modal.Content>
    <Modal.Button message={messages.okButton} onPress={onClose} hasNoMargin />
  </Modal>
);

const styles = StyleSheet.create({ icon: { alignItems: "center" } });
