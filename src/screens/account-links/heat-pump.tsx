/*
 * Puts together the heat pump's pages in the linking of accounts. The sign-in, registration and
 * success pages are shared ones with heatPumpLink bound to them, so their texts, screens and
 * tracking come from that one object. The terms and the failure page are composed here, from the
 * heat pump's own messages. Signing in leads to registration, and that to success or failure; from
 * a failure the user goes back to the sign-in for another try.
 */
import { StyleSheet } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { useTrackView } from "@/components/analytics/use-track-view";
import { BodyText } from "@/components/text/content-styles";
import { TextWithLink } from "@/components/text/formatted-text";
import { TextWithBold } from "@/components/text/text-with-bold";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { StepPage } from "@/parts/install/step-page";
import { useOpenConfiguredPage } from "@/state/config/use-open-configured-page";
import { formatMessage } from "@/texts/format-message";
import { TextBold3, TextMedium4, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { FormattedTextLink } from "./formatted-text-link";
import { failureMessages, termsMessages, sectionMessages as texts } from "./heat-pump-messages";
import { heatPumpLink as link } from "./links";
import { LoginPage } from "./login-page";
import { RegisterPage, type RegisterProps } from "./register-page";
import { SuccessPage, type SuccessProps } from "./success-page";
import { TermsPage } from "./terms-page";

/**
 * The order here is the order on the page: five headings with nine paragraphs between them.
 * Message ids serve as React keys, so within one section no message may stand twice.
 */
const sections = [
  { title: texts.readTitle, paragraphs: [texts.readEnergy, texts.readTemperatures] },
  { title: texts.useTitle, paragraphs: [texts.useCharts] },
  { title: texts.needTitle, paragraphs: [texts.needAccount, texts.needBox, texts.needTrial] },
  { title: texts.peopleTitle, paragraphs: [texts.peopleHome] },
  { title: texts.endTitle, paragraphs: [texts.endRemove, texts.endPassword] },
];

/**
 * Gives one array per section, with the heading first and its paragraphs spread behind it. The
 * section on what is needed, for instance, becomes four elements: a heading and three paragraphs.
 * React renders the nested arrays in sequence and compares keys only within each inner array.
 */
const ContentCopy = () =>
  sections.map(({ title, paragraphs }) => [
    <TextMedium4 key={title.id} role="heading" aria-level={3} style={styles.section}>
      {title}
    </TextMedium4>,
    ...paragraphs.map((paragraph) => (
      <TextWithBold key={paragraph.id} message={paragraph} baseText={BodyText} activeText={TextBold3} />
    )),
  ]);

/**
 * The two handlers carry no name of the passage they belong to, only a position: terms first,
 * privacy second. The Italian subtitle marks its two passages in that same order, and a
 * translation that swaps them would no longer line up with the handlers.
 */
export function PrivacyPolicy() {
  const openPage = useOpenConfiguredPage();
  return (
    <TermsPage link={link} title={termsMessages.title} accept={termsMessages.accept}>
      <FormattedTextLink
        message={termsMessages.subtitle}
        BaseText={TextRegular3}
        ActiveText={TextBold3}
        onPressEvents={[() => openPage("heatPump:termsConditions"), () => openPage("heatPump:privacyPolicy")]}
      />
      <ContentCopy />
    </TermsPage>
  );
}

export const DaikinLogin = () => <LoginPage link={link} />;
export const DaikinRegister = (props: RegisterProps) => <RegisterPage link={link} {...props} />;
/**
 * An absent isThere passes through as undefined, which SuccessPage takes as true.
 */
export const RegisterSuccess = (props: SuccessProps) => <SuccessPage link={link} {...props} />;

export function RegisterFailed() {
  useTrackView(link.views.SYNCING_FAILED_SCREEN);
  const openPage = useOpenConfiguredPage();
  // Registration was pushed on top of the sign-in, and this page on top of registration. Going
  // back a single step would therefore show a registration that has already ended, so both the
  // button and the back action return to the sign-in.
  const tryAgain = () => void corvelNavigate.popTo(link.screens.login);
  const { title, body, tryAgainButton } = failureMessages;
  // The asterisks that mark the link are taken out of the spoken text, all of them at once:
  // "**app**" is read as "app". The visible text keeps them, as they show where the link is.
  return (
    <StepPage
      status="ERROR"
      picture={link.picture}
      title={title}
      buttons={[{ text: tryAgainButton, hint: a11yMessages.a11yContinue, onPress: tryAgain }]}
      backAction={tryAgain}
    >
      <TextWithLink
        message={body}
        a11yMessage={formatMessage(body).replaceAll("**", "")}
        onPress={() => openPage("heatPump:residentialControllerURL")}
        baseText={TextRegular3}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({ section: { marginTop: size.ss7, marginBottom: size.ss4 } });
