/*
 * Wraps the same target chooser in two screens, one for the first choice and one for later
 * changes. Both hand TargetChoice a set of texts and leave the reading, choosing and saving to it.
 * They differ in what follows a save: the first screen passes onSaved and moves on to another
 * screen, while the settings screen passes none and stays where it is.
 */
import { ScrollView, StyleSheet } from "react-native";
import { Alert } from "@/components/alert/alert";
import { Screen } from "@/components/screen/screen";
import { WidthContainer } from "@/components/screen/width-container";
import { Toaster } from "@/components/toast/toaster";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { get12MonthsForecastPairs } from "@/state/heating-costs/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import type { MessageDescriptor } from "@/texts/messages";
import { TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { firstTargetMessages as first, targetSettingsMessages as settings } from "./savings-messages";
import { TargetChoice } from "./target-choice";

/**
 * The title goes to the screen's own header, the description becomes the first paragraph of the
 * scrolled content, and the children follow below it.
 */
interface PageProps {
  title: MessageDescriptor;
  description: MessageDescriptor;
  children: React.ReactNode;
}

/**
 * Shared frame of both screens. The toaster is placed after the scroll view, not in it, so it
 * doesn't scroll away with the content.
 */
const Page = ({ title, description, children }: PageProps) => (
  <Screen title={title} hideSettings a11yFocusOnTitle contentAlignment="stretch">
    <Alert includedAlerts={[]} />
    <ScrollView contentContainerStyle={styles.page}>
      <WidthContainer style={styles.content}>
        <TextRegular3>{description}</TextRegular3>
        {children}
      </WidthContainer>
    </ScrollView>
    <Toaster />
  </Screen>
);

/** Asks the household for its first savings target, and goes on to the budgets that follow from it. */
export function SavingsTarget() {
  // True as soon as one pair has a truthy second value, so a forecast with eleven empty months and
  // one filled month still counts. It is read again when the store changes, and goOn uses the
  // value of the latest render: with no filled month the user lands on the forecast error screen
  // instead of the budgets.
  const hasBudgets = useStored((state) => get12MonthsForecastPairs(state).some(([, month]) => month));
  const goOn = () =>
    void corvelNavigate.push(hasBudgets ? screenIds.heatingMonthlyBudgets : screenIds.heatingForecastError);
  // The first-choice texts split this explanation into two messages, but the sheet takes one body.
  // They are therefore formatted to plain strings here and joined with a blank line; the settings
  // text has that break inside a single message.
  const much = [first.substantialModalSubTitle, first.substantial2ModalSubTitle];
  return (
    <Page title={first.title} description={first.subTitle}>
      <TargetChoice
        texts={{
          sliderTitle: first.sliderTitle,
          sliderSubTitle: first.sliderSubTitle,
          sliderHint: first.subTitleHint,
          total: first.savingsTotalLabel,
          button: first.budgetButton,
          nothing: {
            title: first.modalTitle,
            body: first.modalSubTitle,
            yes: first.modalYesButton,
            no: first.modalAdjustButton,
          },
          much: {
            title: first.substantialModalTitle,
            body: much.map((text) => formatMessage(text)).join("\n\n"),
            ok: first.modalOkButton,
          },
        }}
        note={first.savingsInformation}
        onSaved={goOn}
      />
    </Page>
  );
}

/** Changes the savings target, and with it the budgets of this month and the next ones. */
export const SavingsTargetSettings = () => (
  <Page title={settings.title} description={settings.description}>
    <TargetChoice
      texts={{
        sliderTitle: settings.sliderTitle,
        sliderSubTitle: settings.sliderSubTitle,
        total: settings.savingsTotalLabel,
        button: settings.budgetButton,
        nothing: {
          title: settings.modalTitle,
          body: settings.modalDescription,
          yes: settings.modalYesButton,
          no: settings.modalCancelButton,
        },
        much: {
          title: settings.modalTitle2,
          body: settings.modalDescription2,
          ok: settings.modalOkButton,
        },
      }}
    />
  </Page>
);

/**
 * Both levels have to grow: the page fills the scroll view even when the content is short, and the
 * content fills the page. Without that, TargetChoice would have no spare height with which to push
 * its button to the bottom.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  content: { flexGrow: 1, gap: size.ss8, padding: size.ss8 },
});
