import type { ReactNode } from "react";
import { screenIds } from "@/state/install-security/tracking";
import { Device, Drawing, Plate, StickyPads, Wall } from "../drawings";
import { guide, hero, matchPages, namePlace, selectPlace } from "../pages";
import { Cloth, Corner, Shine } from "../sensor-drawings";
import { motionSensorPicture as picture } from "./intro";
import { locationMessages, fittingMessages as messages, selectLocationMessages } from "./messages";

const step = (shapes: ReactNode) => <Drawing size={180}>{shapes}</Drawing>;
const overrideBackButton = true;

export const motionSensorMatchComponents = matchPages({
  SELECT_LOCATION: selectPlace({
    title: selectLocationMessages.title,
    content: [selectLocationMessages.content],
    options: locationMessages,
    other: selectLocationMessages.other,
    screenId: screenIds.motionSensor,
  }),
  OTHER_LOCATION: namePlace({ title: "Location", buttonText: "Next" }),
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
        image: step(
          <>
            <Corner />
            <Device name="motion-sensor" y={50} scale={0.3} />
          </>,
        ),
      },
      {
        title: messages.fittingGuideSubtitle3,
        description: [messages.fittingGuideContent3],
        image: step(
          <>
            <Wall />
            <Cloth x={48} y={60} turn={-12} scale={1.2} />
            <Shine x={94} y={32} />
            <Shine x={98} y={62} scale={0.6} />
          </>,
        ),
      },
      {
        title: messages.fittingGuideSubtitle4,
        description: [messages.fittingGuideContent4],
        image: step(
          <>
            <Plate scale={1.3} />
            <StickyPads />
          </>,
        ),
      },
    ],
    buttonText: messages.fittingComplete,
    overrideBackButton,
  }),
});
