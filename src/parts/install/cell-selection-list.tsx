/*
 * Draws a page of rows, each of which runs its own onPress as soon as it is pressed, with no
 * button to confirm and no choice kept here. Title and paragraphs go to DefaultScreen, and the
 * rows follow them as its children. An option with an imageSource becomes a row with a picture,
 * one without it a single line with an icon at its right.
 */
import { StyleSheet, View } from "react-native";
import { RenderTitle } from "@/components/base-cell/text-layouts";
import type { ImageSource } from "@/components/cached-image/picture-view";
import { SingleLineIcon } from "@/components/cell/line-rows";
import { size } from "@/theme/theme";
import { DefaultScreen } from "./default-screen";
import type { PageText } from "./page-text";

interface SelectionOption {
  text: PageText;
  onPress: () => void;
  imageSource?: ImageSource;
}

interface CellSelectionListProps {
  title: PageText;
  content?: readonly PageText[];
  options: readonly SelectionOption[];
}

/** A choice that counts at once. */
export const CellSelectionList = ({ title, content, options }: CellSelectionListProps) => (
  <DefaultScreen title={title} content={content}>
    <View style={styles.options}>
      {options.map(({ text, onPress, imageSource }) => {
        // React tells the rows apart by this key, so no two options of a list may share a text or
        // a message id, even if their values differ.
        const key = typeof text === "string" ? text : text.id;
        return imageSource ? (
          <RenderTitle key={key} title={text} imageSource={imageSource} onPress={onPress} keyline="FULL" />
        ) : (
          <SingleLineIcon
            key={key}
            text={text}
            icon="FORWARD"
            iconPosition="RIGHT"
            onPress={onPress}
            noLeftPadding
          />
        );
      })}
    </View>
  </DefaultScreen>
);

// The rows reach to the edge of the page, where their arrows stand.
const styles = StyleSheet.create({ options: { marginRight: -size.ss8 } });
