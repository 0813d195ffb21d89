import { isValidElement, type ReactElement, type ReactNode, useState, useSyncExternalStore } from "react";
import { type ImageProps, StyleSheet, View, type ViewProps } from "react-native";
import { PictureView } from "@/components/cached-image/picture-view";
import { LIGHTENED_CHALK } from "@/components/hero/hero-frame";
import { SwooshMask } from "@/components/hero/swoosh-mask";
import { type Layout, useBox } from "@/components/layout-aware/layout-aware";
import { ResponsiveContainer } from "@/components/responsive/responsive-container";
import { MAX_WIDTH } from "@/components/screen/width-container";
import { keyboardHeight, windowSize } from "@/phone/window";
import { css } from "@/theme/browser-styles";
import { size, theme } from "@/theme/theme";
import type { SetUpPicture } from "./picture";

const HEIGHT = 264;
const SHORT_HEIGHT = 150;
/** Of a drawing, where there is room for it. */
const DRAWING = 192;
/** With less room than this, a picture says nothing. */
const LEAST = { upright: 96, sideways: 180 };
/** Of one that the texts speak of. */
const LEAST_IF_NEEDED = 144;

const isUpright = () => windowSize.get().height >= windowSize.get().width;
const isOnPanel = () => windowSize.get().width >= size.bp2;
const isKeyboardUp = () => keyboardHeight.get() > 0;

/** As large as its place allows, whatever size it was drawn for. */
function Fitted({ place, children }: { place: Layout; children: ReactElement }) {
  const { layout, box } = useBox();
  const height = Math.min(place.height - 2 * size.ss7, DRAWING);
  const scale = Math.min(height / layout.height, (place.width - 2 * size.ss8) / layout.width);
  return (
    <View {...box} style={[styles.drawing, { transform: [{ scale: scale > 0 ? scale : 1 }] }]}>
      {children}
    </View>
  );
}

interface PictureProps {
  picture?: SetUpPicture;
  resizeMode?: ImageProps["resizeMode"];
  /** Without it the picture stands on the white page. */
  hasBackground?: boolean;
  /** The background ends in a curve. */
  hasMask?: boolean;
  isRounded?: boolean;
  isShort?: boolean;
  /** The texts speak of it, so it stays however long they are. */
  isNeeded?: boolean;
  /** Of the picture, where there is room for it. */
  height?: number;
  /** Lies over the picture, and stays when that has gone. */
  onPicture?: ReactNode;
}

function PicturePlace(props: PictureProps & { isAbove: boolean }) {
  // The drawings of files go on beyond their edges. So they fill each place, and stand in it as a whole.
  const { picture, resizeMode = "stretch", hasBackground = true, hasMask = true, isRounded = false } = props;
  const { isAbove, isShort, isNeeded = false, height = isShort ? SHORT_HEIGHT : HEIGHT, onPicture } = props;
  // On a tablet, the page is a panel on a background of the same colour.
  const isLighter = useSyncExternalStore(windowSize.subscribe, isOnPanel);
  const { layout, box } = useBox();
  // It doesn't come back when an alert above the page closes, and pushes nothing away from under the finger.
  const [isGone, setIsGone] = useState(false);
  const isTooLow =
    !isNeeded && layout.height > 0 && layout.height < (isAbove ? LEAST.upright : LEAST.sideways);
  if (isTooLow && !isGone) setIsGone(true);
  const isShown = picture !== undefined && !isGone;
  return (
    <View
      {...box}
      style={[
        styles.place,
        isAbove ? { flexBasis: height } : styles.beside,
        isGone && styles.gone,
        isNeeded && styles.needed,
        onPicture ? styles.written : undefined,
        isShown && hasBackground && (isLighter ? styles.lighter : styles.background),
        isRounded && styles.rounded,
      ]}
    >
      {isShown &&
        (isValidElement(picture) ? (
          <View style={styles.middle}>
            <Fitted place={layout}>{picture as ReactElement}</Fitted>
          </View>
        ) : (
          <PictureView source={picture} resizeMode={resizeMode} style={styles.file} />
        ))}
      {isShown && isAbove && hasBackground && hasMask && !isRounded && <SwooshMask />}
      {onPicture}
    </View>
  );
}

interface PictureLayoutProps extends PictureProps {
  contentStyle?: ViewProps["style"];
  children?: ReactNode;
}

/**
 * A picture above the content, or beside it while the phone is held sideways. Where the content needs the room, the picture
 * shrinks and then goes, unless the texts speak of it.
 */
export function PictureLayout({ contentStyle, children, ...props }: PictureLayoutProps) {
  const isAbove = useSyncExternalStore(windowSize.subscribe, isUpright);
  const isTyping = useSyncExternalStore(keyboardHeight.subscribe, isKeyboardUp);
  const picture = isTyping ? undefined : props.picture;
  return (
    <ResponsiveContainer
      tabletHeight={isAbove ? 680 : 480}
      contentColumnsLarge={isAbove ? 6 : 10}
      verticalCenter={!isAbove}
    >
      <View style={[styles.page, !isAbove && styles.row]}>
        {(picture || props.onPicture) && (
          <PicturePlace key={String(isAbove)} {...props} picture={picture} isAbove={isAbove} />
        )}
        <View style={[styles.content, !isAbove && styles.shared]}>
          <View style={[styles.band, contentStyle]}>{children}</View>
        </View>
      </View>
    </ResponsiveContainer>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch", minHeight: 0 },
  row: { flexDirection: "row" },
  // It gives way before the content does.
  place: { flexGrow: 0, flexShrink: 1e6, minHeight: 0, overflow: "hidden" },
  beside: { flexBasis: "40%", flexShrink: 0 },
  gone: { flexBasis: 0 },
  needed: { minHeight: LEAST_IF_NEEDED },
  written: css({ minHeight: "min-content" }),
  background: { backgroundColor: theme.colors.chalk },
  lighter: { backgroundColor: LIGHTENED_CHALK },
  rounded: { borderRadius: size.br1 },
  middle: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
  drawing: { flexShrink: 0 },
  file: { position: "absolute", inset: 0, width: "auto", height: "auto" },
  content: { flexGrow: 1, flexShrink: 1, minHeight: 0 },
  shared: { flexBasis: 0, minWidth: 0 },
  band: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 0,
    alignSelf: "center",
    width: "100%",
    maxWidth: MAX_WIDTH,
    paddingHorizontal: size.ss8,
    paddingTop: size.ss8,
  },
});
