import { Device, Drawing } from "@/parts/install/drawings";
import { screenIds } from "@/state/install-security/tracking";
import { otherPlaceMessages } from "../messages";
import { guide, hero, matchPages, namePlace, selectPlace } from "../pages";
import { Corner, padsStep, wipeStep } from "../sensor-drawings";
import { motionSensorPicture as picture } from "./intro";
import { locationMessages, fittingMessages as messages, selectLocationMessages } from "./messages";

const overrideBackButton = true;

export const motionSensorMatchComponents = matchPages({
  SELECT_LOCATION: selectPlace({
    title: selectLocationMessages.title,
    content: [selectLocationMessages.content],
    options: locationMessages,
    other: selectLocationMessages.other,
    screenId: screenIds.motionSensor,
  }),
  OTHER_LOCATION: namePlace({ title: otherPlaceMessages.title, buttonText: otherPlaceMessages.next }),
  FITTING_INTRO: hero({
    picture,
    title: messages.title,
    buttons: [{ text: messages.fittingGuide, event: "NEXT" }],
    overrideBackButton,
  }),
  FITTING_GUIDE: guide({
    content: [
      { title: messages.fittingGuideSubtitle1, description: [messages.fittingGuideContent1] },
      {
        title: messages.fittingGuideSubtitle2,
        description: [messages.fittingGuideContent2],
        image: (
          <Drawing size={180}>
            <Corner />
            <Device name="motion-sensor" y={50} scale={0.3} />
          </Drawing>
        ),
      },
      {
        title: messages.fittingGuideSubtitle3,
        description: [messages.fittingGuideContent3],
        image: wipeStep,
      },
      {
        title: messages.fittingGuideSubtitle4,
        description: [messages.fittingGuideContent4],
        image: padsStep,
      },
    ],
    buttonText: messages.fittingComplete,
    overrideBackButton,
  }),
});
