/*
 * Lays out the row components in three exported groups: text rows, rows with a choice, and the
 * rows of settings and lists. The first group has no state, and its presses go to a function that
 * does nothing. The two others hold one boolean each, which drives many rows at once, so a press
 * on one row shows in others too. Many rows carry their own component name as text, so a row on
 * the page can be traced back to its component. Long texts and disabled forms stand next to the
 * plain ones for comparison.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { CellAdvance, CellControl } from "@/components/base-cell/advance-cell";
import { BaseCell, KEYLINE_ENUM } from "@/components/base-cell/base-cell";
import * as CellMultiChoice from "@/components/base-cell/multi-choice";
import { CellSingleChoice } from "@/components/base-cell/single-choice";
import { CellSkeleton } from "@/components/base-cell/skeleton-cell";
import { TextCell } from "@/components/base-cell/text-cell";
import * as CellText from "@/components/base-cell/text-layouts";
import * as CellToggle from "@/components/base-cell/toggle-cells";
import { CardCell } from "@/components/cell/card-cell";
import * as CardTall from "@/components/cell/card-tall";
import { Cell } from "@/components/cell/cell";
import { CellIcon } from "@/components/cell/cell-parts";
import { CellSectionTitle } from "@/components/cell/cell-section-title";
import { SingleLineCheck, SingleLineRadio, SingleLineToggle } from "@/components/cell/choice-rows";
import { LearningModeCircle } from "@/components/cell/learning-mode-circle";
import { DualLine, DualLineIcon, SingleLine, SingleLineIcon } from "@/components/cell/line-rows";
import { MiddleShortenedText } from "@/components/cell/middle-shortened-text";
import { PictureRow } from "@/components/cell/picture-row";
import { DualLineRightText, TwoColumnsText } from "@/components/cell/right-text-rows";
import { Selection, SelectionSupport } from "@/components/cell/selection-rows";
import {
  CellEventIcon,
  CellPlaceholderSingleIcon,
  CellTextImage,
  TextRow,
} from "@/components/cell/text-rows";
import { Placeholder } from "@/components/thumbnail/thumbnail";
import { Icon } from "@/icons/icon";
import { ImageUrlCache } from "@/storage/image-url-cache";
import { TextMedium2 } from "@/theme/text";
import { size, theme } from "@/theme/theme";
import { picture, pictureAgain } from "./pictures";
import { Sample } from "./sample";

// Starts the load while the module is evaluated, ahead of the first row. `void` says that the
// result is dropped on purpose, so rows may render while the load still runs. The module with the
// whole screens makes the same call and the page imports both, so `load` has to bear being called
// more than once.
void ImageUrlCache.load();

/**
 * About 80 characters, put in as title, subtitle, body or value wherever a row has to wrap or
 * shorten its text. Keep it longer than the widest row on show, or those samples would look just
 * like the short ones and show nothing about overflow.
 */
const LONG = "A text that is much longer than a row of a small phone is wide, whatever its size";
/**
 * A message descriptor with two marked pieces, for the body of `TitleLongBodyIcon`. Other rows
 * with a long body get the plain string `LONG`, so the samples cover both kinds of body. The id
 * must differ from that of `link`, since an id stands for one text.
 */
const body = { id: "kit.body", defaultMessage: "Some words are **bold** and some are **not**" };
/**
 * The marked piece at the end is the part to be shown as the link in `IconTitleLongBodyLink`. The
 * row gets a single `onPress`, and no address stands in the message, so what a press does is up to
 * that handler.
 */
const link = { id: "kit.link", defaultMessage: "There is more to read **on this page**" };
/**
 * Words that go in as children, between the tags, where the other texts of these rows go in as
 * properties. `heading` fills the section title; `sticker` and `content` belong to the last
 * `CardCell`.
 */
const texts = { heading: "CellSectionTitle", sticker: "Sticker", content: "Its own content" };
/**
 * Stands in wherever a row takes a handler but the sample has nothing to do. Rows that get it show
 * their form with a handler; some, such as `SectionTitle` and the row with the badge, get none. It
 * is a single function, so its identity stays the same from one render to the next.
 */
const press = () => {};

