import { StyleSheet } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { Text, TextMedium4, TextMedium6 } from "@/theme/text";

export interface ValueProps {
  qaName: string;
}

/** Large and small pieces in turn. */
export const Figure = ({ pieces, qaName }: ValueProps & { pieces: readonly string[] }) => (
  <Text size={4} center {...getA11yQAProps(qaName)} style={styles.figure}>
    {pieces.map((piece, place) => {
      const Piece = place % 2 === 0 ? TextMedium6 : TextMedium4;
      // biome-ignore lint/suspicious/noArrayIndexKey: a piece is known by its place
      return <Piece key={place}>{piece}</Piece>;
    })}
  </Text>
);

const styles = StyleSheet.create({ figure: { whiteSpace: "nowrap" } });

const NOTHING = "--";
/** Stands for a figure that nobody knows. */
export const Nothing = () => <TextMedium6>{NOTHING}</TextMedium6>;
