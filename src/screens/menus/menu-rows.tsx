import { useDispatch } from "react-redux";
import { ItemContainer } from "@/parts/navigation-menu/item-container";
import { MenuButton } from "@/parts/navigation-menu/menu-button";
import type { MenuItemDefinition } from "@/parts/navigation-menu/menu-item";

interface MenuRowsProps<Values> {
  items: readonly MenuItemDefinition<Values>[];
  /** What the rows' actions may need to know. */
  values: Values;
  /** Called before a row's own action. */
  onPressItem?: (item: MenuItemDefinition<Values>) => void;
}

export function MenuRows<Values>({ items, values, onPressItem }: MenuRowsProps<Values>) {
  const dispatch = useDispatch();
  const press = (item: MenuItemDefinition<Values>) => {
    onPressItem?.(item);
    item.onPress?.(dispatch, values);
  };
  return items.map((item) => (
    <ItemContainer key={item.id}>
      <MenuButton
        messageId={item.id}
        icon={item.icon}
        rightIcon={item.rightIcon}
        isDisabled={item.isDisabled === true}
        isPrimary
        hasSubItems={item.screen !== undefined}
        noPadding
        onPress={() => press(item)}
      />
    </ItemContainer>
  ));
}
