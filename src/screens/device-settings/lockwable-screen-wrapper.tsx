import { type ReactNode, useEffect } from "react";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Container, Content } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { lockOrientation } from "@/phone/orientation";
import { phoneProfile } from "@/phone/profile";
import type { MessageDescriptor } from "@/texts/messages";

interface LockwableScreenWrapperProps {
  title?: MessageDescriptor;
  viewTrackerName: string;
  unlockAllOrientations?: boolean;
  showHeader?: boolean;
  contentAlignement?: "stretch" | "center";
  children: ReactNode;
}

/** The frame of a screen that may be turned. A phone goes back to its usual position afterwards. */
export function LockwableScreenWrapper(props: LockwableScreenWrapperProps) {
  const { title, viewTrackerName, unlockAllOrientations = true, showHeader = true, children } = props;
  const { contentAlignement = "stretch" } = props;
  useTrackView(viewTrackerName);
  useEffect(() => {
    if (unlockAllOrientations) lockOrientation("any");
    return () => {
      if (!phoneProfile.get().isTablet) lockOrientation("portrait");
    };
  }, [unlockAllOrientations]);
  return (
    <Container>
      {showHeader && <Header title={title} headingLevel={2} hideSettings a11yFocusOnTitle />}
      <Content contentAlignment={contentAlignement}>{children}</Content>
    </Container>
  );
}
