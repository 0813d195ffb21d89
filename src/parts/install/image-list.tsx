import { StyleSheet, View } from "react-native";
import { Cell } from "@/components/cell/cell";
import { size } from "@/theme/theme";
import { type SetUpButton, SetUpButtons } from "./default-screen";
import { Container, Content, Description, NoScrollContainer, Title } from "./page-styles";
import type { PageText } from "./page-text";
import { MainImage, type SetUpPicture } from "./picture";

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
  buttons: readonly SetUpButton[];
  noScroll?: boolean;
}

const keyOf = (text: PageText) => (typeof text === "string" ? text : text.id);

function ImageListPage(props: ImageListProps) {
  const { title, content = [], contentPosition = "TOP", options, buttons, noScroll = false } = props;
  const Frame = noScroll ? NoScrollContainer : Container;
  const paragraphs = content.map((text) => <Description key={keyOf(text)}>{text}</Description>);
  return (
    <Frame>
      <Content noMarginTop={noScroll}>
        <Title role="heading">{title}</Title>
        {contentPosition === "TOP" && paragraphs}
        {options.map(({ text, image }) => (
          <SingleLineImage key={keyOf(text)} text={text} image={image} />
        ))}
        {contentPosition === "BOTTOM" && paragraphs}
        <SetUpButtons buttons={buttons} />
      </Content>
    </Frame>
  );
}

/** Things that the user needs, each with its picture. */
export const ImageList = Object.assign(ImageListPage, { contentPosition: contentPositions });

const styles = StyleSheet.create({
  before: { width: PICTURE, marginRight: size.ss6 },
  after: { width: PICTURE, marginLeft: size.ss6 },
});
