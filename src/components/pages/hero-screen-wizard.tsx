/*
 * Lays out a set-up step as two areas, a hero with picture and back header and a content area with
 * the children, one above the other or side by side. In a render the device's size class and the
 * former look go through chooseLook, and the result is kept for the next render. The layout then
 * decides where the title stands, how the areas are padded and which letters the status bar has.
 * The status bar is set both by the screen's loaded callback and by an effect that follows its
 * style.
 */
import { type ReactNode, useCallback, useContext, useEffect, useRef } from "react";
import { type ImageProps, ScrollView, StyleSheet, View } from "react-native";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import { type DeviceSize, Gutters, useDeviceSize } from "@/components/layout/device-size";
import { StatusBarOffset, useStatusBarHeight } from "@/components/layout/status-bar";
import { useIsSideways } from "@/components/layout/use-is-sideways";
import { CorvelBackHandler } from "@/components/screen/back-handler";
import { Spacer } from "@/components/screen/spacer";
import type { IconType } from "@/icons/glyphs";
import { corvelNavigate } from "@/navigation/corvel-navigate";
import { ScreenContext, useOnScreenLoadedCallback } from "@/navigation/screen-context";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium5, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { KeyboardAwareScreen } from "./keyboard-aware-screen";
import { doNothing } from "./screen-wizard";
import { Header } from "./wizard-header";

type ResizeMode = ImageProps["resizeMode"];

/**
 * What is left out is filled in by chooseLook, field by field.
 */
interface HeroPictures {
  source?: ImageSource;
  tabletLargePortraitSource?: ImageSource;
  tabletLargePortraitResizeMode?: ResizeMode;
  tabletLargePortraitBackground?: string;
  tabletLargeLandscapeSource?: ImageSource;
  tabletLargeLandscapeResizeMode?: ResizeMode;
  tabletLargeLandscapeBackground?: string;
}

interface HeroLook {
  /** Whether the hero stands beside the content. */
  isRowLayout: boolean;
  source?: ImageSource;
  resizeMode: ResizeMode;
  background: string;
}

const DEFAULT_MODE = "cover";

/** What the hero looks like on a device. A wide tablet keeps what it had where it has nothing of its own. */
export function chooseLook(
  deviceSize: DeviceSize | undefined,
  pictures: HeroPictures,
  before?: HeroLook,
): HeroLook {
  // Made first, since both tablet looks can fall back on it.
  const phoneLook = {
    isRowLayout: false,
    source: pictures.source,
    resizeMode: DEFAULT_MODE,
    background: theme.colors.white,
  } as const;
  if (deviceSize === "PHONE") return phoneLook;
  if (deviceSize === "TABLET_LARGE_LANDSCAPE") {
    // A first render has no former look. With just phone.png given, a tablet turned from upright
    // to wide keeps that picture, cover and white, and changes the layout alone.
    const last = before ?? phoneLook;
    return {
      isRowLayout: true,
      source: pictures.tabletLargeLandscapeSource ?? last.source,
      resizeMode: pictures.tabletLargeLandscapeResizeMode ?? last.resizeMode,
      background: pictures.tabletLargeLandscapeBackground ?? last.background,
    };
  }
  // Small and medium tablets end here, and so does an unknown size. The former look isn't asked,
  // so a tablet turned back upright doesn't keep its wide picture.
  return {
    isRowLayout: false,
    source: pictures.tabletLargePortraitSource ?? phoneLook.source,
    resizeMode: pictures.tabletLargePortraitResizeMode ?? phoneLook.resizeMode,
    background: pictures.tabletLargePortraitBackground ?? phoneLook.background,
  };
}

interface HeroScreenWizardProps extends HeroPictures {
  title?: MessageDescriptor | string;
  subtitle?: MessageDescriptor | string;
  /** Of the texts on the picture. */
  heroContentWidth?: number;
  /** Without it the phone's back control does nothing. */
  backAction?: () => void;
  /**
   * Has an effect just together with backAction, as the header isn't drawn without it.
   */
  backIcon?: IconType;
  /**
   * In a row the letters are dark whatever this says.
   */
  darkStatusBar?: boolean;
  isKeyboardAware?: boolean;
  /** The screen that it belongs to, when it isn't the one around it. */
  componentId?: string;
  children?: ReactNode;
}

