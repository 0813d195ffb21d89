import { useContext, useState } from "react";
import { type LayoutChangeEvent, View } from "react-native";
import { getSizeWithOffset, TextSizeOffset } from "@/theme/text";
import { size } from "@/theme/theme";
import { ProductBlock } from "./product-block";
import { LEAST_HEIGHT } from "./product-block-template";

/** Of a row with one line for its name and one for its state. */
function getUsualHeight(textSizeOffset: number): number {
  const [name, state] = [getSizeWithOffset(3, textSizeOffset), getSizeWithOffset(2, textSizeOffset)];
  return Math.max(LEAST_HEIGHT, name.lineHeight + size.ss1 + state.lineHeight + 2 * size.ss4);
}

/** The rows of the list, which knows from them how long it is: also the far ones have their place before they are drawn. */
export function useRows(ids: readonly string[]) {
  const usual = getUsualHeight(useContext(TextSizeOffset));
  const [heights] = useState(() => new Map<string, number>());
  const [renderItem] = useState(() => ({ item }: { item: string }) => (
    <View onLayout={({ nativeEvent }: LayoutChangeEvent) => heights.set(item, nativeEvent.layout.height)}>
      <ProductBlock id={item} />
    </View>
  ));
  const heightOf = (id = "") => heights.get(id) ?? usual;
  return {
    renderItem,
    getItemLayout: (_: unknown, index: number) => ({
      index,
      length: heightOf(ids[index]),
      offset: ids.slice(0, index).reduce((sum, id) => sum + heightOf(id), 0),
    }),
  };
}
