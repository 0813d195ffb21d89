import { type ReactElement, type ReactNode, useEffect } from "react";
import { useDispatch } from "react-redux";
import { Button } from "@/components/button/button";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "@/parts/install/install-screen";
import { ButtonBox } from "@/parts/install/page-styles";
import { StatusIndicator, type statuses } from "@/parts/install/status-indicator";
import {
  createInstallLeakSensorService,
  installLeakSensorMachine,
  send as sendToJourney,
} from "@/state/install-leak-sensor/journey";
import { useSend } from "@/state/journeys/use-journey";
import type { MessageDescriptor } from "@/texts/messages";

export interface PageButton {
  text: MessageDescriptor;
  onPress: () => void;
  isSecondary?: boolean;
  hint?: MessageDescriptor;
}

interface PageProps {
  picture?: ReactElement;
  /** Stands above the title. */
  status?: keyof typeof statuses;
  title: MessageDescriptor;
  body?: readonly MessageDescriptor[];
  /** Follows the paragraphs. */
  children?: ReactNode;
  buttons?: readonly PageButton[];
  hasWayBack?: boolean;
}

export const useJourney = () => useSend(installLeakSensorMachine);

/** Has the journey run, and shows its first page. */
export function useStart(changeWifi: boolean): void {
  const dispatch = useDispatch();
  useEffect(() => {
    createInstallLeakSensorService({ dispatch, changeWifi });
    sendToJourney("CHECK_SUPPORT");
  }, [dispatch, changeWifi]);
}

/** A page of the set-up: a picture, what to do, and the ways on. */
export function Page(props: PageProps) {
  const { picture, status, title, body, children, buttons = [], hasWayBack = false } = props;
  const send = useJourney();
  return (
    <InstallScreen
      backAction={hasWayBack ? () => send("BACK") : undefined}
      imageSource={picture}
      hideSettings
    >
      <ContentScrollView>
        {status && <StatusIndicator status={status} />}
        <TextContent title={title} body={body} a11yFocusOnTitle />
        {children}
        {buttons.map(({ text, onPress, isSecondary, hint = text }) => {
          const Member = isSecondary ? Button.Secondary : Button;
          return (
            <ButtonBox key={text.id}>
              <Member message={text} a11yHint={hint} onPress={onPress} isXtraSmall hasNoMargin />
            </ButtonBox>
          );
        })}
      </ContentScrollView>
    </InstallScreen>
  );
}
