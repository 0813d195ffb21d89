import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { getA11yQAProps, type SpokenProps } from "@/components/accessibility/a11y-props";
import { Touchable } from "@/components/accessibility/touchable";
import { GuideElement } from "@/components/guide/guide-element";
import type { MessageDescriptor } from "@/texts/messages";
import { writeNumber } from "@/texts/numbers";
import { css } from "@/theme/browser-styles";
import { Text, TextMedium4, TextMedium6, TextRegular2Center } from "@/theme/text";
import { size, theme } from "@/theme/theme";

interface SummaryFigure {
  /** The figure itself, drawn large. */
  larger: string | number;
  smaller?: string;
  smallerPrefix?: string;
}

/** A figure, or a component that draws one. */
type SideValue = SummaryFigure | ReactElement;

/** The tip that explains a side's figure. */
interface SideGuide {
  id: string;
  handleShowTooltip: () => void;
  onFinish?: () => void;
}

interface SummaryValueProps {
  values: SummaryFigure;
  qaName?: string;
}

/** A large number with its unit. */
export function SummaryValue({ values, qaName = "day-total-energy" }: SummaryValueProps) {
  const { larger, smaller, smallerPrefix } = values;
  return (
    <Text size={4} {...getA11yQAProps(qaName)} style={styles.figure}>
      {smallerPrefix && <TextMedium4>{`${smallerPrefix} `}</TextMedium4>}
      <TextMedium6>{`${writeNumber(larger)} `}</TextMedium6>
      {smaller && <TextMedium4>{smaller}</TextMedium4>}
    </Text>
  );
}

const NO_DATA = "--";

function drawValue(value: SideValue | undefined, noDataAvailable: boolean) {
  if (noDataAvailable) return <TextMedium6>{NO_DATA}</TextMedium6>;
  if (typeof value !== "object") return null;
  return "larger" in value ? <SummaryValue values={value} /> : value;
}

const stayHere = () => {};

interface SideProps {
  text?: string | MessageDescriptor;
  value?: SideValue;
  guide?: SideGuide;
  noDataAvailable: boolean;
}

function Side({ text, value, guide, noDataAvailable }: SideProps) {
  const content = (
    <>
      <TextRegular2Center style={styles.label}>{text}</TextRegular2Center>
      {drawValue(value, noDataAvailable)}
    </>
  );
  return (
    <View style={styles.side}>
      <View style={styles.divider} />
      {guide ? (
        <GuideElement id={guide.id} placement="bottom" onClose={stayHere} onFinish={guide.onFinish}>
          <Touchable a11y={{ role: "button" }} onPress={guide.handleShowTooltip} style={styles.column}>
            {content}
          </Touchable>
        </GuideElement>
      ) : (
        <View style={styles.column}>{content}</View>
      )}
    </View>
  );
}

interface SummaryBoardProps {
  left?: SideValue;
  right?: SideValue;
  leftText?: string | MessageDescriptor;
  rightText?: string | MessageDescriptor;
  leftGuide?: SideGuide;
  rightGuide?: SideGuide;
  noDataAvailable?: boolean;
  a11yQAProps?: SpokenProps;
  /** Drawn under the two figures. */
  childElement?: ReactElement;
}

/** Two figures of a period: side by side, or below each other where they have no room for that. */
export function SummaryBoard(props: SummaryBoardProps) {
  const { noDataAvailable = false, a11yQAProps: { key, ...a11y } = {} } = props;
  return (
    <View key={key} {...a11y} style={styles.board}>
      <View style={styles.sides}>
        <Side
          text={props.leftText}
          value={props.left}
          guide={props.leftGuide}
          noDataAvailable={noDataAvailable}
        />
        <Side
          text={props.rightText}
          value={props.right}
          guide={props.rightGuide}
          noDataAvailable={noDataAvailable}
        />
      </View>
      {props.childElement}
    </View>
  );
}

const styles = StyleSheet.create({
  board: { width: "100%", padding: size.ss6, borderRadius: size.br2, backgroundColor: theme.colors.chalk },
  // Cuts off the lines before the sides that begin a row.
  sides: {
    flexDirection: "row",
    flexWrap: "wrap",
    gap: 2 * size.ss5 + 1,
    marginHorizontal: -size.ss2,
    paddingHorizontal: size.ss2,
    ...css({ overflow: "clip" }),
  },
  side: { flex: 1, ...css({ minWidth: "min-content" }) },
  column: { flex: 1, alignItems: "center", justifyContent: "space-between", gap: size.ss2 },
  divider: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: -size.ss5 - 1,
    width: 1,
    backgroundColor: theme.colors.stone,
  },
  label: { color: theme.colors.evening },
  figure: { whiteSpace: "nowrap" },
});
