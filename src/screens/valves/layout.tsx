import { type ReactNode, useContext, useEffect, useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { AccessibilityContext } from "@/components/accessibility/announcements";
import { Alert } from "@/components/alert/alert";
import { useFocusOnOpen } from "@/components/screen/focus-on-open";
import { Container } from "@/components/screen/screen";
import { Header, type HeaderProps } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import type { MessageDescriptor } from "@/texts/messages";
import { styledBox, styledText } from "@/theme/styled";
import { TextMedium5Center, TextRegular3Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

// What the sheets and pages about a radiator valve's state are made of.

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: size.ss8 },
  sheetHead: { alignItems: "center", gap: size.ss4, marginTop: size.ss5, marginBottom: size.ss5 },
  centred: { alignItems: "center" },
  pale: { color: theme.colors.evening },
  paragraphs: { gap: size.ss5 },
  spacer: { height: size.ss5 },
  page: { flexGrow: 1, minWidth: 0, padding: size.ss8 },
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", gap: size.ss5 },
  icon: { marginBottom: size.ss4 },
  bottomSpace: { marginBottom: size.ss5 },
  buttons: { gap: size.ss5, paddingTop: size.ss8 },
});

export const ModalContentWrapper = styledBox(styles.sheet);
export const PopupHeader = styledBox(styles.sheetHead);
export const TitleContainer = styledBox(styles.centred);
export const Subtext = styledText(TextRegular3Center, styles.pale);
export const BodyText = styledBox(styles.paragraphs);
export const PopupText = TextRegular3Center;
export const Spacer = styledBox(styles.spacer);

export const PageContent = styledBox(styles.content);
export const PageIconWrapper = styledBox(styles.icon);
export const PageTitle = TextMedium5Center;
export const PageText = ({
  bottomPadding = false,
  children,
}: {
  bottomPadding?: boolean;
  children: MessageDescriptor;
}) => <TextRegular3Center style={bottomPadding && styles.bottomSpace}>{children}</TextRegular3Center>;
export const PageButtonsWrapper = styledBox(styles.buttons);

interface StatusProps {
  icon: ReactNode;
  title: MessageDescriptor;
  /** Nothing above it has the focus first. */
  hasFocus?: boolean;
  children: ReactNode;
  buttons?: ReactNode;
}

/** Tells how a valve is, and below what can be done about that. */
export function Status({ icon, title, hasFocus = false, children, buttons }: StatusProps) {
  const heading = useRef<View>(null);
  // It has come in place of what had the focus, unless that is still there.
  useFocusOnOpen(heading, true);
  const { announceForAccessibility } = useContext(AccessibilityContext);
  // Elsewhere the focus is on the valve's name, or wherever the user was when the valve changed.
  useEffect(() => {
    if (!hasFocus) announceForAccessibility(title);
  }, [hasFocus, title, announceForAccessibility]);
  return (
    <WidthContainer style={styles.page}>
      <PageContent>
        <PageIconWrapper>{icon}</PageIconWrapper>
        <View ref={heading} role="heading" aria-level={2} tabIndex={-1}>
          <PageTitle>{title}</PageTitle>
        </View>
        {children}
      </PageContent>
      {buttons && <PageButtonsWrapper>{buttons}</PageButtonsWrapper>}
    </WidthContainer>
  );
}

interface ValveStatusPageProps extends Omit<StatusProps, "hasFocus"> {
  /** Without one, only the buttons lead on. */
  header?: HeaderProps;
}

/** The same as a page of its own. */
export const ValveStatusPage = ({ header, ...status }: ValveStatusPageProps) => (
  <Container>
    {header && <Header {...header} showLastUpdated hideSettings a11yFocusOnTitle />}
    <Alert includedAlerts={[]} />
    <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
      <Status {...status} hasFocus={!header} />
    </ScrollView>
  </Container>
);
