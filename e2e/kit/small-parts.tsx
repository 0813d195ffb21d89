import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { AnimatedImage } from "@/components/animated-image/animated-image";
import { Badge, BadgeText } from "@/components/badge/badge";
import { FeatureText, FeatureWrapper } from "@/components/badge/feature-label";
import { Fade } from "@/components/fade/fade";
import { OrderedList } from "@/components/list/ordered-list";
import { UnorderedList } from "@/components/list/unordered-list";
import { ProfileThumbnail, ProfileThumbnailSet } from "@/components/profile-thumbnail/profile-thumbnail";
import { Checkbox } from "@/components/selection/checkbox";
import { RadioButton } from "@/components/selection/radio-button";
import { Toggle } from "@/components/selection/toggle";
import { TextWithBold } from "@/components/text/text-with-bold";
import { Placeholder, Thumbnail, ThumbnailIcon } from "@/components/thumbnail/thumbnail";
import { WarningBox } from "@/components/warning-box/warning-box";
import { Icon } from "@/icons/icon";
import { TextMedium3 } from "@/theme/text";
import { size } from "@/theme/theme";
import { picture, pictureAgain } from "./pictures";

const LONG = "Keep both hubs powered on and connected while the change is going on, or it starts again.";

const texts = { badge: "New", feature: "Ready by 7:00", fade: "Fades in and out" };

export function SelectionControlsSection() {
  const [isOn, setIsOn] = useState(true);
  return (
    <View style={styles.row}>
      <Checkbox value={isOn} onValueChange={setIsOn} a11yMessage="Checkbox" />
      <Checkbox value={!isOn} onValueChange={(value) => setIsOn(!value)} a11yMessage="Other checkbox" />
      <Checkbox value={isOn} isDisabled />
      <RadioButton value={isOn} onValueChange={setIsOn} a11yMessage="Radio button" />
      <RadioButton value={!isOn} isTouchDisabled />
      <Toggle active={isOn} onPress={setIsOn} a11yMessage="Toggle" />
      <Toggle active={!isOn} onPress={(value) => setIsOn(!value)} padded={false} a11yMessage="Other toggle" />
      <Toggle active={isOn} isDisabled a11yMessage="Busy toggle" />
      <Toggle active={false} isDisabled a11yMessage="Busy toggle" />
    </View>
  );
}

export const ThumbnailsSection = () => (
  <View style={styles.row}>
    <Thumbnail source={picture} />
    <Thumbnail source={picture} size={{ width: 48, height: 48 }} />
    <Placeholder />
    <ThumbnailIcon>
      <Icon type="HOME" />
    </ThumbnailIcon>
    <ProfileThumbnail name="ada" />
    <ProfileThumbnail />
    <ProfileThumbnail imageUrl={picture} name="Ada" />
    <ProfileThumbnailSet profiles={[{ name: "Ada" }, { name: "Ben" }]} />
    <ProfileThumbnailSet profiles={[{ name: "Ada" }, { name: "Ben" }, { name: "Cleo" }]} />
  </View>
);

export const BadgesSection = () => (
  <View style={styles.row}>
    <Badge>
      <BadgeText>{texts.badge}</BadgeText>
    </Badge>
    <Badge color="sapphire">
      <BadgeText>{texts.badge}</BadgeText>
    </Badge>
    <FeatureWrapper>
      <Icon type="CLOCK" size="SMALL" />
      <FeatureText>{texts.feature}</FeatureText>
    </FeatureWrapper>
  </View>
);

export const WarningBoxesSection = () => (
  <View style={styles.column}>
    <WarningBox text={LONG} />
    <WarningBox text={LONG} isTip showIcon />
    <WarningBox text={LONG} isImportant isMedium />
    <WarningBox text={LONG} isSapphire showIconRight icon="CLOCK" />
    <WarningBox text={LONG} isSmall noTitle isCranberry />
  </View>
);

const bold = { id: "kit.bold", defaultMessage: "One word is **bold**" };
const prefix = { id: "kit.step", defaultMessage: "Step" };
const steps = [
  { title: "Open the box", subtitle: LONG, a11yIndexPrefix: prefix },
  { subtitle: "Read **more** about it", linkAction: () => {}, a11yIndexPrefix: prefix },
  { title: "Close the box", CustomContent: () => <Badge /> },
];

export const ListsSection = () => (
  <View style={styles.column}>
    <OrderedList items={steps} qaName="dark" />
    <OrderedList items={steps} isLight qaName="light" />
    <UnorderedList items={["One line", LONG]} scrollEnabled={false} />
    <UnorderedList items={["One line", LONG]} isSmall addBottomLinePadding />
    <TextWithBold message={bold} />
  </View>
);

export function MovementSection() {
  const [isVisible, setIsVisible] = useState(true);
  return (
    <View style={styles.row}>
      <AnimatedImage images={[picture, pictureAgain]} style={styles.picture} />
      <Toggle active={isVisible} onPress={setIsVisible} a11yMessage="Fade" />
      <Fade isVisible={isVisible}>
        <TextMedium3>{texts.fade}</TextMedium3>
      </Fade>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: size.ss6 },
  column: { gap: size.ss6 },
  picture: { width: 66, height: 48 },
});
