import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { formatMessage } from "@/texts/format-message";
import { getThousandsSign } from "@/texts/numbers";
import { TextBold2, TextMedium3Center, TextMedium6 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { carbonSavingsMessages as messages } from "./messages";

const GROUP = 3;

interface Co2SavedProps {
  /** A whole number. */
  value: number;
}

interface CounterProps extends Co2SavedProps {
  /** There are so many at least. */
  boxes: number;
  isSmall?: boolean;
}

/** A number as a mileage counter shows it. */
function Counter({ value, boxes, isSmall = false }: CounterProps) {
  const digits = [...String(Math.max(value, 0)).padStart(boxes, "0")];
  const Digit = isSmall ? TextBold2 : TextMedium6;
  const label = formatMessage(messages.co2SavedLabel);
  return (
    <View style={styles.counter}>
      <View role="img" aria-label={`${value} ${label}`} style={[styles.row, isSmall && styles.smallRow]}>
        {digits.map((digit, place) => {
          const left = digits.length - place;
          return (
            <Fragment key={left}>
              {place > 0 && left % GROUP === 0 && <Digit allowResize={false}>{getThousandsSign()}</Digit>}
              <View style={[styles.box, isSmall && styles.smallBox]}>
                <Digit allowResize={false} style={styles.digit}>
                  {digit}
                </Digit>
              </View>
            </Fragment>
          );
        })}
      </View>
      <View aria-hidden>
        <TextMedium3Center>{label}</TextMedium3Center>
      </View>
    </View>
  );
}

export const YourCO2Saved = ({ value }: Co2SavedProps) => <Counter value={value} boxes={6} />;
export const CommunityCO2Saved = ({ value }: Co2SavedProps) => <Counter value={value} boxes={10} isSmall />;

const styles = StyleSheet.create({
  counter: { alignItems: "center", gap: size.ss4, paddingHorizontal: size.ss6 },
  row: { flexDirection: "row", alignItems: "flex-end", gap: size.ss2 },
  smallRow: { gap: size.ss1 },
  box: {
    minWidth: 38,
    minHeight: 54,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: size.br1,
    backgroundColor: theme.colors.slate,
  },
  smallBox: { minWidth: 23, minHeight: 36, borderRadius: size.ss2 },
  digit: { color: theme.colors.white },
});
