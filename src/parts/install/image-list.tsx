import { StyleSheet, View } from "react-native";
import { Cell } from "@/components/cell/cell";
import { BodyText } from "@/components/text/content-styles";
import { size } from "@/theme/theme";
import { DefaultScreen } from "./default-screen";
import type { PageText } from "./page-text";
import { MainImage, type SetUpPicture } from "./picture";
import type { StepButton } from "./step-buttons";

interface SingleLineImageProps {
  text: PageText;
  image: SetUpPicture;
  /** The picture stands after the text. */
  flipLayout?: boolean;
  accessible?: boolean;
}

const PICTURE = 72;

/** A thing with its name. */
export function SingleLineImage(props: SingleLineImageProps) {
  const { text, image, flipLayout = false, accessible = true } = props;
  const picture = (
    <View style={flipLayout ? styles.after : styles.before}>
      <MainImage source={image} resizeMode="contain" height={PICTURE} />
    </View>
  );
  return (
    <Cell
      hasKeyline={false}
      height="auto"
      noHorizontalPadding
      accessible={accessible}
      a11yMessage={text}
      a11yIgnoreHint
    >
      {!flipLayout && picture}
      <Cell.Text text={text} />
      {flipLayout && picture}
    </Cell>
  );
}

const contentPositions = { TOP: "TOP", BOTTOM: "BOTTOM" } as const;

interface ImageListProps {
  title: PageText;
  content?: readonly PageText[];
  contentPosition?: keyof typeof contentPositions;
  options: readonly { text: PageText; image: SetUpPicture }[];
  buttons: readonly StepButton[];
  /** The page is to show all at once. It scrolls only where a large text leaves no other way. */
  noScroll?: boolean;
}

const keyOf = (text: PageText) => (typeof text === "string" ? text : text.id);

function ImageListPage(props: ImageListProps) {
  const { title, content = [], contentPosition = "TOP", options, buttons, noScroll } = props;
  const isAbove = contentPosition === "TOP";
  return (
    <DefaultScreen title={title} content={isAbove ? content : []} buttons={buttons} noSpace={noScroll}>
      {options.map(({ text, image }) => (
        <SingleLineImage key={keyOf(text)} text={text} image={image} />
      ))}
      {!isAbove && content.map((text) => <BodyText key={keyOf(text)}>{text}</BodyText>)}
    </DefaultScreen>
  );
}

/** Things that the user needs, each with its picture. */
export const ImageList = Object.assign(ImageListPage, { contentPosition: contentPositions });

const styles = StyleSheet.create({
  before: { width: PICTURE, marginRight: size.ss6 },
  after: { width: PICTURE, marginLeft: size.ss6 },
});
