import type { SetUpPicture } from "@/parts/install/picture";
import type { MessageDescriptor } from "@/texts/messages";
import { hero, matchPages, type PageProps } from "./pages";
import { SupportPage } from "./support-page";

type Texts<Button extends string> = Readonly<Record<"title" | "content" | Button, MessageDescriptor>>;

interface PlainIntro {
  picture: SetUpPicture;
  getStarted: Texts<"getStarted" | "learnMore">;
  /** The page of the web shop, by the name of its address in the configuration. */
  shop: string;
  placement: Texts<"next">;
  placementPicture: SetUpPicture;
  /** Whoever sees no light is helped, where there is a text for that. */
  powerOn: Texts<"isOn"> & { noLight?: MessageDescriptor };
  powerOnPicture?: SetUpPicture;
}

const drawSupport = (page: PageProps) => <SupportPage {...page} />;

/** Introduces a device that needs no more than its place and its power. */
export function plainIntro({ picture, getStarted, shop, placement, powerOn, ...pictures }: PlainIntro) {
  const { placementPicture, powerOnPicture = picture } = pictures;
  const { noLight } = powerOn;
  return matchPages(
    {
      GET_STARTED: hero({
        picture,
        title: getStarted.title,
        content: [getStarted.content],
        buttons: [
          { text: getStarted.getStarted, event: "NEXT" },
          { text: getStarted.learnMore, link: shop, isSecondary: true },
        ],
      }),
      PLACEMENT_INSTRUCTIONS: hero({
        picture: placementPicture,
        title: placement.title,
        content: [placement.content],
        buttons: [{ text: placement.next, event: "NEXT" }],
      }),
      POWER_ON: hero({
        picture: powerOnPicture,
        title: powerOn.title,
        content: [powerOn.content],
        buttons: [
          { text: powerOn.isOn, event: "NEXT" },
          ...(noLight ? [{ text: noLight, event: "SUPPORT", isSecondary: true }] : []),
        ],
      }),
      SUPPORT: drawSupport,
    },
    "GET_STARTED",
  );
}
