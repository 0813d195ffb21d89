/**
 * Sorts a list that mostly differs from the one before in a few items, which keep their places. A large home is sorted
 * anew only when its order may change.
 */
export function createSorter<Item extends { id: string }>(compare: (a: Item, b: Item) => number) {
  let before: readonly Item[] = [];
  let order: readonly number[] = [];

  const standsAlike = (item: Item, place: number) => {
    const last = before[place];
    return item === last || (item.id === last?.id && compare(item, last) === 0);
  };

  return (items: readonly Item[]): Item[] => {
    if (items.length !== before.length || !items.every(standsAlike)) {
      order = items
        .map((item, place) => ({ item, place }))
        .sort((a, b) => compare(a.item, b.item))
        .map(({ place }) => place);
    }
    before = items;
    return order.flatMap((place) => items[place] ?? []);
  };
}
