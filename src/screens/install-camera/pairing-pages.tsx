import { TextWithLink } from "@/components/text/formatted-text";
import { BluetoothSearch } from "@/parts/install/bluetooth-pages";
import { stepMessages } from "@/parts/install/step-messages";
import { StepPage } from "@/parts/install/step-page";
import { connectMessages, pluginMessages, selectMessages } from "./pairing-messages";
import { picturesOf } from "./pictures";
import type { StageProps } from "./stage-props";

// The way from a camera that has power to a connection with it.

export function BluetoothPluginYourCorvelVistel({ send, isOutdoor }: StageProps) {
  const { indoor, outdoor } = pluginMessages;
  const texts = isOutdoor ? outdoor : indoor;
  return (
    <StepPage
      picture={picturesOf(isOutdoor).pairing}
      subtitle={texts.subtitle}
      title={texts.title}
      body={[texts.content1]}
      buttons={[
        {
          text: isOutdoor ? outdoor.buttonFindCamera : stepMessages.buttonNext,
          onPress: () => send("NEXT"),
          qaName: "install-camera.bt-plugin-vistel.button.start",
        },
      ]}
      backAction={() => send("BACK")}
    >
      <TextWithLink message={texts.content2} onPress={() => send("HELP")} />
    </StepPage>
  );
}

export function BluetoothConnectToCorvelVistel({ send }: StageProps) {
  return (
    <StepPage
      picture={picturesOf(false).pairing}
      subtitle={connectMessages.subtitle}
      title={connectMessages.title}
      body={[connectMessages.content1, connectMessages.content2]}
      buttons={[
        {
          text: connectMessages.buttonFindCamera,
          onPress: () => send("NEXT"),
          qaName: "install-camera.connect-to-corvel-vistel.find-camera.button",
        },
      ]}
      backAction={() => send("BACK")}
    />
  );
}

/** The cameras nearby. */
export function BluetoothSelectDevice({ send, isOutdoor }: StageProps) {
  const texts = selectMessages[isOutdoor ? "outdoor" : "indoor"];
  return (
    <BluetoothSearch
      journey="camera"
      picture={picturesOf(isOutdoor).pairing}
      subtitle={texts.subtitle}
      title={texts.title}
      refresh={texts.buttonRefresh}
      devicePicture={isOutdoor ? "camera-ktx001" : "camera"}
      rowName="install-camera.select-camera-"
      onSelect={({ id }) => send("CAMERA_CHOSEN", { id })}
      backAction={() => send("BACK")}
    />
  );
}
