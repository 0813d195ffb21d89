import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useTrackView } from "@/components/analytics/use-track-view";
import { Button } from "@/components/button/button";
import { ButtonGradientOverlay } from "@/components/controls/button-gradient-overlay";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { ContentScrollView, CtaBox, Title } from "@/components/text/content-styles";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import type { MessageDescriptor } from "@/texts/messages";
import { size } from "@/theme/theme";
import type { AccountLink } from "./links";

interface TermsPageProps {
  link: AccountLink;
  title: MessageDescriptor;
  accept: MessageDescriptor;
  children: ReactNode;
}

/** Says what a link means, before the user signs in with the maker. */
export function TermsPage({ link, title, accept, children }: TermsPageProps) {
  useTrackView(link.views.TERMS_SCREEN);
  const goOn = () => void corvelNavigate.push(link.screens.login);
  return (
    <Container>
      <Header hideSettings />
      <ContentScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.text}>
          <Title role="heading">{title}</Title>
          {children}
        </WidthContainer>
      </ContentScrollView>
      <ButtonGradientOverlay>
        <WidthContainer>
          <CtaBox>
            <Button message={accept} a11yHint={a11yMessages.a11yContinue} onPress={goOn} />
          </CtaBox>
        </WidthContainer>
      </ButtonGradientOverlay>
    </Container>
  );
}

const styles = StyleSheet.create({ page: { paddingBottom: 100 }, text: { paddingHorizontal: size.ss8 } });
