import { filledText, listOf, oneOf, record, type Shape, text, wholeNumber, withDefault } from "@/api/shapes";

/** The slots of a page. */
export const GROUP_SIZE = 7;
const SLOTS = Array.from({ length: GROUP_SIZE }, (_, slot) => slot);

export interface DashboardItem {
  /** The slot on its page. */
  position: number;
  /** A product's or a quick action's id. */
  id: string;
  type: "node";
}

export interface DashboardPage {
  position: number;
  items: DashboardItem[];
}

export const listModes = {
  TYPE: "type",
  INDIVIDUALLY: "individually",
  ALPHABETICALLY: "alphabetically",
} as const;
export type ListMode = (typeof listModes)[keyof typeof listModes];

/** How the user has ordered the list. */
export interface ListCustomisation {
  actions: string[];
  products: string[];
  deviceTypes: string[];
  productListMode: ListMode;
  actionsListMode: ListMode;
}

export const initialListState: ListCustomisation = {
  actions: [],
  products: [],
  deviceTypes: [],
  productListMode: listModes.TYPE,
  actionsListMode: listModes.ALPHABETICALLY,
};

/** What the user has made of the dashboard of one home, as the platform keeps it. */
export interface DashboardLayout {
  lastUpdated?: number;
  pages?: DashboardPage[];
  listCustomisation?: ListCustomisation;
}

/** The same of which some parts of the list's order may not be given. */
export type PartialLayout = Omit<DashboardLayout, "listCustomisation"> & {
  listCustomisation?: Partial<ListCustomisation>;
};

const ids = withDefault(listOf(text), []);
const listCustomisation: Shape<ListCustomisation> = record({
  actions: ids,
  products: ids,
  deviceTypes: ids,
  productListMode: withDefault(oneOf(...Object.values(listModes)), initialListState.productListMode),
  actionsListMode: withDefault(oneOf(...Object.values(listModes)), initialListState.actionsListMode),
});
const item: Shape<DashboardItem> = record({
  id: filledText,
  position: (value) => SLOTS.find((slot) => slot === wholeNumber(value)),
  type: withDefault(oneOf("node"), "node"),
});
const items = listOf(item);
const page: Shape<DashboardPage> = record({
  position: withDefault(wholeNumber, 0),
  // One without a readable item isn't empty. A home whose pages all are like that shows everything.
  items: (value) => (value === undefined ? [] : items(value)),
});

/** An item lies in one place, and a slot holds one item. */
function withoutDoubles(pages: readonly DashboardPage[]): DashboardPage[] {
  const taken = new Set<string>();
  const take = (key: string) => !taken.has(key) && taken.add(key);
  return pages.map(({ items, ...rest }, index) => ({
    ...rest,
    items: items.filter(({ id, position }) => take(id) && take(toPositionText(index, position))),
  }));
}

/** What was stored of a layout. */
export const dashboardLayout: Shape<DashboardLayout> = record(
  {},
  {
    lastUpdated: wholeNumber,
    pages: (value) => {
      const pages = listOf(page)(value);
      return pages && withoutDoubles(pages);
    },
    listCustomisation,
  },
);

/** The same with nothing left open. */
export type FullLayout = Required<Pick<DashboardLayout, "pages" | "listCustomisation">>;

interface WithId {
  id: string;
}

export interface HomeContent {
  products: readonly WithId[];
  /** The quick actions. */
  actions: readonly WithId[];
}

const toItem = (id: string, position: number): DashboardItem => ({ id, position, type: "node" });

/** A slot as a text: the page's place in the list, a colon, and the slot. */
const toPositionText = (page: number, slot: number) => `${page}:${slot}`;
const fromPositionText = (position: string) =>
  position.split(":").map(Number) as [page: number, slot: number];

/** Everything in its order, products first. */
export function defaultCustomisation(products: readonly WithId[], actions: readonly WithId[]) {
  const records = [...products, ...actions];
  const pages = Array.from({ length: Math.ceil(records.length / GROUP_SIZE) }, (_, position) => ({
    position,
    items: records
      .slice(position * GROUP_SIZE, (position + 1) * GROUP_SIZE)
      .map(({ id }, slot) => toItem(id, slot)),
  }));
  return { pages };
}

