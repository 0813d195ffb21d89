import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import { getConfigJS } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium3, TextMedium4, TextMedium5Center, TextRegular2, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { splitPrice } from "./texts";

interface Figure {
  title: MessageDescriptor | string;
  value: ReactNode;
}

interface ComparisonRowProps {
  title: MessageDescriptor | string;
  /** Says what the figures are of. */
  note?: MessageDescriptor;
  /** Of the title and the icon. */
  colour?: string;
  icon: IconType;
  left: Figure;
  right: Figure;
}

const Column = ({ title, value }: Figure) => (
  <View style={styles.column}>
    <TextRegular2Center style={styles.faint}>{title}</TextRegular2Center>
    <TextMedium5Center>{value}</TextMedium5Center>
  </View>
);

/** Two figures that belong together, with what they are about between them. */
export const ComparisonRow = ({ title, note, colour, icon, left, right }: ComparisonRowProps) => (
  <View style={styles.row}>
    <TextMedium3 role="heading" aria-level={3} style={colour !== undefined && { color: colour }}>
      {title}
    </TextMedium3>
    {note && <TextRegular2 style={styles.faint}>{note}</TextRegular2>}
    <View style={styles.figures}>
      <Column {...left} />
      <Icon type={icon} size="LARGE" colour={colour} />
      <Column {...right} />
    </View>
  </View>
);

const UNKNOWN = "-";
const HOURS = "h ";
const MINUTES = "m";

/** As "12h 5m". */
export function Hours({ time }: { time?: { hours: number; minutes: number } }) {
  if (!time) return UNKNOWN;
  return (
    <>
      {time.hours}
      <TextMedium4>{HOURS}</TextMedium4>
      {time.minutes}
      <TextMedium4>{MINUTES}</TextMedium4>
    </>
  );
}

const useCurrency = () => String(useStored(getConfigJS, "currencySymbol"));

/** Whole pounds. */
export const Pounds = ({ value }: { value: number }) => (
  <>
    <TextMedium4>{useCurrency()}</TextMedium4>
    {value}
  </>
);

/** Pounds with their pence. */
export function PriceValue({ value }: { value?: number }) {
  const { pounds, pence } = splitPrice(value);
  return (
    <>
      <TextMedium4>{useCurrency()}</TextMedium4>
      {pounds}
      <TextMedium4>{pence}</TextMedium4>
    </>
  );
}

const styles = StyleSheet.create({
  row: { gap: size.ss5, paddingVertical: size.ss6 },
  figures: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  column: { flex: 1, minWidth: 0, alignItems: "center", gap: size.ss2 },
  faint: { color: theme.colors.evening },
});
