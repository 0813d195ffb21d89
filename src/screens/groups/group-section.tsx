import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { SingleLineCheck } from "@/components/cell/choice-rows";
import { FormRows } from "@/components/form/form-page";
import { RowsInTurn } from "@/components/list/rows-in-turn";
import type { IconType } from "@/icons/glyphs";
import { typeNames } from "@/nodes/profile";
import { compareNames } from "@/texts/compare-names";
import type { MessageDescriptor } from "@/texts/messages";
import { TextMedium4, TextRegular3 } from "@/theme/text";
import { size } from "@/theme/theme";

/** A light or valve as it can be put into a group. */
export interface EditorItem {
  id: string;
  type: string;
  props: { model?: string; online?: boolean };
  state: { name?: string };
  /** Whether it is a member. */
  include?: boolean;
}

const SIREN = "SIREN001";

function iconOf({ type, props }: EditorItem): IconType {
  if (type === typeNames.TRV) return "TRV";
  return props.model === SIREN ? "SIREN" : "LIGHT";
}

export const Body = ({ children }: { children: ReactNode | MessageDescriptor }) => (
  <TextRegular3>{children}</TextRegular3>
);

const compareItems = (a: EditorItem, b: EditorItem) => compareNames(a.state.name ?? "", b.state.name ?? "");

interface GroupSectionProps {
  title: MessageDescriptor;
  description?: MessageDescriptor;
  items: readonly EditorItem[];
  isDisabled: boolean;
  onPress: (item: EditorItem) => void;
}

/** What can be ticked to be a member of a group. */
export const GroupSection = ({ title, description, items, isDisabled, onPress }: GroupSectionProps) => (
  <View>
    <View style={styles.head}>
      <TextMedium4 role="heading">{title}</TextMedium4>
      {description && <Body>{description}</Body>}
    </View>
    <FormRows>
      <RowsInTurn items={items.toSorted(compareItems)} rowHeight={56}>
        {(item) => (
          <SingleLineCheck
            key={item.id}
            text={item.state.name}
            icon={iconOf(item)}
            isCheckBoxActive={item.include ?? false}
            isDisabled={isDisabled}
            onValueChange={() => onPress(item)}
          />
        )}
      </RowsInTurn>
    </FormRows>
  </View>
);

const styles = StyleSheet.create({ head: { gap: size.ss3, paddingVertical: size.ss5 } });