/**
 * Upright, both texts must be there for it to appear; in a row the title is enough.
 */
function TitleBlock({ title, subtitle }: Pick<HeroScreenWizardProps, "title" | "subtitle">) {
  return (
    <>
      <TextMedium5 role="heading">{title}</TextMedium5>
      <Spacer size={3} />
      <TextRegular3>{subtitle}</TextRegular3>
    </>
  );
}

/** A step of a guided set-up under a picture that runs to the top edge, or beside it where the screen is wide. */
export function HeroScreenWizard(props: HeroScreenWizardProps) {
  const { title, subtitle, heroContentWidth, backAction, backIcon, darkStatusBar = false, children } = props;
  const { id } = useContext(ScreenContext);
  const { componentId = id } = props;
  // The page is pulled up by this height and the areas pad it back: 24 gives a margin of -24 and a
  // padding of 24 in the hero. The picture is placed absolutely and still fills that padding.
  const statusBarHeight = useStatusBarHeight();
  const { deviceSize } = useDeviceSize();
  // A ref, since keeping the look must not cause another render.
  const last = useRef<HeroLook>(undefined);
  const look = chooseLook(deviceSize, props, last.current);
  last.current = look;
  // Being sideways is enough for a row, even where the look is an upright one. Source, mode and
  // background still come from that look.
  const isRowLayout = useIsSideways() || look.isRowLayout;

  const style = darkStatusBar || isRowLayout ? "dark" : "light";
  // Keeps its identity until the screen or the style changes; otherwise the effect below would run
  // after every render.
  const styleStatusBar = useCallback(
    () => void corvelNavigate.mergeOptions(componentId, { statusBar: { style } }),
    [componentId, style],
  );
  useOnScreenLoadedCallback(componentId, styleStatusBar);
  // A tablet that is turned later has the other background under its status bar.
  useEffect(styleStatusBar, [styleStatusBar]);

  // Both are fixed components, so React keeps the children's state between renders. A change of
  // isKeyboardAware mounts them anew.
  const Page = props.isKeyboardAware ? KeyboardAwareScreen : PlainPage;
  return (
    <View style={[styles.page, { marginTop: -statusBarHeight }]}>
      <CorvelBackHandler backAction={backAction ?? doNothing}>
        <StatusBarOffset topMargin={0}>
          <Page extraHeight={isRowLayout ? 40 : 160}>
            <View style={[styles.areas, isRowLayout && styles.row]}>
              <View
                style={[
                  isRowLayout ? styles.half : styles.hero,
                  { backgroundColor: look.background, paddingTop: statusBarHeight },
                ]}
              >
                {look.source && (
                  <PictureView source={look.source} resizeMode={look.resizeMode} style={styles.picture} />
                )}
                {backAction && <Header backAction={backAction} backIcon={backIcon} offsetTop={0} />}
                {!isRowLayout && title && subtitle && (
                  <View style={{ width: heroContentWidth }}>
                    <Gutters>
                      <TitleBlock title={title} subtitle={subtitle} />
                    </Gutters>
                  </View>
                )}
              </View>
              <View
                style={
                  isRowLayout ? [styles.half, { paddingTop: statusBarHeight + size.ss8 }] : styles.content
                }
              >
                <Gutters size={isRowLayout ? 9 : undefined}>
                  {isRowLayout && title && <TitleBlock title={title} subtitle={subtitle} />}
                  <Spacer size={statusBarHeight === 0 ? 1 : 10} />
                  {children}
                  <Spacer size={10} />
                </Gutters>
              </View>
            </View>
          </Page>
        </StatusBarOffset>
      </CorvelBackHandler>
    </View>
  );
}

/**
 * Accepts extraHeight so that it can take the place of the keyboard-aware page, and makes no use
 * of it.
 */
const PlainPage = ({ children }: { extraHeight?: number; children?: ReactNode }) => (
  <ScrollView style={styles.page} contentContainerStyle={styles.grow}>
    {children}
  </ScrollView>
);

/**
 * The picture comes first in the hero and so lies under the header and the title.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  grow: { flexGrow: 1 },
  areas: { flexGrow: 1 },
  row: { flexDirection: "row" },
  half: { flex: 1 },
  hero: { minHeight: 360 },
  content: { flexGrow: 1 },
  picture: { position: "absolute", inset: 0, width: "auto", height: "auto" },
});