/** Every layout of `CellText`, by its name. */
export const CellTextSection = () => (
  <Sample of={[CellText, TextCell, BaseCell]} title="CellText">
    <View style={styles.list}>
      <CellText.SectionTitle title="SectionTitle" />
      <CellText.Title title="Title" onPress={press} />
      <CellText.TitleIcon title="TitleIcon" icon="FORWARD" icon2="INFO" onPress={press} />
      <CellText.TitleLabel title="TitleLabel" label="Label" onPress={press} />
      <CellText.TitleLabel title="TitleLabel, disabled" label="Label" onPress={press} isDisabled />
      <CellText.TitleLabelIcon title="TitleLabelIcon" label="Label" icon="FORWARD" onPress={press} />
      <CellText.TitleLongBodyIcon title="TitleLongBodyIcon" body={body} icon="FORWARD" onPress={press} />
      <CellText.TitleSubIcon title="TitleSubIcon" subtitle="Subtitle" icon="FORWARD" onPress={press} />
      <CellText.RenderTitle title="RenderTitle" imageSource={picture} onPress={press} keyline="FULL" />
      <CellText.RenderTitleIconSubIcon
        title="RenderTitleIconSubIcon"
        subtitle="Subtitle"
        icon="INFO"
        icon2="FORWARD"
        imageSource={picture}
        onPress={press}
      />
      <CellText.IconTitle title="IconTitle" icon="HOME" iconColor={theme.colors.sapphire} onPress={press} />
      <CellText.IconTitleIcon
        title="IconTitleIcon"
        icon="HOME"
        icon2="INFO"
        icon2OnPress={press}
        onPress={press}
      />
      <CellText.IconTitleLabel title="IconTitleLabel" icon="HOME" label="Label" onPress={press} />
      <CellText.IconTitleLongBody title="IconTitleLongBody" icon="INFO" body={LONG} onPress={press} />
      <CellText.IconTitleLongBodyLink title="IconTitleLongBodyLink" icon="INFO" body={link} onPress={press} />
      <CellText.IconTitleLongBodyIcon
        title="IconTitleLongBodyIcon"
        icon="INFO"
        body={LONG}
        icon2="FORWARD"
        onPress={press}
      />
      <CellText.IconTitleSubIcon
        title="IconTitleSubIcon"
        subtitle="Subtitle"
        icon="HEATING"
        icon2="FORWARD"
        onPress={press}
      />
      <CellText.IconTitleSubIcon
        title={LONG}
        subtitle={LONG}
        icon="HEATING"
        icon2="FORWARD"
        onPress={press}
      />
      <CellText.ThumbnailTitle title="ThumbnailTitle" source={picture} onPress={press} />
      <CellText.ThumbnailTitleSubIcon
        title="ThumbnailTitleSubIcon"
        subtitle="Subtitle"
        source={{ uri: pictureAgain }}
        icon2="FORWARD"
        onPress={press}
      />
      <CellText.ThumbnailSetTitleSubIcon
        title="ThumbnailSetTitleSubIcon"
        subtitle="Subtitle"
        profiles={[{ name: "Ada" }, { name: "Ben" }, { name: "Cleo" }]}
        icon2="FORWARD"
        onPress={press}
      />
      <CellText.AvatarTitleIcon
        title="AvatarTitleIcon"
        imageSource={picture}
        icon="FORWARD"
        onPress={press}
      />
      <CellText.IconTitleSubIconBadge
        title="IconTitleSubIconBadge"
        subtitle="Subtitle"
        icon="HOME"
        badge="New"
        circleBorder
        withTextSpacer
        keyline={KEYLINE_ENUM.BLANK}
      />
    </View>
  </Sample>
);

