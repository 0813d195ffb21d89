import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { getConfig } from "@/state/config/selectors";
import { firstValves } from "@/state/install-trv/first-journey";
import { useSend } from "@/state/journeys/use-journey";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { type DrawingName, FittingDrawing } from "./first-drawings";
import { Page, type PageProps } from "./page";

export const hero = (name: DrawingName) => <FittingDrawing name={name} size={200} />;

/** Leads on. */
export function NextButton({
  message,
  hasNoHint = false,
}: {
  message: MessageDescriptor;
  hasNoHint?: boolean;
}) {
  const send = useSend(firstValves);
  return (
    <Button
      message={message}
      a11yHint={hasNoHint ? undefined : a11yMessages.a11yDoubleTapNextInstallStep}
      onPress={() => send("NEXT")}
      hasNoMargin
    />
  );
}

interface GuidePageProps extends Omit<PageProps, "back" | "picture"> {
  picture?: DrawingName;
  next: MessageDescriptor;
  hasNoHint?: boolean;
}

/** A step that tells what to do at the radiator, and leads to the next one. */
export function GuidePage({ picture, next, hasNoHint, buttons, ...page }: GuidePageProps) {
  const send = useSend(firstValves);
  return (
    <Page
      {...page}
      back={() => send("BACK")}
      picture={picture && hero(picture)}
      hasLargeBody
      buttons={
        <>
          <NextButton message={next} hasNoHint={hasNoHint} />
          {buttons}
        </>
      }
    />
  );
}

export const guidePage = (props: GuidePageProps) => () => <GuidePage {...props} />;

/** Opens the web page that stands under that key of the configuration, and lets analytics know of the press. */
export function useWebPage(key: string, trackingEvent?: string): () => void {
  const send = useSend(firstValves);
  const url = useStored(getConfig, key);
  return () => send("MORE_INFO", { url, trackingEvent });
}
