/*
 * Shows small components of the kit in several variants each, grouped into sections that a page
 * can place on its own. The sections for pictures, badges and lists are fixed markup, while those
 * for selection controls and movement hold state, so that their samples react to presses. The
 * wording, the list steps and the tooltip are built once at module level and shared between
 * samples. Each `Sample` gets the components themselves in `of` and finds their file names by
 * identity, so it has to be given the very objects that the files export.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { AnimatedImage } from "@/components/animated-image/animated-image";
import { Badge, BadgeText } from "@/components/badge/badge";
import { FeatureText, FeatureWrapper } from "@/components/badge/feature-label";
import { Button } from "@/components/button/button";
import { CachedImage } from "@/components/cached-image/cached-image";
import { PictureView } from "@/components/cached-image/picture-view";
import { Fade } from "@/components/fade/fade";
import { GuideElementCell } from "@/components/guide/guide-element-cell";
import { TipBody } from "@/components/guide/tip-body";
import { createTooltip } from "@/components/guide/tips";
import { Tooltip } from "@/components/guide/tooltip";
import { IconProfile, Profile } from "@/components/hero/profile-header";
import { OrderedList } from "@/components/list/ordered-list";
import { UnorderedList } from "@/components/list/unordered-list";
import { ProfileThumbnail, ProfileThumbnailSet } from "@/components/profile-thumbnail/profile-thumbnail";
import { Checkbox } from "@/components/selection/checkbox";
import { RadioButton } from "@/components/selection/radio-button";
import { Toggle } from "@/components/selection/toggle";
import { Placeholder, Thumbnail, ThumbnailIcon } from "@/components/thumbnail/thumbnail";
import { Tile } from "@/components/tile";
import { WarningBox } from "@/components/warning-box/warning-box";
import { Icon } from "@/icons/icon";
import { TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { picture, pictureAgain } from "./pictures";
import { Sample } from "./sample";

/**
 * Some ninety characters, more than one line of a card at most 390 wide holds at usual text sizes,
 * so it shows how a part wraps. The warning boxes, a step, both unordered lists and the tip use
 * it, and a shorter text would take the wrapping away from all of them.
 */
const LONG = "Keep both hubs powered on and connected while the change is going on, or it starts again.";

/**
 * `badge` is shown twice, once without a colour and once in sapphire, so the colour is the only
 * thing that differs between the two.
 */
const texts = { badge: "New", feature: "Ready by 7:00", fade: "Fades in and out" };

/**
 * One flag drives nearly all the controls here, some directly and some inverted, so a single press
 * shows both states changing together.
 */
export function SelectionControlsSection() {
  // Inverted controls must turn the value back before they store it. At the start `isOn` is true
  // and the second checkbox shows false; when it reports true, `setIsOn(false)` runs and `!isOn`
  // gives it the true it asked for. The disabled controls have no handler but still follow the
  // flag, except the last toggle, which stays off so that the disabled off state is in view
  // whatever the flag says.
  const [isOn, setIsOn] = useState(true);
  return (
    <>
      <Sample of={Checkbox}>
        <View style={styles.row}>
          <Checkbox value={isOn} onValueChange={setIsOn} a11yMessage="Checkbox" />
          <Checkbox value={!isOn} onValueChange={(value) => setIsOn(!value)} a11yMessage="Other checkbox" />
          <Checkbox value={isOn} isDisabled />
        </View>
      </Sample>
      <Sample of={RadioButton}>
        <View style={styles.row}>
          <RadioButton value={isOn} onValueChange={setIsOn} a11yMessage="Radio button" />
          <RadioButton value={!isOn} isTouchDisabled />
        </View>
      </Sample>
      <Sample of={Toggle}>
        <View style={styles.row}>
          <Toggle active={isOn} onPress={setIsOn} a11yMessage="Toggle" />
          <Toggle
            active={!isOn}
            onPress={(value) => setIsOn(!value)}
            padded={false}
            a11yMessage="Other toggle"
          />
          <Toggle active={isOn} isDisabled a11yMessage="Busy toggle" />
          <Toggle active={false} isDisabled a11yMessage="Busy toggle" />
        </View>
      </Sample>
    </>
  );
}

/**
 * Covers inputs that are partly absent as well as full ones: `ProfileThumbnail` appears with a
 * lower-case name, with no name at all, and with a picture. The sets hold two and three profiles,
 * to show how the layout copes with one more. Where `of` lists two components that resolve to the
 * same file, the caption names that file once, because `Sample` gathers the names in a set.
 */
