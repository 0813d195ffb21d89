import type { ReactElement, ReactNode } from "react";
import { View } from "react-native";
import { TextContent } from "@/components/hero/text-content";
import { ContentScrollView } from "@/components/text/content-styles";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import { StatusIndicator, type statuses } from "@/parts/install/status-indicator";
import type { MessageDescriptor } from "@/texts/messages";

export interface PageProps {
  /** Names the page for tests. */
  name: string;
  /** Without it there is no way back, also not by the phone's own button. */
  back?: () => void;
  /** The way back closes a page of help, so a cross stands in place of the arrow. */
  isCancel?: boolean;
  picture?: ReactElement;
  /** How the step stands. What changes in the texts with it is read aloud. */
  status?: keyof typeof statuses;
  /** Stands above the title. */
  subtitle?: MessageDescriptor;
  title?: MessageDescriptor;
  /** The paragraphs. */
  body?: readonly (MessageDescriptor | undefined)[];
  hasLargeBody?: boolean;
  /** The alerts with a fixed id that show here besides the generic ones; without the list all do. */
  includedAlerts?: readonly string[];
  children?: ReactNode;
  buttons?: ReactNode;
}

/** A step of the set-up. */
export const Page = (props: PageProps) => {
  const { name, back, isCancel, picture, status, subtitle, title, body, hasLargeBody } = props;
  const { includedAlerts, children, buttons } = props;
  return (
    <InstallScreen
      includedAlerts={includedAlerts}
      backAction={back}
      isCancel={isCancel}
      hideSettings
      imageSource={picture}
      qaName={`screen.install-trv.${name}`}
    >
      <ContentScrollView>
        {status && <StatusIndicator status={status} />}
        {title && (
          <View aria-live={status && "polite"}>
            <TextContent {...{ subtitle, title, body, hasLargeBody }} a11yFocusOnTitle />
          </View>
        )}
        {children}
      </ContentScrollView>
      {buttons && <Actions>{buttons}</Actions>}
    </InstallScreen>
  );
};
