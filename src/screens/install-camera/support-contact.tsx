/*
 * Shows a button that opens a sheet with chat, phone and email for help with a camera. The open
 * state lives here, so a page has to give just the text, the kind of camera and the look of the
 * button.
 */
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { typeNames } from "@/nodes/profile";
import { indoorCameraModel, outdoorCameraModel } from "@/nodes/vocabulary";
import { contactOptions } from "@/parts/support/contact";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { pointOfUserJourneys } from "@/state/support/desk-words";
import type { MessageDescriptor } from "@/texts/messages";

interface CameraSupportContactProps {
  buttonText: MessageDescriptor;
  isOutdoor: boolean;
  isXSmall?: boolean;
  isLight?: boolean;
  isSecondary?: boolean;
}

/**
 * isLight is asked first and wins: with isLight and isSecondary both true the result is
 * Button.Flat. With neither, it is the plain Button.
 */
const findMember = ({ isLight, isSecondary }: CameraSupportContactProps) => {
  if (isLight) return Button.Flat;
  return isSecondary ? Button.Secondary : Button;
};

/** Offers the ways to somebody who helps with a camera's set-up. */
export function CameraSupportContact(props: CameraSupportContactProps) {
  const { buttonText, isOutdoor, isXSmall } = props;
  const contact = useModalVisible(false);
  // The capital letter matters, since JSX takes a lower-case name for a built-in element.
  const Member = findMember(props);
  return (
    <>
      <Member message={buttonText} onPress={contact.toggle} isXSmall={isXSmall} hasNoMargin />
      <ContactActionSheet
        isOpen={contact.isVisible}
        type={typeNames.CORVEL_CAMERA}
        model={isOutdoor ? outdoorCameraModel : indoorCameraModel}
        contactOptions={[contactOptions.LIVE_CHAT, contactOptions.PHONE, contactOptions.EMAIL]}
        pointOfUserJourney={pointOfUserJourneys.DURING_APPOINTMENT_INSTALL}
        onCancel={contact.close}
      />
    </>
  );
}
