import { locationMessages } from "@/parts/device-settings/location-chooser";
import { DefaultScreen } from "@/parts/install/default-screen";
import { screenIds } from "@/state/install-security/tracking";
import { Device, Drawing } from "../drawings";
import { hero, matchPages, namePlace, type PageProps, selectPlace } from "../pages";
import { completionMessages as messages } from "./messages";

const picture = (
  <Drawing>
    <Device name="siren" />
  </Drawing>
);

export const sirenMatchComponents = matchPages({
  SELECT_LOCATION: selectPlace({
    title: messages.locationTitle,
    content: [messages.locationContent],
    options: locationMessages,
    other: messages.locationOther,
    screenId: screenIds.signalBooster,
  }),
  OTHER_LOCATION: namePlace({
    title: messages.locationFormTitle,
    buttonText: messages.locationFormButton,
  }),
  TEST: ({ send }: PageProps) => (
    <DefaultScreen
      image={picture}
      title={messages.testTitle}
      content={[messages.testContent]}
      buttons={[{ text: messages.testButton, onPress: () => send("NEXT") }]}
    />
  ),
  TEST_CONFIRM: hero({
    picture,
    title: messages.confirmTitle,
    content: [messages.confirmContent],
    buttons: [
      { text: messages.confirmButton1, event: "NEXT" },
      { text: messages.confirmButton2, event: "BACK" },
      { text: messages.confirmButton3 },
    ],
    overrideBackButton: true,
  }),
});
