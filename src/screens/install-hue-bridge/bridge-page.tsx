import type { ComponentProps, ReactNode } from "react";
import { TextContent } from "@/components/hero/text-content";
import { LoadingActivity } from "@/components/status/loading-activity";
import { ContentScrollView } from "@/components/text/content-styles";
import { DevicePicture } from "@/parts/device-settings/device-picture";
import { InstallScreen } from "@/parts/install/install-screen";
import { Actions } from "@/parts/install/page-styles";
import type { MessageDescriptor } from "@/texts/messages";

interface BridgePageProps extends Omit<ComponentProps<typeof InstallScreen>, "title" | "children"> {
  title: MessageDescriptor;
  subtitle?: MessageDescriptor;
  /** One paragraph each. */
  body?: readonly MessageDescriptor[];
  /** Something happens by itself. */
  isWaiting?: boolean;
  /** The buttons. */
  children?: ReactNode;
}

/** A page of the journey: the bridge, what to do, and the way on. */
export const BridgePage = ({ title, subtitle, body, isWaiting, children, ...screen }: BridgePageProps) => (
  <InstallScreen imageSource={<DevicePicture name="hue-bridge" size={160} />} hideSettings {...screen}>
    <ContentScrollView>
      <TextContent
        title={title}
        subtitle={subtitle}
        body={body}
        content={isWaiting && <LoadingActivity isOverlay={false} />}
        a11yFocusOnTitle
      />
    </ContentScrollView>
    <Actions>{children}</Actions>
  </InstallScreen>
);
