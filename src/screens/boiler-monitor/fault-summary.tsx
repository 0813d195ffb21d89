/*
 * Shows one fault in full: what was noticed, what it means and which steps are open to the user.
 * The fault is looked up in the store by id, and its treatment and state select an entry of texts,
 * icon and buttons from fault-texts. Troubleshooting opens a screen of its own, while the other
 * buttons open the engineer sheet on this page.
 */
import lowerFirst from "lodash/lowerFirst";
import { DateTime } from "luxon";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Alert } from "@/components/alert/alert";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import type { Fault } from "@/state/boiler-monitor/faults";
import { getFaultList } from "@/state/boiler-monitor/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { formatLongDate } from "@/texts/dates";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { BookZevEngineer } from "./book-zev-engineer";
import {
  type FaultSummaryCta,
  faultSummaryCtas,
  faultSummaryMessages,
  findFaultSummary,
} from "./fault-texts";

/** A name within a sentence. */
export const lowercaseFirstLetter = (text: string) => lowerFirst(text);

interface FaultSummaryProps {
  /** The fault, as it was when the page was opened. */
  alert: Fault;
  /** Of the boiler monitor. */
  id: string;
}

/**
 * Text that needs values must come with them already in the descriptor, as nothing is filled in
 * here.
 */
const Paragraph = ({ heading, text }: { heading: MessageDescriptor; text: MessageDescriptor }) => (
  <View style={styles.group}>
    <TextMedium4 role="heading">{heading}</TextMedium4>
    <TextRegular3>{text}</TextRegular3>
  </View>
);

/** Explains a fault, and says what can be done about it. */
export function FaultSummary({ alert, id }: FaultSummaryProps) {
  const { isVisible, open, close } = useModalVisible(false);
  // Prefers the current fault from the store, so the page follows a change, for example from open
  // to booked, while it is being shown. If the list doesn't hold the fault, the one passed in at
  // opening still fills the page.
  const fault =
    useStored((state) => getFaultList(state, { id }).find((other) => other.id === alert.id)) ?? alert;
  // This hook has to stay above the early return, because React needs the same hooks in the same
  // order at each render.
  const zone = useSelector(getHomeZone);
  const entry = findFaultSummary(fault);
  if (!entry) return null;

  // Read in the home's zone, so the day is that of the boiler and not that of a travelling phone.
  const date = formatLongDate(DateTime.fromMillis(fault.timestamp, { zone }));
  // The second heading and its text are optional, and their paragraph is drawn only when both are
  // there. A booked fault, for example, has just the first paragraph.
  const { heading1, explanation, heading2, action } = entry.messages;
  // Passes the current fault, not the one from opening, so the next screen starts from the newest
  // state.
  const troubleshoot = () =>
    void corvelNavigate.push(screenIds.troubleshootingHeatSageFull, { alert: fault, id });
  const { TS, CONTACT, BOOK, RESCHEDULE } = faultSummaryCtas;
  // The order of the rows is the order on the screen; an entry's ctas only choose among them. An
  // open, possible fault has TS and CONTACT, so it shows "Start troubleshooting" above "Contact
  // us". The casts give both button looks one type, which the shared rendering below needs.
  // Contacting, booking and rescheduling all open the same sheet.
  const buttons: [FaultSummaryCta, MessageDescriptor, typeof Button, () => void][] = [
    [TS, faultSummaryMessages.beginTs, Button, troubleshoot],
    [CONTACT, faultSummaryMessages.contactUs, Button.Secondary as typeof Button, open],
    [BOOK, faultSummaryMessages.bookEngineer, Button, open],
    [RESCHEDULE, faultSummaryMessages.reschedule, Button.Secondary as typeof Button, open],
  ];
  // The sheet at the end gets close for both outcomes, so calling, writing and declining all lead
  // back to this page, and the fault itself isn't changed here.
  return (
    <Container {...getA11yQAProps("hsgf.fault-summary")}>
      <Header hideSettings />
      <Alert />
      <ScrollView contentContainerStyle={styles.page}>
        <WidthContainer style={styles.content}>
          <View style={styles.group}>
            <TextMedium4 role="heading">{faultSummaryMessages.faultDescription}</TextMedium4>
            <View style={styles.description}>
              <Icon type={entry.icon} colour={entry.color} />
              <TextRegular3 style={styles.descriptionText}>{fault.description ?? fault.name}</TextRegular3>
            </View>
          </View>
          <Paragraph
            heading={heading1}
            text={{ ...explanation, values: { ...fault, name: lowercaseFirstLetter(fault.name), date } }}
          />
          {heading2 && action && <Paragraph heading={heading2} text={{ ...action, values: { ...fault } }} />}
        </WidthContainer>
        <WidthContainer style={styles.buttons}>
          {buttons.map(
            ([cta, message, Member, press]) =>
              entry.ctas.includes(cta) && <Member key={cta} message={message} onPress={press} hasNoMargin />,
          )}
        </WidthContainer>
      </ScrollView>
      <BookZevEngineer
        isModalVisible={isVisible}
        close={close}
        submit={close}
        troubleshootingJourney={fault.troubleshootingJourney}
      />
    </Container>
  );
}

/**
 * The content grows to push the buttons to the bottom of a tall screen. The buttons have no top
 * padding because the content above already ends with its own.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, gap: size.ss9, padding: size.ss8 },
  group: { gap: size.ss4 },
  description: { flexDirection: "row", gap: size.ss5 },
  descriptionText: { flex: 1, minWidth: 0 },
  buttons: { gap: size.ss5, padding: size.ss8, paddingTop: 0 },
});
