/*
 * Draws the error pages of the camera set-up on which the user can try again or turn to the
 * support. The table at the end gives a stage its component, made by errorPage from a row of
 * texts. That component hands the row and the stage's props to CameraError, which fills in missing
 * texts, sends NEXT or BACK, and shows the camera's identifier. It also holds the open state of a
 * dialog with further details, most of which the dialog reads from the store.
 */
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { Button } from "@/components/button/button";
import { Modal } from "@/components/modal/dialog";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { tryAgainMessages } from "@/parts/install/bluetooth-pages";
import { StepPage } from "@/parts/install/step-page";
import { UUID } from "@/parts/install/wifi-failures";
import { getCameraErrorDetails, getFirmwareVersion, getSerialNumber } from "@/state/install-camera/selectors";
import { cameraInstallStages as stages } from "@/state/install-camera/stages";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { picturesOf } from "./pictures";
import type { StageProps } from "./stage-props";
import { CameraSupportContact } from "./support-contact";
import { errorMessages, moreInfoMessages, platformErrorMessages } from "./wifi-messages";
import { nameCamera } from "./wifi-pages";

interface MoreInfoProps {
  isOpen: boolean;
  close: () => void;
  /**
   * Comes from the stage's props, not from the store. Without it the dialog leaves out the row for
   * the camera's id.
   */
  hardwareIdentifier?: string;
}

/** What helps the support. */
function MoreInfo({ isOpen, close, hardwareIdentifier }: MoreInfoProps) {
  // The selectors are hooks called while the list is built, so they run in the same order at every
  // render, also while the dialog is closed. They must not move into the map below or behind a
  // condition. A row whose value is undefined is not drawn: with an id and a serial number but no
  // firmware version or last status, two rows appear.
  const rows: [MessageDescriptor, string | undefined][] = [
    [moreInfoMessages.cameraId, hardwareIdentifier],
    [moreInfoMessages.serialNumber, useSelector(getSerialNumber)],
    [moreInfoMessages.firmware, useSelector(getFirmwareVersion)],
    [moreInfoMessages.lastStatus, useSelector(getCameraErrorDetails)?.btMessage],
  ];
  return (
    <Modal isModalOpen={isOpen} onDismiss={close} allowCloseByOverlayTap>
      <Modal.CloseButton onPress={close} />
      <Modal.Content>
        <Modal.Title>{moreInfoMessages.title}</Modal.Title>
        <Modal.Description>{moreInfoMessages.contactUs}</Modal.Description>
        <Modal.Description>{moreInfoMessages.description}</Modal.Description>
        {rows.map(
          ([name, value]) =>
            value && (
              <View key={name.id}>
                <TextMedium3>{name}</TextMedium3>
                <TextRegular3 selectable style={styles.value}>
                  {value}
                </TextRegular3>
              </View>
            ),
        )}
      </Modal.Content>
    </Modal>
  );
}

/**
 * Only the title is required of a row. A text that is left out, or is undefined, is replaced by
 * the general one in CameraError.
 */
interface CameraErrorProps extends StageProps {
  title: MessageDescriptor;
  /** Says more of what has happened. */
  reason?: MessageDescriptor;
  /** Asks the user to turn to the support. */
  content?: MessageDescriptor;
  buttonContact?: MessageDescriptor;
}

