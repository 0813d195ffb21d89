/*
 * Names a siren by its room and then tests it. The rooms come from the device settings' location
 * chooser and not from the plug's list, so this choice can differ from the booster's.
 */
import { locationMessages } from "@/parts/device-settings/location-chooser";
import { Test, TestConfirm } from "@/parts/install/siren-test";
import { screenIds } from "@/state/install-security/tracking";
import { matchPages, namePlace, selectPlace } from "../pages";
import { completionMessages as messages } from "./messages";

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
  // The test pages take nothing from the journey but `send`, through which they report back.
  TEST: ({ send }) => <Test send={send} />,
  TEST_CONFIRM: ({ send }) => <TestConfirm send={send} />,
});