/** Rows with a checkbox, a radio button or a toggle, which work. */
export function ChoiceCellsSection() {
  // One boolean for the whole section. It starts as true, so all the checkboxes begin checked, and
  // a press on one that is enabled clears them all. The two single choices get `isOn` and its
  // opposite, so exactly one of them is selected at any time, and pressing either moves the
  // selection to the other. The row that is out of reach has no handler but still follows the
  // state.
  const [isOn, setIsOn] = useState(true);
  // The updater form works from the latest state and not from the value of this render. Two
  // presses before the next render so go from on to off and back to on, where `setIsOn(!isOn)`
  // would set off twice. It takes no arguments, so whatever a row passes to its handler is
  // ignored, and it fits rows with different handler types.
  const flip = () => setIsOn((was) => !was);
  // What the checkbox rows have in common. It is spread first in each row, so a property written
  // after it would win over the shared one. It is built again at every render, because it has to
  // carry the current `isOn`.
  const row = { isChecked: isOn, onPress: flip };
  // Where a sample is about a whole module, as with `CellMultiChoice` and `CellToggle`, the
  // imported namespace goes in as `of`, and a title is given beside it. The two items of
  // `CellControl` get opposite states: at the start "Heating" is active and "Hot water" is not,
  // and a press swaps them, whichever item it was, because `flip` does not look at its arguments.
  // The toggle called busy is disabled but moves along when the one above it is pressed. The
  // skeletons depend on no state at all.
  return (
    <>
      <Sample of={CellMultiChoice} title="CellMultiChoice">
        <View style={styles.list}>
          <CellMultiChoice.Title {...row} title="Title" />
          <CellMultiChoice.IconTitle {...row} title="IconTitle" icon="HOME" />
          <CellMultiChoice.IconTitleSub
            {...row}
            title="IconTitleSub"
            subtitle="Subtitle"
            icon="HOME"
            isDisabled
          />
          <CellMultiChoice.RenderTitle {...row} title="RenderTitle" imageSource={picture} />
          <CellMultiChoice.ThumbnailTitle {...row} title="ThumbnailTitle" source={picture} />
          <CellMultiChoice.ThumbnailTitleSub
            {...row}
            title="ThumbnailTitleSub"
            subtitle="Subtitle"
            source={picture}
          />
          <CellMultiChoice.UserTitle {...row} title="UserTitle" />
        </View>
      </Sample>
      <Sample of={CellSingleChoice}>
        <View style={styles.list}>
          <CellSingleChoice text="CellSingleChoice" isSelected={isOn} onPress={flip} />
          <CellSingleChoice text="As a title" isSelected={!isOn} onPress={flip} badge="New" isTitle />
          <CellSingleChoice text="Out of reach" isSelected={isOn} isTouchDisabled />
        </View>
      </Sample>
      <Sample of={CellToggle} title="CellToggle">
        <View style={styles.list}>
          <CellToggle.MultiLine title="MultiLine" body={LONG} isActive={isOn} onPress={flip} />
          <CellToggle.MultiLine
            title="MultiLine, busy"
            body="Body"
            isActive={isOn}
            onPress={flip}
            isDisabled
          />
        </View>
      </Sample>
      <Sample of={CellAdvance}>
        <View style={styles.list}>
          <CellAdvance text="CellAdvance" active onPress={press} />
          <CellAdvance text="CellAdvance, inactive" />
          <CellControl
            items={[
              { icon: "HEATING", text: "Heating", active: isOn },
              { icon: "HOT_WATER", text: "Hot water", active: !isOn },
            ]}
            onPress={flip}
          />
        </View>
      </Sample>
      <Sample of={CellSkeleton}>
        <View style={styles.list}>
          <CellSkeleton />
          <CellSkeleton isSmall />
        </View>
      </Sample>
    </>
  );
}