export const PicturesSection = () => (
  <>
    <Sample of={Thumbnail}>
      <View style={styles.row}>
        <Thumbnail source={picture} />
        <Thumbnail source={picture} size={{ width: 48, height: 48 }} />
        <Placeholder />
        <ThumbnailIcon>
          <Icon type="HOME" />
        </ThumbnailIcon>
      </View>
    </Sample>
    <Sample of={ProfileThumbnail}>
      <View style={styles.row}>
        <ProfileThumbnail name="ada" />
        <ProfileThumbnail />
        <ProfileThumbnail imageUrl={picture} name="Ada" />
        <ProfileThumbnailSet profiles={[{ name: "Ada" }, { name: "Ben" }]} />
        <ProfileThumbnailSet profiles={[{ name: "Ada" }, { name: "Ben" }, { name: "Cleo" }]} />
      </View>
    </Sample>
    <Sample of={[Profile, IconProfile]}>
      {/* biome-ignore lint/a11y/useValidAriaRole: what a person is to the home */}
      <Profile name="Ada" role="Owner" />
      <IconProfile icon="HOME" title="At home" subTitle="Monday, 1 July" />
    </Sample>
    <Sample of={[CachedImage, PictureView]}>
      <CachedImage source={picture} style={styles.picture} />
    </Sample>
    <Sample of={Tile}>
      <View style={styles.row}>
        <Tile type="ICON" icon="HOME" message="Light" isLight isBorderOnly />
        <Tile type="ICON" icon="ALARM" message="Red" isFlexibleWidth isRed />
      </View>
      <View style={styles.row}>
        <Tile type="IMAGE" imageSource={picture} message="Picture" />
        <Tile type="THUMBNAIL" imageSource={picture} size={{ width: 124, height: 96 }} message="Thumbnail" />
      </View>
    </Sample>
    <Sample of={AnimatedImage}>
      <AnimatedImage images={[picture, pictureAgain]} style={styles.picture} />
    </Sample>
  </>
);

/**
 * The warning boxes share one text, so the differences between them come from their flags.
 */
export const BadgesSection = () => (
  <>
    <Sample of={Badge}>
      <View style={styles.row}>
        <Badge>
          <BadgeText>{texts.badge}</BadgeText>
        </Badge>
        <Badge color="sapphire">
          <BadgeText>{texts.badge}</BadgeText>
        </Badge>
      </View>
    </Sample>
    <Sample of={FeatureWrapper}>
      <View style={styles.row}>
        <FeatureWrapper>
          <Icon type="CLOCK" size="SMALL" />
          <FeatureText>{texts.feature}</FeatureText>
        </FeatureWrapper>
      </View>
    </Sample>
    <Sample of={WarningBox}>
      <WarningBox text={LONG} />
      <WarningBox text={LONG} isTip showIcon />
      <WarningBox text={LONG} isImportant isMedium />
      <WarningBox text={LONG} isSapphire showIconRight icon="CLOCK" />
      <WarningBox text={LONG} isSmall noTitle isCranberry />
    </Sample>
  </>
);

/**
 * Given to the first two steps only; the third goes without, so the lists also show a step that
 * has no prefix.
 */
const prefix = { id: "kit.step", defaultMessage: "Step" };
/**
 * Each step leaves out something else: the second has no title but a link action, and the third
 * has a component in place of a subtitle. `CustomContent` is a component, not an element, and
 * being defined out here it stays the same function between renders; one created during rendering
 * would be a new type each time, and React would mount its content afresh.
 */
const steps = [
  { title: "Open the box", subtitle: LONG, a11yIndexPrefix: prefix },
  { subtitle: "Read **more** about it", linkAction: () => {}, a11yIndexPrefix: prefix },
  { title: "Close the box", CustomContent: () => <Badge /> },
];

/**
 * Both ordered lists get the same `steps`, so `qaName` is what tells them apart by name.
 */
export const ListsSection = () => (
  <>
    <Sample of={OrderedList}>
      <OrderedList items={steps} qaName="dark" />
      <OrderedList items={steps} isLight qaName="light" />
    </Sample>
    <Sample of={UnorderedList}>
      <UnorderedList items={["One line", LONG]} scrollEnabled={false} />
      <UnorderedList items={["One line", LONG]} isSmall addBottomLinePadding />
    </Sample>
  </>
);

/**
 * Made once while the module loads, so `MovementSection` passes the same tooltip object at each
 * render. `LONG` must be defined before this call.
 */
const tip = createTooltip({
  id: "kit",
  title: { id: "kit.tip", defaultMessage: "A tip" },
  content: { id: "kit.tip-content", defaultMessage: LONG },
});

/**
 * Toggling `isVisible` leaves the text inside `Fade` as its child and changes only the prop, which
 * leaves the showing and hiding to `Fade`.
 */
export function MovementSection() {
  const [isVisible, setIsVisible] = useState(true);
  // The section owns this flag and the cell asks for a change through `close`. If `close` didn't
  // set it back to false, the next press on the button would set true over true, and React would
  // see no change.
  const [isTipOpen, setIsTipOpen] = useState(false);
  return (
    <>
      <Sample of={Fade}>
        <View style={styles.row}>
          <Toggle active={isVisible} onPress={setIsVisible} a11yMessage="Fade" />
          <Fade isVisible={isVisible}>
            <TextMedium3>{texts.fade}</TextMedium3>
          </Fade>
        </View>
      </Sample>
      <Sample of={[GuideElementCell, Tooltip, TipBody]}>
        <GuideElementCell tooltip={tip} visible={isTipOpen} close={() => setIsTipOpen(false)}>
          <Button message="Show a tip" onPress={() => setIsTipOpen(true)} />
        </GuideElementCell>
      </Sample>
    </>
  );
}

/**
 * `flexWrap` moves samples that don't fit onto a further line; without it a long row would run
 * past the card, which hides its overflow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: size.ss6 },
  picture: { width: 66, height: 48 },
});
