import { useState } from "react";
import { StyleSheet } from "react-native";
import { useDispatch } from "react-redux";
import { UnorderedList } from "@/components/list/unordered-list";
import { Modal } from "@/components/modal/dialog";
import { BodyText } from "@/components/text/content-styles";
import { Page, useJourney } from "@/parts/leak-sensor/set-up-page";
import { ClipPicture, PipePicture, SensorPicture, StopTapPicture } from "@/parts/leak-sensor/set-up-pictures";
import { trackStopTap } from "@/state/install-leak-sensor/actions";
import { trackingEvents } from "@/state/install-leak-sensor/analytics";
import { getAnalyticsScreenName } from "@/state/install-leak-sensor/journey";
import type { MessageDescriptor } from "@/texts/messages";
import { selectors, size } from "@/theme/theme";
import { fittingMessages as messages } from "./messages";

export function FindMyStopTap() {
  const send = useJourney();
  const dispatch = useDispatch();
  const answer = (eventId: string) => () => {
    dispatch(trackStopTap({ screenId: getAnalyticsScreenName("FIND_MY_STOP_TAP") ?? "", eventId }));
    send("NEXT");
  };
  return (
    <Page
      picture={<StopTapPicture />}
      title={messages.stopTapTitle}
      body={[messages.stopTapOne, messages.stopTapTwo]}
      buttons={[
        { text: messages.inside, onPress: answer(trackingEvents.STOP_TAP_INSIDE) },
        { text: messages.outside, onPress: answer(trackingEvents.STOP_TAP_OUTSIDE), isSecondary: true },
      ]}
      hasWayBack
    />
  );
}

export function AttachClip() {
  const send = useJourney();
  return (
    <Page
      picture={<ClipPicture />}
      isPictureNeeded
      title={messages.clipTitle}
      body={[messages.clipOne]}
      buttons={[{ text: messages.clipNext, onPress: () => send("NEXT") }]}
      hasWayBack
    >
      <UnorderedList
        items={[messages.clipSmall, messages.clipLarge]}
        isSmall
        scrollEnabled={false}
        color={selectors.slate}
      />
      <BodyText style={styles.below}>{messages.clipTwo}</BodyText>
    </Page>
  );
}

export function FlushToilet() {
  const send = useJourney();
  return (
    <Page
      picture={<SensorPicture />}
      sign="DROP_DOUBLE"
      title={messages.toiletTitle}
      body={[messages.toiletOne, messages.toiletTwo]}
      buttons={[
        { text: messages.toiletNext, onPress: () => send("NEXT") },
        {
          text: messages.toiletLater,
          onPress: () => send("LATER", { trackingEvent: trackingEvents.FLUSH_TOILET_LATER }),
          isSecondary: true,
        },
      ]}
      hasWayBack
    />
  );
}

interface Information {
  text: MessageDescriptor;
  trackingEvent: string;
}
const noAccess = { text: messages.noAccessText, trackingEvent: trackingEvents.CLIP_ON_PIPE_NO_ACCESS };
const plastic = { text: messages.plasticText, trackingEvent: trackingEvents.CLIP_ON_PIPE_PLASTIC };

export function ClipOnPipe() {
  const send = useJourney();
  const [information, setInformation] = useState<Information>();
  const goOn = () => {
    setInformation(undefined);
    send("NEXT_AND_TRACK", { trackingEvent: information?.trackingEvent });
  };
  return (
    <Page
      picture={<PipePicture />}
      title={messages.pipeTitle}
      body={[messages.pipeOne, messages.pipeTwo, messages.pipeThree]}
      buttons={[
        { text: messages.flat, onPress: () => send("NEXT", { trackingEvent: trackingEvents.FLAT_PIPE }) },
        { text: messages.noAccess, onPress: () => setInformation(noAccess), isSecondary: true },
        { text: messages.plastic, onPress: () => setInformation(plastic), isSecondary: true },
      ]}
      hasWayBack
    >
      <Modal isModalOpen={information !== undefined}>
        <Modal.Content>
          <Modal.Title>{messages.sheetTitle}</Modal.Title>
          <Modal.Description>{information?.text}</Modal.Description>
        </Modal.Content>
        <Modal.Button message={messages.sheetNext} onPress={goOn} hasNoMargin />
      </Modal>
    </Page>
  );
}

const styles = StyleSheet.create({ below: { marginTop: size.ss8 } });
