import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { TouchableArea } from "@/components/base-cell/touchable-area";
import { Icon } from "@/icons/icon";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { screenIds } from "@/navigation/screen-ids";
import { TextMedium3, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { yearMessages as messages } from "../year/messages";
import { useYear, YearBoard } from "../year/year-board";
import { CardBox } from "./card-box";

/** What a year has cost. Leads to its months. */
export const YearSummaryCard = memo(function YearSummaryCard({ year }: { year: number }) {
  const { figures, spoken } = useYear(year);
  return (
    <CardBox>
      <TouchableArea
        onPress={() => void corvelNavigate.push(screenIds.heatingCostTrackerYearSummary, { year })}
        a11y={{
          label: [messages.yearSummary, spoken],
          hint: a11yMessages.a11yDoubleTapAccess,
          role: "button",
        }}
        qaName="year-summary-card"
        style={styles.card}
      >
        <View style={styles.title}>
          <View style={styles.texts}>
            <TextMedium3>{messages.yearSummary}</TextMedium3>
            <TextRegular2 style={styles.year}>{year}</TextRegular2>
          </View>
          <Icon type="FORWARD" />
        </View>
        <YearBoard {...figures} />
      </TouchableArea>
    </CardBox>
  );
});

const styles = StyleSheet.create({
  card: { paddingTop: size.ss6, borderRadius: size.br1, backgroundColor: theme.colors.chalk },
  title: { flexDirection: "row", alignItems: "center", paddingHorizontal: size.ss7 },
  texts: { flex: 1, minWidth: 0 },
  year: { color: theme.colors.evening },
});
