/*
 * Builds two pages about saved carbon, one for the home and one for the community, on a shared
 * layout. Each page reads its own figures from the store, reports its view for tracking, and hands
 * the layout a picture, a counter, a description and a list of equivalents. The layout sets these
 * in one scrolling column and makes a row of each equivalent that has words. A link to an
 * explanation, whose address comes from the config, closes the column.
 */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useTrackView } from "@/components/analytics/use-track-view";
import { BaseCell, KEYLINE_ENUM } from "@/components/base-cell/base-cell";
import { RowItems } from "@/components/base-cell/text-cell";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import { Cell } from "@/components/cell/cell";
import { WidthContainer } from "@/components/screen/width-container";
import { TextWithBold } from "@/components/text/text-with-bold";
import { Canvas } from "@/icons/canvas";
import { Icon } from "@/icons/icon";
import { openLink } from "@/phone/open-link";
import { type Equivalence, getCommunitySavings, getPersonalSavings } from "@/state/carbon-savings/selectors";
import { SCREEN_NAME_COMMUNITY_IMPACT, SCREEN_NAME_YOUR_IMPACT } from "@/state/carbon-savings/tracking";
import { getConfig } from "@/state/config/selectors";
import { useStored } from "@/state/use-stored";
import { css } from "@/theme/browser-styles";
import { TextBold3, TextMedium3, TextRegular2, TextRegular3 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { CommunityCO2Saved, YourCO2Saved } from "./co2-saved";
import communityPicture from "./community.svg";
import { EquivalenceIconMap } from "./equivalence-pictures";
import householdPicture from "./household.svg";
import { carbonSavingsMessages as messages } from "./messages";

interface IconCellProps {
  /** The words between two "**" stand out. */
  title: string;
  description: string;
  /**
   * Key into EquivalenceIconMap. A key that the map lacks leaves the canvas empty, while the words
   * still show.
   */
  equivalence: string;
}

/** An everyday thing that does as much for the air. */
const IconCell = ({ title, description, equivalence }: IconCellProps) => (
  <BaseCell keyline={KEYLINE_ENUM.BLANK} accessible={false}>
    <RowItems
      left={
        <Canvas size={65} viewBox="0 0 64 64">
          {EquivalenceIconMap[equivalence]}
        </Canvas>
      }
      style={styles.equivalence}
    >
      <TextWithBold message={title} baseText={TextRegular3} activeText={TextBold3} />
      <TextRegular2 style={styles.description}>{description}</TextRegular2>
    </RowItems>
  </BaseCell>
);

function FAQLink() {
  // The fallback sits inside String, because String(undefined) would give the word "undefined" as
  // the address.
  const address = String(useStored(getConfig, "carbonSavings:faqURL") ?? "");
  return (
    <Cell
      hasKeyline={false}
      onPress={() => void openLink(address)}
      a11yMessage={messages.faqLinkTitle}
      a11yIgnoreHint
      qaName="heating-cost-tracker.status-text"
      style={styles.link}
    >
      <Icon type="INFO" />
      <TextMedium3 style={styles.linkText}>{messages.faqLinkTitle}</TextMedium3>
    </Cell>
  );
}

interface ImpactProps {
  picture: ImageSource;
  /**
   * Comes ready made from the page, since the two pages count with different components.
   */
  counter: ReactNode;
  description: ReactNode;
  /**
   * Shown in the given order. An entry without a summary or without a description gets no row.
   */
  equivalences: readonly Equivalence[];
}

/**
 * The defaults in the destructuring cover an equivalent with no text object at all: its summary is
 * then empty and it is skipped. With a string as its pattern, replace changes only the first
 * $saving, so "$saving cars" and 42 give "**42** cars", and TextWithBold takes the marks away and
 * sets the 42 in bold. The equivalence is also the React key, so it has to be unique within the
 * list.
 */
const Impact = ({ picture, counter, description, equivalences }: ImpactProps) => (
  <ScrollView showsVerticalScrollIndicator={false} style={styles.page}>
    <WidthContainer style={styles.column}>
      <PictureView source={picture} resizeMode="contain" style={styles.picture} />
      {counter}
      <View style={styles.text}>{description}</View>
      <View style={styles.separator} />
      <TextMedium3 role="heading" style={styles.text}>
        {messages.equivalentImpact}
      </TextMedium3>
      {equivalences.map(({ equivalence, text: { summary = "", desc = "" } = {}, savings }) =>
        summary && desc ? (
          <IconCell
            key={equivalence}
            title={summary.replace("$saving", `**${savings}**`)}
            description={desc}
            equivalence={equivalence}
          />
        ) : null,
      )}
      <FAQLink />
    </WidthContainer>
  </ScrollView>
);

/** What the home itself has saved. */
export function YourImpact() {
  // Only this page needs gbpp. It fills {savings} in the description, where the message itself
  // already holds the pound sign and the bold marks.
  const { gbpp, kgco2e, iconList } = useStored(getPersonalSavings);
  useTrackView(SCREEN_NAME_YOUR_IMPACT);
  return (
    <Impact
      picture={householdPicture}
      counter={<YourCO2Saved value={kgco2e} />}
      description={
        <TextWithBold
          message={messages.yourImpactDescription}
          values={{ savings: gbpp }}
          baseText={TextRegular3}
          activeText={TextBold3}
        />
      }
      equivalences={iconList}
    />
  );
}

/** What all homes have saved together. */
export function CommunityImpact() {
  // The community's description has no placeholder and no bold marks, so plain text is enough for
  // it.
  const { kgco2e, iconList } = useStored(getCommunitySavings);
  useTrackView(SCREEN_NAME_COMMUNITY_IMPACT);
  return (
    <Impact
      picture={communityPicture}
      counter={<CommunityCO2Saved value={kgco2e} />}
      description={<TextRegular3>{messages.communityImpactDescription}</TextRegular3>}
      equivalences={iconList}
    />
  );
}

/**
 * The picture keeps a ratio of 375 to 170, so at a width of 750 it is 340 high. The css part caps
 * that height at half the window, and resizeMode "contain" then fits the whole picture in instead
 * of cropping it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignSelf: "stretch" },
  column: { gap: size.ss6, paddingBottom: size.ss8 },
  picture: { width: "100%", aspectRatio: 375 / 170, ...css({ maxHeight: "50vh" }) },
  text: { paddingHorizontal: size.ss8 },
  separator: { height: 1, marginHorizontal: size.ss8, backgroundColor: theme.colors.stone },
  equivalence: { paddingVertical: size.ss2 },
  description: { color: theme.colors.evening },
  link: { gap: size.ss4 },
  linkText: { flexShrink: 1, textDecorationLine: "underline" },
});
