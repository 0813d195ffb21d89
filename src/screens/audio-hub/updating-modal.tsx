import { type ComponentProps, useEffect, useState } from "react";
import { useSelector } from "react-redux";
import { Modal } from "@/components/modal/modal";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { SetUpPicture } from "@/parts/install/picture";
import { StepPage } from "@/parts/install/step-page";
import { UpdatingComponent } from "@/parts/install/updating-component";
import { ContactActionSheet } from "@/parts/support/contact-action-sheet";
import { getIsHubUpgrading } from "@/state/devices/selectors";
import { pointOfUserJourneys } from "@/state/support/desk-words";

/** So long may a hub take for an update. */
const TIMEOUT = 20 * 60_000;

const { LIVE_CHAT, PHONE, EMAIL } = ContactActionSheet.options;

type UpdatingProps = ComponentProps<typeof UpdatingComponent>;

/** The same over another page. */
export const UpdatingModalComponent = ({ isVisible, ...props }: UpdatingProps & { isVisible: boolean }) => (
  <Modal visible={isVisible} onRequestClose={props.backAction}>
    <UpdatingComponent {...props} />
  </Modal>
);

interface UpdatingFailedModalProps {
  title: string;
  content: string;
  imageSource: SetUpPicture;
  isVisible: boolean;
  /** On the button that leads to the support. */
  contact: string;
}

/** The way back from the list of devices would lead here again, and so on: this page goes before it opens. */
async function leave() {
  await corvelNavigate.popToRoot();
  await corvelNavigate.push(screenIds.install);
}

/** A hub hasn't come back from its update. */
export function UpdatingFailedModal(props: UpdatingFailedModalProps) {
  const { title, content, imageSource, isVisible, contact } = props;
  const sheet = useModalVisible(false);
  return (
    <Modal visible={isVisible} onRequestClose={leave}>
      <StepPage
        picture={imageSource}
        title={title}
        body={[content]}
        buttons={[{ text: contact, onPress: sheet.open, isSecondary: true }]}
        backAction={leave}
      />
      <ContactActionSheet
        isOpen={sheet.isVisible}
        type="UpdatingHub"
        contactOptions={[LIVE_CHAT, PHONE, EMAIL]}
        pointOfUserJourney={pointOfUserJourneys.DURING_APPOINTMENT_INSTALL}
        onCancel={sheet.close}
      />
    </Modal>
  );
}

interface UpdatingModalProps extends Omit<UpdatingProps, "imageSource"> {
  updatingImage: SetUpPicture;
  titleFailed: string;
  contentFailed: string;
  contact: string;
  updatingFailedImage: SetUpPicture;
  /** It lies over another page, in place of being one. */
  isModal?: boolean;
}

/** The home's hub loads new firmware. After 20 minutes that counts as failed. */
export function UpdatingModal(props: UpdatingModalProps) {
  const { updatingImage, titleFailed, contentFailed, contact, updatingFailedImage, isModal, ...texts } =
    props;
  const isVisible = useSelector(getIsHubUpgrading);
  const [hasTimedOut, setHasTimedOut] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setHasTimedOut, TIMEOUT, true);
    return () => clearTimeout(timer);
  }, []);
  if (hasTimedOut) {
    const failure = { title: titleFailed, content: contentFailed, imageSource: updatingFailedImage };
    return <UpdatingFailedModal {...failure} isVisible={isVisible} contact={contact} />;
  }
  return isModal ? (
    <UpdatingModalComponent {...texts} imageSource={updatingImage} isVisible={isVisible} />
  ) : (
    <UpdatingComponent {...texts} imageSource={updatingImage} />
  );
}
