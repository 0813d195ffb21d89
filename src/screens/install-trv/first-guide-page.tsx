import type { ReactNode } from "react";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { firstValves } from "@/state/install-trv/first-journey";
import { useSend } from "@/state/journeys/use-journey";
import type { MessageDescriptor } from "@/texts/messages";
import { type DrawingName, SetUpDrawing } from "./first-drawings";

const HERO_SIZE = 200;
export const hero = (name: DrawingName) => <SetUpDrawing name={name} size={HERO_SIZE} />;

interface GuidePageProps {
  picture?: DrawingName;
  subtitle?: MessageDescriptor;
  title?: MessageDescriptor;
  body?: readonly MessageDescriptor[];
  next: MessageDescriptor;
  hasNoHint?: boolean;
  /** Follows the texts. */
  children?: ReactNode;
  /** Other things to do than to go on. */
  buttons?: ReactNode;
  /** The buttons follow the texts, which they would leave too little room. */
  hasScrolledButtons?: boolean;
}

/** A step that tells what to do at the radiator, and leads to the next one. */
export function GuidePage(props: GuidePageProps) {
  const { picture, subtitle, title, body, next, hasNoHint = false, children, buttons } = props;
  const send = useSend(firstValves);
  const actions = (
    <Actions>
      <Button
        message={next}
        a11yHint={hasNoHint ? undefined : a11yMessages.a11yDoubleTapNextInstallStep}
        onPress={() => send("NEXT")}
        hasNoMargin
      />
      {buttons}
    </Actions>
  );
  return (
    <InstallScreen
      backAction={() => send("BACK")}
      hideSettings
      imageSource={picture && hero(picture)}
      qaName={title && `screen.${title.id}`}
    >
      <ContentScrollView>
        {title && <TextContent {...{ subtitle, title, body }} hasLargeBody a11yFocusOnTitle />}
        {children}
        {props.hasScrolledButtons && actions}
      </ContentScrollView>
      {!props.hasScrolledButtons && actions}
    </InstallScreen>
  );
}

export const guidePage = (props: GuidePageProps) => () => <GuidePage {...props} />;
