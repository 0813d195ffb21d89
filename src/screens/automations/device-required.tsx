/*
 * Draws a button that opens a modal about a device the home lacks, and from there leads to the
 * shop. The visibility of the modal is the state that the button, the close control and the shop
 * link share. Steps are reported through the caller's function with one set of attributes, so
 * analytics can follow a single offer from the first tap to the shop.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { getQAProps } from "@/components/accessibility/qa-mode";
import { Button } from "@/components/button/button";
import { Modal } from "@/components/modal/dialog";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { openWebSSO } from "@/state/application/actions";
import { mappedOfferImage } from "@/state/offers/offer-images";
import { getEventAttributes, trackingEvents } from "@/state/offers/tracking";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { actionsMessages as messages } from "./messages";

/**
 * Texts come either as descriptors still to be translated or as finished strings.
 */
type Content = MessageDescriptor | string;

interface DeviceRequiredProps {
  title?: Content;
  subTitle?: Content;
  description?: Content;
  /** The address of the picture behind the texts. */
  background?: string;
  modalButton?: Content;
  buttonMessage: Content;
  /** What the offer is about. */
  deviceType: string;
  /** The page of the shop. */
  ssoLink: string;
  /** The name under which analytics know the page. */
  screenId: string;
  actionTemplateId: string;
  isDisabled?: boolean;
  trackAction: (screenId: string, eventId: string, attributes: Record<string, unknown>) => void;
}

/** Tells what the home lacks, and leads to the shop. */
export function DeviceRequired(props: DeviceRequiredProps) {
  // These defaults step in for undefined, so a caller may pass on optional texts without checking
  // them. The description has no default.
  const {
    title = messages.offersAddMoreDevices,
    subTitle = messages.offersUnlockAction,
    description,
  } = props;
  const { modalButton = messages.actionsBuyNow, buttonMessage, deviceType, ssoLink, isDisabled } = props;
  const dispatch = useDispatch();
  const picture = useStored(mappedOfferImage, "resources/corvel-devices.jpg");
  // The picture from the store is looked up in either case, since a hook can't be called
  // conditionally, and is used when the caller gives no background.
  const { background = picture } = props;
  const modal = useModalVisible(false);
  // The device type goes out as the offer's id: for a plug the attributes are offerId "activeplug"
  // plus the id of the template.
  const attributes = getEventAttributes({ offerId: deviceType, actionTemplateId: props.actionTemplateId });
  const track = (event: string) => props.trackAction(props.screenId, event, attributes);
  return (
    <>
      <Button
        message={buttonMessage}
        isDisabled={isDisabled}
        hasNoMargin
        qaName="action-preview-learn-more-button"
        onPress={() => {
          track(trackingEvents.LEARN_MORE);
          // One press reports two events, the tap and the modal it brings up, and this order is
          // what the tests expect.
          track(trackingEvents.SHOW_MODAL);
          modal.open();
        }}
      />
      <Modal
        isModalOpen={modal.isVisible}
        backgroundImageUri={background || undefined}
        onDismiss={modal.close}
      >
        <Modal.CloseButton
          isSecondary
          onPress={() => {
            // The report belongs to this button. Dismissing the modal through onDismiss closes it
            // without an event.
            track(trackingEvents.CLOSE);
            modal.close();
          }}
        />
        {background !== "" && <View style={styles.picture} />}
        <View {...getQAProps("action-preview-learn-more-modal")}>
          <Modal.Content>
            <Modal.SubTitle isSecondary>{subTitle}</Modal.SubTitle>
            <Modal.Title isSecondary>{title}</Modal.Title>
            <Modal.Description isSecondary>{description}</Modal.Description>
          </Modal.Content>
        </View>
        <Modal.ButtonFlat
          message={modalButton}
          a11yRole="link"
          qaName="action-preview-learn-more-buy-now"
          onPress={() => {
            // Closes directly and not through the close button's handler, so this way out counts
            // as TAP_MODAL and not also as CLOSE. The modal is gone from the page before the shop
            // is asked for.
            modal.close();
            track(trackingEvents.TAP_MODAL);
            dispatch(openWebSSO(ssoLink));
          }}
        />
      </Modal>
    </>
  );
}

/** Leaves the picture free. */
const styles = StyleSheet.create({ picture: { height: 104 } });
