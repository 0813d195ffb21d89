/*
 * Lets the user pick a savings percentage on a stepped slider, shows what it saves over a year and
 * writes it to the home. TargetChoice holds the content back until the stored targets are read,
 * and Closable receives any missing right as its reason. Choice then shows the stored target until
 * the user moves the slider. Saving dispatches an update, the button reports when loading has
 * ended, and only then does the code tell success from failure. Two sheets step in: one before a
 * target of 0 is saved, one when a high target is chosen.
 */
import { useReducer, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useDispatch, useSelector } from "react-redux";
import { IconTextActionSheet } from "@/components/action-sheet/icon-text-action-sheet";
import { Button } from "@/components/button/button";
import { useModalVisible } from "@/components/modal/use-modal-visible";
import { Closable } from "@/components/permissions/closable";
import { StepSliderLabel } from "@/components/step-slider/step-slider-label";
import { useHeatingCosts } from "@/parts/heating-costs/use-heating-costs";
import { HeldFirst } from "@/parts/read-first/held-first";
import { getSavingsTargets, updateSavingsTarget } from "@/state/heating-costs/actions";
import { convertPenceToPound } from "@/state/heating-costs/month-costs";
import {
  getAreSavingsTargetsRead,
  getHaveSavingsTargetsFailed,
  getSavingsTarget,
  getSavingsTargetWrite,
} from "@/state/heating-costs/selectors";
import { getYearAhead, getYearAheadForecast } from "@/state/heating-costs/year-ahead";
import { getHomeZone } from "@/state/hub/selectors";
import { getMissingRight } from "@/state/permissions/closed-reason";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextMedium5, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { targetSettingsMessages } from "./savings-messages";

// All of it in per cent.
const STEP = 5;
/**
 * The slider's texts name 0, 5, 10, 15 and 20 in words, so a change here or to the step has to be
 * made in the messages as well.
 */
const MOST = 20;
/** From here on, the user has to heat otherwise than before. */
const SUBSTANTIAL = 15;
/**
 * Shown when the store has no target. A stored 0 is a real target and is kept.
 */
const FIRST = 10;

interface TargetTexts {
  sliderTitle: MessageDescriptor;
  sliderSubTitle: MessageDescriptor;
  /** Spoken after the slider. */
  sliderHint?: MessageDescriptor;
  total: MessageDescriptor;
  button: MessageDescriptor;
  /**
   * The question before a target of 0 is saved: "yes" saves it, "no" only closes the sheet and
   * leaves the slider at 0.
   */
  nothing: {
    title: MessageDescriptor;
    body: MessageDescriptor;
    yes: MessageDescriptor;
    no: MessageDescriptor;
  };
  /**
   * The body may also be a finished string, for a caller that joins several messages into one.
   */
  much: { title: MessageDescriptor; body: MessageDescriptor | string; ok: MessageDescriptor };
}

interface TargetChoiceProps {
  texts: TargetTexts;
  /** Stands over the button. */
  note?: MessageDescriptor;
  /** The home has its new target. */
  onSaved?: () => void;
}

