import type { ReactElement, ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { SpokenText } from "@/components/accessibility/a11y-props";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { Screen } from "@/components/hero/hero-image-screen";
import { TextContent } from "@/components/hero/text-content";
import { useBackControl } from "@/components/screen/back-handler";
import { InstallScreenWrapper } from "@/parts/install/install-screen-wrapper";
import { installCadMachine } from "@/state/install-cad/journey";
import { useSend } from "@/state/journeys/use-journey";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";

export const useJourney = () => useSend(installCadMachine);

interface HeroPageProps {
  picture: ReactElement;
  title: MessageDescriptor;
  body?: MessageDescriptor;
  children?: ReactNode;
}

/** A page of the set-up under a large picture. */
export function HeroPage({ picture, title, body, children }: HeroPageProps) {
  const send = useJourney();
  const goBack = () => send("BACK");
  useBackControl(goBack);
  return (
    <Screen heroImage={picture} resizeMode="contain" noStatusOverlap backAction={goBack}>
      <Alert />
      <TextContent title={title} body={body && [body]} a11yFocusOnTitle />
      {children}
    </Screen>
  );
}

interface PageButton {
  message: MessageDescriptor;
  hint?: SpokenText;
  onPress: () => void;
  isSecondary?: boolean;
}

/** Small buttons, one below the other on the right. */
export const PageButtons = ({ buttons }: { buttons: readonly PageButton[] }) => (
  <View style={styles.buttons}>
    {buttons.map(({ message, hint = message, onPress, isSecondary }) => {
      const Member = isSecondary ? Button.Secondary : Button;
      return (
        <Member
          key={message.id}
          message={message}
          a11yHint={hint}
          onPress={onPress}
          isXtraSmall
          hasNoMargin
        />
      );
    })}
  </View>
);

/** The frame of the other pages. The phone's own way back is that of the header. */
export function Page({ hasWayBack = false, children }: { hasWayBack?: boolean; children: ReactNode }) {
  const send = useJourney();
  return (
    <InstallScreenWrapper back={hasWayBack ? () => send("BACK") : undefined} overrideBackButton>
      {children}
    </InstallScreenWrapper>
  );
}

const styles = StyleSheet.create({
  buttons: { alignItems: "flex-end", gap: size.ss5, paddingBottom: size.ss8 },
});
