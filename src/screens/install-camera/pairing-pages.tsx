/*
 * Builds the three pages that lead from a powered camera to the choice of a device. The first two
 * just describe their content and leave the drawing and the buttons to `step`; the third renders a
 * Bluetooth search itself and reports through `send`, either the id of the chosen camera or the
 * way back.
 */
import { BluetoothSearch } from "@/parts/install/bluetooth-pages";
import { connectMessages, pluginMessages, selectMessages } from "./pairing-messages";
import { picturesOf } from "./pictures";
import type { StageProps } from "./stage-props";
import { step } from "./step";
import { stepMessages } from "./step-messages";

// The way from a camera that has power to a connection with it.

export const BluetoothPluginYourCorvelVistel = step((isOutdoor) => {
  const { indoor, outdoor } = pluginMessages;
  const { subtitle, title, content1, content2 } = isOutdoor ? outdoor : indoor;
  // The indoor texts have no button of their own, so the shared "next" label stands in.
  const text = isOutdoor ? outdoor.buttonFindCamera : stepMessages.buttonNext;
  return {
    picture: picturesOf(isOutdoor).pairing,
    sign: "BLUETOOTH",
    subtitle,
    title,
    body: [content1],
    help: content2,
    buttons: [{ text, qaName: "install-camera.bt-plugin-vistel.button.start" }],
  };
});

/**
 * Ignores the kind of camera: picture and texts are the indoor ones.
 */
export const BluetoothConnectToCorvelVistel = step(() => ({
  picture: picturesOf(false).pairing,
  sign: "BLUETOOTH",
  subtitle: connectMessages.subtitle,
  title: connectMessages.title,
  body: [connectMessages.content1, connectMessages.content2],
  buttons: [
    {
      text: connectMessages.buttonFindCamera,
      qaName: "install-camera.connect-to-corvel-vistel.find-camera.button",
    },
  ],
}));

/** The cameras nearby. */
export function BluetoothSelectDevice({ send, isOutdoor }: StageProps) {
  // Both halves have the same keys, so one lookup is enough.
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