function Choice({ texts, note, onSaved }: TargetChoiceProps) {
  const dispatch = useDispatch();
  const timezone = useSelector(getHomeZone);
  const stored = useSelector(getSavingsTarget) ?? FIRST;
  // Lives in the store, not in this component, and can still say "failed" from an earlier attempt;
  // finish therefore reads it only after loading has ended.
  const write = useSelector(getSavingsTargetWrite);
  const forecast = useSelector(getYearAheadForecast);
  // Undefined until the user moves the slider. As long as it is, a newly read target shows
  // through; afterwards the user's choice wins.
  const [chosen, setChosen] = useState<number>();
  const target = chosen ?? stored;
  // Set from the save until its result is handled, so that finish ignores the end of a write this
  // component did not start.
  const [isAwaited, setIsAwaited] = useState(false);
  // Part of the slider's key. A failed write leaves the stored target as it was, so only this
  // count can force a new slider: "5 0" becomes "5 1", and it starts again at 5.
  const [round, startAfresh] = useReducer((count: number) => count + 1, 0);
  const nothing = useModalVisible(false);
  const much = useModalVisible(false);

  // The value is taken over before the sheet opens, and the sheet merely informs: choosing 15 or
  // 20 keeps that target whatever the user does with it.
  const choose = (value: number) => {
    setChosen(value);
    if (value >= SUBSTANTIAL) much.open();
  };
  // Called by the button directly or by "yes" in the question, hence the close, which matters only
  // in the second case. The year ahead is worked out in the home's time zone, not the phone's, and
  // sent along with the target.
  const save = () => {
    nothing.close();
    setIsAwaited(true);
    dispatch(updateSavingsTarget({ target, ...getYearAhead(timezone) }));
  };
  // On success the choice stays and the caller may move on. On failure the choice is dropped and
  // the slider rebuilt, so the screen shows what the home really has.
  const finish = () => {
    if (!isAwaited) return;
    setIsAwaited(false);
    if (write !== "failed") return onSaved?.();
    setChosen(undefined);
    startAfresh();
  };
  // The forecast is in pence: 120000 at a target of 15 gives 18000 pence, which is then converted
  // to pounds. With an undefined forecast the result is undefined too and the amount is left out,
  // whereas a target of 0 still shows an amount.
  const savings = forecast && convertPenceToPound((forecast * target) / 100);
  return (
    <View style={styles.page}>
      <View style={styles.choice}>
        <View style={styles.texts}>
          <TextMedium4 role="heading">{texts.sliderTitle}</TextMedium4>
          <TextRegular2>{texts.sliderSubTitle}</TextRegular2>
        </View>
        <StepSliderLabel
          // Another phone may have changed the target.
          key={`${stored} ${round}`}
          value={target}
          step={STEP}
          maximumValue={MOST}
          label="%"
          onComplete={choose}
          a11yHint={texts.sliderHint}
          a11yMessage={{ ...targetSettingsMessages.a11yValueSelector, values: { savingPercentage: target } }}
        />
        {savings !== undefined && (
          <View style={styles.savings}>
            <TextMedium4 style={styles.savingsText}>{texts.total}</TextMedium4>
            <TextMedium5 style={styles.savingsText}>
              {{ ...targetSettingsMessages.currency, values: { value: savings } }}
            </TextMedium5>
          </View>
        )}
        {note && <TextRegular2>{note}</TextRegular2>}
      </View>
      <Button
        message={texts.button}
        onPress={target === 0 ? nothing.open : save}
        isLoading={write === "under way"}
        onLoadingFinished={finish}
        hasNoMargin
      />
      <IconTextActionSheet
        isVisible={nothing.isVisible}
        onClose={nothing.close}
        icon="SAVINGS"
        title={texts.nothing.title}
        body={texts.nothing.body}
        buttons={[
          { title: texts.nothing.yes, action: save },
          { title: texts.nothing.no, action: nothing.close, Component: Button.Secondary },
        ]}
      />
      <IconTextActionSheet
        isVisible={much.isVisible}
        onClose={much.close}
        icon="SAVINGS"
        title={texts.much.title}
        body={texts.much.body}
        buttons={[{ title: texts.much.ok, action: much.close }]}
      />
    </View>
  );
}

/** Lets the user choose how much of the home's heating costs to save. */
export function TargetChoice(props: TargetChoiceProps) {
  const dispatch = useDispatch();
  useHeatingCosts();
  return (
    <HeldFirst
      isHeld={useSelector(getAreSavingsTargetsRead)}
      hasFailed={useSelector(getHaveSavingsTargetsFailed)}
      read={() => dispatch(getSavingsTargets())}
    >
      <Closable reason={useStored(getMissingRight)} name={props.texts.sliderTitle} style={styles.page}>
        <Choice {...props} />
      </Closable>
    </HeldFirst>
  );
}

/**
 * The space between pushes the button to the bottom when the page is taller than its content; the
 * gap keeps them apart when it isn't.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "space-between", gap: size.ss5 },
  choice: { gap: size.ss5 },
  texts: { gap: size.ss2 },
  savings: { alignItems: "center", gap: size.ss2, paddingBottom: size.ss5 },
  savingsText: { color: theme.colors.sapphire },
});
