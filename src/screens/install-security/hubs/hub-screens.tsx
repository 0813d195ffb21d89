/*
 * Builds the pages from which the hub journeys are put together. HubPage gives them a common frame
 * with a picture, a title and a help text, and the screens around it supply texts and buttons.
 * Most buttons send an event and leave the next page to the chart. HubIdScreen and FailPage take
 * callbacks instead, because what follows a submitted ID differs between the journeys.
 */
import { type ComponentProps, type ReactNode, useState } from "react";
import { useDispatch } from "react-redux";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { HubIDEntry } from "@/parts/install/hub-id-entry";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { HeroScreen } from "@/parts/install/set-up-result-screen";
import type { StepButton } from "@/parts/install/step-buttons";
import { StepPage } from "@/parts/install/step-page";
import { CallUsModal } from "@/parts/support/call-us-modal";
import { openWebSSO } from "@/state/application/actions";
import { getConfig } from "@/state/config/selectors";
import { formatInstallCode, MAX_HUB_CODE_LENGTH } from "@/state/install-hub/hub-code";
import type { Send } from "@/state/journeys/chart";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { completeMessages, hubIdMessages, locationTipsMessages, powerMessages } from "./messages";

// Pages of the journeys in which a hub is set up for a home alarm.

interface HubPageProps extends Omit<ComponentProps<typeof HeroScreen>, "image" | "contentTitle" | "content"> {
  /** Of the drawing. */
  picture: string;
  texts: { title: MessageDescriptor; helpText: MessageDescriptor };
  /**
   * Left out on pages with no way back, such as the complete and the fail page.
   */
  back?: () => void;
}

/**
 * The remaining props, such as buttons, loader, icons and children, pass straight to HeroScreen.
 * They are spread first, so the image and texts set here win.
 */
export const HubPage = ({ picture, texts, back, ...page }: HubPageProps) => (
  <InstallScreenWrapper back={back} overrideBackButton transparent>
    <HeroScreen
      {...page}
      image={<DevicePicture name={picture} size={180} />}
      contentTitle={texts.title}
      content={[texts.helpText]}
    />
  </InstallScreenWrapper>
);

export interface StepProps {
  send: Send;
}

interface IntroPageProps extends StepProps {
  /**
   * Any table with these four messages fits, which lets both journeys use the same page with their
   * own wording.
   */
  texts: HubPageProps["texts"] & Record<"getStarted" | "learnMore", MessageDescriptor>;
  /** Stands above the buttons. */
  children?: ReactNode;
}

export function IntroPage({ send, texts, children }: IntroPageProps) {
  const dispatch = useDispatch();
  // May be undefined when the config holds no such address. "Learn more" then stays visible, but a
  // press does nothing.
  const url = useStored((state) => getConfig(state, "help:homekitTavik1:url") as string | undefined);
  return (
    <HubPage
      picture="hub"
      texts={texts}
      back={() => send("BACK")}
      buttons={[
        { text: texts.getStarted, onPress: () => send("GET_STARTED") },
        { text: texts.learnMore, onPress: () => url && dispatch(openWebSSO(url)), isSecondary: true },
      ]}
    >
      {children}
    </HubPage>
  );
}

export const LocationTipsScreen = ({ send }: StepProps) => (
  <HubPage
    picture="hub-placed"
    texts={locationTipsMessages}
    back={() => send("BACK")}
    buttons={[{ text: locationTipsMessages.next, onPress: () => send("NEXT") }]}
  />
);

/**
 * NEXT goes on to the Hub ID and NO_LIGHTS to the troubleshooting, so both events must stay known
 * to the POWER state.
 */
export const PowerScreen = ({ send }: StepProps) => (
  <HubPage
    picture="hub-connected"
    texts={powerMessages}
    back={() => send("BACK")}
    buttons={[
      { text: powerMessages.next, onPress: () => send("NEXT") },
      { text: powerMessages.noLights, onPress: () => send("NO_LIGHTS"), isSecondary: true },
    ]}
  />
);

export interface HostCallbacks {
  onInstallAnotherDevice: () => void;
  onExit: () => void;
}

/**
 * The end of the chart: the buttons call the host directly, because COMPLETE has no events of its
 * own.
 */
export const CompleteScreen = ({ onInstallAnotherDevice, onExit }: HostCallbacks) => (
  <HubPage
    picture="hub"
    texts={completeMessages}
    successIcon
    buttons={[
      { text: completeMessages.installAnotherDevice, onPress: onInstallAnotherDevice },
      { text: completeMessages.exit, onPress: onExit, isSecondary: true },
    ]}
  />
);

interface FailPageProps {
  texts: HubPageProps["texts"] & Record<"tryAgain" | "help", MessageDescriptor>;
  tryAgain: () => void;
  errorIcon?: boolean;
}

/** Offers another try, or somebody who can help. */
export function FailPage({ texts, tryAgain, errorIcon }: FailPageProps) {
  // The call dialog is local state and not a step of the journey, so closing it leaves the user on
  // the same fail page.
  const call = useModalVisible(false);
  return (
    <>
      <HubPage
        picture="hub-id"
        texts={texts}
        errorIcon={errorIcon}
        buttons={[
          { text: texts.tryAgain, onPress: tryAgain },
          { text: texts.help, onPress: call.open, isSecondary: true },
        ]}
      />
      <CallUsModal isModalVisible={call.isVisible} close={call.close} />
    </>
  );
}

interface HubIdScreenProps {
  back: () => void;
  /** Gets the Hub ID as it stands on the hub. */
  submit: (code: string) => void;
  /**
   * Locks the entry as well as marking the button, so the code cannot change while it is being
   * claimed.
   */
  isLoading: boolean;
}

export function HubIdScreen({ back, submit, isLoading }: HubIdScreenProps) {
  // Holds the characters as typed; they are formatted on submit and not before, so the length
  // check below counts the raw entry.
  const [code, setCode] = useState("");
  const next: StepButton = {
    text: hubIdMessages.next,
    onPress: () => submit(formatInstallCode(code)),
    isLoading,
  };
  // The button exists only at exactly the full length, so submit never gets a shorter code. One
  // character too few leaves the page with no button at all.
  return (
    <StepPage
      picture={<DevicePicture name="hub-id" />}
      title={hubIdMessages.title}
      body={[hubIdMessages.helpText]}
      buttons={code.length === MAX_HUB_CODE_LENGTH ? [next] : []}
      backAction={back}
    >
      <HubIDEntry onValueChange={setCode} isDisabled={isLoading} />
    </StepPage>
  );
}
