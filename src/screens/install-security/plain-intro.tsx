import type { SetUpPicture } from "@/parts/install/picture";
import type { MessageDescriptor } from "@/texts/messages";
import { hero, matchPages } from "./pages";

type Texts<Button extends string> = Readonly<Record<"title" | "content" | Button, MessageDescriptor>>;

interface PlainIntro {
  picture: SetUpPicture;
  getStarted: Texts<"getStarted" | "learnMore">;
  /** The page of the web shop, by the name of its address in the configuration. */
  shop: string;
  placement: Texts<"next">;
  placementPicture: SetUpPicture;
  powerOn: Texts<"isOn">;
}

/** Introduces a device that needs no more than its place and its power. */
export const plainIntro = ({ picture, getStarted, shop, placement, placementPicture, powerOn }: PlainIntro) =>
  matchPages(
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
        picture,
        title: powerOn.title,
        content: [powerOn.content],
        buttons: [{ text: powerOn.isOn, event: "NEXT" }],
      }),
    },
    "GET_STARTED",
  );
