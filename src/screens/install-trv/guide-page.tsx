import type { ComponentProps } from "react";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { StepPage } from "@/parts/install/step-page";
import { getConfig } from "@/state/config/selectors";
import { guidedValves } from "@/state/install-trv/guided-journey";
import { useSend } from "@/state/journeys/use-journey";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { type DrawingName, FittingDrawing } from "./guided-drawings";

export const hero = (name: DrawingName) => <FittingDrawing name={name} size={200} />;

interface GuidePageProps extends Omit<ComponentProps<typeof StepPage>, "backAction" | "picture"> {
  picture?: DrawingName;
  next: MessageDescriptor;
  hasNoHint?: boolean;
}

/** A step that tells what to do at the radiator, and leads to the next one. */
export function GuidePage({ picture, next, hasNoHint = false, buttons = [], ...page }: GuidePageProps) {
  const send = useSend(guidedValves);
  const hint = hasNoHint ? undefined : a11yMessages.a11yDoubleTapNextInstallStep;
  return (
    <StepPage
      {...page}
      backAction={() => send("BACK")}
      picture={picture && hero(picture)}
      hasLargeBody
      buttons={[{ text: next, hint, onPress: () => send("NEXT") }, ...buttons]}
    />
  );
}

export const guidePage = (props: GuidePageProps) => () => <GuidePage {...props} />;

/** Opens the web page that stands under that key of the configuration, and lets analytics know of the press. */
export function useWebPage(key: string, trackingEvent?: string): () => void {
  const send = useSend(guidedValves);
  const url = useStored(getConfig, key);
  return () => send("MORE_INFO", { url, trackingEvent });
}
