import type { ReactElement, ReactNode } from "react";
import { View } from "react-native";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { StatusIndicator, type statuses } from "@/parts/install/status-screen";
import type { MessageDescriptor } from "@/texts/messages";

interface PageProps {
  /** Names the page for tests. */
  name: string;
  /** Without it there is no way back, also not by the phone's own button. */
  back?: () => void;
  picture?: ReactElement;
  /** How the step stands. What changes in the texts with it is read aloud. */
  status?: keyof typeof statuses;
  title: MessageDescriptor;
  /** The paragraphs. */
  body?: readonly (MessageDescriptor | undefined)[];
  /** The alerts with a fixed id that show here besides the generic ones; without the list all do. */
  includedAlerts?: readonly string[];
  children?: ReactNode;
  buttons: ReactNode;
}

/** A step of the set-up. */
export const Page = ({
  name,
  back,
  picture,
  status,
  title,
  body,
  children,
  buttons,
  ...alerts
}: PageProps) => (
  <InstallScreen
    {...alerts}
    backAction={back}
    hideSettings
    imageSource={picture}
    qaName={`screen.install-trv.${name}`}
  >
    <ContentScrollView>
      {status && <StatusIndicator status={status} />}
      <View aria-live={status && "polite"}>
        <TextContent title={title} body={body} a11yFocusOnTitle />
      </View>
      {children}
    </ContentScrollView>
    <Actions>{buttons}</Actions>
  </InstallScreen>
);