/** A layout as the platform keeps it, made whole. A user who has arranged nothing finds everything on the dashboard. */
export const completeLayout = (stored: PartialLayout, { products, actions }: HomeContent): FullLayout => ({
  pages: stored.pages?.length
    ? stored.pages.map((page, position) => ({ ...page, position }))
    : defaultCustomisation(products, actions).pages,
  listCustomisation: { ...initialListState, ...stored.listCustomisation },
});

const freeSlotOf = ({ items }: DashboardPage) =>
  SLOTS.find((slot) => !items.some(({ position }) => position === slot));

/** The first free slot; -1 for both where every page is full. */
export function getNextFreeSlot(pages: readonly DashboardPage[]) {
  const page = pages.findIndex(({ items }) => items.length < GROUP_SIZE);
  const position = pages[page] && freeSlotOf(pages[page]);
  return position === undefined ? { page: -1, position: -1 } : { page, position };
}

export function getItemPosition(pages: readonly DashboardPage[], id: string): string | undefined {
  for (const [index, { items }] of pages.entries()) {
    const item = items.find((other) => other.id === id);
    if (item) return toPositionText(index, item.position);
  }
  return undefined;
}

const replacePage = (pages: readonly DashboardPage[], index: number, items: DashboardItem[]) =>
  pages.map((page, place) => (place === index ? { ...page, items } : page));

export function removeItem(pages: DashboardPage[], id: string): DashboardPage[] {
  const position = getItemPosition(pages, id);
  if (!position) return pages;
  const [page] = fromPositionText(position);
  return replacePage(pages, page, pages[page]?.items.filter((item) => item.id !== id) ?? []);
}

const withNewPage = (pages: DashboardPage[], items: DashboardItem[] = []) => [
  ...pages,
  { position: pages.length, items },
];

/** Places an id in the wanted slot if that is free, else in the first free one, on a new page if need be. */
export function placeItem(pages: DashboardPage[], id: string, wanted?: string): DashboardPage[] {
  if (getItemPosition(pages, id)) return pages;
  const [wantedPage, wantedSlot] = wanted ? fromPositionText(wanted) : [-1, -1];
  if (wantedPage >= pages.length) return withNewPage(pages, [toItem(id, wantedSlot)]);
  const isFree = pages[wantedPage]?.items.every(({ position }) => position !== wantedSlot);
  const { page, position } = isFree ? { page: wantedPage, position: wantedSlot } : getNextFreeSlot(pages);
  if (page === -1) return withNewPage(pages, [toItem(id, 0)]);
  return replacePage(pages, page, [...(pages[page]?.items ?? []), toItem(id, position)]);
}

/** Moves an item. What lies in its new slot takes the old one. */
export function moveItem(pages: DashboardPage[], id: string, target: string): DashboardPage[] {
  const source = getItemPosition(pages, id);
  if (!source || source === target) return pages;
  const [targetPage, targetSlot] = fromPositionText(target);
  const other = pages[targetPage]?.items.find(({ position }) => position === targetSlot);
  const moved = placeItem(removeItem(other ? removeItem(pages, other.id) : pages, id), id, target);
  return other ? placeItem(moved, other.id, source) : moved;
}

/** A change of the layout, which can be made again on another one than it was first made on. */
export type LayoutChange =
  | { type: "add"; id: string; position?: string }
  | { type: "remove"; id: string }
  | { type: "move"; id: string; position: string }
  | { type: "addPage" }
  | { type: "orderList"; order: Partial<ListCustomisation> };

export function changeLayout(layout: FullLayout, change: LayoutChange): FullLayout {
  const { pages } = layout;
  switch (change.type) {
    case "add":
      return { ...layout, pages: placeItem(pages, change.id, change.position) };
    case "remove":
      return { ...layout, pages: removeItem(pages, change.id) };
    case "move":
      return { ...layout, pages: moveItem(pages, change.id, change.position) };
    case "addPage":
      return { ...layout, pages: withNewPage(pages) };
    case "orderList":
      return { ...layout, listCustomisation: { ...layout.listCustomisation, ...change.order } };
  }
}

/** The pages as they are stored: without what the home doesn't have, without empty pages, numbered in order. */
export function cleanPages(
  pages: readonly DashboardPage[],
  isKnown: (id: string) => boolean,
): DashboardPage[] {
  return pages
    .map(({ items }) => {
      const taken = new Set<number>();
      return items.filter(({ id, position }) => {
        if (!isKnown(id) || taken.has(position)) return false;
        taken.add(position);
        return true;
      });
    })
    .filter((items) => items.length > 0)
    .map((items, position) => ({ position, items }));
}
