import { useEffect, useRef, useState } from "react";
import { ScrollView } from "react-native";
import { a11yMessages } from "@/components/accessibility/a11y-messages";
import { SingleLineCheck } from "@/components/cell/choice-rows";
import { RowsInTurn } from "@/components/list/rows-in-turn";
import { Container } from "@/components/screen/screen";
import { Header } from "@/components/screen/screen-header";
import { WidthContainer } from "@/components/screen/width-container";
import type { MimicItem } from "@/state/mimic-mode/actions";
import { bulbPickerMessages as messages } from "./messages";

/** A light or a group of lights, as the picker shows it. */
export interface PickedBulb extends MimicItem {
  state: { name?: string };
  isGroup?: boolean;
}

interface BulbPickerProps {
  bulbs: readonly PickedBulb[];
  /** Gets the edited list as the user leaves. */
  onBulbChange?: (edited: { items: readonly PickedBulb[] }) => void;
}

/** Lets the user choose the lights that take part in mimic mode. At least one does. */
export function BulbPicker({ bulbs, onBulbChange }: BulbPickerProps) {
  const [items, setItems] = useState(bulbs);
  const leave = useRef(() => {});
  leave.current = () =>
    onBulbChange?.({
      items: items.filter(({ id, include }) => bulbs.find((other) => other.id === id)?.include !== include),
    });
  useEffect(() => () => leave.current(), []);
  const choose = (id: string, include: boolean) => {
    const next = items.map((item) => (item.id === id ? { ...item, include } : item));
    if (next.some((item) => item.include)) setItems(next);
  };
  return (
    <Container>
      <Header title={messages.selectLightsTitle} hideSettings a11yFocusOnTitle />
      <ScrollView>
        <WidthContainer>
          <RowsInTurn items={items} rowHeight={56}>
            {({ id, state, isGroup, include }) => (
              <SingleLineCheck
                key={id}
                text={state.name}
                icon={isGroup ? "GROUP_CONTROL" : "LIGHT"}
                isCheckBoxActive={include}
                onValueChange={(isWanted) => choose(id, isWanted)}
                hasKeyline={false}
                a11yMessage={[state.name, include && a11yMessages.a11ySelected]}
                a11yHint={include ? a11yMessages.a11yDoubleTapUnselect : a11yMessages.a11yDoubleTapSelect}
              />
            )}
          </RowsInTurn>
        </WidthContainer>
      </ScrollView>
    </Container>
  );
}