/** The rows of settings and lists. */
export function CellSection() {
  // Separate from the state of the choice section, so presses there do not show here. The setter
  // itself goes to the rows as their handler, which means that a row has to call it with the new
  // value: while this is true, a press on the toggle must pass false. A handler that came with an
  // event or with nothing would not fit here; use a flipping function as in the section above for
  // such a row.
  const [isOn, setIsOn] = useState(true);
  // The variants are chosen to show the limits of a row. The value with "From here" and "to here"
  // around the long text has a known start and end, so it is plain to see when only its middle is
  // cut. `truncated="2/1"` gives the label two parts of the width and the value one. One
  // `CellTextImage` has no picture and shows its fallback. The three cards cover an `iconRight`
  // that is left out, one with a handler of its own, and an explicit null. The radio, checkbox and
  // toggle rows share `isOn`, including the disabled ones.
  return (
    <>
      <Sample of={CellSectionTitle}>
        <View style={styles.list}>
          <CellSectionTitle>{texts.heading}</CellSectionTitle>
        </View>
      </Sample>
      <Sample of={SingleLineRadio}>
        <View style={styles.list}>
          <SingleLineRadio text="SingleLineRadio" icon="HOME" isActive={isOn} onValueChange={setIsOn} />
          <SingleLineRadio
            text="SingleLineRadio, disabled"
            isActive={isOn}
            onValueChange={setIsOn}
            isDisabled
          />
          <SingleLineCheck text="SingleLineCheck" isCheckBoxActive={isOn} onValueChange={setIsOn} />
          <SingleLineCheck
            text="SingleLineCheck"
            subtext="Subtext"
            subtextIcon="INFO"
            icon="HOME"
            isCheckBoxActive={isOn}
            onValueChange={setIsOn}
            isDisabled
          />
          <SingleLineToggle text="SingleLineToggle" icon="HOME" isToggleActive={isOn} onPress={setIsOn} />
          <SingleLineToggle
            text="SingleLineToggle, busy"
            isToggleActive={isOn}
            onPress={setIsOn}
            isDisabled
          />
        </View>
      </Sample>
      <Sample of={[Selection, MiddleShortenedText]}>
        <View style={styles.list}>
          <Selection label="Selection" value="Value" onPress={press} />
          <Selection label="Selection" value={`From here ${LONG} to here`} onPress={press} />
          <Selection label="Two thirds for the label" value={LONG} truncated="2/1" onPress={press} />
          <SelectionSupport
            label="SelectionSupport"
            value="Value"
            icon="HOME"
            supportText={LONG}
            onPress={press}
          />
          <SelectionSupport label="On one line" value="Value" supportText={LONG} singleLine onPress={press} />
        </View>
      </Sample>
      <Sample of={SingleLine}>
        <View style={styles.list}>
          <SingleLine text="SingleLine" onPress={press} />
          <SingleLine text="SingleLine, light" isLight onPress={press} />
          <SingleLineIcon text="SingleLineIcon" icon="LIGHT" onPress={press} />
          <SingleLineIcon text="SingleLineIcon, right" icon="FORWARD" iconPosition="RIGHT" onPress={press} />
          <DualLine text="DualLine" subtext="Subtext" hasArrow onPress={press} />
          <DualLine text="DualLine, compact" subtext={LONG} isCompact hasArrow onPress={press} />
          <DualLineIcon text="DualLineIcon" subtext="Subtext" icon="HEATING" hasArrow onPress={press} />
          <DualLineIcon
            text="DualLineIcon, large"
            subtext={LONG}
            icon="HEATING"
            horizontalIconPosition="RIGHT"
            verticalIconPosition="TOP"
            isLarge
            onPress={press}
          />
        </View>
      </Sample>
      <Sample of={PictureRow}>
        <PictureRow
          picture={<Icon type="HOME" size="LARGE" />}
          title="PictureRow"
          description={{ id: "kit.picture-row", defaultMessage: LONG }}
          qa={["kit", "picture-row"]}
          onPress={press}
        />
      </Sample>
      <Sample of={[DualLineRightText, LearningModeCircle]}>
        <View style={styles.list}>
          <TwoColumnsText text="TwoColumnsText" subtext="Subtext" rightText="12.50" hasKeyline />
          <DualLineRightText
            text="DualLineRightText"
            subtext="Subtext"
            rightText="7.50 kWh"
            leftIcon="HOME_V2"
            onPress={press}
            hasArrow
            hasKeyline
          />
          <DualLineRightText text="DualLineRightText, learning" leftIcon="CHARGING" learning />
        </View>
      </Sample>
      <Sample of={TextRow}>
        <View style={styles.list}>
          <TextRow text="TextRow" subtext="Subtext" />
          <CellTextImage text="CellTextImage" imageSource={picture} hasRoundImage />
          <CellTextImage text="CellTextImage, no picture" fallbackImageComponent={<Placeholder />} />
          <CellEventIcon
            title="CellEventIcon"
            subtitle="Subtitle"
            icon="HOME"
            iconBorderColor={theme.colors.sapphire}
            rightIcon="FORWARD"
            onPress={press}
          />
          <CellPlaceholderSingleIcon iconType="CIRCLE_FILLED" />
          <CellPlaceholderSingleIcon iconType="CIRCLE_FILLED" flipLayout />
        </View>
      </Sample>
      <Sample of={[Cell, CellIcon]}>
        <View style={styles.list}>
          <Cell onPress={press}>
            <Cell.Image imageSource={picture} paddingRight />
            <Cell.SpaceBetween>
              <Cell.Text text="Pieces of a Cell" />
              <Cell.Badge text="Beta" />
            </Cell.SpaceBetween>
          </Cell>
        </View>
      </Sample>
      <Sample of={CardCell}>
        <View style={styles.cards}>
          <CardCell text="CardCell" subtext={LONG} iconLeft="HEATING" onPress={press} />
          <CardCell
            text="With a button"
            iconLeft="HOME"
            iconRight="OVERFLOW"
            iconRightPress={press}
            onPress={press}
          />
          <CardCell
            text="With content"
            subtext="And a colour"
            iconLeft="HOME"
            iconRight={null}
            backgroundColor={theme.colors.chalk}
            cellColour={theme.colors.sapphire}
            sticker={<TextMedium2>{texts.sticker}</TextMedium2>}
            onPress={press}
          >
            <TextMedium2 style={styles.content}>{texts.content}</TextMedium2>
          </CardCell>
        </View>
      </Sample>
      <Sample of={CardTall.Render} title="CardTall">
        <CardTall.Render source={<Icon type="HEATING" size="XLARGE" />} text={LONG} onPress={press} />
      </Sample>
    </>
  );
}

/**
 * The negative margin lets a list reach further out by `size.ss6` on the left and right, but not
 * above or below. `PictureRow` and the tall card stand outside such a list and keep the width that
 * their sample gives them. The object is declared after the components that use it, which works
 * because they read it only when they render, after the module has been evaluated.
 */
const styles = StyleSheet.create({
  list: { marginHorizontal: -size.ss6 },
  cards: { gap: size.ss2 },
  content: { paddingBottom: size.ss8 },
});
