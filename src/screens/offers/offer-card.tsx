/*
 * Draws one offer in either of two layouts: a large card with the picture on top and a worded
 * link, or a compact row with the picture at the side and just an icon. The content is built once
 * and then put in a plain view or, when there is a link, in a touchable that dispatches
 * `openOffer`. That function compares the link with the configured shop address to decide how to
 * open it.
 */
import { StyleSheet, View } from "react-native";
import { useDispatch } from "react-redux";
import { Touchable } from "@/components/accessibility/touchable";
import { PictureView } from "@/components/cached-image/picture-view";
import { Icon } from "@/icons/icon";
import { getConfigText } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { formatMessage } from "@/texts/format-message";
import { TextBold2, TextMedium3, TextMedium4, TextRegular2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import devices from "./devices.svg";
import { hubMessages as messages } from "./messages";
import { openOffer } from "./open-offer";

export interface OfferCardProps {
  title: string;
  text?: string;
  price?: string;
  /** The address of a picture. Without one it shows some devices. */
  image?: string;
  /**
   * Decides whether the card can be pressed at all. Without it, or with an empty text, the card
   * has no link icon and no link role.
   */
  link?: string;
  /** What invites to follow the link. */
  button?: string;
  /** Has its picture above the texts. */
  isLarge?: boolean;
}

/** An offer. A press leads to the page behind it. */
export function OfferCard(props: OfferCardProps) {
  const { title, text, price, image, link, isLarge = false } = props;
  // The default applies when `button` is undefined. An empty text passed in stays empty.
  const { button = formatMessage(messages.findOutMore) } = props;
  const dispatch = useDispatch();
  // Read before the early return below, since hooks must run in the same order on each render,
  // with or without a link.
  const shop = useStored(getConfigText, "shop:url");
  const Title = isLarge ? TextMedium4 : TextMedium3;
  // `image || devices` also replaces an empty address, which `??` would let through.
  const content = (
    <>
      <PictureView
        source={image || devices}
        placeholder={devices}
        resizeMode="cover"
        style={isLarge ? styles.largePicture : styles.picture}
      />
      <View style={styles.texts}>
        <Title>{title}</Title>
        {text && <TextRegular2 style={styles.text}>{text}</TextRegular2>}
        {price && <TextBold2>{price}</TextBold2>}
        {isLarge && link && (
          <View style={styles.more}>
            <TextMedium3 style={styles.link}>{button}</TextMedium3>
            <Icon type="EXTERNAL_LINK" size="SMALL" colour={theme.colors.sapphire} />
          </View>
        )}
      </View>
      {!isLarge && link && (
        <View style={styles.end}>
          <Icon type="EXTERNAL_LINK" size="SMALL" />
        </View>
      )}
    </>
  );
  // For a large card the second entry is `false`, which style arrays ignore, so the parts stay
  // stacked in a column.
  const frame = [styles.card, !isLarge && styles.row];
  // The label below repeats the visible texts for screen readers. The button text joins it on a
  // large card alone, as the compact row doesn't show it.
  if (!link) return <View style={frame}>{content}</View>;
  return (
    <Touchable
      a11y={{ label: [title, text, price, isLarge && button], role: "link" }}
      qa={["offer", title]}
      onPress={() => dispatch(openOffer(link, shop))}
      style={({ pressed }) => [frame, pressed && styles.pressed]}
    >
      {content}
    </Touchable>
  );
}

/**
 * A large picture 320 wide is 180 high; from about 427 wide the limit of 240 takes over. `pressed`
 * comes after the frame in the style list, so its background replaces that of `card`.
 */
const styles = StyleSheet.create({
  card: { overflow: "hidden", borderRadius: size.br2, backgroundColor: theme.colors.chalk },
  row: { flexDirection: "row", alignItems: "stretch", minHeight: 88 },
  pressed: { backgroundColor: theme.colors.lightGrey },
  largePicture: { width: "100%", height: "auto", aspectRatio: 16 / 9, maxHeight: 240 },
  picture: { width: 104, height: "auto" },
  texts: { flex: 1, minWidth: 0, justifyContent: "center", gap: size.ss1, padding: size.ss5 },
  text: { color: theme.colors.evening },
  more: { flexDirection: "row", alignItems: "center", gap: size.ss2, marginTop: size.ss3 },
  link: { color: theme.colors.sapphire },
  end: { justifyContent: "center", paddingRight: size.ss5 },
});
