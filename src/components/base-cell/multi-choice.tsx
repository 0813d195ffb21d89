import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { getA11yQAProps } from "@/components/accessibility/a11y-props";
import { type ImageSource, PictureView } from "@/components/cached-image/picture-view";
import { ProfileThumbnail } from "@/components/profile-thumbnail/profile-thumbnail";
import { Checkbox } from "@/components/selection/checkbox";
import { Thumbnail } from "@/components/thumbnail/thumbnail";
import type { IconType } from "@/icons/glyphs";
import { Icon } from "@/icons/icon";
import type { MessageDescriptor } from "@/texts/messages";
import { BaseCell, type RowProps } from "./base-cell";
import { EveningTextRegular3, TwoLines } from "./cell-texts";
import { RowItems, rowHeights } from "./text-cell";

// Rows with a checkbox, of which several may be ticked. Screens import them all as `CellMultiChoice`.

interface ChoiceProps extends Pick<RowProps, "keyline" | "accessible" | "a11yMessage" | "a11yHint"> {
  title?: string | MessageDescriptor;
  isChecked: boolean;
  onPress?: () => void;
  isDisabled?: boolean;
  qaName?: string;
}

interface ChoiceRowProps extends Omit<ChoiceProps, "title"> {
  isTall?: boolean;
  left?: ReactNode;
  children: ReactNode;
}

function ChoiceRow({ isChecked, isTall = false, left, children, ...row }: ChoiceRowProps) {
  const { onPress, isDisabled = false } = row;
  return (
    <BaseCell
      {...row}
      disabledOpacity={isDisabled ? 0.5 : undefined}
      a11yRole="checkbox"
      a11yState={{ checked: isChecked, disabled: isDisabled }}
    >
      <RowItems
        style={isTall ? rowHeights.tall : rowHeights.oneLine}
        left={left}
        right={
          <Checkbox value={isChecked} onValueChange={onPress} isDisabled={isDisabled} accessible={false} />
        }
      >
        {children}
      </RowItems>
    </BaseCell>
  );
}

const PlainTitle = ({ title }: Pick<ChoiceProps, "title">) => (
  <EveningTextRegular3>{title}</EveningTextRegular3>
);

const NamedTitle = ({ title, qaName }: Pick<ChoiceProps, "title" | "qaName">) => (
  <EveningTextRegular3 {...getA11yQAProps(qaName ? `${qaName}-title` : "cell-multichoice.title")}>
    {title}
  </EveningTextRegular3>
);

interface IconProps {
  icon: IconType;
}
interface SubtitleProps {
  subtitle?: string | MessageDescriptor;
}

export const Title = ({ title, ...row }: ChoiceProps) => (
  <ChoiceRow {...row}>
    <PlainTitle title={title} />
  </ChoiceRow>
);

export const IconTitle = ({ icon, title, ...row }: ChoiceProps & IconProps) => (
  <ChoiceRow {...row} left={<Icon type={icon} />}>
    <NamedTitle title={title} qaName={row.qaName} />
  </ChoiceRow>
);

export const IconTitleSub = ({ icon, title, subtitle, ...row }: ChoiceProps & IconProps & SubtitleProps) => (
  <ChoiceRow {...row} left={<Icon type={icon} />}>
    <TwoLines title={title} subtitle={subtitle} />
  </ChoiceRow>
);

export const RenderTitle = ({ imageSource, title, ...row }: ChoiceProps & { imageSource: ImageSource }) => (
  <ChoiceRow
    {...row}
    isTall
    left={<PictureView source={imageSource} resizeMode="contain" style={styles.picture} />}
  >
    <PlainTitle title={title} />
  </ChoiceRow>
);

export const ThumbnailTitle = ({ source, title, ...row }: ChoiceProps & { source: ImageSource }) => (
  <ChoiceRow {...row} isTall left={<Thumbnail source={source} />}>
    <NamedTitle title={title} qaName={row.qaName} />
  </ChoiceRow>
);

type ThumbnailTitleSubProps = ChoiceProps & SubtitleProps & { source: ImageSource };

export const ThumbnailTitleSub = ({ source, title, subtitle, ...row }: ThumbnailTitleSubProps) => (
  <ChoiceRow {...row} isTall left={<Thumbnail source={source} />}>
    <TwoLines title={title} subtitle={subtitle} />
  </ChoiceRow>
);

interface UserTitleProps extends ChoiceProps {
  title?: string;
  /** The address of the person's picture. */
  imageSource?: string;
}

export const UserTitle = ({ imageSource, title, ...row }: UserTitleProps) => (
  <ChoiceRow {...row} isTall left={<ProfileThumbnail imageUrl={imageSource} name={title} />}>
    <PlainTitle title={title} />
  </ChoiceRow>
);

const styles = StyleSheet.create({ picture: { width: 48, height: 48 } });