/** The set-up has failed for a reason with which the support may have to help. */
export function CameraError(props: CameraErrorProps) {
  const { title, reason = errorMessages.sorryEncounteredIssue } = props;
  // The content is used only when the support hours are known, because they are filled into its
  // text. With hours the body has two paragraphs, the reason and the content; without them it has
  // the reason alone. The contact button is shown in both cases.
  const { content = errorMessages.content1, buttonContact = errorMessages.buttonContact } = props;
  const { send, isOutdoor, supportHours, hardwareIdentifier } = props;
  // The dialog lies over the page and sends no event, so opening or closing it leaves the stage as
  // it is.
  const info = useModalVisible(false);
  // Used twice: shown on the page by UUID, and listed in alsoRead because it is not part of the
  // body.
  const uuidMessage = nameCamera(props);
  return (
    <StepPage
      picture={picturesOf(isOutdoor).intro}
      status="ERROR"
      title={title}
      body={supportHours ? [reason, { ...content, values: { supportHours } }] : [reason]}
      buttons={[
        { text: tryAgainMessages.buttonTryAgain, onPress: () => send("NEXT") },
        <CameraSupportContact key="contact" buttonText={buttonContact} isOutdoor={isOutdoor} isSecondary />,
      ]}
      backAction={() => send("BACK")}
      isCancel
      isReadOut
      alsoRead={[uuidMessage]}
    >
      <UUID uuidMessage={uuidMessage} />
      <View style={styles.more}>
        <Button.Flat message={moreInfoMessages.button} onPress={info.open} isXSmall hasNoMargin />
      </View>
      <MoreInfo isOpen={info.isVisible} close={info.close} hardwareIdentifier={hardwareIdentifier} />
    </StepPage>
  );
}

/**
 * The row is spread last, so its texts win over props of the same name, while its type leaves out
 * send, isOutdoor and the other props of a stage. Call this when the module loads, as the table
 * does, and not while rendering: each call makes a new component type, and React would mount the
 * page afresh and close an open dialog.
 */
const errorPage = (row: Omit<CameraErrorProps, keyof StageProps>) => (props: StageProps) => (
  <CameraError {...props} {...row} />
);
/**
 * Shared by the errors where the user's connection may be at fault. Rows without it get the
 * general apology as their reason.
 */
const reason = errorMessages.pleaseCheckYourConnection;

/**
 * The keys are the stage values themselves, so a page is found by looking up the stage.
 * TIMEOUT_ERROR, for instance, shows its own title and the advice to check the connection, with
 * the general content and contact button. The platform error passes its whole message group as a
 * row, so the keys of that group must be the prop names of CameraError.
 */
export const cameraErrors = {
  [stages.CORVEL_VISTEL_ALREADY_REGISTERED]: errorPage({
    title: errorMessages.corvelVistelAlreadyRegistered,
  }),
  [stages.CORVEL_VISTEL_NOT_REGISTERED]: errorPage({ title: errorMessages.corvelVistelNotRegistered }),
  [stages.CORVEL_VISTEL_NOT_RESERVED]: errorPage({ title: errorMessages.corvelVistelNotReserved }),
  [stages.CANT_CONNECT_CORVEL]: errorPage({ title: errorMessages.cantConnectCorvel, reason }),
  [stages.CAMERA_NOT_RESPONDING]: errorPage({ title: errorMessages.cameraNotResponding }),
  [stages.PLATFORM_ERROR]: errorPage(platformErrorMessages),
  [stages.TIMEOUT_ERROR]: errorPage({ title: errorMessages.timeout, reason }),
  [stages.NO_INTERNET_ERROR]: errorPage({ title: errorMessages.noInternet, reason }),
  [stages.SERVER_ERROR]: errorPage({ title: errorMessages.server }),
  [stages.DOMAIN_NAME_ERROR]: errorPage({ title: errorMessages.domainName, reason }),
  [stages.CERTIFICATE_ERROR]: errorPage({ title: errorMessages.certificate }),
  [stages.CAMERA_ERROR]: errorPage({ title: errorMessages.camera }),
  [stages.TLS_DATE_SERVER_ERROR]: errorPage({ title: errorMessages.date }),
  [stages.UNKNOWN_ERROR]: errorPage({ title: errorMessages.unknown }),
};

/**
 * The negative margin moves the flat button to the left by the given size. Breaking anywhere lets
 * a long identifier without spaces wrap instead of running out of the dialog; React Native's style
 * types don't know this web property, hence the cast.
 */
const styles = StyleSheet.create({
  // Its text stands under the others.
  more: { alignItems: "flex-start", marginLeft: -size.ss6 },
  value: { overflowWrap: "anywhere" } as object,
});
