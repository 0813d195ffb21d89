import { DateTime } from "luxon";
import { StyleSheet, View } from "react-native";
import { useSelector } from "react-redux";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { LinearProgress } from "@/components/progress/linear-progress";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { getConfigJS } from "@/state/config/selectors";
import { convertPenceToPound } from "@/state/heating-costs/month-costs";
import { getMonthTitle } from "@/state/heating-costs/months";
import { getSavingsThisYear } from "@/state/heating-costs/savings";
import { getHeatingCostsMonths, getSavingsTarget } from "@/state/heating-costs/selectors";
import { getHomeZone } from "@/state/hub/selectors";
import { useStored } from "@/state/use-stored";
import { inSentence } from "@/texts/dates";
import { formatMessage } from "@/texts/format-message";
import { TextMedium3, TextMedium6, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { CardBox } from "./card-box";
import { savingsMessages as messages } from "./messages";

const openSettings = () => void corvelNavigate.push(screenIds.heatingSavingsTargetSettings);

/** What the home has saved this year, beside what its users want to save. */
export function SavingsSummaryCard() {
  const timezone = useSelector(getHomeZone);
  const currency = useStored(getConfigJS, "currencySymbol");
  const percentage = useSelector(getSavingsTarget) ?? 0;
  const all = useSelector(getHeatingCostsMonths);
  const { saved, target, months, since } = getSavingsThisYear(all, percentage, timezone);
  if (since === undefined) return null;
  const isAchieved = target > 0 && saved >= target;
  const month = inSentence(getMonthTitle(DateTime.fromMillis(since, { zone: timezone })));
  const [savings, savingsTarget] = [saved, target].map((pence) => convertPenceToPound(pence));
  const aim = formatMessage(isAchieved ? messages.monthsTargetAchieved : messages.monthsTarget, { months });
  const texts = {
    saved: `${currency}${savings}`,
    aim: `${currency}${savingsTarget} · ${aim}`,
    share: `${percentage}%`,
  };
  return (
    <CardBox>
      <TouchableArea
        onPress={openSettings}
        a11y={{
          label: [
            messages.savingsSoFar,
            formatMessage(messages.a11yMessage, { currency, savings, since: month, savingsTarget }),
          ],
          role: "button",
        }}
        qaName="savings-summary-card"
        style={styles.card}
      >
        <View style={styles.row}>
          <View style={styles.texts}>
            <TextMedium3>{messages.savingsSoFar}</TextMedium3>
            <TextRegular2 style={styles.faint}>
              {formatMessage(messages.subtitle, { numberOfMonths: months })}
            </TextRegular2>
          </View>
          <TextMedium6>{texts.saved}</TextMedium6>
        </View>
        <LinearProgress
          progress={target > 0 ? saved / target : 0}
          color={theme.colors.emerald}
          unfilledColor={theme.colors.stone}
          aria-hidden
        />
        <View style={[styles.row, styles.wrapping]}>
          <TextRegular2 style={styles.since}>{formatMessage(messages.savingsSince, { month })}</TextRegular2>
          <TextRegular2 style={styles.aim}>{texts.aim}</TextRegular2>
        </View>
        <View style={styles.row}>
          <View style={styles.texts}>
            <TextMedium3>{messages.savingsTarget}</TextMedium3>
            <TextRegular2 style={styles.faint}>{messages.tapAdjust}</TextRegular2>
          </View>
          <TextMedium3>{texts.share}</TextMedium3>
          <Icon type="FORWARD" />
        </View>
      </TouchableArea>
    </CardBox>
  );
}

const styles = StyleSheet.create({
  card: { gap: size.ss6, padding: size.ss7, borderRadius: size.br1, backgroundColor: theme.colors.chalk },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: size.ss5 },
  /** Where both texts don't fit beside each other, each has a line of its own. */
  wrapping: { flexWrap: "wrap", rowGap: 0 },
  texts: { flex: 1, minWidth: 0 },
  since: { flexShrink: 1 },
  aim: { flexShrink: 1, textAlign: "right" },
  faint: { color: theme.colors.evening },
});
